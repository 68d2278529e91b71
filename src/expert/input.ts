import { isRecord } from '@/lib/collections';
import { isDay } from '@/lib/dates';
import { deny } from '@/lib/deny';
import { numberOf } from '@/lib/digits';

import { sectorFor } from './sectors';
import type { ExpertField } from './sectors/notation';

const MAX_NUMBER = 1_000_000_000_000;

/** Reads a number, or a text with a number; undefined if it is empty. */
export function readNumber(value: unknown, max = MAX_NUMBER): number | undefined {
  if (value === undefined || value === null || value === '') return undefined;
  const number = numberOf(value);
  return number >= 0 && number <= max ? number : deny('أدخل رقمًا صالحًا غير سالب.');
}

/** Reads and trims a text, which must not be longer than `max`; empty if it is missing. */
export function readText(value: unknown, max: number): string {
  if (value === undefined) return '';
  if (typeof value !== 'string') return deny('أدخل نصًا صحيحًا.');
  const text = value.trim();
  return text.length <= max ? text : deny('النص أطول من الحد المسموح.');
}

/** Reads the values of a sector's fields. Empty values and unknown fields are left out. */
export function expertValues(id: string, values: unknown): Record<string, string> {
  const sector = sectorFor(id) ?? deny('التخصص غير موجود.');
  if (!isRecord(values)) return deny('راجع المواصفات.');
  const filledFields = sector.fields.filter(
    ({ key }) => values[key] !== undefined && values[key] !== '',
  );
  return Object.fromEntries(
    filledFields.map((field) => [field.key, readValue(field, values[field.key])]),
  );
}

export function readValue({ key, kind, options }: ExpertField, value: unknown): string {
  const text = readText(value, 500);
  if (kind === 'number') {
    const number = readNumber(text) ?? 0;
    if (key === 'battery' && number > 100) deny('النسبة لا تتجاوز 100.');
  }
  if (kind === 'date' && !isDay(text)) deny('أدخل تاريخًا صحيحًا YYYY-MM-DD.');
  if (options && !options.includes(text)) deny('اختر قيمة من القائمة.');
  return text;
}
