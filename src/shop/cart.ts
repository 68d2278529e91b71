import { loadStudio, saveStudio } from '@/core/documents';
import { serial } from '@/lib/serial';

const queue = serial();

/** That many more of an offer than are in the cart, whatever was pressed just before. */
export const addToCart = (offer: string, more = 1) =>
  queue(async () => {
    const { cart } = await loadStudio();
    const held = cart.find((line) => line.offer === offer)?.quantity ?? 0;
    return saveStudio('cart.set', { offer, quantity: held + more });
  });
