/*
 * Lists webhook deliveries with their state, number of attempts and HTTP status. The status text
 * picks a label and colour from `STATES`, with `WAITING` for the rest. A failed delivery also gets
 * a button that sends `delivery.retry` with its id through the shared `liveDocument`.
 */
import type { IntegrationsState } from '@/core/wire/integrations';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import type { LiveDocument } from '@/kit/data/useDocument';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { hasKey } from '@/lib/collections';

interface WebhookDeliveriesProps extends Pick<IntegrationsState, 'deliveries'> {
  /**
   * Used for the retry and its busy state; the rows themselves come from `deliveries`.
   */
  liveDocument: LiveDocument<IntegrationsState>;
}

/** The latest requests to the webhooks, and whether they arrived. */
export function WebhookDeliveries({ deliveries, liveDocument }: WebhookDeliveriesProps) {
  return (
    <Section title="آخر 30 محاولة تسليم">
      {deliveries.length ? null : <Text color={colors.ink2}>لم يتغير مخزونك منذ الربط.</Text>}
      {deliveries.map(({ id, status, attempts, http_status: httpStatus }) => {
        // A status without an entry would give undefined, and taking `label` from that would
        // throw. So 'failed' gives the red label, and a status other than 'delivered' or 'failed'
        // counts as waiting.
        const { label, color } = hasKey(STATES, status) ? STATES[status] : WAITING;
        return (
          <Box key={id} style={styles.delivery}>
            <Box style={ui.between}>
              <Text weight="medium" color={color}>
                {`${label} · ${attempts}`}
              </Text>
              <Text userContent color={colors.ink2}>
                {`HTTP ${httpStatus ?? '—'}`}
              </Text>
            </Box>
            {status === 'failed' ? (
              <Button
                outline
                title="إعادة محاولة التسليم"
                disabled={liveDocument.busy}
                onPress={() => void liveDocument.act('delivery.retry', { id })}
              />
            ) : null}
          </Box>
        );
      })}
    </Section>
  );
}

/**
 * The keys are the status values of the deliveries. The retry button compares with 'failed' on its
 * own, so renaming that key here alone would leave the button behind.
 */
const STATES = {
  delivered: { label: 'تم التسليم', color: colors.ok },
  failed: { label: 'فشل التسليم', color: colors.red },
};
const WAITING = { label: 'في الانتظار', color: colors.ink };

const styles = { delivery: { gap: 8 } } as const;
