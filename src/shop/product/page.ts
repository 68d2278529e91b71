import type { ShopProduct } from '@/core/wire/shop/product';

/** What the parts of a product's page share. */
export interface ProductPage {
  data: ShopProduct;
  /** The viewer's account; missing for guests. */
  user: number | undefined;
  /** Where it should be delivered, as chosen on the page. */
  governorate: string;
  /** Does what a button asks for, shows how it went, and loads the product again. */
  act: (key: string, task: () => Promise<unknown>, done?: string) => Promise<boolean>;
  busyWith: (key: string) => boolean;
  reload: () => Promise<void>;
  /** Something went into the cart. */
  onCart: () => void;
}
