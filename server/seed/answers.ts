/*
 * Picks the reply that a simulated chat partner gives to a message and, for offers and meetings,
 * updates their status along the way. The kind of message decides first: offers and meetings have
 * their own functions, places, pictures and recordings get a fixed sentence, and the rest is
 * answered by its text. The partner stands on the side opposite the sender, which selects both the
 * price rule and the list of replies. The reply is only returned; adding it to the conversation is
 * left to the caller.
 */
import { groupThousands } from '@/lib/digits';
import { currencyLabel, regions } from '@/locale/markets';

import { acceptOffer, isReservedForOther } from '../chat/offers';
import type { Conversation, Message } from '../chat/talk';
import type { State } from '../state';
import { isJob } from '../topics/talent/jobs';

/** The answers of a simulated seller. The first pattern that matches the buyer's message counts. */
const ANSWERS_BY_TOPIC: [pattern: RegExp, answer: string][] = [
  [/موجود|متاح|اتباع/, 'أيوه موجود. المعاينة ممكنة النهارده أو بكرة.'],
  [/آخر|نهائي|أقل|خصم|تخفيض/, 'فيه تفاوض بسيط. ابعت عرض سعر من هنا وهرد عليك.'],
  [/سعر|بكام|كام/, 'السعر زي ما هو مكتوب في الإعلان، وفيه تفاوض بسيط عند المعاينة.'],
  [/فين|مكان|عنوان|منطقة/, 'المكان مكتوب في الإعلان، وممكن نتقابل في مكان عام قريب.'],
  [/توصيل|شحن/, 'ممكن نتفق على التوصيل، بس المعاينة الأول أحسن.'],
  [/ضمان|فاتورة|علبة/, 'كل اللي معاه مكتوب في الوصف، وأجيبهولك معايا وقت المعاينة.'],
  [/صور|صورة|فيديو/, 'حاضر، هصورلك كام صورة زيادة النهارده.'],
  [/بكرة|النهارده|ميعاد|معاد|الساعة/, 'مناسب. ابعت اقتراح مكان اللقاء من المرفقات وهأكده.'],
  [/شكر|تسلم/, 'العفو، تحت أمرك.'],
];

/**
 * Fallbacks for a buyer's text that matches no topic. The list must not be empty, because the
 * index is taken modulo its length.
 */
const SELLER_ANSWERS = [
  'أهلًا وسهلًا. أي سؤال عن الإعلان أنا معاك.',
  'تمام، والمعاينة في أي وقت يناسبك.',
  'براحتك، وفي انتظار قرارك.',
];

const BUYER_ANSWERS = [
  'تمام، شكرًا على الرد. هفكر وأرجعلك.',
  'كويس جدًا. المعاينة بكرة تنفع؟',
  'اتفقنا، أكلمك قبل ما أتحرك.',
];

const CANDIDATE_ANSWERS = [
  'أهلًا بحضرتك، الفرصة تهمني. إمتى تناسبكم المقابلة؟',
  'تمام، متاح في أي يوم بعد الظهر.',
  'شكرًا، وهبعت أي أوراق تحتاجوها قبل المقابلة.',
];

/** A simulated member's answer to a message. It also accepts or declines offers and meetings. */
export function answerTo(state: State, conversation: Conversation, message: Message): string {
  // The answer comes from the other side.
  const answersAsSeller = message.sender === conversation.buyer;
  if (message.kind === 'offer') return answerOffer(state, conversation, message, answersAsSeller);
  if (message.kind === 'meeting') return answerMeeting(state, message);
  if (message.kind === 'location') return 'وصلني الموقع، شكرًا.';
  if (message.kind === 'image') return 'الصورة وصلت وواضحة، شكرًا.';
  if (message.kind === 'audio') return 'سمعت رسالتك. تمام، متفقين.';
  // False when the partner answers as the buyer and undefined when no topic fits; both lead to the
  // general replies. Order matters: "آخر كلام كام" also contains the word of the price topic, but
  // the earlier pattern for haggling wins.
  const match = answersAsSeller && ANSWERS_BY_TOPIC.find(([pattern]) => pattern.test(message.body));
  if (match) return match[1];
  const answers = answersAsSeller ? SELLER_ANSWERS : buyerAnswers(state, conversation);
  // The number of messages selects the reply, so the same state gives the same answer: with 7
  // messages and 3 replies it is index 1, the second one.
  return answers[conversation.messages.length % answers.length]!;
}

function buyerAnswers(state: State, conversation: Conversation): string[] {
  const listing = state.listings.get(conversation.listing);
  // A listing that is no longer in the state counts as an ordinary sale.
  return listing && isJob(listing) ? CANDIDATE_ANSWERS : BUYER_ANSWERS;
}

/** A seller accepts a little less than the price, and a buyer pays no more than the price. */
function answerOffer(
  state: State,
  conversation: Conversation,
  offer: Message,
  answersAsSeller: boolean,
): string {
  const listing = state.listings.get(conversation.listing);
  const price = listing?.price ?? 0;
  const amount = offer.amount ?? 0;
  // Rounded up to tens, which in dinars may be more than the price.
  const lowestPrice = Math.min(price, Math.ceil((price * 0.93) / 10) * 10);
  // For a price of 17,500 the limit is 16,275, rounded up to 16,280: a seller agrees from there
  // on, a buyer up to 17,500. For a price of 5 the rounding gives 10, and the minimum brings it
  // back to 5.
  const isFair = answersAsSeller ? amount >= lowestPrice : amount <= price;
  const isReserved =
    answersAsSeller && listing !== undefined && isReservedForOther(listing, conversation.buyer);
  const accepts = isFair && !isReserved;
  // An offer that was decided before keeps its status; only the reply is worked out again.
  if (offer.status === 'pending') {
    if (accepts) acceptOffer(state, conversation, offer);
    else offer.status = 'rejected';
  }
  if (accepts) return 'تمام، العرض مقبول. نتفق على مكان وميعاد التسليم؟';
  // Comes before the price replies, so a buyer isn't asked to raise an offer for something held
  // for another person.
  if (isReserved) return 'محجوز لحد تاني دلوقتي. لو الحجز اتلغى هقولك.';
  if (!answersAsSeller) return 'كتير شوية عن المكتوب في الإعلان.';
  const currency = currencyLabel(regions[listing?.market ?? 'EG'].currency);
  return `العرض قليل شوية. آخر كلام ${groupThousands(lowestPrice)} ${currency}.`;
}

function answerMeeting(state: State, { meta }: Message): string {
  // A time that can't be parsed gives NaN, which compares as false, so it is declined just like a
  // missing or past one.
  const isPossible = meta?.at !== undefined && Date.parse(meta.at) > state.now();
  if (meta?.status === 'proposed') meta.status = isPossible ? 'accepted' : 'declined';
  return isPossible ? 'المكان والميعاد مناسبين. أشوفك هناك.' : 'الميعاد ده فات، محتاجين وقت تاني.';
}
