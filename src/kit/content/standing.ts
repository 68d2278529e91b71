import { hasKey } from '@/lib/collections';

import type { Tone } from '../look/tones';

/** A status as a `Pill` shows it. */
export interface Standing {
  label: string;
  tone: Tone;
}

/** Returns the table's entry, or the server's own word for a status that the table lacks. */
export const standingIn = (table: Readonly<Record<string, Standing>>, status: string): Standing =>
  hasKey(table, status) ? table[status]! : { label: status, tone: 'navy' };
