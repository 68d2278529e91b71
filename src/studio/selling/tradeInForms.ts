/*
 * Builds the two trade-in forms: one sets a price with its deductions, the other asks for the
 * reason of a refusal. Each function takes a `save` callback and adapts the typed fields to it.
 * Percentages are typed as one text per pair, which `percentsIn` splits both for the check and for
 * saving, so the two steps can't read the text differently.
 */
import type { PageForm } from '@/kit/forms/FormOver';
import { readDecimal } from '@/lib/digits';

export const priceForm = (
  save: (rule: object) => Promise<void>,
): PageForm<typeof PRICE_FIELDS> => ({
  title: 'سعر استبدال',
  fields: PRICE_FIELDS,
  initial: { screen: '10,35', function: '30,70' },
  save: ({ brand, model, base, screen, function: faults }) => {
    // "10,35" gives `scratched` 10 and `cracked` 35. With "10" alone, `cracked` is undefined and
    // is passed on like that.
    const [scratched, cracked] = percentsIn(screen);
    const [partial, dead] = percentsIn(faults);
    return save({
      brand,
      model,
      base,
      deductions: { screen: { scratched, cracked }, function: { partial, dead } },
    });
  },
});

const percentsIn = (text: string) => text.split(/[,،]/).map((part) => readDecimal(part));

/** Checks percentages such as "10,35". The server decides whether the second one may be missing. */
function checkPercents(value: unknown): string | undefined {
  // The comma may be Latin or Arabic. A third part, as in "10,35,5", fails the length check below.
  const percents = percentsIn(String(value));
  const isValid =
    percents.length <= 2 &&
    percents.every((percent) => percent !== null && percent >= 0 && percent <= 100);
  return isValid ? undefined : 'اكتب نسبتين من 0 إلى 100 بينهما فاصلة.';
}

const PRICE_FIELDS = [
  { key: 'brand', label: 'الماركة', required: true, maxLength: 50 },
  { key: 'model', label: 'الموديل', required: true, maxLength: 70 },
  { key: 'base', label: 'السعر الأساسي (ج.م)', kind: 'money', required: true },
  {
    key: 'screen',
    label: 'خصم الشاشة: خدوش/مكسورة % (مثل 10,35)',
    required: true,
    check: checkPercents,
  },
  {
    key: 'function',
    label: 'خصم الأعطال: جزئي/لا يعمل % (مثل 30,70)',
    required: true,
    check: checkPercents,
  },
] as const;

export const declineForm = (
  save: (note: string) => Promise<void>,
): PageForm<typeof DECLINE_FIELDS> => ({
  title: 'سبب الاعتذار',
  fields: DECLINE_FIELDS,
  save: ({ note }) => save(note),
});

const DECLINE_FIELDS = [{ key: 'note', label: 'السبب', kind: 'lines', maxLength: 300 }] as const;
