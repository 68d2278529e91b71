/** A browser starts with the first screen's code; the rest stands when the document does. */
export const allCode: Promise<unknown> = new Promise<unknown>((resolve) => {
  if (document.readyState === 'complete') resolve(undefined);
  else addEventListener('DOMContentLoaded', resolve, { once: true });
});
