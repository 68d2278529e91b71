import { useIsFocused } from 'expo-router';
import Zap from 'lucide-react-native/icons/zap';

import { useNow } from '@/kit/data/useNow';
import { Icon } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { timeLeft } from './timeLeft';

interface CountdownProps {
  /** `ends` and `starts` are ISO times. Without `starts`, the deal has already begun. */
  ends: string;
  starts?: string;
  /** A smaller version, for lists and badges. */
  compact?: boolean;
}

/** Shows how long a deal still runs, or how long until it begins. */
export function Countdown({ ends, starts, compact = false }: CountdownProps) {
  // The clock stops while another page covers this one.
  const now = useNow(1000, useIsFocused());
  const { isUpcoming, text } = timeLeft(now, ends, starts);
  const color = isUpcoming ? colors.ink2 : colors.red;
  return (
    <Box accessible accessibilityRole="timer" accessibilityLabel={text} style={styles.row}>
      <Icon of={Zap} size={compact ? 14 : 16} color={color} />
      <Text userContent weight="bold" size={compact ? 12 : 14} color={color} style={styles.clock}>
        {text}
      </Text>
    </Box>
  );
}

const styles = {
  row: { flexDirection: 'row', alignItems: 'center', gap: 5 } as const,
  /** Digits of equal width, so that the text doesn't move each second. */
  clock: { fontVariant: ['tabular-nums' as const] },
};
