/*
 * Turns the asking prices of similar listings into a suggested range. `loadPriceHint` fetches and
 * excludes the edited listing, then `hintFor` filters, sorts and words the result without any
 * further request.
 */
import { Api } from '@/core/marketApi';
import { readListings, type ListingRecord } from '@/core/wire/listing';
import { countedAfterPreposition } from '@/locale/counted';
import { regions } from '@/locale/markets';

import type { ListingForm } from './form';

type Place = Pick<ListingForm, 'country' | 'localCity'>;

/** Usual prices of similar items in the same city, as a sentence. Leaves out the listing being edited. */
export async function loadPriceHint(form: ListingForm, editedId?: number): Promise<string> {
  // Only Egyptian cities have ids to search by. For other markets `hintFor` compares the typed
  // city name instead.
  const reply = await Api.listings({
    country: form.country,
    cat: form.sub,
    city: form.country === 'EG' ? Number(form.city) : undefined,
    sort: 'new_only',
  });
  return hintFor(
    form,
    readListings(reply).filter(({ id }) => id !== editedId),
  );
}

export function hintFor({ country, localCity }: Place, listings: readonly ListingRecord[]): string {
  const { currency } = regions[country];
  // A listing without a currency counts as priced in the market's own. Missing and zero prices are
  // dropped. The comparator is needed because the default sort compares text and would put 1000
  // before 200.
  const prices = listings
    .filter((listing) => country === 'EG' || listing.city === localCity.trim())
    .filter((listing) => !listing.currency || listing.currency === currency)
    .flatMap(({ price }) => (price ? price : []))
    .sort((a, b) => a - b);
  if (prices.length < 3) return 'لا توجد إعلانات مشابهة كافية في هذه المدينة لاقتراح موثوق.';
  const lastIndex = prices.length - 1;
  // Rounding outwards widens the range: six prices give indexes 1 and 4, while three give the
  // lowest and the highest.
  const low = prices[Math.floor(lastIndex * 0.25)];
  const high = prices[Math.ceil(lastIndex * 0.75)];
  return `بين ${low} و${high} ${currency}، من ${countedAfterPreposition(prices.length, 'إعلان')} في القسم والمدينة. قارن الحالة والمواصفات؛ هذه أسعار عرض وليست مبيعات مؤكدة.`;
}
