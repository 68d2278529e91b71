import {
  FULFILMENTS,
  marketsIn,
  WORKPLACES,
  type Fulfilment,
  type Workplace,
} from '@/classifieds/markets';
import type { ListingAttrs, MarketOptions } from '@/core/wire/listing';
import { isRecord } from '@/lib/collections';
import { asciiDigits, readDecimal } from '@/lib/digits';
import { isMarket, marketOf, regions, type MarketCode } from '@/locale/markets';
import { findMarketCity } from '@/locale/places';

import { Fault } from './fault';
import { HIGHEST_PRICE } from './options';

/** "home" shows a listing in the seller's market only, "plus" also in others, "abroad" only in others. */
export const VIS_MODES = ['home', 'plus', 'abroad'] as const;
export type VisibilityMode = (typeof VIS_MODES)[number];

/** Largest number of other markets for one listing. `business` is a verified business account. */
export const MARKET_LIMIT = { individual: 3, business: 5 };
export const MAX_TARGET_CITIES = 3;
/** How many listings a seller may show in other markets per day. */
export const DAILY_MULTI_LIMIT = 5;
export const SUGGESTED_MARKETS: MarketCode[] = ['SA', 'AE', 'KW', 'QA'];

export const LOCAL_ONLY_CATS = ['grocery', 'animals', 'wellness'];
/** In these categories, sellers must confirm that they can sell to a buyer in another market. */
export const CONFIRM_CATS = ['cars', 'furniture', 'business-industry'];
export const REVIEW_CATS = ['real-estate', 'cars'];
export const REMOTE_CATS = ['services', 'jobs', 'education', 'digital-products'];
export const LEGAL_NOTE_CATS = ['real-estate', 'cars'];

interface MarketTarget {
  country: MarketCode;
  /** Null for the whole market. Egyptian cities are ids, others Arabic names. */
  cities: string[] | null;
  /** The seller's own price in that market's currency; null for the converted one. */
  price: number | null;
}

/** A checked choice of the markets in which a listing is shown. */
export interface MarketVisibility {
  mode: VisibilityMode;
  /** The market in which the item is. */
  item: MarketCode;
  targets: MarketTarget[];
  fulfilment: Fulfilment | null;
  /** Only for jobs. */
  workplace?: Workplace;
  /** Only for jobs: the markets in which applicants may live. */
  residency?: MarketCode[];
}

export interface VisibilityContext {
  home: MarketCode;
  cat: string;
  /** True for a verified business account. */
  business: boolean;
  isEgyptianCity?: (id: string) => boolean;
  confirmed?: boolean;
}

/** Reads and checks the choice of markets, or throws the first error. */
export function parseVisibility(source: unknown, context: VisibilityContext): MarketVisibility {
  const { home, cat } = context;
  const choice = readChoice(source);
  const mode = entryIn(VIS_MODES, choice.mode) ?? 'home';
  if (mode === 'home') return { mode, item: home, targets: [], fulfilment: null };
  if (LOCAL_ONLY_CATS.includes(cat)) throw new Error('هذا القسم يُعلن فيه داخل دولتك فقط.');

  const targets = readTargets(choice.targets, context);
  const item = itemMarketOf(choice.item, mode, targets, home);

  const fulfilment = valueIn(FULFILMENTS, choice.fulfilment);
  if (!fulfilment) throw new Fault('fulfilment', 'اختر طريقة الاستلام للمشترين من الدول الأخرى.');
  if (fulfilment === 'remote' && !REMOTE_CATS.includes(cat)) {
    throw new Fault('fulfilment', '«عن بُعد» متاح للخدمات والوظائف فقط.');
  }
  if (CONFIRM_CATS.includes(cat) && choice.confirmed !== true && context.confirmed !== true) {
    throw new Fault(
      'confirmed',
      `السلعة في ${regions[item].name}. أكّد أنك تستطيع البيع لمشترٍ في دولة أخرى.`,
    );
  }
  const visibility = { mode, item, targets, fulfilment };
  return cat === 'jobs' ? { ...visibility, ...readJob(choice, visibility, home) } : visibility;
}

function readChoice(source: unknown): Record<string, unknown> {
  let choice = source;
  if (typeof source === 'string') {
    try {
      choice = JSON.parse(source);
    } catch {
      choice = null;
    }
  }
  if (!isRecord(choice)) throw new Error('اختيار دول الظهور غير صالح.');
  return choice;
}

function readTargets(raw: unknown, context: VisibilityContext): MarketTarget[] {
  const targets: MarketTarget[] = [];
  for (const entry of Array.isArray(raw) ? raw : []) {
    const { country, cities, price } = isRecord(entry) ? entry : {};
    if (!isMarket(country) || country === context.home) {
      throw new Error('اختر دولًا أخرى غير دولتك.');
    }
    if (targets.some((target) => target.country === country)) continue;
    targets.push({
      country,
      cities: readCities(cities, country, context.isEgyptianCity),
      price: readPrice(price, country),
    });
  }
  if (!targets.length) throw new Fault('targets', 'اختر دولة واحدة على الأقل يظهر فيها إعلانك.');

  const { individual, business } = MARKET_LIMIT;
  if (targets.length > (context.business ? business : individual)) {
    throw new Fault(
      'targets',
      context.business
        ? `يمكن اختيار ${business} دول بحد أقصى.`
        : `يمكن اختيار ${individual} دول بحد أقصى للحساب الفردي، و${business} للحسابات التجارية الموثّقة.`,
    );
  }
  return targets;
}

function readCities(
  raw: unknown,
  market: MarketCode,
  isEgyptianCity: VisibilityContext['isEgyptianCity'],
): string[] | null {
  const texts = Array.isArray(raw) ? raw.map((city) => String(city ?? '').trim()) : [];
  const cities = [...new Set(texts.filter(Boolean))];
  if (!cities.length) return null;

  const { name } = regions[market];
  if (cities.length > MAX_TARGET_CITIES) {
    throw new Error(`اختر حتى ${MAX_TARGET_CITIES} مدن في ${name}، أو كل الدولة.`);
  }
  const isKnown = (city: string) =>
    market === 'EG'
      ? /^\d{1,9}$/.test(city) && (isEgyptianCity?.(city) ?? true)
      : !!findMarketCity(market, city);
  if (!cities.every(isKnown)) throw new Error(`مدينة غير معروفة في ${name}.`);
  return cities;
}

/** Reads a price with Arabic or Latin digits, separators and a currency sign on either side. */
function readPrice(raw: unknown, market: MarketCode): number | null {
  if (raw === undefined || raw === null || raw === '') return null;
  const bare = asciiDigits(String(raw)).replace(/^[^\d-]+|\D+$/g, '');
  // "1.500" may mean 1,500 or 1.5, so it is refused.
  const price = /\.\d{3}$/.test(bare) ? NaN : Math.round(readDecimal(bare) ?? 0);
  if (price > 0 && price <= HIGHEST_PRICE) return price;
  throw new Fault('prices', `أدخل سعرًا صحيحًا بعملة ${regions[market].name}.`);
}

function itemMarketOf(
  raw: unknown,
  mode: VisibilityMode,
  targets: MarketTarget[],
  home: MarketCode,
): MarketCode {
  const markets = [home, ...targets.map((target) => target.country)];
  const market = entryIn(markets, raw);
  if (market) return market;
  return mode === 'abroad' && targets[0] ? targets[0].country : home;
}

function readJob(
  choice: Record<string, unknown>,
  visibility: MarketVisibility,
  home: MarketCode,
): Pick<MarketVisibility, 'workplace' | 'residency'> {
  const workplace = valueIn(WORKPLACES, choice.workplace);
  if (!workplace) throw new Fault('workplace', 'اختر نوع مكان العمل: حضوري أو هجين أو عن بُعد.');
  if (workplace === 'onsite' && requestedMarkets(visibility, home).length > 1) {
    throw new Fault(
      'workplace',
      'الوظيفة الحضورية تُعلن في دولة واحدة. اختر «عن بُعد» أو «هجين» لعدة دول.',
    );
  }
  const residency = [...new Set(marketsIn(choice.residency))].slice(0, 5);
  return residency.length ? { workplace, residency } : { workplace };
}

/** All markets in which the seller wants to show the listing. */
export function requestedMarkets(
  choice: { mode: VisibilityMode; item: MarketCode; targets: { country: MarketCode }[] },
  home: MarketCode,
): MarketCode[] {
  if (choice.mode === 'home') return [choice.item];
  const otherMarkets = choice.targets.map((target) => target.country);
  return [...new Set(choice.mode === 'plus' ? [home, ...otherMarkets] : otherMarkets)];
}

/** Whether the listing is reviewed before this market shows it. */
export function needsReview(
  market: MarketCode,
  visibility: MarketVisibility,
  { cat, accountDays }: { cat: string; accountDays: number },
): boolean {
  return market !== visibility.item && (REVIEW_CATS.includes(cat) || accountDays < 30);
}

/** The attributes in which a listing stores the choice of markets. */
export const MARKET_ATTR_KEYS = ['_mk', '_mko'] as const;

/** The choice of markets as attributes of the listing, with the markets that show it now. */
export function visibilityAttrs(
  visibility: MarketVisibility,
  activeMarkets: MarketCode[],
  home: MarketCode,
): Pick<ListingAttrs, (typeof MARKET_ATTR_KEYS)[number]> {
  const { mode, targets, fulfilment, workplace, residency } = visibility;
  if (mode === 'home') return {};
  const options: MarketOptions = { v: mode, t: requestedMarkets(visibility, home) };
  if (fulfilment) options.f = fulfilment;
  const cities = targets.flatMap(({ country, cities }) => (cities ? [[country, cities]] : []));
  if (cities.length) options.c = Object.fromEntries(cities);
  const prices = targets.flatMap(({ country, price }) => (price ? [[country, price]] : []));
  if (prices.length) options.p = Object.fromEntries(prices);
  if (workplace) options.w = workplace;
  if (residency) options.r = residency;
  return { _mk: activeMarkets, _mko: options };
}

/** Reads the choice of markets from the attributes of a listing. */
export function visibilityFromAttrs(
  attrs: ListingAttrs | null | undefined,
  home: MarketCode,
): MarketVisibility {
  const item = marketOf(attrs?._market);
  const options = attrs?._mko ?? {};
  const mode = entryIn(VIS_MODES, options.v) ?? 'home';
  if (mode === 'home') {
    if (item === home) return { mode, item, targets: [], fulfilment: null };
    const target = { country: item, cities: null, price: null };
    return { mode: 'abroad', item, targets: [target], fulfilment: 'pickup' };
  }

  const targets = marketsIn(options.t ?? attrs?._mk)
    .filter((country) => mode === 'abroad' || country !== home)
    .map((country) => {
      const price = options.p?.[country];
      return {
        country,
        cities: options.c?.[country] ?? null,
        price: typeof price === 'number' ? price : null,
      };
    });
  const workplace = valueIn(WORKPLACES, options.w);
  return {
    mode,
    item,
    targets,
    fulfilment: valueIn(FULFILMENTS, options.f) ?? null,
    ...(workplace && { workplace }),
    ...(options.r && { residency: marketsIn(options.r) }),
  };
}

const entryIn = <T extends string>(list: readonly T[], value: unknown): T | undefined =>
  list.find((entry) => entry === value);

const valueIn = <T extends string>(list: readonly { value: T }[], value: unknown): T | undefined =>
  list.find((entry) => entry.value === value)?.value;
