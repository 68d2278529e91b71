import { act, renderHook } from '@testing-library/react-native';

import type { SearchQuery } from './query';
import { useSearch, withTyped } from './useSearch';

const meta = {
  cats: [
    { id: 1, slug: 'real-estate', name: 'عقارات', icon: '', tint: '', subs: [] },
    { id: 2, slug: 'cars', name: 'سيارات', icon: '', tint: '', subs: [] },
  ],
  govs: [{ id: 1, name: 'الغربية', cities: [{ id: 7, name: 'طنطا', lat: 30.8, lng: 31 }] }],
  attrs: {},
  stats: { listings: 0, sellers: 0 },
};
const mockMeta = meta;
const mockPreferences = { market: 'EG', browseLocation: { gov: 1 } as object, language: 'ar' };

jest.mock('@/core/SessionProvider', () => ({
  useSession: (select: (session: object) => unknown) => select({ meta: mockMeta }),
}));
jest.mock('@/locale/preferences', () => ({
  usePreferences: (select: (preferences: object) => unknown) => select(mockPreferences),
  getPreferences: () => mockPreferences,
}));
jest.mock('@/platform/secureStore', () => require('@/core/testing/device'));

const near: SearchQuery = {
  country: 'EG',
  lat: 30,
  lng: 31.2,
  radius: 25,
  label: 'البيت',
  src: 'place',
};

test.each<[string, SearchQuery, string, boolean, SearchQuery]>([
  [
    'a named place takes the place of the old one',
    near,
    'شقة في طنطا تحت 300 الف',
    false,
    {
      country: 'EG',
      cat: 'real-estate',
      gov: 1,
      city: 7,
      lat: 30.8,
      lng: 31,
      src: 'city',
      max: 300_000,
    },
  ],
  [
    "another market's search knows no Egyptian places",
    { country: 'SA' },
    'كنبة طنطا',
    false,
    { country: 'SA', q: 'كنبة طنطا' },
  ],
  [
    'another category drops the specs of the first',
    { cat: 'cars', specs: '[1]' },
    'شقة',
    false,
    { cat: 'real-estate' },
  ],
  [
    "in a category, other categories' names are words",
    { cat: 'cars' },
    'سيارات شقة',
    true,
    { cat: 'cars', q: 'شقة' },
  ],
  [
    'a place alone is searched for',
    near,
    ' طنطا ',
    false,
    { country: 'EG', q: 'طنطا', gov: 1, city: 7, lat: 30.8, lng: 31, src: 'city' },
  ],
  ['no words', { q: 'x', cat: 'cars' }, '  ', false, { cat: 'cars' }],
])('typed words: %s', (_name, query, typed, stays, next) => {
  expect(withTyped(query, typed, meta, stays)).toEqual(next);
});

test('a search begins with something to look for and ends without', async () => {
  const { result } = renderHook(() => useSearch());
  await act(async () => result.current.submit('  '));
  expect(result.current.query).toBeNull();
  await act(async () => result.current.pick({ q: 'كنبة' }));
  expect(result.current).toMatchObject({
    query: { country: 'EG', gov: 1, q: 'كنبة' },
    text: 'كنبة',
  });
  await act(async () => result.current.apply({ country: 'EG', gov: 2 }));
  expect(result.current).toMatchObject({ query: { gov: 2 }, text: '' });
  await act(async () => result.current.apply({ country: 'EG', gov: 1 }));
  expect(result.current.query).toBeNull();
});

test('an earlier search is read like a typed one', async () => {
  const { result } = renderHook(() => useSearch());
  await act(async () => result.current.pick({ q: 'كنبة في طنطا' }));
  expect(result.current.query).toMatchObject({ q: 'كنبة', city: 7 });
});

test('a search keeps its own place while other preferences change', async () => {
  const { result, rerender } = renderHook(() => useSearch());
  await act(async () => result.current.apply({ country: 'EG', q: 'كنبة', city: 7 }));
  mockPreferences.browseLocation = { ...mockPreferences.browseLocation };
  rerender({});
  expect(result.current.query).toEqual({ country: 'EG', q: 'كنبة', city: 7 });
});

test('the category of typed words counts where none is chosen', async () => {
  const { result } = renderHook(() => useSearch({ browse: { cat: 'cars' } }));
  await act(async () => result.current.submit('شقة'));
  expect(result.current.query).toMatchObject({ cat: 'cars', q: 'شقة' });
  await act(async () => result.current.apply({ country: 'EG' }));
  await act(async () => result.current.submit('شقة'));
  expect(result.current.query).toEqual({ country: 'EG', cat: 'real-estate' });
});

test('a search moves with its user, and stays what it was', async () => {
  const { result, rerender } = renderHook(() => useSearch({ browse: { cat: 'cars', seller: 4 } }));
  mockPreferences.market = 'SA';
  mockPreferences.browseLocation = { localCity: 'جدة' };
  rerender({});
  expect(result.current.query).toEqual({ country: 'SA', cat: 'cars', seller: 4, localCity: 'جدة' });
  expect(result.current.results.byUser).toBe(false);
  await act(async () => result.current.results.onClearAll());
  expect(result.current.query).toEqual({ country: 'SA', cat: 'cars', localCity: 'جدة' });
});
