import { shuffleWith } from './feed';

test('a seed gives one order of all entries', () => {
  const fifty = Array.from({ length: 50 }, (_, at) => at + 1);
  const shuffled = shuffleWith(fifty, 7);
  expect(shuffled).not.toEqual(fifty);
  expect(shuffled).toEqual(shuffleWith(fifty, 7));
  expect([...shuffled].sort((a, b) => a - b)).toEqual(fifty);
  expect(shuffleWith([1, 2, 3], 0)).toEqual(shuffleWith([1, 2, 3], 1));
});
