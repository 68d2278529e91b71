import { readWhole } from '@/lib/digits';
import { DAY } from '@/lib/durations';

const LENGTH = 'اختر مدة من 1 إلى 180 يومًا.';

export const TITLE = {
  key: 'title',
  label: 'عنوان العرض',
  required: true,
  maxLength: 100,
} as const;

export const DAYS = {
  key: 'days',
  label: 'مدة العرض بالأيام (1–180)',
  required: LENGTH,
  keyboard: { keyboardType: 'number-pad' },
  check(typed: unknown) {
    const days = readWhole(String(typed)) ?? 0;
    return days >= 1 && days <= 180 ? undefined : LENGTH;
  },
} as const;

/** From now on, for as many days as were typed. */
export function periodOf(days: string): { starts: string; ends: string } {
  const now = Date.now();
  const length = (readWhole(days) ?? 0) * DAY;
  return { starts: new Date(now).toISOString(), ends: new Date(now + length).toISOString() };
}
