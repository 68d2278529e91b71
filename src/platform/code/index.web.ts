/**
 * A browser starts with home's code, and has the rest when the document is complete. Call it as soon as
 * the app runs, or the event may be over.
 */
export const allCode = (): Promise<unknown> =>
  new Promise((resolve) => {
    if (document.readyState === 'complete') resolve(undefined);
    else addEventListener('DOMContentLoaded', resolve, { once: true });
  });
