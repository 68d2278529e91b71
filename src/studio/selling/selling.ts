import type { Id } from '@/core/wire/id';
import type { SellerDesk } from '@/core/wire/shop/sellerDesk';
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import type { StoreCommerceView } from '@/core/wire/studio/commerce';
import type { StudioCompany } from '@/core/wire/studio/companies';
import type { StudioState } from '@/core/wire/studio/document';
import { createSharedContext } from '@/kit/data/createSharedContext';
import type { EditForm, OpenForm } from '@/kit/forms/FormOver';

/** The chosen store, with the studio document from which it comes. */
export interface Store {
  state: StudioState;
  /** Undefined for the member's own account. */
  company: StudioCompany | undefined;
  /** Whether the member manages the store. Other staff only look after its goods. */
  runsStore: boolean;
  offers: readonly CatalogOffer[];
  rules: StoreCommerceView['rules'][number] | undefined;
}

/** The state and actions that all sections share. They read them with `useSelling`. */
export interface Selling extends Store {
  myId: number;
  /** The server's time, because the phone's clock may be wrong. */
  now: () => number;
  /** The questions and requests of shoppers; null until they are loaded. */
  desk: SellerDesk | null;
  busy: boolean;
  busyWith: (key: string) => boolean;
  /**
   * Changes the store's settings. `key` identifies the pressed button for `busyWith`. If `fields` is a
   * function, it gets the newest store.
   */
  change: (action: string, fields: object | ((store: Store) => object), key?: string) => void;
  /** Answers a shopper or changes a trade-in price, and then loads `desk` again. */
  answer: (action: string, fields: { id: Id; [field: string]: unknown }) => void;
  /** Like `change` and `answer`, but for forms: the promise rejects with the error. */
  send: (action: string, fields: object) => Promise<void>;
  sendAnswer: (action: string, fields: object) => Promise<void>;
  /** Opens a form over the page; it closes once `save` has gone through. */
  open: OpenForm;
  /** Like `open`, for settings that colleagues may change meanwhile. */
  edit: EditForm<Store>;
}

export const [SellingContext, useSelling] = createSharedContext<Selling>();
