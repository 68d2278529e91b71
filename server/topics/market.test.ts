/** @jest-environment node */
import type { CarPriceGuide, GarageCar, PartsResult } from '@/core/wire/autos';
import type { CommuteResult } from '@/core/wire/commute';
import type { PriceTrend } from '@/core/wire/propertyMarket';
import { visitorsOf } from '@/testing/visitors';

import { createMarketplace } from '../marketplace';

const market = createMarketplace();
const { buyer } = visitorsOf(market);
const ask = async <T>(path: string, body?: object): Promise<T> =>
  (await buyer.ask(path, body)).json;

test('a home’s price estimate uses only similar homes, and needs at least three', async () => {
  // Three homes of 100 m², at 10,000, 12,000 and 20,000 a metre, and one of 200 m² that doesn't count.
  market.publish(
    [
      ['1000000', 100],
      ['1200000', 100],
      ['2000000', 100],
      ['9000000', 200],
    ]
      .map(
        ([price, area]) =>
          `شقة\napartments-sale | ${price} | أسوان | karim | 1h | |\narea=${area}; rooms=3; listingPurpose=بيع`,
      )
      .join('\n\n'),
  );
  const { govs } = await ask<{ govs: { id: number; name: string }[] }>('meta');
  const gov = govs.find(({ name }) => name === 'أسوان')?.id;
  const estimate = `property-tools?view=estimate&sub=apartments-sale&gov=${gov}`;
  expect(await ask(`${estimate}&area=110&rooms=3`)).toMatchObject({
    ok: true,
    estimate: 1_320_000,
    perM2: { median: 12_000 },
    n: 3,
  });
  expect(await ask(`${estimate}&area=110&rooms=2`)).toMatchObject({
    ok: false,
    n: 0,
    minSample: 3,
  });
  expect(await ask(`${estimate}&area=0`)).toEqual({ error: expect.any(String) });
});

test('the price trend has a row for each month, without a price if there are too few homes', async () => {
  const trend = await ask<PriceTrend>(
    'property-tools?view=trends&kind=sale&sub=townhouses&months=12',
  );
  expect(trend.series).toHaveLength(12);
  expect(trend.series.every(({ stats, n }) => (stats !== null) === n >= trend.minSample)).toBe(
    true,
  );
  expect(trend.series.some(({ stats }) => stats === null)).toBe(true);
  const rents = await ask<PriceTrend>('property-tools?view=trends&kind=rent');
  expect(Math.max(...rents.series.map(({ stats }) => stats?.median ?? 0))).toBeLessThan(1000);
});

test('the car price guide counts the final prices that sellers reported', async () => {
  const guide = 'autos?view=guide&make=تويوتا&model=كورولا&year=2021&price=100';
  const before = await ask<CarPriceGuide>(guide);
  expect(before).toMatchObject({ ok: true, rating: { label: 'سعر أقل من المعتاد' } });
  const [car] = market.publish(
    'كورولا\ncars-sale | 1300000 | المعادي | buyer | 1h | | sold\nbrand=تويوتا; model=كورولا; year=2021',
  );
  await ask('property-tools', { action: 'deal.report', listing: car, price: 1_250_000 });
  const count = (reply: CarPriceGuide) => ('stats' in reply && reply.reported?.n) || 0;
  expect(count(await ask<CarPriceGuide>(guide))).toBe(count(before) + 1);
});

test.each<[number: string, matches: string[], crossrefs: string[]]>([
  ['58101 f2a00', ['exact', 'crossref'], ['SP1849']],
  ['sp-1849', ['crossref', 'exact'], ['58101F2A00']],
  ['XYZ999', [], []],
])(
  'a search for the part number %s finds matches of the kinds %j, with the cross-references %j',
  async (part, matches, crossrefs) => {
    const result = await ask<PartsResult>(`autos?view=parts&part=${encodeURIComponent(part)}`);
    expect(result.crossrefs).toEqual(crossrefs);
    expect(result.items.map(({ partMatch }) => partMatch).sort()).toEqual([...matches].sort());
  },
);

test('a member’s garage holds up to ten cars of known models, and finds parts for each', async () => {
  const car = { action: 'garage.add', make: 'تويوتا', model: 'كورولا', year: 2021 };
  expect(await ask('autos', { ...car, model: 'إلنترا' })).toEqual({ error: expect.any(String) });
  let items: GarageCar[] = [];
  for (let count = 0; count < 8; count++)
    ({ items } = await ask<{ items: GarageCar[] }>('autos', car));
  expect(items).toHaveLength(10);
  expect(await ask('autos', car)).toEqual({
    error: 'في جراجك 10 سيارات، وهو الحد الأقصى. احذف سيارة لتضيف أخرى.',
  });

  const parts = `autos?view=parts&vehicle=${items.at(-1)!.id}`;
  const titles = async (words: string) =>
    (await ask<PartsResult>(`${parts}&q=${words}`)).items.map(({ title }) => title);
  expect(await titles('فلتر')).toEqual([expect.stringMatching(/^فلتر زيت/)]);
  expect(await titles('')).not.toContainEqual(expect.stringContaining('إلنترا'));
});

test('fewer homes are within 30 minutes on foot than by car', async () => {
  const reachableBy = (mode: string) =>
    ask<CommuteResult>(`commute?lat=30.0561&lng=31.33&minutes=30&mode=${mode}`);
  const [walking, driving] = [await reachableBy('walking'), await reachableBy('driving')];
  expect(walking.items.length).toBeLessThan(driving.items.length);
  expect(driving.items.every(({ minutes }) => minutes <= 30)).toBe(true);
  expect(await reachableBy('flying')).toEqual({ error: expect.any(String) });
});
