/*
 * Tests the notification screen and its hook from the outside: presses on labels, then checks of
 * the visible rows, the requests sent and the alerts shown. The screen tests run against the
 * simulated marketplace, while the two paging tests replace NotificationsApi.page and read the
 * hook's paged result directly.
 */
import { act, screen } from '@testing-library/react-native';

import { ApiError } from '@/core/api';
import { NotificationsApi } from '@/core/notificationsApi';
import { MINUTE } from '@/lib/durations';
import { alerts, setForeground } from '@/testing/device';
import { press, showHook, showScreen, wait } from '@/testing/showScreen';

import { NotificationsScreen } from './NotificationsScreen';
import { useNotificationCentre } from './useNotificationCentre';

/**
 * An unread row's accessibility label ends with these words, so the first match is the topmost
 * unread row. The query throws if there is none.
 */
const firstUnreadLabel = (): string =>
  screen.getAllByLabelText(/— غير مقروء$/)[0]!.props.accessibilityLabel;
const unreadCountText = () => screen.getByText(/غير مقروءة$/).props.children;

const open = () => showScreen(<NotificationsScreen />, { as: 'seller' });

/**
 * Opens a notification's menu and picks an option, then waits so that the result of the request
 * can show before the caller checks it.
 */
async function choose(option: string) {
  await press('خيارات الإشعار');
  await press(option);
  await wait(500);
}

test('a hidden notification disappears, and "undo" puts it back in its place', async () => {
  const { sent } = await open();
  // Both values are read before the change, because undoing must bring back exactly the same first
  // row and count.
  const [top, before] = [firstUnreadLabel(), unreadCountText()];
  await choose('إخفاء هذا الإشعار');
  expect(screen.queryByLabelText(top)).toBeNull();
  await press('تراجع');
  expect(firstUnreadLabel()).toBe(top);
  expect(screen.queryByText('أُخفي الإشعار')).toBeNull();
  expect(unreadCountText()).toBe(before);
  // Undo is a second request with the opposite value, not a cancelled first one.
  expect(sent('POST /api/m/notifications/hide')).toMatchObject([
    { hidden: true },
    { hidden: false },
  ]);
});

test('a refused change is taken back and never reported as done', async () => {
  const { marketplace } = await open();
  marketplace.misbehave({ path: /notifications\/(hide|read)/, how: { status: 500 } });
  const [top, before] = [firstUnreadLabel(), unreadCountText()];
  await choose('إخفاء هذا الإشعار');
  expect(firstUnreadLabel()).toBe(top);
  expect(screen.queryByText('أُخفي الإشعار')).toBeNull();
  // This can act on the same row again because the refused hiding was taken back.
  await choose('تعليم كمقروء');
  expect(unreadCountText()).toBe(before);
  // One alert for each of the two refused changes.
  expect(alerts).toHaveLength(2);
});

test('opening a notification marks it as read and opens its listing', async () => {
  const { address, sent } = await open();
  await press('تعليق من كريم عادل على إعلانك');
  expect(address()).toMatch(/^\/listing\/\d+$/);
  expect(sent('POST /api/m/notifications/read')).toMatchObject([{ read: true }]);
});

test('no notification is missing after more than a page of new ones has arrived', async () => {
  let newest = 40;
  const page = jest.spyOn(NotificationsApi, 'page').mockImplementation(async (query) => {
    // The cursor is the number at which a page starts. With newest at 40, the first page holds 40
    // to 11 and the next cursor is 10, which gives a last page of ten.
    const from = Number(new URLSearchParams(query).get('cursor') ?? newest);
    const ids = Array.from({ length: Math.min(30, from) }, (_, index) => from - index);
    // The notification with the id 1 is always the newest: the server adds new events to it and moves it up.
    const items = ids.map((id) => ({ id: id === newest ? 1 : id, at: `${id}`, title: `${id}` }));
    return { items, nextCursor: from > 30 ? String(from - 30) : undefined };
  });
  const { result, session } = await showHook(() => useNotificationCentre('all').paged, {
    as: 'seller',
  });
  // Sixty new notifications are two full pages, so joining only the newest page to the old list
  // would leave a gap from 70 to 41.
  newest = 100;
  await act(() => session.getState().reload());
  await wait();
  while (result.current.hasMore) await act(() => result.current.next());
  const titles = result.current.items.map(({ title }) => Number(title));
  // There are 99 titles, 100 down to 2: the last entry also has the id 1, which the newest one
  // already uses, so it must not appear twice.
  expect(titles).toEqual(Array.from({ length: 99 }, (_, index) => 100 - index));
  page.mockRestore();
});

test('a notification that came while the app was in the background shows on return', async () => {
  // The mock calls whatever this variable holds at that moment, so each return to the app can get
  // a different answer.
  let answer = () => Promise.resolve({ items: [] as object[] });
  const page = jest.spyOn(NotificationsApi, 'page').mockImplementation(() => answer());
  const { result } = await showHook(() => useNotificationCentre('all').paged, { as: 'seller' });
  async function leaveAndReturn() {
    act(() => setForeground(false));
    await wait(11 * MINUTE);
    await act(async () => setForeground(true));
    await wait();
  }
  answer = () => Promise.reject(new ApiError('لا اتصال', 0));
  await leaveAndReturn();
  // A refresh that fails on return stays silent: the list is unchanged and no error text appears.
  expect(result.current).toMatchObject({ items: [], error: '' });
  answer = async () => ({ items: [{ id: 7, at: '7', title: 'رد' }] });
  await leaveAndReturn();
  expect(result.current.items).toMatchObject([{ title: 'رد' }]);
  page.mockRestore();
});

test('marking all as read empties the list of unread notifications', async () => {
  await open();
  await press('غير المقروءة');
  await press('تعليم الكل كمقروء');
  expect(screen.getByText('قرأت كل شيء ✓')).toBeTruthy();
});
