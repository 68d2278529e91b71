/*
 * Shows a seller's money from top to bottom: three balances, the payout form, the sales and the
 * payout requests. The data comes from the overview that the parent has loaded, and nothing is
 * stored here. `PayoutBox` and `Fulfilment` receive `commands` to act on it, while the rest is for
 * reading. An empty list shows a sentence in place of its rows.
 */
import type { PaymentsOverview } from '@/core/wire/paymentsOverview';
import { Section } from '@/kit/content/Section';
import { card } from '@/kit/controls/menu';
import { dayText } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { countedAfterPreposition } from '@/locale/counted';
import { joined } from '@/locale/joined';

import { egp } from '../amounts';
import type { HubTabProps } from './commands';
import { Fulfilment } from './Fulfilment';
import { PayoutBox } from './PayoutBox';
import { Row } from './Row';
import { statusOf } from './statuses';

type Earnings = PaymentsOverview['earnings'];

/** A seller's balances, sales and payouts. */
export function EarningsTab({ overview, commands }: HubTabProps) {
  // The warehouse part needs both the capability and at least one offer, because its form has to
  // name an offer.
  const { earnings, capabilities, offers } = overview;
  // `releaseDays` comes with the earnings and is put into the sentence about the return window, so
  // the text follows the server's rule.
  const { balances, releaseDays, settlements, payouts } = earnings;
  return (
    <>
      <Box style={styles.balances}>
        <Balance label={statusOf('held').label} amount={balances.held} />
        <Balance label="متاح للصرف" amount={balances.available} />
        <Balance label="صرف قيد التنفيذ" amount={balances.payout} />
      </Box>
      <Text size={13} color={colors.ink2}>
        {`تُتاح أرباح الطلب بعد التسليم بـ${countedAfterPreposition(releaseDays, 'يوم')} (نافذة الإرجاع)، وأرباح الصفقة المحمية بعد تأكيد المشتري.`}
      </Text>
      <PayoutBox earnings={earnings} commands={commands} />
      <Section title="التسويات">
        {settlements.length ? null : <Text color={colors.ink2}>لا مبيعات مدفوعة بعد.</Text>}
        {settlements.map((settlement) => (
          <Row
            key={settlement.id}
            title={titleOf(settlement)}
            value={egp(settlement.net)}
            note={noteOf(settlement)}
          />
        ))}
      </Section>
      {capabilities.fulfilment && offers.length ? (
        <Fulfilment overview={overview} commands={commands} />
      ) : null}
      <Section title="طلبات الصرف">
        {payouts.length ? null : <Text color={colors.ink2}>لا طلبات.</Text>}
        {payouts.map(({ id, requested_at, amount, status }) => (
          <Row
            key={id}
            title={dayText(requested_at) || '—'}
            value={egp(amount)}
            note={statusOf(status).label}
          />
        ))}
      </Section>
    </>
  );
}

/**
 * Takes piastres and leaves the formatting to `egp`.
 */
function Balance({ label, amount }: { label: string; amount: number }) {
  return (
    <Box style={styles.balance}>
      <Text size={12} color={colors.ink2}>
        {label}
      </Text>
      <Text userContent weight="bold" size={18}>
        {egp(amount)}
      </Text>
    </Box>
  );
}

type Settlement = Earnings['settlements'][number];

/**
 * An empty title falls through as well as a missing one. A protected deal then gets a general
 * name, and an order the first eight characters of its id: "a1b2c3d4-e5f6" becomes "a1b2c3d4".
 */
const titleOf = ({ id, title, source }: Settlement) =>
  title || (source === 'escrow' ? 'صفقة محمية' : `طلب ${id.slice(0, 8)}`);

/**
 * The commission and its tax appear as one sum: 1,000 and 140 piastres are shown as 1,140. The
 * row's own value is the net amount.
 */
const noteOf = ({ status, commission, vat }: Settlement) =>
  joined([statusOf(status).label, `عمولة ${egp(commission + vat)}`]);

/**
 * Each balance starts at a width of 130 and grows to fill its line. Those that do not fit wrap to
 * the next one.
 */
const styles = {
  balances: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  balance: { ...card, flexGrow: 1, flexBasis: 130, padding: 14, gap: 4 },
} as const;
