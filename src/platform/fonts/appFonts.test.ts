import { appFonts } from './appFonts';

test('a font that never arrives does not keep the app closed', async () => {
  jest.useFakeTimers();
  const loaded = jest.fn();
  void appFonts(() => new Promise(() => {}))
    .load()
    .then(loaded);
  await jest.advanceTimersByTimeAsync(3000);
  expect(loaded).toHaveBeenCalled();
  jest.useRealTimers();
});
