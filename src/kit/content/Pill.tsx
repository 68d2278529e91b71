import { Icon, type Glyph } from '../look/Icon';
import { Box } from '../look/primitives';
import { Text } from '../look/Text';
import { tones, type Tone } from '../look/tones';

export interface PillProps {
  label: string;
  tone?: Tone;
  icon?: Glyph;
  /** The label was written by a user and isn't translated. */
  userContent?: boolean;
  /** The label is cut after this many lines. */
  lines?: number;
}

/** A status in a coloured pill: "قيد المراجعة", "مميز", "جديد". */
export function Pill({ label, tone = 'navy', icon, userContent, lines = 2 }: PillProps) {
  const { fill, text } = tones[tone];
  return (
    <Box style={[styles.pill, { backgroundColor: fill }]}>
      {icon ? (
        <Box>
          <Icon of={icon} size={13} color={text} />
        </Box>
      ) : null}
      <Text
        size={12}
        weight="medium"
        color={text}
        numberOfLines={lines}
        userContent={userContent}
        style={styles.label}
      >
        {label}
      </Text>
    </Box>
  );
}

const styles = {
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    maxWidth: '100%',
    minHeight: 24,
    borderRadius: 12,
    paddingHorizontal: 10,
    paddingVertical: 1,
  },
  label: { flexShrink: 1 },
} as const;
