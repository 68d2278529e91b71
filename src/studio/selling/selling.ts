import type { Id } from '@/core/wire/id';
import type { SellerDesk } from '@/core/wire/shop/sellerDesk';
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import type { StoreCommerceView } from '@/core/wire/studio/commerce';
import type { StudioCompany } from '@/core/wire/studio/companies';
import type { StudioState } from '@/core/wire/studio/document';
import { shared } from '@/kit/data/shared';
import type { EditForm, OpenForm } from '@/kit/forms/FormOver';

/** The shops' settings, and what concerns the chosen store. */
export interface Store {
  state: StudioState;
  /** The chosen store's company; none for the member's own account. */
  company: StudioCompany | undefined;
  /** Whether the member runs the store; others of its people only look after the goods. */
  runsStore: boolean;
  /** The chosen store's. */
  offers: readonly CatalogOffer[];
  rules: StoreCommerceView['rules'][number] | undefined;
}

/** What the sections of the seller tools share; each reads it with `useSelling`. */
export interface Selling extends Store {
  /** The member's account. */
  me: number;
  /** The market's time, whatever the phone's clock says. */
  now: () => number;
  /** Null until it has been loaded. */
  desk: SellerDesk | null;
  busy: boolean;
  busyWith: (key: string) => boolean;
  /**
   * Changes the shops' settings. `key` marks the button that was pressed. Fields that hold what colleagues
   * change, too, are made of the store as it stands by then.
   */
  set: (action: string, fields: object | ((now: Store) => object), key?: string) => void;
  /** Answers a shopper; what the desk holds is then loaded again. */
  answer: (action: string, fields: { id: Id; [field: string]: unknown }) => void;
  /** The same two for a form, which waits, and shows what went wrong. */
  send: (action: string, fields: object) => Promise<void>;
  sendAnswer: (action: string, fields: object) => Promise<void>;
  /** Opens a form over the tools; it closes once `save` has gone through. */
  open: OpenForm;
  /** The same over settings that colleagues change, too. */
  edit: EditForm<Store>;
}

export const [SellingContext, useSelling] = shared<Selling>();
