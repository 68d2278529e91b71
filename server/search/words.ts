import { CAR_MAKES } from '@/catalog/carMakes';
import { toEnglish } from '@/locale/english';
import { searchText } from '@/locale/searchText';

import { sectionOf } from '../catalogue';
import type { Listing } from '../state';

/** Names that people use for each other, the first standing for all; some are two words. */
export const SAME = [
  'سيارة|سيارات|عربية|عربيات|car|cars|سيارت',
  'شقة|شقق|apartment|apartments|flat|flats',
  'فيلا|فيلات|فلل|فلة|villa|villas',
  'ارض|اراضي|اراض|land|lands',
  'محل|محلات|دكان|shop',
  'غرفة|غرف|اوضة|اوض|حجرة|room|rooms|bedroom|bedrooms',
  'موبايل|موبايلات|موبيل|تليفون|هاتف|هواتف|جوال|جوالات|تلفون|mobile|phone|phones',
  'ايفون|iphone|ايفونات|اي فون|آي فون',
  'ايباد|ipad|اي باد',
  'ابل|apple|أبل',
  'سامسونج|سامسونغ|samsung|سمسونج',
  'جالاكسي|جلاكسي|galaxy',
  'شاومي|xiaomi|ريدمي|redmi',
  'هواوي|huawei',
  'اوبو|oppo',
  'لابتوب|لابتوبات|لاب توب|لاب|laptop|laptops|lap top',
  'ماك بوك|macbook|ماكبوك',
  'ديل|dell',
  'لينوفو|lenovo',
  'اتش بي|hp|إتش بي',
  'كانون|canon',
  'بلايستيشن|playstation|بلاي ستيشن|بلاي|سوني|ps',
  'ساعة|ساعات|واتش|watch|watches',
  'سماعة|سماعات|headphones|earbuds',
  'تلاجة|ثلاجة|ثلاجات|تلاجات|براد|fridge|refrigerator',
  'تكييف|مكيف|مكيفات|تكييفات|تكيف|ac|air conditioner',
  'شاشة|شاشات|تلفزيون|تليفزيون|تلفزيونات|tv',
  'غسالة|غسالات|washing machine|washer',
  'بوتاجاز|بوتجاز|فرن|cooker',
  'كنبة|كنب|انترية|ركنة|صوفا|sofa|couch',
  'اثاث|عفش|موبيليا|مفروشات|furniture',
  'سرير|سراير|اسرة|bed',
  'كرسي|كراسي|chair|chairs',
  'ترابيزة|ترابيزات|طاولة|طاولات|table|tables',
  'دولاب|دواليب|خزانة|wardrobe|closet',
  'خيمة|خيم|خيام|tent|tents',
  'دراجة|دراجات|عجلة|بسكلتة|بسكلت|سيكل|bike|bicycle',
  'موتوسيكل|موتوسيكلات|دباب|دراجة نارية|دراجات نارية|موتسيكل|motorcycle|motorbike',
  'عربة اطفال|عربية اطفال|عربات اطفال|عربة بيبي|عربية بيبي|stroller',
  'كرسي سيارة|كرسي عربية|كار سيت|car seat',
  'عن بعد|من البيت|من المنزل|remote|from home',
  'جاكيت|جاكت|jacket',
  'كوتشي|جزمة|حذاء|احذية|shoes|sneakers',
  'شنطة|شنط|حقيبة|حقائب|bag',
  'فستان|فساتين|dress',
  'كتاب|كتب|books|book',
  'قطة|قطط|قط|بسة|cat|cats',
  'خيل|خيول|حصان|احصنة|فرس|horse|horses',
  'غنم|اغنام|خروف|خرفان|نعجة|نعاج|sheep',
  'كلب|كلاب|جرو|dog|dogs|puppy',
  'عقار|عقارات|property',
  'وظيفة|وظائف|وظايف|job|jobs',
  'سائق|سواق|سواقين|driver',
  'مدرس|مدرسة|معلم|مدرسين|teacher',
  'اوتوماتيك|اتوماتيك|automatic|اتوماتك',
  'كهربائي|كهربائية|كهربا|كهرباء|electric',
  'مفروش|مفروشة|furnished',
  'جيجا|gb|جيجابايت',
  'برو|pro',
  'ماكس|max',
  'الترا|ultra',
  'نوت|note',
  'اير|air',
  'ميني|mini',
  'جيمنج|جيمينج|gaming',
  'شاحن|شواحن|charger',
  'باور بانك|باور بنك|power bank|powerbank',
  'طابعة|طابعات|برنتر|printer',
  'بطانية|بطاطين|لحاف|blanket',
  'مراية|مرايا|مرآة|mirror',
  'ملابس|لبس|هدوم|clothes',
  'العاب|لعب|لعبة|toys|toy',
  'كرة|كورة|كور|ball',
  'خاتم|خواتم|دبلة|دبل|ring',
  'عملات|عملة|coins',
  'طيور|طائر|عصافير|عصفور|ببغاء|birds|bird',
  'ماعز|معزة|معيز|goat',
  'بلح|تمر|تمور',
  'قهوة|بن|coffee',
  'لياقة|جيم|gym|fitness',
  'دهانات|دهان|نقاش|نقاشة|painter',
  'درس|دروس|lesson|lessons',
  'محاسب|accountant',
  'مبيعات|sales',
  'ممرضة|ممرض|nurse',
  'شيف|طباخ|chef|cook',
  'يدوي|شغل يدوي|handmade',
  'بيت|منزل|house|home',
  ...CAR_MAKES.flatMap(({ name, aliases, models }) => [[name, ...aliases], ...models]).map(
    (names) => names.join('|'),
  ),
];

/** One spelling for letters that are typed for each other. */
export const fold = (text: unknown) =>
  searchText(text)
    .replace(/ة/g, 'ه')
    .replace(/[ئؤ]/g, (letter) => (letter === 'ئ' ? 'ي' : 'و'))
    .replace(/ء/g, '');

/** Without articles, and without what is written together with them. */
export const bare = (text: unknown) =>
  fold(text)
    .replace(/(^| )[بو]?ال(?=\p{L}{3})/gu, '$1')
    .replace(/(^| )لل(?=\p{L}{3})/gu, '$1');

const MEANING = new Map<string, string>();
for (const group of SAME) {
  const names = group.split('|').map(bare);
  const meaning = names[0]!.replace(/ /g, '');
  for (const name of names) if (!MEANING.has(name)) MEANING.set(name, meaning);
}

const PHRASES = new RegExp(
  `(?<= |^)(${[...MEANING.keys()]
    .filter((name) => name.includes(' '))
    .sort((a, b) => b.length - a.length)
    .join('|')})(?= |$)`,
  'g',
);

const MEANINGS = new Set(MEANING.values());

/** A word that people use, whether or not something of the kind is for sale. */
export const isCommon = (word: string) => MEANINGS.has(word);

/** The words of a text as they are compared: no article, one spelling, one word for a thing. */
export function wordsOf(text: unknown): string[] {
  return (
    bare(text)
      // "iphone13" and "128gb" are two words, "s23" is one.
      .replace(/(\p{Script=Arabic})(?=[a-z])/gu, '$1 ')
      .replace(/(\p{L}{3,}|(?<!\p{L})ps)(\d)/gu, '$1 $2')
      .replace(/(\d)(\p{L}{2,})/gu, '$1 $2')
      .replace(/(\d)م(?= |$)/gu, '$1 متر')
      // What an engine has is no animal.
      .replace(/(\d) حصان/g, '$1 قوة')
      // "Unfurnished" is no answer to "furnished".
      .replace(/غير (?=\p{L})/gu, 'غير')
      .replace(PHRASES, (name) => MEANING.get(name)!)
      .split(' ')
      .filter(Boolean)
      .map((word) => MEANING.get(word) ?? stem(word))
  );
}

/** "غسالة" and "غسالات" are one thing, "محاسب" and "محاسبين", "sofa" and "sofas". */
const stem = (word: string) =>
  word.length > 3 ? word.replace(/(?<=.{3})(ات|ه)$|(?<=.{4})ين$|(?<=[a-z]{3})s$/, '') : word;

/** Facts that would mislead: "never repaired" is no answer to "repair". */
const UNSAID = ['condition', 'serviced', 'repairHistory', 'accidents', 'listingPurpose'];

interface Texts {
  /** The subcategory, the make and the model. */
  kind: string[];
  title: string[];
  facts: string[];
  body: string[];
}

const textsOf = new WeakMap<Listing, Texts>();

function read(listing: Listing): Texts {
  let texts = textsOf.get(listing);
  if (!texts) {
    const { title, body, attrs } = listing;
    const { cat, sub } = sectionOf(listing.sub);
    const facts = Object.entries(attrs)
      .filter(([key, value]) => !key.startsWith('_') && !UNSAID.includes(key) && value !== null)
      .map(([key, value]) => (key === 'rooms' ? `${String(value)} غرف` : String(value)));
    const make = [attrs.brand, attrs.model, attrs.company].filter(Boolean).join(' ');
    const names = [sub.name, toEnglish(sub.name)].join(' ');
    // "Cats and dogs" doesn't tell which of them it is.
    const isOneThing = !/ و/.test(sub.name) || sub.slug === 'books';
    texts = {
      kind: [...(isOneThing ? wordsOf(names) : ['']), ...wordsOf(make)],
      title: wordsOf(title),
      facts: wordsOf([names, cat.name, toEnglish(cat.name), ...facts].join(' ')),
      body: wordsOf(body),
    };
    textsOf.set(listing, texts);
  }
  return texts;
}

interface Relevance {
  /** 0 when one of the words is nowhere in the listing. */
  score: number;
  /** Its title or kind holds one of the words: it's the thing itself, not something said of it. */
  itself: boolean;
}

/** How well a listing answers the words. */
export function relevance(words: readonly string[], listing: Listing): Relevance {
  const texts = read(listing);
  const points = words.map((word) => pointsFor(word, texts));
  if (points.includes(0)) return { score: 0, itself: false };
  // Without words, everything answers.
  const score = points.reduce((sum, each) => sum + each, 1);
  return { score, itself: points.some((each) => each > SAID_OF_IT) };
}

const SAID_OF_IT = 2;
/** More than this has only what a listing is called by first. */
export const THING = 5;

/** A listing is first of all what its kind and its title begin with. */
function pointsFor(word: string, { kind, title, facts, body }: Texts): number {
  const placeIn = (text: string[]) => text.findIndex((one) => begins(one, word));
  const [inKind, inTitle] = [placeIn(kind), placeIn(title)];
  if (inKind === 0) return 6;
  if (inTitle >= 0) return inTitle === 0 ? 5 : 4;
  if (inKind > 0) return 3;
  if (placeIn(facts) >= 0) return SAID_OF_IT;
  return placeIn(body) >= 0 ? 1 : 0;
}

/** A number is meant whole: "iPhone 1" is not an iPhone 13. So are short words. */
export const begins = (word: string, typed: string) =>
  /^\d+$/.test(typed) || typed.length < 3
    ? word === typed
    : word.startsWith(typed) && (typed.length > 3 || word.length < typed.length + 2);
