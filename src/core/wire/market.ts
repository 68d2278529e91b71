import {
  flag,
  list,
  maybe,
  number,
  openRecord,
  or,
  record,
  table,
  text,
  type Read,
} from '@/lib/read';

import { readId } from './id';
import { readListing } from './listing';
import { readServerDraft } from './publishing';

/** What a member has on the marketplace beside listings: a store, a CV, whom they follow. */
export type MarketState = Read<typeof readMarket>;
export const readMarket = record({
  /** Whether recommendations follow what was saved. */
  personal: or(flag, false),
  recommendations: list(readListing),
  /** Those of kind "store" advertise the member's own. */
  campaigns: list(record({ id: readId, kind: or(text, ''), expires: or(text, '') })),
  /** Sellers, and whether the member hears of their new listings. */
  follows: list(record({ id: number, name: or(text, ''), alerts: or(flag, false) })),
  /** Goes back whole when its automatic reply is switched. */
  store: openRecord({
    name: or(text, ''),
    description: or(text, ''),
    /** Percent, for several of its items at once. */
    discount: or(number, 0),
    /** To answer whether something is still there. */
    reply: or(text, ''),
    autoReply: or(flag, false),
    plan: maybe(text),
    expires: maybe(text),
  }),
  cv: record({
    title: or(text, ''),
    experience: or(text, ''),
    skills: or(text, ''),
    contact: or(text, ''),
  }),
  catalog: list(readListing),
  applications: list(record({ id: readId, title: or(text, ''), status: or(text, '') })),
  /** Figures by their name. */
  analytics: table(number),
  drafts: list(readServerDraft),
});
