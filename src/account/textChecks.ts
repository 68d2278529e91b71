import { isRecord } from '@/lib/collections';
import { deny } from '@/lib/deny';

// Helpers for what people fill in. The marketplace uses them, too.

/** Returns the value, or {} if it isn't a record. */
export const recordOf = (value: unknown): Record<string, unknown> => (isRecord(value) ? value : {});

/**
 * Returns the trimmed text, or '' if the value is missing. Throws `notText` or `tooLong`, the messages to show.
 */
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
