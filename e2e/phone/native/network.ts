import { SharedObject } from './expoObjects';
import type { Thread } from './memory';

type Answer = (request: Request) => Promise<Response>;

const PATIENCE = 300;

/** The way to the marketplace, which answers in this very process, whatever host the app names. */
export class Network {
  readonly #fresh = new Set<object>();
  /** Kept in hand until they end: the engine forgets a request that nobody holds, its abort included. */
  readonly #open = new Set<object>();

  constructor(readonly answer: Answer) {}

  /**
   * Until everything asked for is there. The marketplace needs no time, only its turn: what hasn't
   * answered after so many turns hangs, and the phone's clock may go on.
   */
  async settle() {
    for (let turn = 0; this.#fresh.size && turn < PATIENCE; turn++) await nextTurn();
    this.#fresh.clear();
  }

  /** The module under the app's `fetch`. */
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
      // What breaks off goes out once more by itself, whether or not it had arrived.
      const again = request.clone();
      const reply = await this.answer(request).catch((failure) => {
        if (request.signal.aborted) throw failure;
        return this.answer(again);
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
