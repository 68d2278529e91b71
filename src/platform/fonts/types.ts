export interface AppFonts {
  /** Settles when the app's fonts have loaded, failed to, or take too long. */
  load(): Promise<unknown>;
  /** True from then on. */
  useSettled(): boolean;
}
