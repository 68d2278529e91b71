import type { ShopOffer } from '@/core/wire/shop/offer';
import { useSignedIn } from '@/kit/data/useSignedIn';

import { addToCart } from '../cart';
import type { ProductPage } from './page';

/** One more of an offer into the cart. */
export function useAddToCart({ act, busyWith, onCart }: ProductPage) {
  const need = useSignedIn();
  return {
    busy: (offer: ShopOffer) => busyWith(keyOf(offer)),
    add: (offer: ShopOffer) =>
      need(
        () =>
          void act(
            keyOf(offer),
            async () => {
              await addToCart(offer.id);
              onCart();
            },
            'أضيف إلى السلة.',
          ),
      ),
  };
}

const keyOf = ({ id }: ShopOffer) => `cart ${id}`;
