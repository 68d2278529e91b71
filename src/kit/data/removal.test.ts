/*
 * Checks with a faked clock that a tap 320 ms after the previous one is ignored, and one after 680
 * ms counts.
 */
import { removal } from './removal';

test('the second tap of two takes no further row away', () => {
  const clock = jest.spyOn(performance, 'now').mockReturnValue(1000);
  const gone: string[] = [];
  const press = (row: string) => removal(() => gone.push(row))();
  press('a');
  clock.mockReturnValue(1320);
  press('b');
  clock.mockReturnValue(2000);
  press('c');
  expect(gone).toEqual(['a', 'c']);
});
