import { isFree } from '@/classifieds/sellingOptions';

import type { Listing, State } from '../state';
import { addMessage, type Conversation } from './talk';

const SOLD_TEXT = 'تم بيع هذا الإعلان.';
const GIVEN_TEXT = 'تم إهداء هذا الإعلان.';

const NEWS: Readonly<Record<string, string>> = {
  reserved: 'حجز البائع هذا الإعلان.',
  unreserved: 'ألغى البائع الحجز، والإعلان متاح من جديد.',
  sold: SOLD_TEXT,
  active: 'أعاد البائع نشر الإعلان، وهو متاح من جديد.',
};

/** Adds a system message to all conversations about a listing when its status changes. */
export function announceInChats(state: State, listing: Listing, change: string): void {
  const body = change === 'sold' && isFree(listing.attrs) ? GIVEN_TEXT : NEWS[change];
  if (!body) return;
  for (const conversation of state.conversations.values()) {
    if (conversation.listing !== listing.id) continue;
    if (change === 'active' && !isMarkedGone(conversation)) continue;
    addMessage(state, conversation, { sender: listing.sellerId, kind: 'system', body });
  }
}

/** Whether the last system message said that the listing was sold or given away. */
function isMarkedGone({ messages }: Conversation): boolean {
  const lastText = messages.findLast(({ kind }) => kind === 'system')?.body;
  return lastText === SOLD_TEXT || lastText === GIVEN_TEXT;
}
