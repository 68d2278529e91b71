import type { ChatConversation, ChatMessage, ChatThread } from '@/core/wire/conversation';

/** The other side of the conversation, as the user of this phone sees it. */
export function otherSide({ buyer_id, seller_id }: ChatConversation, me: number) {
  const id = me === seller_id ? buyer_id : seller_id;
  return { id, sells: id === seller_id };
}

/** The newest own message that the other side has read: only that one says so. */
export const lastRead = ({ me, messages }: ChatThread): number | undefined =>
  messages.findLast(({ sender_id, read_at }) => sender_id === me && read_at)?.id;

/** What the user has sent from this screen: it stands in the conversation before it has arrived. */
export interface Outgoing {
  key: string;
  kind: 'text' | 'image';
  body: string;
  /** The photo on this phone. */
  photo?: string;
  at: string;
  /** The newest message there was when it was sent. */
  after: number;
  /** The server has taken it; the conversation will show it with the next look. */
  taken: boolean;
  /** That look has come: the conversation holds it, in whatever words the server has made of it. */
  listed?: boolean;
}

/** The message that an outgoing one has become, by its key. Of two equal ones each has its own. */
export function arrivals(
  { me, messages }: ChatThread,
  outgoing: readonly Pick<Outgoing, 'key' | 'kind' | 'body' | 'after'>[],
): Map<string, ChatMessage> {
  const arrived = new Map<string, ChatMessage>();
  const claimed = new Set<ChatMessage>();
  for (const { key, kind, body, after } of outgoing) {
    const first = messages.findLastIndex(({ id }) => id <= after) + 1;
    const found = messages
      .slice(first)
      .find(
        (message) =>
          message.sender_id === me &&
          message.kind === kind &&
          message.body.trim() === body.trim() &&
          !claimed.has(message),
      );
    if (!found) continue;
    claimed.add(found);
    arrived.set(key, found);
  }
  return arrived;
}

/** A row of the conversation. */
export interface Row {
  key: string;
  message: ChatMessage;
  /** On its way. */
  sending: boolean;
  /** The photo on this phone, which needs no loading. */
  photo?: string;
  /** The first of its day. */
  opensDay: boolean;
}

/** What the list shows, newest first. */
export function rowsOf(thread: ChatThread, outgoing: readonly Outgoing[]): Row[] {
  const arrived = arrivals(thread, outgoing);
  const sentFrom = new Map(outgoing.map((one) => [arrived.get(one.key), one]));
  const rows = thread.messages.map((message) => {
    const own = sentFrom.get(message);
    return { key: own?.key ?? String(message.id), message, sending: false, photo: own?.photo };
  });
  for (const one of outgoing) {
    if (one.listed || arrived.has(one.key)) continue;
    rows.push({
      key: one.key,
      message: messageOf(one, thread.me),
      sending: !one.taken,
      photo: one.photo,
    });
  }
  let day = '';
  return rows
    .map(({ photo, ...row }) => {
      const before = day;
      day = dayOf(row.message.created_at);
      return { ...row, ...(photo && { photo }), opensDay: day !== before };
    })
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

/** Of this phone's calendar. */
const dayOf = (time: string) => new Date(time).toDateString();
