import type { ChatConversation, ChatMessage, ChatThread } from '@/core/wire/conversation';

/** The other person's id, and whether they are the seller. */
export function otherSide({ buyer_id, seller_id }: ChatConversation, me: number) {
  const id = me === seller_id ? buyer_id : seller_id;
  return { id, isSeller: id === seller_id };
}

/** Id of the newest own message that the other person has read, the only one that is marked as read. */
export const findLastReadId = ({ me, messages }: ChatThread): number | undefined =>
  messages.findLast(({ sender_id, read_at }) => sender_id === me && read_at)?.id;

/** A message that was sent from this screen. It is shown before it has arrived. */
export interface Outgoing {
  key: string;
  kind: 'text' | 'image';
  body: string;
  /** The photo's file on this phone. */
  photo?: string;
  at: string;
  /** Id of the newest message when this one was sent. */
  after: number;
  /** The server has accepted the message. */
  taken: boolean;
  /** The conversation was loaded after that, so it contains the message, maybe with a changed text. */
  listed?: boolean;
}

/** Maps the key of each outgoing message to the arrived one. Two equal texts need two arrived messages. */
export function arrivals(
  { me, messages }: ChatThread,
  outgoing: readonly Pick<Outgoing, 'key' | 'kind' | 'body' | 'after'>[],
): Map<string, ChatMessage> {
  const arrived = new Map<string, ChatMessage>();
  const claimed = new Set<ChatMessage>();
  for (const { key, kind, body, after } of outgoing) {
    const firstIndex = messages.findLastIndex(({ id }) => id <= after) + 1;
    const message = messages
      .slice(firstIndex)
      .find(
        (message) =>
          message.sender_id === me &&
          message.kind === kind &&
          message.body.trim() === body.trim() &&
          !claimed.has(message),
      );
    if (!message) continue;
    claimed.add(message);
    arrived.set(key, message);
  }
  return arrived;
}

export interface Row {
  key: string;
  message: ChatMessage;
  sending: boolean;
  /** The photo's file on this phone, which needs no download. */
  photo?: string;
  /** The first message of its day. */
  opensDay: boolean;
}

/** The rows of the list, the newest first. */
export function rowsOf(thread: ChatThread, outgoing: readonly Outgoing[]): Row[] {
  const arrived = arrivals(thread, outgoing);
  const sentHere = new Map<ChatMessage, Outgoing>();
  for (const sentMessage of outgoing) {
    const message = arrived.get(sentMessage.key);
    if (message) sentHere.set(message, sentMessage);
  }
  const loadedRows = thread.messages.map((message) => {
    // A message that was sent from this screen keeps its key, so that React keeps its bubble.
    const sentMessage = sentHere.get(message);
    return {
      key: sentMessage?.key ?? String(message.id),
      message,
      sending: false,
      photo: sentMessage?.photo,
    };
  });
  const pendingRows = outgoing
    .filter(({ key, listed }) => !listed && !arrived.has(key))
    .map((pending) => ({
      key: pending.key,
      message: messageOf(pending, thread.me),
      sending: !pending.taken,
      photo: pending.photo,
    }));

  const rows = [...loadedRows, ...pendingRows];
  const days = rows.map(({ message }) => dayOf(message.created_at));
  return rows
    .map((row, index) => ({ ...row, opensDay: days[index] !== days[index - 1] }))
    .toReversed();
}

const messageOf = ({ kind, body, at }: Outgoing, me: number): ChatMessage => ({
  id: 0,
  sender_id: me,
  kind,
  body,
  created_at: at,
  read_at: null,
  warnings: [],
});

/** In the phone's time zone. */
const dayOf = (time: string) => new Date(time).toDateString();
