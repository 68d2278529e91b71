import {
  asNumber,
  asText,
  flag,
  list,
  maybe,
  number,
  or,
  orNull,
  record,
  table,
  text,
  type Read,
  type Reader,
} from '@/lib/read';

import { readId } from './id';
import { readPrivateFile } from './privateFiles';

/** A value and what it is called. */
const pair: Reader<[value: string, label: string]> = (row) => {
  const [value, label] = Array.isArray(row) ? row : [];
  return [text(value), text(label)];
};

/** One question of a request's form. */
export type ServiceField = Read<typeof readField>;
const readField = record({
  key: text,
  label: text,
  /** "choice", "long", "number" or "date"; anything else is one line. */
  type: or(text, ''),
  required: or(flag, false),
  options: list(pair),
  max: maybe(number),
});

/** What partners inspect or verify. */
export type PartnerServiceKind = Read<typeof readKind>;
const readKind = record({
  label: text,
  lead: or(text, ''),
  /** What a listing may show after a good result. */
  badge: maybe(text),
  /** "required" when it is only done for a listing. */
  listing: maybe(text),
  /** Categories. */
  vertical: list(text),
  fields: list(readField),
  /** A partner names the price first. */
  offers: or(flag, false),
  outcomes: list(pair),
  checks: list(pair),
});

export type ServiceOffer = Read<typeof readOffer>;
const readOffer = record({
  id: readId,
  /** Whole pounds. */
  amount: or(asNumber, 0),
  note: or(text, ''),
  partner: maybe(text),
  /** "open", "accepted" or "declined". */
  status: or(text, ''),
});

export type ServiceResult = Read<typeof readResult>;
const readResult = record({
  outcome: or(text, ''),
  summary: or(text, ''),
  /** What was looked at, and a key of `CHECK_STATES`. */
  checks: table(text),
  at: or(text, ''),
  /** "admin", or the partner. */
  by: or(text, ''),
  /** Percent; null when nobody measured it, as for the kilometres. */
  battery: orNull(asNumber),
  odometer: orNull(asNumber),
  reportNo: or(text, ''),
});

export type PartnerServiceRequest = Read<typeof readRequest>;
const readRequest = record({
  id: readId,
  kind: text,
  label: or(text, ''),
  status: text,
  statusLabel: or(text, ''),
  listing_title: maybe(text),
  partner: maybe(text),
  /** By the key of the question. */
  details: table(asText),
  offers: list(readOffer),
  result: orNull(readResult),
  outcomeLabel: or(text, ''),
  files: list(readPrivateFile),
});

const queue = { kinds: table(readKind), requests: list(readRequest) };

/** What a partner has to do. */
export type PartnerQueue = Read<typeof readPartnerQueue>;
export const readPartnerQueue = record(queue);

export type PartnerServices = Read<typeof readPartnerServices>;
export const readPartnerServices = record({
  ...queue,
  /** The reader of this is one. */
  partner: or(flag, false),
  refurbStandard: list(record({ grade: text, label: text, rules: list(text) })),
});

/** What a car's number tells. */
export const readVin = record({
  make: or(text, ''),
  country: or(text, ''),
  modelYears: list(number),
  checkDigit: or(text, ''),
  online: maybe(table(readId)),
});

export const readImei = record({ tac: text, reportingBody: or(text, '') });
