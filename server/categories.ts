/*
 * Turns the category definitions from the code into numbered categories and lookup tables, and
 * serves them with live marketplace counts. The tables are built once on loading, while the counts
 * are taken from the listings on each request. Ids come from positions, so reordering
 * CODE_CATEGORIES changes them, and a 101st subcategory of category 1 would take id 201 from
 * category 2.
 */
import { Hono } from 'hono';

import { CODE_CATEGORIES } from '@/classifieds/codeCategories';
import { fieldsForSub } from '@/classifieds/specFields';
import type { CatalogMeta, MetaCategory, SpecField } from '@/core/wire/meta';

import type { HonoEnv } from './http';
import { GOVERNORATES } from './seed/egypt';
import type { State } from './state';

/** The categories with their ids: subcategory 3 of category 2 has the id 203. */
export const CATEGORIES: MetaCategory[] = CODE_CATEGORIES.map(
  ({ slug, name, icon, tint, subs }, categoryIndex) => ({
    id: categoryIndex + 1,
    slug,
    name,
    icon,
    tint,
    subs: subs.map(([sub, label], index) => ({
      id: (categoryIndex + 1) * 100 + index + 1,
      slug: sub,
      name: label,
      parent_id: categoryIndex + 1,
    })),
  }),
);

export const hasCategory = (slug: string) => CATEGORIES.some((category) => category.slug === slug);

const FIELDS: Record<string, SpecField[]> = Object.fromEntries(
  CODE_CATEGORIES.map(({ slug, attrs }) => [slug, attrs]),
);

/**
 * Keyed by the subcategory's slug alone, so slugs must be unique across categories: of two equal
 * ones, the later would win.
 */
const SECTIONS = new Map(
  CATEGORIES.flatMap((cat) => cat.subs.map((sub) => [sub.slug, { cat, sub }] as const)),
);

export const hasSection = (sub: string) => SECTIONS.has(sub);

/** The subcategory with this slug, and its category. */
export function sectionOf(sub: string) {
  const section = SECTIONS.get(sub);
  // A plain error, not a refusal, so slugs from a request should pass hasSection first.
  if (!section) throw new Error(`No such subcategory: ${sub}`);
  return section;
}

/** All spec fields of a subcategory, including those of its category and sector. */
export function fieldsOf(sub: string): SpecField[] {
  return fieldsForSub(FIELDS[sectionOf(sub).cat.slug] ?? [], sub);
}

export function categories(state: State): Hono<HonoEnv> {
  return new Hono<HonoEnv>().get('/api/m/meta', (call) => {
    // Both counts use active listings, so a seller with three of them adds 3 to listings and 1 to
    // sellers.
    const activeListings = [...state.listings.values()].filter(({ status }) => status === 'active');
    const meta: CatalogMeta = {
      cats: CATEGORIES,
      attrs: FIELDS,
      govs: GOVERNORATES,
      stats: {
        listings: activeListings.length,
        sellers: new Set(activeListings.map(({ sellerId }) => sellerId)).size,
      },
    };
    return call.json(meta);
  });
}
