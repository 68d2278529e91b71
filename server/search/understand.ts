import type { SpecFilterEntry } from '@/browse/specFilters';
import { CAR_MAKES } from '@/classifieds/carMakes';
import { normalizeCondition } from '@/classifieds/condition';
import { isFree } from '@/classifieds/sellingOptions';
import { ALL_RENT_SUBS } from '@/classifieds/verticals';
import { counted } from '@/locale/counted';
import { regions, type MarketCode } from '@/locale/markets';
import { placesFor, type PlaceEntry } from '@/locale/places';

import { CATEGORIES, sectionOf } from '../categories';
import { GOVERNORATES } from '../seed/egypt';
import type { Listing } from '../state';
import { plainAmounts } from './amounts';
import {
  AREA,
  budgetIn,
  CAP,
  CATEGORY_WORDS,
  CHEAP,
  CONDITION,
  DRIVEN,
  FILLERS,
  FLOOR,
  FREE,
  GREETING,
  inPlainWords,
  placePattern,
  RANGE,
  RENT,
  RENT_BUDGET,
  ROOMS,
  SALE,
  SET,
  SINCE,
  UNTIL,
  WHOLE_ALONE,
  WHOLE_CATEGORIES,
  YEARS,
  YOUNGER,
} from './phrases';
import { isKind, relevance } from './relevance';
import { fold, wordsOf } from './words';

/** The words of a typed search, and the filters that were found in it. */
export interface Understood {
  words: string[];
  /** The typed text without the words that became filters. */
  q: string;
  cat?: string;
  min?: number;
  max?: number;
  rooms?: number;
  /** Filters for a vehicle's year and mileage. */
  specs: SpecFilterEntry[];
  /** In square metres. */
  area?: number;
  /** The maximum age in years. */
  age?: number;
  condition?: string;
  deal?: Deal;
  free: boolean;
  cheap: boolean;
  place?: PlaceEntry;
  /** Short labels that show what was understood. */
  chips: string[];
}

type Deal = 'للبيع' | 'للإيجار';

/** Finds the filters in a search: "عربية مستعملة تحت 500 ألف" asks for used cars up to 500,000. */
export function understand(typed: string, market: MarketCode): Understood {
  const all = fold(plainAmounts(typed));
  const sentence = new Sentence(all);
  sentence.take(GREETING);
  const toThePoint = sentence.text;
  const area = Number(sentence.take(AREA)?.[0]) || undefined;
  const [rent, sale] = [sentence.take(RENT), sentence.take(SALE)];
  const state = sentence.take(CONDITION)?.[0];
  const condition = state && normalizeCondition(PLAINLY[state] ?? inPlainWords(state));
  const km = Number(sentence.take(DRIVEN)?.[0]) || undefined;
  const age = Number(sentence.take(YOUNGER)?.[0]) || undefined;
  const made = !rent && isVehicle(sentence.text) ? madeIn(sentence) : {};
  const { min, max } = pricesIn(sentence, market, rent !== null);
  const roomsFound = sentence.take(ROOMS);
  // "غرفتين" is two rooms without a number.
  const rooms = roomsFound ? Number(roomsFound[0] ?? 2) : undefined;
  // "For rent or sale" asks for neither.
  let deal: Deal | undefined;
  if (rent && !sale) deal = 'للإيجار';
  if (sale && !rent) deal = 'للبيع';
  const free = sentence.take(FREE) !== null;
  const cheap = sentence.take(CHEAP) !== null;
  const place = namedPlace(sentence, market);

  const left = sentence.text.split(' ').filter((word) => word && !FILLERS.has(word));
  // Fillers without anything else are joined to one word. A single one may be a title, such as "أنا"; a
  // greeting finds nothing, and neither does an emoji.
  const isSmallTalk = left.length === 0 && sentence.text === toThePoint;
  const joinedFillers = all ? wordsOf(all.replaceAll(' ', '')) : [typed];
  const [first = '', ...others] = isSmallTalk ? joinedFillers : thingFirst(sentence.text);
  const wholeIfAlone = others.length ? undefined : WHOLE_ALONE.get(first);
  const whole = wholeIfAlone ?? WHOLE_CATEGORIES.get(first);
  const cat = whole ?? CATEGORY_WORDS.get(first);
  const words = whole ? others : [first, ...others].filter(Boolean);
  const currency = regions[market].label;
  return {
    words,
    q: typed
      .split(/\s+/)
      .filter((word) => left.includes(fold(word)))
      .join(' '),
    cat,
    min,
    max,
    rooms,
    specs: [
      ...(made.min || made.max ? [{ key: 'year', ...made }] : []),
      ...(km ? [{ key: 'km', max: km }] : []),
    ],
    area,
    age,
    condition,
    deal,
    free,
    cheap,
    place,
    chips: [
      cat && CATEGORIES.find(({ slug }) => slug === cat)!.name,
      rooms && counted(rooms, 'غرفة'),
      area && `${area} م²`,
      condition,
      deal,
      free && 'مجاني',
      made.min && `موديل ${made.min}${made.max ? ` – ${made.max}` : '+'}`,
      !made.min && made.max && `حتى ${made.max}`,
      km && `حتى ${digits(km)} كم`,
      min && `السعر من ${digits(min)} ${currency}`,
      max && `حتى ${digits(max)} ${currency}`,
      place?.name,
    ].filter((chip) => typeof chip === 'string'),
  };
}

const PLAINLY: Record<string, string> = { زيرو: 'جديد', 'second hand': 'مستعمل' };

/** The lowest and highest price that the sentence asks for. */
function pricesIn(
  sentence: Sentence,
  market: MarketCode,
  isRental: boolean,
): { min?: number; max?: number } {
  const range = sentence.take(RANGE);
  if (range) return { min: Number(range[0]) || undefined, max: Number(range[1]) || undefined };
  const min = sentence.take(FLOOR)?.[0];
  const budgets = [CAP, budgetIn(market), ...(isRental ? [RENT_BUDGET] : [])];
  const max = sentence.takeFirst(...budgets);
  return { min: Number(min) || undefined, max: Number(max) || undefined };
}

/** The earliest and latest year that the sentence asks for. */
function madeIn(sentence: Sentence): { min?: number; max?: number } {
  const [from, to] = sentence.take(YEARS) ?? [];
  // First the latest year, because "اقل من 2015" contains "من 2015".
  const max = to ?? sentence.take(UNTIL)?.[0];
  const min = from ?? sentence.take(SINCE)?.[0];
  return { ...(min && { min: Number(min) }), ...(max && { max: Number(max) }) };
}

/** Whether the search is for a vehicle: "under 2015" is then a year, and otherwise a price. */
const isVehicle = (text: string) =>
  VEHICLES.has(thingFirst(text).find((word) => !/\d/.test(word)) ?? '');

/** Words for vehicles, without short names of models that mean other things, too, such as "Polo". */
const VEHICLES = new Set(
  [
    'سيارة',
    'موتوسيكلات',
    ...CAR_MAKES.map(({ name }) => name).filter((name) => name !== 'ميني'),
    ...CAR_MAKES.flatMap(({ models }) => models.flat()).filter((name) => name.length > 4),
  ].flatMap((name) => wordsOf(name).slice(0, 1)),
);

/** The words of a text without fillers, the thing itself first. In English it comes last: "phone charger". */
function thingFirst(text: string): string[] {
  const named = (part = '') => {
    const words = wordsOf(part).filter((word) => !SMALL_WORDS.has(word));
    const things = words.filter((word) => word !== SET);
    return things.length ? things : words;
  };
  const words = named(text);
  if (/[^a-z\d ]/.test(text)) return words;
  const name = named(text.split(/ (?:with|without|for|in|near|of|to) /)[0]);
  const thing = name.findLast(isKind);
  return thing ? [thing, ...words.filter((word) => word !== thing)] : words;
}

/** Fillers as `wordsOf` returns them. They are removed after it: the name "عن بعد" (remote) contains one. */
const SMALL_WORDS = new Set([...FILLERS].flatMap(wordsOf));

const digits = (value: number) => value.toLocaleString('en-US');

/** How well a listing matches the deal, size and condition in the text: 0 not at all, 1 nearly, 2 fully. */
export function agreement(listing: Listing, asked: Understood): number {
  if (asked.free && !isFree(listing.attrs)) return 0;
  if (asked.age && new Date().getFullYear() - Number(listing.attrs.year) > asked.age) return 0;
  if (asked.deal && (asked.deal === 'للإيجار') !== isRental(listing)) return 0;
  return Math.min(sizeAgrees(listing, asked.area), conditionAgrees(listing, asked.condition));
}

/** 2 for about the wanted size, 1 for up to a fifth more or less, 0 for any other. */
function sizeAgrees({ attrs }: Listing, area: number | undefined): number {
  if (!area) return 2;
  const difference = Math.abs(Number(attrs.area ?? 0) - area) / area;
  if (difference > 0.2) return 0;
  return difference > 0.05 ? 1 : 2;
}

function conditionAgrees(listing: Listing, condition: string | undefined): number {
  if (!condition) return 2;
  const own = conditionOf(listing);
  if (!own) {
    // A listing without a condition may still name one, such as a job in a new restaurant.
    if (relevance(wordsOf(condition), listing).isWanted) return 2;
    // Property has no condition, so a search for a new flat finds any.
    return isProperty(listing) ? 1 : 0;
  }
  if (own === condition) return 2;
  return condition === 'جديد' && own === 'كسر زيرو' ? 1 : 0;
}

const isRental = ({ sub, attrs }: Listing) =>
  ALL_RENT_SUBS.includes(sub) || sub.endsWith('-rent') || attrs.listingPurpose === 'إيجار';

const isProperty = ({ sub }: Listing) => sectionOf(sub).cat.slug === 'real-estate';

/** Cars without a condition get one from their mileage. */
function conditionOf({ attrs }: Listing): string {
  if (attrs.condition) return normalizeCondition(attrs.condition);
  if (attrs.km === undefined) return '';
  return Number(attrs.km) > 0 ? 'مستعمل' : 'جديد';
}

/** The text of a search, from which understood parts are removed. */
class Sentence {
  constructor(public text: string) {}

  /** Removes the pattern's first match and returns its groups; null without a match. */
  take(pattern: RegExp): string[] | null {
    const found = pattern.exec(this.text);
    if (!found) return null;
    this.text = this.text.replace(found[0], ' ').replace(/\s+/g, ' ').trim();
    return found.slice(1).filter(Boolean);
  }

  /** Takes the first pattern that matches, and returns its first group. */
  takeFirst(...patterns: readonly RegExp[]): string | undefined {
    const said = patterns.find((pattern) => pattern.test(this.text));
    return said && this.take(said)?.[0];
  }
}

const placesByMarket: { [market in MarketCode]?: { place: PlaceEntry; pattern: RegExp }[] } = {};

/** The places of a market with their patterns, made at the first search there. */
const placesIn = (market: MarketCode) =>
  (placesByMarket[market] ??= placesFor(market, GOVERNORATES).map((place) => ({
    place,
    pattern: placePattern(place),
  })));

/** Removes and returns the place in the sentence: the longest name, and a city before its governorate. */
function namedPlace(sentence: Sentence, market: MarketCode): PlaceEntry | undefined {
  const [named] = placesIn(market)
    .flatMap(({ place, pattern }) => {
      const length = pattern.exec(sentence.text)?.[1]?.length;
      return length ? [{ place, pattern, length }] : [];
    })
    .sort((a, b) => b.length - a.length || Number(!a.place.city) - Number(!b.place.city));
  if (named) sentence.take(named.pattern);
  return named?.place;
}
