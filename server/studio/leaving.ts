import { removeCommerceUser } from '@/shop/rules/accounts';

import type { State } from '../state';

/** Takes everything off sale that an account sells; gives the ids, for its return. */
export function stopSelling({ studio }: State, seller: number): string[] {
  const offers = studio.offers.filter((offer) => offer.active && offer.seller === seller);
  for (const offer of offers) offer.active = false;
  return offers.map(({ id }) => id);
}

export function sellAgain({ studio }: State, ids: readonly string[]): void {
  for (const offer of studio.offers) if (ids.includes(offer.id)) offer.active = true;
}

/** The end of an account in the shops. Its orders stay: they are the other side's, too. */
export function leaveShops({ studio }: State, user: number): void {
  const owned = new Set(studio.companies.filter(({ owner }) => owner === user).map(({ id }) => id));
  studio.companies = studio.companies.filter(({ id }) => !owned.has(id));
  for (const company of studio.companies) {
    company.members = company.members.filter((member) => member.user !== user);
  }
  studio.invitations = studio.invitations.filter(
    (invitation) => invitation.user !== user && !owned.has(invitation.company),
  );
  studio.offers = studio.offers.filter(
    ({ seller, company }) => seller !== user && !owned.has(company ?? ''),
  );
  studio.recurring = studio.recurring.filter((one) => one.user !== user);
  delete studio.carts[user];
  const offers = new Set(studio.offers.map(({ id }) => id));
  for (const [shopper, lines] of Object.entries(studio.carts)) {
    studio.carts[Number(shopper)] = lines.filter(({ offer }) => offers.has(offer));
  }
  removeCommerceUser(studio, user);
}
