/*
 * Drives `useSearch` through the functions it returns and checks the query and field text that
 * result. The tests share one small catalogue and a preferred location of `gov: 1`, so `{ country:
 * 'EG', gov: 1 }` is the base that counts as no search. The returned functions close over the
 * query and text of their render. `result.current` is therefore read again after each `act` that
 * changes something: a function taken earlier would still work on the old search.
 */
import { act } from '@testing-library/react-native';

import { setPreferences } from '@/locale/preferences';
import { showHook } from '@/testing/showScreen';

import { useSearch } from './useSearch';

/**
 * Queries hold the slug as `cat`. The word شقة has to lead to `real-estate`, although the name
 * here is a different word.
 */
const CATS = [
  { id: 1, slug: 'real-estate', name: 'عقارات', icon: '', tint: '', subs: [] },
  { id: 2, slug: 'cars', name: 'سيارات', icon: '', tint: '', subs: [] },
];
/**
 * The city lies in the user's own governorate, so only `city` and what comes with it tell a search
 * for طنطا from the base.
 */
const GOVS = [{ id: 1, name: 'الغربية', cities: [{ id: 7, name: 'طنطا', lat: 30.8, lng: 31 }] }];

const openSearch = (options?: Parameters<typeof useSearch>[0]) =>
  showHook(() => useSearch(options), {
    preferences: { browseLocation: { gov: 1 } },
    // The old `meta` is spread so that only categories and places are replaced. `useSearch` reads
    // both when it interprets text.
    prepare: (_, session) =>
      session.setState(({ meta }) => ({ meta: { ...meta, cats: CATS, govs: GOVS } })),
  });

test('a search needs text, a filter or a place other than the user’s own, and ends without them', async () => {
  const { result } = await openSearch();
  await act(async () => result.current.submit('  '));
  expect(result.current.query).toBeNull();
  await act(async () => result.current.pick({ q: 'كنبة' }));
  expect(result.current).toMatchObject({
    query: { country: 'EG', gov: 1, q: 'كنبة' },
    text: 'كنبة',
  });
  // `apply` doesn't look places up, so governorate 2 needn't be in `GOVS`. Its key differs from
  // the base, which makes it a search even without text; the old words go because `q` no longer
  // matches.
  await act(async () => result.current.apply({ country: 'EG', gov: 2 }));
  expect(result.current).toMatchObject({ query: { gov: 2 }, text: '' });
  await act(async () => result.current.apply({ country: 'EG', gov: 1 }));
  expect(result.current.query).toBeNull();
});

test('new text replaces the filters found in the old text, and keeps those set by the user', async () => {
  const { result } = await openSearch();
  // This gives the category and city 7 as found filters and leaves no words to search for.
  await act(async () => result.current.submit('شقة في طنطا'));
  expect(result.current.text).toBe('شقة في طنطا');
  // The text stays, because the category and place found in it still hold; `max` and `rooms`
  // aren't among the found filters.
  await act(async () => result.current.apply({ ...result.current.query, max: 900, rooms: 2 }));
  expect(result.current.text).toBe('شقة في طنطا');

  // The city came from the old text, so the place returns to the user's `gov: 1`. The maximum of
  // 900 wasn't found in text and is kept.
  await act(async () => result.current.submit('شقق'));
  expect(result.current.query).toEqual({
    country: 'EG',
    cat: 'real-estate',
    gov: 1,
    max: 900,
    rooms: 2,
  });
  // Now the category goes too, as it was found in the previous text, and `rooms` goes with it.
  // `max` doesn't depend on the category.
  await act(async () => result.current.submit('آيفون ١٣'));
  expect(result.current.query).toEqual({ country: 'EG', gov: 1, q: 'آيفون ١٣', max: 900 });
});

test('text whose filters were changed is removed from the field', async () => {
  const { result } = await openSearch();
  await act(async () => result.current.submit('شقة كبيرة في طنطا'));
  // The place found in the text is missing here, so `stillHas` fails and the field falls back to
  // the query's own `q`.
  await act(async () => result.current.apply({ country: 'EG', q: 'كبيرة', cat: 'real-estate' }));
  expect(result.current.text).toBe('كبيرة');
});

test('clearing is offered only while filters are set', async () => {
  const { result } = await openSearch();
  await act(async () => result.current.submit('كنبة'));
  // Clearing keeps the text, so with text alone the cleared search has the same key as the current
  // one and there is nothing to offer.
  expect(result.current.results.onClearAll).toBeUndefined();
  await act(async () => result.current.apply({ ...result.current.query, max: 900 }));
  await act(async () => result.current.results.onClearAll?.());
  expect(result.current.query).toEqual({ country: 'EG', gov: 1, q: 'كنبة' });
});

test('a place in a recent search is recognised as in typed text', async () => {
  const { result } = await openSearch();
  // Without `cat`, `pick` passes the text to `submit`, which splits off the place.
  await act(async () => result.current.pick({ q: 'كنبة في طنطا' }));
  expect(result.current.query).toMatchObject({ q: 'كنبة', city: 7 });
});

test('a search with its own place keeps it when the user’s preferred place changes', async () => {
  const { result } = await openSearch();
  await act(async () => result.current.apply({ country: 'EG', q: 'كنبة', city: 7 }));
  await act(() => setPreferences({ browseLocation: { gov: 1 } }));
  expect(result.current.query).toEqual({ country: 'EG', q: 'كنبة', city: 7 });
});

test('a category in the text applies only if none is chosen', async () => {
  const { result } = await openSearch({ browsedQuery: { cat: 'cars' } });
  // The chosen category limits the reading to `cars`, so شقة is an ordinary search word.
  await act(async () => result.current.submit('شقة'));
  expect(result.current.query).toMatchObject({ cat: 'cars', q: 'شقة' });
  // With `browsedQuery` even an empty search stays a query instead of becoming null. It has no
  // category, so the next text may set one.
  await act(async () => result.current.apply({ country: 'EG' }));
  await act(async () => result.current.submit('شقة'));
  expect(result.current.query).toEqual({ country: 'EG', cat: 'real-estate' });
});

test('a new market applies to the search, and keeps its category and seller', async () => {
  const { result } = await openSearch({ browsedQuery: { cat: 'cars', seller: 4 } });
  // The changed base is noticed during render and goes through `show`, not `apply`, which leaves
  // `byUser` false.
  await act(() => setPreferences({ market: 'SA', browseLocation: { localCity: 'جدة' } }));
  expect(result.current.query).toEqual({ country: 'SA', cat: 'cars', seller: 4, localCity: 'جدة' });
  expect(result.current.results.byUser).toBe(false);
  // Clearing starts from the new base and takes only the category from `browsedQuery`: the seller
  // is dropped.
  await act(async () => result.current.results.onClearAll?.());
  expect(result.current.query).toEqual({ country: 'SA', cat: 'cars', localCity: 'جدة' });
});

const SAVED_QUERY = { max: 900, q: 'كنبة', country: 'EG' } as const;

test.each([
  ['typed', undefined],
  ['saved', { getLinkedQuery: () => SAVED_QUERY }],
])('applying unchanged filters to a %s search keeps the same query', async (_, options) => {
  const { result } = await openSearch(options);
  if (!options) await act(async () => result.current.submit('كنبة'));
  const { query, filters } = result.current;
  // The spread makes a new object, so only a comparison by content can find it unchanged.
  await act(async () => filters.onApply({ ...filters.value() }));
  // `toBe`, because an equal but new object would already run the effects that depend on the
  // query.
  expect(result.current.query).toBe(query);
  await act(async () => filters.onApply({ ...filters.value(), max: 800 }));
  expect(result.current.query).toMatchObject({ q: 'كنبة', max: 800 });
});

test.each([
  ['nothing', 'as they were', {}],
  ['other words', 'as they were', {}],
  ['other words', 'with one more', { rooms: 2 }],
])(
  'text typed over %s is searched for when the filters are applied %s',
  async (before, _, filter) => {
    const { result } = await openSearch();
    // The limit of 900 becomes a found filter here, which the text typed next has to remove.
    if (before !== 'nothing') await act(async () => result.current.submit('كنبة تحت 900'));
    await act(async () => result.current.setText('شقة في طنطا'));
    // Taken after `setText`, because `value` reads the field's text from its own render.
    const { filters } = result.current;
    const value = filters.value();
    const typedFilters = { cat: 'real-estate', city: 7 };
    expect(value).toMatchObject(typedFilters);
    await act(async () => filters.onApply({ ...value, ...filter }));
    expect(result.current).toMatchObject({
      query: { ...typedFilters, ...filter },
      text: 'شقة في طنطا',
    });
    expect(result.current.query).not.toHaveProperty('max');
  },
);
