/*
 * Provides a titled card and the lines of money to fill it. Both only lay out what they are given
 * and keep no state.
 */
import type { ReactNode } from 'react';

import { card } from '@/kit/menu';
import { Box } from '@/kit/primitives';
import { SectionTitle } from '@/kit/SectionTitle';
import { Text } from '@/kit/Text';
import { bgTone, colors } from '@/kit/theme';
import { ui } from '@/kit/ui';

export function HubBox({ title, children }: { title: string; children: ReactNode }) {
  return (
    <Box style={styles.box}>
      <SectionTitle title={title} />
      {children}
    </Box>
  );
}

interface RowProps {
  title: string;
  /**
   * Ready text: the caller formats the amount, since `Row` prints it unchanged.
   */
  value: string;
  note: string;
  /** For what is copied from here. */
  selectable?: boolean;
}

/** One line of a list of money. */
export function Row({ title, value, note, selectable }: RowProps) {
  // The words take the free width, so a long title wraps and leaves room for the value.
  return (
    <Box style={styles.row}>
      <Box style={styles.words}>
        <Text selectable={selectable}>{title}</Text>
        <Text size={12} color={colors.ink2}>
          {note}
        </Text>
      </Box>
      <Text userContent weight="bold">
        {value}
      </Text>
    </Box>
  );
}

/**
 * The line under a row belongs to the row itself, so the last one has it, too.
 */
const styles = {
  box: { ...card, padding: 16, gap: 12 },
  row: { ...ui.between, paddingBottom: 10, borderBottomWidth: 1, borderColor: bgTone('#EEF2F4') },
  words: { flex: 1, gap: 2 },
} as const;
