import { MARKETS, type MarketCode } from '@/locale/markets';

import { emptyMarkets, type MarketsDraft } from '../marketsDraft';
import { citiesOf, cityName, inMode, offeredMarkets, toggleMarket } from './model';

/** Egypt is home; each step is a mode or a market that is pressed. */
function after(...steps: (MarketsDraft['mode'] | MarketCode)[]) {
  const draft = steps.reduce(
    (now, step) =>
      step === 'home' || step === 'plus' || step === 'abroad'
        ? inMode(now, step, 'EG')
        : toggleMarket(now, step, 'EG', 3),
    emptyMarkets('EG'),
  );
  return [draft.item, ...draft.targets.map(({ country }) => country)].join(' ');
}

test.each<[string, Parameters<typeof after>, string]>([
  ['the first market abroad has the item', ['abroad', 'SA', 'AE'], 'SA SA AE'],
  ['without it the next one has', ['abroad', 'SA', 'AE', 'SA'], 'AE AE'],
  ['without any it is at home', ['abroad', 'SA', 'SA'], 'EG'],
  ['beside home it stays there', ['plus', 'SA'], 'EG SA'],
  ['what was abroad stays in a chosen market', ['abroad', 'SA', 'plus'], 'SA SA'],
  ['and comes home without it', ['abroad', 'SA', 'plus', 'SA'], 'EG'],
  ['only home has it at home, and forgets no market', ['abroad', 'SA', 'home'], 'EG SA'],
  ['a fourth market is one too many', ['plus', 'SA', 'AE', 'KW', 'QA'], 'EG SA AE KW'],
])('%s', (_, steps, expected) => expect(after(...steps)).toBe(expected));

test('suggestions come first, and what was chosen stays among them', () => {
  expect(offeredMarkets('EG', [], false)).toEqual(['SA', 'AE', 'KW', 'QA']);
  expect(offeredMarkets('SA', ['JO', 'AE'], false)).toEqual(['AE', 'KW', 'QA', 'JO']);
  const abroad = MARKETS.filter((market) => market !== 'EG');
  expect(offeredMarkets('EG', ['JO'], true).toSorted()).toEqual(abroad.toSorted());
});

test('a city is called by its name alone', () => {
  const govs = [{ id: 1, name: 'القاهرة', cities: [{ id: 7, name: 'المعادي', lat: 0, lng: 0 }] }];
  expect(citiesOf('EG', govs)).toEqual([{ value: '7', label: 'المعادي · القاهرة' }]);
  expect(cityName('7', citiesOf('EG', govs))).toBe('المعادي');
  expect(cityName('7', citiesOf('EG', []))).toBe('7');
});
