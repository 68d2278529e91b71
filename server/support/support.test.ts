/** @jest-environment node */
import { visitorsOf, type Visitor } from '@/testing/visitors';

import { createMarketplace } from '../marketplace';

/**
 * The marketplace reads the time through a function, so a test can move its clock by changing this
 * variable.
 */
let now = Date.now();
const market = createMarketplace({ now: () => now });

const { guest, buyer, seller } = visitorsOf(market);

test('members can report only what exists and belongs to others, at most ten times an hour', async () => {
  const listing = (await seller.ask('my/listings')).json.items[0].id;
  // `body` is spread last, so a case can replace the valid default reason.
  const report = async (body: object, visitor: Visitor) =>
    (await visitor.send('reports', { reason: 'سبب آخر', body: '', ...body })).status;

  expect(await report({ listing }, guest)).toBe(401);
  expect(await report({ listing: 0 }, buyer)).toBe(404);
  expect(await report({ listing }, seller)).toBe(400);
  expect(await report({ listing, reason: 'لا يعجبني' }, buyer)).toBe(400);
  // A listing's id stands in for a message that the buyer never received.
  expect(await report({ kind: 'message', message: listing }, buyer)).toBe(404);
  // The buyer's refused reports above weren't stored, so all ten are still available.
  for (let count = 0; count < 10; count++) expect(await report({ listing }, buyer)).toBe(200);
  expect(await report({ listing }, buyer)).toBe(429);
  // 3,700 seconds is 100 more than an hour, enough for the ten reports to drop out of the window.
  now += 3_700_000;
  expect(await report({ listing }, buyer)).toBe(200);
});

test('only the member who uploaded an attachment can open it or send it with a ticket', async () => {
  const form = new FormData();
  form.append('file', new Blob(['x'], { type: 'image/png' }), 'attachment.png');
  const { uri } = (await buyer.ask('support-media', form)).json;
  expect((await buyer.send(uri)).status).toBe(200);
  expect((await seller.send(uri)).status).toBe(404);

  const ticket = { subject: 'صورة', body: 'لا تظهر', attachments: [uri] };
  expect((await seller.send('support', ticket)).status).toBe(400);
  // `toMatchObject` ignores additional fields such as the id, but the array's length must match,
  // so the seller's refused ticket can't be in the list.
  expect((await buyer.ask('support', ticket)).json).toMatchObject({ items: [ticket] });
});
