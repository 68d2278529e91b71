import { asWritten } from '@/lib/ltr';

import { isEnglish } from './language';
import { translate } from './translate';

/** Returns an option's text for display. In English, a user's Arabic words at its start keep their order. */
export function itemText(label: string): string {
  const text = translate(label);
  return isEnglish() && ARABIC_FIRST.test(text) ? asWritten(text) : text;
}

const ARABIC_FIRST = /^[^a-z\u0600-\u06FF]*[\u0600-\u06FF]/i;
