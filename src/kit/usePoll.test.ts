import { act, renderHook } from '@testing-library/react-native';

import type { Run } from '@/lib/latest';

import { usePoll } from './usePoll';

const phone = { active: true, toFront: () => {}, toBack: () => {} };

jest.mock('@/platform/appState', () => ({
  appActivity: {
    isActive: () => phone.active,
    onActive: (listener: () => void) => {
      phone.toFront = listener;
      return () => (phone.toFront = () => {});
    },
    onInactive: (listener: () => void) => {
      phone.toBack = listener;
      return () => {};
    },
  },
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The async variant lets promises settle too: the hook sets its next timer only after the awaited
 * run has ended.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test('asks at once and by the timer, in the foreground only', async () => {
  const ask = jest.fn();
  const { unmount } = renderHook(() => usePoll(ask, { every: 1000 }));
  expect(ask).toHaveBeenCalledTimes(1);
  await pass(1000);
  expect(ask).toHaveBeenCalledTimes(2);

  phone.active = false;
  // `active` alone wouldn't stop the timer that is already set; this listener clears it.
  phone.toBack();
  await pass(5000);
  expect(ask).toHaveBeenCalledTimes(2);
  phone.active = true;
  phone.toFront();
  expect(ask).toHaveBeenCalledTimes(3);

  unmount();
  await pass(5000);
  expect(ask).toHaveBeenCalledTimes(3);
});

test('one at a time, a failure is no end, and a late answer knows that it is late', async () => {
  const runs: Run[] = [];
  let fail = () => {};
  const ask = jest.fn((run: Run) => {
    runs.push(run);
    // The run stays open until the test calls `fail`, which belongs to the newest run.
    return new Promise((_answer, reject) => (fail = () => reject(new Error())));
  });
  const { rerender } = renderHook(
    ({ enabled }: { enabled: boolean }) => usePoll(ask, { every: 1000, enabled }),
    { initialProps: { enabled: true } },
  );
  // Three intervals pass without a second call, since no timer is set during a run. The return to
  // the front is ignored for the same reason.
  await pass(3000);
  phone.toFront();
  expect(ask).toHaveBeenCalledTimes(1);
  fail();
  await pass(1000);
  expect(ask).toHaveBeenCalledTimes(2);

  rerender({ enabled: false });
  expect(runs[1]?.current).toBe(false);
});
