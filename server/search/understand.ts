import type { SpecFilterEntry } from '@/browse/specFilters';
import { CAR_MAKES } from '@/catalog/carMakes';
import { normalizeCondition } from '@/catalog/condition';
import { isFree } from '@/catalog/sellingOptions';
import { ALL_RENT_SUBS } from '@/catalog/verticals';
import { counted } from '@/locale/counted';
import { regions, type MarketCode } from '@/locale/markets';
import { placesFor, type PlaceEntry } from '@/locale/places';

import { CATEGORIES, sectionOf } from '../catalogue';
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

/** What a typed sentence asks for besides its words. */
export interface Understood {
  words: string[];
  /** The text that is left, as typed. */
  q: string;
  cat?: string;
  min?: number;
  max?: number;
  rooms?: number;
  /** When a vehicle was made, and how far it was driven. */
  specs: SpecFilterEntry[];
  /** In square metres. */
  area?: number;
  /** In years, at most. */
  age?: number;
  condition?: string;
  deal?: Deal;
  free: boolean;
  cheap: boolean;
  place?: PlaceEntry;
  /** All of it in short texts, for the person who typed it. */
  chips: string[];
}

type Deal = 'للبيع' | 'للإيجار';

/** "عايز عربية مستعملة تحت 500 ألف في المعادي" → cars, used, up to 500,000, Maadi. */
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
  const [
    from = sentence.take(FLOOR)?.[0],
    to = sentence.takeFirst(CAP, budgetIn(market), ...(rent ? [RENT_BUDGET] : [])),
  ] = sentence.take(RANGE) ?? [];
  const [min, max] = [Number(from) || undefined, Number(to) || undefined];
  const inRooms = sentence.take(ROOMS);
  const rooms = inRooms ? Number(inRooms[0] ?? 2) : undefined;
  // "For rent or sale" asks for neither.
  const deal = !rent === !sale ? undefined : rent ? 'للإيجار' : 'للبيع';
  const free = sentence.take(FREE) !== null;
  const cheap = sentence.take(CHEAP) !== null;
  const place = namedPlace(sentence, market);

  const left = sentence.text.split(' ').filter((word) => word && !FILLERS.has(word));
  // Alone such words may be a title, "أنا", and a greeting or an emoji finds nothing.
  const isSmallTalk = left.length === 0 && sentence.text === toThePoint;
  const alone = all ? wordsOf(all.replaceAll(' ', '')) : [typed];
  const [first = '', ...others] = isSmallTalk ? alone : thingFirst(sentence.text);
  const whole = (others.length ? undefined : WHOLE_ALONE.get(first)) ?? WHOLE_CATEGORIES.get(first);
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

/** The years that the sentence asks for. */
function madeIn(sentence: Sentence): { min?: number; max?: number } {
  const [from, to] = sentence.take(YEARS) ?? [];
  // "اقل من 2015" holds "من 2015".
  const max = to ?? sentence.take(UNTIL)?.[0];
  const min = from ?? sentence.take(SINCE)?.[0];
  return { ...(min && { min: Number(min) }), ...(max && { max: Number(max) }) };
}

/** A car under 2015 is an old one, a sofa or a car's tyres are cheap. */
const isVehicle = (text: string) =>
  VEHICLES.has(thingFirst(text).find((word) => !/\d/.test(word)) ?? '');

/** Short names of models are other things, too: shirts are called "Polo", phones "Note". */
const VEHICLES = new Set(
  [
    'سيارة',
    'موتوسيكلات',
    ...CAR_MAKES.map(({ name }) => name).filter((name) => name !== 'ميني'),
    ...CAR_MAKES.flatMap(({ models }) => models.flat()).filter((name) => name.length > 4),
  ].flatMap((name) => wordsOf(name).slice(0, 1)),
);

/** The words that name something, and first what the thing is: that ends an English name, "phone charger". */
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

/** As they are compared: a name of two words may hold one of them. */
const SMALL_WORDS = new Set([...FILLERS].flatMap(wordsOf));

const digits = (value: number) => value.toLocaleString('en-US');

/** How far a listing is what the sentence says of it: 0 not at all, 1 nearly, 2 wholly. */
export function agreement(listing: Listing, asked: Understood): number {
  if (asked.free && !isFree(listing.attrs)) return 0;
  if (asked.age && new Date().getFullYear() - Number(listing.attrs.year) > asked.age) return 0;
  if (asked.deal && (asked.deal === 'للإيجار') !== isRental(listing)) return 0;
  return Math.min(sizeAgrees(listing, asked.area), conditionAgrees(listing, asked.condition));
}

/** A home of 110 metres may do for somebody who wants 120. */
function sizeAgrees({ attrs }: Listing, area: number | undefined): number {
  if (!area) return 2;
  const off = Math.abs(Number(attrs.area ?? 0) - area) / area;
  return off > 0.2 ? 0 : off > 0.05 ? 1 : 2;
}

function conditionAgrees(listing: Listing, condition: string | undefined): number {
  if (!condition) return 2;
  const own = conditionOf(listing);
  if (!own) {
    // What has no condition may still speak of one: a new restaurant looks for a cook.
    if (relevance(wordsOf(condition), listing).itself) return 2;
    return isProperty(listing) ? 1 : 0;
  }
  if (own === condition) return 2;
  return condition === 'جديد' && own === 'كسر زيرو' ? 1 : 0;
}

const isRental = ({ sub, attrs }: Listing) =>
  ALL_RENT_SUBS.includes(sub) || sub.endsWith('-rent') || attrs.listingPurpose === 'إيجار';

/** "شقة جديدة": nobody tells of a flat whether it's new, and each may be. */
const isProperty = ({ sub }: Listing) => sectionOf(sub).cat.slug === 'real-estate';

/** A car's condition is told by how far it was driven. */
function conditionOf({ attrs }: Listing): string {
  if (attrs.condition) return normalizeCondition(attrs.condition);
  if (attrs.km === undefined) return '';
  return Number(attrs.km) > 0 ? 'مستعمل' : 'جديد';
}

/** A text from which what is understood is taken away. */
class Sentence {
  constructor(public text: string) {}

  /** What the groups of the pattern hold; null when the sentence doesn't say it. */
  take(pattern: RegExp): string[] | null {
    const found = pattern.exec(this.text);
    if (!found) return null;
    this.text = this.text.replace(found[0], ' ').replace(/\s+/g, ' ').trim();
    return found.slice(1).filter(Boolean);
  }

  /** What the first group of the first pattern that is said holds. */
  takeFirst(...patterns: readonly RegExp[]): string | undefined {
    const said = patterns.find((pattern) => pattern.test(this.text));
    return said && this.take(said)?.[0];
  }
}

const placesByMarket: { [market in MarketCode]?: { place: PlaceEntry; pattern: RegExp }[] } = {};

/** The places of a market with what finds each in a sentence: made for the first search there. */
const placesIn = (market: MarketCode) =>
  (placesByMarket[market] ??= placesFor(market, GOVERNORATES).map((place) => ({
    place,
    pattern: placePattern(place),
  })));

/** The place that the sentence names, the longest name first and a city before its governorate. */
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
