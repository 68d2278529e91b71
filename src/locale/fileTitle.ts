import { asWritten, ltr } from '@/lib/ltr';

import { isEnglish } from './language';

/** Returns a file's name for display. In English its ending is on the right, even after Arabic words. */
export const fileTitle = (name: string): string =>
  isEnglish() ? ltr(name.replace(/^.+(?=\.\w+$)/, asWritten)) : name;
