/**
 * Replaces the network in tests. Each request is logged in `seen` before `answer` is asked, so
 * requests that fail or get no reply are listed too. `answer` is read from the returned object on
 * every request, so a test can assign another one midway.
 */
export interface SeenRequest {
  method: string;
  path: string;
  url: URL;
  headers: Record<string, string>;
  body: unknown;
}

type Answer = Response | Promise<Response>;

/** Replaces `fetch`: `answer` replies to each request, and `seen` lists them. */
export function fakeServer(answer: (request: SeenRequest) => Answer) {
  const server = { answer, seen: [] as SeenRequest[] };
  globalThis.fetch = (async (address: string, init: RequestInit) => {
    const url = new URL(address);
    const request: SeenRequest = {
      method: init.method ?? 'GET',
      path: url.pathname,
      url,
      headers: init.headers as Record<string, string>,
      body: init.body,
    };
    server.seen.push(request);
    return new Promise<Response>((resolve, reject) => {
      // Lets the caller's signal end a request that `hanging` never answers. Once the promise has
      // settled, a later abort changes nothing.
      init.signal?.addEventListener('abort', () => reject(new Error('Aborted')));
      Promise.resolve(server.answer(request)).then(resolve, reject);
    });
  }) as typeof fetch;
  return server;
}

export function json(body: unknown, status = 200, headers: Record<string, string> = {}): Response {
  return new Response(JSON.stringify(body), {
    status,
    headers: { 'content-type': 'application/json; charset=utf-8', ...headers },
  });
}

export const offline = () => Promise.reject(new TypeError('Network request failed'));

export const hanging = () => new Promise<Response>(() => {});
