import { priceText } from '@/classifieds/prices';
import { isFree } from '@/classifieds/sellingOptions';
import { fieldsForSub } from '@/classifieds/specFields';
import { listingSpecs } from '@/classifieds/specTexts';
import { media } from '@/core/media';
import { publicSiteUrl } from '@/core/settings';
import type { ListingComment, ListingDetail, ListingRecord } from '@/core/wire/listing';
import type { CatalogMeta } from '@/core/wire/meta';
import { hasKey } from '@/lib/collections';
import { average } from '@/lib/figures';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

/** A listing with the data of its card, and with all details once its page has loaded. */
export type KnownListing = ListingRecord & Partial<ListingDetail>;

export const photosOf = ({ images, img }: KnownListing): string[] =>
  (images?.length ? images : [img ?? '']).filter((path) => media(path));

/** The item's specs as texts, with the labels of its category's fields. */
export function specsOf(
  { attrs, cat_slug = '', sub_id }: ListingRecord,
  { cats, attrs: fields }: Pick<CatalogMeta, 'cats' | 'attrs'>,
) {
  const sub = cats.flatMap(({ subs }) => subs).find(({ id }) => id === sub_id);
  const categoryFields = hasKey(fields, cat_slug) ? (fields[cat_slug] ?? []) : [];
  return listingSpecs(attrs ?? {}, fieldsForSub(categoryFields, sub?.slug ?? ''));
}

/** Jobs have a salary and gifts have no price, so neither can get cheaper. */
export const mayGetCheaper = ({ status, cat_slug, attrs }: ListingRecord): boolean =>
  status === 'active' && cat_slug !== 'jobs' && !isFree(attrs);

/** Common first questions to a seller. Nobody asks for the last price of a gift. */
export const quickMessages = ({ cat_slug, attrs }: ListingRecord): string[] =>
  usualQuestions(cat_slug).filter((text) => text !== LAST_PRICE || !isFree(attrs));

const LAST_PRICE = 'ما آخر سعر؟';

function usualQuestions(category: string | undefined): string[] {
  if (category === 'jobs') {
    return ['هل الوظيفة ما زالت متاحة؟', 'ما المؤهلات المطلوبة؟', 'أين مقر العمل؟'];
  }
  if (category === 'real-estate') {
    return ['هل الوحدة ما زالت متاحة؟', LAST_PRICE, 'متى يمكن المعاينة؟'];
  }
  return ['هل ما زال متاحًا؟', LAST_PRICE, 'أين يمكن المعاينة؟'];
}

export const shareText = (listing: ListingRecord): string =>
  [
    listing.title,
    isFree(listing.attrs) ? translate('مجاني / هدية') : priceText(listing),
    `${translate('تافريو')} - ${translate('إعلان رقم')} ${listing.id}`,
    `${publicSiteUrl()}/l/${listing.id}`,
  ].join('\n');

/** The first digits of a phone number, shown until the user reveals all of it. */
export function phoneBeginning(phone: string): string {
  const number = phone.replace(/\s/g, '');
  if (number.length <= 5) return '••••';
  return number.slice(0, 4) + '•'.repeat(Math.min(7, number.length - 4));
}

/** The average and number of the ratings; null if there are none. */
export function ratingOf(
  comments: readonly ListingComment[],
): { average: number; count: number } | null {
  const ratings = comments.flatMap(({ rating }) => rating || []);
  if (!ratings.length) return null;
  return {
    average: average(ratings),
    count: ratings.length,
  };
}

/** "المعادي، القاهرة" */
export function placeOf({ city, gov }: ListingRecord): string {
  const names = [city, gov].flatMap((name) => (name ? translate(name) : []));
  return [...new Set(names)].join(say('، ', ', '));
}
