/**
 * A browser starts with the first screen's code; the rest stands when the document does. To be called
 * as soon as the app runs: that is said once.
 */
export const allCode = (): Promise<unknown> =>
  new Promise((resolve) => {
    if (document.readyState === 'complete') resolve(undefined);
    else addEventListener('DOMContentLoaded', resolve, { once: true });
  });
