/*
 * Builds push items from the conversations at the moment of the call and stores nothing. Each
 * conversation of the account gives at most one item, made from the last message of the other
 * side, so an item disappears once that message is read.
 */
import type { NotificationItem } from '@/core/wire/notification';

import { previewOf } from '../chat/conversations';
import { otherSide } from '../chat/talk';
import { iso } from '../http';
import { inboxOf, isEnabled } from '../notices';
import { sellerName } from '../records';
import { hasBlocked, type State } from '../state';

/** Unread messages as push notifications for the phone. The notification centre doesn't list them. */
export function unreadChats(state: State, myId: number): NotificationItem[] {
  // Without push for messages there is nothing to build, so the conversations aren't even
  // searched.
  if (!isEnabled(inboxOf(state, myId), 'messages', 'push')) return [];
  return [...state.conversations.values()].flatMap((conversation) => {
    if (conversation.buyer !== myId && conversation.seller !== myId) return [];
    const writerId = otherSide(conversation, myId);
    const account = state.accounts.get(writerId);
    // The account's own later replies are skipped. Only this one message is tested below: if it is
    // read or an offer, the conversation gives no item, whatever came before it.
    const lastMessage = conversation.messages.findLast(({ sender }) => sender === writerId);
    // Offers have a notification of their own.
    if (!lastMessage || lastMessage.readAt !== null || lastMessage.kind === 'offer') return [];
    // A writer without an account has no name to show, and one whom the reader has blocked must
    // not reach the phone.
    if (!account || hasBlocked(state, myId, writerId)) return [];
    return {
      id: lastMessage.id,
      ids: [lastMessage.id],
      at: iso(lastMessage.at),
      title: sellerName(account),
      body: previewOf(lastMessage),
      image: null,
      route: `/chat/${conversation.id}`,
      kind: 'messages',
      tab: 'orders',
      actors: [{ id: writerId, name: sellerName(account), avatar: account.avatar ?? '' }],
      actions: [],
      mute: {},
      priority: 1,
      read: false,
    };
  });
}
