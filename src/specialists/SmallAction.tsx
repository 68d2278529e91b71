/*
 * Provides a compact button for cards and a row that lays several of them out. The caller owns the
 * busy state and the action; the button just reflects them.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator } from 'react-native';

import { Chevron } from '@/kit/menu';
import { Box, Tap } from '@/kit/primitives';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';
import { ui } from '@/kit/ui';

interface SmallActionProps {
  label: string;
  onPress: () => void;
  busy?: boolean;
  /** It leads to another page. */
  leads?: boolean;
}

/** One of several things to do with a card, beside its main button. */
export function SmallAction({ label, onPress, busy, leads }: SmallActionProps) {
  // The spinner takes the place of the chevron while busy, so at most one of them follows the
  // label.
  return (
    <Tap busy={busy} accessibilityLabel={label} onPress={onPress} style={styles.action}>
      <Text size={14} weight="medium" color={colors.navy} style={styles.label}>
        {label}
      </Text>
      {busy ? <ActivityIndicator size="small" color={colors.navy} /> : null}
      {leads && !busy ? <Chevron size={16} color={colors.navy} /> : null}
    </Tap>
  );
}

export function SmallActions({ children }: { children: ReactNode }) {
  return <Box style={styles.row}>{children}</Box>;
}

/**
 * `ui.chip` is spread first so that the values after it win. The maximum width and the shrinking
 * label keep a long text inside the card, and the row wraps when its buttons don't fit side by
 * side.
 */
const styles = {
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  action: {
    ...ui.chip,
    flexDirection: 'row',
    gap: 6,
    borderRadius: 12,
    paddingHorizontal: 12,
    maxWidth: '100%',
  },
  label: { flexShrink: 1 },
} as const;
