/*
 * Tests the model's rules for the item's market, the limit of markets, the offered markets and the
 * city labels. The first table replays a seller's presses through `withMode` and `toggleMarket`,
 * so it covers how a step depends on the ones before it; the other tests call the functions
 * directly.
 */
import { MARKETS, type MarketCode } from '@/locale/markets';

import { emptyMarkets, type MarketsDraft } from '../marketsDraft';
import { citiesOf, cityName, offeredMarkets, toggleMarket, withMode } from './model';

/** Each step is a mode to choose or a market to press. Returns the item's market, then the chosen markets. */
function after(...steps: (MarketsDraft['mode'] | MarketCode)[]) {
  // Starts from an empty draft with EG as home, and allows three markets. Each step gets the draft
  // that the previous one returned.
  const draft = steps.reduce(
    (draft, step) =>
      step === 'home' || step === 'plus' || step === 'abroad'
        ? withMode(draft, step, 'EG')
        : toggleMarket(draft, step, 'EG', 3),
    emptyMarkets('EG'),
  );
  return [draft.item, ...draft.targets.map(({ country }) => country)].join(' ');
}

// For `abroad SA AE SA`, the item moves to SA with the first market, stays there when AE is added,
// and goes to AE when SA is removed: "AE AE".
test.each<[string, Parameters<typeof after>, string]>([
  ['an item sold abroad is in the first chosen market', ['abroad', 'SA', 'AE'], 'SA SA AE'],
  [
    'removing the item’s market moves it to the next chosen one',
    ['abroad', 'SA', 'AE', 'SA'],
    'AE AE',
  ],
  ['removing all markets moves the item home', ['abroad', 'SA', 'SA'], 'EG'],
  ['with other markets besides home, the item stays at home', ['plus', 'SA'], 'EG SA'],
  ['adding the home market keeps the item abroad', ['abroad', 'SA', 'plus'], 'SA SA'],
  [
    'removing the item’s market moves it home if home is chosen, too',
    ['abroad', 'SA', 'plus', 'SA'],
    'EG',
  ],
  [
    'choosing the home market only moves the item home, and keeps the chosen markets',
    ['abroad', 'SA', 'home'],
    'EG SA',
  ],
  ['a fourth market is not added', ['plus', 'SA', 'AE', 'KW', 'QA'], 'EG SA AE KW'],
])('%s', (_, steps, expected) => expect(after(...steps)).toBe(expected));

test('offeredMarkets begins with the suggestions and includes the chosen markets', () => {
  expect(offeredMarkets('EG', [], false)).toEqual(['SA', 'AE', 'KW', 'QA']);
  // SA is dropped as the home market, AE keeps its suggested place without being repeated, and JO
  // is added at the end.
  expect(offeredMarkets('SA', ['JO', 'AE'], false)).toEqual(['AE', 'KW', 'QA', 'JO']);
  const abroad = MARKETS.filter((market) => market !== 'EG');
  // Both sides are sorted because only the set of markets matters here, not its order.
  expect(offeredMarkets('EG', ['JO'], true).toSorted()).toEqual(abroad.toSorted());
});

test('cityName leaves out the governorate', () => {
  const govs = [{ id: 1, name: 'القاهرة', cities: [{ id: 7, name: 'المعادي', lat: 0, lng: 0 }] }];
  expect(citiesOf('EG', govs)).toEqual([{ value: '7', label: 'المعادي · القاهرة' }]);
  expect(cityName('7', citiesOf('EG', govs))).toBe('المعادي');
  // Without governorates there is no label to find, so the value itself comes back.
  expect(cityName('7', citiesOf('EG', []))).toBe('7');
});
