import type { CatalogMeta } from '@/core/wire/meta';
import { hasKey } from '@/lib/collections';
import { asciiDigits, readAmount, readDecimal } from '@/lib/digits';
import { MONEY_PATTERN, SIGN_PATTERN } from '@/locale/markets';

/** The filters found in a typed sentence. */
export interface ParsedText {
  /** The words that aren't filters. */
  q: string;
  /** The maximum price. */
  max?: number;
  /** Ids of an Egyptian city or, when none is named, a governorate. */
  city?: number;
  gov?: number;
  /** Slug of a category. */
  cat?: string;
}

/**
 * Finds filters in a typed sentence: "عايز شقة في طنطا تحت 300 الف" → real estate, Tanta, up to 300,000, and no
 * words left.
 */
export function naturalSearch(
  sentence: string,
  { cats, govs }: Pick<CatalogMeta, 'cats' | 'govs'>,
): ParsedText {
  // Recognised parts are replaced with spaces below, so that the other letters keep their positions.
  let text = plainAlef(sentence.replace(/[٠-٩]/g, asciiDigits));
  const filters: Omit<ParsedText, 'q'> = {};
  const remove = (stretch: RegExp) => {
    text = text.replace(stretch, blank);
  };

  text = text.replace(PRICE_CAP, (stretch, ...groups) => {
    // A second price is left to the server.
    const price = filters.max ? undefined : priceOf(groups);
    if (price === undefined) return stretch;
    filters.max = price;
    return blank(stretch);
  });

  const cities = govs.flatMap((gov) => gov.cities).sort((a, b) => b.name.length - a.name.length);
  const city = cities.find(({ name }) => wholeWords(name).test(text));
  const gov = city ? undefined : govs.find(({ name }) => wholeWords(name).test(text));
  const place = city ?? gov;
  if (city) filters.city = city.id;
  if (gov) filters.gov = gov.id;
  if (place) remove(wholeWords(place.name));

  const words = text.split(/\s+/);
  for (const { slug, name } of cats) {
    const synonyms = hasKey(SYNONYMS, slug) ? SYNONYMS[slug] : [];
    const categoryWord = [plainAlef(name), ...synonyms].find((word) => words.includes(word));
    if (!categoryWord) continue;
    filters.cat = slug;
    remove(new RegExp(`(?<!\\S)${escaped(categoryWord)}(?!\\S)`));
    break;
  }

  const otherWords = [...text.matchAll(/\S+/g)].filter(
    ([word]) => !FILLERS.includes(word.replace('ى', 'ي')),
  );
  const asTyped = otherWords.map(({ 0: word, index }) =>
    sentence.slice(index, index + word.length),
  );
  return { ...filters, q: asTyped.join(' ') };
}

/** The price from the groups of `PRICE_CAP`; undefined if it is left to the server. */
function priceOf(groups: (string | undefined)[]): number | undefined {
  const [amount = '1', unit, unitAlone, part = '', extra = '0', unitOfExtra = '', measure] = groups;
  // The number is a size, an age or a distance.
  if (measure) return undefined;
  // "2,5 million" has a decimal comma; a comma at the end is punctuation.
  const number = amount.replace(/[.,،]$/, '').replace(/[,،](?=\d\d?$)/, '.');
  // "15.000" means 15,000 in Egypt and 15 in Kuwait, and isn't read here.
  const value = unit ? readDecimal(number) : readAmount(number);
  if (!value) return undefined;
  const main = (value + (PARTS[part] ?? 0)) * (UNITS[unit ?? unitAlone ?? ''] ?? 1);
  return Math.round(main + Number(extra) * (UNITS[unitOfExtra] ?? 1));
}

const blank = (stretch: string) => ' '.repeat(stretch.length);

const SYNONYMS = {
  cars: ['سيارة', 'سيارات', 'عربية'],
  mobiles: ['موبايل', 'موبايلات', 'هاتف'],
  'real-estate': ['شقة', 'شقق', 'عقار'],
  jobs: ['وظيفة', 'وظائف'],
} satisfies Record<string, string[]>;

const FILLERS = ['عايز', 'عاوز', 'ابحث', 'عن', 'اشتري', 'في', 'بـ'];

const UNITS: Record<string, number> = {
  k: 1e3,
  K: 1e3,
  الف: 1e3,
  الاف: 1e3,
  مليون: 1e6,
  ملايين: 1e6,
  // Homes in Lebanese pounds cost billions.
  مليار: 1e9,
  مليارات: 1e9,
};
const PARTS: Record<string, number> = { نص: 0.5, نصف: 0.5, ربع: 0.25 };

// Arabic attaches some short words to the next one: "بالقاهرة", "وطنطا".
const WORD_START = '(?<![\\p{L}\\p{N}])[بلوف]?';
const WORD_END = '(?![\\p{L}\\p{N}])';

const CURRENCIES = `(?:${SIGN_PATTERN})\\.?|${MONEY_PATTERN}|ج`;
// "م" means square metres in "120 م", but is part of Nasr City's name in "15000 م نصر".
const SQUARE_METRES = '(?<=\\s\\d{1,3}\\s?)م|م[2²]?(?![\\s.]+(?:نصر|الجديد[ةه]))';
const MEASURES = `متر|${SQUARE_METRES}|سم|قدم|فدان|فدادين|قيراط|دونم|دونمات|كم|كيلو|كيلومتر|سن[ةه](?!\\s+(?:19|20)\\d\\d)|سنين|سنوات|شهور|بوص[ةه]|جيجا|غرف|راكب|حصان|سي سي|امبير|كجم|طن|لتر|افراد|اشخاص`;

// A price with spaces, such as "300 000", has to end with 0: in "900 128 جيجا", 128 isn't part of the price.
const AMOUNT = '\\d{1,3}(?:\\s\\d{3})*\\s\\d\\d0(?!\\d)|[\\d.,،٬٫]+';
const UNIT = `(${Object.keys(UNITS).join('|')})${WORD_END}`;
/** Matches "تحت 300 الف", "تحت مليون", "تحت 4 مليون ونص" and "تحت 4 مليون و500 الف". */
const PRICE_CAP = new RegExp(
  `${WORD_START}(?:اقل من|تحت|بحد اقصى|حتى|لحد|ميزانية)\\s*` +
    `(?:(${AMOUNT})(?:\\s*${UNIT})?|${UNIT})` +
    `(?:\\s+و\\s*(?:(نصف?|ربع)${WORD_END}|(\\d+)\\s*${UNIT}))?(?:\\s*(?:(?:${CURRENCIES})|(${MEASURES}))${WORD_END})?`,
  'gu',
);

/** Matches the name as whole words: the city "بدر" isn't in "بدروم". */
function wholeWords(name: string): RegExp {
  return new RegExp(WORD_START + escaped(plainAlef(name)) + WORD_END, 'u');
}

const escaped = (text: string) => text.replace(/[\\^$.*+?()[\]{}|/]/g, '\\$&');

function plainAlef(text: string): string {
  return text.replace(/[أإآ]/g, 'ا');
}
