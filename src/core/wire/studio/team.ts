import { flag, list, maybe, number, or, record, text, type Read } from '@/lib/read';

import { readId } from '../id';

/** What a buyer and a store's staff say about an offer. Amounts are minor units, times ISO texts. */
export type TeamThread = Read<typeof readTeamThread>;
const readTeamThread = record({
  id: readId,
  title: or(text, ''),
  company: maybe(text),
  seller: maybe(number),
  /** Who opened it. */
  buyer: maybe(number),
  /** Who of the staff answers. */
  assigned: maybe(number),
  deal: maybe(
    record({
      price: number,
      currency: or(text, 'EGP'),
      quantity: or(number, 1),
      delivery: or(text, ''),
      expires: or(text, ''),
      confirmed: list(number),
      /** An order has been placed at this price: the next one needs a new deal. */
      ordered: maybe(flag),
    }),
  ),
  meeting: maybe(
    record({
      name: or(text, ''),
      address: or(text, ''),
      at: or(text, ''),
      confirmed: list(number),
    }),
  ),
  /** Oldest first. */
  messages: list(
    record({ id: maybe(readId), name: or(text, ''), body: or(text, ''), at: or(text, '') }),
  ),
});

/** The threads alone, of a whole document. */
export const readTeamThreads = record({
  operations: or(record({ threads: list(readTeamThread) }), { threads: [] }),
});

/** A complaint about an order, with its decisions. */
export type ReviewCase = Read<typeof readCase>;
const readCase = record({
  id: readId,
  /** "open", "review", "decided", "appeal" or "closed". */
  status: text,
  reason: or(text, ''),
  decision: or(text, ''),
  history: list(record({ at: or(text, ''), body: or(text, '') })),
  reporter: maybe(number),
});

export type Operations = Read<typeof readOperations>;
export const readOperations = record({
  threads: list(readTeamThread),
  cases: list(readCase),
  flags: list(record({ offer: text, title: or(text, ''), reason: or(text, '') })),
  checks: list(record({ id: readId, reference: or(text, ''), status: text })),
  referrals: list(record({ code: text })),
  rewards: list(record({ points: number })),
  /** Special prices for the member. */
  deals: list(record({ offer: text, price: number })),
  canReview: or(flag, false),
});
