/** @jest-environment node */
import { visitorsOf } from '@/testing/visitors';

import { createMarketplace } from '../marketplace';

test('whoever is sent to the provider finds a page there, whatever the way to pay', async () => {
  const market = createMarketplace();
  const { buyer } = visitorsOf(market);
  const [listing] = market.publish('كرسي\nliving | 5000 | سموحة | seller | 2h | chair blue |');
  const { methods } = await buyer.call(`payments?listing=${listing}`);
  const order = { action: 'escrow.create', listing, delivery: 'meetup', installment: '3' };
  const pages: Record<string, number> = {};
  for (const { key: method } of methods) {
    const { payment } = await buyer.call('payments', { requestId: method, method, ...order });
    const { url } = payment.next;
    if (url) pages[method] = (await market.fetch(new Request(url))).status;
  }
  expect(pages).toEqual({ card: 200, mobile_wallet: 200, installments: 200 });
});

test.each([
  ['a person', false, 'seller', 'individual'],
  ['a company', false, 'buyer', 'business'],
  ['a verified company', true, 'seller', 'business'],
] as const)('%s is a certified seller: %s', async (_who, guarantee, seller, accountType) => {
  const market = createMarketplace();
  const visitors = visitorsOf(market);
  await visitors[seller].call('PATCH me', { accountType, businessName: 'بيت الكراسي' });
  const [id] = market.publish(`كرسي\nliving | 5000 | سموحة | ${seller} | 2h | chair blue |`);
  const { escrow } = await visitors.guest.call(`payments?listing=${id}`);
  expect(escrow).toMatchObject({ guarantee, returnDays: guarantee ? 7 : 0 });
});
