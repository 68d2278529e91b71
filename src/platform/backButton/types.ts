/** Adds a handler for the back button. The newest one runs first; if it returns true, the others don't. */
export type OnBack = (handler: () => boolean) => () => void;
