/*
 * Finds parts on sale either for a saved car or by part number. Both searches start from
 * `partsOnSale`, turn each matching listing into an offer that says how it matched, and let
 * `resultOf` cut the list. What a part fits comes from `fitmentsOf`, which the caller supplies, so
 * nothing is stored here.
 */
import { normalizePartNumber, normVehicle } from '@/classifieds/carMakes';
import { PARTS_SUBS } from '@/classifieds/verticals';
import type { GarageCar, PartFitment, PartOffer, PartsResult } from '@/core/wire/autos';
import { isCompatible } from '@/listing/verticals/model';
import { searchText } from '@/locale/searchText';

import { refuse } from '../http';
import { EQUIVALENT_PARTS } from '../seed/carMarket';
import { isHidden, type Account, type Listing, type State } from '../state';

const MAX_OFFERS = 30;

/** Searches for car parts by car or by part number. */
export function partSearch(state: State, fitmentsOf: (listingId: number) => PartFitment[]) {
  const partsOnSale = (viewer: Account | null) =>
    [...state.listings.values()].filter(
      ({ sub, status, market, sellerId }) =>
        status === 'active' &&
        market === 'EG' &&
        PARTS_SUBS.includes(sub) &&
        !isHidden(state, viewer, sellerId),
    );

  // `match` has to follow the blank `fitment` and `partMatch`, or they would overwrite it.
  const offerOf = (
    { id, title, price, place, attrs }: Listing,
    match: Partial<Pick<PartOffer, 'fitment' | 'partMatch'>>,
  ): PartOffer => ({
    id,
    title,
    price,
    city: place.name,
    partNumber: String(attrs.partNumber ?? ''),
    fitment: '',
    partMatch: '',
    ...match,
    fits: fitmentsOf(id),
  });

  return {
    /** Parts whose seller chose this car come before those whose text only mentions it. */
    forCar(viewer: Account | null, car: GarageCar, query: string): PartsResult {
      // Each word must occur somewhere in the text, in any order. An empty query leaves no words,
      // and `every` then accepts each listing.
      const searchedWords = searchText(query).split(' ').filter(Boolean);
      const items = partsOnSale(viewer)
        .filter((listing) => {
          const listingText = searchText(textOf(listing));
          return searchedWords.every((word) => listingText.includes(word));
        })
        .flatMap((listing) => {
          const fitments = fitmentsOf(listing.id);
          // Where the seller listed cars, that list alone decides: a car that isn't in it is left
          // out even if the text mentions its model.
          if (fitments.length) {
            return isCompatible(car, fitments) ? offerOf(listing, { fitment: 'structured' }) : [];
          }
          // The spaces on both sides make only whole words match, so a model `x5` isn't found in
          // `x50`.
          const mentionsModel = ` ${normVehicle(textOf(listing))} `.includes(
            ` ${normVehicle(car.model)} `,
          );
          return mentionsModel ? offerOf(listing, { fitment: 'text' }) : [];
        })
        .sort((a, b) => Number(b.fitment === 'structured') - Number(a.fitment === 'structured'));
      // Sorting came first, so the cut in `resultOf` drops text matches before parts whose seller
      // chose the car.
      return resultOf([], items);
    },

    byNumber(viewer: Account | null, typedNumber: string): PartsResult {
      const partNumber = normalizePartNumber(typedNumber);
      if (partNumber.length < 3) refuse(400, 'اكتب رقم القطعة كاملًا.');
      // Numbers in `EQUIVALENT_PARTS` must be in normalized form to be found. For example,
      // `sp-1849` becomes `SP1849`, and its group adds `58101F2A00` as a cross-reference.
      const sameParts = EQUIVALENT_PARTS.find((numbers) => numbers.includes(partNumber)) ?? [];
      const crossrefs = sameParts.filter((number) => number !== partNumber);
      const items = partsOnSale(viewer).flatMap((listing) => {
        const listingNumber = normalizePartNumber(listing.attrs.partNumber);
        // Drops spaces and hyphens, so a number written as `58101 F2A00` in a description still
        // matches.
        const text = textOf(listing).toUpperCase().replace(/[ -]/g, '');
        // Checked from the strongest match to the weakest, so a listing appears once, with its
        // best kind.
        if (listingNumber === partNumber) return offerOf(listing, { partMatch: 'exact' });
        if (crossrefs.includes(listingNumber)) return offerOf(listing, { partMatch: 'crossref' });
        return text.includes(partNumber) ? offerOf(listing, { partMatch: 'text' }) : [];
      });
      return resultOf(crossrefs, items);
    },
  };
}

const resultOf = (crossrefs: string[], items: PartOffer[]): PartsResult => ({
  crossrefs,
  items: items.slice(0, MAX_OFFERS),
  note: 'راجع رقم القطعة وصورها مع البائع قبل الشراء.',
});

/**
 * Arabic commas and full stops become spaces, so that a model name next to one still counts as a
 * whole word in `forCar`.
 */
const textOf = ({ title, body, attrs }: Listing): string =>
  [title, attrs.compatibleVehicles, body].join(' ').replace(/[،.]/g, ' ');
