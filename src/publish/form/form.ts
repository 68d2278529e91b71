import type { SpecValues } from '@/catalog/specFields';
import type { MarketCode } from '@/locale/markets';
import type { PickedFile } from '@/platform/pickers/types';

import type { ContactMode, PhoneDisplay } from '../contact';
import { emptyOptions, type ListingOptions } from '../options';
import { emptyMarkets, itemMarket, type MarketsDraft } from '../visibility';

/** A listing while it is being written: all that the seller has typed and chosen, as it stands. */
export interface ListingForm {
  /** Index in `STEPS`. */
  step: number;
  /** Slugs; empty until chosen. */
  cat: string;
  sub: string;
  title: string;
  body: string;
  /** Where the item is. */
  country: MarketCode;
  markets: MarketsDraft;
  /** In Egypt: ids as texts. */
  gov: string;
  city: string;
  /** Anywhere else. */
  localCity: string;
  region: string;
  price: string;
  phone: string;
  negotiable: boolean;
  /** Spec values by field key, with the item's "_district" and "_street". */
  attrs: SpecValues;
  images: PickedFile[];
  /** Photos of an edited listing that stay: the server's paths. */
  kept: string[];
  options: ListingOptions;
  contactMode: ContactMode;
  phoneDisplay: PhoneDisplay;
}

export const emptyForm = (home: MarketCode, phone = ''): ListingForm => ({
  step: 0,
  cat: '',
  sub: '',
  title: '',
  body: '',
  country: home,
  markets: emptyMarkets(home),
  ...NO_PLACE,
  price: '',
  phone,
  negotiable: false,
  attrs: {},
  images: [],
  kept: [],
  options: emptyOptions(),
  contactMode: 'both',
  phoneDisplay: 'reveal',
});

const NO_PLACE = { gov: '', city: '', localCity: '', region: '' };

/** The form after something in it has changed, with all that follows from the change. */
export function changed(
  form: ListingForm,
  change: Partial<ListingForm>,
  home: MarketCode,
): ListingForm {
  const next = { ...form, ...change };
  if (next.cat !== form.cat) Object.assign(next, { sub: '', attrs: {} });

  next.country = itemMarket(next.markets, home);
  if (next.country !== form.country) Object.assign(next, NO_PLACE);
  else if (next.gov !== form.gov && change.city === undefined) next.city = '';

  if (next.options.free) next.price = '0';
  else if (form.options.free && next.price === '0') next.price = '';
  return next;
}
