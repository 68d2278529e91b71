export interface AppFonts {
  /** Resolves when the fonts have loaded, have failed to load, or take too long. */
  load(): Promise<unknown>;
  /** Whether `load` has resolved. */
  useSettled(): boolean;
}
