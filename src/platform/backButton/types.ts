/**
 * Adds a handler for the back button; returns a function that removes it. The newest handler runs first.
 * If it returns true, the others don't run.
 */
export type OnBack = (handler: () => boolean) => () => void;
