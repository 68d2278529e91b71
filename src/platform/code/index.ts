/** Settles when all of the app's code is there. */
export const allCode: Promise<unknown> = Promise.resolve();
