import { readWhole } from '@/lib/digits';
import type { MarketCode } from '@/locale/markets';
import type { PickedFile } from '@/platform/pickers/types';

import type { ContactMode, PhoneDisplay } from '../contact';
import type { PublishDraft } from '../draftRecord';
import { emptyMarkets, itemMarket, type MarketsDraft } from '../marketsDraft';
import { emptyOptions, type ListingOptions } from '../options';
import { normalizeSpecValues } from '../specRules';
import type { VisibilityMode } from '../visibility';

/** Values of the spec fields as text, by field key. */
export type SpecTexts = Readonly<Record<string, string>>;

/** Everything that the seller has typed and chosen for a listing. */
export interface ListingForm {
  /** Index in `STEPS`. */
  step: number;
  /** The slugs of category and subcategory; empty until chosen. */
  cat: string;
  sub: string;
  title: string;
  body: string;
  /** The market in which the item is. */
  country: MarketCode;
  markets: MarketsDraft;
  /** The seller's own choice of markets, kept while their home market doesn't allow it. */
  chosenMarkets?: MarketsDraft;
  /** The ids of governorate and city as text; empty outside Egypt. */
  gov: string;
  city: string;
  /** The names of city and region; empty in Egypt. */
  localCity: string;
  region: string;
  price: string;
  phone: string;
  negotiable: boolean;
  /** Spec values by field key, with the item's "_district" and "_street". */
  attrs: SpecTexts;
  images: PickedFile[];
  /** Server paths of the photos that an edited listing keeps. */
  keptImages: string[];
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
  keptImages: [],
  options: emptyOptions(),
  contactMode: 'both',
  phoneDisplay: 'reveal',
});

const NO_PLACE = { gov: '', city: '', localCity: '', region: '' };

/** Applies a change to the form, and updates the fields that depend on it. */
export function withChange(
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

/** The price as a number: 0 if the field is empty, NaN if it can't be read. */
export const priceOf = ({ price }: Pick<ListingForm, 'price'>): number => readWhole(price) ?? 0;

/** Whether the user has entered anything worth saving. */
export const isBegun = ({ cat, title, images }: ListingForm): boolean =>
  Boolean(cat || title || images.length);

/**
 * Adapts the form when the user switches to another home market. The item's market and the markets that show
 * the listing stay the same. Switching back restores the original choice.
 */
export function forHomeMarket(form: ListingForm, home: MarketCode): ListingForm {
  if (!isBegun(form)) return emptyForm(home, form.phone);
  const { chosenMarkets, ...rest } = form;
  const choice = chosenMarkets ?? form.markets;
  if (isPossible(choice, form.country, home)) return { ...rest, markets: choice };
  return { ...rest, markets: adaptedChoice(choice, form, home), chosenMarkets: choice };
}

/** Whether a seller in this home market can make this choice for an item in `country`. */
function isPossible(choice: MarketsDraft, country: MarketCode, home: MarketCode): boolean {
  if (itemMarket(choice, home) !== country) return false;
  if (choice.mode === 'home') return true;
  const countries = choice.targets.map((target) => target.country);
  if (countries.includes(home)) return false;
  return country === home || countries.includes(country);
}

/** A choice that shows the listing in the same markets, as a seller in this home market would make it. */
function adaptedChoice(
  choice: MarketsDraft,
  { country, markets }: ListingForm,
  home: MarketCode,
): MarketsDraft {
  const allTargets = choice.mode === 'home' ? [] : [...choice.targets];
  if (!allTargets.some((target) => target.country === country)) {
    allTargets.unshift({ country, cities: [], custom: false, price: '' });
  }
  const targets = allTargets.filter((target) => target.country !== home);
  const isShownAtHome = targets.length < allTargets.length;

  let mode: VisibilityMode = 'home';
  if (targets.length) mode = isShownAtHome ? 'plus' : 'abroad';
  const fulfilment = markets.fulfilment || 'pickup';
  return { ...markets, mode, item: country, fulfilment, targets };
}

/** The fields of a new listing that the phone saves. */
export const draftOf = ({ keptImages: _keptImages, ...draft }: ListingForm): PublishDraft => draft;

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

/** The form for the next listing. Keeps place, contact and delivery, but not "free", auction or price drop. */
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
