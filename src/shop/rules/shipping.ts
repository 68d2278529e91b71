import type { CatalogOffer } from '@/core/wire/studio/catalogue';

import { commerceOf, type StudioDatabase } from './database';
import { isGov } from './governorates';
import type { Body } from './input';
import { rulesFor } from './stores';

/** The governorate that a checkout names, or the one the shopper saved. */
export function destination(
  database: StudioDatabase,
  body: Body,
  user: number,
): string | undefined {
  const named = body.governorate ?? commerceOf(database).cart[user]?.governorate;
  return isGov(named) ? named : undefined;
}

/** What one store takes to deliver these offers. */
export function sellerShipping(
  database: StudioDatabase,
  seller: number,
  company: string | undefined,
  offers: readonly CatalogOffer[],
  goods: number,
  body: Body,
  user: number,
): number {
  const shipping = rulesFor(database, seller, company)?.shipping;
  if (!shipping) return Math.max(0, ...offers.map((offer) => offer.shipping));
  const { mode, freeAbove, byGov, flat } = shipping;
  if (freeAbove > 0 && goods >= freeAbove) return 0;
  const governorate = destination(database, body, user);
  return (mode === 'governorate' && governorate ? byGov[governorate] : undefined) ?? flat;
}
