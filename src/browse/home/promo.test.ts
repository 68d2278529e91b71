/**
 * Checks how the home promotion moves on with each start of the app and each refresh, and which
 * index the phone stores for it.
 */
const KEY = 'tavrio.home-promo';

/** Starts the app on a phone that has stored this promotion. */
async function start(storedPromo?: string) {
  // Clears module state left by an earlier case. The modules are therefore required afterwards,
  // and the stored value is set before `./promo` loads.
  jest.resetModules();
  const phone: typeof import('@/testing/device') = require('@/testing/device');
  if (storedPromo !== undefined) phone.secureValues.set(KEY, storedPromo);
  const { act, renderHook } = require('@testing-library/react-native/pure');
  const promo: typeof import('./promo') = require('./promo');
  const { result } = renderHook(() => [promo.useHomePromo(), promo.useHomeServicesSlot()]);
  expect(result.current).toEqual([null, null]);
  promo.advanceHomePromo(); // Ignored while no promotion shows yet.
  await act(async () => {});
  return { result, phone, advance: () => act(promo.advanceHomePromo) };
}

// The stored number is the index shown last: 0 leads to 1, `store`, and 3 wraps round to 0,
// `sell`. Missing or invalid numbers also lead to 0.
test.each([
  [undefined, 'sell', 4, '0'],
  ['0', 'store', 8, '1'],
  ['2', 'declutter', 6, '3'],
  ['3', 'sell', 4, '0'],
  ['7', 'sell', 4, '0'],
  ['-1', 'sell', 4, '0'],
  ['1.5', 'sell', 4, '0'],
])('after the stored promotion %p home shows %p', async (storedPromo, promo, slot, nextStored) => {
  const { result, phone } = await start(storedPromo);
  expect(result.current).toEqual([promo, slot]);
  expect(phone.secureValues.get(KEY)).toBe(nextStored);
});

test('each refresh shows the next promotion, even if the phone cannot store it', async () => {
  const { result, phone, advance } = await start();
  const promos = [];
  // The second write fails, yet `jobs` still shows and the next refresh continues from there.
  for (const writes of [true, false, true, true]) {
    if (!writes) phone.broken.add('secureStore.set');
    advance();
    phone.broken.clear();
    promos.push(result.current[0]);
  }
  expect(promos).toEqual(['store', 'jobs', 'declutter', 'sell']);
  expect(phone.secureValues.get(KEY)).toBe('0');
});
