import { use } from 'react';

import type { RichRun } from '@/core/wire/staffPage';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { asWritten, hasArabic, ltr } from '@/lib/ltr';
import { isEnglish } from '@/locale/language';
import { translate } from '@/locale/translate';

import { AdminContext } from './context';
import { pillLook } from './looks';

interface RichProps {
  c: readonly RichRun[];
  size?: number;
  color?: string;
  muted?: boolean;
  boldFirst?: boolean;
}

/** A text of several pieces, each with its own style and link. */
export function Rich({
  c,
  size = 15,
  color = colors.ink,
  muted = false,
  boldFirst = false,
}: RichProps) {
  if (!c.length) return null;
  const look = { size: muted ? size - 1 : size, color: muted ? colors.ink2 : color };
  const staysArabic = isEnglish() && isArabicSentence(c);
  const isMixedArabic = !isEnglish() && c.length > 1;
  return (
    <Text {...look} userContent={staysArabic}>
      {staysArabic || isMixedArabic ? RIGHT_TO_LEFT : null}
      {c.map((run, index) => (
        <Run key={index} run={run} text={wordsOf(run)} {...look} bold={boldFirst && index === 0} />
      ))}
    </Text>
  );
}

/** Android takes a line's direction from its first letter. This invisible mark counts as an Arabic one. */
const RIGHT_TO_LEFT = '\u200F';

/** The text of a piece in the app's language, with the spaces that separate it from other pieces. */
function wordsOf({ x, ltr: isLtr }: RichRun): string {
  if (isLtr) return ltr(x);
  if (!isEnglish() || !hasArabic(x)) return x;
  return x.replace(/\S(.*\S)?/s, (words) => asWritten(translate(words)));
}

/** Whether this is an Arabic sentence without a full translation. Its pieces stay in Arabic order. */
function isArabicSentence(c: readonly RichRun[]): boolean {
  const arabic = c.filter(({ x }) => hasArabic(x));
  const untranslated = arabic.filter(({ x }) => translate(x) === x);
  return (
    untranslated.some(({ x }) => PART_OF_SENTENCE.test(x)) ||
    (untranslated.length > 1 && untranslated.length === arabic.length)
  );
}

/** Matches a piece of a longer sentence, which has a space at its edge or ends in a colon. */
const PART_OF_SENTENCE = /^ |[ :]$/;

interface RunProps {
  run: RichRun;
  /** The text of the piece in the user's language. */
  text: string;
  size: number;
  color: string;
  bold: boolean;
}

function Run({ run, text, size, color, bold }: RunProps) {
  const { openLink } = use(AdminContext);
  const { href, pill, b, m, code } = run;
  const press = href ? { onPress: () => openLink(href), accessibilityRole: 'link' as const } : null;
  if (pill) {
    const { surface, text: ink } = pillLook(pill);
    return (
      <Text
        {...press}
        userContent
        size={size - 2.5}
        weight="bold"
        color={ink}
        style={[styles.pill, { backgroundColor: surface }]}
      >
        {'\u00A0'}
        {text}
        {'\u00A0'}
      </Text>
    );
  }
  return (
    <Text
      {...press}
      userContent
      size={m ? size - 2 : size}
      weight={b || (bold && !m) ? 'bold' : 'regular'}
      color={href ? colors.navy : m ? colors.ink2 : color}
      style={[href ? styles.link : null, code && styles.code]}
    >
      {text}
    </Text>
  );
}

const styles = {
  // Only browsers use the padding: on Android a badge within a text is as high as the line.
  pill: { borderRadius: 8, paddingTop: 2, paddingBottom: 5 },
  link: { textDecorationLine: 'underline' },
  code: { letterSpacing: 0.3 },
} as const;
