/** @jest-environment node */
import type { PartnerQueue } from '@/core/wire/partnerServices';
import { DAY } from '@/lib/durations';
import { visitorsOf, type Visitor } from '@/testing/visitors';

import { createMarketplace } from '../marketplace';

test('an inspection goes to an independent partner, and each step from order to badge is open to one side only', async () => {
  // The marketplace reads this variable through `now`, so raising it later lets an offer expire
  // without waiting.
  let time = Date.now();
  const market = createMarketplace({ now: () => time });
  // The customer can order for both cars, but the second one belongs to the seller who also acts
  // as the partner below.
  const [car = 0, partnerCar = 0] = market.publish(`سيارة
cars-sale | 90000 | المعادي | karim | 2h | |

سيارة الشريك
cars-sale | 90000 | المعادي | seller | 1h | |`);
  // Wraps a visitor so that a step gives just its HTTP status. `newest` can take the first request
  // because new orders are put in front.
  const as = ({ ask, send }: Visitor) => ({
    act: async (action: string, fields: object) =>
      (await send('partner-services', { action, ...fields })).status,
    see: async (path: string) => (await ask(path)).json,
    async newest(side = '') {
      const { requests }: PartnerQueue = (await ask(`partner-services${side}`)).json;
      return requests[0]!;
    },
  });
  const { buyer, seller, staff } = visitorsOf(market);
  const [customer, partner, stranger] = [as(buyer), as(seller), as(staff)];
  const day = new Date(time + 2 * DAY).toISOString().slice(0, 10);
  const details = { place: 'المعادي', preferredDate: day, phone: '01012345678' };
  const order = { kind: 'car_inspection', details };

  // A tenant screening isn't among the `KINDS` that members order, and a refurb grade needs a
  // listing, which this order lacks.
  expect(await customer.act('create', { ...order, kind: 'tenant_screening' })).toBe(400);
  expect(await customer.act('create', { ...order, kind: 'refurb_grade' })).toBe(400);
  // The partner may not inspect their own car, so this order has to go to another firm.
  expect(await customer.act('create', { ...order, listing: partnerCar })).toBe(200);
  expect((await customer.newest()).partner).not.toContain('أحمد فؤاد');

  expect(await customer.act('create', { ...order, listing: car })).toBe(200);
  const { id } = await partner.newest('?as=partner');
  expect((await customer.newest()).id).toBe(id);
  // An outsider gets 404 for the order, while the customer, who may see it, gets 409 for a step of
  // the partner's.
  expect(await stranger.act('start', { id })).toBe(404);
  expect(await customer.act('start', { id })).toBe(409);
  expect(await partner.act('offer', { id, amount: '٩', validDays: 7 })).toBe(400);
  expect(await partner.act('offer', { id, amount: '900', validDays: 7 })).toBe(200);
  const [expiredOffer] = (await customer.newest()).offers;
  // The offer was valid for 7 days, so after 8 it can't be accepted, but the partner can still
  // make another.
  time += 8 * DAY;
  expect(await customer.act('accept-offer', { id, offer: expiredOffer!.id })).toBe(409);
  expect(await partner.act('offer', { id, amount: '950', validDays: 7 })).toBe(200);
  // Offers are appended, so the second one is at index 1.
  const offer = (await customer.newest()).offers[1]!.id;
  expect(await customer.act('accept-offer', { id, offer })).toBe(200);
  // Accepting one offer declines the others, including the expired one.
  expect((await customer.newest()).offers.map(({ status }) => status)).toEqual([
    'declined',
    'accepted',
  ]);
  expect(await customer.act('cancel', { id })).toBe(409);

  // The odometer is sent as text and comes back as a number. Only the engine is reported, so the
  // gearbox comes back as untested.
  const result = {
    outcome: 'pass',
    summary: 'سليمة',
    checks: { engine: 'pass' },
    odometer: '81000',
  };
  expect(await partner.act('result', { id, result })).toBe(200);
  // A completed order takes no second result, so the first report can't be replaced.
  expect(await partner.act('result', { id, result })).toBe(409);
  expect(await customer.newest()).toMatchObject({
    status: 'completed',
    result: { odometer: 81000, checks: { المحرك: 'pass', الفتيس: 'untested' } },
  });
  const { badges } = await customer.see(`listing-badges?listing=${car}`);
  expect(badges).toMatchObject([{ label: 'سيارة مفحوصة', report: 'سليمة' }]);
});
