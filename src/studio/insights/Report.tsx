/*
 * Lays out one store's figures as a card of ready-made Arabic lines. The amounts come finished in
 * `report`, and nothing is added or subtracted here, so the net line is the given `profit` and not
 * a difference worked out from the lines above it. Amounts go through `money` together with the
 * report's own currency.
 */
import { money } from '@/core/amounts';
import type { StoreReport } from '@/core/wire/studio/orders';
import { Card } from '@/kit/content/Card';
import { dayText } from '@/kit/look/format';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { countedAfterPreposition } from '@/locale/counted';

import { useStudio } from '../studio';

/** A store's sales, costs and profit in one currency. */
export function Report({ report }: { report: StoreReport }) {
  // The period ends at the studio state's `now`, not at the phone's clock.
  const { now } = useStudio().state;
  const { name, currency, from, days, revenue, cost, profit, refunded } = report;
  return (
    <Card>
      <Text userContent weight="bold">{`${name} · ${currency}`}</Text>
      <Text size={13} color={colors.ink2}>
        {`من ${dayText(from)} إلى ${dayText(now)} · آخر ${countedAfterPreposition(days, 'يوم')}`}
      </Text>
      <Text>{`مبيعات مكتملة: ${money(revenue, currency)}`}</Text>
      <Text>{`تكاليف السلع والتوصيل: ${money(cost, currency)}`}</Text>
      <Text weight="bold">{`صافي تقديري: ${money(profit, currency)}`}</Text>
      <Text>{`مرتجع: ${money(refunded, currency)}`}</Text>
    </Card>
  );
}
