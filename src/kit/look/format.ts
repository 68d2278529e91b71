import { dateText, timeOf } from '@/lib/dates';
import { decimalText } from '@/lib/digits';
import { countedAfterPreposition } from '@/locale/counted';
import { say } from '@/locale/say';
import { appLocale, translate } from '@/locale/translate';

/** 2500 → "2,500", with at most three decimals. Returns a dash if `value` isn't a number. */
export function num(value: unknown): string {
  if (value === null || value === undefined || value === '') return '—';
  const number = Number(value);
  return Number.isFinite(number) ? decimalText(number, 3) : '—';
}

type Moment = string | null | undefined;

/** "31 ديسمبر 2026"; empty if there is no date. */
export const dayText = (moment: Moment): string => dateText(moment, appLocale(), DATE_FORMAT);

/** The date and time. Text that isn't a date is returned unchanged. */
export const momentText = (moment: Moment): string =>
  dateText(moment, appLocale(), { ...DATE_FORMAT, hour: 'numeric', minute: '2-digit' }) ||
  (moment ?? '');

const DATE_FORMAT = { day: 'numeric', month: 'short', year: 'numeric' } as const;

export const untilText = (date: string): string => say(`حتى ${date}`, `Until ${date}`);

/** How long ago something was; after 30 days, its date. Empty if `value` isn't a time. */
export function ago(value: unknown, now = Date.now()): string {
  const time = timeOf(value);
  if (time === null) return '';
  const seconds = (now - time) / 1000;
  if (seconds < 60) return translate('الآن');
  // Each unit is rounded from the smaller one: 23 hours 30 minutes become 24 hours, and so "yesterday".
  const minutes = Math.round(seconds / 60);
  if (minutes < 60) return since(countedAfterPreposition(minutes, 'دقيقة'));
  const hours = Math.round(minutes / 60);
  if (hours < 24) return since(countedAfterPreposition(hours, 'ساعة'));
  const days = Math.round(hours / 24);
  if (days === 1) return translate('أمس');
  if (days < 30) return since(countedAfterPreposition(days, 'يوم'));
  return dateText(time, appLocale(), { day: 'numeric', month: 'long', year: 'numeric' });
}

const since = (time: string) => say(`منذ ${time}`, `${time} ago`);
