/*
 * Presents one campaign: its period, how much of the budget is spent, and the visits, contacts,
 * orders and revenue credited to it. All amounts are formatted in the campaign's own currency, and
 * the bar repeats the ratio of spending to budget. The button sends the opposite of the current
 * `active` through the studio's `act`. The card keeps no state of its own, so a change appears
 * once the studio passes a new campaign.
 */
import { money } from '@/core/amounts';
import type { GrowthCampaign } from '@/core/wire/studio/growth';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ltr } from '@/lib/ltr';

import { useStudio } from '../studio';
import { periodText } from './period';
import { ProportionBar } from './ProportionBar';

/** A campaign with its spending and results, and the button that pauses it. */
export function CampaignCard({ campaign }: { campaign: GrowthCampaign }) {
  // `busy` locks the button during any studio action, while `busyWith(id)` marks the one that was
  // pressed. The id passed as `key` to `act` must be the same, or the wrong card or none would
  // show progress.
  const { act, busy, busyWith } = useStudio();
  const { id, title, active, currency, budget, dailyBudget, spent, metrics } = campaign;
  const { views, contacts, orders, revenue } = metrics;
  // Without `ltr` the amounts before and after the slash would change places in Arabic.
  const amountText = (amount: number) => ltr(money(amount, currency));
  return (
    <Card about={title}>
      <Text userContent weight="bold" size={16}>
        {title}
      </Text>
      <Text>{periodText(campaign)}</Text>
      <Text>{`المستهلك التجريبي ${amountText(spent)} / ${amountText(budget)}`}</Text>
      <ProportionBar of={spent} whole={budget} />
      <Text>{`الحد اليومي ${money(dailyBudget, currency)}`}</Text>
      <Text>{`زيارات ${views} · تواصل ${contacts} · طلبات ${orders}`}</Text>
      <Text>{`مبيعات مكتملة منسوبة للحملة بعد المرتجعات: ${money(revenue, currency)}`}</Text>
      <Text size={12} color={colors.ink2}>
        الإسناد لآخر زيارة مروّجة خلال 7 أيام قبل الطلب. الطلبات تشمل الملغى؛ المبيعات تشمل المكتمل
        فقط.
      </Text>
      <Locked while={busy}>
        <Button
          outline
          title={active ? 'إيقاف الحملة' : 'استئناف الحملة'}
          busy={busyWith(id)}
          onPress={() => void act('growth.campaign.pause', { id, active: !active }, { key: id })}
        />
      </Locked>
    </Card>
  );
}
