import type { SpecialistsState } from '@/core/wire/specialists/document';

import { createMarketplace, DEMO_ACCOUNTS } from '../../server/marketplace';

/**
 * A marketplace of its own, whose demo accounts act on their documents; `pass` moves its clock. In a
 * busy one the others act, too.
 */
export async function openSpecialists({ busy = false } = {}) {
  let time = Date.now();
  const market = createMarketplace({ now: () => time, busy });
  const fetch = (path: string, token = '', body?: object) =>
    market.fetch(
      new Request(`http://market${path}`, {
        method: body ? 'POST' : 'GET',
        headers: { authorization: `Bearer ${token}` },
        body: body instanceof FormData ? body : body && JSON.stringify(body),
      }),
    );
  async function as(who: keyof typeof DEMO_ACCOUNTS) {
    const { token } = await (await fetch('/api/m/auth/login', '', DEMO_ACCOUNTS[who])).json();
    return {
      fetch: (path: string, body?: object) => fetch(path, token, body),
      /** Rejects with the sentence of a refusal. */
      async act(action: string, fields: object = {}): Promise<SpecialistsState> {
        const reply = await fetch('/api/m/specialists', token, { ...fields, action });
        const said = await reply.json();
        if (!reply.ok) throw new Error(said.error);
        return said;
      },
      see: async (): Promise<SpecialistsState> => (await fetch('/api/m/specialists', token)).json(),
    };
  }
  return {
    buyer: await as('buyer'),
    seller: await as('seller'),
    now: () => time,
    pass: (ms: number) => void (time += ms),
  };
}
