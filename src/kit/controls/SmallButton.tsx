import type { ReactNode } from 'react';
import { ActivityIndicator } from 'react-native';

import { Box, Tap, type TapProps } from '../look/primitives';
import { Text } from '../look/Text';
import { colors } from '../look/theme';
import { ui } from '../look/ui';
import { Chevron } from './menu';

interface SmallButtonProps extends Pick<TapProps, 'busy' | 'disabled'> {
  title: string;
  onPress: () => void;
  /** For screen readers, when the title alone doesn't say enough. */
  accessibilityLabel?: string;
  /** Adds a chevron. */
  opensPage?: boolean;
  /** The action deletes or cancels something: the button is red, and a double tap is one press. */
  danger?: boolean;
}

/** A secondary action on a card, below its main button. */
export function SmallButton({ title, opensPage, danger, ...press }: SmallButtonProps) {
  const color = danger ? colors.red : colors.navy;
  return (
    <Tap
      accessibilityLabel={title}
      {...press}
      once={danger || undefined}
      style={[styles.button, danger && styles.danger]}
    >
      <Text size={14} weight="medium" color={color} style={styles.title}>
        {title}
      </Text>
      {press.busy ? <ActivityIndicator size="small" color={color} /> : null}
      {opensPage && !press.busy ? <Chevron size={16} color={color} /> : null}
    </Tap>
  );
}

export const SmallButtons = ({ children }: { children: ReactNode }) => (
  <Box style={styles.row}>{children}</Box>
);

const styles = {
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  button: {
    ...ui.chip,
    flexDirection: 'row',
    gap: 6,
    borderRadius: 12,
    paddingHorizontal: 12,
    maxWidth: '100%',
  },
  danger: { borderColor: `${colors.red}66` },
  title: { flexShrink: 1 },
} as const;
