import {
  flag,
  itemsOf,
  list,
  maybe,
  number,
  or,
  orNull,
  record,
  text,
  type Read,
} from '@/lib/read';

/** A row of the conversation list. */
export type ConversationSummary = Read<typeof readConversation>;
const readConversation = record({
  id: number,
  /** The other side's name and picture. */
  other: maybe(text),
  other_avatar: maybe(text),
  /** Of the listing. */
  title: maybe(text),
  /** The last message: its text, its kind, its ISO time. */
  last: maybe(text),
  last_kind: maybe(text),
  last_at: maybe(text),
  /** Messages that the user hasn't seen. */
  unread: or(number, 0),
});
export const readConversations = itemsOf(readConversation);

/** The conversation that a first message has opened. */
export const readStarted = record({ id: number });

/** Who talks about what. */
export type ChatConversation = Read<typeof readChatConversation>;
const readChatConversation = record({
  seller_id: number,
  buyer_id: number,
  listing_id: number,
  /** Of the listing; the price in whole units of the currency, 0 for none. */
  title: or(text, ''),
  price: or(number, 0),
  currency: or(text, 'EGP'),
  img: or(text, ''),
  /** The other side. */
  other: or(text, ''),
  other_avatar: or(text, ''),
  other_verified: or(flag, false),
});

/** What a meeting or a location says, and whether a message was sent in somebody's absence. */
type ChatMeta = Read<typeof readMeta>;
const readMeta = record({
  auto: maybe(flag),

  /** A meeting: the kind of place, the name of the very place, and ISO times. */
  place: maybe(text),
  name: maybe(text),
  at: maybe(text),
  /** Another time that would do. */
  alternative: maybe(text),
  note: maybe(text),
  /** "proposed", "accepted", "declined" or "cancelled". */
  status: maybe(text),

  /** A location, exact only where `approx` is false. */
  lat: maybe(number),
  lng: maybe(number),
  approx: maybe(flag),
  label: maybe(text),
});

export type MeetingProposal = Pick<
  ChatMeta,
  'place' | 'name' | 'at' | 'alternative' | 'note' | 'status'
>;
export type SharedLocation = Pick<ChatMeta, 'lat' | 'lng' | 'approx' | 'label'>;

export type ChatMessage = Read<typeof readChatMessage>;
const readChatMessage = record({
  id: number,
  sender_id: number,
  /** "text", "offer", "image", "audio", "system", "meeting" or "location". */
  kind: or(text, 'text'),
  /** For a photo, its caption. */
  body: or(text, ''),
  /** Of an offer: in the conversation's currency; "pending", "accepted" or "rejected". */
  amount: maybe(number),
  status: maybe(text),
  image_uri: maybe(text),
  audio_uri: maybe(text),
  created_at: or(text, ''),
  /** When the other side read it. */
  read_at: orNull(text),
  /** What the reader should beware of. */
  warnings: list(text),
  meta: maybe(readMeta),
});

/** A whole conversation, oldest message first. */
export type ChatThread = Read<typeof readThread>;
export const readThread = record({
  /** The reader's own id. */
  me: number,
  conv: readChatConversation,
  messages: list(readChatMessage),
});

/** What somebody's absence answers. */
export type AutoReplySettings = Read<typeof readAutoReply>;
export const readAutoReply = record({ enabled: or(flag, false), text: or(text, '') });
