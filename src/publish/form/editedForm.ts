import type { CatalogMeta } from '@/core/wire/catalog';
import type { ListingDetail } from '@/core/wire/listing';
import { marketOf } from '@/locale/markets';

import { emptyForm, type ListingForm } from './form';
import type { FormSetting } from './setting';

/** An existing listing as a form, and what it held. `phone`: the seller's, where it has none. */
export function editedForm(
  listing: ListingDetail,
  _meta: CatalogMeta,
  phone: string,
): { form: ListingForm } & Required<Pick<FormSetting, 'home' | 'edited'>> {
  const home = marketOf(listing.attrs?._from);
  return {
    form: { ...emptyForm(home, phone), step: 1 },
    home,
    edited: { id: listing.id, sub: '', attrs: {} },
  };
}
