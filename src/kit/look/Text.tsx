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
  /** Draws the text exactly in `size`. Other texts are drawn at 95% of it. */
  natural?: boolean;
  /**
   * For texts by users (names, titles, messages), and for texts that are translated already. They are never
   * translated, and `numberOfLines` cuts them after a whole word: a number without its last digits would be
   * another number.
   */
  userContent?: boolean;
  /**
   * For a number, code or address on its own. Unlike `ltr()` it adds no invisible marks, which would be
   * copied with the text.
   */
  leftToRight?: boolean;
}

/** The font scale of the app's own setting for large text. */
const LARGE_TEXT_SCALE = 1.15;
/** The greatest font scale of a one-line text, which can't wrap: the app's setting times the phone's. */
const MAX_ONE_LINE_SCALE = 1.5;

/** Shows an Arabic text of the app in the user's language. */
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
  const largeText = usePreferences((preferences) => preferences.largeText);
  // Texts by users keep their own direction: an Arabic title is read from the right in the English app, too.
  const direction = userContent ? undefined : isEnglish() ? 'ltr' : 'rtl';
  const appScale = largeText ? LARGE_TEXT_SCALE : 1;
  const usual = baseStyle(weight, size * appScale, color, direction, natural);
  const base = leftToRight ? { ...usual, ...leftToRightStyle() } : usual;
  const ownStyle = style && !natural ? compactStyle(style) : style;
  const cutProps = userContent && numberOfLines ? cutAtWords(numberOfLines) : { numberOfLines };
  const content = direction
    ? directed(translated(children), direction)
    : tieLastDot(children, numberOfLines);
  const maxScale =
    maxFontSizeMultiplier ?? (numberOfLines === 1 ? MAX_ONE_LINE_SCALE / appScale : undefined);
  const isHigh = reachesAboveLine(content);
  const room =
    isHigh || PixelRatio.getFontScale() > 1
      ? roomForLetters(StyleSheet.flatten([base, ownStyle]), isHigh, maxScale)
      : undefined;
  return (
    <NativeText
      {...rest}
      {...cutProps}
      maxFontSizeMultiplier={maxScale}
      style={ownStyle || cutProps.style || room ? [base, ownStyle, cutProps.style, room] : base}
    >
      {content}
    </NativeText>
  );
}

/** Sets the direction of texts without letters, too, for which Android ignores `writingDirection`. */
const leftToRightStyle = (): TextStyle => ({
  direction: 'ltr',
  textAlign: layoutDirection.isRtl() ? 'right' : 'left',
});

/** Whether letters may reach above the line. Children that aren't a plain string may contain any letter. */
const reachesAboveLine = (content: React.ReactNode) =>
  typeof content !== 'string' ||
  (PixelRatio.getFontScale() > 1 ? MARKS_AND_TALL_LETTERS : MARKS).test(content);

/** Matches Arabic marks above letters, and the name of God, to which the font adds marks. */
const MARKS = /[\u064B-\u0655\u0670]|لله/;
/** Matches tall letters, too: when the phone enlarges the font, lines grow less than letters. */
const MARKS_AND_TALL_LETTERS = /[\u064B-\u0655\u0670آأكل]/;

/**
 * Returns padding for letters that reach above the text's box, which Android clips, and equal negative margins,
 * which keep everything in place. The bottom gets both, too: rows that wrap centre a box without its margins.
 *
 * `maxScale` is the greatest font scale. Android applies it to the letters but not to the line height.
 */
function roomForLetters(
  style: TextStyle,
  isHigh: boolean,
  maxScale = Infinity,
): TextStyle | undefined {
  const { fontSize = 0, lineHeight = 0, backgroundColor, minHeight } = style;
  const scale = PixelRatio.getFontScale();
  const growth = Math.min(scale, maxScale);
  const lineStyle = growth < scale ? { lineHeight: (lineHeight * growth) / scale } : undefined;
  const overflow = (fontSize * MARK_REACH - lineHeight / 2) * growth;
  if (!isHigh || overflow <= 0 || backgroundColor) return lineStyle;
  const room = Math.ceil(overflow);
  const marginVertical = style.marginVertical ?? style.margin ?? 0;
  const paddingVertical = style.paddingVertical ?? style.padding ?? 0;
  return {
    ...lineStyle,
    marginTop: Number(style.marginTop ?? marginVertical) - room,
    marginBottom: Number(style.marginBottom ?? marginVertical) - room,
    paddingTop: Number(style.paddingTop ?? paddingVertical) + room,
    paddingBottom: Number(style.paddingBottom ?? paddingVertical) + room,
    minHeight: minHeight && Number(minHeight) + 2 * room,
  };
}

/**
 * If the text may be cut after some lines, puts a no-break space after its last "·": a text that is cut there
 * then doesn't end in a dot.
 */
const tieLastDot = (children: React.ReactNode, numberOfLines: number | undefined) =>
  numberOfLines && typeof children === 'string' ? children.replace(LAST_DOT, ' ·\u00A0') : children;

const LAST_DOT = / · (?=[^·]*$)/;

function translated(children: React.ReactNode): React.ReactNode {
  if (typeof children === 'string') return isolateArabic(translate(children));
  if (!Array.isArray(children)) return children;
  return children.map((child) => (typeof child === 'string' ? translate(child) : child));
}

function directed(children: React.ReactNode, direction: 'ltr' | 'rtl'): React.ReactNode {
  if (typeof children === 'string') return layoutDirection.directed(children, direction);
  if (!Array.isArray(children)) return children;
  // All strings form one line, so one direction mark at its start is enough.
  const line = children.filter((child) => typeof child === 'string').join('');
  const first = layoutDirection.directed(line, direction).charAt(0);
  return first === line.charAt(0) ? children : [first, ...children];
}

/**
 * Puts Arabic words in an English sentence between Unicode isolates, so that neither changes the order of the
 * other. An Arabic sentence without a translation is isolated as a whole, which keeps its full stop at its end.
 */
function isolateArabic(text: string): string {
  if (!isEnglish() || ISOLATED.test(text)) return text;
  if (LATIN.test(text)) return text.replace(ARABIC_WORDS, asWritten);
  return ARABIC_SENTENCE.test(text) ? asWritten(text) : text;
}

const LATIN = /[a-z]/i;
const ISOLATED = /[\u2066-\u2069]/;
const ARABIC_SENTENCE = /^[\u0600-\u06FF].*[.!…:]$/s;
const ARABIC_WORDS = /[\u0600-\u06FF](?:[^a-z]*[\u0600-\u06FF])?/gi;

const bases = new Map<string, TextStyle>();

/** The style for these values, made once: the app uses only a few dozen combinations. */
function baseStyle(
  weight: keyof typeof fonts,
  fontSize: number,
  color: string,
  writingDirection: 'ltr' | 'rtl' | undefined,
  natural: boolean,
): TextStyle {
  const key = `${weight}${fontSize}${color}${writingDirection}${natural}`;
  const cached = bases.get(key);
  if (cached) return cached;
  const style: TextStyle = {
    fontFamily: fonts[weight],
    fontSize,
    color,
    textAlign: layoutDirection.textStart,
    writingDirection,
    lineHeight: Math.round(fontSize * 1.55),
    // Lets a browser shrink the text below the width of its longest word.
    minWidth: 0,
    // Moves the text down, because this font's letters sit too high, which shows next to icons.
    ...(LETTER_RISE
      ? {
          transform: [{ translateY: PixelRatio.roundToNearestPixel(fontSize * LETTER_RISE) }],
        }
      : null),
  };
  const result = natural ? style : compactStyle(style);
  bases.set(key, result);
  return result;
}
