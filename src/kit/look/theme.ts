import { cancelOnceFinished, onceFinished } from '@/core/unfinished';
import { colorScheme } from '@/platform/colorScheme';
import { reloadApp } from '@/platform/reload';
import { settingsStore } from '@/platform/settingsStore';

// The colours don't change while the app runs: many constants are computed from them. A new appearance
// reloads the app.

export type Appearance = 'light' | 'dark' | 'system';

export const APPEARANCE_KEY = 'tavrio.appearance';

/** The user's setting when the app started. */
export const appearancePref: Appearance = storedAppearance();

followSystem();

export const isDark =
  appearancePref === 'dark' || (appearancePref === 'system' && colorScheme.isDark());

export const lightColors = {
  navy: '#122C46',
  navy2: '#0B2036',
  primary: '#122C46',
  light: '#CDEEE7',
  lightSoft: '#EFF7F5',
  bg: '#F7F9F8',
  card: '#FFFFFF',
  accent: '#13B79B',
  g1: '#F1F1F1',
  g2: '#F3F3F3',
  g3: '#E9E9E9',
  bar: '#575757',
  ink: '#152C3D',
  ink2: '#61717C',
  ink3: '#60717D',
  line: '#E3E3E3',
  red: '#BA3038',
  redSoft: '#FCE4E4',
  ok: '#08754F',
  okSoft: '#E3F4EC',
  mid: '#E2A42B',
  star: '#F5B301',
  saved: '#000000',
};

export const darkColors: typeof lightColors = {
  navy: '#DCE7F2',
  navy2: '#0A1620',
  primary: '#2C5A85',
  light: '#1D4640',
  lightSoft: '#16262A',
  bg: '#0E161C',
  card: '#16212A',
  accent: '#2CC9AC',
  g1: '#1A252E',
  g2: '#1C2730',
  g3: '#26333D',
  bar: '#C9D2D8',
  ink: '#E6EDF2',
  ink2: '#9DABB5',
  ink3: '#9DABB5',
  line: '#2A3742',
  red: '#F0626A',
  redSoft: '#3A1F23',
  ok: '#4CC495',
  okSoft: '#16322A',
  mid: '#E9B24A',
  star: '#F5B301',
  saved: '#000000',
};

export const colors = isDark ? darkColors : lightColors;

export const fonts = {
  regular: 'Tajawal_400Regular',
  medium: 'Tajawal_500Medium',
  bold: 'Tajawal_700Bold',
  black: 'Tajawal_800ExtraBold',
} as const;

export const radius = { surface: 18, sm: 8, md: 12, lg: 18, xl: 18, pill: 999 } as const;

export const shadow = {
  shadowColor: '#000',
  shadowOpacity: isDark ? 0 : 0.08,
  shadowRadius: 12,
  shadowOffset: { width: 0, height: 2 },
  elevation: isDark ? 0 : 3,
};

/** Outer margin and gaps of the listing grids. */
export const listingLayout = { edge: 5, columnGap: 5, rowGap: 12 } as const;

/** The colour of the status bar's icons over the page background. */
export const statusBarStyle = isDark ? 'light' : 'dark';

/** Stores the user's setting, and reloads the app if it has changed. */
export function chooseAppearance(pref: Appearance): void {
  settingsStore.setNow(APPEARANCE_KEY, pref);
  // Done before the reload, because Android needs a moment to switch its colour scheme.
  overridePhoneScheme(pref);
  if (pref !== appearancePref) reloadOnce();
}

/** Adapts a literal background colour to dark mode. */
export function bgTone(color: string): string {
  const channels = isDark && channelsOf(color);
  if (!channels) return color;
  const brightness = luminance(channels);
  if (brightness > 0.97) return darkColors.card;
  return brightness > 0.6 ? mix(channels, 0.14, DARK_CARD) : color;
}

/** Adapts a literal text or icon colour to dark mode. */
export function fgTone(color: string): string {
  const channels = isDark && channelsOf(color);
  if (!channels || luminance(channels) >= 0.4) return color;
  return mix(channels, 0.35, DARK_INK);
}

type Channels = readonly [red: number, green: number, blue: number];

const DARK_CARD: Channels = [22, 33, 42];
const DARK_INK: Channels = [230, 237, 242];

function channelsOf(color: string): Channels | null {
  const hex = hexOf(color);
  if (!/^[0-9a-f]{6}$/i.test(hex)) return null;
  const value = parseInt(hex, 16);
  return [value >> 16, (value >> 8) & 255, value & 255];
}

/** The six hex digits of a colour, without its opacity. For other formats, such as "rgb(…)", any other text. */
function hexOf(color: string): string {
  if (color === 'white') return 'FFFFFF';
  if (color === 'black') return '000000';
  const digits = color.trim().replace('#', '');
  if (digits.length === 3) return digits.replace(/./g, '$&$&');
  return digits.length === 8 ? digits.slice(0, 6) : digits;
}

// Uses whole numbers, because a rounding error could move a grey across a threshold.
const luminance = ([red, green, blue]: Channels) =>
  (2126 * red + 7152 * green + 722 * blue) / 2550000;

function mix(color: Channels, share: number, base: Channels): string {
  const channel = (index: 0 | 1 | 2) =>
    Math.round(color[index] * share + base[index] * (1 - share))
      .toString(16)
      .padStart(2, '0');
  return `#${channel(0)}${channel(1)}${channel(2)}`;
}

function storedAppearance(): Appearance {
  try {
    const appearance = settingsStore.getNow(APPEARANCE_KEY);
    return appearance === 'dark' || appearance === 'system' ? appearance : 'light';
  } catch {
    return 'light';
  }
}

function followSystem(): void {
  try {
    overridePhoneScheme(appearancePref);
    if (appearancePref !== 'system') return;
    colorScheme.onChange((dark) => {
      if (dark === isDark) cancelOnceFinished(reloadOnce);
      else onceFinished(reloadOnce);
    });
  } catch {
    // The stored appearance applies even if the system can't be asked.
  }
}

function overridePhoneScheme(pref: Appearance): void {
  colorScheme.override(pref === 'system' ? 'unspecified' : pref);
}

let reloading = false;

function reloadOnce(): void {
  if (reloading) return;
  reloading = true;
  reloadApp('appearance').catch(() => {
    reloading = false;
  });
}
