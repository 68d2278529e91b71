/*
 * Holds the colors and card styles of staff pages. Each lookup function takes a tone name and
 * falls back to a neutral look when its table has no such tone, so an unknown tone still draws.
 * Most colors go through `bgTone` or `fgTone` when the module loads, and the lookups then return
 * the same shared objects on every call. The last part reads rich text as plain text to decide
 * whether it fits beside a label.
 */
import type { RichRun } from '@/core/wire/staffPage';
import { bgTone, colors, fgTone, radius } from '@/kit/look/theme';

interface Look {
  surface: string;
  text: string;
  border?: string;
}

/**
 * Without a border the key is left out altogether, instead of being present as undefined.
 */
const look = (surface: string, text: string, border?: string): Look => ({
  surface: bgTone(surface),
  text: fgTone(text),
  ...(border && { border: bgTone(border) }),
});

const PLAIN = look('#EEF1F4', '#4B5B6B');
const PILLS = new Map([
  ['ok', look('#E3F6EE', '#11724F')],
  ['bad', look('#FDE8E8', '#B42318')],
  ['warn', look('#FFF3D6', '#8A5A00')],
  ['info', look('#E6F0FB', '#1D4F91')],
]);
export const pillLook = (tone: string): Look => PILLS.get(tone) ?? PLAIN;

const INFO = look('#EEF4FB', '#1D3F6E', '#C9DBF1');
const ALERTS = new Map([
  ['ok', look('#EFFAF7', '#11573F', '#BFE9DE')],
  ['error', look('#FDF0F0', '#9B1C1C', '#F3C6C6')],
  ['warn', look('#FFF8E6', '#6B4B00', '#F6DC9B')],
]);
export const alertLook = (tone = ''): Look => ALERTS.get(tone) ?? INFO;

/**
 * Buttons with no tone or an unknown one get this look. It has a border, which the filled ones
 * below lack.
 */
const DEFAULT = { surface: bgTone('#fff'), text: colors.navy, border: colors.line };
const BUTTONS = new Map<string, Look>([
  ['primary', { surface: colors.primary, text: '#fff' }],
  ['danger', { surface: '#D64545', text: '#fff' }],
  ['dangerLine', look('#fff', '#B42318', '#F3C6C6')],
]);
export const buttonLook = (tone = ''): Look => BUTTONS.get(tone) ?? DEFAULT;

const HINTS = new Map([
  ['ok', fgTone('#11724F')],
  ['bad', fgTone('#B42318')],
]);
export const hintColor = (tone = ''): string => HINTS.get(tone) ?? colors.ink3;

export const DANGER_LINE = bgTone('#F3C6C6');

const innerCard = { borderRadius: 14, padding: 14, gap: 10, backgroundColor: colors.lightSoft };

const card = {
  borderWidth: 1,
  borderColor: bgTone('#ECEFF3'),
  borderRadius: radius.surface,
  padding: 16,
  gap: 12,
  backgroundColor: bgTone('#fff'),
};

/** The style of a card on the page, or of a softer one within another card. */
export const cardStyle = (inCard: boolean) => (inCard ? innerCard : card);

const SHORT = 40;

/** Whether a text is short enough to stand beside its label. */
export function isShort(c: readonly RichRun[]): boolean {
  // The text is trimmed before it is measured, so line breaks at its ends don't count, but one in
  // the middle does. 40 characters still pass, 41 don't.
  const text = textOf(c);
  return c.length > 0 && text.length <= SHORT && !text.includes('\n');
}

export const textOf = (c: readonly RichRun[]): string =>
  c
    .map(({ x }) => x)
    .join('')
    .trim();
