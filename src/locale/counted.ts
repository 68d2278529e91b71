import { hasKey } from '@/lib/collections';
import { withCommas } from '@/lib/digits';

import { isEnglish } from './language';

/** The nouns that the app counts: the Arabic plural, then the English singular and plural. */
const NOUNS = {
  إعلان: ['إعلانات', 'listing', 'listings'],
  'إعلان جديد': ['إعلانات جديدة', 'new listing', 'new listings'],
  'إعلان مماثل': ['إعلانات مماثلة', 'similar listing', 'similar listings'],
  'إعلان نشط': ['إعلانات نشطة', 'active listing', 'active listings'],
  'إشعار آخر': ['إشعارات أخرى', 'more notification', 'more notifications'],
  اختيار: ['اختيارات', 'option', 'options'],
  بلاغ: ['بلاغات', 'report', 'reports'],
  تحديث: ['تحديثات', 'update', 'updates'],
  'تعامل مكتمل': ['تعاملات مكتملة', 'completed deal', 'completed deals'],
  تقييم: ['تقييمات', 'review', 'reviews'],
  'تقييم منشور': ['تقييمات منشورة', 'published review', 'published reviews'],
  ثانية: ['ثوانٍ', 'second', 'seconds'],
  'جهاز متوافق': ['أجهزة متوافقة', 'compatible device', 'compatible devices'],
  دقيقة: ['دقائق', 'minute', 'minutes'],
  دولة: ['دول', 'country', 'countries'],
  ساعة: ['ساعات', 'hour', 'hours'],
  سؤال: ['أسئلة', 'question', 'questions'],
  سنة: ['سنوات', 'year', 'years'],
  سيارة: ['سيارات', 'car', 'cars'],
  'سيارة مماثلة': ['سيارات مماثلة', 'similar car', 'similar cars'],
  شهر: ['أشهر', 'month', 'months'],
  صفقة: ['صفقات', 'deal', 'deals'],
  'صفقة مماثلة': ['صفقات مماثلة', 'similar deal', 'similar deals'],
  صورة: ['صور', 'photo', 'photos'],
  ضيف: ['ضيوف', 'guest', 'guests'],
  طلب: ['طلبات', 'order', 'orders'],
  عرض: ['عروض', 'offer', 'offers'],
  عضو: ['أعضاء', 'member', 'members'],
  غرفة: ['غرف', 'room', 'rooms'],
  فرصة: ['فرص', 'opening', 'openings'],
  'قسم فرعي': ['أقسام فرعية', 'subcategory', 'subcategories'],
  قطعة: ['قطع', 'item', 'items'],
  ليلة: ['ليالٍ', 'night', 'nights'],
  متجر: ['متاجر', 'store', 'stores'],
  متابع: ['متابعين', 'follower', 'followers'],
  مراجعة: ['مراجعات', 'review', 'reviews'],
  مرة: ['مرات', 'time', 'times'],
  مزايد: ['مزايدين', 'bidder', 'bidders'],
  مزايدة: ['مزايدات', 'bid', 'bids'],
  مشاهدة: ['مشاهدات', 'view', 'views'],
  مشروع: ['مشروعات', 'project', 'projects'],
  موعد: ['مواعيد', 'appointment', 'appointments'],
  نتيجة: ['نتائج', 'result', 'results'],
  'نتيجة جديدة': ['نتائج جديدة', 'new result', 'new results'],
  نقطة: ['نقاط', 'point', 'points'],
  وحدة: ['وحدات', 'unit', 'units'],
  'وحدة معروضة': ['وحدات معروضة', 'listed unit', 'listed units'],
  'وظيفة معلنة': ['وظائف معلنة', 'advertised job', 'advertised jobs'],
  يوم: ['أيام', 'day', 'days'],
} as const satisfies Record<string, readonly [few: string, one: string, several: string]>;

type Noun = keyof typeof NOUNS;

/** Returns a count with its noun: "إعلان واحد", "إعلانان", "3 إعلانات", "11 إعلانًا"; or "3 listings". */
export function counted(count: number, noun: Noun): string {
  return isEnglish() ? englishCount(count, noun) : arabicCount(count, noun);
}

/** Like `counted`, but in the form after a preposition or "كل": "خلال يوم", "كل يومين", "حتى 3 أيام". */
export function countedAfterPreposition(count: number, noun: Noun): string {
  return isEnglish() ? englishCount(count, noun) : arabicCountAfterPreposition(count, noun);
}

/** Whether the word is one of `NOUNS`. Other units, such as "كم", are the same after every number. */
export const isCounted = (word: string): word is Noun => hasKey(NOUNS, word);

/** Translates an Arabic count from the server: "يومين" is "2 days". */
export function countInEnglish(arabic: string): string | undefined {
  const digits = /^[\d,]+/.exec(arabic)?.[0];
  // Only one and two are written without digits.
  const counts = digits ? [Number(digits.replaceAll(',', ''))] : [1, 2];
  for (const noun of Object.keys(NOUNS) as Noun[]) {
    for (const count of counts) {
      const forms = [arabicCount(count, noun), arabicCountAfterPreposition(count, noun)];
      if (forms.includes(arabic)) return englishCount(count, noun);
    }
  }
  return undefined;
}

function arabicCount(count: number, noun: Noun): string {
  if (count === 1) return `${noun} ${/^\S*ة/.test(noun) ? 'واحدة' : 'واحد'}`;
  return count === 2 ? withEnding(noun, 'ان') : numberWithNoun(count, noun);
}

function arabicCountAfterPreposition(count: number, noun: Noun): string {
  if (count === 1) return noun;
  return count === 2 ? withEnding(noun, 'ين') : numberWithNoun(count, noun);
}

function englishCount(count: number, noun: Noun): string {
  const [, singular, plural] = NOUNS[noun];
  return `${formatCount(count)} ${count === 1 ? singular : plural}`;
}

const numberWithNoun = (count: number, noun: Noun) =>
  `${formatCount(count)} ${nounForCount(count, noun)}`;

/** The form of the noun after a number, whose last two digits decide. */
function nounForCount(count: number, noun: Noun): string {
  const lastDigits = count % 100;
  if (lastDigits > 10) return withEnding(noun, 'ًا');
  return lastDigits >= 3 ? NOUNS[noun][0] : noun;
}

/**
 * An adjective takes the same ending as its noun. "ة" becomes "ت" before "ان" and "ين". Words in "ة", and
 * "آخر", have no form with "ًا".
 */
const withEnding = (noun: Noun, ending: 'ان' | 'ين' | 'ًا') =>
  noun
    .split(' ')
    .map((word) => {
      if (ending === 'ًا' && /ة$|^آخر$/.test(word)) return word;
      return word.replace(/ة$/, 'ت') + ending;
    })
    .join(' ');

const formatCount = (count: number) => withCommas(String(count));
