/*
 * Tests how rowsOf merges loaded and outgoing messages and where it starts a new day. Small
 * builders fill in the required fields, so each case names only what matters to it. rowTexts turns
 * the rows into strings, which checks order, key, text and sending state in one comparison.
 */
import type { ChatMessage, ChatThread } from '@/core/wire/conversation';

import { rowsOf, type Outgoing } from './model';

const ME = 1;

/**
 * `fields` is spread last, so a test can replace any default, such as the sender.
 */
const chatMessage = (id: number, body: string, fields: Partial<ChatMessage> = {}): ChatMessage => ({
  id,
  sender_id: ME,
  kind: 'text',
  body,
  created_at: '2026-05-01T10:00:00Z',
  read_at: null,
  warnings: [],
  ...fields,
});

const threadOf = (...messages: ChatMessage[]): ChatThread => ({
  me: ME,
  conv: {
    seller_id: 2,
    buyer_id: ME,
    listing_id: 7,
    title: '',
    price: 0,
    currency: 'EGP',
    img: '',
    other: '',
    other_avatar: '',
    other_verified: false,
  },
  messages,
});

/**
 * `after: 10` means that only messages with an id above 10 can be the arrived copy.
 */
const outgoingText = (key: string, body: string, fields: Partial<Outgoing> = {}): Outgoing => ({
  key,
  kind: 'text',
  body,
  at: '2026-05-01T10:05:00Z',
  after: 10,
  taken: false,
  ...fields,
});

/**
 * A row that isn't being sent has false in third place, which the filter drops: 'a تمام' instead
 * of 'a تمام sending'.
 */
const rowTexts = (thread: ChatThread, ...outgoing: Outgoing[]) =>
  rowsOf(thread, outgoing).map(({ key, message, sending }) =>
    [key, message.body, sending && 'sending'].filter(Boolean).join(' '),
  );

test('rowsOf shows a sent message once: while it is sent, accepted and arrived', () => {
  // Has the same text and sender as the two outgoing ones, but its id 10 is not above `after`, so
  // neither may claim it.
  const old = chatMessage(10, 'تمام');
  const [first, second] = [outgoingText('a', 'تمام'), outgoingText('b', 'تمام')];
  expect(rowTexts(threadOf(old), first, second)).toEqual([
    'b تمام sending',
    'a تمام sending',
    '10 تمام',
  ]);
  // Accepted but not yet in the thread: the row stays, without 'sending'.
  expect(rowTexts(threadOf(old), { ...first, taken: true })).toEqual(['a تمام', '10 تمام']);
  // An equal message from the other person doesn't count. An arrived one matches only one of the two sent.
  const theirMessage = chatMessage(11, 'تمام', { sender_id: 2 });
  // Message 12 goes to `first`, which comes earlier in the outgoing list, and takes over its key
  // 'a'. `second` finds nothing left to claim and stays pending.
  expect(rowTexts(threadOf(old, theirMessage, chatMessage(12, 'تمام')), first, second)).toEqual([
    'b تمام sending',
    'a تمام',
    '11 تمام',
    '10 تمام',
  ]);
});

test('rowsOf marks the first message of each day, even with an invalid time', () => {
  const rows = rowsOf(
    threadOf(
      chatMessage(1, 'أ', { created_at: '2026-05-01T10:00:00Z' }),
      chatMessage(2, 'ب', { created_at: '2026-05-01T11:00:00Z' }),
      chatMessage(3, 'ج', { created_at: '2026-05-03T11:00:00Z' }),
      chatMessage(4, 'د', { created_at: 'غدًا' }),
    ),
    [],
  );
  // Newest first, so this reads messages 4, 3, 2, 1. Only message 2 shares its day with the one
  // before it. The invalid time of message 4 becomes 'Invalid Date', which differs from the day of
  // message 3.
  expect(rows.map(({ opensDay }) => opensDay)).toEqual([true, true, false, true]);
});
