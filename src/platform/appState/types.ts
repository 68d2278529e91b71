export interface AppActivity {
  /** True while the app is in the foreground. */
  isActive(): boolean;
  /** Calls `listener` at each return to the foreground; returns a function that removes it. */
  onActive(listener: () => void): () => void;
  /** Calls `listener` each time the app leaves the foreground. */
  onInactive(listener: () => void): () => void;
}
