import type { AlertFrequency } from '@/core/wire/alerts';

export const ALERT_FREQUENCIES: readonly { value: AlertFrequency; label: string }[] = [
  { value: 'instant', label: 'فوري' },
  { value: 'daily', label: 'يومي' },
  { value: 'weekly', label: 'أسبوعي' },
];

/** Explains the chosen frequency below the chips, which are too narrow for these texts. */
export const FREQUENCY_NOTES: Record<AlertFrequency, string> = {
  instant: 'فور نشر إعلان مطابق (إشعار واحد كل بضع دقائق على الأكثر)',
  daily: 'ملخص واحد كل صباح بما نُشر',
  weekly: 'ملخص واحد كل أسبوع',
};

export const NAME_FIELD = {
  key: 'title',
  label: 'اسم البحث',
  maxLength: 100,
  required: 'اكتب اسمًا للبحث.',
} as const;
