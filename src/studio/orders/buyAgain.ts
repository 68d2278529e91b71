import type { CommerceOrder } from '@/core/wire/studio/orders';
import { moreOf } from '@/shop/cart';

import type { Studio } from '../studio';

/** Puts what is still sold back into the cart, on top of what it holds. */
export async function buyAgain(
  { lines }: CommerceOrder,
  { offers, act, show }: Pick<Studio, 'offers' | 'act' | 'show'>,
): Promise<void> {
  show('cart');
  for (const { offer, quantity } of lines) {
    if (!offers.has(offer)) continue;
    await act('cart.set', moreOf(offer, quantity), { key: offer });
  }
}
