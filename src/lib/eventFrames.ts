/** More than any frame of ours: a stream that never ends one must not fill the memory. */
const LONGEST = 65_536;

/**
 * Reads a stream of events as its pieces arrive: each frame ends with an empty line, wherever the
 * pieces were cut. Throws at a frame without an end.
 */
export function eventFrames(
  heard: (event: string, data: string | undefined) => void,
): (piece: string) => void {
  let rest = '';
  return (piece) => {
    const frames = (rest + piece).split('\n\n');
    rest = frames.pop()!;
    if (rest.length > LONGEST) throw new Error('A frame without an end');
    for (const frame of frames) {
      const event = /^event: (.+)$/m.exec(frame)?.[1];
      if (event) heard(event, /^data: (.+)$/m.exec(frame)?.[1]);
    }
  };
}
