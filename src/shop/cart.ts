import { loadStudio, saveStudio, studio, type ActionClient } from '@/core/documents';
import { isOutcomeUnknown } from '@/core/keyedWrites';
import { serialForUser } from '@/core/token';
import type { StudioState } from '@/core/wire/studio/document';

const queue = serialForUser();

/** The quantity last sent for each offer, until a reply shows whether the server saved it. */
const unconfirmed = new Map<string, number>();

/** Adds pieces of an offer to the cart. A second press after a lost reply doesn't add them again. */
export const addToCart = (offer: string, pieces = 1) =>
  queue(async () => {
    const state = await loadStudio();
    // The reply to the last press was lost, but the server has saved its quantity.
    const isAlreadyAdded = quantityIn(state, offer) === unconfirmed.get(offer);
    if (!isAlreadyAdded) {
      const line = cartSetFields(offer, pieces)(state);
      unconfirmed.set(offer, line.quantity);
      await saveStudio('cart.set', line).catch((failure) => {
        if (!isOutcomeUnknown(failure)) unconfirmed.delete(offer);
        throw failure;
      });
    }
    unconfirmed.delete(offer);
  });

/** Adds a set to the cart. Queued, because `addToCart` sends total quantities and could undo it. */
export const addSetToCart = (id: string) => queue(() => saveStudio('cart.look', { id }));

/** The `studio` client for the cart page: it loads once all additions have reached the server. */
export const studioWithCart: ActionClient<StudioState> = {
  ...studio,
  async load() {
    await queue(() => undefined);
    return loadStudio();
  },
};

/** Call this when the shopper sees the cart or leaves the page. Another press then adds more pieces. */
export const forgetUnconfirmed = (): void => unconfirmed.clear();

/** Makes the fields of "cart.set" for the newest cart: the quantity in it, plus these pieces. */
export const cartSetFields =
  (offer: string, pieces = 1) =>
  (state: StateWithCart) => ({ offer, quantity: Math.max(0, quantityIn(state, offer) + pieces) });

type StateWithCart = Pick<StudioState, 'cart'> | null;

const quantityIn = (state: StateWithCart, offer: string): number =>
  state?.cart.find((line) => line.offer === offer)?.quantity ?? 0;
