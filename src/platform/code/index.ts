/** Settles when all of the app's code is there. To be called as soon as the app runs. */
export const allCode = (): Promise<unknown> => Promise.resolve();
