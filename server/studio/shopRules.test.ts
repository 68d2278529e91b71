/** @jest-environment node */
import { readStudio } from '@/core/wire/studio/document';

import { createMarketplace, DEMO_ACCOUNTS } from '../marketplace';

const market = createMarketplace();

async function call(path: string, body?: object, token = '') {
  const reply = await market.fetch(
    new Request(`https://market.test/api/m/${path}`, {
      method: body ? 'POST' : 'GET',
      headers: { authorization: `Bearer ${token}`, 'content-type': 'application/json' },
      body: body && JSON.stringify(body),
    }),
  );
  return { status: reply.status, told: (await reply.json()) as Record<string, unknown> };
}

test('a shopper takes a set and chooses options, and leaves the shops as they are', async () => {
  const { told } = await call('auth/login', DEMO_ACCOUNTS.buyer);
  const send = (body: object) => call('studio', body, String(told.token));

  const before = readStudio((await call('studio', undefined, String(told.token))).told);
  const look = before.commerce!.looks[0]!;
  expect(before.commerce!.rules.some(({ mine }) => mine)).toBe(false);

  const refused = await send({ action: 'shop.look.pause', id: look.id, active: false });
  expect(refused).toEqual({ status: 400, told: { error: 'لا تملك صلاحية هذه المجموعة.' } });

  await send({ action: 'cart.options', governorate: 'giza', points: 50 });
  const after = readStudio((await send({ action: 'cart.look', id: look.id })).told);
  expect(after.commerce).toEqual({ ...before.commerce, cart: { governorate: 'giza', points: 50 } });
  for (const { id, quantity } of look.offers) {
    expect(after.cart).toContainEqual({ offer: id, quantity });
  }
});
