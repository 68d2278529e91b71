import { renderHook } from '@testing-library/react-native';

import { useSession } from '@/core/SessionProvider';
import { readNotifications } from '@/core/wire/notification';
import { showHook } from '@/testing/showScreen';

import {
  applyInboxBadge,
  setUnreadNotifications,
  useNotificationDot,
  useUnreadNotifications,
  withBadge,
} from './badge';
import { useInboxNotifications } from './inbox';

const entry = { id: 1, at: '', title: '' };

const shown = () =>
  [useUnreadNotifications, useNotificationDot].map((useIt: () => unknown) => {
    const { result, unmount } = renderHook(useIt);
    unmount();
    return result.current;
  });

test.each([
  [{ badge: { count: 3, dot: true } }, 3, false],
  [{ badge: { count: 0, dot: true } }, 0, true],
  [{ unread: 7.9 }, 7, false],
  [readNotifications({ items: [entry, { ...entry, read: true }] }), 1, false],
  [{ unread: -2 }, 0, false],
])('%j shows %i, with a dot: %s', (reply, count, dot) => {
  applyInboxBadge(reply);
  expect(shown()).toEqual([count, dot]);
});

test('a reply that says nothing of it leaves the count', () => {
  setUnreadNotifications(4);
  applyInboxBadge({});
  expect(shown()).toEqual([4, false]);
});

test('who signs in sees the count of the first look', async () => {
  const { result } = await showHook(
    () => {
      const userId = useSession(({ user }) => user?.id);
      useInboxNotifications({ onboarded: true, userId, pathname: '/' });
      return useUnreadNotifications();
    },
    { as: 'seller' },
  );
  expect(result.current).toBeGreaterThan(0);
});

test('a count that was on its way when the centre opened does not come back', async () => {
  const reply = { badge: { count: 4, dot: false } };
  await withBadge(async () => {
    setUnreadNotifications(0);
    return reply;
  });
  expect(shown()).toEqual([0, false]);
  await withBadge(async () => reply);
  expect(shown()).toEqual([4, false]);
});
