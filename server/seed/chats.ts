/*
 * Fills the state with example conversations by replaying written lines through the same functions
 * that open chats, add messages and accept offers. Each chat finds its listing by title and its
 * buyer by name, so accounts and listings have to exist before `seedChats` runs. Times are stored
 * as minutes before the start, which keeps the conversations recent.
 */
import { acceptOffer } from '../chat/offers';
import { addMessage, openConversation, type Message } from '../chat/talk';
import type { State } from '../state';
import { listingByTitle } from './listingByTitle';

/**
 * A plain string is short for a message with only a body; offers and locations need the object.
 */
type Content = string | Partial<Message>;
type Line = [side: 'buyer' | 'seller', minutesAgo: number, content: Content, unread?: 'unread'];

interface Chat {
  titleStart: string;
  /** The buyer's name. */
  from: string;
  /**
   * Oldest first, because the lines are added in this order and not sorted by time.
   */
  lines: Line[];
}

/** Example conversations that exist when the server starts. */
const CHATS: Chat[] = [
  {
    titleStart: 'آيفون 13 أزرق',
    from: 'سارة محمود',
    lines: [
      ['buyer', 1490, 'السلام عليكم، فيه تفاوض في السعر؟'],
      ['seller', 1475, 'وعليكم السلام. بسيط، بعد المعاينة'],
      ['buyer', 1468, { kind: 'offer', amount: 17000, status: 'rejected' }],
      ['seller', 1460, 'لو حابة تحجزيه ممكن تحوّلي عربون صغير'],
      ['buyer', 26, 'مساء الخير، الموبايل لسه موجود؟'],
      ['seller', 19, 'أيوه موجود، وممكن تعاينيه في مدينة نصر النهارده'],
      ['seller', 18, 'البطارية 87 والعلبة معاه', 'unread'],
    ],
  },
  {
    titleStart: 'قطة شيرازي',
    from: 'سارة محمود',
    lines: [
      ['buyer', 150, 'بتاكل أكل عادي ولا دراي فود بس؟'],
      ['seller', 141, 'دراي فود وفراخ مسلوقة، وهبعت معاها كيس يكفي أسبوع'],
    ],
  },
  {
    titleStart: 'هيونداي إلنترا AD',
    from: 'كريم عادل',
    lines: [
      ['buyer', 95, 'ممكن أفحصها في مركز قريب من المعادي؟'],
      ['seller', 80, 'طبعًا، حدد اليوم وأجيلك هناك'],
      ['buyer', 30, { kind: 'offer', amount: 860000, status: 'pending' }, 'unread'],
      [
        'buyer',
        28,
        {
          kind: 'location',
          meta: { lat: 29.96, lng: 31.257, approx: true, label: 'أمام مركز الفحص' },
        },
        'unread',
      ],
      ['buyer', 12, 'بكرة الساعة 5 مناسب؟', 'unread'],
    ],
  },
  {
    titleStart: 'كنبة ركنة مودرن',
    from: 'ياسمين طارق',
    lines: [['buyer', 48, 'التوصيل للتجمع بكام؟', 'unread']],
  },
  {
    titleStart: 'بلايستيشن 5 نسخة ديسك',
    from: 'حسام الدين علي',
    lines: [
      ['buyer', 46, 'الدراعات أصلية الاتنين؟'],
      ['seller', 41, 'أيوه، واحد منهم لسه في علبته'],
      ['buyer', 37, 'تمام، هكلمك بالليل لو هنزل المعادي', 'unread'],
    ],
  },
  {
    titleStart: 'دراجة جبلية ترينكس',
    from: 'نهى إبراهيم',
    lines: [
      ['buyer', 260, 'تنفع لبنت 13 سنة طولها 155؟'],
      ['seller', 244, 'تنفع، والكرسي بينزل كمان'],
      ['buyer', 240, { kind: 'offer', amount: 7000, status: 'accepted' }],
      ['seller', 230, 'اتفقنا، هستناكي بكرة الساعة 6 عند بوابة المترو'],
    ],
  },
  {
    titleStart: 'كاميرا كانون 250D',
    from: 'دينا حلمي',
    lines: [
      ['buyer', 1630, 'عدد اللقطات كام؟'],
      ['seller', 1610, '11 ألف تقريبًا، وهبعتلك صورة من الشاشة'],
      ['buyer', 1604, 'مستنياها، شكرًا'],
    ],
  },
  {
    titleStart: 'هيونداي إلنترا AD',
    from: 'عمرو سعيد',
    lines: [
      ['buyer', 1900, { kind: 'offer', amount: 780000, status: 'rejected' }],
      ['seller', 1890, 'بعيد عن السعر يا فندم، آخر كلام 880'],
    ],
  },
  {
    titleStart: 'كنبة ركنة مودرن',
    from: 'هدى منصور',
    lines: [
      ['buyer', 3100, 'القماش بيتفك ويتغسل؟'],
      ['seller', 3060, 'المخدات بس، والباقي بيتنضف بالبخار'],
      ['buyer', 3050, 'هشوف المقاس عندي وأرد عليك'],
    ],
  },
  {
    titleStart: 'سماعة هيدسيت جيمنج',
    from: 'عمر الشافعي',
    lines: [
      ['buyer', 4400, 'ينفع شحن لأكتوبر والدفع عند الاستلام؟'],
      ['seller', 4380, 'ينفع، الشحن 60 جنيه'],
    ],
  },
];

export function seedChats(state: State): void {
  for (const { titleStart, from, lines } of CHATS) {
    const listing = listingByTitle(state, titleStart);
    const buyer = [...state.accounts.values()].find(({ name }) => name === from);
    // A misspelt name stops the seeding here, while the chats before it are already in the state.
    if (!buyer) throw new Error(`No such person: ${from}`);
    const conversation = openConversation(state, listing.id, buyer.id);
    for (const [side, minutesAgo, content, unread] of lines) {
      // Minutes to milliseconds: 26 minutes ago is 1,560,000 ms before now.
      const time = state.now() - minutesAgo * 60_000;
      // The seller isn't named in the chat, since the listing already determines who that is.
      const sender = side === 'buyer' ? buyer.id : listing.sellerId;
      const message = typeof content === 'string' ? { body: content } : content;
      // Read one minute after sending, or null while unread. A read line therefore has to be at
      // least a minute old, or it would be read in the future.
      const readAt = unread ? null : time + 60_000;
      // The spread comes first, so the sender and times computed here win over anything in the
      // content.
      const savedMessage = addMessage(state, conversation, {
        ...message,
        sender,
        at: time,
        readAt,
      });
      // Needs the saved message, not the written content. It runs inside the loop, so the
      // acceptance takes effect before later lines are added: the bicycle offer of 7,000 is
      // accepted before the seller's closing line.
      if (savedMessage.status === 'accepted') acceptOffer(state, conversation, savedMessage);
    }
  }
}
