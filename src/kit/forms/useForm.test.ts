/*
 * Tests that `useForm` tells sent entries from those typed since, and that an invalid field
 * removes the server's message. Each step has its own `act` and reads `result.current` again,
 * because `submit` uses the entries of the render it came from.
 */
import { act, renderHook } from '@testing-library/react-native';

import { useForm } from './useForm';

test('useForm still has unsaved input if the user types during a save', async () => {
  const { result } = renderHook(() => useForm([{ key: 'name', label: 'الاسم' }], { name: 'منى' }));
  expect(result.current.changed).toBe(false);

  let arrive = () => {};
  const save = jest.fn(() => new Promise<void>((resolve) => (arrive = resolve)));
  await act(async () => result.current.set('name', 'منى علي'));
  // `void` keeps `act` from waiting for a reply that only `arrive` can give.
  await act(async () => void result.current.submit(save));
  await act(async () => result.current.set('name', 'منى علي حسن'));
  await act(async () => arrive());
  expect(save).toHaveBeenCalledWith({ name: 'منى علي' });
  // The saved entries are now those with 'منى علي', while the field holds 'منى علي حسن'.
  expect(result.current.changed).toBe(true);

  await act(async () => void result.current.submit(save));
  await act(async () => arrive());
  expect(result.current.changed).toBe(false);
});

test('useForm clears the error of the server when a field is invalid', async () => {
  const { result } = renderHook(() =>
    useForm([{ key: 'name', label: 'الاسم', required: true }], { name: 'منى' }),
  );
  const refuse = () => Promise.reject(new Error('الاسم محجوز.'));
  await act(async () => void result.current.submit(refuse));
  expect(result.current.error).toBe('الاسم محجوز.');

  await act(async () => result.current.set('name', ''));
  await act(async () => void result.current.submit(refuse));
  expect(result.current.faults.name).toBeTruthy();
  expect(result.current.error).toBe('');
});
