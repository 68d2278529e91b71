import type { SpecField } from '@/core/wire/meta';
import { hasKey } from '@/lib/collections';
import { say } from '@/locale/say';

import { categoryOf, RENT_SUBS } from './categories';
import { lastDefinitions, sectorFields } from './specProfiles';
import { subcategoryFields } from './subcategoryFields';

/** Spec values by field key. */
export type SpecValues = Readonly<Record<string, unknown>>;

export const MAX_SPEC_LENGTH = 500;
export const MAX_SPEC_FILTER_LENGTH = 120;

/**
 * The spec fields of a subcategory: the category's, then its own, then the sector's. While no subcategory
 * is chosen, `slug` is the category's.
 */
export function fieldsForSub(categoryFields: readonly SpecField[], slug: string): SpecField[] {
  const subFields = hasKey(subcategoryFields, slug) ? (subcategoryFields[slug] ?? []) : [];
  const droppedKeys = [...senselessKeys(slug), ...subFields.map((field) => field.key)];
  const fields = lastDefinitions([
    ...categoryFields.filter((field) => !droppedKeys.includes(field.key)),
    ...subFields,
    ...sectorFields(categoryOf(slug)?.slug ?? '', slug),
  ]);
  return fields.map((field) =>
    // Arabic has the same word for a phone's storage and a home's area, but English doesn't.
    field.key === 'storage' ? { ...field, label: say(field.label, 'Storage') } : field,
  );
}

/** Keys of category fields that make no sense in a subcategory: land has no rooms, a boat no gearbox. */
function senselessKeys(slug: string): string[] {
  if (['lands', 'farms-property'].includes(slug)) return ['rooms', 'baths', 'floor', 'finishing'];
  if (['spare-parts', 'boats', 'caravans', 'vehicle-tools'].includes(slug)) {
    return ['km', 'transmission', 'fuel'];
  }
  if (slug === 'pet-supplies') return ['age', 'count'];
  return RENT_SUBS.includes(slug) ? ['saleType'] : [];
}
