import { eventFrames } from '@/lib/eventFrames';
import { appActivity } from '@/platform/appState';

import { CREDENTIALS } from './build';
import { API_URL } from './settings';
import { authorization, currentToken } from './token';

const REOPEN_PAUSE_MS = 3000;
/** The pause after a refusal, which a quick retry wouldn't change. */
const REFUSAL_PAUSE_MS = 60_000;

/**
 * Listens to a stream of server-sent events while the app is in the foreground, and reopens it whenever it
 * ends. Returns the function that stops it.
 */
export function listenToEvents(
  path: string,
  onEvent: (event: string, data: string | undefined) => void,
): () => void {
  let isStopped = false;
  let connection: AbortController | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  async function connect() {
    if (isStopped || connection || !appActivity.isActive()) return;
    clearTimeout(timer);
    const controller = new AbortController();
    connection = controller;
    let pauseMs = REOPEN_PAUSE_MS;
    try {
      const token = currentToken();
      const reply = await fetch(API_URL + path, {
        ...CREDENTIALS,
        headers: { Accept: 'text/event-stream', ...(token && authorization(token)) },
        signal: controller.signal,
      });
      if ([401, 403, 404].includes(reply.status)) pauseMs = REFUSAL_PAUSE_MS;
      if (reply.ok && reply.body) await read(reply.body, controller.signal);
    } catch {
      // Any error ends the stream, which is reopened below.
    }
    // Closes the connection after a refusal, too: the unread body would keep it open.
    controller.abort();
    if (connection === controller) connection = undefined;
    if (!isStopped && !connection) timer = setTimeout(connect, pauseMs);
  }

  async function read(body: ReadableStream<Uint8Array>, signal: AbortSignal) {
    const decoder = new TextDecoder();
    const readFrames = eventFrames(onEvent);
    const reader = body.getReader();
    while (!signal.aborted) {
      const { done, value } = await reader.read();
      if (done || signal.aborted) return;
      readFrames(decoder.decode(value, { stream: true }));
    }
  }

  function close() {
    connection?.abort();
    connection = undefined;
    clearTimeout(timer);
  }

  void connect();
  const unsubscribers = [appActivity.onActive(connect), appActivity.onInactive(close)];
  return () => {
    isStopped = true;
    close();
    for (const leave of unsubscribers) leave();
  };
}
