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

/** A member's store, CV and followed sellers, with recommendations and figures. */
export type MarketState = Read<typeof readMarket>;
export const readMarket = record({
  /** Whether the recommendations are based on the listings that the member has saved. */
  personal: or(flag, false),
  recommendations: list(readListing),
  /** Paid campaigns. Those with the kind "store" advertise the member's store. */
  campaigns: list(record({ id: readId, kind: or(text, ''), expires: or(text, '') })),
  /** The followed sellers, and whether the member is notified of their new listings. */
  follows: list(record({ id: number, name: or(text, ''), alerts: or(flag, false) })),
  /** The app sends the whole record back when the member switches the automatic reply on or off. */
  store: openRecord({
    name: or(text, ''),
    description: or(text, ''),
    /** The discount for buying several items, in percent. */
    discount: or(number, 0),
    /** The automatic reply to buyers who ask whether an item is still available. */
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
  /** Figures by name, such as "views". */
  analytics: table(number),
  drafts: list(readServerDraft),
});
