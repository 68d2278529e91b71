/*
 * Sets up the input readers that the team's actions share, with their refusals.
 */
import { inputReaders } from '../input';

export const LONG = 2000;

export const { requiredText, wholeNumber, comingTime } = inputReaders({
  requiredText: 'راجع الحقول وطول النص.',
  number: 'قيمة رقمية غير صالحة.',
  time: 'اختر موعدًا مستقبليًا.',
});
