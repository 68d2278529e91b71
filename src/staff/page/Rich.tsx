import { use } from 'react';

import type { RichRun } from '@/core/wire/staffPage';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';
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

/** A line of text whose pieces look and act differently. */
export function Rich({
  c,
  size = 15,
  color = colors.ink,
  muted = false,
  boldFirst = false,
}: RichProps) {
  if (!c.length) return null;
  const look = { size: muted ? size - 1 : size, color: muted ? colors.ink2 : color };
  const words = c.map(({ x, ltr: plain }) => (plain ? ltr(x) : translate(x)));
  const untranslated = isUntranslated(c, words);
  return (
    <Text {...look} userContent={untranslated}>
      {c.map((run, at) => (
        <Run
          key={at}
          run={run}
          text={isEnglish() && !untranslated && !run.ltr ? asWritten(words[at]!) : words[at]!}
          {...look}
          bold={boldFirst && at === 0}
        />
      ))}
    </Text>
  );
}

/** A whole sentence that English has no words for: it stays Arabic, its pieces in their order. */
const isUntranslated = (c: readonly RichRun[], words: readonly string[]): boolean =>
  isEnglish() &&
  c.filter(({ x }) => hasArabic(x)).length > 1 &&
  c.every((run, at) => run.ltr || run.x === words[at]);

interface RunProps {
  run: RichRun;
  /** In the user's language. */
  text: string;
  size: number;
  color: string;
  bold: boolean;
}

function Run({ run, text, size, color, bold }: RunProps) {
  const { nav } = use(AdminContext);
  const { href, pill, b, m, code } = run;
  const press = href ? { onPress: () => nav(href), accessibilityRole: 'link' as const } : null;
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
  // A phone gives a badge within a line the height of the line.
  pill: { borderRadius: 8, paddingTop: 2, paddingBottom: 5 },
  link: { textDecorationLine: 'underline' },
  code: { letterSpacing: 0.3 },
} as const;
