import { statusNames } from '@/core/statusNames';
import type { CatalogOffer } from '@/core/wire/studio/catalogue';
import type { StudioState } from '@/core/wire/studio/document';
import type { SessionUser } from '@/core/wire/user';
import { createSharedContext } from '@/kit/data/createSharedContext';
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

/** The state and actions that all sections share. They read them with `useStudio`. */
export interface Studio extends Pick<
  LiveDocument<StudioState>,
  'act' | 'send' | 'newest' | 'busy' | 'busyWith'
> {
  state: StudioState;
  me: SessionUser;
  offers: ReadonlyMap<string, CatalogOffer>;
  /** The filter of the catalogue. Other sections set it before they open the catalogue. */
  filter: CatalogFilter;
  setFilter: (change: Partial<CatalogFilter>) => void;
  show: (section: SectionKey) => void;
  /** Opens a form over the studio; it closes once `save` has gone through. */
  open: OpenForm;
  /** Like `open`, for data that colleagues may change meanwhile. */
  edit: EditForm<StudioState>;
  reload: () => Promise<void>;
}

export interface CatalogFilter {
  search: string;
  productId: string;
  companyId: string;
  country: string;
  condition: string;
}

export const [StudioContext, useStudio] = createSharedContext<Studio>();

/** The title of an offer, or a note if the offer no longer exists. */
export const offerTitle = (offer: CatalogOffer | undefined): string =>
  offer ? fullTitle(offer) : 'عرض غير متاح';

/** The title with the variant, such as a size or colour. */
export const fullTitle = ({ title, variant }: Pick<CatalogOffer, 'title' | 'variant'>): string =>
  [title, variant].filter(Boolean).join(' · ');

export const CONDITIONS = ['new', 'used', 'refurbished'].map((value) => ({
  value,
  label: statusNames[value]!,
}));
