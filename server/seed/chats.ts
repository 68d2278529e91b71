import { openConversation, say, type Message } from '../chat/talk';
import type { State } from '../state';
import { titled } from './titled';

type Said = string | Partial<Message>;
type Line = [side: 'buyer' | 'seller', minutesAgo: number, said: Said, unread?: 'unread'];

interface Chat {
  /** How the title of the listing begins. */
  about: string;
  /** The buyer's name. */
  from: string;
  lines: Line[];
}

/** Conversations that are already under way when the marketplace opens. */
const CHATS: Chat[] = [
  {
    about: 'آيفون 13 أزرق',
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
    about: 'قطة شيرازي',
    from: 'سارة محمود',
    lines: [
      ['buyer', 150, 'بتاكل أكل عادي ولا دراي فود بس؟'],
      ['seller', 141, 'دراي فود وفراخ مسلوقة، وهبعت معاها كيس يكفي أسبوع'],
    ],
  },
  {
    about: 'هيونداي إلنترا AD',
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
    about: 'كنبة ركنة مودرن',
    from: 'ياسمين طارق',
    lines: [['buyer', 48, 'التوصيل للتجمع بكام؟', 'unread']],
  },
];

export function seedChats(state: State): void {
  for (const { about, from, lines } of CHATS) {
    const listing = titled(state, about);
    const buyer = [...state.accounts.values()].find(({ name }) => name === from);
    if (!buyer) throw new Error(`No such person: ${from}`);
    const conversation = openConversation(state, listing.id, buyer.id);
    for (const [side, minutes, said, unread] of lines) {
      const at = state.now() - minutes * 60_000;
      const sender = side === 'buyer' ? buyer.id : listing.sellerId;
      const message = typeof said === 'string' ? { body: said } : said;
      say(state, conversation, { ...message, sender, at, readAt: unread ? null : at + 60_000 });
    }
  }
}
