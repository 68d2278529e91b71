import type { SpecField } from '@/core/wire/meta';
import { num } from '@/kit/look/format';
import { labelOf } from '@/lib/collections';
import { counted, isCounted } from '@/locale/counted';
import { translate } from '@/locale/translate';

import { normalizeCondition } from './condition';
import type { SpecValues } from './specFields';

interface ListingSpec {
  key: string;
  label: string;
  value: string;
}

/** What is known about an item, in the order of its record; never the system's own keys. */
export const specTexts = (attrs: SpecValues, fields: readonly SpecField[]): ListingSpec[] =>
  Object.entries(attrs)
    .filter(([key, value]) => !key.startsWith('_') && key !== 'currency' && specText(value))
    .map(([key, value]) => {
      const field = fields.find((one) => one.key === key);
      return {
        key,
        // "(Optional)" was meant for the seller.
        label: field?.label.replace(/ \(اختياري\)$/, '') || attrLabel(key),
        value:
          key === 'condition' ? normalizeCondition(value) : measured(specText(value), field?.unit),
      };
    });

/** A value as its seller filled it in; the empty text where a field was left blank. */
export const specText = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value).trim() : '';

/** "85,000 كم": a number says little without its unit. */
function measured(text: string, unit: string | undefined): string {
  if (!unit || !/^\d+(\.\d+)?$/.test(text)) return text;
  return isCounted(unit) ? counted(Number(text), unit) : withUnit(num(text), unit);
}

export const withUnit = (figure: string, unit: string): string =>
  unit === '%' ? `${figure}%` : `${figure} ${translate(unit)}`;

/** For keys that the catalogue doesn't know. */
const attrLabel = (key: string): string => labelOf(LABELS, key);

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
