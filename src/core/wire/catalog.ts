/** A spec field of a category: what a seller fills in and a buyer filters by. */
export interface SpecField {
  key: string;
  /** Arabic. */
  label: string;
  type: 'text' | 'number' | 'select';
  unit?: string;
  /** The Arabic option texts, which are also the stored values. */
  options?: string[];
  required?: boolean;
}

export interface MetaSubcategory {
  id: number;
  slug: string;
  name: string;
  parent_id: number;
}

export interface MetaCategory {
  id: number;
  slug: string;
  name: string;
  icon: string;
  tint: string;
  subs: MetaSubcategory[];
}

export interface MetaCity {
  id: number;
  name: string;
  lat: number;
  lng: number;
}

export interface MetaGovernorate {
  id: number;
  name: string;
  cities: MetaCity[];
}

/** The server's description of its catalogue: "/api/m/meta". */
export interface CatalogMeta {
  cats: MetaCategory[];
  /** Category slug to its spec fields. */
  attrs: Record<string, SpecField[]>;
  /** Egypt's governorates. */
  govs: MetaGovernorate[];
  stats: { listings: number; sellers: number };
}

export const EMPTY_META: CatalogMeta = {
  cats: [],
  attrs: {},
  govs: [],
  stats: { listings: 0, sellers: 0 },
};
