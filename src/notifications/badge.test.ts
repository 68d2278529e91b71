/*
 * Checks how replies of the server turn into the unread count and the dot. The badge is one store
 * shared by all tests here, so a value stays until the next test sets another. Tests therefore set
 * or apply a count first and then read it through the same hooks that screens use.
 */
import { renderHook } from '@testing-library/react-native';

import { useSession } from '@/core/SessionProvider';
import { readNotifications } from '@/core/wire/notification';
import { showHook } from '@/testing/showScreen';

import {
  applyInboxBadge,
  setUnreadCount,
  useNotificationDot,
  useUnreadCount,
  withBadge,
} from './badge';
import { useInboxNotifications } from './inbox';

const entry = { id: 1, at: '', title: '' };

const shownBadge = () =>
  [useUnreadCount, useNotificationDot].map((useIt: () => unknown) => {
    // Each hook gets its own short-lived component, which is unmounted so that later changes of
    // the store don't render it again.
    const { result, unmount } = renderHook(useIt);
    unmount();
    return result.current;
  });

// The dot needs a count of 0. Fractions are cut, 7.9 to 7, and negative counts become 0.
test.each([
  [{ badge: { count: 3, dot: true } }, 3, 'no dot'],
  [{ badge: { count: 0, dot: true } }, 0, 'a dot'],
  [{ unread: 7.9 }, 7, 'no dot'],
  [readNotifications({ items: [entry, { ...entry, read: true }] }), 1, 'no dot'],
  [{ unread: -2 }, 0, 'no dot'],
])('after the reply %j the badge shows %i and %s', (reply, count, dot) => {
  applyInboxBadge(reply);
  expect(shownBadge()).toEqual([count, dot === 'a dot']);
});

test('a reply without a badge leaves the count unchanged', () => {
  // The count is set first, because an unchanged 0 would not show whether the empty reply was
  // ignored.
  setUnreadCount(4);
  applyInboxBadge({});
  expect(shownBadge()).toEqual([4, false]);
});

test('the badge shows the unread count right after the sign-in', async () => {
  const { result } = await showHook(
    () => {
      const userId = useSession(({ user }) => user?.id);
      useInboxNotifications({ onboarded: true, userId, pathname: '/' });
      return useUnreadCount();
    },
    { as: 'seller' },
  );
  expect(result.current).toBeGreaterThan(0);
});

test('withBadge ignores a count that was requested before the notifications were opened', async () => {
  const reply = { badge: { count: 4, dot: false } };
  await withBadge(async () => {
    // Setting a count during the request marks the reply's 4 as outdated. The second request runs
    // undisturbed, so its 4 is shown.
    setUnreadCount(0);
    return reply;
  });
  expect(shownBadge()).toEqual([0, false]);
  await withBadge(async () => reply);
  expect(shownBadge()).toEqual([4, false]);
});
