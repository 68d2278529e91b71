/*
 * Chooses which listings a member sees in the specialists' document and in what order, and keeps
 * the areas that they saved for searching. Listings are read from the shared state, filtered,
 * ranked by the member's interests and reduced to the fields that the document needs. Saved areas
 * are kept per member and are returned to that member only. Other parts use the ownership check
 * here before they change details attached to a listing.
 */
import type { SpecialistsState } from '@/core/wire/specialists/document';
import { readArea, type SavedArea, type SpecialistListing } from '@/core/wire/specialists/listings';
import { either } from '@/lib/read';
import { regions } from '@/locale/markets';

import { sectionOf } from '../categories';
import { iso, refuse, textUpTo } from '../http';
import { listingOr404 } from '../listing/listings';
import { shownTo } from '../search/query';
import { getOrCreate, type Account, type Listing, type State } from '../state';
import type { SpecialistPart } from './part';

/** The listings that the member sees, and the areas in which they search. */
export function listingPart(
  state: State,
): SpecialistPart<Pick<SpecialistsState, 'listings' | 'savedAreas'>> {
  const { areas } = state.specialists;

  return {
    actions: {
      'area.save'({ id: myId }, { name, lat, lng, radius, polygon }) {
        // The numbers are only converted here, so unreadable text becomes NaN. The polygon is
        // passed on as it came.
        const area = {
          name: textUpTo(name, 1000) || 'منطقة بلا اسم',
          lat: Number(lat),
          lng: Number(lng),
          radius: Number(radius),
          polygon,
        };
        // Comparisons with NaN are false, so an unreadable number fails here too. A latitude of
        // -90 is accepted, 91 is refused, and so is a radius of 0.
        const isInRange = Math.abs(area.lat) <= 90 && Math.abs(area.lng) <= 180 && area.radius > 0;
        if (!isInRange) refuse(400, 'راجع موقع المنطقة ونطاقها.');
        const readOrRefuse = either(readArea, () => refuse(400, 'راجع موقع المنطقة ونطاقها.'));
        // Only what `readArea` returns is stored, not the object built from the body.
        const savedArea = readOrRefuse(area);
        // A member's first area creates their list. Saving again under the same name adds another
        // area instead of replacing the first.
        getOrCreate(areas, myId, (): SavedArea[] => []).push(savedArea);
      },
    },

    // The status filter applies to the member's own listings too, so their inactive ones don't
    // appear. Sorting works on a new array and leaves the stored order alone.
    dataFor: (me, market) => ({
      listings: [...state.listings.values()]
        .filter(({ status }) => status === 'active')
        .filter(shownTo(state, { viewer: me, market }))
        .sort(byInterest(state, me.id))
        .map(specialistListing),
      savedAreas: areas.get(me.id) ?? [],
    }),
  };
}

/** Sorts the member's own listings first, then those of sellers and categories that they follow. */
function byInterest(state: State, memberId: number) {
  // A member without stored interests counts as not personal, so only their own listings are moved
  // up.
  const { personal = false, categories = [] } = state.interests.get(memberId) ?? {};
  const followedSellers = state.follows.get(memberId);
  const rank = ({ sellerId, sub }: Listing) => {
    if (sellerId === memberId) return 0;
    // `sub` is a subcategory, so its main category is looked up first: members follow main
    // categories.
    const isFollowed =
      followedSellers?.has(sellerId) || categories.includes(sectionOf(sub).cat.slug);
    // Follows count only while `personal` is on. With it off, a followed seller's listing ranks 2
    // like the rest.
    return personal && isFollowed ? 1 : 2;
  };
  // Ranks 1 and 2 give -1, which puts the first listing ahead. Equal ranks give 0, and then the
  // newer listing comes first.
  return (a: Listing, b: Listing) => rank(a) - rank(b) || b.createdAt - a.createdAt;
}

/** Returns the member's own listing; refuses other members' listings, and listings of another category. */
export function ownListingIn(state: State, category: string, me: Account, id: unknown): Listing {
  // Refuses in a fixed order: unknown listing, another member's listing, then wrong category.
  // Callers can use the result without further checks.
  const listing = listingOr404(state, id);
  if (listing.sellerId !== me.id) refuse(403, 'هذا الإعلان ليس لك.');
  if (sectionOf(listing.sub).cat.slug !== category) refuse(400, 'هذا الإعلان من قسم آخر.');
  return listing;
}

/** The listing as the specialists' document contains it. */
export function specialistListing(listing: Listing): SpecialistListing {
  const { id, title, sub, place, price, attrs, market, sellerId, createdAt } = listing;
  const section = sectionOf(sub);
  // In `attrs` the market's currency is only a default. It comes before the spread, so a currency
  // among the listing's own attributes wins.
  return {
    id,
    title,
    category: section.cat.slug,
    subcategory: section.sub.name,
    subSlug: sub,
    city: place.name,
    price,
    attrs: { currency: regions[market].currency, ...attrs },
    owner: sellerId,
    lat: place.lat,
    lng: place.lng,
    createdAt: iso(createdAt),
  };
}
