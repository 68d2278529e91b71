/*
 * Mounts the home feed hook on a fake clock with a mocked feed request, then checks when it loads
 * again and what it sends. Time matters throughout: the mocked reply uses the current fake time as
 * its anchor, so moving the clock shows which visit a later request refers to. The cases cover
 * refreshing, changes of the session's revision, blocking, signing in, a failed load and a return
 * from the background.
 */
import { act } from '@testing-library/react-native';

import { noteBlock, noteSeller } from '@/core/listingNews';
import { Api } from '@/core/marketApi';
import { MINUTE } from '@/lib/durations';
import { secureValues, setForeground } from '@/testing/device';
import { showHook, wait } from '@/testing/showScreen';

import { FeedApi } from '../feed';
import { openingFeed } from './openingFeed';
import { useHomeFeed } from './useHomeFeed';

const NOW = 1_800_000_000_000;
const feed = jest.spyOn(FeedApi, 'feed');
const lastParams = () => feed.mock.lastCall?.[0] as { since?: number; seed: number; page: number };

beforeEach(() => {
  // The clock must be fixed before the feed opens, since the expected anchors are computed from
  // `NOW`.
  jest.useFakeTimers({ now: NOW });
  jest.spyOn(Api, 'home').mockResolvedValue({});
  // `mockReset` drops the calls and replies of the previous test, which the call counts below rely
  // on.
  feed.mockReset().mockImplementation(async () => ({
    items: [{ id: 1, title: '' }],
    page: 1,
    hasMore: true,
    anchor: Date.now(),
    newCount: 3,
  }));
});

/** Opens the feed of a user whose last visit was five minutes ago. */
const openHome = () =>
  showHook(() => useHomeFeed({ shown: true }), {
    // The stored anchor has to be in place before the hook mounts, as it becomes `since` of the
    // first request.
    prepare: () => secureValues.set('tavrio.feed-anchor', String(NOW - 5 * MINUTE)),
  });

test('asks for what is new since the last visit, and shows the number of new listings after a refresh', async () => {
  const { result: home } = await openHome();
  const { since, seed } = lastParams();
  expect(since).toBe(NOW - 5 * MINUTE);
  expect(home.current.toastText).toBe('');
  // The reply's anchor, here still `NOW`, has replaced the stored one, so the next visit counts
  // from this one.
  expect(secureValues.get('tavrio.feed-anchor')).toBe(String(NOW));

  // A minute passes, so that the anchor of the first reply (`NOW`) differs from the time of the
  // refresh.
  await wait(MINUTE);
  act(() => home.current.refresh({ toast: true }));
  await wait(0);
  expect(lastParams()).toMatchObject({ page: 1, since: NOW });
  // A new seed comes with each refresh.
  expect(lastParams().seed).not.toBe(seed);
  expect(home.current.toastText).toBe('3 إعلانات جديدة في الأعلى');
  // 3200 ms is exactly how long the toast stays.
  await wait(3200);
  expect(home.current.toastText).toBe('');
});

test('the feed is not replaced while the user reads far down, but once they are back at the top', async () => {
  const { result: home, session } = await openHome();
  // Far down the list, a new revision must not load anything; the reload is held until the flag is
  // false again.
  act(() => home.current.setIsFarDown(true));
  await act(async () => session.setState({ revision: 2 }));
  expect(feed).toHaveBeenCalledTimes(1);
  await act(async () => home.current.setIsFarDown(false));
  expect(feed).toHaveBeenCalledTimes(2);
});

test('listings of a blocked seller disappear at once, and return after unblocking and a refresh', async () => {
  const items = [1, 2, 3].map((id) => ({ id, title: '' }));
  // Without an anchor in the reply, the hook keeps the anchor it had.
  feed.mockResolvedValue({ items, page: 1, hasMore: true });
  const [first, second] = [71, 72];
  // Blocking is noted by seller, so the test first tells which seller owns listings 1 and 2.
  // Listing 3 has no known seller and stays throughout.
  noteSeller(1, first);
  noteSeller(2, second);
  const { result: home } = await showHook(() => useHomeFeed({ shown: true }), {
    prepare() {
      // The request leaves before the block is noted, so listing 1 is in the reply and has to be
      // filtered out on the phone.
      openingFeed.ask();
      noteBlock(first, true);
    },
  });
  const ids = () => home.current.list.items.map(({ id }) => id);
  expect(ids()).toEqual([2, 3]);
  act(() => noteBlock(second, true));
  expect(ids()).toEqual([3]);
  // Still one call: the hook took over the early request, and the block removed the listing
  // without loading.
  expect(feed).toHaveBeenCalledTimes(1);

  // Unblocking alone doesn't bring a listing back; the refresh does, because its reply is filtered
  // anew.
  act(() => noteBlock(second, false));
  act(() => home.current.refresh({ toast: false }));
  await wait(0);
  expect(ids()).toEqual([2, 3]);
});

test('the feed loads again after signing in', async () => {
  const { signIn } = await openHome();
  await signIn('buyer');
  expect(feed).toHaveBeenCalledTimes(2);
});

test('a feed that failed loads once there is a connection', async () => {
  // Only the first call fails. The next one gets the reply set in `beforeEach`.
  feed.mockRejectedValueOnce(new Error('لا يوجد اتصال.'));
  const { result: home, session } = await openHome();
  expect(home.current.list.error).toBe('لا يوجد اتصال.');
  await act(async () => session.setState({ revision: 2 }));
  expect(home.current.list).toMatchObject({ error: '', items: [{ id: 1 }] });
});

test.each([
  [29, 1],
  [31, 2],
])('after %i minutes away the feed has been loaded %i times', async (minutes, times) => {
  // The limit is 30 minutes: 29 cause no second load, 31 do. That load is quiet, so no toast
  // appears.
  const { result: home } = await openHome();
  act(() => setForeground(false));
  jest.setSystemTime(NOW + minutes * MINUTE);
  await act(async () => setForeground(true));
  expect(feed).toHaveBeenCalledTimes(times);
  expect(home.current.toastText).toBe('');
});
