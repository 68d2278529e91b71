import { loadStudio, saveStudio, studio, type ActionClient } from '@/core/documents';
import { isOutcomeUnknown } from '@/core/keyedWrites';
import { serialForUser } from '@/core/token';
import type { StudioState } from '@/core/wire/studio/document';

const queue = serialForUser();

/** The quantity last sent for each offer, until a reply shows whether the server saved it. */
const sentQuantities = new Map<string, number>();

/** Adds pieces of an offer to the cart. A second press after a lost reply doesn't add them again. */
export const addToCart = (offerId: string, pieces = 1) =>
  queue(async () => {
    const state = await loadStudio();
    // The reply to the last press was lost, but the server has saved its quantity.
    const isAlreadyAdded = quantityIn(state, offerId) === sentQuantities.get(offerId);
    if (!isAlreadyAdded) {
      const line = cartSetFields(offerId, pieces)(state);
      sentQuantities.set(offerId, line.quantity);
      await saveStudio('cart.set', line).catch((failure) => {
        if (!isOutcomeUnknown(failure)) sentQuantities.delete(offerId);
        throw failure;
      });
    }
    sentQuantities.delete(offerId);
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
export const forgetUnconfirmed = (): void => sentQuantities.clear();

/** Makes the fields of "cart.set" for the newest cart: the quantity in it, plus these pieces. */
export const cartSetFields =
  (offerId: string, pieces = 1) =>
  (state: StateWithCart) => ({
    offer: offerId,
    quantity: Math.max(0, quantityIn(state, offerId) + pieces),
  });

type StateWithCart = Pick<StudioState, 'cart'> | null;

const quantityIn = (state: StateWithCart, offerId: string): number =>
  state?.cart.find((line) => line.offer === offerId)?.quantity ?? 0;
