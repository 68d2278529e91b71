import type { AlertFrequency } from '@/core/wire/alerts';

/** How often somebody wants to hear of new matches. */
export const ALERT_FREQUENCIES: readonly { value: AlertFrequency; label: string; note: string }[] =
  [
    {
      value: 'instant',
      label: 'فوري',
      note: 'فور نشر إعلان مطابق (إشعار واحد كل بضع دقائق على الأكثر)',
    },
    { value: 'daily', label: 'يومي', note: 'ملخص واحد كل صباح بما نُشر' },
    { value: 'weekly', label: 'أسبوعي', note: 'ملخص واحد كل أسبوع' },
  ];

export const frequencyNote = (frequency: unknown) =>
  ALERT_FREQUENCIES.find(({ value }) => value === frequency)?.note;

export const SEARCH_NAME = {
  key: 'title',
  label: 'اسم البحث',
  maxLength: 100,
  required: 'اكتب اسمًا للبحث.',
} as const;
