/*
 * Checks the small helpers of this folder, mostly where timing or object identity decides the
 * result: the order of queued operations, which run is newest, which objects are reused, and what
 * stays in memory after a failed read or write. The tests make their own helpers and hand them
 * fake operations and storage, so no state passes between them. `Date.now` is shared, so the test
 * that replaces it puts it back.
 */
import { cached } from './cached';
import { dateText, timeOf } from './dates';
import { asciiDigits } from './digits';
import { freshReads } from './freshReads';
import { keepSame } from './keepSame';
import { latest } from './latest';
import { serial } from './serial';
import { storedJson } from './storedJson';

/**
 * Resolves in a timer task, after the promise callbacks that are already waiting. Work that awaits
 * it is overtaken by anything that doesn't wait its turn.
 */
const later = () => new Promise((resolve) => setTimeout(resolve, 0));

test('`serial` runs operations one after another, even after one has failed', async () => {
  const queue = serial();
  const log: string[] = [];
  const slow = queue(async () => {
    await later();
    log.push('slow');
  });
  // Queued while `slow` is still unfinished. `serial` chains the next operation to a caught copy
  // of this result, so the error reaches `bad` alone and `quick` still runs.
  const bad = queue(() => Promise.reject(new Error('bad')));
  const quick = queue(() => log.push('quick'));
  await expect(bad).rejects.toThrow('bad');
  await Promise.all([slow, quick]);
  expect(log).toEqual(['slow', 'quick']);
});

test('with `latest` only the newest run is current, and none after `stop`', () => {
  const runs = latest();
  const first = runs.next();
  const second = runs.next();
  // `current` compares at each read: run 1 against newest 2, then 2 against 2. `stop` raises
  // newest to 3, which no run has.
  expect([first.current, second.current]).toEqual([false, true]);
  runs.stop();
  expect(second.current).toBe(false);
});

test('keepSame reuses the old objects where they equal the new ones', () => {
  // Builds new objects on each call, so `toBe` can only succeed if `keepSame` gave back the old
  // ones.
  const replyWith = (last: object) => ({ rows: [{ id: 1, tags: ['a'] }, last], total: 2 });
  const before = replyWith({ id: 2 });
  expect(keepSame(before, replyWith({ id: 2 }))).toBe(before);
  for (const last of [{ id: 3 }, { id: 2, sold: true }, {}]) {
    const now = keepSame(before, replyWith(last));
    expect(now).toEqual(replyWith(last));
    expect(now.rows[0]).toBe(before.rows[0]);
  }
  expect(keepSame<unknown>(before, { ...before, rows: {} })).toEqual({ total: 2, rows: {} });
  // Both objects have one field, and `before.error` is undefined too; only the `name in before`
  // check tells them apart. `toEqual` would overlook the undefined field.
  expect(keepSame({ notice: 'x' }, { error: undefined })).toStrictEqual({ error: undefined });
  // The remaining row equals the old one, so only the comparison of lengths keeps `[1, 2]` from
  // being returned.
  expect(keepSame([1, 2], [1])).toEqual([1]);
  const [first, second] = before.rows;
  expect(keepSame(before.rows, [{ ...second }, { ...first }])[1]).toBe(first);
  // Ids occur twice in this feed. Its rows are reused if one is added at the end, or the first is removed.
  const feed = [{ id: 3 }, { id: 1 }, { id: 2 }, { id: 1, again: 1 }, { id: 2, again: 1 }];
  const copy = feed.map((row) => ({ ...row }));
  // No old row has moved, so rows are compared by position, and the added one has no old row.
  const grown = keepSame<object[]>(feed, [...copy, { id: 3, again: 1 }]);
  expect(feed.filter((row, index) => row === grown[index])).toEqual(feed);
  // All rows move up by one, so they are looked up by id. Each match is taken out of the table:
  // the second row with id 1 meets the old second one. Without that it would meet `{ id: 1 }`,
  // differ, and be new.
  const shortened = keepSame(feed, copy.slice(1));
  expect(shortened.filter((row, index) => row === feed[index + 1])).toHaveLength(4);
});

test('`cached` sends one request per key, reuses fresh values, and returns the old value after a failure', async () => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(0);
  let answer: () => Promise<number> = async () => 1;
  const load = jest.fn(() => answer());
  const values = cached({ load, ttl: 100 });
  expect(await Promise.all([values.get('a'), values.get('a')])).toEqual([1, 1]);
  // With a `ttl` of 100, a value is still fresh at age 99 and outdated at 100.
  clock.mockReturnValue(99);
  await values.get('a');
  expect(load).toHaveBeenCalledTimes(1);
  clock.mockReturnValue(100);
  // `load` looks up `answer` at each call, so the reload of 'a' now fails and gives the old 1. 'b'
  // has no old value, so its caller gets the error.
  answer = () => Promise.reject(new Error('down'));
  expect(await values.get('a')).toBe(1);
  await expect(values.get('b')).rejects.toThrow('down');
  clock.mockRestore();
});

describe('storedJson', () => {
  const storedNumbers = (
    text: string | null,
    write: (text: string) => Promise<void> = async () => {},
  ) =>
    storedJson<number[]>({
      where: { read: async () => text, write },
      clean: (raw) => (Array.isArray(raw) ? raw.filter((n) => typeof n === 'number') : []),
      fallback: [],
    });

  test('`load` cleans the stored value, and gives the fallback for broken JSON', async () => {
    expect(await storedNumbers('[1,"x",2]').load()).toEqual([1, 2]);
    expect(await storedNumbers('{broken').load()).toEqual([]);
  });

  test('`update` fails and writes nothing while the stored value cannot be read', async () => {
    const locked = new Error('locked');
    // One failure is for `load`, the other for the first `update`. After these, `read` gives
    // '[1]'.
    const read = jest.fn().mockRejectedValueOnce(locked).mockRejectedValueOnce(locked);
    const write = jest.fn(async () => {});
    const storage = storedJson<number[]>({
      where: { read: read.mockResolvedValue('[1]'), write },
      clean: (raw) => raw as number[],
      fallback: [],
    });
    // `load` hides the failure and gives the fallback, but doesn't count as loaded: the next call
    // reads again.
    expect(await storage.load()).toEqual([]);
    await expect(storage.update((n) => [...n, 2])).rejects.toThrow('locked');
    expect(write).not.toHaveBeenCalled();
    expect(await storage.update((n) => [...n, 2])).toEqual([1, 2]);
  });

  test('`replace` writes even if the stored value cannot be read', async () => {
    const write = jest.fn(async () => {});
    const storage = storedJson<number[]>({
      where: { read: () => Promise.reject(new Error('locked')), write },
      clean: (raw) => raw as number[],
      fallback: [],
    });
    await storage.replace(() => []);
    expect(write).toHaveBeenCalledWith('[]');
  });

  test('two updates at the same time are both kept', async () => {
    // Each write takes a timer task, so the second update waits in the queue. Its change gets the
    // store's value only when its turn comes: [1, 2], not [1].
    const storage = storedNumbers('[1]', later as () => Promise<void>);
    await Promise.all([storage.update((n) => [...n, 2]), storage.update((n) => [...n, 3])]);
    expect(storage.store.getState()).toEqual([1, 2, 3]);
  });

  test('a change that cannot be written does not reach the store', async () => {
    // The store is set after the write has succeeded, so it keeps the [1] that was read.
    const storage = storedNumbers('[1]', () => Promise.reject(new Error('full')));
    await expect(storage.update(() => [9])).rejects.toThrow('full');
    expect(storage.store.getState()).toEqual([1]);
  });
});

test('asciiDigits converts Arabic and Persian digits; timeOf and dateText refuse an invalid date', () => {
  expect(asciiDigits('٠١٢ ۳۴۵ abc')).toBe('012 345 abc');
  expect([timeOf('nonsense'), timeOf(null), timeOf('2026-01-01T00:00:00Z')]).toEqual([
    null,
    null,
    1767225600000,
  ]);
  expect(dateText('nonsense', 'en-US', {})).toBe('');
});

test('freshReads asks again if something changed while the reply was on its way', async () => {
  const { change, read } = freshReads();
  const replies = ['old', 'in between', 'new'];
  let finish: () => void = () => undefined;
  const reply = await read(async () => {
    // The first request starts a change and leaves it open. The second ends it while its own reply
    // is on the way, so that one is outdated as well. In the third, `finish` has no effect, since
    // a promise settles only once.
    if (replies.length === 3) void change(new Promise<void>((resolve) => (finish = resolve)));
    else finish();
    await Promise.resolve();
    await Promise.resolve();
    return replies.shift();
  });
  expect(reply).toBe('new');
});
