const KEY = 'tavrio.home-promo';

/** Starts the app on a phone that has stored this promotion. */
async function start(stored?: string) {
  jest.resetModules();
  const phone: typeof import('@/testing/device') = require('@/testing/device');
  if (stored !== undefined) phone.secureValues.set(KEY, stored);
  const { act, renderHook } = require('@testing-library/react-native/pure');
  const promo: typeof import('./promo') = require('./promo');
  const { result } = renderHook(() => [promo.useHomePromo(), promo.useHomeServicesSlot()]);
  expect(result.current).toEqual([null, null]);
  promo.advanceHomePromo(); // Ignored while no promotion shows yet.
  await act(async () => {});
  return { result, phone, advance: () => act(promo.advanceHomePromo) };
}

test.each([
  [undefined, 'sell', 4, '0'],
  ['0', 'store', 8, '1'],
  ['2', 'declutter', 6, '3'],
  ['3', 'sell', 4, '0'],
  ['7', 'sell', 4, '0'],
  ['-1', 'sell', 4, '0'],
  ['1.5', 'sell', 4, '0'],
])('after the stored promotion %p home shows %p', async (stored, promo, slot, kept) => {
  const { result, phone } = await start(stored);
  expect(result.current).toEqual([promo, slot]);
  expect(phone.secureValues.get(KEY)).toBe(kept);
});

test('each refresh shows the next promotion, even if the phone cannot store it', async () => {
  const { result, phone, advance } = await start();
  const seen = [];
  for (const writes of [true, false, true, true]) {
    if (!writes) phone.broken.add('secureStore.set');
    advance();
    phone.broken.clear();
    seen.push(result.current[0]);
  }
  expect(seen).toEqual(['store', 'jobs', 'declutter', 'sell']);
  expect(phone.secureValues.get(KEY)).toBe('0');
});
