/*
 * Keeps the talks between a buyer and a store in `db.team.threads`, where one record holds the
 * messages, the deal and the meeting. Apart from `ops.thread`, the actions get their record from
 * `threadIn`, which also checks access, and then change it in place. Once the buyer has confirmed
 * a deal, `agreedPrice` yields its price. `spendAgreements` then ties the thread to the order, and
 * `isOrdered` keeps the deal from being used again while that order counts.
 */
import { isOwnStore } from '@/core/companies';
import type { CommerceOrder } from '@/core/wire/studio/orders';
import type { TeamThread } from '@/core/wire/studio/team';
import { MINUTE } from '@/lib/durations';
import { stillCounts } from '@/shop/rules/sales';
import { mayAssignStaff, salesStaff, speaksForStore } from '@/studio/team/rights';

import { refuse } from '../../http';
import { notify } from '../../notices';
import type { ShopDatabase } from '../database';
import type { Context } from '../part';
import type { StoredThread } from './database';
import { comingTime, LONG, requiredText, wholeNumber } from './input';
import type { TeamPart } from './part';

type Input = Record<string, unknown>;

const MAX_A_MINUTE = 20;

/** Conversations between buyers and a store's staff about an offer, and what they agree on. */
export const threads: TeamPart = {
  actions: {
    /** Opens the buyer's thread about an offer, or creates it. */
    'ops.thread'({ db, me, now, newId }, input) {
      const offer = db.offers.find((offer) => offer.id === input.offer);
      if (!offer) return refuse(404, 'العرض غير موجود.');
      const { seller, company } = offer;
      if (isOwnStore(db.companies, offer, me.id)) refuse(403, 'هذا مخزون نشاطك.');
      // A buyer has one thread for each offer. This lookup keeps it so, because a second record
      // would split the messages and the deal.
      const thread = db.team.threads.find(
        (thread) => thread.offer === offer.id && thread.buyer === me.id,
      );
      // Opening it again adds nothing to the messages. It only moves `openedAt`, which
      // `lastActivity` takes into account for the buyer.
      if (thread) thread.openedAt = now;
      else {
        db.team.threads.push({
          id: newId(),
          offer: offer.id,
          seller,
          ...(company && { company }),
          buyer: me.id,
          openedAt: now,
          messages: [],
        });
      }
    },

    'ops.message'(context, input) {
      const { db, me, now, newId } = context;
      const thread = threadIn(context, input);
      const body = requiredText(input.body, 3000);
      const since = Date.parse(now) - MINUTE;
      // Counts the sender's messages over all threads, so the limit holds however many
      // conversations they are spread over. With 19 in the last minute the next one passes; with
      // 20 it is refused.
      const recentMessages = db.team.threads
        .flatMap(({ messages }) => messages)
        .filter(({ from, at }) => from === me.id && Date.parse(at) > since);
      if (recentMessages.length >= MAX_A_MINUTE) refuse(429, 'أرسلت رسائل كثيرة؛ انتظر دقيقة.', 60);
      thread.messages.push({ id: newId(), from: me.id, name: me.name, body, at: now });
      notifyOther(context, thread, `رسالة من ${me.name}`, body);
    },

    'ops.assign'(context, input) {
      const { state, db, me } = context;
      const thread = threadIn(context, input);
      if (!mayAssignStaff(db.companies, thread, me.id)) {
        refuse(403, 'توزيع المحادثات للمالك أو المدير.');
      }
      // Only someone in the list from `salesStaff` can get the thread. The comparison is strict,
      // so an id sent as a string doesn't match a numeric one.
      const staffMember = salesStaff(db.companies, thread).find(({ user }) => user === input.user);
      if (!staffMember) return refuse(400, 'اختر موظف مبيعات نشطًا.');
      thread.assigned = staffMember.user;
      // Members who take a thread themselves need no notice about it.
      if (staffMember.user === me.id) return;
      // The title is made for the new assignee, not for the member who assigns, because `titleFor`
      // picks the other side's name by reader.
      notify(state, staffMember.user, {
        ...linkTo(thread),
        title: 'محادثة متجر أُسندت إليك',
        body: titleFor(context, thread, staffMember.user),
      });
    },

    /** Sets the store's terms for this buyer, who has to confirm changed terms again. */
    'ops.deal'(context, input) {
      const { db, me } = context;
      const thread = threadIn(context, input);
      if (!speaksForStore(db.companies, thread, me.id)) refuse(403, 'البائع يحدد تفاصيل الصفقة.');
      // New terms haven't been ordered yet. If the old order's id stayed, `isOrdered` would treat
      // them as used for as long as that order counts.
      delete thread.orderId;
      // Replaces the whole deal, so `confirmed` holds only the member who speaks for the store.
      // `threadWithDeal` looks for the buyer's id there, so an earlier consent never carries over
      // to another price or quantity.
      thread.deal = {
        price: wholeNumber(input.price, 1),
        currency: db.offers.find(({ id }) => id === thread.offer)?.currency ?? 'EGP',
        quantity: wholeNumber(input.quantity, 1, 1_000_000),
        delivery: requiredText(input.delivery, LONG),
        expires: comingTime(context, input.expires),
        confirmed: [me.id],
      };
      notifyOther(context, thread, 'تفاصيل صفقة بانتظار موافقتك', thread.deal.delivery);
    },

    'ops.meeting'(context, input) {
      const thread = threadIn(context, input);
      // Either side can propose a meeting. The proposer counts as having confirmed it, and a new
      // proposal discards the previous one with its confirmations.
      thread.meeting = {
        name: requiredText(input.name, LONG),
        address: requiredText(input.address, LONG),
        at: comingTime(context, input.at),
        confirmed: [context.me.id],
      };
      notifyOther(context, thread, 'اقتراح لقاء في مكان عام', thread.meeting.name);
    },

    'ops.confirm'(context, input) {
      const { me, now } = context;
      // `deal` and `meeting` are the stored objects themselves, so setting `confirmed` on them
      // below changes the thread.
      const { deal, meeting } = threadIn(context, input);
      // Any other `kind`, even a missing one, means the deal.
      if (input.kind === 'meeting') {
        if (!meeting || meeting.at <= now) return refuse(409, 'موعد اللقاء غير متاح.');
        // The set keeps a repeated confirmation from adding the same id twice: if 7 confirms
        // again, [5, 7] stays [5, 7].
        meeting.confirmed = [...new Set([...meeting.confirmed, me.id])];
      } else {
        // Both times are compared as text, which works as long as they share one ISO format. A
        // deal that expires exactly now is over, in line with the `> now` in `threadWithDeal`.
        if (!deal || deal.expires <= now) return refuse(409, 'تفاصيل الصفقة منتهية.');
        deal.confirmed = [...new Set([...deal.confirmed, me.id])];
      }
    },
  },

  // `filter` returns a new array, so sorting by latest activity leaves the stored order alone. The
  // order can differ between the two sides, since `lastActivity` depends on the reader.
  dataFor: (context) => ({
    threads: context.db.team.threads
      .filter((thread) => maySee(context, thread))
      .sort((a, b) => (lastActivity(context, a) < lastActivity(context, b) ? 1 : -1))
      .map((thread) => threadFor(context, thread)),
  }),
};

/**
 * Shapes a thread for its reader: internal fields and the senders' ids are left out, and the title
 * names the other side. `ordered` is worked out on each read rather than stored, so it turns false
 * again when the order stops counting.
 */
function threadFor(context: Context, thread: StoredThread): TeamThread {
  const { offer: _offer, openedAt: _openedAt, orderId: _orderId, messages, deal, ...data } = thread;
  return {
    ...data,
    title: titleFor(context, thread, context.me.id),
    ...(deal && { deal: { ...deal, ordered: isOrdered(context.db, thread) } }),
    messages: messages.map(({ from: _from, ...message }) => message),
  };
}

/** The price that the buyer and the store agreed on for exactly this quantity. */
export const agreedPrice = (
  context: Context,
  offerId: string,
  quantity: number,
): number | undefined => threadWithDeal(context, offerId, quantity)?.deal?.price;

/** Marks the order's agreed prices as used. They apply again if the order is cancelled. */
export function spendAgreements(context: Context, { id, lines }: CommerceOrder): void {
  // The context must be the buyer's, because `threadWithDeal` searches the threads of `me`.
  for (const { offer, quantity, unit } of lines) {
    const thread = threadWithDeal(context, offer, quantity);
    // Only a line that was really sold at the agreed price uses up the deal. For 50 pieces agreed
    // at 90, a line of 50 at 90 is marked, while 50 at 100 leaves the deal open.
    if (thread?.deal?.price === unit) thread.orderId = id;
  }
}

/**
 * Finds a deal that can be used now. The quantity must match exactly: a deal for 50 pieces gives
 * no price for 49 or 60.
 */
const threadWithDeal = ({ db, me, now }: Context, offerId: string, quantity: number) =>
  db.team.threads.find(
    (thread) =>
      thread.buyer === me.id &&
      thread.offer === offerId &&
      thread.deal?.quantity === quantity &&
      thread.deal.expires > now &&
      thread.deal.confirmed.includes(me.id) &&
      !isOrdered(db, thread),
  );

/**
 * Having an `orderId` isn't enough. The order must still exist and pass `stillCounts`; otherwise
 * the deal is free again without any change to the thread.
 */
const isOrdered = ({ orders }: ShopDatabase, { orderId }: StoredThread): boolean =>
  orderId !== undefined && orders.some((order) => order.id === orderId && stillCounts(order));

const maySee = ({ db, me }: Context, thread: StoredThread): boolean =>
  thread.buyer === me.id || speaksForStore(db.companies, thread, me.id);

/**
 * An unknown id and someone else's thread get the same answer, so the reply doesn't reveal whether
 * a thread exists.
 */
function threadIn(context: Context, { id }: Input): StoredThread {
  const thread = context.db.team.threads.find((thread) => thread.id === id);
  return thread && maySee(context, thread)
    ? thread
    : refuse(403, 'ليست لديك صلاحية لهذه المحادثة.');
}

/** The offer's title, and the name of the other side. */
function titleFor(
  { state, db }: Context,
  { offer: id, buyer }: Pick<StoredThread, 'offer' | 'buyer'>,
  readerId: number,
): string {
  const offer = db.offers.find((offer) => offer.id === id);
  const otherName = readerId === buyer ? offer?.sellerName : state.accounts.get(buyer)?.name;
  // Leaves out a missing part along with its separator. If the offer is gone, the store's staff
  // see just the buyer's name.
  return [offer?.title, otherName].filter(Boolean).join(' · ');
}

/**
 * The time to sort a thread by: that of its last message, or of its opening if it has none. For the buyer,
 * opening it again from the offer counts, too.
 */
const lastActivity = ({ me }: Context, { buyer, openedAt, messages }: StoredThread): string => {
  const lastMessage = messages.at(-1);
  if (!lastMessage) return openedAt;
  // If the last message came at 10:00 and the buyer reopens the thread at 12:00, it sorts by 12:00
  // for the buyer but stays at 10:00 for the store.
  const isReopened = buyer === me.id && openedAt > lastMessage.at;
  return isReopened ? openedAt : lastMessage.at;
};

/** Notifies the other side: the buyer, or the member who answers for the store. */
function notifyOther(
  { state, me }: Context,
  thread: StoredThread,
  title: string,
  body: string,
): void {
  const { buyer, assigned, seller } = thread;
  const recipient = me.id === buyer ? (assigned ?? seller) : buyer;
  notify(state, recipient, { ...linkTo(thread), title, body, from: me.id });
}

const linkTo = ({ id }: StoredThread) =>
  ({ route: `/operations?thread=${id}`, kind: 'messages', tab: 'business' }) as const;
