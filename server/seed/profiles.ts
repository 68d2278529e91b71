/*
 * Fills in what surrounds an existing account: profile details, CV, shop, reputation and
 * followers, each from its own table and only if the member has an entry. Ratings and followers
 * are derived from ids by arithmetic instead of chance. All accounts must exist before the first
 * call, because followers are chosen among the accounts present at that moment.
 */
import { readAccountAttributes } from '@/core/wire/business';
import { readProfileDetails } from '@/core/wire/profileDetails';
import { average } from '@/lib/figures';

import type { Account, State } from '../state';
import { CVS } from './cvs';
import { DEMO_ACCOUNTS, PEOPLE, pictureOf, type PersonKey } from './people';
import { reviewsFor } from './reviews';
import { PROFILES, SHOPS } from './shops';

/**
 * Typed as a set of plain strings so that `has` accepts any member's phone number, not just the
 * demo literals.
 */
const DEMO_PHONES = new Set<string>(Object.values(DEMO_ACCOUNTS).map(({ phone }) => phone));

/** Seeds a member's profile, CV, shop, reviews and followers. */
export function seedProfile(state: State, key: PersonKey, id: number): void {
  // Widened to one shape because the entries of `PEOPLE` differ, and some lack `rating` or
  // `business`.
  const person: { rating?: number; business?: string; joinedDaysAgo: number } = PEOPLE[key];
  const account = state.accounts.get(id)!;

  const profile = PROFILES[key];
  if (profile) state.details.set(id, readProfileDetails(profile));

  const cv = CVS[key];
  if (cv) state.cvs.set(id, { ...cv, files: [] });

  const shop = SHOPS[key];
  if (shop) {
    // What remains in `business` becomes the account attributes. `hours` is part of it and is also
    // copied to the company page below.
    const { company, description, ...business } = shop;
    state.attributes.set(id, readAccountAttributes({ business }));
    state.shops.set(id, {
      description,
      company: company
        ? {
            id,
            name: person.business ?? '',
            hours: shop.hours ?? '',
            description,
            logo: company.logo ? pictureOf(company.logo, id) : '',
            cover: company.cover ? pictureOf(company.cover, id) : '',
            returns: company.returns ?? '',
            verification: company.legalName ? { legalName: company.legalName } : null,
            branches: company.branches.map(([name, address], index) => ({
              id: index + 1,
              name,
              address,
            })),
          }
        : null,
    });
  }

  if (person.rating !== undefined) {
    const minReviews = person.business ? 12 : 4;
    // Shops ask for 12 to 23 reviews and others for 4 to 7, depending on the id: `seller`, id 2,
    // gets 4 + 2 = 6, and `estate`, id 18, gets 12 + 6 = 18.
    const reviews = reviewsFor(person.rating, minReviews + (id % minReviews), () => state.nextId());
    // Averages the reviews themselves, so the shown rating agrees with them even if they miss the
    // target slightly.
    account.rating = average(reviews.map(({ rating }) => rating));
    state.reputations.set(id, {
      reviews,
      serviceReviews: (shop?.serviceReviews ?? []).map(([kind, rating, body]) => ({
        id: state.nextId(),
        kind,
        rating,
        body,
      })),
      deals: reviews.length * 2 + (person.joinedDaysAgo % 11),
    });
    // `follows` maps each follower to the sellers followed, so the new id goes into the member's
    // set, which is created at the first follow.
    for (const member of state.accounts.values()) {
      if (!isFollower(member, account)) continue;
      const followed = state.follows.get(member.id) ?? new Set<number>();
      state.follows.set(member.id, followed.add(id));
    }
  }
}

/** Decides who follows a seller. The demo accounts follow only a few, so that there are others left to follow. */
function isFollower(member: Account, seller: Account): boolean {
  // Nobody follows themselves. This must come first, because the rules below could match a
  // member's own id.
  if (member.id === seller.id) return false;
  // With the ids from `PEOPLE`, the rated sellers this selects are `dina` (15), `furniture` (20),
  // `travel` (25) and `books` (35).
  if (DEMO_PHONES.has(member.phone)) return seller.id % 5 === 0;
  const followersPerTen = seller.businessName ? 6 : 2;
  // Since 7 and 10 share no factor, ten consecutive member ids give each remainder once, so 6 or 2
  // of them follow. For `autohouse`, id 17, member 4 gives 45 % 10 = 5 and follows, while member 3
  // gives 8 and doesn't.
  return (member.id * 7 + seller.id) % 10 < followersPerTen;
}
