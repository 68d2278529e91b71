import { loadStudio } from '@/core/documents';
import { showHook } from '@/testing/showScreen';

import { addSetToCart, addToCart, studioWithCart } from './cart';

test('a product and a set with the same product are added at once: the cart holds both when it opens', async () => {
  await showHook(() => null, { as: 'buyer' });
  const set = (await loadStudio()).commerce!.looks[0]!;
  const { id: offer, quantity } = set.offers[0]!;
  void addToCart(offer);
  void addSetToCart(set.id);
  const { cart } = await studioWithCart.load();
  expect(cart.find((line) => line.offer === offer)?.quantity).toBe(1 + quantity);
});
