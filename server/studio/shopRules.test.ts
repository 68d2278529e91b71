/** @jest-environment node */
import { readStudio } from '@/core/wire/studio/document';
import { visitorsOf } from '@/testing/visitors';

import { createMarketplace } from '../marketplace';

/**
 * One buyer on one new marketplace serves the whole file, so changes made by a test stay for later
 * ones.
 */
const { buyer } = visitorsOf(createMarketplace());

test('adding a set and options to the cart doesn’t change the shops’ settings', async () => {
  const send = (body: object) => buyer.ask('studio', body);

  const before = readStudio((await buyer.ask('studio')).json);
  const look = before.commerce!.looks[0]!;
  // The buyer owns none of the shops here, which is why pausing a look must fail below.
  expect(before.commerce!.rules.some(({ mine }) => mine)).toBe(false);

  const refused = await send({ action: 'shop.look.pause', id: look.id, active: false });
  expect(refused).toEqual({ status: 400, json: { error: 'لا تملك صلاحية هذه المجموعة.' } });

  await send({ action: 'cart.options', governorate: 'giza', points: 50 });
  const after = readStudio((await send({ action: 'cart.look', id: look.id })).json);
  // Everything except the cart must equal the first reading, so the refused pause left no trace
  // either.
  expect(after.commerce).toEqual({ ...before.commerce, cart: { governorate: 'giza', points: 50 } });
  for (const { id, quantity } of look.offers) {
    expect(after.cart).toContainEqual({ offer: id, quantity });
  }
});
