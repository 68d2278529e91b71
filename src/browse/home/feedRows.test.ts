/*
 * Checks the arrangement of the home feed by turning its rows into short strings such as `2 2 1
 * sections`, where a number stands for a row with that many listings.
 */
import { feedRows, showsFirstOf, type FeedItem, type FeedLayout } from './feedRows';

/**
 * Ids start at 1 in each call, so only `_cycle` tells the listings of a repeat from those of the
 * first pass.
 */
const listings = (count: number, _cycle?: number): FeedItem[] =>
  Array.from({ length: count }, (_, index) => ({
    id: index + 1,
    title: '',
    ...(_cycle && { _cycle }),
  }));

/** Describes each row by its number of listings, or by the kind of its block. */
function describeRows(items: FeedItem[], layout: Partial<FeedLayout> = {}): string {
  const rows = feedRows(items, {
    columns: 2,
    servicesSlot: null,
    promo: 'sell',
    loading: false,
    ...layout,
  });
  // React needs unique keys among the rows, so each described layout is checked for duplicates
  // too.
  expect(new Set(rows.map(({ key }) => key)).size).toBe(rows.length);
  return rows
    .map((row) =>
      row.kind === 'ads' ? row.cards.length : row.kind === 'promo' ? row.promo : row.kind,
    )
    .join(' ');
}

// The sections follow listing 12: in three columns that is row 12 / 3 - 1 = 3, counted from 0. A
// shorter feed has them after its last row.
test.each<[string, number, Partial<FeedLayout>, string]>([
  ['two columns', 16, {}, '2 2 2 2 2 2 sections 2 2'],
  ['three columns', 16, { columns: 3 }, '3 3 3 3 sections 3 1'],
  ['a short feed', 5, {}, '2 2 1 sections'],
  ['an empty feed', 0, { servicesSlot: 8 }, 'sections services'],
  ['services after 8', 14, { servicesSlot: 8 }, '2 2 2 2 services 2 2 sections 2'],
  [
    'services after 6 in three columns',
    12,
    { servicesSlot: 6, columns: 3 },
    '3 3 services 3 3 sections',
  ],
  ['services at the end of a short feed', 5, { servicesSlot: 8 }, '2 2 1 sections services'],
  ['no services while more is loading', 5, { servicesSlot: 8, loading: true }, '2 2 1 sections'],
])('feedRows for %s: %d listings with the layout %j become "%s"', (_, count, layout, rows) => {
  expect(describeRows(listings(count), layout)).toBe(rows);
});

test('each repeat of the feed begins with the next promotion and has its own services', () => {
  const feed = [...listings(5), ...listings(5, 1), ...listings(3, 2)];
  // `declutter` has index 3 of four, so repeat 1 gets (3 + 1) % 4 = 0, `sell`, and repeat 2 gets
  // `store`.
  expect(describeRows(feed, { servicesSlot: 4, promo: 'declutter' })).toBe(
    '2 2 services 1 sections sell 2 2 services 1 store 2 1 services',
  );
  expect(describeRows(feed, { promo: null })).toBe('2 2 1 sections store 2 2 1 jobs 2 1');
});

test('showsFirstOf finds the first item of each row after the number of columns has changed', () => {
  const items = listings(16);
  const [narrow, wide] = [2, 3].map((columns) =>
    feedRows(items, { columns, servicesSlot: 8, promo: null, loading: false }),
  );
  // Listing 9 is in wide row 2, above the services at 3, so the indexes don't simply rise.
  const indexes = narrow!.map((row) => wide!.findIndex((wideRow) => showsFirstOf(wideRow, row)));
  //                      1  3  5  7  services  9  11  sections  13  15
  expect(indexes).toEqual([0, 0, 1, 2, 3, 2, 4, 5, 6, 6]);
});
