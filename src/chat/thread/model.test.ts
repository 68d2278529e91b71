import type { ChatMessage, ChatThread } from '@/core/wire/conversation';

import { rowsOf, type Outgoing } from './model';

const ME = 1;

const said = (id: number, body: string, more: Partial<ChatMessage> = {}): ChatMessage => ({
  id,
  sender_id: ME,
  kind: 'text',
  body,
  created_at: '2026-05-01T10:00:00Z',
  read_at: null,
  warnings: [],
  ...more,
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

const sent = (key: string, body: string, more: Partial<Outgoing> = {}): Outgoing => ({
  key,
  kind: 'text',
  body,
  at: '2026-05-01T10:05:00Z',
  after: 10,
  taken: false,
  ...more,
});

const shown = (thread: ChatThread, ...outgoing: Outgoing[]) =>
  rowsOf(thread, outgoing).map(({ key, message, sending }) =>
    [key, message.body, sending && 'sending'].filter(Boolean).join(' '),
  );

test('rowsOf shows a sent message once: while it is sent, accepted and arrived', () => {
  const old = said(10, 'تمام');
  const [first, second] = [sent('a', 'تمام'), sent('b', 'تمام')];
  expect(shown(threadOf(old), first, second)).toEqual([
    'b تمام sending',
    'a تمام sending',
    '10 تمام',
  ]);
  expect(shown(threadOf(old), { ...first, taken: true })).toEqual(['a تمام', '10 تمام']);
  // An equal message from the other person doesn't count. An arrived one matches only one of the two sent.
  const theirs = said(11, 'تمام', { sender_id: 2 });
  expect(shown(threadOf(old, theirs, said(12, 'تمام')), first, second)).toEqual([
    'b تمام sending',
    'a تمام',
    '11 تمام',
    '10 تمام',
  ]);
});

test('rowsOf marks the first message of each day, even with an invalid time', () => {
  const rows = rowsOf(
    threadOf(
      said(1, 'أ', { created_at: '2026-05-01T10:00:00Z' }),
      said(2, 'ب', { created_at: '2026-05-01T11:00:00Z' }),
      said(3, 'ج', { created_at: '2026-05-03T11:00:00Z' }),
      said(4, 'د', { created_at: 'غدًا' }),
    ),
    [],
  );
  expect(rows.map(({ opensDay }) => opensDay)).toEqual([true, true, false, true]);
});
