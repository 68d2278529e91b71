import type { StayRange } from '@/core/wire/stay';
import { ltr } from '@/lib/ltr';
import { say } from '@/locale/say';

/** "2026-05-10 ← 2026-05-12". Invisible characters keep the dates in this order within any text. */
export const rangeText = ({ start, end }: StayRange): string =>
  say(`\u2067${ltr(start)} ← ${ltr(end)}\u2069`, ltr(`${start} → ${end}`));
