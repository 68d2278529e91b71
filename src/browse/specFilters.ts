/*
 * Turns untyped spec filters into checked entries and tests a listing's attributes against them.
 * parseSpecFilters reads the list, looks up each key among the category's fields and hands the
 * entry to checkedRange for a number field or to checkedValue for other types. matchesSpecs takes
 * such entries, and a listing must satisfy every one. Both look the fields up by slug, so they
 * need the same slug for a select to be compared as a select.
 */
import { categoryOf } from '@/classifieds/categories';
import { normalizeCondition } from '@/classifieds/condition';
import { fieldsForSub, MAX_SPEC_FILTER_LENGTH } from '@/classifieds/specFields';
import type { ListingAttrs } from '@/core/wire/listing';
import type { SpecField } from '@/core/wire/meta';
import { entryOf, isRecord } from '@/lib/collections';
import { searchText } from '@/locale/searchText';

/** The filter of one spec field: `value` for a text or select, `min` and `max` for a number. */
export interface SpecFilterEntry {
  key: string;
  value?: string;
  min?: number;
  max?: number;
}

/** The spec fields that a category or subcategory can be searched by. */
export function searchFields(slug: unknown): SpecField[] {
  const category = categoryOf(slug);
  // An unknown category has no fields, so parseSpecFilters then rejects any entry.
  return category ? fieldsForSub(category.attrs, String(slug)) : [];
}

/** Checks spec filters, given as a list or as JSON. Throws a message for the user if one is invalid. */
export function parseSpecFilters(specs: unknown, slug: unknown): SpecFilterEntry[] {
  if (specs === undefined || specs === null || specs === '') return [];
  const entries = parseList(specs);
  const fields = searchFields(slug);
  const seenKeys = new Set<string>();
  return entries.map((entry) => {
    // A key may appear once, since two entries for one field would both have to match.
    if (!isRecord(entry) || typeof entry.key !== 'string' || seenKeys.has(entry.key)) {
      throw new Error('فلتر مواصفات غير صالح.');
    }
    seenKeys.add(entry.key);
    const field = fields.find(({ key }) => key === entry.key);
    if (!field) throw new Error('هذا الحقل ليس ضمن القسم المختار.');
    return field.type === 'number' ? checkedRange(entry, field) : checkedValue(entry, field);
  });
}

function parseList(specs: unknown): unknown[] {
  const entries = typeof specs === 'string' ? parseJson(specs) : specs;
  if (!Array.isArray(entries) || entries.length > 8) {
    throw new Error('اختر حتى ثمانية فلاتر مواصفات.');
  }
  return entries;
}

function parseJson(specs: string): unknown {
  try {
    // The length is checked first, so a longer text is never parsed. Both failures end at the
    // throw below.
    if (specs.length <= 3000) return JSON.parse(specs);
  } catch {
    // Gets the same message as a text that is too long.
  }
  throw new Error('فلاتر المواصفات غير صالحة.');
}

function checkedValue({ value }: Record<string, unknown>, field: SpecField): SpecFilterEntry {
  // The length includes spaces at the ends, as the trim comes later. A value that searchText
  // reduces to nothing is refused, because an empty string would be found in any text by
  // matchesSpecs.
  const usable =
    typeof value === 'string' &&
    value.length <= MAX_SPEC_FILTER_LENGTH &&
    searchText(value) !== '' &&
    (field.type !== 'select' || (field.options ?? []).includes(value));
  if (!usable) throw new Error('قيمة المواصفات غير صالحة.');
  return { key: field.key, value: value.trim() };
}

function checkedRange(entry: Record<string, unknown>, { key }: SpecField): SpecFilterEntry {
  const range: SpecFilterEntry = { key };
  for (const side of ['min', 'max'] as const) {
    const bound = entry[side];
    if (bound === undefined) continue;
    // Only undefined counts as absent, so null is refused here. The negated form also catches NaN,
    // for which both comparisons are false.
    if (typeof bound !== 'number' || !(bound >= 0 && bound <= 1e9)) {
      throw new Error('نطاق المواصفات غير صالح.');
    }
    range[side] = bound;
  }
  const { min, max } = range;
  // One bound is enough: min 5 alone is compared with Infinity and passes. Min 5 with max 3
  // throws, as does an entry with neither bound; equal bounds pass.
  if ((min === undefined && max === undefined) || (min ?? 0) > (max ?? Infinity)) {
    throw new Error('راجع الحد الأدنى والأعلى.');
  }
  return range;
}

export function matchesSpecs(
  attrs: ListingAttrs,
  entries: readonly SpecFilterEntry[],
  slug: unknown,
): boolean {
  const fields = searchFields(slug);
  return entries.every(({ key, value, min, max }) => {
    const attribute = String(entryOf(attrs, key) ?? '').trim();
    if (!attribute) return false;
    if (value === undefined) {
      // '120' and '12.5' count as numbers; '120 km' and '-3' become NaN, which fails both
      // comparisons below. With min 100 and no max, '120' matches.
      const number = /^\d+(\.\d+)?$/.test(attribute) ? Number(attribute) : NaN;
      return number >= (min ?? 0) && number <= (max ?? Infinity);
    }
    const isSelect = fields.some((field) => field.key === key && field.type === 'select');
    if (!isSelect) return searchText(attribute).includes(searchText(value));
    // Only the listing's side is normalised, so a filter on the condition must already hold the
    // normal form.
    return (key === 'condition' ? normalizeCondition(attribute) : attribute) === value;
  });
}
