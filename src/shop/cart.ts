import { loadStudio, saveStudio } from '@/core/documents';
import type { StudioState } from '@/core/wire/studio/document';
import { serial } from '@/lib/serial';

const queue = serial();

/** That many more of an offer than are in the cart, whatever was pressed just before. */
export const addToCart = (offer: string, more = 1) =>
  queue(async () => saveStudio('cart.set', moreOf(offer, more)(await loadStudio())));

/** What "cart.set" is told for so many more of an offer, or fewer, than the cart holds by then. */
export const moreOf =
  (offer: string, more = 1) =>
  (newest: Pick<StudioState, 'cart'> | null) => {
    const held = newest?.cart.find((line) => line.offer === offer)?.quantity ?? 0;
    return { offer, quantity: Math.max(0, held + more) };
  };
