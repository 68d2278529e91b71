import {
  checked,
  flag,
  list,
  listOrThrow,
  maybe,
  number,
  oneOf,
  or,
  record,
  table,
  text,
  type Read,
} from '@/lib/read';

/** A spec field of a category: what a seller fills in and a buyer filters by. */
export type SpecField = Read<typeof readSpecField>;
const readSpecField = checked(
  record({
    /** Values are looked up by this key, so it must not be a property of every object, like "constructor". */
    key: checked(text, (key) => key !== '' && !(key in {})),
    /** In Arabic. */
    label: text,
    type: oneOf('text', 'number', 'select'),
    unit: maybe(text),
    /** The Arabic option texts, which are also the stored values. */
    options: maybe(listOrThrow(text)),
    required: maybe(flag),
  }),
  ({ type, options }) => type !== 'select' || options !== undefined,
);

export type MetaSubcategory = Read<typeof readSubcategory>;
const readSubcategory = record({ id: number, slug: text, name: text, parent_id: number });

export type MetaCategory = Read<typeof readCategory>;
const readCategory = record({
  id: number,
  slug: text,
  name: text,
  icon: or(text, ''),
  tint: or(text, ''),
  subs: list(readSubcategory),
});

const readCity = record({ id: number, name: text, lat: number, lng: number });

export type MetaGovernorate = Read<typeof readGovernorate>;
const readGovernorate = record({ id: number, name: text, cities: list(readCity) });

/** The categories, their spec fields and Egypt's places: "/api/m/meta". */
export type CatalogMeta = Read<typeof readCatalogMeta>;
export const readCatalogMeta = record({
  cats: listOrThrow(readCategory),
  /** Category slug to its spec fields. */
  attrs: table(listOrThrow(readSpecField)),
  govs: listOrThrow(readGovernorate),
  stats: record({ listings: number, sellers: or(number, 0) }),
});

export const EMPTY_META: CatalogMeta = {
  cats: [],
  attrs: {},
  govs: [],
  stats: { listings: 0, sellers: 0 },
};
