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
  budgetPattern,
  CATEGORY_WORDS,
  CHEAP,
  CONDITION,
  FILLERS,
  FREE,
  GREETING,
  MAX_AGE,
  MAX_KM,
  MAX_PRICE,
  MAX_YEAR,
  MIN_PRICE,
  MIN_YEAR,
  placePattern,
  plainCondition,
  PRICE_RANGE,
  RENT,
  RENT_BUDGET,
  ROOMS,
  SALE,
  SET_WORD,
  WHOLE_CATEGORIES,
  WHOLE_IF_ALONE,
  YEAR_RANGE,
} from './phrases';
import { isSubcategoryName, relevance } from './relevance';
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
  purpose?: Purpose;
  free: boolean;
  cheap: boolean;
  place?: PlaceEntry;
  /** Short labels that show what was understood. */
  chips: string[];
}

type Purpose = 'للبيع' | 'للإيجار';

/** Finds the filters in a search: "عربية مستعملة تحت 500 ألف" asks for used cars up to 500,000. */
export function understand(input: string, market: MarketCode): Understood {
  const folded = fold(plainAmounts(input));
  const sentence = new Sentence(folded);
  sentence.take(GREETING);
  const withoutGreeting = sentence.text;
  const area = Number(sentence.take(AREA)?.[0]) || undefined;
  const [rent, sale] = [sentence.take(RENT), sentence.take(SALE)];
  const conditionText = sentence.take(CONDITION)?.[0];
  const condition =
    conditionText &&
    normalizeCondition(CONDITION_NAMES[conditionText] ?? plainCondition(conditionText));
  const km = Number(sentence.take(MAX_KM)?.[0]) || undefined;
  const age = Number(sentence.take(MAX_AGE)?.[0]) || undefined;
  const years = !rent && isVehicle(sentence.text) ? takeYears(sentence) : {};
  const { min, max } = takePrices(sentence, market, rent !== null);
  const roomsFound = sentence.take(ROOMS);
  // "غرفتين" is two rooms without a number.
  const rooms = roomsFound ? Number(roomsFound[0] ?? 2) : undefined;
  // "For rent or sale" asks for neither.
  let purpose: Purpose | undefined;
  if (rent && !sale) purpose = 'للإيجار';
  if (sale && !rent) purpose = 'للبيع';
  const free = sentence.take(FREE) !== null;
  const cheap = sentence.take(CHEAP) !== null;
  const place = takePlace(sentence, market);

  const remainingWords = sentence.text.split(' ').filter((word) => word && !FILLERS.has(word));
  // Fillers without anything else are joined to one word. A single one may be a title, such as "أنا"; a
  // greeting finds nothing, and neither does an emoji.
  const isSmallTalk = remainingWords.length === 0 && sentence.text === withoutGreeting;
  const joinedFillers = folded ? wordsOf(folded.replaceAll(' ', '')) : [input];
  const [firstWord = '', ...otherWords] = isSmallTalk
    ? joinedFillers
    : mainWordFirst(sentence.text);
  const wholeIfAlone = otherWords.length ? undefined : WHOLE_IF_ALONE.get(firstWord);
  const wholeCategory = wholeIfAlone ?? WHOLE_CATEGORIES.get(firstWord);
  const cat = wholeCategory ?? CATEGORY_WORDS.get(firstWord);
  const words = wholeCategory ? otherWords : [firstWord, ...otherWords].filter(Boolean);
  const currency = regions[market].label;
  return {
    words,
    q: input
      .split(/\s+/)
      .filter((word) => remainingWords.includes(fold(word)))
      .join(' '),
    cat,
    min,
    max,
    rooms,
    specs: [
      ...(years.min || years.max ? [{ key: 'year', ...years }] : []),
      ...(km ? [{ key: 'km', max: km }] : []),
    ],
    area,
    age,
    condition,
    purpose,
    free,
    cheap,
    place,
    chips: [
      cat && CATEGORIES.find(({ slug }) => slug === cat)!.name,
      rooms && counted(rooms, 'غرفة'),
      area && `${area} م²`,
      condition,
      purpose,
      free && 'مجاني',
      years.min && `موديل ${years.min}${years.max ? ` – ${years.max}` : '+'}`,
      !years.min && years.max && `حتى ${years.max}`,
      km && `حتى ${formatNumber(km)} كم`,
      min && `السعر من ${formatNumber(min)} ${currency}`,
      max && `حتى ${formatNumber(max)} ${currency}`,
      place?.name,
    ].filter((chip) => typeof chip === 'string'),
  };
}

const CONDITION_NAMES: Record<string, string> = { زيرو: 'جديد', 'second hand': 'مستعمل' };

/** Removes and returns the lowest and highest price that the sentence asks for. */
function takePrices(
  sentence: Sentence,
  market: MarketCode,
  forRent: boolean,
): { min?: number; max?: number } {
  const range = sentence.take(PRICE_RANGE);
  if (range) return { min: Number(range[0]) || undefined, max: Number(range[1]) || undefined };
  const min = sentence.take(MIN_PRICE)?.[0];
  const budgets = [MAX_PRICE, budgetPattern(market), ...(forRent ? [RENT_BUDGET] : [])];
  const max = sentence.takeFirst(...budgets);
  return { min: Number(min) || undefined, max: Number(max) || undefined };
}

/** Removes and returns the earliest and latest year that the sentence asks for. */
function takeYears(sentence: Sentence): { min?: number; max?: number } {
  const [from, to] = sentence.take(YEAR_RANGE) ?? [];
  // First the latest year, because "اقل من 2015" contains "من 2015".
  const max = to ?? sentence.take(MAX_YEAR)?.[0];
  const min = from ?? sentence.take(MIN_YEAR)?.[0];
  return { ...(min && { min: Number(min) }), ...(max && { max: Number(max) }) };
}

/** Whether the search is for a vehicle: "under 2015" is then a year, and otherwise a price. */
const isVehicle = (text: string) =>
  VEHICLES.has(mainWordFirst(text).find((word) => !/\d/.test(word)) ?? '');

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
function mainWordFirst(text: string): string[] {
  const contentWords = (part = '') => {
    const words = wordsOf(part).filter((word) => !SMALL_WORDS.has(word));
    const withoutSet = words.filter((word) => word !== SET_WORD);
    return withoutSet.length ? withoutSet : words;
  };
  const words = contentWords(text);
  if (/[^a-z\d ]/.test(text)) return words;
  const nameWords = contentWords(text.split(/ (?:with|without|for|in|near|of|to) /)[0]);
  const mainWord = nameWords.findLast(isSubcategoryName);
  return mainWord ? [mainWord, ...words.filter((word) => word !== mainWord)] : words;
}

/** Fillers as `wordsOf` returns them. They are removed after it: the name "عن بعد" (remote) contains one. */
const SMALL_WORDS = new Set([...FILLERS].flatMap(wordsOf));

const formatNumber = (value: number) => value.toLocaleString('en-US');

/** How well a listing matches the deal, size and condition in the text: 0 not at all, 1 nearly, 2 fully. */
export function matchLevelOf(listing: Listing, understood: Understood): number {
  if (understood.free && !isFree(listing.attrs)) return 0;
  if (understood.age && new Date().getFullYear() - Number(listing.attrs.year) > understood.age)
    return 0;
  if (understood.purpose && (understood.purpose === 'للإيجار') !== isRental(listing)) return 0;
  return Math.min(
    sizePoints(listing, understood.area),
    conditionPoints(listing, understood.condition),
  );
}

/** 2 for about the wanted size, 1 for up to a fifth more or less, 0 for any other. */
function sizePoints({ attrs }: Listing, area: number | undefined): number {
  if (!area) return 2;
  const difference = Math.abs(Number(attrs.area ?? 0) - area) / area;
  if (difference > 0.2) return 0;
  return difference > 0.05 ? 1 : 2;
}

function conditionPoints(listing: Listing, condition: string | undefined): number {
  if (!condition) return 2;
  const listingCondition = conditionOf(listing);
  if (!listingCondition) {
    // A listing without a condition may still name one, such as a job in a new restaurant.
    if (relevance(wordsOf(condition), listing).isWanted) return 2;
    // Property has no condition, so a search for a new flat finds any.
    return isProperty(listing) ? 1 : 0;
  }
  if (listingCondition === condition) return 2;
  return condition === 'جديد' && listingCondition === 'كسر زيرو' ? 1 : 0;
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
    const match = pattern.exec(this.text);
    if (!match) return null;
    this.text = this.text.replace(match[0], ' ').replace(/\s+/g, ' ').trim();
    return match.slice(1).filter(Boolean);
  }

  /** Takes the first pattern that matches, and returns its first group. */
  takeFirst(...patterns: readonly RegExp[]): string | undefined {
    const pattern = patterns.find((pattern) => pattern.test(this.text));
    return pattern && this.take(pattern)?.[0];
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
function takePlace(sentence: Sentence, market: MarketCode): PlaceEntry | undefined {
  const [longest] = placesIn(market)
    .flatMap(({ place, pattern }) => {
      const length = pattern.exec(sentence.text)?.[1]?.length;
      return length ? [{ place, pattern, length }] : [];
    })
    .sort((a, b) => b.length - a.length || Number(!a.place.city) - Number(!b.place.city));
  if (longest) sentence.take(longest.pattern);
  return longest?.place;
}
