import type { Id } from '@/core/wire/id';
import type { ShopOffer } from '@/core/wire/shop/offer';
import type { ShopProduct } from '@/core/wire/shop/product';

/** The state and actions that all sections of a product page share. */
export interface ProductPage {
  data: ShopProduct;
  /** The viewer's id; undefined for guests. */
  userId: number | undefined;
  /** Whether products can be bought in the app. */
  shopOpen: boolean;
  /** The slug of the governorate to deliver to; empty if none was chosen. */
  governorate: string;
  setGovernorate: (slug: string) => void;
  reviewSort: string;
  setReviewSort: (sort: string) => void;
  /** Runs the request of a button, shows its result, and loads the product again. */
  act: (key: Id, task: () => Promise<unknown>, successText?: string) => Promise<boolean>;
  busyWith: (key: Id) => boolean;
  reload: () => Promise<void>;
  /** Call this once something was added to the cart. */
  onAdded: () => void;
}

export const isOwn = ({ userId }: ProductPage, { own, seller }: ShopOffer): boolean =>
  own || seller === userId;

export const canBuy = (page: ProductPage, offer: ShopOffer): boolean =>
  page.shopOpen && !isOwn(page, offer) && offer.stock > 0;

/** The offer that the bar under the page buys; undefined if the product has several offers. */
export function offerInBar(page: ProductPage): ShopOffer | undefined {
  const [offer, secondOffer] = page.data.offers;
  return offer && !secondOffer && canBuy(page, offer) ? offer : undefined;
}
