/*
 * Shows one saved car with buttons to choose and remove it. The card holds no state: the garage
 * decides which car is chosen and reacts to both buttons.
 */
import type { GarageCar } from '@/core/wire/autos';
import { Button } from '@/kit/controls/Button';
import { Choice } from '@/kit/controls/Choice';
import { card } from '@/kit/controls/menu';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

interface CarCardProps {
  car: GarageCar;
  /** Whether the parts search below the list is for this car. */
  chosen: boolean;
  /**
   * Only the remove button gets this, so the car can still be chosen meanwhile.
   */
  busy: boolean;
  onChoose: () => void;
  onRemove: () => void;
}

export function CarCard({ car, chosen, busy, onChoose, onRemove }: CarCardProps) {
  const { make, model, year, trim, nickname } = car;
  // Heads the card if there is no nickname. The line below has it in either case, followed by year
  // and trim; empty parts are dropped, so they leave no double spaces.
  const name = `${translate(make)} ${translate(model)}`;
  return (
    <Box style={chosen ? styles.chosen : styles.card}>
      <Text userContent weight="bold" size={16}>
        {nickname || name}
      </Text>
      <Text userContent color={colors.ink2}>
        {[name, year, translate(trim)].filter(Boolean).join(' ')}
      </Text>
      <Box style={styles.row}>
        <Choice
          label={chosen ? 'مختارة' : say('اختر', 'Select')}
          selected={chosen}
          onPress={onChoose}
        />
        <Box style={styles.remove}>
          <Button outline title="حذف" busy={busy} onPress={onRemove} />
        </Box>
      </Box>
    </Box>
  );
}

/**
 * Shared by both looks, so that choosing a car changes only the border's colour and nothing moves.
 */
const cardStyle = { ...card, padding: 16, gap: 8 };

const styles = {
  card: cardStyle,
  chosen: { ...cardStyle, borderColor: colors.navy },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  remove: { minWidth: 90 },
} as const;
