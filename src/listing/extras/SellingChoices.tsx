/*
 * Lets the owner edit swap and delivery settings locally, and hands them to `save` only when the
 * button is pressed. The draft remembers the `sale` object it was started from, so a new object
 * makes the saved options show again without an effect. On saving, the values pass through
 * `rules.allow` again, so a choice that the rules forbid is not sent even if the draft still holds
 * it.
 */
import { useState } from 'react';

import { Button } from '@/kit/controls/Button';
import { Choice } from '@/kit/controls/Choice';
import { Box } from '@/kit/look/primitives';
import { deliveryChoices } from '@/publish/optionRules';
import { DeliveryChoices } from '@/publish/options/DeliveryChoices';

import type { ToolProps } from './toolProps';

/** Settings for swaps and delivery. */
export function SellingChoices({ sale, rules, busy, save }: ToolProps) {
  const { options } = sale;
  const [draft, setDraft] = useState({ sale, swap: options.swap, delivery: options.delivery });
  // Each save returns a new `sale`, whose values replace the edited ones.
  const isDraftCurrent = draft.sale === sale;
  const { swap, delivery } = isDraftCurrent ? draft : options;
  // Starts from the values on screen and stamps them with the current `sale`, so the first edit
  // after a save keeps the saved value of the other field.
  const edit = (change: Partial<Pick<typeof options, 'swap' | 'delivery'>>) =>
    setDraft({ sale, swap, delivery, ...change });
  const maySwap = rules.allow.swap && !options.free;
  if (!maySwap && !deliveryChoices(rules).length) return null;

  return (
    <Box style={styles.column}>
      {maySwap ? (
        <Box style={styles.row}>
          <Choice label={rules.label.swap} selected={swap} onPress={() => edit({ swap: !swap })} />
        </Box>
      ) : null}
      <DeliveryChoices
        rules={rules}
        value={delivery}
        onChange={(choices) => edit({ delivery: choices })}
      />
      <Button
        title="حفظ الخيارات"
        outline
        busy={busy}
        onPress={() =>
          save(
            () => ({
              swap: swap && rules.allow.swap,
              delivery: delivery.filter((key) => rules.allow[key]),
            }),
            'حُفظت خيارات الإعلان.',
          )
        }
      />
    </Box>
  );
}

const styles = {
  column: { gap: 10 },
  row: { flexDirection: 'row' },
} as const;
