/**
 * Keeps the set of open event streams and writes text frames to them. Each call of stream
 * registers one listener, and reportChange and reportTyping reach it through sendFrame. An update
 * frame carries no data, so it only signals that something changed. One timer, shared by all
 * listeners, runs passTime while at least one stream is open.
 */
interface Listener {
  conversation: number;
  reader: number;
  write: (frame: string) => void;
}

export type Live = ReturnType<typeof liveStreams>;

const PASS_TIME_EVERY_MS = 300;

/** The server-sent event streams of conversations that members have open. */
export function liveStreams(passTime: () => void) {
  const listeners = new Set<Listener>();
  let timer: ReturnType<typeof setInterval> | undefined;

  function sendFrame(conversation: number, frame: string, reader?: number): void {
    // Without a reader the frame goes to both sides; a member with two open streams gets it on
    // each.
    for (const listener of listeners) {
      if (listener.conversation !== conversation) continue;
      if (reader === undefined || listener.reader === reader) listener.write(frame);
    }
  }

  function addListener(listener: Listener): void {
    listeners.add(listener);
    // Scheduled callbacks run at each request, but an open stream makes no requests.
    timer ??= setInterval(passTime, PASS_TIME_EVERY_MS);
  }

  function removeListener(listener: Listener): void {
    listeners.delete(listener);
    if (listeners.size) return;
    clearInterval(timer);
    // addListener starts a timer only when this is undefined, so a cleared timer must not stay
    // here.
    timer = undefined;
  }

  return {
    reportChange: (conversation: number) => sendFrame(conversation, 'event: update\ndata: {}\n\n'),
    /** Tells `reader` whether the other side is typing. */
    reportTyping: (conversation: number, reader: number, typing = true) =>
      sendFrame(conversation, `event: typing\ndata: ${JSON.stringify({ typing })}\n\n`, reader),

    stream(conversation: number, reader: number, signal: AbortSignal): Response {
      const encoder = new TextEncoder();
      // Replaced in start, which runs during construction of the stream, so cancel finds the real
      // function.
      let stop = () => {};
      const body = new ReadableStream<Uint8Array>({
        start(controller) {
          const write = (frame: string) => controller.enqueue(encoder.encode(frame));
          const listener = { conversation, reader, write };
          stop = () => removeListener(listener);
          signal.addEventListener('abort', stop);
          addListener(listener);
          write(': open\n\n');
        },
        cancel: () => stop(),
      });
      return new Response(body, {
        headers: { 'content-type': 'text/event-stream', 'cache-control': 'no-cache' },
      });
    },
  };
}
