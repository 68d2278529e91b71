/*
 * Draws five stars, either as a rating to look at or, when `onChange` is given, as five buttons to
 * choose one. The parent owns the value, so a press changes the stars only once a new `value`
 * comes back.
 */
import Star from 'lucide-react-native/icons/star';

import { translate } from '@/locale/translate';

import { Icon } from './Icon';
import { Box, Tap } from './primitives';
import { colors } from './theme';

export interface StarsProps {
  /** 0 to 5; shown to the nearest whole star. */
  value: number;
  /** Lets the user choose. */
  onChange?: (value: number) => void;
  size?: number;
}

export function Stars({ value, onChange, size = onChange ? 30 : 16 }: StarsProps) {
  const stars = [1, 2, 3, 4, 5].map((star) => {
    // A value of 3.5 rounds to 4 and fills four stars, yet marks no button as selected, since that
    // needs an exact match.
    const given = star <= Math.round(value);
    const color = given ? colors.star : colors.ink3;
    const drawn = (
      <Icon key={star} of={Star} size={size} color={color} fill={given ? color : 'none'} />
    );
    if (!onChange) return drawn;
    return (
      <Tap
        key={star}
        accessibilityLabel={starsLabel(star)}
        selected={star === value}
        onPress={() => onChange(star)}
        style={styles.choice}
      >
        {drawn}
      </Tap>
    );
  });
  if (onChange) return <Box style={styles.row}>{stars}</Box>;
  return (
    <Box
      accessible
      accessibilityRole="image"
      accessibilityLabel={translate(starsLabel(value))}
      style={styles.row}
    >
      {stars}
    </Box>
  );
}

/**
 * Keeps one decimal, finer than the stars drawn: 3.46 is read as 3.5 while three stars are filled.
 */
const starsLabel = (value: number) => `${Math.round(value * 10) / 10} من 5 نجوم`;

const styles = {
  row: { flexDirection: 'row', gap: 2 },
  choice: { alignItems: 'center' },
} as const;
