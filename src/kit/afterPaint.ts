/**
 * Does something once what is drawn now can be seen: work done sooner would hold it up. Gives the way
 * to call it off.
 */
export function afterPaint(act: () => void): () => void {
  let frame = requestAnimationFrame(() => {
    frame = requestAnimationFrame(act);
  });
  return () => cancelAnimationFrame(frame);
}
