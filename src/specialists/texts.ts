import { dateText } from '@/lib/dates';
import { appLocale, translate } from '@/locale/translate';

/** A date with its time; what can't be read as one stays as it came. */
export const momentText = (at: string) =>
  dateText(at, appLocale(), { dateStyle: 'long', timeStyle: 'short' }) || at || '—';

/** Facts in one line, without those that are missing. For a `Text` with `userContent`. */
export const joined = (...parts: readonly (string | false | undefined)[]) =>
  parts.flatMap((part) => (part ? translate(part) : [])).join(' · ');
