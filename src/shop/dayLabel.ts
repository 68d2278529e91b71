import { dateText } from '@/lib/dates';
import { appLocale } from '@/locale/translate';

/** "السبت، 1 مارس", for a full time as well as for a day, which is the same one everywhere. */
export const dayLabel = (at: string) =>
  dateText(at, appLocale(), { weekday: 'long', day: 'numeric', month: 'long' });
