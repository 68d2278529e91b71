export interface Recording {
  /** Milliseconds recorded so far. */
  elapsed(): number;
  /** Ends the recording and frees the microphone; call it once. Null if nothing usable was recorded. */
  stop(): Promise<string | null>;
}

/** Records sound, each time into a new file. */
export interface Microphone {
  askPermission(): Promise<boolean>;
  record(): Promise<Recording>;
}
