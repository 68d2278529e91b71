import { isOwnStore } from '@/core/companies';
import type { CommerceOrder } from '@/core/wire/studio/orders';
import type { TeamThread } from '@/core/wire/studio/team';
import { MINUTE } from '@/lib/durations';
import { isLive } from '@/shop/rules/sales';
import { assignsStaff, salesStaff, speaksForStore } from '@/studio/team/rights';

import { refuse } from '../../http';
import { notify } from '../../notices';
import type { ShopDatabase } from '../database';
import type { Context } from '../part';
import type { StoredThread } from './database';
import { comingTime, LONG, requiredText, whole } from './input';
import type { TeamPart } from './part';

type Sent = Record<string, unknown>;

const MAX_A_MINUTE = 20;

/** Conversations between buyers and a store's staff about an offer, and what they agree on. */
export const threads: TeamPart = {
  actions: {
    /** Opens the buyer's thread about an offer, or creates it. */
    'ops.thread'({ db, me, now, id }, sent) {
      const offer = db.offers.find((one) => one.id === sent.offer);
      if (!offer) return refuse(404, 'العرض غير موجود.');
      const { seller, company } = offer;
      if (isOwnStore(db.companies, offer, me.id)) refuse(403, 'هذا مخزون نشاطك.');
      const known = db.team.threads.find((one) => one.offer === offer.id && one.buyer === me.id);
      if (known) known.opened = now;
      else {
        db.team.threads.push({
          id: id(),
          offer: offer.id,
          seller,
          ...(company && { company }),
          buyer: me.id,
          opened: now,
          messages: [],
        });
      }
    },

    'ops.message'(context, sent) {
      const { db, me, now, id } = context;
      const thread = threadIn(context, sent);
      const body = requiredText(sent.body, 3000);
      const since = Date.parse(now) - MINUTE;
      const lately = db.team.threads
        .flatMap(({ messages }) => messages)
        .filter(({ from, at }) => from === me.id && Date.parse(at) > since);
      if (lately.length >= MAX_A_MINUTE) refuse(429, 'أرسلت رسائل كثيرة؛ انتظر دقيقة.', 60);
      thread.messages.push({ id: id(), from: me.id, name: me.name, body, at: now });
      tellOther(context, thread, `رسالة من ${me.name}`, body);
    },

    'ops.assign'(context, sent) {
      const { state, db, me } = context;
      const thread = threadIn(context, sent);
      if (!assignsStaff(db.companies, thread, me.id)) {
        refuse(403, 'توزيع المحادثات للمالك أو المدير.');
      }
      const chosen = salesStaff(db.companies, thread).find(({ user }) => user === sent.user);
      if (!chosen) return refuse(400, 'اختر موظف مبيعات نشطًا.');
      thread.assigned = chosen.user;
      if (chosen.user === me.id) return;
      notify(state, chosen.user, {
        ...newsOf(thread),
        title: 'محادثة متجر أُسندت إليك',
        body: titleFor(context, thread, chosen.user),
      });
    },

    /** Sets the store's terms for this buyer, who has to confirm changed terms again. */
    'ops.deal'(context, sent) {
      const { db, me } = context;
      const thread = threadIn(context, sent);
      if (!speaksForStore(db.companies, thread, me.id)) refuse(403, 'البائع يحدد تفاصيل الصفقة.');
      delete thread.orderedBy;
      thread.deal = {
        price: whole(sent.price, 1),
        currency: db.offers.find(({ id }) => id === thread.offer)?.currency ?? 'EGP',
        quantity: whole(sent.quantity, 1, 1_000_000),
        delivery: requiredText(sent.delivery, LONG),
        expires: comingTime(context, sent.expires),
        confirmed: [me.id],
      };
      tellOther(context, thread, 'تفاصيل صفقة بانتظار موافقتك', thread.deal.delivery);
    },

    'ops.meeting'(context, sent) {
      const thread = threadIn(context, sent);
      thread.meeting = {
        name: requiredText(sent.name, LONG),
        address: requiredText(sent.address, LONG),
        at: comingTime(context, sent.at),
        confirmed: [context.me.id],
      };
      tellOther(context, thread, 'اقتراح لقاء في مكان عام', thread.meeting.name);
    },

    'ops.confirm'(context, sent) {
      const { me, now } = context;
      const { deal, meeting } = threadIn(context, sent);
      if (sent.kind === 'meeting') {
        if (!meeting || meeting.at <= now) return refuse(409, 'موعد اللقاء غير متاح.');
        meeting.confirmed = [...new Set([...meeting.confirmed, me.id])];
      } else {
        if (!deal || deal.expires <= now) return refuse(409, 'تفاصيل الصفقة منتهية.');
        deal.confirmed = [...new Set([...deal.confirmed, me.id])];
      }
    },
  },

  dataFor: (context) => ({
    threads: context.db.team.threads
      .filter((thread) => maySee(context, thread))
      .sort((a, b) => (lastIn(context, a) < lastIn(context, b) ? 1 : -1))
      .map((thread) => shown(context, thread)),
  }),
};

function shown(context: Context, thread: StoredThread): TeamThread {
  const { offer: _offer, opened: _opened, orderedBy: _orderedBy, messages, deal, ...data } = thread;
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
  offer: string,
  quantity: number,
): number | undefined => threadWithDeal(context, offer, quantity)?.deal?.price;

/** Marks the order's agreed prices as used. They apply again if the order is cancelled. */
export function spendAgreements(context: Context, { id, lines }: CommerceOrder): void {
  for (const { offer, quantity, unit } of lines) {
    const thread = threadWithDeal(context, offer, quantity);
    if (thread?.deal?.price === unit) thread.orderedBy = id;
  }
}

const threadWithDeal = ({ db, me, now }: Context, offer: string, quantity: number) =>
  db.team.threads.find(
    (thread) =>
      thread.buyer === me.id &&
      thread.offer === offer &&
      thread.deal?.quantity === quantity &&
      thread.deal.expires > now &&
      thread.deal.confirmed.includes(me.id) &&
      !isOrdered(db, thread),
  );

const isOrdered = ({ orders }: ShopDatabase, { orderedBy }: StoredThread): boolean =>
  orderedBy !== undefined && orders.some((order) => order.id === orderedBy && isLive(order));

const maySee = ({ db, me }: Context, thread: StoredThread): boolean =>
  thread.buyer === me.id || speaksForStore(db.companies, thread, me.id);

function threadIn(context: Context, { id }: Sent): StoredThread {
  const thread = context.db.team.threads.find((one) => one.id === id);
  return thread && maySee(context, thread)
    ? thread
    : refuse(403, 'ليست لديك صلاحية لهذه المحادثة.');
}

/** The offer's title, and the name of the other side. */
function titleFor(
  { state, db }: Context,
  { offer: id, buyer }: Pick<StoredThread, 'offer' | 'buyer'>,
  reader: number,
): string {
  const offer = db.offers.find((one) => one.id === id);
  const other = reader === buyer ? offer?.sellerName : state.accounts.get(buyer)?.name;
  return [offer?.title, other].filter(Boolean).join(' · ');
}

/**
 * The time to sort a thread by: that of its last message, or of its opening if it has none. For the buyer,
 * opening it again from the offer counts, too.
 */
const lastIn = ({ me }: Context, { buyer, opened, messages }: StoredThread): string => {
  const lastMessage = messages.at(-1);
  if (!lastMessage) return opened;
  const isReopened = buyer === me.id && opened > lastMessage.at;
  return isReopened ? opened : lastMessage.at;
};

/** Notifies the other side: the buyer, or the member who answers for the store. */
function tellOther(
  { state, me }: Context,
  thread: StoredThread,
  title: string,
  body: string,
): void {
  const { buyer, assigned, seller } = thread;
  const other = me.id === buyer ? (assigned ?? seller) : buyer;
  notify(state, other, { ...newsOf(thread), title, body, from: me.id });
}

const newsOf = ({ id }: StoredThread) =>
  ({ route: `/operations?thread=${id}`, kind: 'messages', tab: 'business' }) as const;
