export interface Recording {
  /** Milliseconds recorded so far. */
  elapsed(): number;
  /** Ends it and lets go of the microphone: call it once. Null when nothing usable was recorded. */
  stop(): Promise<string | null>;
}

/** Every recording is a file of its own: none replaces the one before. */
export interface Microphone {
  askPermission(): Promise<boolean>;
  record(): Promise<Recording>;
}
