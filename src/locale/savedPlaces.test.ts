/*
 * Checks how places are saved, replaced, limited and cleaned, with a map in place of the secure
 * store. `start` empties the map, puts in the given entries and loads a fresh copy of the module,
 * so no list is left over from an earlier test. It must run before anything else in a test, since
 * the functions under test come from the copy it returns.
 */
import type * as SavedPlaces from './savedPlaces';

const KEY = 'tavrio.places.v1';
const mockStored = new Map<string, string>();

jest.mock('@/platform/secureStore', () => ({
  secureStore: {
    get: async (key: string) => mockStored.get(key) ?? null,
    set: async (key: string, value: string) => void mockStored.set(key, value),
  },
}));

function start(storedPlaces?: unknown): typeof SavedPlaces {
  mockStored.clear();
  if (storedPlaces !== undefined) mockStored.set(KEY, JSON.stringify(storedPlaces));
  jest.resetModules();
  return require('./savedPlaces');
}

const place = (label: SavedPlaces.SavedPlace['label'], name: string) => ({
  label,
  name,
  market: 'EG' as const,
  lat: 30.04449,
  lng: 31.23556,
});

test('savePlace keeps all places saved at the same moment, each with an id of its own', async () => {
  const { savePlace, removePlace, loadPlaces } = start();
  // The three calls begin together. If each one started from the same empty list, only one place
  // would remain.
  await Promise.all(['أ', 'ب', 'ج'].map((name) => savePlace(place('other', name))));
  const places = await loadPlaces();
  expect(places.map(({ name }) => name)).toEqual(['أ', 'ب', 'ج']);
  expect(places[0]).toMatchObject({ lat: 30.044, lng: 31.236 });
  // Calls within one millisecond get the same time, so this also shows that their ids differ: with
  // a shared id, more than one place would go.
  await removePlace(places[1]!.id);
  expect((await loadPlaces()).map(({ name }) => name)).toEqual(['أ', 'ج']);
  expect(JSON.parse(mockStored.get(KEY)!)).toHaveLength(2);
});

test('savePlace replaces the old home, even when the list is full', async () => {
  const { savePlace, loadPlaces } = start();
  await savePlace(place('home', 'القديم'));
  for (const name of ['1', '2', '3', '4']) await savePlace(place('other', name));
  // One home and four others make five, and there is no old workplace to make room.
  await expect(savePlace(place('work', 'المكتب'))).rejects.toThrow('يمكن حفظ 5 أماكن');
  // The old home is taken out before the places are counted, which leaves four. The new one is
  // added at the end, so it comes last.
  await savePlace(place('home', 'الجديد'));
  expect((await loadPlaces()).map(({ name }) => name)).toEqual(['1', '2', '3', '4', 'الجديد']);
});

test('savePlace refuses a place without a position and keeps the others', async () => {
  const { savePlace, loadPlaces } = start();
  await savePlace(place('home', 'البيت'));
  // The check throws before the old home is replaced, so that one stays.
  await expect(savePlace({ ...place('home', 'بلا موقع'), lat: NaN })).rejects.toThrow();
  expect((await loadPlaces()).map(({ name }) => name)).toEqual(['البيت']);
});

test('loadPlaces drops invalid entries', async () => {
  const good = { ...place('other', 'س'.repeat(70)), id: '1', gov: '12', city: 3 };
  // 'toString' is a property that every plain object inherits, so it tells whether only the own
  // keys of `PLACE_LABELS` count as labels.
  const { loadPlaces } = start([
    { ...good, label: 'toString' },
    { ...good, market: 'XX' },
    { ...good, name: 5 },
    null,
    ...Array.from({ length: 7 }, () => good),
  ]);
  const places = await loadPlaces();
  expect(places).toHaveLength(5);
  // All copies carry the id '1'. The first keeps it and the others get new ones.
  expect(new Set(places.map(({ id }) => id)).size).toBe(5);
  expect(places[0]).toEqual({
    id: '1',
    label: 'other',
    name: 'س'.repeat(60),
    market: 'EG',
    lat: 30.044,
    lng: 31.236,
    city: 3,
  });
  expect(await start({}).loadPlaces()).toEqual([]);
});
