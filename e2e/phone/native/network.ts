import { SharedObject } from './expoObjects';
import type { Thread } from './memory';

type Answer = (request: Request) => Promise<Response>;

const MAX_TURNS = 300;

/** Sends the app's requests to the marketplace in this process, whatever host they are for. */
export class Network {
  readonly #fresh = new Set<object>();
  /** Keeps node from garbage-collecting running requests, and with them their abort signals. */
  readonly #open = new Set<object>();

  constructor(readonly answer: Answer) {}

  /**
   * Waits for the replies to all new requests. The marketplace answers within `MAX_TURNS` turns of the
   * event loop. Requests without a reply by then are meant to hang, and the phone's clock goes on.
   */
  async settle() {
    for (let turn = 0; this.#fresh.size && turn < MAX_TURNS; turn++) await nextTurn();
    this.#fresh.clear();
  }

  /** The native module behind the app's `fetch`. */
  module(thread: Thread) {
    const ask = (request: Request) => this.ask(request);
    return {
      NativeResponse,
      NativeRequest: class extends SharedObject {
        readonly #abort = new AbortController();

        constructor(readonly response: NativeResponse) {
          super();
        }

        async start(address: string, { headers, method }: RequestInit, body: Uint8Array | null) {
          await thread.free;
          const { signal } = this.#abort;
          const init = { method, headers, signal, body: body && Buffer.from(body) };
          this.response.take(await ask(new Request(address, init)));
        }

        cancel() {
          this.#abort.abort();
        }
      },
    };
  }

  async ask(request: Request) {
    this.#fresh.add(request);
    this.#open.add(request);
    try {
      // If the connection breaks, Android repeats the request by itself, even if the first one had arrived.
      const retry = request.clone();
      const reply = await this.answer(request).catch((failure) => {
        if (request.signal.aborted) throw failure;
        return this.answer(retry);
      });
      return { reply, body: await reply.arrayBuffer() };
    } finally {
      this.#fresh.delete(request);
      this.#open.delete(request);
    }
  }
}

export const nextTurn = () => new Promise<void>((resolve) => setImmediate(resolve));

class NativeResponse extends SharedObject {
  #reply = new Response();
  #body = new ArrayBuffer(0);
  bodyUsed = false;
  redirected = false;
  url = '';

  get status() {
    return this.#reply.status;
  }
  get statusText() {
    return this.#reply.statusText;
  }
  get _rawHeaders() {
    return [...this.#reply.headers];
  }

  take({ reply, body }: { reply: Response; body: ArrayBuffer }) {
    this.#reply = reply;
    this.#body = body;
  }

  async text() {
    return Buffer.from(this.#body).toString();
  }
  async arrayBuffer() {
    return this.#body;
  }
  async startStreaming() {
    return new Uint8Array(this.#body);
  }
}
