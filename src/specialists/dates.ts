import { dateText } from '@/lib/dates';
import { appLocale } from '@/locale/translate';

/** A date with its time; what can't be read as one stays as it came. */
export const momentText = (at: string) =>
  dateText(at, appLocale(), { dateStyle: 'medium', timeStyle: 'short' }) || at || '—';
