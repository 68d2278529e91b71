import { RENT_SUBS } from '@/catalog/categories';
import { normalizeCondition } from '@/catalog/condition';
import { asciiDigits } from '@/lib/digits';
import { regions, type MarketCode } from '@/locale/markets';
import { placesFor, type PlaceEntry } from '@/locale/places';

import { CATEGORIES } from './catalogue';
import {
  BUDGET,
  CAP,
  CATEGORY_WORDS,
  CONDITION,
  FILLERS,
  FLOOR,
  FREE,
  placePattern,
  RANGE,
  RENT,
  SALE,
  WHOLE_CATEGORIES,
} from './phrases';
import { GOVERNORATES } from './seed/egypt';
import type { Listing } from './state';
import { fold, relevance, wordsOf } from './words';

/** What a typed sentence asks for besides its words. */
export interface Understood {
  words: string[];
  /** The text that is left, as typed. */
  q: string;
  cat?: string;
  min?: number;
  max?: number;
  condition?: string;
  deal?: Deal;
  free: boolean;
  place?: PlaceEntry;
  /** All of it in short texts, for the person who typed it. */
  chips: string[];
}

type Deal = 'للبيع' | 'للإيجار';

/** "عايز عربية مستعملة تحت 500 ألف في المعادي" → cars, used, up to 500,000, Maadi. */
export function understand(typed: string, market: MarketCode): Understood {
  const sentence = new Sentence(fold(plainNumbers(typed)));
  const [from, to] = sentence.take(RANGE) ?? [];
  const max = Number(to ?? sentence.take(CAP)?.[0] ?? sentence.take(BUDGET)?.[0]) || undefined;
  const min = Number(from ?? sentence.take(FLOOR)?.[0]) || undefined;
  const state = sentence.take(CONDITION)?.[0];
  const condition = state && (state === 'زيرو' ? 'جديد' : normalizeCondition(state));
  const rent = sentence.take(RENT);
  const deal = rent ? 'للإيجار' : sentence.take(SALE) ? 'للبيع' : undefined;
  const free = sentence.take(FREE) !== null;
  const place = namedPlace(sentence, market);

  const left = sentence.text.split(' ').filter((word) => word && !FILLERS.has(word));
  const [first = '', ...others] = wordsOf(left.join(' '));
  const cat = WHOLE_CATEGORIES.get(first) ?? CATEGORY_WORDS.get(first);
  const words = WHOLE_CATEGORIES.has(first) ? others : [first, ...others].filter(Boolean);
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
    condition,
    deal,
    free,
    place,
    chips: [
      cat && CATEGORIES.find(({ slug }) => slug === cat)!.name,
      condition,
      deal,
      free && 'مجاني',
      min && `السعر من ${digits(min)} ${currency}`,
      max && `حتى ${digits(max)} ${currency}`,
      place?.name,
    ].filter((chip) => typeof chip === 'string'),
  };
}

const digits = (value: number) => value.toLocaleString('en-US');

/** How far a listing is what the sentence says of it: 0 not at all, 1 nearly, 2 wholly. */
export function agreement(listing: Listing, { condition, deal, free }: Understood): 0 | 1 | 2 {
  if (free && listing.attrs._free !== '1') return 0;
  if (deal && (deal === 'للإيجار') !== isRental(listing)) return 0;
  if (!condition) return 2;
  const own = conditionOf(listing);
  // What has no condition may still speak of one: a new restaurant looks for a cook.
  if (!own) return relevance(wordsOf(condition), listing).itself ? 1 : 0;
  if (own === condition) return 2;
  return condition === 'جديد' && own === 'كسر زيرو' ? 1 : 0;
}

const isRental = ({ sub, attrs }: Listing) =>
  RENT_SUBS.includes(sub) || sub.endsWith('-rent') || attrs.listingPurpose === 'إيجار';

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
    return found.slice(1);
  }
}

/** "1.5 مليون" and "300,000" as plain digits. */
function plainNumbers(text: string): string {
  return asciiDigits(text)
    .replace(/(\d)[,\u066C](?=\d{3})/g, '$1')
    .replace(
      /(\d+(?:[.\u066B]\d+)?)\s*(ألف|الف|آلاف|الاف|k|مليون|million)(?=\s|$)/gi,
      (_all, number, unit) =>
        String(Math.round(Number(number.replace('\u066B', '.')) * (UNITS[unit] ?? 1000))),
    )
    .replace(/(?<=^|\s)مليون(?=\s|$)/, '1000000');
}

const UNITS: Record<string, number> = { مليون: 1e6, million: 1e6 };

/** The place that the sentence names, the longest name first and a city before its governorate. */
function namedPlace(sentence: Sentence, market: MarketCode): PlaceEntry | undefined {
  const [named] = placesFor(market, GOVERNORATES)
    .flatMap((place) => {
      const pattern = placePattern(place);
      const length = pattern.exec(sentence.text)?.[1]?.length;
      return length ? [{ place, pattern, length }] : [];
    })
    .sort((a, b) => b.length - a.length || Number(!a.place.city) - Number(!b.place.city));
  if (named) sentence.take(named.pattern);
  return named?.place;
}
