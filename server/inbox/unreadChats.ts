import type { NotificationItem } from '@/core/wire/notification';

import { previewOf } from '../chat/conversations';
import { otherSide } from '../chat/talk';
import { iso } from '../http';
import { inboxOf, isEnabled } from '../notices';
import { sellerName } from '../records';
import { hasBlocked, type State } from '../state';

/** Unread messages as push notifications for the phone. The notification centre doesn't list them. */
export function unreadChats(state: State, me: number): NotificationItem[] {
  if (!isEnabled(inboxOf(state, me), 'messages', 'push')) return [];
  return [...state.conversations.values()].flatMap((conversation) => {
    if (conversation.buyer !== me && conversation.seller !== me) return [];
    const writer = otherSide(conversation, me);
    const account = state.accounts.get(writer);
    const last = conversation.messages.findLast(({ sender }) => sender === writer);
    // Offers have a notification of their own.
    if (!last || last.readAt !== null || last.kind === 'offer') return [];
    if (!account || hasBlocked(state, me, writer)) return [];
    return {
      id: last.id,
      ids: [last.id],
      at: iso(last.at),
      title: sellerName(account),
      body: previewOf(last),
      image: null,
      route: `/chat/${conversation.id}`,
      kind: 'messages',
      tab: 'orders',
      actors: [{ id: writer, name: sellerName(account), avatar: account.avatar ?? '' }],
      actions: [],
      mute: {},
      priority: 1,
      read: false,
    };
  });
}
