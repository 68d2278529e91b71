import { isRecord } from '@/lib/collections';
import { deny } from '@/lib/deny';

// What the rules for records that people fill in share. The marketplace judges by them, too: each
// throws the sentence that refuses a record.

/** A missing record has all its fields missing. */
export const fieldsOf = (value: unknown): Record<string, unknown> => (isRecord(value) ? value : {});

/** A trimmed text; a missing one is blank. */
export function textWithin(value: unknown, most: number, noText: string, tooLong: string): string {
  if (value === undefined || value === null) return '';
  if (typeof value !== 'string') return deny(noText);
  const text = value.trim();
  return text.length <= most ? text : deny(tooLong);
}

/** Each text once, without blanks. */
export const distinct = (texts: readonly string[]): string[] => [...new Set(texts.filter(Boolean))];
