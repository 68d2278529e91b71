import type { StayRange } from '@/core/wire/stay';
import { ltr } from '@/lib/ltr';
import { say } from '@/locale/say';

/** "2026-05-10 ← 2026-05-12", with marks that keep the order within any text. */
export const rangeText = ({ start, end }: StayRange): string =>
  say(`\u2067${ltr(start)} ← ${ltr(end)}\u2069`, ltr(`${start} → ${end}`));
