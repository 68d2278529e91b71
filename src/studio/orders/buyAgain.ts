import type { CommerceOrder } from '@/core/wire/studio/orders';
import { moreOf } from '@/shop/cart';

import type { Studio } from '../studio';

/** Puts what is still sold back into the cart, on top of what it holds. */
export function buyAgain(
  { lines }: CommerceOrder,
  { offers, act, show }: Pick<Studio, 'offers' | 'act' | 'show'>,
): void {
  show('cart');
  // All at once: each new step would wipe away what the shop said to the one before.
  for (const { offer, quantity } of lines) {
    if (offers.has(offer)) void act('cart.set', moreOf(offer, quantity), { key: offer });
  }
}
