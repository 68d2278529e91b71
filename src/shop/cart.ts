import { loadStudio, saveStudio, studio, type ActionClient } from '@/core/documents';
import { leavesOpen } from '@/core/keyedWrites';
import { serialForUser } from '@/core/token';
import type { StudioState } from '@/core/wire/studio/document';

const queue = serialForUser();

/** By offer: the quantity that was last asked for, where nobody knows whether that has worked. */
const unconfirmed = new Map<string, number>();

/** That many more of an offer than are in the cart. Pressed again after a lost reply, it adds once. */
export const addToCart = (offer: string, more = 1) =>
  queue(async () => {
    const state = await loadStudio();
    if (heldIn(state, offer) !== unconfirmed.get(offer)) {
      const line = moreOf(offer, more)(state);
      unconfirmed.set(offer, line.quantity);
      await saveStudio('cart.set', line).catch((failure) => {
        if (!leavesOpen(failure)) unconfirmed.delete(offer);
        throw failure;
      });
    }
    unconfirmed.delete(offer);
  });

/**
 * Adds everything that a shop sells as a set. `addToCart` mustn't run meanwhile: it sets the quantity of a
 * product, and would undo what the set has added since it read the cart.
 */
export const addSetToCart = (id: string) => queue(() => saveStudio('cart.look', { id }));

/** For the page with the cart: it loads once all that is being added has reached the server. */
export const studioWithCart: ActionClient<StudioState> = {
  ...studio,
  async load() {
    await queue(() => undefined);
    return loadStudio();
  },
};

/** The shopper sees what the cart holds, or has left the button: whatever they add from now on is new. */
export const cartSeen = (): void => unconfirmed.clear();

/** What "cart.set" is told for so many more of an offer, or fewer, than the cart holds by then. */
export const moreOf =
  (offer: string, more = 1) =>
  (newest: Newest) => ({ offer, quantity: Math.max(0, heldIn(newest, offer) + more) });

type Newest = Pick<StudioState, 'cart'> | null;

const heldIn = (newest: Newest, offer: string): number =>
  newest?.cart.find((line) => line.offer === offer)?.quantity ?? 0;
