import { minor } from '@/core/amounts';
import { asciiDigits, readAmount, readWhole } from '@/lib/digits';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';
import { GOVERNORATES, govName } from '@/shop/rules/governorates';
import { readClock } from '@/shop/rules/input';

/* Readers and checks for what sellers type. Text that can't be read is reported, never skipped. */

/** Whether a typed name is the Arabic name or its translation. */
const isNamed = (arabic: string, name: string) =>
  arabic === name || translate(arabic).toLowerCase() === name.toLowerCase();

type Check = (value: unknown) => string | undefined;

/** Reads lines like "القاهرة=50" or "cairo: 50". `unreadable` is the first line that can't be read. */
export function governoratesIn(
  lines: readonly string[],
  read: (text: string) => number | null,
): { values: Record<string, number>; unreadable: string | undefined } {
  const values: Record<string, number> = {};
  let unreadable: string | undefined;
  for (const line of lines) {
    const [name = '', amount = '', ...extraParts] = line.split(/[=:]/).map((part) => part.trim());
    const slug = GOVERNORATES.find(
      (governorate) => governorate.slug === name || isNamed(governorate.name, name),
    )?.slug;
    const value = read(amount);
    if (slug && value !== null && !extraParts.length) values[slug] = value;
    else unreadable ??= line;
  }
  return { values, unreadable };
}

export const governorateLines = (
  values: Readonly<Record<string, number>> = {},
  write: (value: number) => number = (value) => value,
): string[] =>
  Object.entries(values).map(([slug, value]) => `${translate(govName(slug))}=${write(value)}`);

export const checkGovernorates =
  (read: (text: string) => number | null): Check =>
  (value) => {
    const { unreadable } = governoratesIn(value as string[], read);
    return unreadable && `راجع السطر «${unreadable}»: اسم المحافظة ثم = ثم الرقم.`;
  };

/** Reads a whole number up to a limit; null for anything else. */
export const countUpTo =
  (max: number) =>
  (text: string): number | null => {
    const count = readWhole(text);
    return count !== null && count <= max ? count : null;
  };

/** Converts typed pounds to piastres; null if the text isn't a valid amount. */
export function feeIn(text: string): number | null {
  const pounds = readAmount(text);
  return pounds !== null && pounds >= 0 ? minor(pounds) : null;
}

/** The index is the weekday; 0 is Sunday. */
const WEEKDAY_NAMES = ['الأحد', 'الاثنين', 'الثلاثاء', 'الأربعاء', 'الخميس', 'الجمعة', 'السبت'];

const dayNamesIn = (text: string) => text.split(/[,،\s]+/).filter(Boolean);

const dayOf = (name: string) => WEEKDAY_NAMES.findIndex((arabic) => isNamed(arabic, name));

export const weekdaysIn = (text: string): number[] => dayNamesIn(text).map(dayOf);

export const weekdaysText = (days: readonly number[]): string =>
  days.map((day) => translate(WEEKDAY_NAMES[day] ?? '')).join(say('، ', ', '));

export const checkWeekdays: Check = (value) => {
  const unreadable = dayNamesIn(String(value)).find((name) => dayOf(name) < 0);
  return unreadable && `لم نتعرف على اليوم «${unreadable}».`;
};

export const checkClock: Check = (value) => {
  try {
    readClock(asciiDigits(String(value)));
    return undefined;
  } catch (failure) {
    return (failure as Error).message;
  }
};

/** Reads numbers with a multiplication sign between them: "2×1", "50×60×80". */
export const numbersIn = (text: string): (number | null)[] =>
  text.split(/[x×*]/i).map((part) => readWhole(part));

/** Whether there are exactly this many numbers, all above 0. */
export const areCounts = (numbers: readonly (number | null)[], length: number): boolean =>
  numbers.length === length && numbers.every((number) => Number(number) > 0);
