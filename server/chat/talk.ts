/*
 * Holds the shared building blocks of chat: finding or creating a conversation, adding messages,
 * and checking who may take part. Routes call ownConversation first and refuseBlocked before they
 * send. New messages go through addMessage, which stores them in state and then tells the open
 * streams.
 */
import type { ChatMessage } from '@/core/wire/conversation';

import { idOf, member, refuse, type Call } from '../http';
import { listingOr404 } from '../listing/listings';
import { hasBlocked, type State } from '../state';
import { warningsAbout } from './warnings';

export interface Message extends Omit<ChatMessage, 'sender_id' | 'created_at' | 'read_at'> {
  sender: number;
  at: number;
  /**
   * Null until the other side has read the message.
   */
  readAt: number | null;
}

export interface Conversation {
  id: number;
  listing: number;
  seller: number;
  buyer: number;
  messages: Message[];
}

/** The buyer's conversation about a listing; creates it if there is none. */
export function openConversation(state: State, listing: number, buyer: number): Conversation {
  const conversation = [...state.conversations.values()].find(
    (conversation) => conversation.listing === listing && conversation.buyer === buyer,
  );
  if (conversation) return conversation;
  // Looked up before anything is stored, so an unknown listing creates no conversation.
  const seller = listingOr404(state, listing).sellerId;
  // Ids run 1001, 1002 and so on, and stay unique only while conversations are never removed. With
  // three stored, deleting one would make the next id 1003 again.
  const id = 1001 + state.conversations.size;
  const newConversation: Conversation = { id, listing, seller, buyer, messages: [] };
  state.conversations.set(newConversation.id, newConversation);
  return newConversation;
}

/** Adds a message, and updates the conversation for members who have it open. */
export function addMessage(
  state: State,
  conversation: Conversation,
  message: Pick<Message, 'sender'> & Partial<Message>,
): Message {
  // The given message is spread last, so its fields replace these defaults.
  const newMessage: Message = {
    id: state.nextId(),
    kind: 'text',
    body: '',
    at: state.now(),
    readAt: null,
    warnings: warningsAbout(message.body ?? ''),
    ...message,
  };
  conversation.messages.push(newMessage);
  // Must follow the push, so that a client that reloads on the event finds the message.
  state.live.reportChange(conversation.id);
  return newMessage;
}

/** Sends the delivery address to the seller as a message, because a notification shows only its beginning. */
export function sendDeliveryAddress(
  state: State,
  { listing, buyer, to }: { listing: number; buyer: number; to: string },
): Conversation {
  const conversation = openConversation(state, listing, buyer);
  addMessage(state, conversation, { sender: buyer, body: `عنوان التسليم: ${to}` });
  return conversation;
}

/** The caller's own conversation; a 404 for everybody else's. */
export function ownConversation(state: State, call: Call, id: unknown): Conversation {
  const myId = member(call).id;
  // An id that cannot be read becomes 0, which no conversation has.
  const conversation = state.conversations.get(idOf(id) ?? 0);
  if (!conversation || (conversation.buyer !== myId && conversation.seller !== myId)) {
    refuse(404, 'المحادثة غير موجودة.');
  }
  return conversation;
}

/**
 * Expects one of the two members; any other id yields the seller.
 */
export const otherSide = ({ buyer, seller }: Conversation, myId: number): number =>
  myId === seller ? buyer : seller;

export function refuseBlocked(state: State, { buyer, seller }: Conversation): void {
  // A block by either side stops both from sending.
  if (hasBlocked(state, buyer, seller) || hasBlocked(state, seller, buyer)) {
    refuse(403, 'لا يمكن إرسال رسائل في هذه المحادثة.');
  }
}
