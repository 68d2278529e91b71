/*
 * Builds the editing form out of a stored listing. Category and subcategory ids become slugs by
 * way of the catalog, Egyptian place names become ids, and the attributes are split: those with a
 * meaning of their own fill separate form fields, and the rest become spec texts. The result also
 * carries the home market and the original specs, against which later answers can be compared.
 */
import { marketOfItem } from '@/classifieds/listing';
import { OPTION_KEYS } from '@/classifieds/sellingOptions';
import type { SpecValues } from '@/classifieds/specFields';
import type { ListingDetail } from '@/core/wire/listing';
import type { CatalogMeta } from '@/core/wire/meta';
import { marketOf } from '@/locale/markets';

import { contactOf } from '../contact';
import { draftFromVisibility } from '../marketsDraft';
import { optionsFromAttrs } from '../options';
import { normalizeSpecValues } from '../specRules';
import { MARKET_ATTR_KEYS, visibilityFromAttrs } from '../visibility';
import type { ListingForm } from './form';
import type { FormContext } from './formContext';

/** Turns a listing into a form. `phone` is used if the listing has none. */
export function listingEditState(
  listing: ListingDetail,
  meta: CatalogMeta,
  phone: string,
): { form: ListingForm } & Required<Pick<FormContext, 'home' | 'editedListing'>> {
  const { attrs: listingAttrs } = listing;
  const country = marketOfItem(listing);
  // Visibility is read relative to the market of posting, which may differ from the item's, so
  // this must be known before `markets` is built.
  const home = marketOf(listingAttrs?._from, country);
  const category = meta.cats.find(({ id }) => id === listing.cat_id);
  // The search stays inside the category found above, so an unknown category leaves both slugs
  // empty.
  const sub = category?.subs.find(({ id }) => id === listing.sub_id)?.slug ?? '';
  // The form and `editedListing` share this object. `withAnswer` copies the specs before changing
  // them, which keeps the original values intact.
  const attrs = specsOf(listingAttrs ?? {});
  // Step 1 is the details step, so editing starts past the category choice. Outside Egypt
  // `placeOf` gets an empty list, which leaves both ids empty even if a name would match.
  return {
    form: {
      step: 1,
      cat: category?.slug ?? '',
      sub,
      title: listing.title,
      body: listing.body ?? '',
      country,
      markets: draftFromVisibility(visibilityFromAttrs(listingAttrs, home)),
      ...placeOf(listing, country === 'EG' ? meta.govs : []),
      localCity: listingAttrs?._localCity ?? '',
      region: listingAttrs?._region ?? '',
      price: String(listing.price ?? ''),
      phone: listing.phone || phone,
      negotiable: listing.negotiable ?? false,
      attrs,
      images: [],
      keptImages: [...listing.images],
      options: optionsFromAttrs(listingAttrs),
      ...contactOf(listingAttrs),
    },
    home,
    editedListing: { id: listing.id, sub, attrs },
  };
}

/** Attributes that aren't spec values. Most have a form field of their own. */
const NOT_SPECS = new Set<string>([
  'currency',
  '_market',
  '_from',
  '_localCity',
  '_region',
  '_reserved',
  '_contact',
  '_phone',
  ...OPTION_KEYS,
  ...MARKET_ATTR_KEYS,
]);

function specsOf(attrs: SpecValues): Record<string, string> {
  // Only text and numbers can be shown in spec fields, so booleans, nulls and nested values are
  // dropped along with the excluded keys.
  const specs = Object.entries(attrs).filter(
    ([key, value]) =>
      !NOT_SPECS.has(key) && (typeof value === 'string' || typeof value === 'number'),
  );
  // Form fields hold text, so a number such as 2020 becomes "2020" before the values are
  // normalized.
  return normalizeSpecValues(Object.fromEntries(specs.map(([key, value]) => [key, String(value)])));
}

/** The ids of the listing's governorate and city, which are found by name. */
function placeOf(listing: ListingDetail, govs: CatalogMeta['govs']) {
  // Names must match exactly. The city is looked up only within this governorate, so if the
  // governorate isn't found, both ids are empty.
  const gov = govs.find(({ name }) => name === listing.gov);
  const city = gov?.cities.find(({ name }) => name === listing.city);
  return { gov: String(gov?.id ?? ''), city: String(city?.id ?? '') };
}
