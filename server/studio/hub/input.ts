import { isRecord } from '@/lib/collections';

import { text } from '../../http';
import { inputReaders } from '../input';

const SHORT = 200;
export const LONG = 3000;

const read = inputReaders({
  words: 'راجع الحقول المطلوبة وطولها.',
  number: 'راجع القيمة الرقمية.',
  time: 'اختر تاريخًا مستقبليًا.',
});

export const { whole, comingTime } = read;

export const words = (value: unknown, most = SHORT): string => read.words(value, most);

export const note = (value: unknown): string => (text(value) ? words(value, LONG) : '');

export const recordsIn = (value: unknown): Record<string, unknown>[] =>
  Array.isArray(value) ? value.filter(isRecord) : [];
