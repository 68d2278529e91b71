/*
 * Runs the inbox against a simulated marketplace and moves time forward with `wait`. The tests
 * cover a message that arrives while the inbox is open, a slow list of threads, and the failure of
 * either list. Delays and errors are set up in `prepare`, as they must be in place for the first
 * requests of the screen.
 */
import { screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { press, showScreen, wait } from '@/testing/showScreen';
import { visitorsOf } from '@/testing/visitors';

import { useUnreadBadge } from '../useUnreadBadge';
import { InboxScreen } from './InboxScreen';

/** The number on the inbox tab. */
const Badge = () => <Text testID="badge">{useUnreadBadge()}</Text>;
/**
 * Reads the child as passed, so the count stays a number and can be used in sums.
 */
const badgeCount = () => screen.getByTestId('badge').props.children;

test('a new message appears in the open inbox and in the badge', async () => {
  const { marketplace } = await showScreen(
    <>
      <Badge />
      <InboxScreen />
    </>,
    { as: 'seller' },
  );
  // The seller may have unread messages from the start, so the test compares with this count
  // instead of a fixed one.
  const countBefore = badgeCount();
  const { buyer, seller } = visitorsOf(marketplace);
  const { items } = await seller.call('my/listings');
  await buyer.call('conversations', { listing: items[0].id, body: 'ينفع أعاينه بالليل؟' });
  await wait(15_000);
  screen.getByText('ينفع أعاينه بالليل؟');
  expect(badgeCount()).toBe(countBefore + 1);
});

test('the inbox waits one second for threads with shops, then shows the rest without them', async () => {
  await showScreen(<InboxScreen />, {
    as: 'buyer',
    prepare: (marketplace) =>
      void marketplace.misbehave({ path: '/api/m/studio', how: { delay: 5000 } }),
  });
  // A function, so that each call queries the screen anew as time passes.
  const visibleRows = () => ({
    talk: screen.queryAllByText('كريم عادل').length > 0,
    thread: screen.queryAllByText('محادثة متجر أو فريق').length > 0,
  });
  expect(visibleRows()).toEqual({ talk: false, thread: false });
  await wait(1000);
  expect(visibleRows()).toEqual({ talk: true, thread: false });
  // Together with the second above this makes 5000 ms, when the delayed reply arrives.
  await wait(4000);
  expect(visibleRows()).toEqual({ talk: true, thread: true });
  await press('المتاجر والفريق');
  expect(visibleRows()).toEqual({ talk: false, thread: true });
});

test.each([
  ['studio', 'الإعلانات', 'المتاجر والفريق'],
  ['conversations', 'المتاجر والفريق', 'الإعلانات'],
])(
  'if one list fails to load (%s), the other, empty one ("%s") still says that it is empty',
  async (path, empty, failed) => {
    await showScreen(<InboxScreen />, {
      as: 'staff',
      // The pattern is tied to the end of the path, so only the list itself fails and not
      // addresses that continue after it.
      prepare: ({ misbehave }) =>
        void misbehave({ path: new RegExp(`${path}$`), how: { status: 500, error: 'تعطل' } }),
    });
    await press(empty);
    screen.getByText('لا توجد محادثات');
    await press(failed);
    screen.getByText('تعطل');
    expect(screen.queryByText('لا توجد محادثات')).toBeNull();
  },
);
