import { act } from '@testing-library/react-native';

import { ApiError } from '@/core/api';
import { showHook } from '@/testing/showScreen';

import { useDocument } from './useDocument';

test('each action builds on the document the one before it left', async () => {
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
    const both = [1, 2].map((key) => result.current.act('stock.set', addOne, { key }));
    expect(await Promise.all(both)).toEqual([true, true]);
  });
  expect(result.current.document.data).toEqual({ stock: 3 });
});

test('a slow load never undoes an action made meanwhile', async () => {
  let answer = (_document: string) => {};
  const client = {
    load: () => new Promise<string>((resolve) => (answer = resolve)),
    act: async () => 'after the action',
  };
  const { result } = await showHook(() => useDocument(client));
  await act(async () => void result.current.act('save'));
  await act(async () => answer('before the action'));
  expect(result.current.document.data).toBe('after the action');
});

test('who comes too late sees how things stand now, and why it was refused', async () => {
  let stock = 1;
  const client = {
    load: async () => ({ stock }),
    act: () => Promise.reject(new ApiError('نفدت الكمية.', 409)),
  };
  const { result } = await showHook(() => useDocument(client));
  stock = 0;
  await act(async () => void result.current.act('buy'));
  expect(result.current).toMatchObject({ document: { data: { stock: 0 } }, error: 'نفدت الكمية.' });
});
