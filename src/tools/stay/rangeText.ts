import type { StayRange } from '@/core/wire/stay';
import { ltr } from '@/lib/ltr';
import { say } from '@/locale/say';

/** "2026-05-10 ← 2026-05-12", the arrow in the direction of reading. */
export const rangeText = ({ start, end }: StayRange): string =>
  // After an Arabic name the parts of a date would change places.
  `${ltr(start)} ${say('←', '→')} ${ltr(end)}`;
