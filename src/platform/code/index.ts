/** Settles when all of the app's code is loaded: on a phone it always is. */
export const allCode = (): Promise<unknown> => Promise.resolve();
