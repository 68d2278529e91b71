/*
 * Checks that two additions started together don't overwrite each other's quantity.
 */
import { loadStudio } from '@/core/documents';
import { showHook } from '@/testing/showScreen';

import { addSetToCart, addToCart, studioWithCart } from './cart';

test('the cart holds both quantities after a product and a set with that product were added at the same time', async () => {
  await showHook(() => null, { as: 'buyer' });
  const set = (await loadStudio()).commerce!.looks[0]!;
  const { id: offer, quantity } = set.offers[0]!;
  void addToCart(offer);
  void addSetToCart(set.id);
  // This load queues behind both writes, so neither call above is awaited. The single piece adds 1
  // to the set's quantity.
  const { cart } = await studioWithCart.load();
  expect(cart.find((line) => line.offer === offer)?.quantity).toBe(1 + quantity);
});
