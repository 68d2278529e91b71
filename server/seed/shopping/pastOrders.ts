/*
 * Lists the earlier orders that `seedShopOrders` replays: handwritten ones for the demo accounts
 * and 42 generated ones. The generated ones depend only on their index, with no randomness, so
 * each run gives the same buyers, goods and reviews. Offers are named by product id and position,
 * so these lists must follow changes in `GOODS`.
 */
import type { PersonKey } from '../people';

export interface PastOrder {
  buyer: PersonKey;
  /**
   * Counted back from the time of seeding, and may be a fraction: 0.2 is 4.8 hours ago.
   */
  daysAgo: number;
  /** Offers with their quantities. */
  lines: Record<string, number>;
  /** The steps that it went through after it was placed. */
  steps?: readonly string[];
  /**
   * Needed only to differ from the usual choice, which is pickup when there is a `branch` and
   * shipping otherwise.
   */
  method?: 'pickup' | 'shipping';
  /** The branch where the order is picked up. */
  branch?: { owner: PersonKey; number: number };
  /** The owner of the company that it was bought for. */
  company?: PersonKey;
  reason?: string;
  /**
   * Applies to the product on the first line of the order, so give a reviewed order a single
   * product.
   */
  review?: [product: number, seller: number, body: string];
  /** More of the review: `media` are drawings or "film", and `helpful` is the number of votes. */
  reviewExtras?: { fit?: 'small' | 'true' | 'large'; media?: string[]; helpful?: number };
}

/**
 * Shared by many orders, which is fine as long as the steps are only read.
 */
const ALL_STEPS = ['shipped', 'delivered', 'completed'];

/** Orders that the demo accounts find among their purchases and sales. */
const DEMO_ORDERS: PastOrder[] = [
  {
    buyer: 'buyer',
    daysAgo: 34,
    lines: { 'wh-1000xm5-1': 1 },
    steps: ALL_STEPS,
    review: [5, 5, 'العزل ممتاز في المترو، ووصلت في يومين بعلبتها.'],
  },
  { buyer: 'buyer', daysAgo: 21, lines: { 'espresso-50-1': 3 }, steps: ALL_STEPS },
  { buyer: 'buyer', daysAgo: 16, lines: { 'dress-layla-2': 1 }, steps: ['cancelled'] },
  {
    buyer: 'buyer',
    daysAgo: 9,
    lines: { 'ideapad-slim-3-1': 1, 'a1647-2': 1 },
    steps: ['shipped', 'delivered', 'disputed'],
    reason: 'الشاشة بها خط رأسي يظهر بعد ربع ساعة من التشغيل.',
  },
  { buyer: 'buyer', daysAgo: 6, lines: { 'sm-r510-1': 1 }, steps: ['shipped', 'delivered'] },
  { buyer: 'buyer', daysAgo: 2, lines: { 'redmi-note-13-1': 1 }, steps: ['shipped'] },
  { buyer: 'buyer', daysAgo: 1, lines: { 'ryzen-5-7600-1': 1, 'b650-tomahawk-1': 1 } },
  { buyer: 'buyer', daysAgo: 1, lines: { 'ideapad-slim-3-1': 2 }, company: 'software' },
  {
    buyer: 'buyer',
    daysAgo: 1,
    lines: { 'wh-1000xm5-1': 1 },
    branch: { owner: 'seller', number: 1 },
  },
  { buyer: 'mona', daysAgo: 3, lines: { 'sm-s921b-1': 1 }, steps: ['shipped'] },
  { buyer: 'dina', daysAgo: 1, lines: { 'a1647-1': 6 }, company: 'seller' },
  { buyer: 'amr', daysAgo: 1, lines: { 'cfi-2000-1': 1 } },
  { buyer: 'amr', daysAgo: 0.2, lines: { 'ideapad-slim-3-1': 1 } },
  { buyer: 'hossam', daysAgo: 0.1, lines: { 'ideapad-slim-3-1': 1 } },
  { buyer: 'mostafa', daysAgo: 0.3, lines: { 'sm-s921b-1': 1 } },
  { buyer: 'mona', daysAgo: 0.5, lines: { 'tw-j80s2-1': 1 }, method: 'pickup' },
  {
    buyer: 'karim',
    daysAgo: 64,
    lines: { 'wh-1000xm5-2': 1 },
    steps: ALL_STEPS,
    review: [5, 5, 'البطارية تكفي أسبوعًا من المشاوير، والمكالمات واضحة في الشارع.'],
    reviewExtras: { media: ['headset-black'], helpful: 9 },
  },
  {
    buyer: 'noha',
    daysAgo: 31,
    lines: { 'wh-1000xm5-2': 1 },
    steps: ALL_STEPS,
    review: [4, 5, 'الصوت نقي، لكنها تضغط قليلًا بعد ثلاث ساعات.'],
    reviewExtras: { fit: 'small', media: ['film', 'headset-black'], helpful: 4 },
  },
  {
    buyer: 'mona',
    daysAgo: 96,
    lines: { 'armchair-1-1': 1 },
    steps: ALL_STEPS,
    review: [5, 5, 'مريح وثابت، والأرجل خشب حقيقي. اطلبوا عينة القماش أولًا.'],
    reviewExtras: { fit: 'true', media: ['armchair-navy', 'livingroom-beige'], helpful: 17 },
  },
  {
    buyer: 'dina',
    daysAgo: 22,
    lines: { 'dress-layla-3': 1 },
    steps: ALL_STEPS,
    review: [5, 5, 'لون هادئ وقطن حقيقي. أخذت L وكان M يكفيني.'],
    reviewExtras: { fit: 'large', media: ['dress-pink'], helpful: 6 },
  },
  {
    buyer: 'noha',
    daysAgo: 15,
    lines: { 'dress-layla-1': 1 },
    steps: ALL_STEPS,
    review: [4, 5, 'مظبوط تمامًا على الجدول.'],
    reviewExtras: { fit: 'true' },
  },
];

/**
 * Buyers are taken three places apart: positions 0, 3, 1, 4, 2, then again. As 3 and 5 have no
 * common factor, all five get a turn; a list of six would use only two.
 */
const SHOPPERS: PersonKey[] = ['hossam', 'mostafa', 'amr', 'khaled', 'omar'];
const POPULAR_OFFERS = [
  'wh-1000xm5-1',
  'redmi-note-13-1',
  'espresso-50-1',
  'sm-r510-1',
  'a1647-1',
  'sm-s921b-1',
  'rm750e-1',
];
/**
 * Also five long, so each shopper keeps meeting the same entry here, and the `undefined` one
 * leaves the same shopper without reviews. Another length would mix them.
 */
const REVIEWS: PastOrder['review'][] = [
  [5, 5, 'كما في الوصف، والتغليف محكم.'],
  [4, 5, 'جيد مقابل سعره، والبائع يرد بسرعة.'],
  undefined,
  [3, 4, 'تأخر يومًا عن الموعد، والمنتج سليم.'],
  [5, 4, ''],
];

/** Many more orders, so that there are enough ratings and usual prices. */
const OTHER_ORDERS = Array.from({ length: 42 }, (_, index): PastOrder => {
  // With seven offers and 42 orders, each offer is ordered six times.
  const offer = POPULAR_OFFERS[index % POPULAR_OFFERS.length]!;
  const quantity = index % 9 === 0 ? 2 : 1;
  // True for indexes 7, 18, 29 and 40. These orders get no review, as the goods never arrived;
  // index 18 is also one of the double quantities.
  const isCancelled = index % 11 === 7;
  return {
    buyer: SHOPPERS[(index * 3) % SHOPPERS.length]!,
    daysAgo: 12 + index * 1.7,
    lines: { [offer]: quantity },
    steps: isCancelled ? ['cancelled'] : ALL_STEPS,
    review: isCancelled ? undefined : REVIEWS[index % REVIEWS.length],
  };
});

/** The oldest first. */
export const ORDERS: PastOrder[] = [...OTHER_ORDERS.toReversed(), ...DEMO_ORDERS];
