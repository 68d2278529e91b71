/*
 * Drives `useResource` with a hand-answered server, so that each test decides when and in which
 * order loads end. Together the tests pin down which replies may replace the data shown, what
 * starts another load, and what stays visible meanwhile. The position of an entry in `calls` is
 * the order in which its load began, and the length of `calls` shows whether an extra load was
 * started.
 */
import { act } from '@testing-library/react-native';
import { router } from 'expo-router';

import { ApiError } from '@/core/api';
import { MINUTE } from '@/lib/durations';
import { setPreferences } from '@/locale/preferences';
import { setForeground } from '@/testing/device';
import { showHook, wait } from '@/testing/showScreen';

import { useResource } from './useResource';

/** A server that answers when the test says so. */
function server() {
  // Holds every load with the functions that settle it; a load stays pending until a test calls
  // one of them.
  const calls: { subject: unknown; answer: (data: string) => void; fail: (why: Error) => void }[] =
    [];
  const load = (subject: unknown = '') =>
    new Promise<string>((answer, fail) => calls.push({ subject, answer, fail }));
  return { calls, load };
}

/**
 * The async `act` also waits for the promise callbacks and renders that follow the change, so the
 * next line can check the result.
 */
const settle = (change: () => void) => act(async () => change());

test('useResource keeps its data while it loads again and after a failure', async () => {
  const { calls, load } = server();
  // `load` is a new function at every render, which must not start another load.
  const { result } = await showHook(() => useResource(() => load()));
  expect(result.current).toMatchObject({ data: null, error: '', loading: true });

  await settle(() => calls[0]!.answer('first'));
  expect(result.current).toMatchObject({ data: 'first', loading: false });

  await settle(() => void result.current.reload());
  expect(result.current).toMatchObject({ data: 'first', loading: true });
  // A failed reload adds the error but leaves 'first' in place, so the user doesn't lose a page
  // that was already showing.
  await settle(() => calls[1]!.fail(new Error('الخادم مشغول.')));
  expect(result.current).toMatchObject({ data: 'first', error: 'الخادم مشغول.', loading: false });

  await settle(() => void result.current.reload());
  // The old error goes when the new load starts, not when it ends.
  expect(result.current).toMatchObject({ error: '', loading: true });
  // The first load and two reloads. The renders in between, each with a new `load`, added none.
  expect(calls).toHaveLength(3);
});

test('useResource ignores the older of two loads, and both promises resolve', async () => {
  const { calls, load } = server();
  const { result } = await showHook(() => useResource(() => load()));
  let older: Promise<void> = Promise.resolve();
  await settle(() => {
    // Both reloads start in the same step, so `calls[1]` is the older and `calls[2]` the newer.
    // They are answered in reverse order below.
    older = result.current.reload();
    void result.current.reload();
  });
  await settle(() => calls[2]!.answer('newest'));
  await settle(() => calls[1]!.answer('late'));
  // The ignored load must still resolve, or a caller awaiting its `reload` would hang forever.
  await expect(older).resolves.toBeUndefined();
  expect(result.current).toMatchObject({ data: 'newest', loading: false });
});

test('useResource ignores a reply after the screen lost focus, and loads again when the user returns', async () => {
  const { calls, load } = server();
  const { result } = await showHook(() => useResource(() => load()));
  await settle(() => router.push('/elsewhere'));
  await settle(() => calls[0]!.answer('too late'));
  // The dropped reply leaves the state as it was, still loading, because the load on return will
  // finish it.
  expect(result.current).toMatchObject({ data: null, loading: true });

  // A new market would start a load on a focused screen. Here it must wait, so the count stays at
  // 1 until the user comes back.
  await settle(() => void setPreferences({ market: 'SA' }));
  expect(calls).toHaveLength(1);
  await settle(() => router.back());
  await settle(() => calls[1]!.answer('back'));
  expect(result.current.data).toBe('back');
});

test('useResource loads again when the market or the revision of the session changes', async () => {
  const { calls, load } = server();
  const { session } = await showHook(() => useResource(() => load()));
  // A new revision alone is enough, without a change of market.
  await settle(() => session.setState(({ revision }) => ({ revision: revision + 1 })));
  expect(calls).toHaveLength(2);
  await act(() => setPreferences({ market: 'AE' }));
  expect(calls).toHaveLength(3);
});

test('useResource loads again if setData was called while it was loading', async () => {
  const { calls, load } = server();
  const { result } = await showHook(() => useResource(() => load()));
  await settle(() => calls[0]!.answer('off'));
  await settle(() => void result.current.reload());
  // The second load is still pending here, and its reply may describe the state before this
  // change.
  await settle(() => result.current.setData('on'));
  await settle(() => calls[1]!.answer('off'));
  // The reply 'off' is dropped instead of undoing 'on', and a third load has begun, which is why
  // `loading` is still true.
  expect(result.current).toMatchObject({ data: 'on', loading: true });
  await settle(() => calls[2]!.answer('on, and news'));
  expect(result.current).toMatchObject({ data: 'on, and news', loading: false });
});

test('useResource never shows the data of other deps', async () => {
  const { calls, load } = server();
  // Makes a hook for one id. Passing another to `update` changes the deps within the same mounted
  // component.
  const listing = (id: number) => () => useResource(() => load(id), [id]);
  const { result, update } = await showHook(listing(1));
  await settle(() => calls[0]!.answer('listing 1'));
  // Taken while listing 1 is shown, to be called after the switch to listing 2, as a slow action
  // of the old page would do.
  const { setData, reload } = result.current;

  await update(listing(2));
  expect(result.current).toMatchObject({ data: null, loading: true });
  // `setData` belongs to the deps it was made for, so a late reply can't appear under another
  // listing.
  await settle(() => setData('a late reply about listing 1'));
  expect(result.current.data).toBeNull();

  // An old `reload` function loads the current subject.
  await settle(() => void reload());
  // The first load of each listing, then one from the old `reload`, which asks for 2 and not for
  // 1.
  expect(calls.map((call) => call.subject)).toEqual([1, 2, 2]);
  await settle(() => calls[2]!.answer('listing 2'));
  // The function form receives the data now shown, so 'listing 2' becomes 'listing 2, saved'.
  await settle(() => result.current.setData((data) => `${data}, saved`));
  expect(result.current.data).toBe('listing 2, saved');
});

test('useResource shows data that was missing before as soon as a later load finds it', async () => {
  const { calls, load } = server();
  const { result } = await showHook(() => useResource(() => load()));
  await settle(() => calls[0]!.fail(new ApiError('غير موجود.', 404)));
  expect(result.current.missing).toBe(true);

  setForeground(false);
  // After this long in the background, returning to the foreground starts the second load, without
  // any call of `reload`.
  await wait(11 * MINUTE);
  await settle(() => setForeground(true));
  await settle(() => calls[1]!.answer('found'));
  // `missing` must be cleared along with the arrival of data, or the page would go on claiming
  // that nothing exists.
  expect(result.current).toMatchObject({ data: 'found', missing: false });
});
