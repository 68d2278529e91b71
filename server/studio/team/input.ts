import { inputReaders } from '../input';

export const LONG = 2000;

export const { words, whole, comingTime } = inputReaders({
  words: 'راجع الحقول وطول النص.',
  number: 'قيمة رقمية غير صالحة.',
  time: 'اختر موعدًا مستقبليًا.',
});
