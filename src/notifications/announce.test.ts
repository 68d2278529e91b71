/*
 * Checks which inbox entries become phone notifications, in what order and with what words, and
 * how seen entries are remembered. The platform's notifications are mocked, so each test reads the
 * calls of `present`, while the memory of seen entries goes through the test device's files. That
 * memory outlives a single check, which is why it is reset before each test and why the order of
 * checks within a test matters.
 */
import type { NotificationItem } from '@/core/wire/notification';
import { setLanguage } from '@/locale/language';
import { notifications } from '@/platform/notifications';
import { broken, fileTexts } from '@/testing/device';

import { announceNew, clearSeenNotifications, ownerOf, type AnnounceOptions } from './announce';

// Jest moves this call above the imports, so `announce` already gets the mock when it loads.
jest.mock('@/platform/notifications', () => ({
  notifications: {
    createChannel: async () => undefined,
    permission: jest.fn(async () => ({ granted: true, canAskAgain: true })),
    present: jest.fn(async () => undefined),
  },
}));

const present = jest.mocked(notifications.present);
/**
 * Ids in the order of posting, without the prefix: 'tavrio-inbox:2' becomes '2'.
 */
const posted = () => present.mock.calls.map(([id]) => id.replace('tavrio-inbox:', ''));

const minutesAgo = (minutes: number) => new Date(Date.now() - minutes * 60_000).toISOString();

/**
 * The id doubles as the age in minutes, so entry 4 is older than entry 1. Two calls with the same
 * id can differ in `at` and then count as different entries, so tests that check twice reuse the
 * same objects.
 */
const entry = (id: number, fields: Partial<NotificationItem> = {}): NotificationItem => ({
  id,
  at: minutesAgo(id),
  read: false,
  push: true,
  silent: false,
  route: `/listing/${id}`,
  title: 'عرض جديد',
  body: '',
  kind: 'offer',
  ids: [id],
  tab: 'orders',
  image: null,
  actors: [],
  actions: [],
  mute: {},
  priority: 1,
  ...fields,
});

const check = (items: NotificationItem[], options: Partial<AnnounceOptions> = {}) =>
  announceNew({ items }, { owner: 'me', show: true, quiet: false, ...options });

// The empty check makes the inbox of 'me' a known one. Without it, the first check of each test
// would only remember its entries and post nothing.
beforeEach(async () => {
  await clearSeenNotifications();
  await check([]);
  present.mockClear();
});

test('the first check of an inbox announces nothing, later ones announce new entries', async () => {
  const oldEntry = entry(1);
  // The saved memory belongs to 'me', so this owner counts as never checked and entry 1 is only
  // remembered. The next check finds entry 2 new, and the one after that finds nothing.
  await check([oldEntry], { owner: 'somebody else' });
  expect(present).not.toHaveBeenCalled();
  const items = [oldEntry, entry(2)];
  expect(await check(items, { owner: 'somebody else' })).toBe(1);
  expect(await check(items, { owner: 'somebody else' })).toBe(0);
  expect(posted()).toEqual(['2']);
});

test('up to four entries are posted, oldest first; with more, the newest three and a summary', async () => {
  await check([1, 2, 3, 4].map((id) => entry(id)));
  // Four entries don't exceed `MAX_POSTED`, so there is no summary. They are sorted by time, and
  // the highest id is the oldest.
  expect(posted()).toEqual(['4', '3', '2', '1']);
  present.mockClear();
  await check([11, 12, 13, 14, 15].map((id) => entry(id)));
  // Five entries exceed the limit: 5 - 3 = 2 go into the summary, here 15 and 14, and the newest
  // three are posted before it.
  expect(posted()).toEqual(['13', '12', '11', 'summary']);
  expect(present.mock.calls[3]?.[1].body).toBe('وإشعاران آخران في صندوق الإشعارات.');
});

// Each entry fails a different condition. Entry 3 is exactly three days old, which is already too
// old because the age must be below the limit.
test('entries that are read, old, not for the phone or on screen are never posted', async () => {
  const items = [
    entry(1, { read: true }),
    entry(2, { push: false }),
    entry(3, { at: minutesAgo(3 * 24 * 60) }),
    entry(4, { at: 'soon' }),
    entry(5, { route: '/chat/42' }),
  ];
  expect(await check(items, { openRoute: '/chat/42' })).toBe(0);
  // The chat is no longer open, but its entry was remembered by the check before and so stays
  // unannounced.
  expect(await check(items)).toBe(0);
});

test('while the server sends push messages, entries are remembered but not posted', async () => {
  const items = [entry(1)];
  // The entries are saved before `show` is looked at, so turning it on later doesn't announce them
  // belatedly.
  await check(items, { show: false });
  await check(items);
  expect(present).not.toHaveBeenCalled();
});

test('in English, notifications keep names and titles as people wrote them', async () => {
  setLanguage('en');
  const from = (name: string) => ({ actors: [{ id: 7, name, avatar: '' }] });
  await check([
    entry(1, { title: 'هدية', body: 'متاح', kind: 'messages', ...from('هدية') }),
    entry(2, { title: 'تعليق من علي على إعلانك', body: 'صور', icon: 'comment', ...from('علي') }),
    entry(3, {
      title: 'متابع جديد: رشيد',
      body: 'تظهر الشارة الآن على إعلاناتك.',
      ...from('رشيد'),
    }),
    entry(4, { title: 'أُضيف إعلانك إلى المفضلة', body: '2,200 ج.م · غرفة نوم\nمجانًا · صور' }),
  ]);
  // The language is shared by the tests, so it is set back before the expectations, which may
  // throw.
  setLanguage('ar');
  // Oldest first, so entry 4 leads the expected list. The marks removed below are invisible ones
  // that isolate the direction of a text.
  const shownTexts = present.mock.calls.map(([, { title, body }]) => [title, body]);
  expect(
    shownTexts.map((words) => words.map((text) => text.replace(/[\u2068\u2069]/g, ''))),
  ).toEqual([
    ['Someone saved your listing', '2,200 EGP · غرفة نوم\nFree · صور'],
    ['New follower: رشيد', 'The badge is now shown on your listings.'],
    ['New comment from علي on your listing', 'صور'],
    ['هدية', 'متاح'],
  ]);
});

// `quiet` wins over both the priority of 0 and the entry's own `silent: false`.
test('quiet hours silence urgent entries, too', async () => {
  await check([entry(1, { priority: 0 })], { quiet: true });
  expect(present.mock.calls[0]?.[1]).toMatchObject({
    channel: 'tavrio-quiet',
    data: { silent: true, inbox: '1', id: 1 },
  });
  expect(present.mock.calls[0]?.[1].sound).toBeUndefined();
});

test('at most 400 entries are remembered, the current ones first', async () => {
  await check(Array.from({ length: 390 }, (_, i) => entry(i + 1000, { push: false })));
  // The fixed `at` makes the keys predictable. 30 current and 390 older keys make 420, so the last
  // 20 of the older ones are cut.
  await check(Array.from({ length: 30 }, (_, i) => entry(i + 1, { push: false, at: 'x' })));
  const { keys } = JSON.parse(
    fileTexts.get('file:///documents/tavrio-notifications-seen.json') ?? '',
  );
  expect(keys).toHaveLength(400);
  expect(keys.slice(0, 2)).toEqual(['1@x', '2@x']);
});

test('with 450 unread conversations, each message is announced once', async () => {
  // The limit of remembered keys grows to the 451 entries of this page; with 400, the last 51
  // would be new again at the next check. The result counts new entries, not posts, of which there
  // are four.
  const chat = Array.from({ length: 450 }, (_, i) => entry(i + 100, { at: minutesAgo(450 - i) }));
  const page = { items: [entry(1)], chat };
  const options = { owner: 'me', show: true, quiet: false };
  expect(await announceNew(page, options)).toBe(451);
  expect(await announceNew(page, options)).toBe(0);
});

test('an entry isn’t announced twice even if the phone has no storage left to remember it', async () => {
  const items = [entry(1)];
  // With writing broken, the keys are kept in memory, where the second check finds them.
  broken.add('files.writeText');
  expect(await check(items)).toBe(1);
  expect(await check(items)).toBe(0);
  broken.clear();
});

test('the other entries are posted even if the phone refuses one', async () => {
  // The refused call is the first one, for the older entry 2. The mock records it too, so both ids
  // appear, and the error is thrown only after entry 1 was posted.
  present.mockRejectedValueOnce(new Error('refused'));
  await expect(check([entry(1), entry(2)])).rejects.toThrow('refused');
  expect(posted()).toEqual(['2', '1']);
});

test('the owner of an inbox is its server and its account', () => {
  // Worked through for 'abc': 97, then 97 * 31 + 98 = 3105, then 3105 * 31 + 99 = 96354, which is
  // '22ci' in base 36. A missing token leaves the hash at 0.
  expect(ownerOf('https://a.example', 'abc')).toBe('https://a.example#22ci');
  expect(ownerOf('https://a.example', null)).toBe('https://a.example#0');
});
