import type { UserSuggestion } from '@/core/wire/suggestion';
import { DAY } from '@/lib/durations';
import type { SuggestionContact } from '@/support/suggestions/model';

import type { Kept } from '../files';
import { notify } from '../notices';
import type { Listing, ListingStatus, State } from '../state';

/** Something that a member finds wrong. */
export interface Report {
  id: number;
  at: number;
  by: number;
  kind: 'listing' | 'user' | 'message';
  /** The listing, account or message. */
  about: number;
  reason: string;
  details: string;
  outcome: 'upheld' | 'dismissed' | null;
}

export interface Ticket {
  id: number;
  at: number;
  by: number;
  subject: string;
  body: string;
  attachments: string[];
  answer: string | null;
}

/** Something that was decided against a listing. */
export interface Decision {
  id: number;
  listing: Listing;
  reason: string;
  /** Until when its seller may object. */
  until: number;
  /** The objection. */
  appeal: Ticket | null;
  lifted: boolean;
  /** What the listing was before. */
  was: ListingStatus;
}

export interface Idea extends UserSuggestion {
  by: number;
  contact: SuggestionContact;
}

/** What people tell the staff; each list has its newest at the end. */
export interface SupportDesk {
  reports: Report[];
  tickets: Ticket[];
  decisions: Decision[];
  ideas: Idea[];
  /** Photos and films that came with tickets, by their address. */
  attachments: Map<string, Kept>;
}

export const supportDesk = (): SupportDesk => ({
  reports: [],
  tickets: [],
  decisions: [],
  ideas: [],
  attachments: new Map(),
});

/** Hides a listing from buyers; its seller learns why, and may object. */
export function takeDown(state: State, listing: Listing, reason: string): Decision {
  const decision: Decision = {
    id: state.nextId(),
    listing,
    reason,
    until: state.now() + 14 * DAY,
    appeal: null,
    lifted: false,
    was: listing.status,
  };
  // Its seller has taken down a deleted one already.
  if (listing.status !== 'deleted') listing.status = 'moderated';
  state.support.decisions.push(decision);
  return decision;
}

export function putBack(state: State, decision: Decision): void {
  const { listing, was } = decision;
  decision.lifted = true;
  if (was === 'sold' || was === 'expired') listing.status = was;
  else showAgain(state, listing);
}

/** Lets buyers see a listing again, unless something else keeps it from them. */
export function showAgain({ accounts, support }: State, listing: Listing): void {
  const refused = support.decisions.some((one) => one.listing === listing && !one.lifted);
  if (listing.status !== 'moderated' || refused) return;
  const suspended = accounts.get(listing.sellerId)?.suspended;
  if (suspended) suspended.listings.push(listing);
  else listing.status = 'active';
}

/** Word from the staff to a member; with priority 1 it stands among what asks for something. */
export function tellMember(
  state: State,
  account: number,
  title: string,
  body: string,
  route: string | null = null,
  priority = 1,
): void {
  notify(state, account, { title, body, route, kind: 'account', tab: 'tavrio', priority });
}
