/** Without a limit, a stream that never ends a frame would fill the memory. */
const MAX_FRAME_LENGTH = 65_536;

/**
 * Parses server-sent events. The returned function takes the stream in pieces, and throws at overlong frames.
 */
export function eventFrames(
  onEvent: (event: string, data: string | undefined) => void,
): (piece: string) => void {
  let unfinished = '';
  return (piece) => {
    const frames = (unfinished + piece).split('\n\n');
    unfinished = frames.pop()!;
    if (unfinished.length > MAX_FRAME_LENGTH) throw new Error('A frame without an end');
    for (const frame of frames) {
      const event = /^event: (.+)$/m.exec(frame)?.[1];
      if (event) onEvent(event, /^data: (.+)$/m.exec(frame)?.[1]);
    }
  };
}
