/*
 * Draws one toggle for each delivery method that the rules offer, and reports the selection with
 * the pressed method toggled. It keeps no state of its own: the parent must pass the new list back
 * as value before a press shows as selected.
 */
import type { DeliveryMethod } from '@/classifieds/sellingOptions';
import { Choice } from '@/kit/controls/Choice';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { toggled } from '@/lib/collections';

import { deliveryChoices, type SaleOptionRules } from '../optionRules';

interface DeliveryChoicesProps {
  rules: SaleOptionRules;
  value: readonly DeliveryMethod[];
  onChange: (delivery: DeliveryMethod[]) => void;
}

/** Chooses the delivery methods. Renders nothing if this kind of item has none. */
export function DeliveryChoices({ rules, value, onChange }: DeliveryChoicesProps) {
  const choices = deliveryChoices(rules);
  // Leaving here also omits the title, which would otherwise stand above an empty row.
  if (!choices.length) return null;
  return (
    <>
      <Text weight="medium">{rules.deliveryTitle}</Text>
      <Box style={styles.row}>
        {choices.map(({ key, label }) => (
          <Choice
            key={key}
            label={label}
            selected={value.includes(key)}
            onPress={() => onChange(toggled(value, key))}
          />
        ))}
      </Box>
    </>
  );
}

const styles = { row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } } as const;
