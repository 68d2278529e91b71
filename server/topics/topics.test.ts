/** @jest-environment node */
import type { ListingPageData } from '@/core/wire/listing';
import { visitorsOf } from '@/testing/visitors';

import { createMarketplace } from '../marketplace';

/**
 * All tests here share this marketplace, so what one changes is still there for the next, and
 * their order matters.
 */
const market = createMarketplace();
const people = visitorsOf(market);
type Who = 'buyer' | 'seller';

async function ask(path: string, as: Who, body?: object): Promise<[number, unknown]> {
  const { status, json } = await people[as].ask(path, body);
  return [status, json];
}

/**
 * The ids come back in the order of the blocks, which are separated by blank lines. The defaults
 * of 0 only satisfy the types. The seller owns all four, so the buyer serves as the outsider
 * below.
 */
const [flat = 0, car = 0, part = 0, job = 0] = market.publish(`شقة
apartments-sale | 4000000 | مدينة نصر | seller | 4h | |
area=140; listingPurpose=بيع

عربية
cars-sale | 300000 | المعادي | seller | 3h | |
brand=تويوتا; model=كورولا; year=2021

فلتر
spare-parts | 300 | المعادي | seller | 2h | |

وظيفة
drivers | 9000 | المعادي | seller | 1h | |`);

/**
 * Builds an upload for the flat with one file for each text. The file name is the same each time
 * and ends in `.pdf`, whatever the content.
 */
const papers = (...contents: string[]) => {
  const form = new FormData();
  form.append('listing', String(flat));
  for (const content of contents) form.append('files', new Blob([content]), 'عقد.pdf');
  return form;
};

test('ownership documents are accepted from the owner only, as PDFs or pictures, and stay private', async () => {
  const docs = 'property-tools/docs';
  expect((await ask(docs, 'buyer', papers('%PDF-1')))[0]).toBe(403);
  // Refused although the name ends in `.pdf`, so the content has to be what decides.
  expect((await ask(docs, 'seller', papers('<script>')))[0]).toBe(400);
  // Six valid files are too many for one request.
  expect((await ask(docs, 'seller', papers(...Array<string>(6).fill('%PDF-1'))))[0]).toBe(400);
  const [, reply] = await ask(docs, 'seller', papers('%PDF-1'));
  const { review } = reply as { review: { id: number } };
  expect(review).toMatchObject({ status: 'pending', files: ['عقد.pdf'] });
  // A second request is refused while the first is still pending.
  expect((await ask(docs, 'seller', papers('%PDF-1')))[0]).toBe(409);

  const view = `property-tools?view=listing&id=${flat}`;
  // The owner sees the request and its state, while for others it is null, as if nothing had been
  // sent.
  expect(await ask(view, 'seller')).toMatchObject([200, { docs: { review } }]);
  expect(await ask(view, 'buyer')).toMatchObject([
    200,
    { docs: { verified: false, review: null } },
  ]);
  const withdraw = { action: 'docs.withdraw', id: review.id };
  expect((await ask('property-tools', 'buyer', withdraw))[0]).toBe(403);
  // The withdrawn request keeps its record but no longer lists any files.
  expect(await ask('property-tools', 'seller', withdraw)).toMatchObject([
    200,
    { review: { status: 'withdrawn', files: [] } },
  ]);
});

/**
 * Called without items it sends an empty list, which is enough for the case where the buyer is
 * refused as a stranger to the listing.
 */
const fitting = (...items: object[]) => ({ action: 'fitments.save', listing: part, items });

// Each row has the expected status, the topic, the sender and the body. Most rows differ from an
// acceptable request in one respect, such as the wrong sender, an unknown project, a listing of
// the wrong kind or years in reverse order.
test.each<[status: number, topic: string, as: Who, body: object]>([
  [404, 'property-tools', 'seller', { action: 'docs.withdraw', id: 1 }],
  [403, 'property-tools', 'buyer', { action: 'project.link', listing: flat, project: 1 }],
  [400, 'property-tools', 'seller', { action: 'project.link', listing: flat, project: 99 }],
  [400, 'property-tools', 'seller', { action: 'project.link', listing: car, project: 1 }],
  // Not sold yet.
  [409, 'property-tools', 'seller', { action: 'deal.report', listing: car, price: 1 }],
  [400, 'property-tools', 'seller', { action: 'constructor' }],
  [403, 'autos', 'buyer', fitting()],
  [400, 'autos', 'seller', fitting({ make: 'مركب' })],
  [400, 'autos', 'seller', fitting({ make: 'كيا', yearFrom: 2020, yearTo: 2010 })],
  [200, 'autos', 'seller', fitting({ make: 'كيا', model: 'ريو' })],
])('status %d for a POST to %s by the %s: %j', async (status, topic, as, body) => {
  expect((await ask(topic, as, body))[0]).toBe(status);
});

test('a quick application can be sent once, if the employer allows it, but not by the employer', async () => {
  const talent = async (as: Who, body: object) =>
    (await ask('talent', as, { listing: job, ...body }))[0];
  const allow = { action: 'job.options', quickApply: true };
  const person = { name: 'سارة', phone: '01012345678', experienceYears: 3, area: 'x' };
  const apply = { action: 'quick.apply', ...person };
  // The same request succeeds further down, so at this point only the employer's missing
  // permission stands in its way.
  expect(await talent('buyer', apply)).toBe(409);
  expect(await talent('buyer', allow)).toBe(403);
  expect(await talent('seller', allow)).toBe(200);
  // Quick applications are allowed by now, so the seller is refused for applying to their own job.
  expect(await talent('seller', apply)).toBe(400);
  // A refused phone number must not use up the single application, which the next line sends.
  expect(await talent('buyer', { ...apply, phone: 'هاتف' })).toBe(400);
  expect(await talent('buyer', apply)).toBe(200);
  expect(await talent('buyer', apply)).toBe(409);
});

test('prices are compared with similar listings, if there are enough', async () => {
  // The flat is compared with other listings, and the reply names the group that was large enough,
  // here the one in the same city.
  const estimate = `property-tools?view=estimate&listing=${flat}`;
  expect(await ask(estimate, 'buyer')).toMatchObject([
    200,
    { ok: true, level: 'في المدينة نفسها' },
  ]);
  // The car was published at 300,000, far below what this model and year usually cost, so the
  // guide must call it cheap.
  const guide = `autos?view=guide&listing=${car}`;
  expect(await ask(guide, 'buyer')).toMatchObject([
    200,
    { ok: true, rating: { label: 'سعر أقل من المعتاد' } },
  ]);
  // A car's page agrees with the price guide, and a salary isn't compared with prices.
  const [fair] = market.publish(`كورولا بسعر السوق
cars-sale | 1390000 | المعادي | karim | 1h | |
brand=تويوتا; model=كورولا; year=2021`);
  const [, page] = await ask(`listings/${fair}`, 'buyer');
  // The sign of `deal` doesn't matter here, only that a car at about the usual price is rated as
  // close to it.
  expect(Math.abs((page as ListingPageData).listing.deal!)).toBeLessThan(10);
  // The job's 9000 is stored like a price, so without an exception it would get an average as
  // well.
  expect(await ask(`listings/${job}`, 'buyer')).toMatchObject([200, { listing: { avg: null } }]);
  const [alone] = market.publish(`شقة وحدها
apartments-sale | 1000000 | أسوان | karim | 1h | |
area=140; listingPurpose=بيع`);
  // Too few similar listings isn't an error: the reply has `ok: false` and a message in place of
  // an estimate. `n` is 0, so the flat isn't counted as its own comparison.
  const [, reply] = await ask(`property-tools?view=estimate&listing=${alone}`, 'buyer');
  expect(reply).toMatchObject({ ok: false, message: expect.any(String), n: 0 });
});
