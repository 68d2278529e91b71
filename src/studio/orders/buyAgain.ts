import type { CommerceOrder } from '@/core/wire/studio/orders';
import { cartSetFields } from '@/shop/cart';

import type { Studio } from '../studio';

/** Adds the goods of an order to the cart again, as far as they are still sold. */
export function buyAgain(
  { lines }: CommerceOrder,
  { offers, act, show }: Pick<Studio, 'offers' | 'act' | 'show'>,
): void {
  show('cart');
  // All actions start at once, because an action that starts later would clear the error of an earlier one.
  for (const { offer, quantity } of lines) {
    if (offers.has(offer)) void act('cart.set', cartSetFields(offer, quantity), { key: offer });
  }
}
