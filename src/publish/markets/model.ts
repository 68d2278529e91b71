import type { MetaGovernorate } from '@/core/wire/meta';
import { MARKETS, regions, type MarketCode } from '@/locale/markets';
import { marketCities } from '@/locale/places';

import type { MarketsDraft } from '../marketsDraft';
import { MAX_TARGET_CITIES, SUGGESTED_MARKETS, type VisibilityMode } from '../visibility';

type Target = MarketsDraft['targets'][number];

export const chosenIn = ({ targets }: MarketsDraft): MarketCode[] =>
  targets.map(({ country }) => country);

export function inMode(draft: MarketsDraft, mode: VisibilityMode, home: MarketCode): MarketsDraft {
  const chosen = chosenIn(draft);
  const item = {
    home,
    plus: chosen.includes(draft.item) ? draft.item : home,
    abroad: draft.item === home ? (chosen[0] ?? home) : draft.item,
  }[mode];
  return { ...draft, mode, item };
}

/** Adds or removes a market. At the limit none is added. */
export function toggleMarket(
  draft: MarketsDraft,
  market: MarketCode,
  home: MarketCode,
  limit: number,
): MarketsDraft {
  const { mode, item, targets, residency } = draft;
  if (chosenIn(draft).includes(market)) {
    const left = targets.filter(({ country }) => country !== market);
    const nextItem = mode === 'abroad' ? (left[0]?.country ?? home) : home;
    return {
      ...draft,
      targets: left,
      residency: residency.filter((country) => country !== market),
      item: item === market ? nextItem : item,
    };
  }
  if (targets.length >= limit) return draft;
  const added: Target = { country: market, cities: [], custom: false, price: '' };
  const itemThere = mode === 'abroad' && item === home && targets.length === 0;
  return { ...draft, targets: [...targets, added], item: itemThere ? market : item };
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

export const addCity = (draft: MarketsDraft, { country, cities }: Target, city: string) =>
  withTarget(draft, country, { cities: [...cities, city].slice(0, MAX_TARGET_CITIES) });

/** The markets to offer: the suggested and the chosen ones, or all. */
export function offeredMarkets(
  home: MarketCode,
  chosen: readonly MarketCode[],
  all: boolean,
): MarketCode[] {
  const offered = all ? MARKETS : [...new Set([...SUGGESTED_MARKETS, ...chosen])];
  return offered.filter((market) => market !== home);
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

export const wholeMarket = (market: MarketCode): string => `كل ${regions[market].name}`;
