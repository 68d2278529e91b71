/*
 * Provides the common look of the security cards. SecurityCard draws a frame whose first row is a
 * SecurityLine in header style, followed by a note and the children. SecurityLine can also be used
 * alone for rows inside a card, as for linked accounts.
 */
import type { ReactNode } from 'react';

import { Card } from '@/kit/content/Card';
import { Pill } from '@/kit/content/Pill';
import { IconTile } from '@/kit/controls/menu';
import type { Glyph } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import type { Tone } from '@/kit/look/tones';

/**
 * Accepts the props of a line, all made optional, then requires the title and the icon again.
 * Whatever isn't note or children is handed on to the header line.
 */
interface SecurityCardProps extends Partial<SecurityLineProps> {
  title: string;
  Icon: Glyph;
  note?: string;
  children?: ReactNode;
}

/** Shows one way to sign in or to protect the account, with its state and its actions. */
export function SecurityCard({ note, children, ...line }: SecurityCardProps) {
  // header comes after the spread, so a caller can't turn it off.
  return (
    <Card gap={14}>
      <SecurityLine {...line} header />
      {note ? <Text color={colors.ink2}>{note}</Text> : null}
      {children}
    </Card>
  );
}

interface SecurityLineProps {
  title: string;
  Icon: Glyph;
  tone?: Tone;
  /** A phone number or an e-mail address, shown as it is. */
  value?: string | null;
  /** A text of the app, which gets translated. */
  text?: string;
  /**
   * Without it there is no pill. The e-mail card leaves it out while there is no address to call
   * verified or not.
   */
  state?: { label: string; tone: Tone };
  /**
   * label is what screen readers announce, with title as the fallback. It is needed where several
   * rows show the same title, such as one unlink button per provider.
   */
  action?: { title: string; label?: string; busy: boolean; onPress: () => void };
  /**
   * Makes the title bold, larger (17 instead of 15) and a heading for screen readers.
   */
  header?: boolean;
}

/**
 * value and text are independent and may both appear; null and empty strings add no row.
 */
export function SecurityLine({
  title,
  Icon,
  tone,
  value,
  text,
  state,
  action,
  header = false,
}: SecurityLineProps) {
  return (
    <Box style={styles.line}>
      <IconTile Icon={Icon} tone={tone} />
      <Box style={styles.words}>
        <Text
          accessibilityRole={header ? 'header' : undefined}
          weight={header ? 'bold' : 'medium'}
          size={header ? 17 : 15}
        >
          {title}
        </Text>
        {value ? (
          <Text userContent selectable leftToRight color={colors.ink2}>
            {value}
          </Text>
        ) : null}
        {text ? (
          <Text size={13} color={colors.ink2}>
            {text}
          </Text>
        ) : null}
      </Box>
      {state ? <Pill {...state} /> : null}
      {action ? (
        <Tap
          accessibilityLabel={action.label ?? action.title}
          busy={action.busy}
          onPress={action.onPress}
          style={styles.action}
        >
          <Text weight="bold" color={colors.navy}>
            {action.title}
          </Text>
        </Tap>
      ) : null}
    </Box>
  );
}

/**
 * The words take up the free width, which pushes the pill and the action to the end of the row.
 */
const styles = {
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1 },
  action: { alignItems: 'flex-end' },
} as const;

/** Label that tells whether a phone number or an e-mail address is verified. */
export const verificationState = (proven: boolean): SecurityLineProps['state'] =>
  proven ? { label: 'موثّق', tone: 'green' } : { label: 'غير موثّق', tone: 'amber' };
