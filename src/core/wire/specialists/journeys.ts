import { asNumber, list, maybe, number, or, record, table, text, type Read } from '@/lib/read';

import { readId } from '../id';

const readQuote = record({
  lines: list(record({ label: text, quantity: number, unitPrice: number })),
  /** In minor units, like `unitPrice`. */
  total: number,
  currency: or(text, 'EGP'),
  terms: or(text, ''),
  warranty: or(text, ''),
  expires: text,
});

/** A service that the owner of a listing provides for a client, from the request to the rating. */
export type JourneyRequest = Read<typeof readRequest>;
const readRequest = record({
  id: readId,
  title: text,
  kind: text,
  listing: number,
  provider: number,
  status: text,
  quantity: or(asNumber, 1),
  values: table(text),
  /** An ISO time, like `end`. Only for services with dates. */
  start: maybe(text),
  end: maybe(text),
  holdUntil: maybe(text),
  quote: maybe(readQuote),
  proof: or(text, ''),
  delivery: or(text, ''),
  history: list(record({ actor: number, at: text, note: or(text, '') })),
  /** The last revision that each person has read, by account id. */
  read: table(number),
  revision: number,
  reviewUntil: maybe(text),
  reviews: list(record({ author: number, stars: number, note: or(text, '') })),
  corrections: list(record({ ticket: readId })),
});

/** The services that the owner of a listing offers for it. */
export type JourneySettings = Read<typeof readSettings>;
const readSettings = record({
  listing: number,
  owner: number,
  enabled: list(text),
  capacity: or(asNumber, 1),
  terms: or(text, ''),
  blocks: list(record({ id: readId, start: text, end: text })),
  revision: number,
});

const readJourneys = record({
  requests: list(readRequest),
  settings: list(readSettings),
  /** The number of requests with unread changes. */
  unread: or(number, 0),
});

export const journeyFields = {
  journeys: or(readJourneys, {
    requests: [] as JourneyRequest[],
    settings: [] as JourneySettings[],
    unread: 0,
  }),
};
