/** Without a limit, a stream that never ends a frame would fill the memory. */
const MAX_FRAME_LENGTH = 65_536;

/**
 * Parses server-sent events. The returned function takes the stream in pieces, and throws at overlong frames.
 */
export function eventFrames(
  onEvent: (event: string, data: string | undefined) => void,
): (piece: string) => void {
  let rest = '';
  return (piece) => {
    const frames = (rest + piece).split('\n\n');
    rest = frames.pop()!;
    if (rest.length > MAX_FRAME_LENGTH) throw new Error('A frame without an end');
    for (const frame of frames) {
      const event = /^event: (.+)$/m.exec(frame)?.[1];
      if (event) onEvent(event, /^data: (.+)$/m.exec(frame)?.[1]);
    }
  };
}
