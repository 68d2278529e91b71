/*
 * Runs `useDocument` against small in-memory clients whose `load` and `act` share a variable or
 * are answered by hand. The tests cover the order of loads and actions, the reload after a refused
 * action, and the age at which `getRecent` stops reusing a reply.
 */
import { act } from '@testing-library/react-native';

import { ApiError } from '@/core/api';
import { HOUR, MINUTE } from '@/lib/durations';
import { showHook } from '@/testing/showScreen';

import { useDocument } from './useDocument';

test('`act` passes the result of the previous action to the next one', async () => {
  let stock = 1;
  const client = {
    load: async () => ({ stock }),
    act: async (_action: string, fields: object = {}) => {
      stock = (fields as { stock: number }).stock;
      return { stock };
    },
  };
  const { result } = await showHook(() => useDocument(client));
  const addOne = (now: { stock: number } | null) => ({ stock: (now?.stock ?? 0) + 1 });
  await act(async () => {
    // Different keys, because a second call with a running key is refused. Both start together,
    // yet the second reads the first one's reply: 1 becomes 2, then 3.
    const both = [1, 2].map((key) => result.current.act('stock.set', addOne, { key }));
    expect(await Promise.all(both)).toEqual([true, true]);
  });
  expect(result.current.document.data).toEqual({ stock: 3 });
});

test('a slow load does not overwrite the result of a later action', async () => {
  let answer = (_document: string) => {};
  const client = {
    load: () => new Promise<string>((resolve) => (answer = resolve)),
    act: async () => 'after the action',
  };
  const { result } = await showHook(() => useDocument(client));
  // Not awaited: the action queues behind the unanswered load and can't finish before `answer` is
  // called.
  await act(async () => void result.current.act('save'));
  await act(async () => answer('before the action'));
  expect(result.current.document.data).toBe('after the action');
});

test.each([
  [403, 'لم تعد تدير هذا المتجر.'],
  [404, 'حُذف هذا العرض.'],
  [409, 'نفدت الكمية.'],
])(
  'an action refused with %i shows the reason and loads the document again',
  async (status, reason) => {
    let stock = 1;
    const client = {
      load: async () => ({ stock }),
      act: () => Promise.reject(new ApiError(reason, status)),
    };
    const { result } = await showHook(() => useDocument(client));
    // Changed only after the first load, so a stock of 0 in the document proves that a second load
    // took place.
    stock = 0;
    await act(async () => void result.current.act('buy'));
    expect(result.current).toMatchObject({ document: { data: { stock: 0 } }, error: reason });
  },
);

test.each([
  ['getRecent returns a reply of the last minute', MINUTE - 1, undefined, 1],
  ['getRecent loads again after a minute', MINUTE, undefined, 2],
  ['getRecent(0) always loads again', 0, 0, 2],
  ['getRecent loads again after the clock of the phone was set back', -HOUR, undefined, 2],
])('%s', async (_name, passed, maxAgeMs, loads) => {
  // Each reply is the number of loads so far, so the value returned also counts them.
  let loaded = 0;
  const client = { load: async () => ++loaded, act: async () => 0 };
  const { result } = await showHook(() => useDocument(client));
  // Moves the clock after the first reply. An age of exactly one minute is already too old, since
  // the age must be below the limit.
  jest.setSystemTime(Date.now() + passed);
  await act(async () => expect(await result.current.getRecent(maxAgeMs)).toBe(loads));
  expect(result.current.document.data).toBe(loads);
});
