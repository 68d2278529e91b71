import { isRecord } from '@/lib/collections';

import { text } from '../../http';
import { inputReaders } from '../input';

const SHORT = 200;
export const LONG = 3000;

const read = inputReaders({
  requiredText: 'راجع الحقول المطلوبة وطولها.',
  number: 'راجع القيمة الرقمية.',
  time: 'اختر تاريخًا مستقبليًا.',
});

export const { wholeNumber, comingTime } = read;

export const requiredText = (value: unknown, max = SHORT): string => read.requiredText(value, max);

export const optionalText = (value: unknown): string =>
  text(value) ? requiredText(value, LONG) : '';

export const recordsIn = (value: unknown): Record<string, unknown>[] =>
  Array.isArray(value) ? value.filter(isRecord) : [];
