/*
 * Checks how preferences are cleaned, changed and stored, and when a language makes the app
 * reload. `start` plays one launch of the app: it loads the modules afresh, so only `mockStored`
 * and `mockDevice` carry over from one launch to the next. A test that calls `start` several times
 * therefore follows one phone through its restarts. The imports here are types only; the code
 * itself is loaded by `require` inside `start`.
 */
import type * as Settings from '@/core/settings';

import type * as Preferences from './preferences';

const KEY = 'zelqa.preferences.v3';

/**
 * Jest moves the `jest.mock` calls above the other code and lets their factories use outside
 * variables only if the names begin with `mock`.
 */
const mockStored = new Map<string, string>();
/**
 * `rtl` is the direction in force and `wanted` the one the app asked for last. `obeys` tells
 * whether the next start applies it, `failing` makes writes throw, and `refusals` is the number of
 * reads that still fail.
 */
const mockDevice = { rtl: true, obeys: true, wanted: true, failing: false, refusals: 0 };
const mockReload = jest.fn();

jest.mock('@/platform/secureStore', () => ({
  secureStore: {
    get: async (key: string) => {
      // With `refusals` at 3, three reads throw and the fourth succeeds.
      if (mockDevice.refusals-- > 0) throw new Error('Keystore');
      return mockStored.get(key) ?? null;
    },
    set: async (key: string, value: string) => {
      if (mockDevice.failing) throw new Error('full');
      mockStored.set(key, value);
    },
    delete: async (key: string) => void mockStored.delete(key),
  },
}));
jest.mock('@/platform/direction', () => ({
  layoutDirection: {
    isRtl: () => mockDevice.rtl,
    // Only notes the request. `rtl` stays as it is until the next `start`, like on a phone.
    set: (rtl: boolean) => void (mockDevice.wanted = rtl),
  },
}));
jest.mock('@/platform/reload', () => ({ reloadApp: async () => mockReload() }));

/** Starts the app. The direction that it asked for last time now applies, unless the phone ignores it. */
async function start() {
  if (mockDevice.obeys) mockDevice.rtl = mockDevice.wanted;
  jest.resetModules();
  const app = require('./preferences') as typeof Preferences;
  await app.loadPreferences();
  // Required after the reset, so this is the same instance that the new `preferences` module has
  // written the market to.
  return { ...app, settings: require('@/core/settings') as typeof Settings };
}

const store = (record: unknown) => mockStored.set(KEY, JSON.stringify(record));

beforeEach(() => {
  mockStored.clear();
  mockReload.mockClear();
  Object.assign(mockDevice, { rtl: true, obeys: true, wanted: true, failing: false, refusals: 0 });
});

test('loadPreferences keeps valid stored fields and replaces invalid ones', async () => {
  // 'XX' is no country, so the market 'SA' takes its place. 'EN' and 'true' don't match exactly
  // and give 'ar' and false, and hour 24 is out of range and gives 22. The text '3' becomes a
  // number, while `colour` and `old` are dropped.
  store({
    market: 'SA',
    phoneCountry: 'XX',
    language: 'EN',
    largeText: 'true',
    quietStart: 24,
    quietEnd: 7,
    browseLocation: { gov: '3', colour: 'red' },
    old: 1,
  });
  const { getPreferences, settings } = await start();
  expect(getPreferences()).toEqual({
    phoneCountry: 'SA',
    browseLocation: { gov: 3 },
    market: 'SA',
    language: 'ar',
    largeText: false,
    localReminders: false,
    quietEnabled: false,
    quietStart: 22,
    quietEnd: 7,
  });
  expect(settings.selectedMarket()).toBe('SA');
});

test('loadPreferences tries again if the key store fails for a moment', async () => {
  jest.useFakeTimers();
  store({ market: 'SA', language: 'en' });
  Object.assign(mockDevice, { rtl: false, wanted: false, refusals: 3 });
  const starting = start();
  await jest.advanceTimersByTimeAsync(3000);
  const { getPreferences, settings } = await starting;
  jest.useRealTimers();
  expect([getPreferences().language, settings.selectedMarket()]).toEqual(['en', 'SA']);
  // Falling back to Arabic would have caused a reload here, because the phone is set to left to
  // right.
  expect(mockReload).not.toHaveBeenCalled();
});

test('setPreferences keeps all of several quick changes, and a new market clears the search area', async () => {
  const { setPreferences, getPreferences, settings } = await start();
  // Both changes start before either is stored, so the second must build on the result of the
  // first. 'EG' is already the market, so naming it doesn't clear the search area.
  await Promise.all([
    setPreferences({ browseLocation: { gov: 3 } }),
    setPreferences({ largeText: true, market: 'EG' }),
  ]);
  expect(getPreferences()).toMatchObject({ browseLocation: { gov: 3 }, largeText: true });
  await setPreferences({ market: 'KW' });
  expect(getPreferences()).toMatchObject({ browseLocation: {}, market: 'KW', largeText: true });
  expect(settings.selectedMarket()).toBe('KW');
  expect(JSON.parse(mockStored.get(KEY)!)).toEqual(getPreferences());
  // A patch that brings its own search area keeps it, even though the market changes.
  await setPreferences({ market: 'SA', browseLocation: { localCity: 'جدة' } });
  expect(getPreferences().browseLocation).toEqual({ localCity: 'جدة' });
  expect(mockReload).not.toHaveBeenCalled();
});

// The first two rows also hold a wrong hour, which shows the order of the checks: country, market,
// then hours.
test.each([
  [{ phoneCountry: 'XX', quietEnd: 24 }, 'اختر دولة صحيحة.'],
  [{ market: 'XX' as 'EG', quietEnd: 24 }, 'اختر سوقًا متاحًا.'],
  [{ quietStart: 7.5 }, 'اختر ساعة من 0 إلى 23.'],
])('setPreferences refuses %j and changes nothing', async (patch, sentence) => {
  const { setPreferences, getPreferences } = await start();
  const before = getPreferences();
  await expect(setPreferences(patch)).rejects.toThrow(sentence);
  expect([getPreferences(), mockStored.size]).toEqual([before, 0]);
});

test('setPreferences changes nothing if the change cannot be stored', async () => {
  const { setPreferences, getPreferences } = await start();
  // Set after the start, so that only the write of the change fails. The old value remains because
  // a change is published after it is stored.
  mockDevice.failing = true;
  await expect(setPreferences({ largeText: true })).rejects.toThrow('full');
  expect(getPreferences().largeText).toBe(false);
});

test('a new language reloads the app once, in that language’s reading direction', async () => {
  const first = await start();
  await first.setPreferences({ language: 'en' });
  expect(mockReload).toHaveBeenCalledTimes(1);
  // The mocked reload restarts nothing, so this call plays the restart. The phone now runs from
  // left to right, which suits English, and no second reload follows.
  await start();
  expect([mockDevice.rtl, mockReload.mock.calls.length]).toEqual([false, 1]);
});

test.each(['{broken', 'null', ''])(
  'the app runs in Arabic from right to left if the stored preferences are %j',
  async (text) => {
    mockStored.set(KEY, text);
    // The phone starts from left to right, so the Arabic fallback has to ask for the other
    // direction and reload once.
    Object.assign(mockDevice, { rtl: false, wanted: false });
    await start();
    expect([mockDevice.wanted, mockReload.mock.calls.length]).toEqual([true, 1]);
  },
);

test('a phone that ignores the direction makes the app reload only once for each language', async () => {
  Object.assign(mockDevice, { rtl: false, obeys: false });
  await start();
  await start();
  const { setPreferences } = await start();
  // The first start reloads and stores 'ar' as tried. The next two find that note and leave the
  // direction as it is.
  expect(mockReload).toHaveBeenCalledTimes(1);
  await setPreferences({ language: 'en' });
  await (await start()).setPreferences({ language: 'ar' });
  await start();
  // Changing to English makes the second reload. The following start finds left to right correct
  // and deletes the note, then the change back to Arabic makes the third. The last start finds
  // 'ar' noted again and doesn't reload.
  expect(mockReload).toHaveBeenCalledTimes(3);
});
