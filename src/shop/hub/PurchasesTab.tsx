/*
 * Renders the tab with the user's subscriptions, purchases and payments, all taken from one
 * overview. Subscriptions are left to `PlanSubscriptions`, the only part here that is given
 * `commands`. The other two lists are drawn by `LazyRows`, with a short text in place of an empty
 * one. Completing an open payment sends nothing from here: it opens the pay page with the
 * payment's id.
 */
import { useRouter } from 'expo-router';

import type { PaymentsOverview } from '@/core/wire/paymentsOverview';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { LazyRows } from '@/kit/data/lazy';
import { dayText } from '@/kit/look/format';
import { Box, ItemNameContext } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { joined } from '@/locale/joined';
import { translate } from '@/locale/translate';

import { DIGITAL_PURCHASES, egp, isDigitalPayment } from '../amounts';
import type { HubTabProps } from './commands';
import { PlanSubscriptions } from './PlanSubscriptions';
import { Row } from './Row';
import { statusOf } from './statuses';

/**
 * Derived from the overview's own type, so a change to the wire format shows up here as a type
 * error.
 */
type Purchase = PaymentsOverview['purchases'][number];
type Intent = PaymentsOverview['intents'][number];

/** Lists subscriptions, purchases and payments. An open payment can be completed here. */
export function PurchasesTab({ overview, commands }: HubTabProps) {
  const { purchases, intents } = overview;
  return (
    <>
      <PlanSubscriptions overview={overview} commands={commands} />
      <Section title="المشتريات">
        {purchases.length ? null : <Text color={colors.ink2}>لا مشتريات.</Text>}
        <LazyRows items={purchases} rowHeight={61}>
          {(purchase) => (
            <Row
              key={purchase.id}
              title={purchase.title}
              value={egp(purchase.amount)}
              note={noteOf(purchase)}
            />
          )}
        </LazyRows>
      </Section>
      <Section title="عمليات الدفع">
        {intents.length ? null : <Text color={colors.ink2}>لا عمليات دفع.</Text>}
        <LazyRows items={intents} rowHeight={61}>
          {(intent) => <Payment key={intent.id} intent={intent} />}
        </LazyRows>
      </Section>
    </>
  );
}

function Payment({ intent: { id, title, amount, status, purpose } }: { intent: Intent }) {
  const router = useRouter();
  // A payment with any other status is shown without a button. An open one for a digital purchase
  // also needs `DIGITAL_PURCHASES`: when that is off, a pending digital payment is only listed,
  // while a pending payment for something else can still be completed.
  const open = status === 'created' || status === 'pending';
  return (
    <ItemNameContext value={translate(title)}>
      <Box style={styles.payment}>
        <Row title={title} value={egp(amount)} note={statusOf(status).label} />
        {open && (DIGITAL_PURCHASES || !isDigitalPayment(purpose)) ? (
          <Button
            outline
            title="إكمال الدفع"
            onPress={() => router.push({ pathname: '/pay', params: { id } })}
          />
        ) : null}
      </Box>
    </ItemNameContext>
  );
}

/**
 * Hands over its parts unfiltered, including days for which `dayText` may give empty text. The
 * order here is the order in the note: the execution day comes before the status and the end day
 * after it.
 */
const noteOf = ({ delivery, market, executed, status, ends_at }: Purchase) =>
  joined([delivery, market, dayText(executed), statusOf(status).label, dayText(ends_at)]);

const styles = { payment: { gap: 10 } } as const;
