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

/** An item's filled-in specs as label and value, without internal keys. */
export const listingSpecs = (attrs: SpecValues, fields: readonly SpecField[]): ListingSpec[] =>
  Object.entries(attrs)
    .filter(([key, value]) => !key.startsWith('_') && key !== 'currency' && specText(value))
    .map(([key, value]) => {
      const field = fields.find((field) => field.key === key);
      // Drops "(optional)" and the date format, which are meant for the seller.
      const label = field?.label.replace(/ (\(اختياري\)|YYYY-MM-DD)$/, '') || attrLabel(key);
      if (key === 'condition') return { key, label, value: normalizeCondition(value) };
      return { key, label, value: addUnit(specText(value), field?.unit) };
    });

/** The seller's value as text; empty if the field was left blank. */
export const specText = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value).trim() : '';

/** Adds the unit to a number: "85,000 كم". */
function addUnit(text: string, unit: string | undefined): string {
  if (!unit || !/^\d+(\.\d+)?$/.test(text)) return text;
  return isCounted(unit) ? counted(Number(text), unit) : withUnit(num(text), unit);
}

export const withUnit = (figure: string, unit: string): string =>
  unit === '%' ? `${figure}%` : `${figure} ${translate(unit)}`;

/** The label of a key that isn't among the category's fields. */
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
