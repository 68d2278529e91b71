/*
 * Checks the facets of a search mainly through the chips they produce: which are on, in what order
 * and with what text. Other tests cover clearing a facet, toggles that share a query key, and sort
 * choices that depend on the query.
 */
import { EMPTY_META } from '@/core/wire/meta';

import { choiceText, facetsOf, SORT_FACET, toggle } from './facets';
import { type SearchQuery } from './query';
import { searchFields } from './specFilters';

const meta = {
  ...EMPTY_META,
  cats: [{ id: 1, slug: 'mobiles', name: 'موبايلات', icon: '', tint: '', subs: [] }],
  govs: [{ id: 1, name: 'الغربية', cities: [{ id: 7, name: 'طنطا', lat: 30, lng: 31 }] }],
};

const chips = (query: SearchQuery) =>
  facetsOf(query)
    .filter((facet) => facet.isOn(query))
    .map((facet) => facet.text(query, meta));

// The first query sets only keys that belong to no facet, so it has no chips. "cars-sale" isn't in
// `meta`, so its chip falls back to the text for all categories.
test.each<[SearchQuery, string[]]>([
  [{ country: 'EG', q: 'x' }, []],
  [{ cat: 'mobiles', max: 5000 }, ['موبايلات', 'السعر: 0–5,000']],
  [
    {
      cat: 'cars-sale',
      specs: [
        { key: 'year', min: 2015 },
        { key: 'km', max: 90000 },
      ],
    },
    ['كل الأقسام', 'سنة الصنع: 2015–∞', 'الكيلومترات: 0–90000 كم'],
  ],
  [{ city: 7, radius: 25, min: 3 }, ['السعر: 3–∞', 'طنطا · 25 كم']],
  [
    { sort: 'near', days: 7, rooms: 3, seller: 1 },
    ['الأقرب', 'آخر 7 أيام', '3 غرف', 'إعلانات هذا البائع'],
  ],
  [{ accountType: 'business', minRating: 4 }, ['شركات', '4 نجوم فأكثر']],
])('the search %j has the chips %j', (query, texts) => expect(chips(query)).toEqual(texts));

test('spec filters beyond the first fields share a chip', () => {
  // The first three fields have chips of their own, so the fourth is the first to land in the
  // shared one.
  const [first, , , fourth] = searchFields('mobiles');
  const specs = [
    { key: first!.key, value: 'Apple' },
    { key: fourth!.key, value: 'x' },
  ];
  const query: SearchQuery = { cat: 'mobiles', specs };
  expect(chips(query).slice(1)).toEqual([expect.stringContaining(': Apple'), 'مواصفات (1)']);
  // Both spec chips read the same `specs` key, so each facet is checked to turn off by its own
  // `clear`.
  for (const facet of facetsOf(query).filter(({ isOn }) => isOn(query))) {
    expect(facet.isOn(facet.clear(query))).toBe(false);
  }
});

test('choosing one way of delivery replaces the other', () => {
  const perk = (name: string) => facetsOf({}).find(({ title }) => title === name)!;
  // Both perks set the `delivery` key, so the second overwrites "seller" with "shipping". Pressing
  // it again removes the key.
  const delivers = toggle({}, perk('البائع يوصّل'));
  const ships = toggle(delivers, perk('يوجد شحن'));
  expect(ships).toEqual({ delivery: 'shipping' });
  expect(toggle(ships, perk('يوجد شحن'))).toEqual({});
});

test('sorting by distance is offered only if the search has a centre', () => {
  const names = (query: SearchQuery) => SORT_FACET.choices(query).map(choiceText);
  expect(names({ lat: 30, lng: 31 })[1]).toBe('الأقرب');
  expect(names({ gov: 1 })).not.toContain('الأقرب');
});
