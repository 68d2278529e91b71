import type { UserSuggestion } from '@/core/wire/suggestion';
import { DAY } from '@/lib/durations';
import type { SuggestionContact } from '@/support/suggestions/model';

import type { StoredFile } from '../files';
import { notify } from '../notices';
import type { Listing, ListingStatus, State } from '../state';

/** A member's report about a listing, an account or a message. */
export interface Report {
  id: number;
  at: number;
  by: number;
  kind: 'listing' | 'user' | 'message';
  /** The id of the listing, account or message. */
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

/** The staff's decision to take down a listing. */
export interface Decision {
  id: number;
  listing: Listing;
  reason: string;
  /** The seller can appeal until this time. */
  until: number;
  appeal: Ticket | null;
  lifted: boolean;
  /** The listing's status before the decision. */
  oldStatus: ListingStatus;
}

export interface Idea extends UserSuggestion {
  by: number;
  contact: SuggestionContact;
}

/** Members' messages to the staff, and the staff's decisions. Each list has the newest at the end. */
export interface SupportData {
  reports: Report[];
  tickets: Ticket[];
  decisions: Decision[];
  ideas: Idea[];
  /** Photos and videos that were sent with tickets, by their address. */
  attachments: Map<string, StoredFile>;
}

export const emptySupportData = (): SupportData => ({
  reports: [],
  tickets: [],
  decisions: [],
  ideas: [],
  attachments: new Map(),
});

/** Hides a listing from buyers. Its seller sees the reason and can appeal. */
export function takeDown(state: State, listing: Listing, reason: string): Decision {
  const decision: Decision = {
    id: state.nextId(),
    listing,
    reason,
    until: state.now() + 14 * DAY,
    appeal: null,
    lifted: false,
    oldStatus: listing.status,
  };
  // A listing that its seller has deleted stays deleted.
  if (listing.status !== 'deleted') listing.status = 'moderated';
  state.support.decisions.push(decision);
  return decision;
}

export function putBack(state: State, decision: Decision): void {
  const { listing, oldStatus } = decision;
  decision.lifted = true;
  if (oldStatus === 'sold' || oldStatus === 'expired') listing.status = oldStatus;
  else showAgain(state, listing);
}

/** Publishes a moderated listing again, unless another decision or a suspended seller prevents it. */
export function showAgain({ accounts, support }: State, listing: Listing): void {
  const isTakenDown = support.decisions.some(
    (decision) => decision.listing === listing && !decision.lifted,
  );
  if (listing.status !== 'moderated' || isTakenDown) return;
  const suspended = accounts.get(listing.sellerId)?.suspended;
  if (suspended) suspended.listings.push(listing);
  else listing.status = 'active';
}

/** Notifies a member. Priority 1 is for notifications that ask the member to do something. */
export function tellMember(
  state: State,
  accountId: number,
  title: string,
  body: string,
  route: string | null = null,
  priority = 1,
): void {
  notify(state, accountId, { title, body, route, kind: 'account', tab: 'tavrio', priority });
}
