import type { Id } from '@/core/wire/id';
import type { ShopOffer } from '@/core/wire/shop/offer';
import type { ShopProduct } from '@/core/wire/shop/product';

/** What the parts of a product's page share. */
export interface ProductPage {
  data: ShopProduct;
  /** The viewer's account; missing for guests. */
  user: number | undefined;
  /** The shop is open in this market. */
  buying: boolean;
  /** Where it should be delivered, as chosen on the page: a slug, or the empty text. */
  governorate: string;
  setGovernorate: (slug: string) => void;
  /** Of the reviews. */
  order: string;
  setOrder: (order: string) => void;
  /** Does what a button asks for, shows how it went, and loads the product again. */
  act: (key: Id, task: () => Promise<unknown>, done?: string) => Promise<boolean>;
  busyWith: (key: Id) => boolean;
  reload: () => Promise<void>;
  /** Something went into the cart. */
  onCart: () => void;
}

export const isOwn = ({ user }: ProductPage, { own, seller }: ShopOffer): boolean =>
  own || seller === user;

export const canBuy = (page: ProductPage, offer: ShopOffer): boolean =>
  page.buying && !isOwn(page, offer) && offer.stock > 0;

/** The one that the bar under the page buys: only where there is no other to take it for. */
export function offerInBar(page: ProductPage): ShopOffer | undefined {
  const [offer, other] = page.data.offers;
  return offer && !other && canBuy(page, offer) ? offer : undefined;
}
