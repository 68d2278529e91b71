/*
 * Builds the form for a repeat-order reminder on one offer and, on save, sends its values as a
 * single studio action.
 */
import type { PageForm } from '@/kit/forms/FormOver';
import { inDays } from '@/lib/dates';

import type { Studio } from '../studio';

/** The form for a reminder to order something again. Nothing is ordered automatically. */
export const reminderForm = (offerId: string, send: Studio['send']): PageForm<typeof FIELDS> => ({
  title: 'توريد متكرر — تذكير فقط',
  fields: FIELDS,
  initial: { quantity: 1, days: 30, next: inDays(30) },
  // The action takes its numbers as text, and the date is cut to its first ten characters, the
  // YYYY-MM-DD part, dropping any time.
  save: ({ quantity, days, next }) =>
    send('recurring.save', {
      quantity: String(quantity),
      days: String(days),
      next: next.slice(0, 10),
      offer: offerId,
    }),
});

/**
 * The keys must stay the same as those in initial and save above.
 */
const FIELDS = [
  { key: 'quantity', label: 'الكمية', kind: 'whole', required: true, min: 1 },
  { key: 'days', label: 'كل عدد أيام', kind: 'whole', required: true, min: 1 },
  { key: 'next', label: 'أول تذكير YYYY-MM-DD', kind: 'date', required: true },
] as const;
