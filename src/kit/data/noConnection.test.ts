/*
 * Checks how pages and lists recover from requests that fail without a connection. The page and
 * list hooks send their requests through one fake function, which records the call and then fails
 * or answers according to a shared switch; both are reset before each test. A test flips the
 * switch, lets time pass with `wait`, and then reads the hook's state or counts the recorded
 * requests. The repeats must start by themselves, so no test calls `retry`.
 */
import { act } from '@testing-library/react-native';
import { router } from 'expo-router';

import { ApiError } from '@/core/api';
import { markUnfinished } from '@/core/unfinished';
import { MINUTE } from '@/lib/durations';
import { setForeground } from '@/testing/device';
import { showHook, wait } from '@/testing/showScreen';

import { usePaged } from './usePaged';
import { useResource } from './useResource';

let online: boolean;
let requests: string[];

beforeEach(() => {
  online = false;
  requests = [];
});

/**
 * Records the request before it fails, so `requests` counts the failed attempts, too.
 */
async function ask(name: string): Promise<string> {
  requests.push(name);
  if (!online) throw new ApiError('لا اتصال', 0);
  return name;
}

const usePage = () => useResource(() => ask('page'));
/**
 * A reply holds one item whose id is the page number, so the ids show which pages have arrived.
 */
const useList = (loadOnFocus = true) =>
  usePaged((page) => ask('list').then(() => ({ items: [{ id: page }], page, hasMore: true })), '', {
    loadOnFocus,
  });

test.each<[string, () => { error: string; loading: boolean }]>([
  ['page', usePage],
  ['list', useList],
  ['list that stays', () => useList(false)],
])(
  'a %s that failed without a connection loads by itself once there is one',
  async (_name, useIt) => {
    const { result } = await showHook(useIt);
    expect(result.current).toMatchObject({ error: 'لا اتصال', loading: false });
    await wait(5 * 60_000);
    // The first attempt counts, too: at most 14 requests in five minutes means an average gap of
    // more than 20 seconds.
    expect(requests.length).toBeLessThan(15);
    expect(result.current).toMatchObject({ error: 'لا اتصال', loading: false });
    online = true;
    await wait(30_000);
    expect(result.current).toMatchObject({ error: '', loading: false });
    // A success must end the repeats, so the count stays the same for another minute.
    const before = requests.length;
    await wait(60_000);
    expect(requests).toHaveLength(before);
  },
);

test.each<[string, () => { error: string }]>([
  ['page', usePage],
  ['list', useList],
])('a %s with old data shows the error only while there is no connection', async (_name, useIt) => {
  online = true;
  const { result } = await showHook(useIt);
  online = false;
  // Leaving and coming back makes the hook load again, this time offline. The list has only its
  // first page, so its refresh is repeated automatically; with later pages loaded it wouldn't be.
  act(() => router.push('/elsewhere'));
  await wait();
  act(() => router.back());
  await wait();
  expect(result.current.error).toBe('لا اتصال');
  online = true;
  await wait(5000);
  expect(result.current.error).toBe('');
});

test('a next page that failed loads by itself once there is a connection, and the list keeps its items', async () => {
  online = true;
  const { result } = await showHook(useList);
  const ids = () => result.current.items.map(({ id }) => id);
  online = false;
  // The failure leaves the list at page 1, so the repeat asks for page 2 and the ids end as 1 and
  // 2.
  await act(() => result.current.next());
  expect(result.current.error).toBe('لا اتصال');
  online = true;
  await wait(5000);
  expect(result.current).toMatchObject({ error: '', loadingMore: false });
  expect(ids()).toEqual([1, 2]);
});

test('without a connection only one request of a page is repeated, and its success repeats the others', async () => {
  const names = ['a', 'b', 'c'] as const;
  const { result, session, marketplace } = await showHook(() => {
    const a = useResource(() => ask('a'));
    const b = useResource(() => ask('b'));
    const c = useResource(() => ask('c'));
    return [a, b, c].map(({ data }) => data);
  });
  // All three hooks have failed once by now. Clearing the list leaves only the repeats.
  requests = [];
  await wait(5000);
  expect(requests).toEqual(['a']);

  // Makes the session's own load fail as well, so that it has to recover along with the three
  // hooks.
  marketplace.misbehave({ path: '/api/m/meta', how: { status: 503 } });
  await session.getState().reload();
  expect(session.getState().error).not.toBeNull();
  marketplace.behave();
  online = true;
  await wait(10_000);
  expect(result.current).toEqual(names);
  expect(session.getState().error).toBeNull();
});

test('a failed request is not repeated in the background, but as soon as the app returns', async () => {
  const { result } = await showHook(usePage);
  setForeground(false);
  online = true;
  await wait(60_000);
  // Still only the first attempt, although there has been a connection for a minute.
  expect(requests).toHaveLength(1);
  setForeground(true);
  await wait();
  expect(result.current).toMatchObject({ data: 'page' });
});

test('a failed request is not repeated after the user has left its page', async () => {
  await showHook(usePage);
  act(() => router.push('/elsewhere'));
  await wait(60_000);
  expect(requests).toHaveLength(1);
});

test('a page loads again, without showing it, when the app returns after more than ten minutes', async () => {
  online = true;
  let version = 1;
  const { result } = await showHook(() => useResource(() => ask('page').then(() => version)));
  const leaveAndReturn = async (ms: number) => {
    setForeground(false);
    await wait(ms);
    await act(async () => setForeground(true));
    await wait();
  };
  // From here on a load returns 2, so the 1 below shows that nine minutes away caused none.
  version = 2;
  await leaveAndReturn(9 * MINUTE);
  expect(result.current.data).toBe(1);

  online = false;
  await leaveAndReturn(11 * MINUTE);
  // The load after eleven minutes fails unseen: the old data stays, with no error and no spinner.
  expect(result.current).toMatchObject({ data: 1, error: '', loading: false });
  online = true;
  await wait(30_000);
  expect(result.current.data).toBe(2);

  version = 3;
  // Unfinished work holds the reload back until `finishSaving` is called.
  const finishSaving = markUnfinished();
  await leaveAndReturn(11 * MINUTE);
  expect(result.current.data).toBe(2);
  finishSaving();
  await wait(5000);
  expect(result.current.data).toBe(3);
});
