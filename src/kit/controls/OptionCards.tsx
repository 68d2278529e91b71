/*
 * Lets the user choose one of a few values. The component holds no state: each card compares its
 * own value with the parent's `value` to decide its colours and its tick, and a press only reports
 * the card's value. The new choice therefore shows once the parent passes it back.
 */
import Check from 'lucide-react-native/icons/check';

import { translate } from '@/locale/translate';

import { Icon } from '../look/Icon';
import { Box, Tap } from '../look/primitives';
import { Text } from '../look/Text';
import { colors } from '../look/theme';
import { tones } from '../look/tones';
import { ui } from '../look/ui';

interface OptionCardsProps<T> {
  label: string;
  value: T;
  /**
   * The values must differ as text too, because `String(item.value)` is the React key: 1 and '1'
   * would clash.
   */
  items: readonly { value: T; label: string; note?: string }[];
  /**
   * Gives all the cards a red border. It comes after the selected style, so the chosen card turns
   * red as well.
   */
  faulty?: boolean;
  onChange: (value: T) => void;
}

/** Radio buttons drawn as cards, for two or three options that need an explanation each. */
export function OptionCards<T>({ label, value, items, faulty, onChange }: OptionCardsProps<T>) {
  return (
    <Box accessibilityRole="radiogroup" style={styles.column}>
      <Text weight="medium">{label}</Text>
      <Box style={styles.row}>
        {items.map((item) => {
          // An object must be the same instance to match. If no item matches, no card is chosen.
          const isChosen = item.value === value;
          return (
            <Tap
              key={String(item.value)}
              accessibilityRole="radio"
              accessibilityLabel={item.label}
              accessibilityHint={item.note && translate(item.note)}
              checked={isChosen}
              onPress={() => onChange(item.value)}
              style={[ui.box, styles.card, isChosen && ui.selected, faulty && styles.faulty]}
            >
              <Box style={ui.between}>
                <Text
                  weight="bold"
                  size={16}
                  color={isChosen ? colors.navy : colors.ink}
                  style={styles.title}
                >
                  {item.label}
                </Text>
                <Box style={isChosen ? styles.chosen : styles.mark}>
                  {isChosen ? <Icon of={Check} size={14} color="#fff" /> : null}
                </Box>
              </Box>
              <Text size={13} color={isChosen ? tones.grey.text : colors.ink2}>
                {item.note}
              </Text>
            </Tap>
          );
        })}
      </Box>
    </Box>
  );
}

/**
 * Both states share these measures, so a card's title keeps its width when the mark is filled. The
 * radius is half of 22, which makes a circle.
 */
const mark = {
  width: 22,
  height: 22,
  borderRadius: 11,
  borderWidth: 1,
  borderColor: colors.ink3,
  alignItems: 'center',
  justifyContent: 'center',
} as const;

const styles = {
  column: { gap: 6 },
  row: { flexDirection: 'row', gap: 10 },
  card: {
    flex: 1,
    justifyContent: 'flex-start',
    gap: 4,
    padding: 14,
    backgroundColor: colors.card,
  },
  faulty: { borderColor: colors.red },
  title: { flex: 1 },
  mark,
  chosen: { ...mark, backgroundColor: colors.primary, borderColor: colors.primary },
} as const;
