import StarShape from 'lucide-react-native/icons/star';

import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

import { Icon } from '../look/Icon';
import { Box, Tap } from '../look/primitives';
import { colors } from '../look/theme';

interface StarsProps {
  /** 0 to 5; shown to the nearest half star. */
  value: number;
  /** If set, the user can choose a rating. */
  onChange?: (value: number) => void;
  size?: number;
  /** The rated item's name. Screen readers need it on pages with several ratings. */
  label?: string;
}

export function Stars({ value, onChange, size = onChange ? 30 : 16, label }: StarsProps) {
  const rounded = Math.round(value * 2) / 2;
  const stars = [1, 2, 3, 4, 5].map((star) => {
    const icon = <Star key={star} size={size} fill={rounded - star + 1} />;
    if (!onChange) return icon;
    return (
      <Tap
        key={star}
        userContent
        accessibilityLabel={
          label
            ? `${translate(label)} ${say(`${star} من 5`, `${star} of 5`)}`
            : translate(starsLabel(star))
        }
        selected={star <= value}
        onPress={() => onChange(star)}
        style={styles.choice}
      >
        {icon}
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

/** One star: full, half or empty. */
function Star({ size, fill }: { size: number; fill: number }) {
  const fullStar = <Icon of={StarShape} size={size} color={colors.star} fill={colors.star} />;
  if (fill >= 1) return fullStar;
  return (
    <Box>
      <Icon of={StarShape} size={size} color={colors.ink3} fill="none" />
      {fill > 0 ? <Box style={[styles.half, { width: size / 2 }]}>{fullStar}</Box> : null}
    </Box>
  );
}

const starsLabel = (value: number) => `${Math.round(value * 10) / 10} من 5 نجوم`;

const styles = {
  row: { flexDirection: 'row', gap: 2 },
  /** Covers the half where reading begins, which is the right one in Arabic. */
  half: { position: 'absolute', top: 0, start: 0, overflow: 'hidden', alignItems: 'flex-start' },
  choice: { alignItems: 'center' },
} as const;
