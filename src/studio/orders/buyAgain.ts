import type { StudioState } from '@/core/wire/studio/document';
import type { CommerceOrder } from '@/core/wire/studio/orders';

import type { Studio } from '../studio';

/** Puts what is still sold back into the cart, on top of what it holds. */
export async function buyAgain(
  { lines }: CommerceOrder,
  { offers, act, show }: Pick<Studio, 'offers' | 'act' | 'show'>,
): Promise<void> {
  show('cart');
  for (const { offer, quantity } of lines) {
    if (!offers.has(offer)) continue;
    await act(
      'cart.set',
      (newest: StudioState | null) => ({
        offer,
        quantity: (newest?.cart.find((line) => line.offer === offer)?.quantity ?? 0) + quantity,
      }),
      { key: offer },
    );
  }
}
