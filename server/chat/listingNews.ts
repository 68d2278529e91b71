import type { Listing, State } from '../state';
import { say } from './talk';

const NEWS: Readonly<Record<string, string>> = {
  reserved: 'حجز البائع هذا الإعلان.',
  unreserved: 'ألغى البائع الحجز، والإعلان متاح من جديد.',
  sold: 'تم بيع هذا الإعلان.',
};

/** Whoever talks about a listing reads in the conversation what became of it. */
export function tellTalkers(state: State, listing: Listing, change: string): void {
  const body = NEWS[change];
  if (!body) return;
  for (const conversation of state.conversations.values()) {
    if (conversation.listing !== listing.id) continue;
    say(state, conversation, { sender: listing.sellerId, kind: 'system', body });
  }
}
