import { NOT_SOLD_IN_APP } from '@/classifieds/sellingOptions';
import type { CapabilityFlags } from '@/core/wire/capabilities';
import type { ListingRecord } from '@/core/wire/listing';
import { DIGITAL_PURCHASES } from '@/shop/amounts';

export const CATEGORIES_WITH_PLANS = ['mobiles', 'electronics'];
const INSPECTED_CATEGORIES = ['cars', 'mobiles', 'electronics', 'fashion', 'books-hobbies'];

interface Viewer {
  mine: boolean;
  signedIn: boolean;
  flags: CapabilityFlags;
}

/** The services that a viewer of the listing is offered. */
export function servicesFor(
  { cat = '', sub = '', phone }: { cat?: string; sub?: string; phone?: string | null },
  { mine, signedIn, flags }: Viewer,
) {
  return {
    plans:
      signedIn && !mine && flags.protectionPlans === true && CATEGORIES_WITH_PLANS.includes(cat),
    inspection: Boolean(flags.partnerServices?.length) && INSPECTED_CATEGORIES.includes(cat),
    rental: cat === 'real-estate' && sub.endsWith('-rent'),
    maskedCall: !mine && flags.maskedCalls === true && Boolean(phone),
  };
}

/** Whether the viewer may promote their own listing, buy with protection, or neither. */
export function payAction(
  { status, cat_slug = '' }: Pick<ListingRecord, 'status' | 'cat_slug'>,
  { mine, flags }: Pick<Viewer, 'mine' | 'flags'>,
): 'promote' | 'buy' | null {
  if (mine) return DIGITAL_PURCHASES && flags.promotions ? 'promote' : null;
  if (!DIGITAL_PURCHASES && cat_slug === 'digital-products') return null;
  // Only a first check: the payments service then decides whether the listing can be bought with protection.
  return flags.escrow && status === 'active' && !NOT_SOLD_IN_APP.includes(cat_slug) ? 'buy' : null;
}
