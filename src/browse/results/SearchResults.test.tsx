/*
 * Renders `SearchResults` in a simulated marketplace and checks both what the user sees and which
 * requests were sent. `show` mounts the component as a signed-in buyer unless another visit is
 * given, and `update` then passes new props to the mounted component, as a changed search would.
 * Several tests count the posts to `INTENT`, the request that turns on alerts.
 */
import { act, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';

import { noteBlock, noteSeller } from '@/core/listingNews';
import { press, showScreen, wait, type Visit } from '@/testing/showScreen';

import { SearchResults, type SearchResultsProps } from './SearchResults';

/**
 * Shared by the tests. The one about the wider search reads the first recorded call, so no call
 * from an earlier test may still be recorded by then.
 */
const onChange = jest.fn();
const props: SearchResultsProps = {
  value: { country: 'EG', q: 'كنبة' },
  onChange,
  onOpenFilters: () => {},
  onClearAll: () => {},
  byUser: true,
};
/** A search without results: no sofa costs that much. */
const NOTHING = { ...props.value, min: 5_000_000 };

const results = (changes: Partial<SearchResultsProps> = {}) => (
  <SearchResults {...props} {...changes} />
);
const show = (changes?: Partial<SearchResultsProps>, visit: Visit = { as: 'buyer' }) =>
  showScreen(results(changes), visit);

const INTENT = 'POST /api/m/search-intents';
const WATCHED = 'سننبهك عند إضافة منتج يطابق هذا البحث.';
const OFFER = 'نبّهني عند التوفر';
const WIDEN = 'أو وسّع البحث بمسح الفلاتر';
/**
 * Arabic writes one and two results as words without a digit. The anchors make the pattern match
 * the whole text, not a sentence that mentions results.
 */
const COUNT = /^(نتيجة واحدة|نتيجتان|\d+ (نتائج|نتيجة))$/;

test('a search typed by the user turns on alerts for it', async () => {
  const { sent, update } = await show();
  expect(sent(INTENT)).toHaveLength(1);
  screen.getByText(COUNT);
  screen.getByText(WATCHED);
  await update(results({ value: { country: 'EG', max: 5000 } }));
  expect(screen.queryByText(WATCHED)).toBeNull();
});

test('blocking a seller changes the number of results, and reports no new search', async () => {
  const { sent } = await show();
  // Reads the digits of the count. A count written as a word would give NaN, so the test needs
  // enough results for the number to stay in digits after one is removed.
  const resultCount = () => Number(/\d+/.exec(screen.getByText(COUNT).props.children)?.[0]);
  const before = resultCount();
  const [{ id }] = screen.UNSAFE_getByType(FlatList).props.data;
  // Links the first listing to seller 71, so that blocking this seller hides exactly one row.
  noteSeller(id, 71);
  act(() => noteBlock(71, true));
  await wait(5000);
  expect(resultCount()).toBe(before - 1);
  // The seller is unblocked, so their listings return.
  act(() => noteBlock(71, false));
  await wait(5000);
  expect(resultCount()).toBe(before);
  // Still the single request from the first display: neither the block nor its removal counted as
  // a search.
  expect(sent(INTENT)).toHaveLength(1);
});

test('a search whose request failed does not show the results of the one before', async () => {
  const { marketplace, update } = await show();
  // Makes sure that sofas were on screen at first; otherwise their absence at the end would prove
  // nothing.
  expect(screen.queryAllByText(/كنب/)).not.toEqual([]);
  marketplace.misbehave({ path: /listings$/, how: { status: 500 } });
  await update(results({ value: { ...props.value, max: 5000 } }));
  screen.getByText('إعادة المحاولة');
  expect(screen.queryByText(COUNT)).toBeNull();
  expect(screen.queryAllByText(/كنب/)).toEqual([]);
});

test('the rows have new keys in a new search, and the same ones while it stays', async () => {
  const { update } = await show();
  const keys = () => {
    const { data, keyExtractor } = screen.UNSAFE_getByType(FlatList).props;
    return Array.from(data, keyExtractor);
  };
  const firstKeys = keys();
  expect(firstKeys).not.toEqual([]);
  // A copy with equal contents: the keys must depend on what is searched, not on the identity of
  // the object.
  await update(results({ value: { ...props.value } }));
  expect(keys()).toEqual(firstKeys);
  // The limit is high enough to exclude nothing, so the rows stay the same in number and only
  // their keys change.
  await update(results({ value: { ...props.value, max: 5_000_000 } }));
  expect(keys()).toHaveLength(firstKeys.length);
  expect(firstKeys).not.toContain(keys()[0]);
});

test.each<[string, Partial<SearchResultsProps>, Visit]>([
  ['a guest', {}, {}],
  ['a search that a link brought', { byUser: false }, { as: 'buyer' }],
  ['a search without words', { value: { cat: 'cars' } }, { as: 'buyer' }],
])('no alerts are turned on for %s', async (_who, changes, visit) => {
  const { sent } = await show(changes, visit);
  expect(sent(INTENT)).toEqual([]);
});

test('a wider search carries the empty one’s token until something else changes', async () => {
  const { sent, update } = await show({ value: NOTHING });
  // Leaves out requests with a `count` parameter, so that the last one in the list is a search for
  // the listings themselves.
  const searchRequests = () =>
    sent('GET /api/m/listings').filter((request) => !('count' in Object(request)));
  screen.getByText('لا نتائج لـ«كنبة» بهذه الفلاتر');
  // The label is found by its beginning, and its full text is then passed to `press`.
  await press(screen.getByText(/^احذف السعر/).props.children);
  const [[wider]] = onChange.mock.calls;
  expect(wider).toEqual(props.value);

  await update(results({ value: wider }));
  expect(searchRequests().at(-1)).toHaveProperty('recovery');
  // One added filter makes this a different search from the suggested one, so the token must no
  // longer be sent.
  await update(results({ value: { ...wider, days: 7 } }));
  expect(searchRequests().at(-1)).not.toHaveProperty('recovery');
});

test('an alert is offered only if the search has none yet', async () => {
  // The alert was turned on here, so none is offered. Without `onClearAll` the hint to clear the
  // filters is missing too.
  await show({ value: NOTHING, onClearAll: undefined });
  screen.getByText(WATCHED);
  expect(screen.queryByText(OFFER)).toBeNull();
  expect(screen.queryByText(WIDEN)).toBeNull();
  screen.unmount();
  await show(
    { value: NOTHING },
    {
      as: 'buyer',
      // With this request failing, no alert gets turned on, and the screen has to offer one
      // instead.
      prepare: ({ misbehave }) => misbehave({ path: /search-intents/, how: { status: 503 } }),
    },
  );
  screen.getByText(OFFER);
  screen.getByText(WIDEN);
});

test('the form for an alert opens over the results after the filters, but not for a guest', async () => {
  await show({ alertSignal: 5 });
  await wait(500);
  // The search text is found as the value of an input, which shows that the form is open and
  // already filled in.
  expect(screen.getByDisplayValue('كنبة')).toBeTruthy();
  screen.unmount();
  await show({ alertSignal: 6 }, {});
  await wait(500);
  expect(screen.queryByDisplayValue('كنبة')).toBeNull();
});
