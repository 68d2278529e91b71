/*
 * Sells promotion for listings and applies it over time. `buy` checks the listing and opens a
 * payment whose `grant` callback features or bumps the listing. Featuring sets an end date and a
 * timer to clear the flag, while bumps relist the listing at once and then once a day until the
 * quota is used. Both share one in-memory `Promotion` record per listing, which `infoFor` reads
 * for the owner.
 */
import type { ListingPaymentInfo, PromotionProduct } from '@/core/wire/payments';
import { DAY } from '@/lib/durations';

import { iso, refuse } from '../http';
import { later } from '../later';
import { relist } from '../listing/ownListings';
import { getOrCreate, type Account, type Listing, type State } from '../state';
import { withCoupon } from './coupons';
import type { StoredPayment } from './ledger';

/**
 * A bump's `quota` counts the immediate one: "bump-7" bumps once on payment and then on each of
 * the next six days.
 */
const PRODUCTS: PromotionProduct[] = [
  { key: 'bump-1', title: 'رفع الإعلان الآن', kind: 'bump', quota: 1, days: 1, amount: 1500 },
  { key: 'bump-7', title: 'رفع يومي لأسبوع', kind: 'bump', quota: 7, days: 7, amount: 7550 },
  { key: 'feature-7', title: 'تمييز لأسبوع', kind: 'feature', quota: 0, days: 7, amount: 9900 },
  { key: 'feature-30', title: 'تمييز لشهر', kind: 'feature', quota: 0, days: 30, amount: 29_950 },
];

interface Promotion {
  featuredUntil: number;
  /** One of them is used each day. */
  bumpsLeft: number;
  /**
   * Has a meaning only while `bumpsLeft` isn't 0.
   */
  nextBumpAt: number;
}

/** Paid promotion of listings: featuring them, or bumping them to the top. */
export function promotions(state: State) {
  const promotionsByListing = new Map<number, Promotion>();
  const promotionOf = (listing: Listing) =>
    getOrCreate(promotionsByListing, listing.id, () => ({
      featuredUntil: 0,
      bumpsLeft: 0,
      nextBumpAt: 0,
    }));

  function grant(listing: Listing, { kind, quota, days }: PromotionProduct): boolean {
    // `buy` has checked this too, but the listing may have been sold or reserved before the
    // payment was finished. False reports that nothing was granted.
    if (listing.status !== 'active') return false;
    if (kind === 'bump') bump(listing, quota);
    else feature(listing, days);
    return true;
  }

  function feature(listing: Listing, days: number): void {
    const promotion = promotionOf(listing);
    // With 3 days left, another 7 make 10. If the old period is over, or there was none, the 7
    // days count from now.
    promotion.featuredUntil = Math.max(promotion.featuredUntil, state.now()) + days * DAY;
    listing.featured = true;
    later(state, promotion.featuredUntil - state.now(), () => {
      // The timer of an earlier purchase finds a later end date here and leaves the listing
      // featured.
      if (promotion.featuredUntil <= state.now()) listing.featured = false;
    });
  }

  function bump(listing: Listing, quota: number): void {
    const promotion = promotionOf(listing);
    relist(listing, state.now());
    // Has to be read before the quota is added. If 4 bumps are left, "bump-7" raises them to 10
    // and the running timer goes on. A second timer would use up two a day.
    const isPlanned = promotion.bumpsLeft > 0;
    promotion.bumpsLeft += quota - 1;
    if (!isPlanned) planBump(listing, promotion);
  }

  // Plans one bump, and each bump plans the next, so a listing has a single chain of timers, which
  // stops at 0.
  function planBump(listing: Listing, promotion: Promotion): void {
    if (!promotion.bumpsLeft) return;
    promotion.nextBumpAt = state.now() + DAY;
    later(state, DAY, () => {
      // The day's bump is used up even if the listing isn't active then, so pausing a listing
      // doesn't save bumps.
      promotion.bumpsLeft--;
      if (listing.status === 'active') relist(listing, state.now());
      planBump(listing, promotion);
    });
  }

  return {
    /** The products and the running promotion, for the listing's owner only. */
    infoFor(listing: Listing): Pick<ListingPaymentInfo, 'products' | 'status' | 'eligibility'> {
      // Also creates an empty record for a listing that was never promoted. Its zeros leave
      // `featuredUntil` and `autoBump` out of the answer.
      const { featuredUntil, bumpsLeft, nextBumpAt } = promotionOf(listing);
      return {
        products: PRODUCTS,
        ...(obstacleTo(listing) && { eligibility: { reason: obstacleTo(listing) } }),
        status: {
          featured: listing.featured,
          ...(featuredUntil > state.now() && { featuredUntil: iso(featuredUntil) }),
          ...(bumpsLeft && { autoBump: { remaining: bumpsLeft, next_at: iso(nextBumpAt) } }),
        },
      };
    },

    buy(me: Account, listing: Listing, body: Record<string, unknown>): StoredPayment {
      if (listing.sellerId !== me.id) refuse(403, 'يمكنك ترويج إعلاناتك فقط');
      const obstacle = obstacleTo(listing);
      if (obstacle) refuse(409, obstacle);
      const product = PRODUCTS.find(({ key }) => key === body.product);
      if (!product) return refuse(400, 'اختر باقة ترويج.');
      const newPayment = {
        title: product.title,
        ...withCoupon(state, me, product.amount, body.coupon),
        purpose: 'product',
        // `grant` checks the listing again when it runs, because time can pass between the
        // purchase and the payment.
        grant: () => grant(listing, product),
      };
      return state.payments.open(me.id, newPayment, body.method);
    },
  };
}

/**
 * Returns the reason why a listing can't be promoted, or undefined if it can. `infoFor` shows it
 * in advance, and `buy` refuses with the same text. The market is checked first, so a sold listing
 * elsewhere gets the reason about the market.
 */
function obstacleTo({ market, status }: Listing): string | undefined {
  if (market !== 'EG') return 'الترويج المدفوع غير متاح في هذا السوق بعد.';
  return status === 'active' ? undefined : 'يمكن ترويج الإعلانات النشطة فقط.';
}
