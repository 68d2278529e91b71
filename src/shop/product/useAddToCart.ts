/*
 * Gives the buttons of an offer a way to add it to the cart after sign-in, and to tell whether
 * that is still running.
 */
import type { ShopOffer } from '@/core/wire/shop/offer';
import { useSignInFirst } from '@/kit/data/useSignInFirst';

import { addToCart } from '../cart';
import type { ProductPage } from './productPage';

export function useAddToCart({ act, busyWith, onAdded }: ProductPage) {
  const signInFirst = useSignInFirst();
  return {
    isAdding: (offer: ShopOffer) => busyWith(keyOf(offer)),
    add: (offer: ShopOffer) =>
      signInFirst(
        () =>
          void act(
            keyOf(offer),
            async () => {
              // If this fails, `onAdded` is not called and the page shows no cart link for it.
              await addToCart(offer.id);
              onAdded();
            },
            'أضيف إلى السلة.',
          ),
      ),
  };
}

/**
 * The prefix keeps these keys apart from the bare ids used for questions and reviews: offer 12
 * becomes `cart 12`.
 */
const keyOf = ({ id }: ShopOffer) => `cart ${id}`;
