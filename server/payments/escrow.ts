/*
 * Decides whether a listing can be bought with held money, at what price, and opens the payment
 * for it. `quote` does the checking and pricing; `buy` runs it once before opening the payment and
 * again in `grant`, since time can pass before the money arrives. `buy` records no deal itself:
 * that happens in `grant`, through `deals.hold`. Amounts are in minor units.
 */
import { canBuyNow, NO_DELIVERY } from '@/classifieds/sellingOptions';
import type { ListingPaymentInfo } from '@/core/wire/payments';
import { hasKey } from '@/lib/collections';
import { regions } from '@/locale/markets';
import { normalizePhone, validPhone } from '@/locale/phones';

import { sectionOf } from '../categories';
import { agreedPrice, isReservedForOther } from '../chat/offers';
import { refuse, text } from '../http';
import { listingOr404 } from '../listing/listings';
import { isVerifiedBusiness } from '../records';
import { hasBlocked, type Account, type Listing, type State } from '../state';
import {
  DELIVERIES,
  isOpen,
  objectionDays,
  RETURN_DAYS,
  type ProtectedDeals,
  type Terms,
} from './deals';
import type { StoredPayment } from './ledger';

export const INSTALLMENTS = [
  { key: '3', label: '3 أشهر' },
  { key: '6', label: '6 أشهر' },
  { key: '12', label: '12 شهرًا' },
];

/** 1,000 pounds. Shop orders below that can't be paid in instalments. */
export const MIN_INSTALLMENT_TOTAL = 100_000;

/**
 * In minor units, so 65 pounds. It is quoted for every listing but charged only for delivery by
 * courier.
 */
const SHIP_FEE = 6500;

type Quote = Exclude<NonNullable<ListingPaymentInfo['escrow']>, { error: string }>;

/** Purchases whose money is held until the buyer has the goods. */
export function escrow(state: State, deals: ProtectedDeals) {
  // Returns problems as a value instead of throwing, so that `grant` can test for them. A guest
  // passes null and matches no seller or deal.
  function quote(listing: Listing, buyer: Account | null): Quote | { error: string } {
    const { sellerId, title, sub, market, status } = listing;
    if (sellerId === buyer?.id) return { error: 'لا يمكنك الشراء من نفسك.' };
    // This compares objects, not ids, so `listing` must be the very object that the deal holds.
    // The check precedes the one on status, so a buyer who already has the deal is pointed to it.
    const deal = [...state.deals.values()].find((deal) => deal.listing === listing && isOpen(deal));
    if (deal) {
      const isBuyer = deal.buyer === buyer?.id;
      return { error: isBuyer ? 'اشتريته بالفعل. تابعه من «صفقاتي المحمية».' : 'حجزه مشترٍ آخر.' };
    }
    if (status !== 'active' || isReservedForOther(listing, buyer?.id)) {
      return { error: 'لم يعد هذا المنتج متاحًا للطلب.' };
    }
    const cat_slug = sectionOf(sub).cat.slug;
    const agreed_price = agreedPrice(listing, buyer?.id);
    // Only Egyptian pounds can be held, and only for goods that are delivered.
    const canHold = regions[market].currency === 'EGP' && !NO_DELIVERY.includes(cat_slug);
    if (!canHold || !canBuyNow({ ...listing, cat_slug, agreed_price })) {
      return { error: 'اتفق مع البائع مباشرة وعاين قبل أي دفع.' };
    }
    // Listing prices are in whole pounds. A price of 250 becomes 25,000, with a fee of 500.
    const price = (agreed_price ?? listing.price) * 100;
    const seller = state.accounts.get(sellerId);
    const guarantee = seller !== undefined && isVerifiedBusiness(seller);
    return {
      title,
      price,
      fee: Math.round(price * 0.02),
      shipFee: SHIP_FEE,
      agreed: price < listing.price * 100,
      autoReleaseDays: objectionDays(guarantee),
      guarantee,
      returnDays: guarantee ? RETURN_DAYS : 0,
    };
  }

  return {
    quote,

    buy(me: Account, body: Record<string, unknown>): StoredPayment {
      const listing = listingOr404(state, body.listing);
      const escrowQuote = quote(listing, me);
      if ('error' in escrowQuote) return refuse(409, escrowQuote.error);
      if (hasBlocked(state, listing.sellerId, me.id)) {
        refuse(403, 'لا يمكن الشراء من هذا المعلن.');
      }
      const { delivery, method, installment } = body;
      const deliveries = escrowQuote.guarantee ? ['seller'] : ['meetup', 'courier'];
      if (!hasKey(DELIVERIES, delivery) || !deliveries.includes(delivery)) {
        return refuse(400, 'اختر طريقة الاستلام.');
      }
      if (method === 'installments' && !INSTALLMENTS.some(({ key }) => key === installment)) {
        refuse(400, 'اختر خطة التقسيط.');
      }
      // For a meetup the address and phone aren't read, so leaving them out is no error.
      const address = delivery === 'meetup' ? '' : deliveryAddress(body);
      const terms: Terms = {
        id: crypto.randomUUID(),
        listing,
        buyer: me.id,
        price: escrowQuote.price,
        delivery,
        to: address,
        guarantee: escrowQuote.guarantee,
      };
      // Copied now, because `grant` compares it with the listing's later value to detect a new
      // publication.
      const { backSince } = listing;
      // With a price of 25,000 and a fee of 500, a courier order costs 32,000 and a meetup 25,500.
      const amount =
        escrowQuote.price + escrowQuote.fee + (delivery === 'courier' ? escrowQuote.shipFee : 0);
      const newPayment = {
        title: listing.title,
        amount,
        purpose: 'escrow',
        // Returning false makes the ledger mark the payment as refunded. The second quote is only
        // a check: the price stays the one in `terms`.
        grant(payment: StoredPayment) {
          // Somebody else has bought the listing meanwhile, or it was sold and published again.
          if ('error' in quote(listing, me) || listing.backSince !== backSince) return false;
          deals.hold(terms, payment);
          return true;
        },
      };
      // A payment from the wallet settles inside this call, so `grant` has then already run.
      return state.payments.open(me.id, newPayment, method);
    },
  };
}

function deliveryAddress(body: Record<string, unknown>): string {
  const address = text(body.address);
  const phone = normalizePhone(body.phone);
  if (address.length < 8) refuse(400, 'اكتب عنوان التسليم بالتفصيل.');
  if (!validPhone(phone)) refuse(400, 'راجع رقم الهاتف.');
  return `${phone} · ${address}`;
}
