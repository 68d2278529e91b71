/*
 * Serves the conversations between buyers and sellers: listing them, opening and reading one,
 * sending text or offers, and answering offers. Calling conversations first fills the state with
 * the sample chats, then returns the routes. They all work on the same map in state, and own and
 * refuseBlocked guard access before a message is added.
 */
import { Hono } from 'hono';

import type { ConversationSummary } from '@/core/wire/conversation';
import { regions } from '@/locale/markets';

import { fields, idOf, iso, member, refuse, text, type Call, type Caller } from './http';
import { listingOr404 } from './listings';
import { sellerName } from './records';
import { CHATS } from './seed/chats';
import { titled } from './seed/titled';
import type { State } from './state';

interface Message {
  id: number;
  sender: number;
  kind: 'text' | 'offer';
  body: string;
  amount?: number;
  /**
   * Set on offers only. It starts as 'pending' and changes once, when the other side answers.
   */
  status?: 'pending' | 'accepted' | 'rejected';
  at: number;
  readAt: number | null;
}

export interface Conversation {
  id: number;
  listing: number;
  seller: number;
  buyer: number;
  messages: Message[];
}

/** The buyer's conversation about a listing; a new one if they never spoke. */
export function openConversation(state: State, listing: number, buyer: number): Conversation {
  // There is at most one conversation for each pair of listing and buyer, and this search keeps it
  // so.
  const known = [...state.conversations.values()].find(
    (conversation) => conversation.listing === listing && conversation.buyer === buyer,
  );
  if (known) return known;
  const seller = listingOr404(state, listing).sellerId;
  const made: Conversation = { id: state.nextId(), listing, seller, buyer, messages: [] };
  state.conversations.set(made.id, made);
  return made;
}

export function say(
  state: State,
  conversation: Conversation,
  message: Pick<Message, 'sender' | 'body'> & Partial<Message>,
): void {
  // The spread comes last, so callers can override the defaults; the sample chats use this to
  // backdate at and readAt.
  conversation.messages.push({
    id: state.nextId(),
    kind: 'text',
    at: state.now(),
    readAt: null,
    ...message,
  });
}

/** Buyers and sellers talking about a listing. */
export function conversations(state: State): Hono<Caller> {
  const all = state.conversations;

  // Needs the listings and accounts to be in the state already. Running it twice on one state
  // would add each line again, because openConversation returns the existing conversation.
  for (const { about, from, lines } of CHATS) {
    const listing = titled(state, about);
    const buyer = [...state.accounts.values()].find(({ name }) => name === from);
    if (!buyer) throw new Error(`No such person: ${from}`);
    const conversation = openConversation(state, listing.id, buyer.id);
    for (const [side, minutes, body, unread] of lines) {
      // The sample gives ages in minutes: 90 puts the message 5,400,000 ms before now. Unless
      // marked unread, it counts as read one minute after it was sent.
      const at = state.now() - minutes * 60_000;
      const sender = side === 'buyer' ? buyer.id : listing.sellerId;
      say(state, conversation, { sender, body, at, readAt: unread ? null : at + 60_000 });
    }
  }

  /** The caller's conversation; anybody else's does not exist for them. */
  function own(call: Call): Conversation {
    const { id } = member(call);
    // An id that cannot be read falls back to 0 and ends in the same 404 as a conversation of
    // other people.
    const conversation = all.get(idOf(call.req.param('id')) ?? 0);
    if (!conversation || (conversation.buyer !== id && conversation.seller !== id)) {
      refuse(404, 'المحادثة غير موجودة.');
    }
    return conversation;
  }

  // Undefined if the account is gone; callers then show the text for a deleted account.
  const otherOf = ({ buyer, seller }: Conversation, me: number) =>
    state.accounts.get(me === seller ? buyer : seller);

  function refuseBlocked(conversation: Conversation): void {
    const { buyer, seller } = conversation;
    // Checks both directions, so a block by one side silences both.
    if (state.blocked.get(buyer)?.has(seller) || state.blocked.get(seller)?.has(buyer)) {
      refuse(403, 'لا يمكن إرسال رسائل في هذه المحادثة.');
    }
  }

  return new Hono<Caller>()
    .get('/api/m/conversations', (call) => {
      const me = member(call).id;
      // Sorted by the text of last_at in descending order. A conversation without messages has an
      // empty last_at and comes last.
      const items = [...all.values()]
        .filter(({ buyer, seller }) => buyer === me || seller === me)
        .map((conversation): Required<ConversationSummary> => {
          // Undefined for a conversation that was opened but has no messages yet, hence the
          // fallbacks below.
          const last = conversation.messages.at(-1);
          const other = otherOf(conversation, me);
          return {
            id: conversation.id,
            other: other ? sellerName(other) : 'حساب محذوف',
            other_avatar: other?.avatar ?? '',
            title: state.listings.get(conversation.listing)?.title ?? '',
            last: last?.body ?? '',
            last_kind: last?.kind ?? 'text',
            last_at: last ? iso(last.at) : '',
            unread: conversation.messages.filter(
              ({ sender, readAt }) => sender !== me && readAt === null,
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
      // Buyer and seller must differ, because otherOf and the unread count tell the sides apart by
      // id.
      if (listing.sellerId === id) refuse(400, 'هذا إعلانك أنت.');
      const conversation = openConversation(state, listing.id, id);
      refuseBlocked(conversation);
      // The first message is optional. Without one, the buyer just gets the id of a new or
      // existing conversation.
      const first = text(body.body).slice(0, 1000);
      if (first) say(state, conversation, { sender: id, body: first });
      return call.json({ id: conversation.id });
    })

    .get('/api/m/conversations/:id', (call) => {
      const me = member(call).id;
      const conversation = own(call);
      const other = otherOf(conversation, me);
      // The listing may no longer exist, in which case the answer carries an empty title, price 0
      // and the 'EG' currency.
      const listing = state.listings.get(conversation.listing);
      for (const message of conversation.messages) {
        // Opening a conversation marks the other side's messages as read. ??= keeps the time of
        // the first reading when it is opened again.
        if (message.sender !== me) message.readAt ??= state.now();
      }
      // The stored names sender, at and readAt are taken out and sent as sender_id, created_at and
      // read_at; all other message fields pass through unchanged.
      return call.json({
        me,
        conv: {
          id: conversation.id,
          seller_id: conversation.seller,
          buyer_id: conversation.buyer,
          listing_id: conversation.listing,
          title: listing?.title ?? '',
          price: listing?.price ?? 0,
          currency: regions[listing?.market ?? 'EG'].currency,
          img: listing?.images[0] ?? '',
          other: other ? sellerName(other) : 'حساب محذوف',
          other_avatar: other?.avatar ?? '',
          other_verified: other?.verified ?? false,
        },
        messages: conversation.messages.map(({ sender, at, readAt, ...message }) => ({
          ...message,
          sender_id: sender,
          created_at: iso(at),
          read_at: readAt === null ? null : iso(readAt),
        })),
      });
    })

    .post('/api/m/conversations/:id', async (call) => {
      const conversation = own(call);
      refuseBlocked(conversation);
      const sender = member(call).id;
      const body = await fields(call);
      if (body.kind === 'offer') {
        const amount = Number(body.amount);
        // Written as a negated comparison so that NaN is refused as well: Number('abc') > 0 is
        // false, just as for 0 and -5.
        if (!(amount > 0)) refuse(400, 'اكتب مبلغًا صحيحًا.');
        // The offer has an empty body, so lists must use its kind and amount to show something.
        say(state, conversation, { sender, body: '', kind: 'offer', amount, status: 'pending' });
      } else {
        const words = text(body.body);
        if (!words) refuse(400, 'اكتب رسالة.');
        say(state, conversation, { sender, body: words });
      }
      return call.json({});
    })

    .post('/api/m/conversations/:id/typing', (call) => {
      // Called only to refuse people outside the conversation.
      own(call);
      return call.json({});
    })

    .post('/api/m/offers/:id', async (call) => {
      const me = member(call).id;
      const id = idOf(call.req.param('id'));
      // The path holds just a message id, so the caller's own conversations are searched for it.
      // This relies on message ids being unique across conversations, which state.nextId provides.
      const conversation = [...all.values()].find(
        ({ buyer, seller, messages }) =>
          (buyer === me || seller === me) && messages.some((message) => message.id === id),
      );
      const offer = conversation?.messages.find((message) => message.id === id);
      // Ordinary messages and the caller's own offers get the same 404 as an unknown id, so nobody
      // can accept their own offer.
      if (!offer || offer.kind !== 'offer' || offer.sender === me) refuse(404, 'العرض غير موجود.');
      if (offer.status !== 'pending') refuse(409, 'تم الرد على هذا العرض.');
      // Only a literal true accepts; a missing or different value rejects. Either way the offer is
      // no longer pending, so a later answer gets the 409.
      offer.status = (await fields(call)).accept === true ? 'accepted' : 'rejected';
      return call.json({});
    });
}
