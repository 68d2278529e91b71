/*
 * Works out which selling options a kind of item allows and how they are worded, then applies that
 * to a listing's options. The lookup goes from the subcategory's row to the category's row and
 * ends at a row that allows everything; `rulesOf` fills the gaps of the chosen row with default
 * texts. The delivery texts and the clean-up of options go through the same lookup, so the form
 * and the stored options follow the same rules.
 */
import { CATEGORIES, categoryOf } from '@/classifieds/categories';
import { DELIVERY_KEYS, type DeliveryMethod } from '@/classifieds/sellingOptions';
import { hasKey } from '@/lib/collections';
import { translate } from '@/locale/translate';

import type { ListingOptions } from './options';
import {
  CATEGORY_OPTIONS,
  SALE_OPTIONS,
  SUBCATEGORY_OPTIONS,
  type OptionRow,
  type SaleOption,
} from './optionTable';

/** The selling options that a kind of item allows, with their labels. */
export interface SaleOptionRules {
  allow: Record<SaleOption, boolean>;
  label: Record<SaleOption, string>;
  title: string;
  deliveryTitle: string;
  freeNote: string;
  /** Text if no option is allowed. */
  empty: string;
}

export interface DeliveryChoice {
  key: DeliveryMethod;
  label: string;
}

export const DEFAULT_DELIVERY_TITLE = 'طرق التسليم';

/** `sub` is a slug or an Arabic name. A subcategory's own rules win over its category's. */
export function optionRules(cat: string, sub: string): SaleOptionRules {
  const slug = subcategorySlug(cat, sub);
  if (hasKey(SUBCATEGORY_OPTIONS, slug)) return rulesOf(SUBCATEGORY_OPTIONS[slug]!);
  // Without a category, it is derived from the subcategory: `cars-sale` has no row of its own and
  // leads to `cars`.
  const category = cat || (slug && categoryOf(slug)?.slug);
  const row = hasKey(CATEGORY_OPTIONS, category) ? CATEGORY_OPTIONS[category]! : ALL_OPTIONS;
  return rulesOf(row);
}

export const hasOptions = ({ allow }: SaleOptionRules): boolean =>
  Object.values(allow).includes(true);

/**
 * The order is that of `DELIVERY_KEYS`, not that of the row.
 */
export const deliveryChoices = ({ allow, label }: SaleOptionRules): DeliveryChoice[] =>
  DELIVERY_KEYS.filter((key) => allow[key]).map((key) => ({ key, label: label[key] }));

/** The delivery methods as one line in the user's language; empty if none is allowed. */
export function deliveryText(keys: readonly DeliveryMethod[], cat: string, sub: string): string {
  const { allow, label, deliveryTitle } = optionRules(cat, sub);
  const labels = keys.filter((key) => allow[key]).map((key) => translate(label[key]));
  if (!labels.length) return '';
  // The prefix goes only with the default title. Rows with their own delivery title are shown by
  // their labels alone.
  const title = deliveryTitle === DEFAULT_DELIVERY_TITLE ? `${translate('التسليم:')} ` : '';
  return title + labels.join(' · ');
}

/** Removes the options that this kind of item doesn't allow. */
export function sanitizeOptions(options: ListingOptions, cat: string, sub: string): ListingOptions {
  const { allow } = optionRules(cat, sub);
  // Options that aren't allowed become false or undefined, or are dropped from the list; allowed
  // ones keep their values. The given object isn't changed.
  return {
    swap: options.swap && allow.swap,
    free: options.free && allow.free,
    delivery: options.delivery.filter((key) => allow[key]),
    auction: allow.auction ? options.auction : undefined,
    priceDrop: allow.priceDrop ? options.priceDrop : undefined,
  };
}

export const sameOptions = (a: ListingOptions, b: ListingOptions): boolean =>
  JSON.stringify(valuesOf(a)) === JSON.stringify(valuesOf(b));

/**
 * Lists the values in a fixed order, so that the key order of the objects doesn't affect the
 * comparison. The order of the delivery methods does count.
 */
const valuesOf = ({ swap, free, delivery, auction, priceDrop }: ListingOptions) => [
  swap,
  free,
  delivery,
  auction && [auction.increment, auction.hours, auction.reserve],
  priceDrop && [priceDrop.pct, priceDrop.days, priceDrop.floor],
];

/**
 * Turns an Arabic name into its slug, the first entry of the subcategory's names. A text that
 * matches nothing is returned as it is, and the lookup then falls back to the category.
 */
function subcategorySlug(cat: string, sub: string): string {
  if (!sub || hasKey(SUBCATEGORY_OPTIONS, sub)) return sub;
  // A known category narrows the search to its own subcategories. Without one, the first match in
  // all categories wins.
  const categories = cat ? CATEGORIES.filter(({ slug }) => slug === cat) : CATEGORIES;
  const names = categories.flatMap(({ subs }) => subs).find((names) => names.includes(sub));
  return names?.[0] ?? sub;
}

const ALL_OPTIONS: OptionRow = { allow: 'free swap pickup seller shipping auction priceDrop' };

/**
 * The row's texts are spread after the defaults so that they win. An empty `allow` splits into one
 * empty word, which matches no option, so all flags are false.
 */
function rulesOf({ allow, label, ...texts }: OptionRow): SaleOptionRules {
  const allowed = allow.split(' ');
  return {
    title: 'خيارات البيع',
    deliveryTitle: DEFAULT_DELIVERY_TITLE,
    freeNote: 'سيظهر إعلانك في قسم «مجاني وهدايا» بسعر صفر.',
    empty: 'لا توجد خيارات بيع لهذا النوع من الإعلانات.',
    ...texts,
    allow: Object.fromEntries(
      SALE_OPTIONS.map((key) => [key, allowed.includes(key)]),
    ) as SaleOptionRules['allow'],
    label: { ...LABELS, ...label },
  };
}

const LABELS: SaleOptionRules['label'] = {
  free: 'مجاني / هدية',
  swap: 'أقبل البدل',
  pickup: 'استلام من البائع',
  seller: 'البائع يوصّل',
  shipping: 'شحن لمحافظات أخرى',
  auction: 'بيع بالمزاد (السعر أعلاه سعر البداية)',
  priceDrop: 'خفض السعر تلقائيًا إن لم يُبع',
};
