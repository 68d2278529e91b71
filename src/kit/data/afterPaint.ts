/** Calls the callback after the next paint. Returns a function that cancels it. */
export function afterPaint(callback: () => void): () => void {
  // The first callback runs before the paint, the second after it.
  let frame = requestAnimationFrame(() => {
    frame = requestAnimationFrame(callback);
  });
  return () => cancelAnimationFrame(frame);
}
