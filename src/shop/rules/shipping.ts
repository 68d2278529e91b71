import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import type { StoreRules } from '@/core/wire/studio/commerce';

import { commerceOf, type StudioDatabase } from './database';
import { isGov } from './governorates';
import type { Body } from './input';
import { rulesFor } from './stores';

type ShippingRules = StoreRules['shipping'];

/** The governorate that a checkout names, or the one the shopper saved. */
export function destination(
  database: StudioDatabase,
  body: Body,
  userId: number,
): string | undefined {
  const governorate = body.governorate ?? commerceOf(database).cart[userId]?.governorate;
  return isGov(governorate) ? governorate : undefined;
}

/** The shipping fee of one store for these offers. */
export function sellerShipping(
  database: StudioDatabase,
  seller: number,
  company: string | undefined,
  offers: readonly CatalogOffer[],
  goodsTotal: number,
  body: Body,
  userId: number,
): number {
  const rules = rulesFor(database, seller, company)?.shipping;
  return shippingFee(rules, offers, goodsTotal, destination(database, body, userId));
}

/** Without shipping rules, a store charges the highest shipping fee of its offers. */
export function shippingFee(
  rules: ShippingRules,
  offers: readonly CatalogOffer[],
  goodsTotal: number,
  governorate: string | undefined,
): number {
  if (!rules) return Math.max(0, ...offers.map((offer) => offer.shipping));
  const { mode, freeAbove, byGov, flat } = rules;
  if (freeAbove > 0 && goodsTotal >= freeAbove) return 0;
  if (mode !== 'governorate' || !governorate) return flat;
  return byGov[governorate] ?? flat;
}
