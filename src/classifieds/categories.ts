import type { CatalogMeta, SpecField } from '@/core/wire/meta';
import { hasKey } from '@/lib/collections';

import { CATEGORY_TABLE } from './categoryTable';
import { readFields } from './fieldLines';

export interface CatalogCategory {
  slug: string;
  /** Arabic. */
  name: string;
  short: string;
  /** A glyph of the line-icon set. */
  icon: string;
  tint: string;
  /** Slug and Arabic name. */
  subs: [slug: string, name: string][];
  /** The only part that changes: the server may send its own list. */
  attrs: SpecField[];
}

/** Rentals of real estate: no sale type is asked, and cards speak of rent. */
export const RENT_SUBS = [
  'apartments-rent',
  'villas-rent',
  'rooms-rent',
  'commercial-rent',
  'land-rent',
  'student-housing',
  'coworking',
];

/** Where sellers may show a discount. */
export const DISCOUNT_CATS = [
  'fashion',
  'electronics',
  'mobiles',
  'furniture',
  'baby-kids',
  'sports',
  'wellness',
  'books-hobbies',
  'grocery',
];

export const OLD_PRICE: SpecField = {
  key: 'oldPrice',
  label: 'السعر قبل الخصم (اختياري)',
  type: 'number',
};

/** One list for the life of the app: changes happen inside it. */
export const CATEGORIES = builtInCategories();

/** A new copy each time, sharing nothing with the others. */
export function builtInCategories(): CatalogCategory[] {
  return CATEGORY_TABLE.map(({ subs, fields, ...category }) => ({
    ...category,
    subs: subs.trim().split('\n').map(readSubcategory),
    attrs: DISCOUNT_CATS.includes(category.slug)
      ? [...readFields(fields), { ...OLD_PRICE }]
      : readFields(fields),
  }));
}

function readSubcategory(line: string): [string, string] {
  const space = line.indexOf(' ');
  return [line.slice(0, space), line.slice(space + 1)];
}

export function catBySlug(slug: unknown): CatalogCategory | undefined {
  return CATEGORIES.find((category) => category.slug === slug);
}

/** The category that a slug names, or that holds the subcategory it names. */
export function categoryOf(slug: unknown): CatalogCategory | undefined {
  return CATEGORIES.find(
    (category) => category.slug === slug || category.subs.some(([sub]) => sub === slug),
  );
}

/** Puts the server's field lists in place of ours. */
export function applyAttrOverrides(attrs: CatalogMeta['attrs']): void {
  for (const category of CATEGORIES) {
    if (hasKey(attrs, category.slug)) category.attrs = attrs[category.slug] ?? [];
  }
}

export function replaceCatalog(categories: readonly CatalogCategory[]): void {
  CATEGORIES.splice(0, CATEGORIES.length, ...categories);
}
