/** The seller's choice of markets beyond the item's own, in the server's short keys. */
export interface MarketOptions {
  /** Mode: "home", "plus" or "abroad". */
  v?: string;
  /** Fulfilment. */
  f?: unknown;
  /** Target markets. */
  t?: string[];
  /** Target cities by market. */
  c?: Record<string, string[]>;
  /** The seller's own price by market, in that market's currency. */
  p?: Record<string, number | string>;
  /** Workplace. */
  w?: unknown;
  /** Residency. */
  r?: unknown;
}

/** Spec values by field key, beside the system keys that begin with "_". */
export interface ListingAttrs {
  _free?: string;
  _swap?: string;
  _auction?: string;
  _pricedrop?: string;
  /** "pickup", "seller", "shipping", joined by ",". */
  _delivery?: string;
  _reserved?: boolean;
  /** The market where the item is. */
  _market?: string;
  /** The market the seller posts from. */
  _from?: string;
  /** The markets the listing is shown in. */
  _mk?: string[];
  _mko?: MarketOptions;
  _district?: string;
  _street?: string;
  _localCity?: string;
  _region?: string;
  _contact?: string;
  _phone?: string;
  [spec: string]: unknown;
}

/** A listing as every list receives it. Anything but `id` and `title` may be missing. */
export interface ListingRecord {
  id: number;
  title: string;
  /** Whole units of `currency`. */
  price?: number;
  currency?: string;
  market?: string;
  status?: string;
  cat_slug?: string;
  sub_slug?: string;
  cat_name?: string;
  sub_name?: string;
  cat_id?: number;
  sub_id?: number;
  gov?: string;
  city?: string;
  /** Distance from the position of the query. */
  km?: number | null;
  img?: string;
  created_at?: string;
  fav?: boolean;
  featured?: boolean;
  promotion?: string | null;
  catalogProduct?: string | null;
  catalogOffer?: string | null;
  negotiable?: boolean;
  /** Percent above (or, negative, below) the average of the subcategory. */
  deal?: number | null;
  /** How many listings that average covers. */
  n?: number | null;
  account_type?: string;
  seller?: string;
  verified?: boolean;
  availability_confirmed_at?: string | null;
  attrs?: ListingAttrs;
}

/** What the listing's own page adds. */
export interface ListingDetail extends ListingRecord {
  body?: string;
  images?: string[];
  lat?: number | null;
  lng?: number | null;
  views?: number;
  inspected?: boolean;
  /** Oldest first; the last entry is the current price. */
  history?: { at: string; price: number }[];
  price_alert?: boolean;
  avg?: number | null;
  user_id?: number;
  seller_avatar?: string | null;
  seller_business?: { label?: string } | null;
  seller_since?: string;
  seller_count?: number;
  seller_response?: { rate: number; minutes: number } | null;
  phone?: string | null;
  phone_display?: string | null;
  whatsapp?: string | null;
  contact_mode?: string;
  comments?: unknown[];
}

export interface ListingPageData {
  listing: ListingDetail;
  mine: boolean;
  similar: ListingRecord[];
}
