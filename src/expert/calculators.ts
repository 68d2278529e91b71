/*
 * Turns the typed values of a file or candidate into Arabic result sentences. The sector names a
 * calculator, which is looked up in one table and gets the raw texts and the price. The
 * calculators read amounts through `amountIn`, or part numbers through `partNumber`, and return a
 * request for input when something essential is missing. None of them throws for bad text or keeps
 * state, so they can run on half-filled forms.
 */
import type { ExpertCandidate } from '@/core/wire/specialists/expert';
import { decimalText, numberOf } from '@/lib/digits';
import { countedAfterPreposition } from '@/locale/counted';

import { sectorFor } from './sectors';
import type { CalculatorName } from './sectors/notation';

/** The typed values, by the key of their field. Empty values are left out. */
export type TypedValues = Readonly<Record<string, string>>;

/** The results for the values of a file or a candidate, each as a sentence. */
export function calculateExpert(sector: string, values: TypedValues, price?: number): string[] {
  // An unknown sector and a sector without a calculator both end in an empty list.
  const calculator = sectorFor(sector)?.calculator;
  return calculator ? CALCULATORS[calculator](values, price) : [];
}

/** The sum of a candidate's known costs; undefined without a price. */
export const totalCandidate = ({
  price,
  shipping = 0,
  fees = 0,
}: Pick<ExpertCandidate, 'price' | 'shipping' | 'fees'>): number | undefined =>
  price === undefined ? undefined : price + shipping + fees;

/** 1234.567 → "1,234.57" */
export const amountText = (amount: number): string => decimalText(amount, 2);

/**
 * The type demands an entry for each calculator name, so a new name doesn't compile until its
 * function is added.
 */
const CALCULATORS: Record<CalculatorName, (values: TypedValues, price?: number) => string[]> = {
  energy(values, price) {
    const kwh = amountIn(values.annualKwh);
    const tariff = amountIn(values.tariff);
    const years = amountIn(values.years);
    if (kwh === undefined || tariff === undefined) {
      return ['أدخل الاستهلاك السنوي وسعر الوحدة لحساب التشغيل.'];
    }
    const yearly = kwh * tariff;
    const lines = [`تكلفة تشغيل سنوية تقديرية: ${amountText(yearly)}`];
    // Without valid years only the yearly cost is shown, and the price is ignored.
    if (years !== undefined) {
      const running = yearly * years;
      lines.push(`التشغيل خلال ${countedAfterPreposition(years, 'سنة')}: ${amountText(running)}`);
      if (price !== undefined) lines.push(`الشراء والتشغيل: ${amountText(price + running)}`);
    }
    return [...lines, 'الحساب بتعريفتك المدخلة، دون افتراض سعر كهرباء أو تغيره مستقبلًا.'];
  },

  fit(values) {
    // Missing or invalid sides become 0, which the next check treats like a typed 0: all six must
    // be positive. Sides are compared pairwise, so a 90 × 60 piece doesn't fit a 60 × 90 space.
    const sides = [
      [values.width, values.spaceWidth],
      [values.depth, values.spaceDepth],
      [values.height, values.spaceHeight],
    ].map(([piece, space]) => [amountIn(piece) ?? 0, amountIn(space) ?? 0] as const);
    if (!sides.every(([piece, space]) => piece && space)) {
      return ['أدخل أبعاد القطعة والمساحة الستة.'];
    }
    return [
      sides.every(([piece, space]) => piece <= space)
        ? 'الأبعاد المدخلة تقع داخل المساحة بالاتجاه نفسه.'
        : 'القطعة تتجاوز بعدًا واحدًا أو أكثر في المساحة المدخلة.',
      'هذا فحص أبعاد مستطيلة، لا يحسب دوران القطعة أو الأبواب أو مسافة الحركة.',
    ];
  },

  parts({ requiredOem = '', offeredOem = '' }) {
    // Texts made up of spaces and hyphens become empty here, so two of them ask for input and
    // don't count as equal.
    const [requiredPart, offeredPart] = [partNumber(requiredOem), partNumber(offeredOem)];
    if (!requiredPart || !offeredPart) return ['أدخل رقمي OEM للمقارنة.'];
    return [
      requiredPart === offeredPart ? 'رقما OEM المدخلان متطابقان.' : 'رقما OEM مختلفان.',
      'المطابقة النصية ليست ضمان توافق. راجع المحرك والإصدار ومرجع المصنع.',
    ];
  },

  unit({ quantity, unit }, price) {
    const size = amountIn(quantity);
    // `!size` also catches 0, which would otherwise divide the price by zero. A price of 30 for
    // 0.5 gives 60 per unit.
    return price === undefined || !size || !unit
      ? ['أدخل السعر وحجم العبوة ووحدتها.']
      : [`سعر الوحدة: ${amountText(price / size)} لكل ${unit}`];
  },

  landed({ shipping, fees }, price) {
    if (price === undefined) return ['أدخل السعر لحساب التكلفة.'];
    // Missing or invalid extras count as 0, but a missing price stops the sum.
    const total = price + (amountIn(shipping) ?? 0) + (amountIn(fees) ?? 0);
    return [`السعر مع الشحن والرسوم المدخلة: ${amountText(total)}`, 'أي رسم غير مدخل غير مشمول.'];
  },
};

/** Reads a number; undefined if it is missing or invalid. */
function amountIn(text: string | undefined): number | undefined {
  const amount = numberOf(text);
  // Keeps 0 as a real amount; callers that can't use it must check for it themselves.
  return Number.isFinite(amount) && amount >= 0 ? amount : undefined;
}

/**
 * "ab-12 34" becomes "AB1234", so case, spaces and hyphens don't affect the comparison.
 */
const partNumber = (text: string) => text.toUpperCase().replace(/[\s-]/g, '');
