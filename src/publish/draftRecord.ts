/*
 * Defines what a stored draft of a new listing may look like and derives the PublishDraft type
 * from the same reader, so the check and the type can't drift apart. Choices such as markets,
 * delivery and contact modes come from the lists that the form itself uses. drafts.ts passes
 * parsed JSON through readDraft and treats a failure as no draft.
 */
import { FULFILMENTS, WORKPLACES } from '@/classifieds/markets';
import { DELIVERY_KEYS } from '@/classifieds/sellingOptions';
import {
  either,
  flag,
  list,
  listOrThrow,
  maybe,
  number,
  oneOf,
  or,
  orNull,
  record,
  table,
  text,
  type Read,
} from '@/lib/read';
import { MARKETS } from '@/locale/markets';

import { CONTACT_MODES, PHONE_DISPLAYS } from './contact';
import { VIS_MODES } from './visibility';

const market = oneOf(...MARKETS);
/**
 * Amounts may be text or a number; the fallback is empty text.
 */
const amount = or(either(text, number), '');

const readMarkets = record({
  mode: oneOf(...VIS_MODES),
  item: market,
  fulfilment: or(oneOf(...FULFILMENTS.map(({ value }) => value)), ''),
  workplace: maybe(oneOf(...WORKPLACES.map(({ value }) => value))),
  residency: list(market),
  confirmed: or(flag, false),
  targets: listOrThrow(
    record({
      country: market,
      cities: list(text),
      custom: or(flag, false),
      price: or(text, ''),
    }),
  ),
});

/**
 * An auction or price drop may be missing as a whole, apart from the amounts inside it.
 */
const readOptions = record({
  swap: or(flag, false),
  free: or(flag, false),
  delivery: list(oneOf(...DELIVERY_KEYS)),
  auction: maybe(
    record({ increment: amount, hours: amount, reserve: maybe(either(text, number)) }),
  ),
  priceDrop: maybe(record({ pct: amount, days: amount, floor: amount })),
});

/** A new listing as the phone saves it. Older versions of the app saved fewer fields. */
export type PublishDraft = Read<typeof readDraft>;
/**
 * A field added here needs `maybe` or a fallback, or drafts saved before it existed would be lost.
 * The title has neither, so a draft without one is refused.
 */
export const readDraft = record({
  country: maybe(market),
  markets: maybe(readMarkets),
  chosenMarkets: maybe(readMarkets),
  localCity: or(text, ''),
  region: or(text, ''),
  cat: or(text, ''),
  sub: or(text, ''),
  title: text,
  body: or(text, ''),
  gov: or(text, ''),
  city: or(text, ''),
  price: or(text, ''),
  phone: maybe(text),
  negotiable: or(flag, false),
  attrs: table(text),
  images: listOrThrow(
    record({
      uri: text,
      name: orNull(text),
      size: or(number, 0),
      type: orNull(text),
    }),
  ),
  step: or(number, 0),
  options: maybe(readOptions),
  contactMode: maybe(oneOf(...CONTACT_MODES.map(({ value }) => value))),
  phoneDisplay: maybe(oneOf(...PHONE_DISPLAYS.map(({ value }) => value))),
});
