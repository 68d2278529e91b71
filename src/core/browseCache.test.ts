/*
 * Checks the cache of browsing replies at two levels: the plain functions that choose keys and
 * trim the list of entries, and the stored file with its reads, writes and clearing. Reads and
 * writes carry the epoch in which they began, and clearing the cache makes older epochs invalid.
 * The last test covers the offline notice, which clearing also resets.
 */
import { DAY } from '@/lib/durations';
import { broken, fileTexts, resetDevice } from '@/testing/device';

import {
  addCached,
  browseCacheEpoch,
  cacheablePath,
  cacheKeyOf,
  clearBrowseCache,
  getBrowseCache,
  putBrowseCache,
  readCached,
} from './browseCache';
import { offlineSnapshot, setOffline, watchOffline } from './offline';

const FILE = 'file:///cache/tavrio-browse-cache.json';
const NOW = 1_800_000_000_000;
const entry = (key: string, savedAt = NOW, data: unknown = key) => ({ key, data, savedAt });

beforeEach(resetDevice);

// Asking only for a count isn't cached although its path is a feed, and `/homes` shows that a
// matching beginning isn't enough.
test.each([
  ['/api/m/home', true],
  ['/api/m/listings?page=2', true],
  ['/api/m/listings?cat=cars&count=1', false],
  ['/api/m/listings/7', false],
  ['/api/m/homes', false],
  ['/api/m/me', false],
])('cacheablePath("%s") is %p', (path, isCached) => expect(cacheablePath(path)).toBe(isCached));

test('a cached feed is found again although its seed and anchor differ', () => {
  const keyFor = (params: string) =>
    cacheKeyOf(`https://tavrio.test/api/m/feed?country=EG${params}`);
  expect(keyFor('&page=1&seed=77&since=5')).toBe(keyFor('&page=1&seed=9&anchor=3'));
  expect(keyFor('&page=1')).not.toBe(keyFor('&page=2'));
});

// The limits are exact to the millisecond. Reading and adding apply the same rule: `addCached`
// drops the expired entry, which leaves only the new one.
test.each([
  ['uses a reply for a day', NOW - DAY + 1, true],
  ['ignores a reply that is a day old', NOW - DAY, false],
  ['ignores a reply from the future', NOW + 1, false],
])('the cache %s', (_name, savedAt, served) => {
  const old = entry('a', savedAt);
  expect(readCached([old], 'a', NOW)).toBe(served ? old : undefined);
  expect(addCached([old], entry('b'))).toHaveLength(served ? 2 : 1);
});

test('addCached puts the newest reply first and removes the older one with its key', () => {
  const list = addCached([entry('a'), entry('b', NOW - 5)], entry('b', NOW, 'new'));
  expect(list.map(({ data }) => data)).toEqual(['new', 'a']);
});

test('addCached keeps at most thirty replies and a million characters', () => {
  const thirty = Array.from({ length: 30 }, (_, index) => entry(`k${index}`));
  expect(addCached(thirty, entry('new')).map(({ key }) => key)).toEqual([
    'new',
    ...thirty.slice(0, 29).map(({ key }) => key),
  ]);

  // Exactly at the limit, then one character more.
  const room = 1_000_000 - JSON.stringify([entry('a'), entry('b', NOW, '')]).length;
  // `room` is what the limit leaves once both entries are written with an empty text. Each "x"
  // adds one character to the JSON, so the list fits exactly; one more pushes out the older entry.
  // A text of a million characters can't fit even alone, so nothing is kept.
  const entries = addCached([entry('a')], entry('b', NOW, 'x'.repeat(room)));
  expect(JSON.stringify(entries)).toHaveLength(1_000_000);
  expect(addCached([entry('a')], entry('b', NOW, 'x'.repeat(room + 1)))).toHaveLength(1);
  expect(addCached([entry('a')], entry('b', NOW, 'x'.repeat(1_000_000)))).toEqual([]);
});

test('two replies that are stored at the same time are both kept', async () => {
  const epoch = browseCacheEpoch();
  // Neither write is awaited. The second must build on the list that the first leaves, or it would
  // overwrite `a`.
  void putBrowseCache('a', 1, epoch);
  void putBrowseCache('b', 2, epoch);
  expect(await getBrowseCache('a', epoch)).toMatchObject({ data: 1 });
  expect(await getBrowseCache('b', epoch)).toMatchObject({ data: 2 });
});

/**
 * Loads the cache module anew, as after a restart of the app. That also replaces the simulated phone, so its
 * files are copied.
 */
const nextRun = () => {
  jest.resetModules();
  const device = require('@/testing/device') as typeof import('@/testing/device');
  for (const [uri, text] of fileTexts) device.fileTexts.set(uri, text);
  return require('./browseCache') as typeof import('./browseCache');
};

test('a stored reply is found after a restart of the app', async () => {
  await putBrowseCache('a', { price: 5 }, browseCacheEpoch());
  // The newly loaded module starts at epoch 0, so 0 is current there.
  const cached = await nextRun().getBrowseCache('a', 0);
  expect(cached).toMatchObject({ key: 'a', data: { price: 5 } });
});

// The texts fail in turn as JSON, as a list, and row by row: null, a row without a key, and a time
// that isn't a number.
test.each(['no json', '{"key":"a"}', '[null,{"savedAt":1},{"key":"a","savedAt":"x"}]'])(
  'a damaged cache file counts as empty: %s',
  async (text) => {
    fileTexts.set(FILE, text);
    expect(await nextRun().getBrowseCache('a', 0)).toBeUndefined();
  },
);

test('clearBrowseCache also cancels reads and writes that have already begun', async () => {
  const epoch = browseCacheEpoch();
  await putBrowseCache('a', 1, epoch);
  // Both start in the old epoch and are still pending when the clearing begins. A write that ended
  // later would otherwise bring the file back.
  const read = getBrowseCache('a', epoch);
  const write = putBrowseCache('b', 2, epoch);
  const cleared = clearBrowseCache();
  expect(await read).toBeUndefined();
  await Promise.all([write, cleared]);
  expect(fileTexts.has(FILE)).toBe(false);
});

test('a cache file that can’t be cleared isn’t read until a new reply replaces it', async () => {
  await putBrowseCache('a', 'of the account before', browseCacheEpoch());
  // Removing and overwriting both fail, so the old entries stay in the file. Reads must ignore
  // them, and the next write must replace the file instead of adding to it.
  broken.add('files.remove').add('files.writeText');
  await expect(clearBrowseCache()).rejects.toThrow();
  expect(await getBrowseCache('a', browseCacheEpoch())).toBeUndefined();

  broken.clear();
  await putBrowseCache('b', 'new', browseCacheEpoch());
  expect(await getBrowseCache('b', browseCacheEpoch())).toMatchObject({ data: 'new' });
  expect(fileTexts.get(FILE)).not.toContain('before');
});

test('watchOffline calls its listener only when the saved time changes', () => {
  const listener = jest.fn();
  const stop = watchOffline(listener);
  setOffline();
  setOffline(5);
  const snapshot = offlineSnapshot();
  setOffline(5);
  expect(offlineSnapshot()).toBe(snapshot);
  expect(listener).toHaveBeenCalledTimes(1);
  // The notice disappears at once, without waiting for the file. That is the listener's second
  // call; the 6 comes after `stop` and isn't counted.
  void clearBrowseCache();
  expect(offlineSnapshot()).toBeNull();
  stop();
  setOffline(6);
  expect(listener).toHaveBeenCalledTimes(2);
});
