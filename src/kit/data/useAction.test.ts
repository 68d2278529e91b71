/*
 * Checks how actions report their progress and outcome, and how they keep tasks from overlapping.
 * Tasks that a test settles by hand hold an action open, so that the state in between can be read.
 * A key blocks only its own repetition, while tasks given to `inTurn` wait for one another.
 * Running work also delays a restart of the app, which needs fake timers to check. State is read
 * from `result.current` after `act`, since a value taken earlier belongs to an older render.
 */
import { act, renderHook } from '@testing-library/react-native';

import { onceFinished } from '@/core/unfinished';
import { showAlert } from '@/platform/alerts';

import { useAction } from './useAction';
import { useActionWithReload } from './useActionWithReload';

// Jest lifts this call above the imports, so the hook gets the mock instead of a real alert.
jest.mock('@/platform/alerts', () => ({ showAlert: jest.fn() }));

/**
 * A task that runs until the test ends it. Each call of `task` replaces `settle`, so `finish` and
 * `fail` reach only the latest call; before the first one they do nothing.
 */
function pending() {
  let settle = { finish: () => {}, fail: (_why: Error) => {} };
  const task = jest.fn(() => new Promise<void>((finish, fail) => (settle = { finish, fail })));
  return { task, finish: () => settle.finish(), fail: (error: Error) => settle.fail(error) };
}

test('`run` refuses a second call with the same key at once, but not one with another key', async () => {
  const [first, second] = [pending(), pending()];
  const { result } = renderHook(() => useAction());
  const { run } = result.current;
  let repeated: Promise<boolean> | undefined;
  // The three calls use the `run` of a single render and follow each other without a pause, so the
  // refusal can't rely on state that arrives with the next render.
  await act(async () => {
    void run('row 1', first.task);
    repeated = run('row 1', first.task);
    void run('row 2', second.task);
  });
  // A refused call resolves to false; it doesn't reject.
  expect(await repeated).toBe(false);
  expect(first.task).toHaveBeenCalledTimes(1);

  await act(async () => first.finish());
  expect(result.current.busyWith('row 1')).toBe(false);
  expect(result.current.busyWith('row 2')).toBe(true);
  await act(async () => second.finish());
  expect(result.current.busy).toBe(false);
});

test('inTurn runs a second task only after the first, even if that is slow', async () => {
  const savedSettings: string[] = [];
  const slow = pending();
  const { result } = renderHook(() => useAction());
  await act(async () => {
    void result.current.inTurn(async () => {
      await slow.task();
      savedSettings.push('members');
    });
    // This task is instant, so it would be saved first if it didn't wait for the slow one.
    void result.current.inTurn(() => savedSettings.push('hidden'));
  });
  expect(savedSettings).toEqual([]);
  await act(async () => slow.finish());
  expect(savedSettings).toEqual(['members', 'hidden']);
  expect(result.current.busy).toBe(false);
});

test('inTurn shows the outcome of the last of two tasks', async () => {
  const [first, second] = [pending(), pending()];
  const { result } = renderHook(() => useAction());
  await act(async () => {
    void result.current.inTurn(first.task);
    void result.current.inTurn(second.task);
  });
  // The first failure shows while the second task is still running, and the success of the second
  // then clears it.
  await act(async () => first.fail(new Error('تعذّر الحفظ.')));
  expect(result.current.error).toBe('تعذّر الحفظ.');
  await act(async () => second.finish());
  expect(result.current.error).toBe('');
});

test('useActionWithReload refuses to repeat a change until the page has loaded again', async () => {
  const [task, load] = [jest.fn(), pending()];
  const { result } = renderHook(() => useActionWithReload({ reload: load.task }));
  const change = async () => {
    let worked: boolean | undefined;
    // `runAndReload` resolves when the task is done, without waiting for the reload; otherwise the
    // first change would hang on the open load.
    await act(async () => void (worked = await result.current.runAndReload('cancel', task)));
    return worked;
  };
  expect([await change(), await change()]).toEqual([true, false]);
  expect(result.current.busyWith('cancel')).toBe(true);
  await act(async () => load.finish());
  // The key is free again once the load has finished. This change starts another load, which stays
  // open without affecting the result.
  expect(await change()).toBe(true);
  expect(task).toHaveBeenCalledTimes(2);
});

test('`run` shows the outcome of a task, and clears it when the next one starts', async () => {
  const { result } = renderHook(() => useAction());
  await act(async () => {
    expect(await result.current.run(() => undefined, 'تم الحفظ.')).toBe(true);
  });
  expect(result.current).toMatchObject({ notice: 'تم الحفظ.', error: '', busy: false });

  const next = pending();
  // The task stays open, which shows that the old notice goes when a task starts, not when it
  // ends.
  await act(async () => void result.current.run(next.task));
  expect(result.current).toMatchObject({ notice: '', busy: true });
  await act(async () => next.fail(new Error('السعر غير صالح.')));
  expect(result.current).toMatchObject({ notice: '', error: 'السعر غير صالح.', busy: false });
});

test('useAction with alerts shows a failure in an alert', async () => {
  const { result } = renderHook(() => useAction({ alerts: true }));
  await act(async () => {
    await result.current.run(() => Promise.reject(new Error('السعر غير صالح.')));
  });
  expect(jest.mocked(showAlert).mock.calls[0]?.slice(0, 3)).toEqual([
    'لم تكتمل العملية',
    'السعر غير صالح.',
    [{ text: 'حسنًا' }],
  ]);
  // The alert takes the place of the inline message, so the error stays empty.
  expect(result.current.error).toBe('');
});

test('the app restarts only after the running task has ended or its page is gone', async () => {
  jest.useFakeTimers();
  for (const isLeft of [false, true]) {
    const startAnew = jest.fn();
    const { task, finish } = pending();
    const page = renderHook(() => useAction());
    await act(async () => void page.result.current.run(task));
    // Registered while the task is running, so letting the timers run must not be enough to call
    // it.
    onceFinished(startAnew);
    jest.runAllTimers();
    expect(startAnew).not.toHaveBeenCalled();
    // Leaving the page has to release the restart even though the task's promise stays unsettled
    // in this round.
    if (isLeft) page.unmount();
    else await act(async () => finish());
    jest.runAllTimers();
    expect(startAnew).toHaveBeenCalledTimes(1);
  }
  jest.useRealTimers();
});
