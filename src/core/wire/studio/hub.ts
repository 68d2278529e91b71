import {
  asNumber,
  flag,
  list,
  maybe,
  number,
  openRecord,
  or,
  record,
  text,
  type Read,
} from '@/lib/read';

import { readId } from '../id';

/* Amounts are in minor units, such as cents. Times are ISO 8601 strings. */

export type QuoteRequest = Read<typeof readRequest>;
const readRequest = record({
  id: readId,
  owner: number,
  name: or(text, ''),
  title: or(text, ''),
  description: or(text, ''),
  quantity: or(asNumber, 1),
  budget: or(number, 0),
  currency: or(text, 'EGP'),
  /** Until when suppliers can send quotes. */
  deadline: or(text, ''),
  status: text,
});

export type SupplierQuote = Read<typeof readQuote>;
const readQuote = record({
  id: readId,
  request: readId,
  name: or(text, ''),
  total: number,
  days: or(asNumber, 0),
  details: or(text, ''),
  expires: or(text, ''),
  status: text,
  /** Whether the quote is the member's own. */
  mine: or(flag, false),
  stages: list(record({ title: or(text, ''), amount: number })),
});

export type MilestoneContract = Read<typeof readContract>;
const readContract = record({
  id: readId,
  request: readId,
  total: number,
  currency: or(text, 'EGP'),
  seller: number,
  buyer: number,
  stages: list(
    record({
      title: or(text, ''),
      amount: number,
      /** "pending", "submitted", "approved" or "disputed". */
      status: text,
      evidence: or(text, ''),
      note: or(text, ''),
    }),
  ),
});

export type HubAuction = Read<typeof readAuction>;
const readAuction = record({
  id: readId,
  title: or(text, ''),
  status: text,
  owner: number,
  winner: maybe(number),
  currency: or(text, 'EGP'),
  /** The starting price. */
  start: or(number, 0),
  increment: or(number, 0),
  ends: or(text, ''),
  /** The last bid is the highest. */
  bids: list(record({ amount: number, mine: or(flag, false) })),
});

/** A list of offers. The app sends back unknown fields unchanged. */
export type OfferCollection = Read<typeof readCollection>;
const readCollection = openRecord({ id: readId, name: or(text, ''), offers: list(text) });

export type HubTask = Read<typeof readTask>;
const readTask = record({
  id: readId,
  title: or(text, ''),
  due: or(text, ''),
  done: or(flag, false),
  archived: or(flag, false),
  remind: or(flag, true),
  /** Missing for a private task of the member. */
  company: maybe(text),
  assignee: maybe(number),
  canManage: or(flag, false),
  history: list(record({ action: text, at: or(text, '') })),
});

/** The tools for companies: tenders, contracts, auctions and tasks. */
export type HubState = Read<typeof readHub>;
export const readHub = record({
  requests: list(readRequest),
  quotes: list(readQuote),
  contracts: list(readContract),
  auctions: list(readAuction),
  collections: list(readCollection),
  /** The offers whose price and stock the member watches. */
  watches: list(record({ offer: text })),
  /** Oldest first. */
  notices: list(record({ id: readId, title: text, body: or(text, ''), read: or(flag, false) })),
  templates: list(record({ id: readId, title: or(text, ''), body: or(text, '') })),
  builds: list(record({ id: readId, name: or(text, ''), results: list(text) })),
  tasks: list(readTask),
  archivedTasks: list(readTask),
});
