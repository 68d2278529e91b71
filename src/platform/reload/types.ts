/** Restarts the app's JavaScript; the app stays open. */
export type ReloadApp = (reason: string) => Promise<void>;
