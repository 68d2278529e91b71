import { flag, list, maybe, number, or, record, table, text, type Read } from '@/lib/read';

import { readId } from '../id';

/** One of the options that a decision file compares. */
export type ExpertCandidate = Read<typeof readCandidate>;
const readCandidate = record({
  id: readId,
  title: text,
  /** "listing" or "manual". */
  source: text,
  listing: maybe(number),
  price: maybe(number),
  shipping: maybe(number),
  fees: maybe(number),
  currency: or(text, 'EGP'),
  /** The values as the user typed them, by the field's key. */
  values: table(text),
  note: or(text, ''),
});

/** A decision file: a member's private notes and checks before a decision, such as a purchase. */
export type ExpertRecord = Read<typeof readExpert>;
const readExpert = record({
  id: readId,
  owner: number,
  sector: text,
  title: text,
  currency: or(text, 'EGP'),
  budget: maybe(number),
  values: table(text),
  /** The completed checks, by their position in the list of checks. */
  checks: table(flag),
  stage: or(number, 0),
  note: or(text, ''),
  candidates: list(readCandidate),
  revision: number,
  history: list(record({ at: text, stage: number, note: or(text, '') })),
  updatedAt: or(text, ''),
});

/** The completed checks of a decision file, which its owner shares with another member until `expires`. */
export type ExpertShare = Read<typeof readShare>;
const readShare = record({
  id: readId,
  owner: number,
  recipient: number,
  /** The decision file's id. */
  record: readId,
  sector: text,
  title: text,
  checks: list(text),
  issued: text,
  expires: text,
});

export const expertFields = { expert: list(readExpert), expertShares: list(readShare) };
