/*
 * Finds active parts listings in the Egyptian market, either for one car or for one part number.
 * Both searches start from the same filtered list, turn each hit into an offer tagged with the
 * reason it matched, and end in a shared step that cuts the list and adds the advice to the buyer.
 * The listings are read from the state on each call, so a sold or hidden one drops out at once.
 */
import { normalizePartNumber, normVehicle } from '@/classifieds/carMakes';
import { PARTS_SUBS } from '@/classifieds/verticals';
import type { GarageCar, PartFitment, PartOffer, PartsResult } from '@/core/wire/autos';
import { fits } from '@/listing/verticals/model';
import { searchText } from '@/locale/searchText';

import { refuse } from '../http';
import { EQUIVALENT_PARTS } from '../seed/carMarket';
import { isHidden, type Account, type Listing, type State } from '../state';

const MAX_OFFERS = 30;

/** Searches for car parts by car or by part number. */
export function partSearch(state: State, fitmentsOf: (listing: number) => PartFitment[]) {
  const onSale = (viewer: Account | null) =>
    [...state.listings.values()].filter(
      ({ sub, status, market, sellerId }) =>
        status === 'active' &&
        market === 'EG' &&
        PARTS_SUBS.includes(sub) &&
        !isHidden(state, viewer, sellerId),
    );

  const offer = (
    { id, title, price, place, attrs }: Listing,
    why: Partial<Pick<PartOffer, 'fitment' | 'partMatch'>>,
  ): PartOffer => ({
    id,
    title,
    price,
    city: place.name,
    partNumber: String(attrs.partNumber ?? ''),
    fitment: '',
    partMatch: '',
    ...why,
    fits: fitmentsOf(id),
  });

  return {
    /** Parts whose seller chose this car come before those whose text only mentions it. */
    forCar(viewer: Account | null, car: GarageCar, words: string): PartsResult {
      // Without search words this list is empty, and every() then lets each listing through.
      const wanted = searchText(words).split(' ').filter(Boolean);
      const items = onSale(viewer)
        .filter((listing) => {
          const written = searchText(wordsOf(listing));
          return wanted.every((word) => written.includes(word));
        })
        .flatMap((listing) => {
          const chosen = fitmentsOf(listing.id);
          // A seller's own choice of cars is final: if it doesn't fit, the listing is dropped even
          // when its text names the model.
          if (chosen.length) {
            return fits(car, chosen) ? offer(listing, { fitment: 'structured' }) : [];
          }
          // The spaces around both texts make the model match whole words only, so "rio" isn't
          // found inside "mario".
          const named = ` ${normVehicle(wordsOf(listing))} `.includes(
            ` ${normVehicle(car.model)} `,
          );
          return named ? offer(listing, { fitment: 'text' }) : [];
        })
        .sort((a, b) => Number(b.fitment === 'structured') - Number(a.fitment === 'structured'));
      return result([], items);
    },

    byNumber(viewer: Account | null, typed: string): PartsResult {
      const wanted = normalizePartNumber(typed);
      if (wanted.length < 3) refuse(400, 'اكتب رقم القطعة كاملًا.');
      // Takes the first group that holds the number. Without a group there are no
      // cross-references, and only exact and text matches remain.
      const others = EQUIVALENT_PARTS.find((numbers) => numbers.includes(wanted)) ?? [];
      const crossrefs = others.filter((number) => number !== wanted);
      const items = onSale(viewer).flatMap((listing) => {
        const own = normalizePartNumber(listing.attrs.partNumber);
        // Spaces and hyphens go, so "ab-12 34" in a text becomes "AB1234" and can contain the
        // wanted number.
        const words = wordsOf(listing).toUpperCase().replace(/[ -]/g, '');
        // The strongest reason is tested first, because a listing gets only one.
        if (own === wanted) return offer(listing, { partMatch: 'exact' });
        if (crossrefs.includes(own)) return offer(listing, { partMatch: 'crossref' });
        return words.includes(wanted) ? offer(listing, { partMatch: 'text' }) : [];
      });
      return result(crossrefs, items);
    },
  };
}

/**
 * The cut comes after sorting, so offers at the front survive it.
 */
const result = (crossrefs: string[], items: PartOffer[]): PartsResult => ({
  crossrefs,
  items: items.slice(0, MAX_OFFERS),
  note: 'راجع رقم القطعة وصورها مع البائع قبل الشراء.',
});

const wordsOf = ({ title, body, attrs }: Listing): string =>
  [title, attrs.compatibleVehicles, body].join(' ').replace(/[،.]/g, ' ');
