/*
 * Drives `usePoll` with fake timers and a simulated foreground, and counts the calls of `ask`. The
 * last test holds each run open by hand, to show what happens while one is unfinished.
 */
import { act, renderHook } from '@testing-library/react-native';

import type { Run } from '@/lib/latest';
import { setForeground } from '@/testing/device';

import { usePoll } from './usePoll';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The async variant lets promises settle between timers, which matters because the next timer is
 * set only after a run has ended.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test('usePoll runs at once and at each interval, but only in the foreground', async () => {
  const ask = jest.fn();
  const { unmount } = renderHook(() => usePoll(ask, { everyMs: 1000, active: true }));
  expect(ask).toHaveBeenCalledTimes(1);
  await pass(1000);
  expect(ask).toHaveBeenCalledTimes(2);

  setForeground(false);
  await pass(5000);
  expect(ask).toHaveBeenCalledTimes(2);
  setForeground(true);
  // No time has passed since the return: it runs `ask` itself instead of waiting for the interval.
  expect(ask).toHaveBeenCalledTimes(3);

  unmount();
  await pass(5000);
  expect(ask).toHaveBeenCalledTimes(3);
});

test('usePoll does nothing while `active` is undefined', async () => {
  const ask = jest.fn();
  renderHook(() => usePoll(ask, { everyMs: 1000, active: undefined }));
  await pass(5000);
  expect(ask).not.toHaveBeenCalled();
});

test('usePoll runs once at a time, goes on after a failure, and marks a run whose subject has changed', async () => {
  const runs: Run[] = [];
  let fail = () => {};
  const ask = jest.fn((run: Run) => {
    runs.push(run);
    return new Promise((_answer, reject) => (fail = () => reject(new Error())));
  });
  const { rerender } = renderHook(
    ({ active }: { active: string }) => usePoll(ask, { everyMs: 1000, active }),
    { initialProps: { active: 'one' } },
  );
  // The first run is still pending, so neither three intervals nor the return to the foreground
  // may start another.
  await pass(3000);
  setForeground(true);
  expect(ask).toHaveBeenCalledTimes(1);
  fail();
  await pass(1000);
  expect(ask).toHaveBeenCalledTimes(2);

  rerender({ active: 'another' });
  // The first two runs share one `Run` object, made when polling began for 'one', so both turn
  // false together.
  expect(runs.map((run) => run.current)).toEqual([false, false, true]);
});
