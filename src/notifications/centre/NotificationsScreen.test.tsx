import { screen } from '@testing-library/react-native';

import { alerts } from '@/testing/device';
import { press, showScreen, wait } from '@/testing/showScreen';

import { NotificationsScreen } from './NotificationsScreen';

const FIRST = /^تعليق من كريم عادل/;

const open = (more: Parameters<typeof showScreen>[1] = {}) =>
  showScreen(<NotificationsScreen />, { as: 'seller', ...more });

async function choose(option: string) {
  await press('خيارات الإشعار');
  await press(option);
  await wait(500);
}

test('a hidden notification is gone, and comes back to its place when asked', async () => {
  const { sent } = await open();
  const before = screen.getByText(/غير مقروءة$/).props.children;
  await choose('إخفاء هذا الإشعار');
  expect(screen.queryByText(FIRST)).toBeNull();
  await press('تراجع');
  expect(screen.getByText(FIRST)).toBeTruthy();
  expect(screen.queryByText('أُخفي الإشعار')).toBeNull();
  expect(screen.getByText(/غير مقروءة$/).props.children).toBe(before);
  expect(sent('POST /api/m/notifications/hide')).toMatchObject([
    { hidden: true },
    { hidden: false },
  ]);
});

test('a refused change is taken back and never reported as done', async () => {
  const { marketplace } = await open();
  marketplace.misbehave({ path: /notifications\/(hide|read)/, how: { status: 500 } });
  const before = screen.getByText(/غير مقروءة$/).props.children;
  await choose('إخفاء هذا الإشعار');
  expect(screen.getByText(FIRST)).toBeTruthy();
  expect(screen.queryByText('أُخفي الإشعار')).toBeNull();
  await choose('تعليم كمقروء');
  expect(screen.getByText(/غير مقروءة$/).props.children).toBe(before);
  expect(alerts).toHaveLength(2);
});

test('opening one marks it read and leads to what it is about', async () => {
  const { address, sent } = await open();
  await press((await screen.findByText(FIRST)).props.children);
  expect(address()).toMatch(/^\/listing\/\d+$/);
  expect(sent('POST /api/m/notifications/read')).toMatchObject([{ read: true }]);
});

test('reading everything empties the view of unread ones', async () => {
  await open();
  await press('غير المقروءة');
  await press('تعليم الكل كمقروء');
  expect(screen.getByText('قرأت كل شيء ✓')).toBeTruthy();
});
