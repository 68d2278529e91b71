import type { SpecField } from '@/core/wire/catalog';
import { hasKey } from '@/lib/collections';

import { normalizeCondition } from './condition';
import type { SpecValues } from './specFields';

interface SpecText {
  key: string;
  label: string;
  value: string;
}

/** What is known about an item, in the order of its record; never the system's own keys. */
export function specTexts(attrs: SpecValues, fields: readonly SpecField[]): SpecText[] {
  const labels = new Map(fields.map(({ key, label }) => [key, label]));
  return Object.entries(attrs)
    .filter(([key, value]) => !key.startsWith('_') && key !== 'currency' && specText(value))
    .map(([key, value]) => ({
      key,
      // "(Optional)" was meant for the seller.
      label:
        labels.get(key)?.replace(/ \(اختياري\)$/, '') || (hasKey(LABELS, key) ? LABELS[key] : key),
      value: key === 'condition' ? normalizeCondition(value) : specText(value),
    }));
}

/** A value as its seller filled it in; the empty text where a field was left blank. */
export const specText = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value).trim() : '';

/** For keys that the catalogue doesn't know. */
const LABELS = {
  brand: 'الماركة',
  model: 'الموديل',
  year: 'سنة الصنع',
  area: 'المساحة',
  rooms: 'الغرف',
  floor: 'الدور',
  condition: 'الحالة',
  serviced: 'صيانة سابقة',
  saleType: 'نوع البيع',
  color: 'اللون',
  km: 'الكيلومترات',
  furnished: 'الفرش',
  type: 'النوع',
};
