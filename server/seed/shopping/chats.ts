/*
 * Replays past conversations, complaints, checks, referrals and special offers through the team's
 * actions, each with its own person and time. `perform` builds the context for one action, and the
 * loops call it in the order in which things happened. After opening a thread or case, the code
 * reads its id from the shared team data, so the action must have stored it by then. Offers and
 * orders have to be seeded before this runs.
 */
import { HOUR } from '@/lib/durations';

import { iso } from '../../http';
import type { State } from '../../state';
import { contextOf } from '../../studio/context';
import { team } from '../../studio/team/team';
import { accountOfPerson, idOfPerson, type PersonKey } from '../people';

const DAY_HOURS = 24;

/** Seeds the conversations between buyers and stores through their usual actions. */
export function seedShopChats(state: State): void {
  // The same arrays that the actions change, so new threads and cases show up here right after
  // each call.
  const { team: teamData, orders } = state.studio;
  // A separate map of inboxes, so that members get no notifications about the past.
  const quietState = { ...state, inboxes: new Map() };
  // Shared by all people and actions, so the ids stay unique across the whole seeding.
  let lastId = 0;
  // Positive hours are in the future. `perform` passes a negated value to date an action in the
  // past.
  const inHours = (hours: number) => iso(state.now() + hours * HOUR);
  // An unknown action name would make this call throw, because the entry in `team.actions` is
  // undefined.
  const perform = (person: PersonKey, hoursAgo: number, action: string, fields: object) =>
    team.actions[`ops.${action}`]!(
      {
        ...contextOf(quietState, accountOfPerson(state, person), state.studio),
        now: inHours(-hoursAgo),
        // Replaces the id source of the usual context, so these records get predictable ids such
        // as `team-1`.
        newId: () => `team-${++lastId}`,
      },
      { ...fields },
    );

  for (const { buyer, offer, owner, staff = owner, messages, deal, meeting } of SHOP_CHATS) {
    const [, startHoursAgo] = messages[0]!;
    // 0.1 hours puts the opening of the thread six minutes before its first message.
    perform(buyer, startHoursAgo + 0.1, 'thread', { offer });
    // New threads are added at the end of the list, while new cases below are read from its
    // beginning.
    const { id } = teamData.threads.at(-1)!;
    // Only the owner assigns the thread, and does so before the messages, so the employee has it
    // when answering. When `staff` is missing it equals the owner, and nothing is assigned.
    if (staff !== owner) perform(owner, startHoursAgo, 'assign', { id, user: idOfPerson(staff) });
    for (const [side, hoursAgo, body] of messages) {
      perform(side === 'buyer' ? buyer : staff, hoursAgo, 'message', { id, body });
    }
    if (deal) {
      const { price, expiresInDays, ...terms } = deal;
      // Dated one hour ago, which is later than every message in `SHOP_CHATS`. The price goes from
      // pounds to piastres, so 13,900 becomes 1,390,000, and the expiry counts from now.
      perform(staff, 1, 'deal', {
        ...terms,
        id,
        price: price * 100,
        expires: inHours(expiresInDays * DAY_HOURS),
      });
    }
    if (meeting) {
      const { name, address, inDays } = meeting;
      perform(staff, 1, 'meeting', { id, name, address, at: inHours(inDays * DAY_HOURS) });
    }
  }

  for (const { by, about, daysAgo, reason, decision } of CASES) {
    // The seller complains about an order of the demo buyer, while other people complain about
    // their own.
    const buyer = idOfPerson(by === 'seller' ? 'buyer' : by);
    // Takes the first order of this buyer that contains the offer, so a second one with the same
    // offer would be ignored.
    const order = orders.find(
      (order) => order.buyer === buyer && order.lines.some(({ offer }) => offer === about),
    );
    perform(by, daysAgo * DAY_HOURS, 'case', { order: order?.id, reason });
    const { id } = teamData.cases[0]!;
    // Decided one day after the complaint: a case from five days ago is decided four days ago. A
    // case younger than one day must not have a decision, or its date would lie in the future.
    if (decision) perform('staff', (daysAgo - 1) * DAY_HOURS, 'case.review', { id, ...decision });
  }

  perform('seller', 5 * DAY_HOURS, 'check', {
    kind: 'authenticity',
    reference: 'ساعة سويسرية، رقم 7741',
  });
  perform('seller', 3, 'check', { kind: 'brand', reference: 'وكيل معتمد لسماعات سوني' });
  perform('buyer', 4 * DAY_HOURS, 'check', { kind: 'business', reference: 'مشغل سارة للهدايا' });

  for (const person of ['buyer', 'seller'] as const)
    perform(person, 90 * DAY_HOURS, 'referral.code', {});
  // Two members who were invited with these codes, and have bought something since.
  teamData.referrerOf[idOfPerson('hossam')] = idOfPerson('buyer');
  // The key is the invited member and the value is the one who invited them. This is written
  // directly, without an action.
  teamData.referrerOf[idOfPerson('khaled')] = idOfPerson('seller');

  // Made five hours ago and valid for four more days from now. 22,400 pounds are passed as
  // 2,240,000 piastres.
  for (const [seller, offer, price] of SPECIAL_OFFERS) {
    perform(seller, 5, 'favorites.offer', {
      offer,
      price: price * 100,
      expires: inHours(4 * DAY_HOURS),
    });
  }
}

/**
 * One conversation about an offer, with its messages from the oldest to the newest, because the
 * first one determines when the thread starts.
 */
interface ShopChat {
  buyer: PersonKey;
  offer: string;
  /** The seller of the offer; `staff` is the employee who answers. */
  owner: PersonKey;
  /**
   * Left out when the owner answers personally.
   */
  staff?: PersonKey;
  messages: [by: 'buyer' | 'store', hoursAgo: number, text: string][];
  /** `price` is in pounds. */
  deal?: { price: number; quantity: number; delivery: string; expiresInDays: number };
  /**
   * `inDays` counts from now, so the meeting is still ahead when the marketplace starts.
   */
  meeting?: { name: string; address: string; inDays: number };
}

const SHOP_CHATS: ShopChat[] = [
  {
    buyer: 'buyer',
    offer: 'wh-1000xm5-1',
    owner: 'seller',
    staff: 'karim',
    messages: [
      ['buyer', 26, 'مساء الخير، أحتاج سماعتين لمكتبنا. هل يوجد سعر أفضل للقطعتين؟'],
      ['store', 25, 'أهلًا بحضرتك. القطعتان متاحتان بالضمان، وأراجع السعر مع المدير.'],
      ['buyer', 24, 'ممتاز، والاستلام يفضل أن يكون في مدينة نصر.'],
      ['store', 2, 'وافق المدير على سعر خاص لحضرتك. ثبّتّ التفاصيل هنا.'],
    ],
    deal: {
      price: 13_900,
      quantity: 2,
      delivery: 'استلام من فرع مدينة نصر خلال يومين',
      expiresInDays: 5,
    },
  },
  {
    buyer: 'buyer',
    offer: 'sm-s921b-1',
    owner: 'phones',
    staff: 'tarek',
    messages: [
      ['buyer', 75, 'هل النسخة بشريحتين؟'],
      ['store', 73, 'نعم، شريحتان مع eSIM. المواصفات كاملة هنا: https://specs.example/s24'],
    ],
  },
  {
    buyer: 'amr',
    offer: 'ideapad-slim-3-1',
    owner: 'seller',
    messages: [['buyer', 5, 'صباح الخير، هل يمكن ترقية الذاكرة إلى 32 جيجا قبل الشحن؟']],
  },
  {
    buyer: 'hossam',
    offer: 'cfi-2000-1',
    owner: 'seller',
    staff: 'mona',
    messages: [
      ['buyer', 50, 'أريد تجربة الجهاز قبل الدفع.'],
      ['store', 49, 'يسعدنا ذلك. نلتقي في مكان عام قريب من الفرع.'],
    ],
    meeting: { name: 'سيتي سنتر المعادي', address: 'المدخل الرئيسي، أمام خدمة العملاء', inDays: 2 },
  },
  {
    buyer: 'seller',
    offer: '55ur78006ll-1',
    owner: 'appliances',
    messages: [
      ['buyer', 30, 'أحتاج خمس شاشات للعرض في الفروع. ما أقرب موعد للتوريد؟'],
      ['store', 28, 'الخمس متاحة الآن، والتوصيل للقاهرة خلال ثلاثة أيام.'],
    ],
    deal: {
      price: 21_400,
      quantity: 5,
      delivery: 'توصيل إلى مخزن المعادي، والتركيب علينا',
      expiresInDays: 6,
    },
  },
];

interface Case {
  by: PersonKey;
  /** The product in an order of `by`, or of the demo buyer if the seller complains. */
  about: string;
  /**
   * May be a fraction: 0.5 is twelve hours ago.
   */
  daysAgo: number;
  reason: string;
  /**
   * Without it the case stays as it was opened.
   */
  decision?: { status: 'review' | 'decided' | 'closed'; decision: string };
}

const CASES: Case[] = [
  {
    by: 'buyer',
    about: 'ideapad-slim-3-1',
    daysAgo: 5,
    reason: 'الشاشة بها خط رأسي، والمتجر يطلب أن أتحمل أنا تكلفة الشحن للفحص.',
    decision: {
      status: 'decided',
      decision: 'الشحن على المتجر: العيب ظهر خلال 14 يومًا. بانتظار موعد المندوب.',
    },
  },
  {
    by: 'seller',
    about: 'ryzen-5-7600-1',
    daysAgo: 0.5,
    reason: 'المشتري يطلب تغيير العنوان بعد تجهيز الطرد، ولا يرد على الهاتف.',
  },
  {
    by: 'mostafa',
    about: 'sm-s921b-1',
    daysAgo: 0.2,
    reason: 'دفعت ولم يصلني رقم التتبع حتى الآن.',
  },
];

/** Special prices for members who saved the offer in a list. */
const SPECIAL_OFFERS: [seller: PersonKey, offer: string, pounds: number][] = [
  ['seller', 'ideapad-slim-3-1', 22_400],
  ['phones', 'wh-1000xm5-2', 14_100],
];
