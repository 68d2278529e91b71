import { readWhole } from '@/lib/digits';
import type { MarketCode } from '@/locale/markets';
import type { PickedFile } from '@/platform/pickers/types';

import type { ContactMode, PhoneDisplay } from '../contact';
import type { PublishDraft } from '../draftRecord';
import { emptyMarkets, itemMarket, type MarketsDraft } from '../marketsDraft';
import { emptyOptions, type ListingOptions } from '../options';
import { normalizeSpecValues } from '../specRules';

/** Spec values as they are typed and chosen, by field key. */
export type SpecTexts = Readonly<Record<string, string>>;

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
  /** Those that the seller chose, while they are in a market where these can't hold. */
  chosenMarkets?: MarketsDraft;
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
  attrs: SpecTexts;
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
  if (!sameCountries(next.markets, form.markets)) delete next.chosenMarkets;

  next.country = itemMarket(next.markets, home);
  if (next.country !== form.country) Object.assign(next, NO_PLACE);
  else if (next.gov !== form.gov && change.city === undefined) next.city = '';

  if (next.options.free) next.price = '0';
  else if (form.options.free && next.price === '0') next.price = '';
  return next;
}

const sameCountries = (a: MarketsDraft, b: MarketsDraft) =>
  a.mode === b.mode && a.item === b.item && a.targets === b.targets;

/** 0 while there is none; NaN for what is no price. */
export const priceOf = ({ price }: Pick<ListingForm, 'price'>): number => readWhole(price) ?? 0;

/** Whether there is anything in it that somebody would miss. */
export const isBegun = ({ cat, title, images }: ListingForm): boolean =>
  Boolean(cat || title || images.length);

/**
 * The form for a seller who has chosen another market since. The item stays where it is, and shows in
 * the same countries; back in the first market, all is as it was chosen there.
 */
export function forHomeMarket(form: ListingForm, home: MarketCode): ListingForm {
  if (!isBegun(form)) return emptyForm(home, form.phone);
  const { chosenMarkets: chosen = form.markets, ...rest } = form;
  return fits(chosen, form.country, home)
    ? { ...rest, markets: chosen }
    : {
        ...rest,
        markets: { ...form.markets, ...seenFrom(home, form, chosen) },
        chosenMarkets: chosen,
      };
}

function fits(markets: MarketsDraft, country: MarketCode, home: MarketCode): boolean {
  const targets = markets.targets.map((target) => target.country);
  const possible = country === home || targets.includes(country);
  if (itemMarket(markets, home) !== country) return false;
  return markets.mode === 'home' || (possible && !targets.includes(home));
}

function seenFrom(
  home: MarketCode,
  { country, markets }: ListingForm,
  { mode, targets: chosen }: MarketsDraft,
): Partial<MarketsDraft> {
  const shown = mode === 'home' ? [] : [...chosen];
  if (!shown.some((target) => target.country === country)) {
    shown.unshift({ country, cities: [], custom: false, price: '' });
  }
  const targets = shown.filter((target) => target.country !== home);
  return {
    mode: !targets.length ? 'home' : targets.length < shown.length ? 'plus' : 'abroad',
    item: country,
    fulfilment: markets.fulfilment || 'pickup',
    targets,
  };
}

/** What the phone keeps of a new listing. */
export const draftOf = ({ kept: _kept, ...draft }: ListingForm): PublishDraft => draft;

export function formOfDraft(draft: PublishDraft, home: MarketCode, phone: string): ListingForm {
  const form = {
    ...emptyForm(home, phone),
    ...draft,
    attrs: normalizeSpecValues(draft.attrs),
    step: Math.min(Math.max(Math.trunc(draft.step), 0), LAST_STEP),
  };
  return forHomeMarket(form, home);
}

const LAST_STEP = 4;

/**
 * The next listing of the same seller: most things stand in the same place. Nothing else is given away,
 * auctioned or lowered in price before its seller says so.
 */
export function anotherForm(form: ListingForm, home: MarketCode): ListingForm {
  const { gov, city, localCity, region, phone, negotiable, options } = form;
  const { contactMode, phoneDisplay } = form;
  const place = form.country === home ? { gov, city, localCity, region } : NO_PLACE;
  return {
    ...emptyForm(home, phone),
    ...place,
    negotiable,
    options: { ...emptyOptions(), delivery: options.delivery, swap: options.swap },
    contactMode,
    phoneDisplay,
  };
}
