/**
 * Checks how the theme picks its colours at startup, adapts literal colours to dark mode and
 * reloads the app for a new appearance. The theme reads the stored setting and the system's scheme
 * while its module loads, so the mocks must be set first and the module loaded afresh for each
 * case, which `start` does. The captured `listener` then plays the part of the system changing its
 * scheme.
 */
const mockGetNow = jest.fn<string | null, []>();
const mockReload = jest.fn();
const mockSetNow = jest.fn();
const mockScheme = { dark: false, listener: (_dark: boolean) => {}, override: jest.fn() };

// Jest moves these factories above the imports and lets them use outer variables only if their
// names start with `mock`. The wrapping functions read those variables when called, not while the
// factory runs.
jest.mock('@/platform/secureStore', () => ({
  secureStore: { getNow: () => mockGetNow(), setNow: (...args: unknown[]) => mockSetNow(...args) },
}));
jest.mock('@/platform/reload', () => ({ reloadApp: (reason: string) => mockReload(reason) }));
jest.mock('@/platform/colorScheme', () => ({
  colorScheme: {
    isDark: () => mockScheme.dark,
    onChange: (listener: (dark: boolean) => void) => {
      mockScheme.listener = listener;
    },
    override: (scheme: string) => mockScheme.override(scheme),
  },
}));

/** Loads the theme as the app does when it starts with this stored appearance. */
function start(appearance: string | null, systemDark = false): typeof import('./theme') {
  // Besides the colours, the `reloading` flag lives in the module, so without a reset one test's
  // reload would block the next one's.
  jest.resetModules();
  mockGetNow.mockReturnValue(appearance);
  mockScheme.dark = systemDark;
  return require('./theme');
}

beforeEach(() => {
  jest.clearAllMocks();
  // `reloadOnce` calls `catch` on the result, so it must be a promise. One that never settles
  // keeps `reloading` set, as during a real reload.
  mockReload.mockReturnValue(new Promise(() => {}));
});

// The stored value has to match exactly, so 'DARK' falls back to light. The system's scheme
// matters only for 'system'.
test.each([
  [null, true, 'light', false],
  ['DARK', true, 'light', false],
  ['dark', false, 'dark', true],
  ['system', true, 'system', true],
  ['system', false, 'system', false],
])(
  'with the stored appearance %s and a dark system %s, the app starts as %s',
  (appearance, systemDark, pref, dark) => {
    const theme = start(appearance, systemDark);
    expect(theme.appearancePref).toBe(pref);
    expect(theme.isDark).toBe(dark);
    expect(theme.colors).toBe(dark ? theme.darkColors : theme.lightColors);
    expect(mockScheme.override).toHaveBeenCalledWith(pref === 'system' ? 'unspecified' : pref);
  },
);

test('the app starts light if the stored appearance cannot be read', () => {
  mockGetNow.mockImplementationOnce(() => {
    throw new Error('locked');
  });
  jest.resetModules();
  expect(require('./theme').appearancePref).toBe('light');
});

test('in light mode, bgTone and fgTone return the colour unchanged', () => {
  const { bgTone, fgTone } = start('light');
  expect([bgTone('white'), fgTone('black')]).toEqual(['white', 'black']);
});

test('in dark mode, bgTone darkens light colours and fgTone lightens dark ones', () => {
  const { bgTone, fgTone } = start('dark');
  // '#D5E3E0' has a luminance of 0.88, so 14% of it is mixed into the dark card: red is 213 * 0.14
  // + 22 * 0.86 = 48.74, rounded to 49, or 31 in hex. '#F1FAF7' is just above 0.97 and becomes the
  // card itself. '#999999' is exactly 0.6, which isn't above the threshold, so it stays.
  const grounds = {
    '#fff': '#16212A',
    white: '#16212A',
    '#FFFFFF80': '#16212A',
    '#D5E3E0': '#313c43',
    '#F1FAF7': '#16212A',
    '#F2F6FA': '#353f47',
    '#999999': '#999999',
    '#ffff': '#ffff',
    'rgba(0,0,0,0.5)': 'rgba(0,0,0,0.5)',
    transparent: 'transparent',
  };
  // Only inks below 0.4 are lightened: '#122C46' has 0.16, but '#2E9C88' has 0.51.
  const inks = {
    '#122C46': '#9ca9b6',
    black: '#969a9d',
    '#2E9C88': '#2E9C88',
    '#fff': '#fff',
  };
  for (const [color, expected] of Object.entries(grounds)) expect(bgTone(color)).toBe(expected);
  for (const [color, expected] of Object.entries(inks)) expect(fgTone(color)).toBe(expected);
});

test('chooseAppearance stores the choice, and reloads the app once if it is a new one', () => {
  const { chooseAppearance, APPEARANCE_KEY } = start('light');
  chooseAppearance('light');
  expect(mockReload).not.toHaveBeenCalled();
  chooseAppearance('dark');
  // This choice also differs from the one at startup, but a reload is already under way, so it is
  // only stored.
  chooseAppearance('system');
  expect(mockSetNow).toHaveBeenLastCalledWith(APPEARANCE_KEY, 'system');
  expect(mockReload).toHaveBeenCalledTimes(1);
});

test('chooseAppearance reloads again after a reload that failed', async () => {
  mockReload.mockRejectedValueOnce(new Error('no'));
  const { chooseAppearance } = start('light');
  chooseAppearance('dark');
  // Lets the rejection reach the `catch` in `reloadOnce`, which clears `reloading`.
  await new Promise(process.nextTick);
  chooseAppearance('dark');
  expect(mockReload).toHaveBeenCalledTimes(2);
});

test('with the appearance of the system, a change of it reloads the app once', () => {
  start('system', true);
  mockScheme.listener(true);
  expect(mockReload).not.toHaveBeenCalled();
  // The theme started dark, so only a change to light asks for a reload.
  mockScheme.listener(false);
  mockScheme.listener(true);
  mockScheme.listener(false);
  expect(mockReload).toHaveBeenCalledTimes(1);
});

test('a change of the system reloads the app only when no form is unfinished, if it still differs then', () => {
  jest.useFakeTimers();
  start('system', true);
  // Has to be loaded after `start` resets the modules, or the marks would go to another instance
  // than the one the theme uses.
  const { markUnfinished } = require('@/core/unfinished') as typeof import('@/core/unfinished');
  const finishWriting = markUnfinished();
  mockScheme.listener(false);
  // The form is being sent, and the server refuses it.
  const finishSending = markUnfinished();
  // The marks overlap: each new one is set before the old one is released, so the waiting reload
  // never finds a moment without unfinished work.
  finishWriting();
  const finishCorrecting = markUnfinished();
  finishSending();
  jest.runAllTimers();
  expect(mockReload).not.toHaveBeenCalled();

  // Back to the scheme the app started with, which cancels the waiting reload before the last mark
  // is released.
  mockScheme.listener(true);
  finishCorrecting();
  jest.runAllTimers();
  expect(mockReload).not.toHaveBeenCalled();

  const finishLastForm = markUnfinished();
  mockScheme.listener(false);
  finishLastForm();
  jest.runAllTimers();
  expect(mockReload).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
