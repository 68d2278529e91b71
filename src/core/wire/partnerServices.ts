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

/** Reads a pair of a value and its label. */
const pair: Reader<[value: string, label: string]> = (row) => {
  const [value, label] = Array.isArray(row) ? row : [];
  return [text(value), text(label)];
};

/** A question that the customer answers when ordering a service. */
export type ServiceField = Read<typeof readField>;
const readField = record({
  key: text,
  label: text,
  /** "choice", "long", "number" or "date". Any other value means a single line of text. */
  type: or(text, ''),
  required: or(flag, false),
  options: list(pair),
  max: maybe(number),
});

/** A kind of inspection or verification that partners offer. */
export type PartnerServiceKind = Read<typeof readKind>;
const readKind = record({
  label: text,
  lead: or(text, ''),
  /** The badge that the listing gets after a good result. */
  badge: maybe(text),
  /** "required" if the service needs a listing. */
  listing: maybe(text),
  /** The categories of listings that the service is for. */
  vertical: list(text),
  fields: list(readField),
  /** Whether partners first make an offer with a price. */
  offers: or(flag, false),
  outcomes: list(pair),
  checks: list(pair),
});

export type ServiceOffer = Read<typeof readOffer>;
const readOffer = record({
  id: readId,
  /** In whole Egyptian pounds. */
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
  /** The result for each checked part: a key of `CHECK_STATES`. */
  checks: table(text),
  at: or(text, ''),
  /** "admin", or the name of the partner. */
  by: or(text, ''),
  /** The battery's health in percent. This and `odometer` are null if they weren't measured. */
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
  /** The answers to the service's questions, by key. */
  details: table(asText),
  offers: list(readOffer),
  result: orNull(readResult),
  outcomeLabel: or(text, ''),
  files: list(readPrivateFile),
});

const queueFields = { kinds: table(readKind), requests: list(readRequest) };

/** The requests that are assigned to a partner. */
export type PartnerQueue = Read<typeof readPartnerQueue>;
export const readPartnerQueue = record(queueFields);

export type PartnerServices = Read<typeof readPartnerServices>;
export const readPartnerServices = record({
  ...queueFields,
  /** Whether the user is a partner. */
  partner: or(flag, false),
  refurbStandard: list(record({ grade: text, label: text, rules: list(text) })),
});

/** The facts that a car's VIN contains. */
export const readVin = record({
  make: or(text, ''),
  country: or(text, ''),
  modelYears: list(number),
  checkDigit: or(text, ''),
  /** Further facts, by name. */
  online: maybe(table(asText)),
});

export const readImei = record({ tac: text, reportingBody: or(text, '') });
