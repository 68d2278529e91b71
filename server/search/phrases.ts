import { toEnglish } from '@/locale/english';
import type { MarketCode } from '@/locale/markets';
import { countries } from '@/locale/phones';
import type { PlaceEntry } from '@/locale/places';

import { fold } from './words';

// Patterns for the phrases that people use in searches, in the spelling that `fold` produces.

/** Matches whole words only. */
const wholeWords = (pattern: string) => new RegExp(`(?<= |^)(?:${pattern})(?= |$)`);
const MORE_THAN = 'اكثر من|اكتر من|اعلي من|اغلي من|فوق|over|above|more than';
const NOT_MORE = `(?:مش|no|not) (?:${MORE_THAN})|(?:لا|ما) ?[يت]زيدش? عن`;
const LESS_THAN = `ب?اقل من|تحت|بحد اقصي|حد اقصي|حتي|لحد|under|below|less than|up to|${NOT_MORE}`;
const CURRENCY = '(?:جنيه|ج|egp|le|sar|aed|kwd)';
const PRICE = `(\\d+)(?: ${CURRENCY})?(?! (?:كيلو|كم|متر|سنه|سنين|بوصه|جيجا|قدم|فدان|فدادين|دونم|دونمات|فرد|افراد|راكب|قطعه))`;
export const PRICE_RANGE = wholeWords(
  `(?:من|(?:ما ?)?بين|from|between) (\\d+)(?: ${CURRENCY})? (?:ل|الي|لحد|حتي|و|to|and) ?${PRICE}`,
);
export const MAX_PRICE = wholeWords(
  `(?:${LESS_THAN}|ب?ميزانيه|ميزانيتي|(?:في |ب)?حدود|ب?حوالي|بسعر|سعر|ب|(?<!(?:pro|air) )max|around|about) ?${PRICE}`,
);
export const MIN_PRICE = wholeWords(`(?<!(?:مش|no|not) )(?:${MORE_THAN}) ?${PRICE}`);

// In searches for vehicles, a number such as 2015 is a year: "عربية من 2015 ل 2020". In others it is a price.
const YEAR = `(?:سنه |موديل )?((?:19|20)\\d\\d)(?! ${CURRENCY}(?: |$))`;
export const YEAR_RANGE = wholeWords(
  `(?:(?:من|بين|from|between) )?${YEAR} (?:(?:ل|الي|لحد|حتي|و|to|and) ?)?${YEAR}`,
);
export const MIN_YEAR = wholeWords(
  `(?:${MORE_THAN}|من بعد|من|بعد|احدث من|after|since|from|newer than) ${YEAR}|${YEAR} (?:و ?فوق|و ?طالع|او احدث|and up|or newer)`,
);
export const MAX_AGE = wholeWords(`(?:${LESS_THAN}) (\\d\\d?) (?:سنه|سنين|سنوات|years?)`);
export const MAX_YEAR = wholeWords(`(?:${LESS_THAN}|قبل|اقدم من|before|older than) ${YEAR}`);
export const MAX_KM = wholeWords(
  `(?:${LESS_THAN}) (\\d+) (?:كم|كيلو|كيلومتر|km)|ماشيه? (?:${LESS_THAN}) (\\d+)(?: (?:كم|كيلو|كيلومتر))?`,
);

/** Matches a budget: a number with a currency, or one of six or more digits that isn't a phone number. */
export const budgetPattern = (market: MarketCode) =>
  wholeWords(`((?!${phonePattern(market)})\\d{6,}|\\d+(?= ${CURRENCY}(?: |$)))(?: ${CURRENCY})?`);

/** A pattern for phone numbers, even with spaces. Unlike prices, they begin with 0 or aren't round. */
function phonePattern(market: MarketCode): string {
  const { pattern } = countries.find(({ id }) => id === market)!;
  return `(?:0|(?<=\\b0\\d+ )|(?!\\d+(?:00|99)\\b)(?:${pattern}|\\d{10,})\\b)`;
}

/** Turns "موبايل 15000" into "موبايل تحت 15000" (under 15000). Years such as 2015 stay as they are. */
export const asBudget = (input: string): string =>
  input.replace(
    /(?<!\S)(?!(?:19|20)\d\d(?!\S))\d{4,5}(?!\S)/,
    /[a-z]/i.test(input) ? 'under $&' : 'تحت $&',
  );
/** For rentals a number such as 8000 is the price, but one such as 2020 is a car's year. */
export const RENT_BUDGET = wholeWords('(?!(?:19|20)\\d\\d(?: |$))(\\d{4,5})');
export const AREA = wholeWords(
  `(?:(?:مساحه|بمساحه|حوالي|في حدود|${LESS_THAN}) )?(?!\\d{4} م (?:نصر|الجديده))(\\d{2,4}) ?(?:متر|م|م2|m2|sqm|meters?)(?: مربع)?`,
);
/** Matches the number of rooms, also followed by "نوم" or "وصالة". */
export const ROOMS = wholeWords(
  '(?:([2-9]) ?(?:غرفه?|اوضه?|(?:bed)?rooms?)|(?:غرفتين|اوضتين))(?: نوم)?(?: و ?صاله)?',
);
export const CONDITION = wholeWords(
  '(كسر (?:ال)?زيرو|(?:غير|مش|مو) مستعمله?|(?:شبه |زي ال|مثل ال|كال)جديده?|like new|open box|مستعمله?|مستعملين|استعمال|used|second hand|جديده?|زيرو|new)',
);
/** Turns colloquial conditions into the usual ones: "مش مستعمل" into "غير مستعمل". */
export const plainCondition = (condition: string) =>
  condition.replace(/^(?:مش|مو) /, 'غير ').replace(/^(?:زي |مثل |ك)ال/, 'شبه ');
export const RENT = wholeWords(
  '(?:(?:لل|ال|ل)?(?:ايجار|اجار|تاجير|كرا))(?: قانون جديد)?|قانون جديد|(?:for )?rent(?:al)?',
);
export const SALE = wholeWords('(?:لل|ال)بيع|(?:لل|ال)?تمليك|(?:for )?sale');

export const FREE = wholeWords('(?<!شحن |توصيل |delivery )(?:مجاني|مجانا|ببلاش|بلاش|free)');

export const CHEAP = wholeWords('رخيصه?|ارخص|cheap(?:est)?');

const GREETINGS =
  '(?:ال)?سلام عليكم(?: و ?رحمه الله)?(?: و ?بركاته)?|(?:صباح|مسا) (?:ال)?(?:خير|نور)|' +
  'لو سمحت|لو سمحتم|من فضلك|بعد اذنك|يا جماعه|رقم (?:ال)?قطعه|part number|good (?:morning|evening)|how much (?:is|are)';
/** Greetings and polite phrases, which the search ignores. */
export const GREETING = wholeWords(`(?:${GREETINGS})(?: (?:${GREETINGS}))*`);

export const FILLERS = new Set(
  (
    'عايز عايزه عاوز عاوزه محتاج محتاجه مطلوب اريد ابغي ابغا ابي بدي بغيت نحب حاب نفسي ' +
    'ابحث ادور بدور عن اشتري نشري شرا لقطه فرصه ' +
    'هل يوجد فيه فيها متاح متاحه متوفر متوفره موجود موجوده عندكم عندكو عندك حد عنده مين ممكن ' +
    'بكام بكم كم اسعار انا احنا ضروري اهلا مرحبا شكرا يا ريت ياريت بيبيع اعرف ارغب راغب ' +
    'فين وين اين اجد القي الاقي لون لونه لونها ذاكره ' +
    'في ف من مع علي الي او ب بـ و ل يكون تكون كويس كويسه حلو حلوه نضيف نضيفه نظيف نظيفه ' +
    'بسعر سعر مناسب حاجه موديل قريب قريبه جنيه ريال درهم دينار ليره ' +
    'i a an the in for with near of to want need buy good ' +
    'hello hi please do you have is are there any some available looking find where can who sells'
  ).split(' '),
);

/** "Set". The search ignores it if another word names the thing: "طقم كنب" is a search for sofas. */
export const SET_WORD = 'طقم';

/** Words that choose a category if a search begins with them. */
export const CATEGORY_WORDS: ReadonlyMap<string, string> = new Map(
  Object.entries({
    سياره: 'cars',
    شقه: 'real-estate',
    موبايل: 'mobiles',
  }),
);

/** Words for a whole category. Its listings are found even if they don't contain the word. */
export const WHOLE_CATEGORIES: ReadonlyMap<string, string> = new Map(
  Object.entries({
    عقار: 'real-estate',
    وظيفه: 'jobs',
    شغل: 'jobs',
  }),
);

/** Like `WHOLE_CATEGORIES`, but only without other words: "بيت" is a home, "بيت كلب" isn't. */
export const WHOLE_IF_ALONE: ReadonlyMap<string, string> = new Map(
  Object.entries({ بيت: 'real-estate', اثاث: 'furniture' }),
);

/** Matches a place in a sentence. The group holds the name as typed. */
export const placePattern = (place: PlaceEntry) =>
  wholeWords(`${NO_PLACE_AFTER.get(place.name) ?? ''}[بلوف]?(${namesOf(place).join('|')})`);

/** After jewellery "دهب" is gold, not the town of Dahab. */
const NO_PLACE_AFTER: ReadonlyMap<string, string> = new Map([
  ['دهب', '(?<!(?:خاتم|دبله|سلسله|اسوره|انسيال|غوايش|حلق|سبيكه|جنيه) )'],
]);

function namesOf({ name, en = name }: PlaceEntry): string[] {
  const folded = fold(name);
  const withoutArticle = folded.replace(/^ال/, '');
  const names = [folded, fold(toEnglish(en)), ...(SHORT_NAMES.get(name)?.split('|') ?? [])];
  if (!ARTICLE_MATTERS.test(withoutArticle)) names.push(withoutArticle);
  // After "ل" the article loses its alef: "للمعادي".
  if (folded !== withoutArticle) names.push('ل' + withoutArticle);
  return names.filter(Boolean).sort((a, b) => b.length - a.length);
}

const SHORT_NAMES: ReadonlyMap<string, string> = new Map(
  Object.entries({
    'التجمع الخامس': 'التجمع|تجمع',
    '6 أكتوبر': 'اكتوبر|october',
    'الشيخ زايد': 'زايد|zayed',
    الإسكندرية: 'اسكندريه|alex',
    'مدينة نصر': 'م نصر',
    'مصر الجديدة': 'م الجديده',
    'الدار البيضاء': 'كازا|casa',
    الجيزة: 'جيزه',
    'المحلة الكبرى': 'المحله',
  }),
);

/** Names that mean something else without the article: "مهندسين" are engineers, "بيضا" is "white". */
const ARTICLE_MATTERS = /^(.{1,4}|مهندسين|داخله|خارجه|شرقيه|غربيه|بيضا|حمرا|خضرا)$/;
