import { asciiDigits } from '@/lib/digits';
import { placesFor, type PlaceEntry } from '@/locale/places';
import { regions, type MarketCode } from '@/locale/markets';
import { searchText } from '@/locale/searchText';

import { CATEGORIES, sectionOf } from './catalogue';
import { GOVERNORATES } from './seed/egypt';
import type { Listing } from './state';

/** Words that buyers use for each other, the first standing for all. */
const SAME = [
  'سياره سيارات عربيه عربيات',
  'شقه شقق',
  'فيلا فيلات',
  'ارض اراضي اراض',
  'موبايل موبايلات تليفون هاتف جوال تلفون',
  'ايفون iphone',
  'ايباد ipad',
  'سامسونج سامسونغ samsung',
  'شاومي xiaomi ريدمي redmi',
  'لابتوب لابتوبات لاب laptop',
  'بلايستيشن playstation ps5 ps4 بلاي',
  'تلاجه ثلاجه ثلاجات',
  'تكييف مكيف تكييفات',
  'شاشه شاشات تلفزيون تلفزيونات',
  'كنبه كنب انتريه ركنه',
  'عجله دراجه دراجات بسكلته',
  'موتوسيكل موتوسيكلات دباب',
  'قطه قطط',
  'كلب كلاب جرو',
  'وظيفه وظائف شغل',
  'ايجار للايجار',
  'بيع للبيع',
];

const MEANING = new Map(
  SAME.flatMap((group) => {
    const words = group.split(' ');
    return words.map((word) => [word, words[0]!] as const);
  }),
);

const FILLERS = new Set('عايز عاوز ابحث عن اشتري في من مع على او بـ و'.split(' '));

/** The words of a text as they are compared: no article, one spelling, one word for a thing. */
export function wordsOf(text: unknown): string[] {
  return fold(text)
    .replace(/لاب توب/g, 'لابتوب')
    .replace(/بلاي ستيشن/g, 'بلايستيشن')
    .split(' ')
    .map((word) => (word.length > 4 ? word.replace(/^ال/, '') : word))
    .filter(Boolean)
    .map((word) => MEANING.get(word) ?? stem(word));
}

/** "غسالة" and "غسالات" are one thing. */
const stem = (word: string) => (word.length > 4 ? word.replace(/(ات|ه)$/, '') : word);

/** Ta marbuta and ha are typed for each other. */
const fold = (text: unknown) => searchText(text).replace(/ة/g, 'ه');

interface Texts {
  title: string[];
  /** The subcategory, make and model. */
  kind: string[];
  category: string[];
  rest: string[];
}

const textsOf = new WeakMap<Listing, Texts>();

function read(listing: Listing): Texts {
  let texts = textsOf.get(listing);
  if (!texts) {
    const { cat, sub } = sectionOf(listing.sub);
    const { brand, model, company } = listing.attrs;
    texts = {
      title: wordsOf(listing.title),
      kind: wordsOf(`${sub.name} ${brand ?? ''} ${model ?? ''} ${company ?? ''}`),
      category: wordsOf(cat.name),
      rest: wordsOf(`${listing.body} ${listing.place.name} ${listing.place.region}`),
    };
    textsOf.set(listing, texts);
  }
  return texts;
}

/** How well a listing answers the words: 0 when one of them is nowhere in it. */
export function relevance(words: readonly string[], listing: Listing): number {
  const { title, kind, category, rest } = read(listing);
  let score = 0;
  for (const word of words) {
    const places = [rest, category, kind, title];
    const found = places.findLastIndex((texts) => texts.some((one) => begins(one, word)));
    if (found < 0) return 0;
    score += found + 1;
  }
  return score;
}

/** A number is meant whole: "iPhone 1" is not an iPhone 13. */
const begins = (word: string, typed: string) =>
  /^\d+$/.test(typed) ? word === typed : word.startsWith(typed);

/** What a typed sentence asks for besides its words. */
export interface Understood {
  words: string[];
  /** The text that is left, as typed. */
  q: string;
  cat?: string;
  max?: number;
  place?: PlaceEntry;
  chips: string[];
}

const CAP =
  /(?:اقل من|تحت|بحد اقصي|حتي|لحد|ميزانيه)\s*(\d+)(?:\s*(?:جنيه|ريال|درهم|دينار|ج))?(?= |$)/;

/** "1.5 مليون" and "300,000" as plain digits. */
function plainNumbers(text: string): string {
  return asciiDigits(text)
    .replace(/(\d)[,\u066C](?=\d{3})/g, '$1')
    .replace(/(\d+(?:[.\u066B]\d+)?)\s*(ألف|الف|آلاف|الاف|مليون)(?=\s|$)/g, (_all, number, unit) =>
      String(Math.round(Number(number.replace('\u066B', '.')) * (unit === 'مليون' ? 1e6 : 1000))),
    );
}

const CATEGORY_WORDS: Record<string, string> = {
  سياره: 'cars',
  شقه: 'real-estate',
  عقار: 'real-estate',
  موبايل: 'mobiles',
  وظيفه: 'jobs',
};

export function understand(typed: string, market: MarketCode): Understood {
  const chips: string[] = [];
  let text = fold(plainNumbers(typed));

  let max: number | undefined;
  const cap = CAP.exec(text);
  if (cap) {
    max = Number(cap[1]);
    text = text.replace(cap[0], ' ');
    chips.push(`حتى ${max.toLocaleString('en-US')} ${regions[market].label}`);
  }

  const place = placesFor(market, GOVERNORATES)
    .filter(({ name }) => new RegExp(`(^| )[بلو]?${fold(name)}( |$)`).test(text))
    .sort((a, b) => b.name.length - a.name.length || Number(!a.city) - Number(!b.city))[0];
  if (place) {
    text = text.replace(new RegExp(`(^| )[بلو]?${fold(place.name)}(?= |$)`), ' ');
    chips.push(place.name);
  }

  const left = text.split(' ').filter((word) => word && !FILLERS.has(word));
  const q = typed
    .split(/\s+/)
    .filter((word) => left.includes(fold(word)))
    .join(' ');
  const words = wordsOf(left.join(' '));
  const cat = words.map((word) => CATEGORY_WORDS[word]).find(Boolean);
  if (cat) chips.unshift(CATEGORIES.find(({ slug }) => slug === cat)!.name);
  return { words, q, cat, max, place, chips };
}

/** The typed text with each unknown word replaced by its nearest known one, or null. */
export function correct(typed: string, listings: readonly Listing[]): string | null {
  const known = new Map<string, { shown: string; count: number }>();
  for (const { title } of listings) {
    for (const shown of title.split(/\s+/)) {
      const [word] = wordsOf(shown);
      if (!word || word.length < 3) continue;
      known.set(word, { shown, count: (known.get(word)?.count ?? 0) + 1 });
    }
  }
  let changed = false;
  const corrected = typed.split(/\s+/).map((piece) => {
    const [word] = wordsOf(piece);
    if (!word || word.length < 3 || [...known.keys()].some((one) => begins(one, word)))
      return piece;
    const allowed = word.length > 5 ? 2 : 1;
    const [nearest] = [...known]
      .map(([one, { shown, count }]) => ({ shown, count, away: distance(one, word, allowed) }))
      .filter(({ away }) => away <= allowed)
      .sort((a, b) => a.away - b.away || b.count - a.count);
    if (!nearest) return piece;
    changed = true;
    return nearest.shown;
  });
  return changed ? corrected.join(' ') : null;
}

/** How many letters must change to turn one word into the other; more than `most` is not counted out. */
function distance(a: string, b: string, most: number): number {
  if (Math.abs(a.length - b.length) > most) return most + 1;
  let row = Array.from({ length: b.length + 1 }, (_, at) => at);
  for (let i = 1; i <= a.length; i++) {
    const next = [i];
    for (let j = 1; j <= b.length; j++) {
      next[j] = Math.min(
        row[j]! + 1,
        next[j - 1]! + 1,
        row[j - 1]! + Number(a[i - 1] !== b[j - 1]),
      );
    }
    row = next;
  }
  return row[b.length]!;
}
