export interface AppFonts {
  /** Settles when the app's fonts have loaded, or failed to. */
  load(): Promise<unknown>;
  /** True from then on. */
  useSettled(): boolean;
}
