import { flag, list, maybe, number, or, record, text, type Read } from '@/lib/read';

import { readId } from '../id';

/** A buyer's conversation with a store's staff. Amounts are in minor units, times are ISO strings. */
export type TeamThread = Read<typeof readTeamThread>;
const readTeamThread = record({
  id: readId,
  title: or(text, ''),
  company: maybe(text),
  seller: maybe(number),
  /** The id of the person who opened the conversation. */
  buyer: maybe(number),
  /** The id of the employee who answers. */
  assigned: maybe(number),
  deal: maybe(
    record({
      price: number,
      currency: or(text, 'EGP'),
      quantity: or(number, 1),
      delivery: or(text, ''),
      expires: or(text, ''),
      confirmed: list(number),
      /** Whether an order has used this price. The next order needs a new agreement. */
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

/** Reads only the conversations of the studio document. */
export const readTeamThreads = record({
  operations: or(record({ threads: list(readTeamThread) }), { threads: [] }),
});

/** A complaint about an order, with the decisions on it. */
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
  /** The special prices that sellers have agreed on with the member. */
  deals: list(record({ offer: text, price: number })),
  canReview: or(flag, false),
});
