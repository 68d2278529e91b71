import { isRecord } from '@/lib/collections';
import { deny } from '@/lib/deny';

// Helpers that check what people fill in. They throw the error message to show. The marketplace uses them,
// too.

/** Returns the value, or {} if it isn't a record. */
export const fieldsOf = (value: unknown): Record<string, unknown> => (isRecord(value) ? value : {});

/** Returns the trimmed text, or '' if the value is missing. */
export function textWithin(
  value: unknown,
  maxLength: number,
  notText: string,
  tooLong: string,
): string {
  if (value === undefined || value === null) return '';
  if (typeof value !== 'string') return deny(notText);
  const text = value.trim();
  return text.length <= maxLength ? text : deny(tooLong);
}

/** Removes repeated and empty strings. */
export const distinct = (texts: readonly string[]): string[] => [...new Set(texts.filter(Boolean))];
