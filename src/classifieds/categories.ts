import type { CatalogMeta, SpecField } from '@/core/wire/meta';
import { hasKey } from '@/lib/collections';

import { CATEGORY_TABLE } from './categoryTable';
import { readFields } from './fieldLines';

export interface CatalogCategory {
  slug: string;
  /** Arabic. */
  name: string;
  short: string;
  /** A name in the icon table of `CatIcon`. */
  icon: string;
  tint: string;
  subs: [slug: string, name: string][];
  /** The category's fields. The server may replace them with its own list. */
  attrs: SpecField[];
}

/** Property rentals: they have no sale type, and their cards say "for rent". */
export const RENT_SUBS = [
  'apartments-rent',
  'villas-rent',
  'rooms-rent',
  'commercial-rent',
  'land-rent',
  'student-housing',
  'coworking',
];

/** Categories whose listings may have an old price, and so a discount. */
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

/** The categories in use. The list is changed in place: other files keep a reference to it. */
export const CATEGORIES = builtInCategories();

/** A new copy of the built-in categories, which the caller may change. */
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

/** The category with this slug, or the one that has a subcategory with it. */
export function categoryOf(slug: unknown): CatalogCategory | undefined {
  return CATEGORIES.find(
    (category) => category.slug === slug || category.subs.some(([sub]) => sub === slug),
  );
}

/** Replaces the built-in field lists with those that the server sent. */
export function applyAttrOverrides(attrs: CatalogMeta['attrs']): void {
  for (const category of CATEGORIES) {
    if (hasKey(attrs, category.slug)) category.attrs = attrs[category.slug] ?? [];
  }
}

export function replaceCatalog(categories: readonly CatalogCategory[]): void {
  CATEGORIES.splice(0, CATEGORIES.length, ...categories);
}
