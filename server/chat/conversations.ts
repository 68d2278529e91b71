/*
 * Lets a buyer and a seller talk about a listing, exchange offers and follow changes live.
 * Handlers first identify the member, and those for a single chat then fetch it through
 * ownConversation. New messages go through sendMessage, while answers to offers change the stored
 * message and report the change themselves. Conversations live in the shared state as objects that
 * are changed in place, so a change shows in the next answer to either side.
 */
import { Hono } from 'hono';

import { KIND_LABELS } from '@/chat/thread/messageKinds';
import type { ChatThread, ConversationSummary } from '@/core/wire/conversation';
import { regions } from '@/locale/markets';

import { fields, idOf, iso, member, refuse, text, type HonoEnv } from '../http';
import { listingOr404 } from '../listing/listings';
import { markNoticesRead } from '../notices';
import { sellerName } from '../records';
import { seedChats } from '../seed/chats';
import type { State } from '../state';
import { acceptOffer } from './offers';
import { markRead, sendMessage } from './sendMessage';
import {
  openConversation,
  otherSide,
  ownConversation,
  refuseBlocked,
  type Conversation,
  type Message,
} from './talk';

/** Routes for conversations between a buyer and a seller about a listing. */
export function conversations(state: State): Hono<HonoEnv> {
  const chats = state.conversations;
  // Runs while the routes are being built, so the seeded chats exist before the first request.
  seedChats(state);

  // Conversations outlive accounts, so the other side may be gone and then needs a substitute
  // name.
  const otherMember = (conversation: Conversation, myId: number) => {
    const account = state.accounts.get(otherSide(conversation, myId));
    return {
      other: account ? sellerName(account) : 'حساب محذوف',
      other_avatar: account?.avatar ?? '',
      other_verified: account?.verified ?? false,
    };
  };

  return new Hono<HonoEnv>()
    .get('/api/m/conversations', (call) => {
      const myId = member(call).id;
      const blocked = state.blocked.get(myId);
      // Only the member's own block list is applied, so blocking someone hides the chat here but
      // not in the other's list. The newest chat comes first: ISO times in one format sort
      // correctly as text.
      const items = [...chats.values()]
        .filter(({ buyer, seller }) => buyer === myId || seller === myId)
        .filter((conversation) => !blocked?.has(otherSide(conversation, myId)))
        .map((conversation): Required<ConversationSummary> => {
          const lastMessage = conversation.messages.at(-1);
          const { other, other_avatar } = otherMember(conversation, myId);
          return {
            id: conversation.id,
            other,
            other_avatar,
            title: state.listings.get(conversation.listing)?.title ?? '',
            last: lastMessage ? previewOf(lastMessage) : '',
            last_kind: lastMessage?.kind ?? 'text',
            last_at: lastMessage ? iso(lastMessage.at) : '',
            unread: conversation.messages.filter(
              ({ sender, readAt }) => sender !== myId && readAt === null,
            ).length,
          };
        })
        .sort((a, b) => b.last_at.localeCompare(a.last_at));
      return call.json({ items });
    })

    .post('/api/m/conversations', async (call) => {
      const { id } = member(call);
      const body = await fields(call);
      const listing = listingOr404(state, body.listing);
      if (listing.sellerId === id) refuse(400, 'لا يمكنك مراسلة نفسك.');
      // Needs the listing's id and the buyer's. The seller was ruled out above, so nobody ends up
      // on both sides.
      const conversation = openConversation(state, listing.id, id);
      refuseBlocked(state, conversation);
      const firstMessage = text(body.body).slice(0, 1000);
      // Without a first message the chat is opened empty, and the caller still gets its id.
      if (firstMessage) sendMessage(state, conversation, { sender: id, body: firstMessage });
      return call.json({ id: conversation.id });
    })

    .get('/api/m/conversations/:id', (call) => {
      const myId = member(call).id;
      const conversation = ownConversation(state, call, call.req.param('id'));
      // Must come before the messages are mapped, so that the answer already shows them as read.
      markRead(state, conversation, myId);
      // Notices are matched by the route they lead to, so this path has to agree with the one they
      // were created with.
      markNoticesRead(state, myId, `/chat/${conversation.id}`);
      // The listing may no longer exist. The chat stays readable, with a price of 0 and Egypt's
      // currency.
      const listing = state.listings.get(conversation.listing);
      return call.json({
        me: myId,
        conv: {
          seller_id: conversation.seller,
          buyer_id: conversation.buyer,
          listing_id: conversation.listing,
          title: listing?.title ?? '',
          price: listing?.price ?? 0,
          currency: regions[listing?.market ?? 'EG'].currency,
          img: listing?.images[0] ?? '',
          ...otherMember(conversation, myId),
        },
        messages: conversation.messages.map(({ sender, at, readAt, ...message }) => ({
          ...message,
          sender_id: sender,
          created_at: iso(at),
          read_at: readAt === null ? null : iso(readAt),
        })),
      } satisfies ChatThread);
    })

    .post('/api/m/conversations/:id', async (call) => {
      const conversation = ownConversation(state, call, call.req.param('id'));
      refuseBlocked(state, conversation);
      const sender = member(call).id;
      const { kind, amount, body } = await fields(call);
      if (kind === 'offer') {
        // Refuses 0, negative amounts and numbers sent as text, such as "900". Returning here also
        // lets the compiler treat amount as a number below.
        if (typeof amount !== 'number' || !(amount > 0)) return refuse(400, 'اكتب مبلغًا صحيحًا.');
        sendMessage(state, conversation, { sender, kind: 'offer', amount, status: 'pending' });
      } else {
        if (typeof body !== 'string' || !body.trim()) return refuse(400, 'اكتب رسالة.');
        // The trimmed text serves only to detect a blank message. What is sent keeps its spaces
        // and is cut to 4000 characters.
        sendMessage(state, conversation, { sender, body: body.slice(0, 4000) });
      }
      return call.json({});
    })

    .post('/api/m/conversations/:id/typing', (call) => {
      const conversation = ownConversation(state, call, call.req.param('id'));
      // Addressed to the other side, so members don't see their own typing.
      state.live.reportTyping(conversation.id, otherSide(conversation, member(call).id));
      return call.json({});
    })

    .get('/api/m/conversations/:id/stream', (call) => {
      const conversation = ownConversation(state, call, call.req.param('id'));
      // The request's signal is passed on so that the stream can end when the client disconnects.
      return state.live.stream(conversation.id, member(call).id, call.req.raw.signal);
    })

    .post('/api/m/offers/:id', async (call) => {
      const myId = member(call).id;
      const id = idOf(call.req.param('id'));
      const { accept } = await fields(call);
      // The path names only the message, so the member's own chats are searched for it. This needs
      // message ids that are unique across all conversations.
      const conversation = [...chats.values()].find(
        ({ buyer, seller, messages }) =>
          (buyer === myId || seller === myId) && messages.some((message) => message.id === id),
      );
      const offer = conversation?.messages.find((message) => message.id === id);
      // An unknown id, a message that is no offer and the member's own offer all get the same 404.
      if (!conversation || offer?.kind !== 'offer' || offer.sender === myId) {
        return refuse(404, 'العرض غير موجود.');
      }
      // An answer is final: once accepted or rejected, an offer can't change sides.
      if (offer.status !== 'pending') refuse(409, 'تم الرد على هذا العرض.');
      // Only a literal true accepts. Anything else, even a missing field, rejects the offer.
      if (accept === true) acceptOffer(state, conversation, offer);
      else offer.status = 'rejected';
      // Comes after the status is set, so that a client that reloads on this event finds the new
      // one.
      state.live.reportChange(conversation.id);
      return call.json({});
    });
}

/** A message as the list of conversations shows it: photos and recordings have no text of their own. */
export const previewOf = ({ kind, body }: Message): string => body || KIND_LABELS[kind] || '';
