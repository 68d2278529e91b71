import { hasKey } from '@/lib/collections';

import type { Tone } from '../look/tones';

/** How something stands, for a pill. */
export interface Standing {
  label: string;
  tone: Tone;
}

/** A state that the table lacks is shown as it came. */
export const standingIn = (table: Readonly<Record<string, Standing>>, status: string): Standing =>
  hasKey(table, status) ? table[status]! : { label: status, tone: 'navy' };
