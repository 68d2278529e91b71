/*
 * Builds the view of one catalogue offer that a shopper gets on a product page. It reads the
 * seller's rules and the offer's extra data from the shared studio state, then lets the rule
 * modules work out deal, delivery promise and shipping fee. Results feed each other: the deal sets
 * the price on which the fee is computed, and the promised date is the day from which delivery
 * slots are sought. Price and promise are worked out for a single piece, at the time given in
 * `context`.
 */
import { isOwnStore } from '@/core/companies';
import type { ShopOffer } from '@/core/wire/shop/offer';
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import { cairo, minutesOf } from '@/shop/rules/cairo';
import { commerceOf, type RuleContext } from '@/shop/rules/database';
import { activeDeal, usableDeal } from '@/shop/rules/prices';
import { promiseFor } from '@/shop/rules/promise';
import { dealLeft } from '@/shop/rules/sales';
import { sellerShipping } from '@/shop/rules/shipping';
import { slotDays, slotUsed } from '@/shop/rules/slots';
import { metaFor, rulesFor, sellerKey } from '@/shop/rules/stores';

import type { State } from '../state';

/** Used goods show their condition beside their colour and size. */
const CONDITIONS: Record<string, string> = { used: 'مستعمل', refurbished: 'مجدد' };

/** An offer as this shopper sees it. Its prices follow the same rules as those of orders. */
export function offerFor(
  { studio, accounts }: State,
  offer: CatalogOffer,
  governorate: string,
  context: RuleContext,
): ShopOffer {
  // An offer without a company finds no `company` below, so it has no branches, is never official,
  // and can be verified only through the seller's own account.
  const { id, seller, company: companyId, currency, price, stock } = offer;
  const company = studio.companies.find((company) => company.id === companyId);
  const extras = metaFor(studio, id) ?? {};
  const rules = rulesFor(studio, seller, companyId);
  const storeKey = sellerKey(seller, companyId);
  const { now } = context;

  // The quantity is 1 because the page shows the price of one piece. With a price of 500 and a
  // usable deal at 400, `unitPrice` is 400, and the shipping fee is computed from that.
  const deal = usableDeal(studio, offer, context, 1);
  const unitPrice = deal?.price ?? price;
  const upcomingDeal = commerceOf(studio)
    .deals.filter((deal) => deal.offer === id && deal.active && deal.starts > now)
    .sort((a, b) => (a.starts < b.starts ? -1 : 1))[0];
  // An empty governorate means that none was chosen, so it's passed on as undefined.
  const promise = promiseFor(
    studio,
    seller,
    companyId,
    [offer],
    [{ offer: id, quantity: 1 }],
    governorate || undefined,
    now,
  );
  // The cutoff is shown only while it's still ahead in Cairo: with "14:00", it appears at 13:59
  // and becomes '' from 14:00 on. An empty cutoff stops the check before `minutesOf` would have to
  // read it.
  const cutoff = rules?.delivery?.cutoff ?? '';

  // Optional parts are spread in, so their keys are absent when there is nothing to show. The
  // upcoming deal is also left out while another deal of the offer is active.
  return {
    id,
    seller,
    own: isOwnStore(studio.companies, offer, context.actor.id),
    title: offer.title,
    variant: [offer.variant, CONDITIONS[offer.condition]].filter(Boolean).join(' · '),
    image: offer.image,
    price,
    currency,
    stock,
    warranty: offer.warranty,
    store: {
      name: offer.sellerName,
      official: companyId !== undefined && companyId in commerceOf(studio).official,
      verified:
        company?.verification?.status === 'verified' || accounts.get(seller)?.verified === true,
    },

    ...(deal && {
      deal: {
        price: deal.price,
        ends: deal.ends,
        remaining: dealLeft(studio, deal),
        perBuyer: deal.perBuyer,
      },
    }),
    ...(upcomingDeal &&
      !activeDeal(studio, offer, now) && {
        upcomingDeal: {
          price: upcomingDeal.price,
          starts: upcomingDeal.starts,
          ends: upcomingDeal.ends,
        },
      }),
    ...(extras.group && { group: { price: extras.group.price, size: extras.group.size } }),

    shipping: {
      fee: sellerShipping(
        studio,
        seller,
        companyId,
        [offer],
        unitPrice,
        { governorate },
        context.actor.id,
      ),
      freeAbove: rules?.shipping?.freeAbove ?? 0,
      mode: rules?.shipping?.mode ?? 'flat',
    },
    promise: {
      date: promise.date,
      basis: promise.basis,
      cutoff: cutoff && cairo(now).minutes < minutesOf(cutoff) ? cutoff : '',
    },
    addons: { install: extras.install ?? null, haul: extras.haul ?? null },
    bulky: extras.bulky ?? false,
    slots: (rules?.slots ?? []).map((slot) => ({
      next: slotDays(slot, promise.date, (date) => slotUsed(studio, storeKey, slot.id, date)).map(
        ({ date }) => ({ date }),
      ),
    })),
    branches: (company?.branches ?? []).flatMap(({ id: branchId, name }) => {
      // A branch can't show more than the offer has: with a stock of 3 and 5 at the branch, it
      // shows 3. Branches without an entry count as 0 and are dropped.
      const quantity = Math.min(stock, extras.branchStock?.[branchId] ?? 0);
      return quantity ? { name, quantity } : [];
    }),

    subscribe: extras.subscribe ?? null,
    ...(extras.sample && { sample: extras.sample }),
    ...(extras.dims && { dims: extras.dims }),
  };
}
