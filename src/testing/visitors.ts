import { readStudio, type StudioState } from '@/core/wire/studio/document';

import { DEMO_ACCOUNTS, type Marketplace } from '../../server/marketplace';

type DemoAccount = keyof typeof DEMO_ACCOUNTS;

/** A guest and the demo accounts, each of which signs in with its first request. */
export const visitorsOf = (marketplace: Pick<Marketplace, 'fetch'>) => ({
  guest: visitor(marketplace),
  buyer: visitor(marketplace, 'buyer'),
  seller: visitor(marketplace, 'seller'),
  staff: visitor(marketplace, 'staff'),
});

export type Visitor = ReturnType<typeof visitor>;

function visitor({ fetch }: Pick<Marketplace, 'fetch'>, account?: DemoAccount) {
  let tokenRequest: Promise<string> | undefined;

  /**
   * Sends a request such as "PATCH my/listings/7". Without a method it is a POST if it has a body, else
   * a GET. Paths are below "/api/m/", unless they begin with a slash.
   */
  async function send(call: string, body?: object): Promise<Response> {
    const token = account && (await (tokenRequest ??= signIn(account)));
    return fetch(requestOf(call, body, token));
  }

  async function signIn(account: DemoAccount): Promise<string> {
    const reply = await fetch(requestOf('auth/login', DEMO_ACCOUNTS[account]));
    return (await reply.json()).token;
  }

  return {
    send,
    /** Returns the reply's status and JSON, even if it is an error. */
    async ask(call: string, body?: object) {
      const reply = await send(call, body);
      return { status: reply.status, json: await reply.json() };
    },
    /** Returns the JSON of the reply; rejects with the server's error message. */
    async call(request: string, body?: object) {
      const reply = await send(request, body);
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

/** Reads and changes the studio's data as this visitor; rejects with the server's error message. */
export const shopper = ({ call }: Visitor) => ({
  call,
  studio: async (): Promise<StudioState> => readStudio(await call('studio')),
  act: async (action: string, fields: object = {}): Promise<StudioState> =>
    readStudio(await call('studio', { ...fields, action })),
});
