/*
 * Shows the points balance with its worth at checkout, and the history of points earned and spent.
 * The card and the ledger are separate components that share no state. The figures in the card's
 * text come from the loyalty rules, so a change there changes the explanation too.
 */
import { money } from '@/core/amounts';
import { useCapabilities } from '@/core/capabilities';
import type { ShopperProfile } from '@/core/wire/shopper';
import { Section } from '@/kit/content/Section';
import { LazyRows } from '@/kit/data/lazy';
import { num } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { ltr } from '@/lib/ltr';
import { counted } from '@/locale/counted';
import { translate } from '@/locale/translate';

import { EARN_PER_MINOR, POINT_VALUE, REDEEM_MAX_PERCENT } from '../rules/loyalty';

export function PointsCard({ balance }: { balance: number }) {
  // Only an explicit false closes the shop. While the capability is undefined, the card leaves out
  // the note that points can't be used yet.
  const shopOpen = useCapabilities().commerce !== false;
  return (
    <Box style={styles.card}>
      <Text weight="black" size={28} color="#fff">
        {`رصيدك ${counted(balance, 'نقطة')}`}
      </Text>
      <Text color="#fff">
        {`تساوي ${money(balance * POINT_VALUE)} خصمًا عند الدفع (حتى ${REDEEM_MAX_PERCENT}% من قيمة السلع). تكسب نقطة لكل ${EARN_PER_MINOR / 100} ج.م في الطلبات المكتملة. لا تُصرف نقدًا.`}
      </Text>
      {shopOpen ? null : (
        <Text size={13} color="#fff">
          استخدام النقاط عند الدفع يُتاح مع تفعيل الشراء داخل تافريو.
        </Text>
      )}
    </Box>
  );
}

/**
 * The row keys stay stable only while entries are added at the top and none are dropped. With
 * three entries the keys are 3, 2 and 1, and a new one gets 4; losing the oldest would shift them
 * all. A positive change gets a plus sign, and only a negative one is red.
 */
export function PointsLedger({ ledger }: Pick<ShopperProfile['points'], 'ledger'>) {
  return (
    <Section title="سجل النقاط">
      {ledger.length ? null : <Text color={colors.ink2}>لا حركات بعد.</Text>}
      <LazyRows items={ledger} rowHeight={31}>
        {({ note, delta }, index) => (
          // New entries appear at the top, so a key counted from the end stays the same.
          <Box key={ledger.length - index} style={ui.between}>
            <Text userContent style={styles.note}>
              {translate(note)}
            </Text>
            <Text userContent weight="bold" color={delta < 0 ? colors.red : colors.ok}>
              {ltr(`${delta > 0 ? '+' : ''}${num(delta)}`)}
            </Text>
          </Box>
        )}
      </LazyRows>
    </Section>
  );
}

/**
 * The note takes the free width, so a long one wraps and the amount keeps its place beside it.
 */
const styles = {
  card: { padding: 20, gap: 8, borderRadius: radius.surface, backgroundColor: colors.primary },
  note: { flex: 1 },
} as const;
