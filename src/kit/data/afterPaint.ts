/** Calls `act` once what is being drawn now is on the screen. Gives the function that cancels it. */
export function afterPaint(act: () => void): () => void {
  // The first callback still runs before the picture is painted, the second after it.
  let frame = requestAnimationFrame(() => {
    frame = requestAnimationFrame(act);
  });
  return () => cancelAnimationFrame(frame);
}
