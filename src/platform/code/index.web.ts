/** A browser starts with the first screen's code; the rest stands when the document does. */
export const allCode: Promise<unknown> = new Promise<unknown>((resolve) => {
  const [page] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  // While something else still loads, the document's state doesn't tell.
  if (page?.domContentLoadedEventStart) resolve(undefined);
  else addEventListener('DOMContentLoaded', resolve, { once: true });
});
