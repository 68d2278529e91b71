import { asciiDigits } from '@/lib/digits';
import { MONEY_PATTERN, SIGN_PATTERN } from '@/locale/markets';

/** Writes amounts such as "1.5 مليون", "مليون ونص", "خمس تلاف" and "300 000" in plain digits. */
export function plainAmounts(text: string): string {
  return (
    normalizeNumbers(unifySpelling(text))
      .replace(DUAL, '$1 2 $2')
      .replace(PART_OF_MILLION, (_all, before: string, part: string) =>
        [before, FRACTIONS[part]! * 1e6].join(' '),
      )
      .replace(WITHOUT_NUMBER, '$1 1 $2')
      .replace(MILLIONS_AND_THOUSANDS, (_all, millions: string, thousands: string) =>
        String(Number(millions) * 1e6 + Number(thousands) * 1000),
      )
      // "من 300 إلى 500 ألف": both are thousands.
      .replace(SHARED_UNIT, '$1 $3$2$3')
      .replace(MONEY, '$& ج')
      .replace(AMOUNT, (_all, number: string, unit: string, part?: string) =>
        String(Math.round((Number(number) + (FRACTIONS[part ?? ''] ?? 0)) * (UNITS[unit] ?? 1000))),
      )
  );
}

const unifySpelling = (text: string) =>
  asciiDigits(text)
    .replace(/[أإآ]/g, 'ا')
    .replace(/[ةى]/g, (letter) => (letter === 'ة' ? 'ه' : 'ي'))
    .replace(/ـ/g, '')
    .replace(CURRENCY_SIGN, ' جنيه ')
    .replace(/((?:under|below|than|up to|max) \d+(?:\.\d+)?)m(?=\s|$)/gi, '$1 million');

const normalizeNumbers = (text: string) =>
  text
    .replace(GROUPED, (amount) => amount.replace(/ /g, ''))
    .replace(/(\d)[,،٬](?=\d{3}(?!\d))/g, '$1')
    // "15.000" is fifteen thousand, "1.250 مليون" a million and a quarter.
    .replace(/(?<![\d.])\d{1,3}(?:\.\d{3})+(?![\d.]|\s*(?:مليون|million))/g, (amount) =>
      amount.replace(/\./g, ''),
    )
    // The comma in "2,5" is a decimal point.
    .replace(/(?<=\d)[,،٫](?=\d)/g, '.')
    .replace(IN_WORDS, (_all, before: string, first: string, second?: string) =>
      [before, NUMBERS[first]! + (NUMBERS[second ?? ''] ?? 0)].join(' '),
    );

/** Number words as they are said before a noun: "خمس تلاف", "خمسة وعشرين ألف". */
const NUMBERS: Record<string, number> = Object.fromEntries(
  [
    '2 اتنين اثنين',
    '3 تلات تلاته تلت ثلاث ثلاثه',
    '4 اربع اربعه',
    '5 خمس خمسه',
    '6 ست سته',
    '7 سبع سبعه',
    '8 تمن تمان تمانيه ثماني ثمانيه',
    '9 تسع تسعه',
    '10 عشر عشره',
    '11 حداشر',
    '12 اتناشر',
    '13 تلتاشر',
    '14 اربعتاشر',
    '15 خمستاشر',
    '16 ستاشر',
    '17 سبعتاشر',
    '18 تمنتاشر',
    '19 تسعتاشر',
    '20 عشرين',
    '30 تلاتين ثلاثين',
    '40 اربعين',
    '50 خمسين',
    '60 ستين',
    '70 سبعين',
    '80 تمانين ثمانين',
    '90 تسعين',
    '100 ميه ميت مايه مئه',
    '200 ميتين متين مئتين',
    '300 تلتميه تلتميت ثلاثمئه ثلاثمايه',
    '400 ربعميه ربعميت اربعمئه اربعمايه',
    '500 خمسميه خمسميت خمسمئه خمسمايه',
    '600 ستميه ستميت ستمئه ستمايه',
    '700 سبعميه سبعميت سبعمئه سبعمايه',
    '800 تمنميه تمنميت ثمانمئه ثمانمايه',
    '900 تسعميه تسعميت تسعمئه تسعمايه',
  ].flatMap((line) => {
    const [number, ...names] = line.split(' ');
    return names.map((name) => [name, Number(number)]);
  }),
);
const NUMBER = `(${Object.keys(NUMBERS).join('|')})`;

/** Matches the start of a word, with a preposition or "و" joined to the number: "بمليون", "لمليونين". */
const BEFORE = '(?<=^|\\s)([بلو]?)(?:ال(?=مليون))?';
// "4K" and "8K" are screen resolutions, not thousands.
const LARGE_UNITS = 'الف|الاف|تلاف|(?<!(?<!\\d)[48])k|مليون|ملايين|مليار|million';
const CURRENCY = 'جنيه|ج';
const CURRENCY_SIGN = new RegExp(`(?<!\\p{L})(?:${SIGN_PATTERN}|${MONEY_PATTERN})(?!\\p{L})`, 'gu');
const IN_WORDS = new RegExp(
  `${BEFORE}${NUMBER}(?:\\s+و\\s*${NUMBER})?(?=\\s+(?:${LARGE_UNITS}|${CURRENCY}|غرف|اوض)(?:\\s|$))`,
  'g',
);
/** Digits that are grouped by spaces: "300 000". */
const GROUPED = new RegExp(
  `(?<![\\d.,])\\d{1,3}(?: \\d{3})*(?: 000(?!\\d)| \\d{3}(?= *(?:${CURRENCY})(?:\\s|$)))`,
  'g',
);
/** "مليونين" and "ألفين". */
const DUAL = new RegExp(`${BEFORE}(مليون|الف)ين(?=\\s|$)`, 'g');
const PART_OF_MILLION = new RegExp(`${BEFORE}(نصف?|ربع)\\s+مليون(?=\\s|$)`, 'g');
/** "ألف" alone counts as 1000 only before a currency: "ألف ليلة" is a book. */
const WITHOUT_NUMBER = new RegExp(
  `${BEFORE}(?<!\\d\\s*)(مليون(?=\\s|$)|الف(?=\\s+(?:${CURRENCY})(?:\\s|$)))`,
  'g',
);
const MILLIONS_AND_THOUSANDS = /(\d+)\s*مليون\s+و\s*(\d+)\s*الف(?=\s|$)/g;
const SHARED_UNIT = new RegExp(
  `(?<=^|\\s)(\\d{1,3})(\\s+(?:ل|الي|لحد|حتي|و|to|and)\\s*\\d+(?:\\.\\d+)?\\s*)(${LARGE_UNITS})(?=\\s|$)`,
  'gi',
);
/** Thousands without a unit are money: "شقة 20 الف". */
const MONEY =
  /(?<!ماشيه?\s+)(?<![\d.])\d+\s*(?:الف|الاف|تلاف|(?<!(?<!\d)[48])k)(?=\s|$)(?!\s+(?:و|كم|كيلو|متر|مللي|وحد|جنيه))/g;
const AMOUNT = new RegExp(
  `(\\d+(?:\\.\\d+)?)\\s*(${LARGE_UNITS})(?:\\s+و(نصف?|ربع))?(?=\\s|$)`,
  'gi',
);
const UNITS: Record<string, number> = { مليون: 1e6, ملايين: 1e6, مليار: 1e9, million: 1e6 };
const FRACTIONS: Record<string, number> = { نص: 0.5, نصف: 0.5, ربع: 0.25 };
