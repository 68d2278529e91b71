import { hasKey } from '@/lib/collections';

import type { Tone } from '../look/tones';

/** A status as a `Pill` shows it. */
export interface StatusLabel {
  label: string;
  tone: Tone;
}

/** Returns the table's entry, or the server's own word for a status that the table lacks. */
export const statusLabelOf = (
  table: Readonly<Record<string, StatusLabel>>,
  status: string,
): StatusLabel => (hasKey(table, status) ? table[status]! : { label: status, tone: 'navy' });
