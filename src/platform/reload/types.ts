/** Runs the app again from its entry, in place. */
export type ReloadApp = (reason: string) => Promise<void>;
