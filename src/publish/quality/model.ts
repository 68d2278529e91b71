/*
 * Turns the form's values into a score from 0 to 100, a label and tips. Each rate function looks
 * at one aspect and returns a finding with points and usually a tip, or null where there is
 * nothing to report. listingQuality adds up the points, limits the sum and collects the tips in
 * the order of the checks. Nothing is stored between calls, so the same input gives the same
 * report.
 */
import type { SpecValues } from '@/classifieds/specFields';
import type { SpecField } from '@/core/wire/meta';
import { asciiDigits, digitsIn } from '@/lib/digits';

export interface QualityTip {
  key: string;
  /** "warn" marks a problem, "tip" a possible improvement. */
  level: 'ok' | 'tip' | 'warn';
  /**
   * Empty for the level "ok", so callers must filter those tips out before showing them.
   */
  text: string;
}

export interface QualityReport {
  /** From 0 to 100. */
  score: number;
  label: string;
  tips: QualityTip[];
}

export interface QualityInput {
  title: string;
  body: string;
  /** The price as typed. */
  price: string;
  free: boolean;
  /** Number of photos. */
  images: number;
  attrs: SpecValues;
  /**
   * Leaving this out counts the same as an empty list: the specs then earn full points.
   */
  fields?: readonly Pick<SpecField, 'key' | 'label'>[];
}

export const STRONG_SCORE = 85;
export const GOOD_SCORE = 60;

/** Rates how complete a listing is, with tips to improve it. */
export function listingQuality(input: QualityInput): QualityReport {
  const title = input.title.trim();
  const body = input.body.trim();
  // The order here is the order of the tips on screen. The best points of photos, title, body,
  // price and specs add up to 100, so a change to one of them needs a change to another.
  const findings = [
    ratePhotos(input.images),
    rateTitleLength(title.length),
    rateTitleContact(title),
    rateTitleNoise(title),
    rateBodyLength(body.length),
    rateBodyLink(body),
    ratePrice(input),
    rateSpecs(input.attrs, input.fields ?? []),
  ].filter((finding) => finding !== null);

  const points = findings.reduce((sum, finding) => sum + finding.points, 0);
  // The deduction for contact details can push the sum below zero: the title "t.me" earns 0 for
  // its length and loses 8, which with nothing else filled in gives -8 and becomes 0.
  const score = Math.min(100, Math.max(0, points));
  return { score, label: labelOf(score), tips: findings.flatMap(({ tip }) => tip ?? []) };
}

function labelOf(score: number): string {
  if (score >= STRONG_SCORE) return 'إعلان قوي';
  if (score >= GOOD_SCORE) return 'جيد — يمكن تحسينه';
  return 'يحتاج تحسينًا';
}

/**
 * Without a tip, a finding only contributes points.
 */
interface Finding {
  points: number;
  tip?: QualityTip;
}

const ok = (key: string, points: number): Finding => ({
  points,
  tip: { key, level: 'ok', text: '' },
});
const improvement = (key: string, points: number, text: string): Finding => ({
  points,
  tip: { key, level: 'tip', text },
});
const problem = (key: string, points: number, text: string): Finding => ({
  points,
  tip: { key, level: 'warn', text },
});

function ratePhotos(count: number): Finding {
  if (count >= 3) return ok('photos', 30);
  if (count > 0) {
    return improvement(
      'photos',
      18,
      count === 1
        ? 'أضف صورتين أخريين من زوايا مختلفة (الأمام، الخلف، العيوب إن وُجدت).'
        : 'أضف صورة أخرى من زاوية مختلفة (الأمام، الخلف، العيوب إن وُجدت).',
    );
  }
  return problem(
    'photos',
    0,
    'أضف صورة واحدة على الأقل؛ الإعلانات بالصور تحصل على رسائل أكثر بكثير.',
  );
}

/**
 * Counts the trimmed title: 5 to 14 characters earn 10 points, 15 to 90 earn 20, and longer ones
 * 14.
 */
function rateTitleLength(length: number): Finding {
  if (length < 5) return problem('title', 0, 'اكتب عنوانًا من 5 أحرف على الأقل.');
  if (length < 15) {
    return improvement(
      'title',
      10,
      'عنوان أوضح يبيع أسرع: اذكر النوع والماركة والموديل أو المساحة.',
    );
  }
  if (length > 90) return improvement('title', 14, 'العنوان طويل؛ اختصره واترك التفاصيل للوصف.');
  return ok('title', 20);
}

/**
 * Needs at least ten characters from first to last digit, with spaces and hyphens allowed between,
 * so a year such as 2019 doesn't match.
 */
const PHONE = /\+?\d[\d\s-]{8,}\d/;
const LINK = /https?:\/\/|www\.|wa\.me|t\.me|bit\.ly/i;

function rateTitleContact(title: string): Finding | null {
  // `\d` matches ASCII digits only, so Arabic digits are converted before the phone test.
  if (!PHONE.test(asciiDigits(title)) && !LINK.test(title)) return null;
  return problem(
    'title-contact',
    -8,
    'لا تضع رقم هاتف أو رابطًا في العنوان؛ وسيلة التواصل تظهر تلقائيًا.',
  );
}

function rateTitleNoise(title: string): Finding | null {
  // Finds five equal characters in a row, or three marks in any mix of the listed ones. It costs
  // no points.
  if (!/(.)\1{4}|[!؟?]{3}/u.test(title)) return null;
  return improvement('title-noise', 0, 'تجنّب تكرار الحروف أو علامات التعجب في العنوان.');
}

function rateBodyLength(length: number): Finding {
  if (length < 30) {
    return problem(
      'body',
      0,
      'اكتب وصفًا من سطرين على الأقل: الحالة، وسبب البيع، وما يشمله الإعلان.',
    );
  }
  if (length >= 120) return ok('body', 25);
  return improvement(
    'body',
    15,
    'أضف تفاصيل أكثر للوصف (العيوب، الضمان، مدة الاستخدام) لتقل الأسئلة المتكررة.',
  );
}

function rateBodyLink(body: string): Finding | null {
  if (!LINK.test(body)) return null;
  return problem('body-link', 0, 'الروابط الخارجية في الوصف قد تُوقف الإعلان للمراجعة.');
}

function ratePrice({ price, free }: QualityInput): Finding {
  // Comes first because a free listing may have a price of 0 or none.
  if (free) return ok('price', 10);
  if (Number(digitsIn(price)) > 0) return { points: 10 };
  return problem('price', 0, 'حدّد سعرًا، أو اختر «مجاني / هدية» إن كنت ستعطيه بلا مقابل.');
}

function rateSpecs(attrs: SpecValues, fields: NonNullable<QualityInput['fields']>): Finding {
  if (!fields.length) return { points: 15 };
  // Null, undefined and blank text are missing, while a value of 0 counts as filled.
  const missing = fields.filter(({ key }) => !String(attrs[key] ?? '').trim());
  if (!missing.length) return ok('attrs', 15);
  const filledCount = fields.length - missing.length;
  const share = filledCount / fields.length;
  const names = missing.slice(0, 3).map(({ label }) => label);
  const text = `أكمل المواصفات (${filledCount} من ${fields.length}): ${names.join('، ')}.`;
  const points = Math.round(share * 15);
  // Exactly half is still a tip: one of two specs gives 7.5, rounded to 8 points, without a
  // warning.
  return share < 0.5 ? problem('attrs', points, text) : improvement('attrs', points, text);
}
