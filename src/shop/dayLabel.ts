import { dateText } from '@/lib/dates';
import { appLocale } from '@/locale/translate';

/** Formats a date or a time as "السبت، 1 مارس". A date without a time is the same day in every time zone. */
export const dayLabel = (date: string) =>
  dateText(date, appLocale(), { weekday: 'long', day: 'numeric', month: 'long' });
