import { asNumber, list, maybe, number, or, record, table, text, type Read } from '@/lib/read';

import { readId } from '../id';

const readQuote = record({
  lines: list(record({ label: text, quantity: number, unitPrice: number })),
  /** Minor units, as the lines' prices. */
  total: number,
  currency: or(text, 'EGP'),
  terms: or(text, ''),
  warranty: or(text, ''),
  expires: text,
});

/** A service between a client and the owner of a listing, from the request to the rating. */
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
  /** ISO times, for what has dates. */
  start: maybe(text),
  end: maybe(text),
  holdUntil: maybe(text),
  quote: maybe(readQuote),
  proof: or(text, ''),
  delivery: or(text, ''),
  history: list(record({ actor: number, at: text, note: or(text, '') })),
  /** Account to the revision it last read. */
  read: table(number),
  revision: number,
  reviewUntil: maybe(text),
  reviews: list(record({ author: number, stars: number, note: or(text, '') })),
  corrections: list(record({ ticket: readId })),
});

/** What the owner of a listing offers on it. */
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
  /** How many requests carry news. */
  unread: or(number, 0),
});

export const journeyFields = {
  journeys: or(readJourneys, {
    requests: [] as JourneyRequest[],
    settings: [] as JourneySettings[],
    unread: 0,
  }),
};
