/*
 * Turns untyped request fields into a title, a number or a period, or refuses the request, so
 * callers never go on with a bad value.
 */
import { numberOf } from '@/lib/digits';
import { readText } from '@/shop/rules/input';

import { iso, orRefuse, refuse } from '../http';

const MAX_PERIOD_MS = 180 * 86_400_000;

type Input = Record<string, unknown>;

export const titleIn = ({ title }: Input): string =>
  orRefuse(() => readText(title, 3, 100, 'عنوان العرض'));

/**
 * Both limits are included. Fractions and `NaN` fail the integer check.
 */
export function numberIn(value: unknown, min: number, max: number): number {
  const number = numberOf(value);
  return Number.isSafeInteger(number) && number >= min && number <= max
    ? number
    : refuse(400, 'أدخل رقمًا صحيحًا ضمن الحدود.');
}

export function periodIn(input: Input, now: string): { starts: string; ends: string } {
  // A missing or unreadable date becomes `NaN`, which makes every comparison below false, so it is
  // refused like a wrong period.
  const [starts, ends] = [Date.parse(String(input.starts)), Date.parse(String(input.ends))];
  // The start may be in the past, since a phone's clock can be a little off.
  const isValid = ends > starts && ends > Date.parse(now) && ends - starts <= MAX_PERIOD_MS;
  return isValid
    ? { starts: iso(starts), ends: iso(ends) }
    : refuse(400, 'راجع بداية العرض ونهايته؛ الحد الأقصى 180 يومًا.');
}
