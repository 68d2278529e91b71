import type { StayRange } from '@/core/wire/stay';
import { ltr } from '@/lib/ltr';
import { say } from '@/locale/say';

/** "2026-05-10 ← 2026-05-12": in the direction of reading, whatever the words around it. */
export const rangeText = ({ start, end }: StayRange): string =>
  say(`\u2067${ltr(start)} ← ${ltr(end)}\u2069`, ltr(`${start} → ${end}`));
