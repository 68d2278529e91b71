import { isRecord } from '@/lib/collections';

import type {
  CatalogMeta,
  MetaCategory,
  MetaCity,
  MetaGovernorate,
  MetaSubcategory,
  SpecField,
} from './wire/catalog';

/** The server's catalogue without its unusable rows, or null when it is no catalogue at all. */
export function readCatalogMeta(raw: unknown): CatalogMeta | null {
  if (!isRecord(raw) || !Array.isArray(raw.cats) || !Array.isArray(raw.govs)) return null;
  const { attrs, stats } = raw;
  if (typeof attrs !== 'object' || !attrs) return null;
  if (!isRecord(stats) || typeof stats.listings !== 'number') return null;
  return {
    ...raw,
    cats: named<MetaCategory>(raw.cats).map((category) => ({
      ...category,
      subs: named<MetaSubcategory>(category.subs),
    })),
    attrs: Object.fromEntries(
      Object.entries(attrs)
        .filter(([, fields]) => Array.isArray(fields))
        .map(([slug, fields]) => [slug, rows<SpecField>(fields, isField)]),
    ),
    govs: named<MetaGovernorate>(raw.govs).map((governorate) => ({
      ...governorate,
      cities: named<MetaCity>(governorate.cities),
    })),
    stats: { ...stats, listings: stats.listings, sellers: Number(stats.sellers) || 0 },
  };
}

/** `T` is what the server promises; what screens rely on is checked. */
function rows<T>(list: unknown, usable: (row: Record<string, unknown>) => boolean): T[] {
  return Array.isArray(list) ? (list.filter((row) => isRecord(row) && usable(row)) as T[]) : [];
}

const named = <T>(list: unknown) =>
  rows<T>(list, (row) => typeof row.id === 'number' && typeof row.name === 'string');

const isField = (row: Record<string, unknown>) =>
  typeof row.key === 'string' && typeof row.label === 'string';
