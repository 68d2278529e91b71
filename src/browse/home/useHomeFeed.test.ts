import { act, renderHook } from '@testing-library/react-native';
import { createStore, useStore as mockUseStore } from 'zustand';

import { Api } from '@/core/marketApi';
import { keys, setForeground } from '@/testing/device';

import { FeedApi } from '../feed';
import { useHomeFeed } from './useHomeFeed';

const mockSession = createStore<{ revision: number; user: { id: number } | null }>(() => ({
  revision: 1,
  user: null,
}));

jest.mock('@/core/SessionProvider', () => ({
  useSession: (select: (session: object) => unknown) => mockUseStore(mockSession, select),
}));
jest.mock('expo-router', () => ({
  useFocusEffect(effect: () => () => void) {
    const { useEffect } = jest.requireActual<typeof import('react')>('react');
    useEffect(effect, [effect]);
  },
}));

const NOW = 1_800_000_000_000;
const MINUTE = 60_000;
const feed = jest.spyOn(FeedApi, 'feed');
const asked = () => feed.mock.lastCall?.[0] as { since?: number; seed: number; page: number };
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => {
  jest.useFakeTimers({ now: NOW });
  jest.spyOn(Api, 'home').mockResolvedValue({});
  mockSession.setState({ revision: 1, user: null });
  feed.mockReset().mockImplementation(async () => ({
    items: [{ id: 1, title: '' }],
    page: 1,
    hasMore: true,
    anchor: Date.now(),
    newCount: 3,
  }));
});

async function openHome() {
  const { result } = renderHook(() => useHomeFeed({ shown: true }));
  await wait(0);
  return result;
}

test('begins with what is new since the last visit, and tells what a refresh brought', async () => {
  keys.set('tavrio.feed-anchor', String(NOW - 5 * MINUTE));
  const home = await openHome();
  const { since, seed } = asked();
  expect(since).toBe(NOW - 5 * MINUTE);
  expect(home.current.toast).toBe('');
  expect(keys.get('tavrio.feed-anchor')).toBe(String(NOW));

  await wait(MINUTE);
  act(() => home.current.refresh({ toast: true }));
  await wait(0);
  expect(asked()).toMatchObject({ page: 1, since: NOW });
  expect(asked().seed).not.toBe(seed);
  expect(home.current.toast).toBe('3 إعلانات جديدة في الأعلى');
  await wait(3200);
  expect(home.current.toast).toBe('');
});

test('loads once at a start, and leaves a reader alone until they are back at the top', async () => {
  const home = await openHome();
  await act(async () => mockSession.setState({ revision: 2 }));
  expect(feed).toHaveBeenCalledTimes(1);

  act(() => home.current.setReading(true));
  await act(async () => mockSession.setState({ revision: 3 }));
  expect(feed).toHaveBeenCalledTimes(1);
  await act(async () => home.current.setReading(false));
  expect(feed).toHaveBeenCalledTimes(2);
});

test('whoever signs in gets a feed of their own', async () => {
  await openHome();
  await act(async () => mockSession.setState({ user: { id: 7 } }));
  expect(feed).toHaveBeenCalledTimes(2);
});

test('a connection found late brings the feed that failed', async () => {
  feed.mockRejectedValueOnce(new Error('لا يوجد اتصال.'));
  const home = await openHome();
  expect(home.current.list.error).toBe('لا يوجد اتصال.');
  await act(async () => mockSession.setState({ revision: 2 }));
  expect(home.current.list).toMatchObject({ error: '', items: [{ id: 1 }] });
});

test.each([
  [29, 1],
  [31, 2],
])('after %i minutes away the feed has been loaded %i times', async (minutes, times) => {
  const home = await openHome();
  act(() => setForeground(false));
  jest.setSystemTime(NOW + minutes * MINUTE);
  await act(async () => setForeground(true));
  expect(feed).toHaveBeenCalledTimes(times);
  expect(home.current.toast).toBe('');
});
