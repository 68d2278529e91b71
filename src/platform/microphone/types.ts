export interface Recording {
  /** Milliseconds recorded so far. */
  elapsed(): number;
  /** Ends the recording; call it once. Returns the file's address, or null if nothing usable was recorded. */
  stop(): Promise<string | null>;
}

/** Records sound, each time into a new file. */
export interface Microphone {
  askPermission(): Promise<boolean>;
  record(): Promise<Recording>;
}
