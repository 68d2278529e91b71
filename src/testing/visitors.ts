import { readStudio, type StudioState } from '@/core/wire/studio/document';

import { DEMO_ACCOUNTS, type Marketplace } from '../../server/marketplace';

type Who = keyof typeof DEMO_ACCOUNTS;

/** Whoever may come to a marketplace; members sign in with the first thing they ask. */
export const visitorsOf = (market: Pick<Marketplace, 'fetch'>) => ({
  guest: visitor(market),
  buyer: visitor(market, 'buyer'),
  seller: visitor(market, 'seller'),
  staff: visitor(market, 'staff'),
});

export type Visitor = ReturnType<typeof visitor>;

function visitor({ fetch }: Pick<Marketplace, 'fetch'>, who?: Who) {
  let signedIn: Promise<string> | undefined;

  /**
   * "PATCH my/listings/7" as the app would ask it; without a verb, what is sent with a body is
   * posted. A path from the root is asked for as it stands.
   */
  async function send(call: string, body?: object): Promise<Response> {
    const token = who && (await (signedIn ??= signIn(who)));
    return fetch(requestOf(call, body, token));
  }

  async function signIn(who: Who): Promise<string> {
    const reply = await fetch(requestOf('auth/login', DEMO_ACCOUNTS[who]));
    return (await reply.json()).token;
  }

  return {
    send,
    /** The JSON of the reply beside its status, also of a refusal. */
    async ask(call: string, body?: object) {
      const reply = await send(call, body);
      return { status: reply.status, json: await reply.json() };
    },
    /** The JSON of the reply; a refusal rejects with its sentence. */
    async call(path: string, body?: object) {
      const reply = await send(path, body);
      const json = await reply.json();
      if (!reply.ok) throw new Error(json.error);
      return json;
    },
  };
}

function requestOf(call: string, body?: object, token = ''): Request {
  const [, method = body ? 'POST' : 'GET', path = ''] = /^(?:([A-Z]+) )?(.*)$/s.exec(call) ?? [];
  return new Request(`http://market${path.startsWith('/') ? '' : '/api/m/'}${path}`, {
    method,
    headers: { authorization: `Bearer ${token}` },
    body: body instanceof FormData ? body : body && JSON.stringify(body),
  });
}

export type Shopper = ReturnType<typeof shopper>;

/** Somebody who acts on the shops' document; refusals reject with their sentence. */
export const shopper = ({ call }: Visitor) => ({
  call,
  studio: async (): Promise<StudioState> => readStudio(await call('studio')),
  act: async (action: string, fields: object = {}): Promise<StudioState> =>
    readStudio(await call('studio', { ...fields, action })),
});
