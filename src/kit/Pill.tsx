/*
 * Draws a short label, with an optional icon before it, on a coloured rounded box.
 */
import { Icon, type Glyph } from './Icon';
import { Box } from './primitives';
import { Text } from './Text';
import { tones, type Tone } from './tones';

export interface PillProps {
  label: string;
  tone?: Tone;
  icon?: Glyph;
  /** The label holds a user's own words. */
  userContent?: boolean;
}

/** A short state in colour: "قيد المراجعة", "مميز", "جديد". */
export function Pill({ label, tone = 'navy', icon, userContent }: PillProps) {
  // One tone gives both colours, so the icon and the label always match each other on their fill.
  const { fill, text } = tones[tone];
  return (
    <Box style={[styles.pill, { backgroundColor: fill }]}>
      {icon ? <Icon of={icon} size={13} color={text} /> : null}
      <Text size={12} weight="medium" color={text} numberOfLines={1} userContent={userContent}>
        {label}
      </Text>
    </Box>
  );
}

/**
 * `alignSelf` keeps the pill as wide as its content in a column, and the radius is half of
 * `minHeight`, which makes the ends round.
 */
const styles = {
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    minHeight: 24,
    borderRadius: 12,
    paddingHorizontal: 10,
  },
} as const;
