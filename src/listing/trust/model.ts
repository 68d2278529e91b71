import { isProtectable } from '@/catalog/sellingOptions';
import type { CapabilityFlags } from '@/core/wire/capabilities';
import { DIGITAL_PURCHASES } from '@/shop/amounts';

export const WITH_PLANS = ['mobiles', 'electronics'];
const INSPECTED = ['cars', 'mobiles', 'electronics', 'fashion', 'books-hobbies'];

interface Viewer {
  mine: boolean;
  signedIn: boolean;
  flags: CapabilityFlags;
}

/** Which services around a listing its viewer is offered. */
export function servicesFor(
  { cat = '', sub = '', phone }: { cat?: string; sub?: string; phone?: string | null },
  { mine, signedIn, flags }: Viewer,
) {
  return {
    plans: signedIn && !mine && flags.protectionPlans === true && WITH_PLANS.includes(cat),
    inspection: Boolean(flags.partnerServices?.length) && INSPECTED.includes(cat),
    rental: cat === 'real-estate' && sub.endsWith('-rent'),
    maskedCall: !mine && flags.maskedCalls === true && Boolean(phone),
  };
}

/** What a listing's viewer may do with money: nothing, promote their own, or buy with protection. */
export function payAction(
  listing: Parameters<typeof isProtectable>[0],
  { mine, flags }: Pick<Viewer, 'mine' | 'flags'>,
): 'promote' | 'buy' | null {
  if (mine) return DIGITAL_PURCHASES && flags.promotions ? 'promote' : null;
  return flags.escrow && isProtectable(listing) ? 'buy' : null;
}
