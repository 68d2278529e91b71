import type { MetaGovernorate } from '@/core/wire/meta';
import { MARKETS, regions, type MarketCode } from '@/locale/markets';
import { marketCities } from '@/locale/places';

import type { MarketsDraft } from '../marketsDraft';
import { MAX_TARGET_CITIES, SUGGESTED_MARKETS, type VisibilityMode } from '../visibility';

type Target = MarketsDraft['targets'][number];

export const targetMarkets = ({ targets }: MarketsDraft): MarketCode[] =>
  targets.map(({ country }) => country);

export function withMode(
  draft: MarketsDraft,
  mode: VisibilityMode,
  home: MarketCode,
): MarketsDraft {
  return { ...draft, mode, item: itemInMode(draft, mode, home) };
}

/** The market in which the item is after a change of the mode. */
function itemInMode(draft: MarketsDraft, mode: VisibilityMode, home: MarketCode): MarketCode {
  const { item } = draft;
  const markets = targetMarkets(draft);
  if (mode === 'home') return home;
  if (mode === 'plus') return markets.includes(item) ? item : home;
  return item === home ? (markets[0] ?? home) : item;
}

/** Adds or removes a market. At the limit none is added. */
export function toggleMarket(
  draft: MarketsDraft,
  market: MarketCode,
  home: MarketCode,
  limit: number,
): MarketsDraft {
  if (targetMarkets(draft).includes(market)) return withoutMarket(draft, market, home);
  const { mode, item, targets } = draft;
  if (targets.length >= limit) return draft;
  const target: Target = { country: market, cities: [], custom: false, price: '' };
  // An item that is sold abroad only is in the first chosen market, unless the seller says otherwise.
  const isItemThere = mode === 'abroad' && item === home && targets.length === 0;
  return { ...draft, targets: [...targets, target], item: isItemThere ? market : item };
}

function withoutMarket(draft: MarketsDraft, market: MarketCode, home: MarketCode): MarketsDraft {
  const targets = draft.targets.filter(({ country }) => country !== market);
  const residency = draft.residency.filter((country) => country !== market);
  if (draft.item !== market) return { ...draft, targets, residency };
  const item = draft.mode === 'abroad' ? (targets[0]?.country ?? home) : home;
  return { ...draft, targets, residency, item };
}

export const withTarget = (
  draft: MarketsDraft,
  market: MarketCode,
  change: Partial<Target>,
): MarketsDraft => ({
  ...draft,
  targets: draft.targets.map((target) =>
    target.country === market ? { ...target, ...change } : target,
  ),
});

export const withCity = (draft: MarketsDraft, { country, cities }: Target, city: string) =>
  withTarget(draft, country, { cities: [...cities, city].slice(0, MAX_TARGET_CITIES) });

/** The markets to offer: the suggested and the chosen ones, or all. */
export function offeredMarkets(
  home: MarketCode,
  chosenMarkets: readonly MarketCode[],
  showsAll: boolean,
): MarketCode[] {
  const markets = showsAll ? MARKETS : [...new Set([...SUGGESTED_MARKETS, ...chosenMarkets])];
  return markets.filter((market) => market !== home);
}

interface CityChoice {
  value: string;
  label: string;
}

/** The cities of a market. `value` is the id of an Egyptian city, or the name of any other. */
export function citiesOf(market: MarketCode, govs: readonly MetaGovernorate[]): CityChoice[] {
  if (market !== 'EG') {
    return marketCities(market).map(({ name, region }) => ({
      value: name,
      label: `${name} · ${region}`,
    }));
  }
  return govs.flatMap((gov) =>
    gov.cities.map(({ id, name }) => ({ value: String(id), label: `${name} · ${gov.name}` })),
  );
}

export const cityName = (value: string, cities: readonly CityChoice[]): string =>
  cities.find((city) => city.value === value)?.label.split(' · ')[0] ?? value;

export const wholeMarketText = (market: MarketCode): string => `كل ${regions[market].name}`;
