/*
 * Checks how the two kinds of rows are merged, ordered and searched. All cases share one set of
 * rows built from four conversations and one thread.
 */
import { inboxRows, matchingRows } from './model';

/**
 * Times are compared as text: "2026-05-01T09" comes before "2026-05-01T10:00:00Z", so row 4 is
 * older than row 1. Row 2 has no time, and its empty string sorts last.
 */
const rows = inboxRows(
  [
    {
      id: 1,
      other: 'منى',
      title: 'كنبة',
      last: 'تمام',
      last_at: '2026-05-01T10:00:00Z',
      unread: 2,
    },
    { id: 2, other: 'أحمد فؤاد', title: 'هيونداي', last_kind: 'offer', unread: 0 },
    { id: 3, other: 'سارة', last_at: '2026-05-02T10:00:00Z', unread: 0 },
    { id: 4, other: 'كريم', last: '', last_kind: 'image', last_at: '2026-05-01T09', unread: 0 },
  ],
  [
    {
      id: 'team',
      title: 'الورشة',
      messages: [{ name: 'منى', body: 'وصلت القطعة', at: '2026-05-03T08:00:00Z' }],
    },
  ],
);

test('inboxRows puts the latest first, and has a text for conversations without messages', () => {
  expect(rows.map(({ title, body }) => [title, body])).toEqual([
    ['الورشة', 'وصلت القطعة'],
    ['سارة', 'ابدأ المحادثة'],
    ['منى', 'تمام'],
    ['كريم', 'صورة'],
    ['أحمد فؤاد', 'عرض سعر'],
  ]);
});

// Each word must occur in the same row, in its title, subject or body. The first search finds row
// 2 by its name, despite the different alef, and by its offer label. The second has words from two
// rows and finds none. A blank search leaves just the filter.
test.each([
  ['all', 'احمد عرض', ['ad:2']],
  ['all', 'منى هيونداي', []],
  ['unread', '', ['ad:1']],
  ['stores', ' ', ['store:team']],
] as const)(
  'matchingRows for the filter "%s" and the search "%s" are %j',
  (filter, search, keys) => {
    expect(matchingRows(rows, filter, search).map(({ key }) => key)).toEqual(keys);
  },
);
