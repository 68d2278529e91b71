/*
 * Draws a button in the colours of its tone. While busy it shows a waiting text, but its
 * accessibility label stays `x`, so it can still be found by name.
 */
import { Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { radius } from '@/kit/look/theme';

import { buttonLook } from './looks';

interface BtnProps {
  x: string;
  tone?: string;
  onPress: () => void;
  busy?: boolean;
  disabled?: boolean;
  small?: boolean;
}

export function Btn({ x, tone, onPress, busy, disabled, small = false }: BtnProps) {
  // A tone without a border colour gets its surface colour, so all buttons keep the same border
  // width and size.
  const { surface, text, border } = buttonLook(tone);
  return (
    <Tap
      accessibilityLabel={x}
      onPress={onPress}
      busy={busy}
      disabled={disabled}
      once
      style={[
        small ? styles.small : styles.large,
        { backgroundColor: surface, borderColor: border ?? surface },
      ]}
    >
      <Text weight="bold" size={small ? 13.5 : 15} color={text} style={styles.label}>
        {busy ? 'جارٍ…' : x}
      </Text>
    </Tap>
  );
}

const pill = { borderWidth: 1, borderRadius: radius.pill, paddingHorizontal: 18 };

/**
 * The small padding of 14 must follow the spread, or the pill's 18 would win.
 */
const styles = {
  large: { ...pill, minHeight: 46 },
  small: { ...pill, minHeight: 38, paddingHorizontal: 14 },
  label: { textAlign: 'center' },
} as const;
