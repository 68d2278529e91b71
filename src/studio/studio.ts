import { statusNames } from '@/core/statusNames';
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import type { StudioState } from '@/core/wire/studio/document';
import type { SessionUser } from '@/core/wire/user';
import { shared } from '@/kit/data/shared';
import type { LiveDocument } from '@/kit/data/useDocument';
import type { EditForm, OpenForm } from '@/kit/forms/FormOver';

export type SectionKey =
  | 'catalog'
  | 'cart'
  | 'orders'
  | 'inventory'
  | 'company'
  | 'stores'
  | 'insights'
  | 'growth'
  | 'membership';

/** What the sections of the studio share; each reads it with `useStudio`. */
export interface Studio extends Pick<
  LiveDocument<StudioState>,
  'act' | 'send' | 'newest' | 'busy' | 'busyWith'
> {
  state: StudioState;
  me: SessionUser;
  offers: ReadonlyMap<string, CatalogOffer>;
  /** What the catalogue shows; other sections lead there with their own. */
  filter: CatalogFilter;
  setFilter: (change: Partial<CatalogFilter>) => void;
  show: (section: SectionKey) => void;
  /** Opens a form over the studio; it closes once `save` has gone through. */
  open: OpenForm;
  /** The same over a part of the document that colleagues change, too. */
  edit: EditForm<StudioState>;
  /** Loads the document again. */
  reload: () => Promise<void>;
}

export interface CatalogFilter {
  search: string;
  product: string;
  company: string;
  country: string;
  condition: string;
}

export const [StudioContext, useStudio] = shared<Studio>();

/** What an offer is called; lists still name those that are gone. */
export const offerTitle = (offer: CatalogOffer | undefined): string =>
  offer ? fullTitle(offer) : 'عرض غير متاح';

/** With its size or colour, where it has one. */
export const fullTitle = ({ title, variant }: Pick<CatalogOffer, 'title' | 'variant'>): string =>
  [title, variant].filter(Boolean).join(' · ');

/** What goods are sold in. */
export const CONDITIONS = ['new', 'used', 'refurbished'].map((value) => ({
  value,
  label: statusNames[value]!,
}));
