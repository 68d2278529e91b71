import type { ComponentProps } from 'react';
import { PixelRatio, StyleSheet, Text as NativeText, type TextStyle } from 'react-native';

import { asWritten } from '@/lib/ltr';
import { isEnglish } from '@/locale/language';
import { usePreferences } from '@/locale/preferences';
import { translate } from '@/locale/translate';
import { layoutDirection } from '@/platform/direction';
import { LETTER_RISE, MARK_REACH } from '@/platform/fonts/rise';
import { cutAtWords } from '@/platform/textCut';

import { compactStyle } from './scale';
import { colors, fonts } from './theme';

interface TextProps extends ComponentProps<typeof NativeText> {
  weight?: keyof typeof fonts;
  size?: number;
  color?: string;
  /** Keeps the nominal size, unlike everything around it. */
  natural?: boolean;
  /**
   * Words of users (names, titles, messages): shown as they are, never translated. Where they need
   * more than `numberOfLines`, they end with a whole word: half a number is another number.
   */
  userContent?: boolean;
  /**
   * A number, code or address that stands alone and runs from left to right. For what can be selected:
   * the marks of `ltr()` would be copied with it.
   */
  leftToRight?: boolean;
}

/** How much the app's own setting enlarges the letters. */
const LARGE = 1.15;
/** A single line can't go on below: with both settings together it grows by this at most. */
const ONE_LINE = 1.5;

/** Every word on the screen. Written in Arabic in the code, shown in the user's language. */
export function Text({
  weight = 'regular',
  size = 14,
  color = colors.ink,
  natural = false,
  userContent = false,
  leftToRight = false,
  numberOfLines,
  maxFontSizeMultiplier,
  style,
  children,
  ...rest
}: TextProps) {
  const large = usePreferences((preferences) => preferences.largeText);
  // What a user wrote runs in its own direction: an Arabic title keeps its beginning in English.
  const direction = userContent ? undefined : isEnglish() ? 'ltr' : 'rtl';
  const growth = large ? LARGE : 1;
  const usual = baseStyle(weight, size * growth, color, direction, natural);
  const base = leftToRight ? { ...usual, ...fromTheLeft() } : usual;
  const own = style && !natural ? compactStyle(style) : style;
  const cut = userContent && numberOfLines ? cutAtWords(numberOfLines) : { numberOfLines };
  const shown = direction
    ? directed(translated(children), direction)
    : numberOfLines
      ? withNext(children)
      : children;
  const most = maxFontSizeMultiplier ?? (numberOfLines === 1 ? ONE_LINE / growth : undefined);
  const isHigh = reachesUp(shown);
  const room =
    isHigh || PixelRatio.getFontScale() > 1
      ? roomForLetters(StyleSheet.flatten([base, own]), isHigh, most)
      : undefined;
  return (
    <NativeText
      {...rest}
      {...cut}
      maxFontSizeMultiplier={most}
      style={own || cut.style || room ? [base, own, cut.style, room] : base}
    >
      {shown}
    </NativeText>
  );
}

/** Android knows no `writingDirection`: a text without letters runs the way its view is laid out. */
const fromTheLeft = (): TextStyle => ({
  direction: 'ltr',
  textAlign: layoutDirection.isRtl() ? 'right' : 'left',
});

/** Whether some of its letters reach above a line. Pieces may hold any. */
const reachesUp = (shown: React.ReactNode) =>
  typeof shown !== 'string' || (PixelRatio.getFontScale() > 1 ? HIGH : MARKS).test(shown);

/** The name of God is written with some of its own. */
const MARKS = /[\u064B-\u0655\u0670]|لله/;
/** The same where the phone's setting enlarges letters: their lines grow less. */
const HIGH = /[\u064B-\u0655\u0670آأكل]/;

/**
 * A phone draws nothing beyond a text's box, and high letters may reach above its first line: the box is
 * larger then, and its margins take that back, so that nothing moves. Below it grows as well, since
 * rows that wrap centre their boxes without regard to margins.
 *
 * `most`: how far the letters may grow. Their lines would go on growing.
 */
function roomForLetters(style: TextStyle, isHigh: boolean, most = Infinity): TextStyle | undefined {
  const { fontSize = 0, lineHeight = 0, backgroundColor, minHeight } = style;
  const scale = PixelRatio.getFontScale();
  const growth = Math.min(scale, most);
  const line = growth < scale ? { lineHeight: (lineHeight * growth) / scale } : undefined;
  const beyond = (fontSize * MARK_REACH - lineHeight / 2) * growth;
  if (!isHigh || beyond <= 0 || backgroundColor) return line;
  const room = Math.ceil(beyond);
  const { margin = 0, marginVertical = margin } = style;
  const { padding = 0, paddingVertical = padding } = style;
  const { marginTop = marginVertical, marginBottom = marginVertical } = style;
  const { paddingTop = paddingVertical, paddingBottom = paddingVertical } = style;
  return {
    ...line,
    marginTop: Number(marginTop) - room,
    marginBottom: Number(marginBottom) - room,
    paddingTop: Number(paddingTop) + room,
    paddingBottom: Number(paddingBottom) + room,
    minHeight: minHeight && Number(minHeight) + 2 * room,
  };
}

/** The last dot goes with what follows it: where that is cut off, the text doesn't end in a dot. */
const withNext = (children: React.ReactNode) =>
  typeof children === 'string' ? children.replace(LAST_DOT, ' ·\u00A0') : children;

const LAST_DOT = / · (?=[^·]*$)/;

function translated(children: React.ReactNode): React.ReactNode {
  if (typeof children === 'string') return sentence(translate(children));
  if (!Array.isArray(children)) return children;
  return children.map((child) => (typeof child === 'string' ? translate(child) : child));
}

function directed(children: React.ReactNode, direction: 'ltr' | 'rtl'): React.ReactNode {
  if (typeof children === 'string') return layoutDirection.directed(children, direction);
  if (!Array.isArray(children)) return children;
  // Pieces make one line: what stands before it goes before the first.
  const line = children.filter((child) => typeof child === 'string').join('');
  const first = layoutDirection.directed(line, direction).charAt(0);
  return first === line.charAt(0) ? children : [first, ...children];
}

/**
 * Somebody's Arabic words within an English sentence keep their order, and leave it its own. A whole
 * sentence that has no English, such as one of the server's, keeps its full stop.
 */
function sentence(text: string): string {
  if (!isEnglish() || ISOLATED.test(text)) return text;
  if (LATIN.test(text)) return text.replace(ARABIC_WORDS, asWritten);
  return ARABIC_SENTENCE.test(text) ? asWritten(text) : text;
}

const LATIN = /[a-z]/i;
const ISOLATED = /[\u2066-\u2069]/;
const ARABIC_SENTENCE = /^[\u0600-\u06FF].*[.!…:]$/s;
const ARABIC_WORDS = /[\u0600-\u06FF](?:[^a-z]*[\u0600-\u06FF])?/gi;

const bases = new Map<string, TextStyle>();

/** The app knows a few dozen kinds of text: each of their styles is made once. */
function baseStyle(
  weight: keyof typeof fonts,
  fontSize: number,
  color: string,
  writingDirection: 'ltr' | 'rtl' | undefined,
  natural: boolean,
): TextStyle {
  const key = `${weight}${fontSize}${color}${writingDirection}${natural}`;
  const known = bases.get(key);
  if (known) return known;
  const style: TextStyle = {
    fontFamily: fonts[weight],
    fontSize,
    color,
    textAlign: layoutDirection.textStart,
    writingDirection,
    lineHeight: Math.round(fontSize * 1.55),
    // A browser would make a row as wide as its longest word.
    minWidth: 0,
    // Beside icons and in buttons it shows when letters stand too high.
    ...(LETTER_RISE
      ? {
          transform: [{ translateY: PixelRatio.roundToNearestPixel(fontSize * LETTER_RISE) }],
        }
      : null),
  };
  const made = natural ? style : compactStyle(style);
  bases.set(key, made);
  return made;
}
