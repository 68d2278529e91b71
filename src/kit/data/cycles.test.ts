/*
 * Checks which items `appendCycle` adds, and in what order, by comparing the keys of the items
 * after the original list.
 */
import { appendCycle, cycleKey } from './cycles';

const items = (...ids: number[]) => ids.map((id) => ({ id }));
const upTo = (last: number) => Array.from({ length: last }, (_, index) => index + 1);
const keys = (list: { id: number; _cycle?: number }[]) => list.map(cycleKey).join(' ');

// In the second case 10 ids make the last 5 items recent, so 10 to 6 are skipped and 5 to 1 are
// copied. A single id gives a window of 0, which lets it repeat.
test.each<[string, number[], number[], number | undefined, string]>([
  ['new listings only', [1, 2], [2, 3, 3], undefined, '3'],
  [
    'no listing that is in the last half of the list',
    upTo(10),
    upTo(10).toReversed(),
    1,
    '5~1 4~1 3~1 2~1 1~1',
  ],
  ['the same order again', upTo(4), upTo(4), 2, '1~2 2~2 3~2 4~2'],
  [
    'only listings that are not among the last ones',
    [1, 2, 3],
    [1, 4, 5, 6, 7, 8],
    1,
    '4~1 5~1 6~1 7~1 8~1',
  ],
  ['a single listing', [1], [1], 1, '1~1'],
  ['three listings', [1, 2, 3], [3, 1, 2], 1, '1~1 2~1'],
])('appendCycle adds %s', (_name, list, page, cycle, added) => {
  const merged = appendCycle(items(...list), items(...page), cycle);
  expect(keys(merged.slice(list.length))).toBe(added);
});

// With one id there is no recent window, so only the key `1~1` blocks the second copy.
test('appendCycle adds a repeated listing only once per cycle', () => {
  const repeated = appendCycle(items(1), items(1), 1);
  expect(keys(appendCycle(appendCycle(repeated, items(1), 1), items(1), 2))).toBe('1 1~1 1~2');
});
