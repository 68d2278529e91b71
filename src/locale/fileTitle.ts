import { asWritten, ltr } from '@/lib/ltr';

import { isEnglish } from './language';

/** A file's name to show: in English its ending stands at the right, also behind Arabic words. */
export const fileTitle = (name: string): string =>
  isEnglish() ? ltr(name.replace(/^.+(?=\.\w+$)/, asWritten)) : name;
