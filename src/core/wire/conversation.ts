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

/** A conversation in the list of conversations. */
export type ConversationSummary = Read<typeof readConversation>;
const readConversation = record({
  id: number,
  /** The other person's name. */
  other: maybe(text),
  other_avatar: maybe(text),
  /** The listing's title. */
  title: maybe(text),
  /** The text of the last message. */
  last: maybe(text),
  last_kind: maybe(text),
  last_at: maybe(text),
  /** The number of unread messages. */
  unread: or(number, 0),
});
export const readConversations = itemsOf(readConversation);

/** The id of a new conversation. */
export const readNewConversation = record({ id: number });

/** The two people and their listing. */
export type ChatConversation = Read<typeof readChatConversation>;
const readChatConversation = record({
  seller_id: number,
  buyer_id: number,
  listing_id: number,
  /** The listing's title. */
  title: or(text, ''),
  /** In whole units of `currency`; 0 for none. */
  price: or(number, 0),
  currency: or(text, 'EGP'),
  img: or(text, ''),
  /** The other person's name. */
  other: or(text, ''),
  other_avatar: or(text, ''),
  other_verified: or(flag, false),
});

/** The details of a meeting or a location, or the mark of an automatic reply. */
type ChatMeta = Read<typeof readMeta>;
const readMeta = record({
  auto: maybe(flag),

  /** The kind of place for a meeting. */
  place: maybe(text),
  name: maybe(text),
  at: maybe(text),
  /** A second proposed time. */
  alternative: maybe(text),
  note: maybe(text),
  /** "proposed", "accepted", "declined" or "cancelled". */
  status: maybe(text),

  /** The position of a shared location. */
  lat: maybe(number),
  lng: maybe(number),
  /** False if the position is exact. */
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
  /** The amount of an offer, in the conversation's currency. */
  amount: maybe(number),
  status: maybe(text),
  image_uri: maybe(text),
  audio_uri: maybe(text),
  created_at: or(text, ''),
  /** When the other person read the message. */
  read_at: orNull(text),
  /** Warnings about possible fraud. */
  warnings: list(text),
  meta: maybe(readMeta),
});

/** A conversation with all its messages, oldest first. */
export type ChatThread = Read<typeof readThread>;
export const readThread = record({
  /** The user's own id. */
  me: number,
  conv: readChatConversation,
  messages: list(readChatMessage),
});

/** The automatic reply while the member is away. */
export type AutoReplySettings = Read<typeof readAutoReply>;
export const readAutoReply = record({ enabled: or(flag, false), text: or(text, '') });
