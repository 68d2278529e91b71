/*
 * Checks with fake timers that a font that never loads can't hold up `load` for longer than its
 * timeout.
 */
import { appFonts } from './appFonts';

test('`load` resolves after a while even if a font never loads', async () => {
  jest.useFakeTimers();
  const loaded = jest.fn();
  void appFonts(() => new Promise(() => {}))
    .load()
    .then(loaded);
  await jest.advanceTimersByTimeAsync(3000);
  expect(loaded).toHaveBeenCalled();
  jest.useRealTimers();
});
