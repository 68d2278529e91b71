/*
 * Shows a repeat order with its interval, next date and terms, and offers to skip the next time or
 * stop it altogether. The order refers to its offer by id, and the title comes from the studio's
 * map of offers. Both buttons act on the order's id, and they appear just while it is active.
 */
import type { RecurringOrder } from '@/core/wire/studio/orders';
import { Card } from '@/kit/content/Card';
import { SmallButton, SmallButtons } from '@/kit/controls/SmallButton';
import { dayText } from '@/kit/look/format';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { countedAfterPreposition } from '@/locale/counted';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

import { offerTitle, useStudio } from '../studio';

/** An automatic repeat order, or a reminder to order again. */
export function Recurring({ order }: { order: RecurringOrder }) {
  const { offers, act, busyWith } = useStudio();
  const { id, days, next, active } = order;
  // The offer may be missing from the map. `offerTitle` is still called then, and its result isn't
  // marked as user content, since no seller wrote it.
  const offer = offers.get(order.offer);
  return (
    <Card about={offerTitle(offer)}>
      <Text userContent={Boolean(offer)} weight="bold">
        {offerTitle(offer)}
      </Text>
      <Text>
        {`كل ${countedAfterPreposition(days, 'يوم')} · القادم ${dayText(next)} · ${active ? say('مفعّل', 'Active') : translate('متوقف')}`}
      </Text>
      <Text size={13} color={colors.ink2}>
        {termsOf(order)}
      </Text>
      {active ? (
        <SmallButtons>
          <SmallButton
            title="تخطي هذه المرة"
            busy={busyWith(`${id} skip`)}
            onPress={() => void act('recurring.skip', { id }, { key: `${id} skip` })}
          />
          <SmallButton
            danger
            title={say('إيقاف', 'Stop')}
            busy={busyWith(`${id} stop`)}
            onPress={() => void act('recurring.stop', { id }, { key: `${id} stop` })}
          />
        </SmallButtons>
      ) : null}
    </Card>
  );
}

/**
 * No `auto` means a mere reminder. With `auto`, a percent of 0 counts as no discount, so the text
 * leaves the discount out instead of promising 0%; a percent of 5 is named as 5%.
 */
function termsOf({ auto }: RecurringOrder): string {
  if (!auto) return 'تذكير فقط؛ لا خصم أو طلب تلقائي.';
  if (!auto.percent) return 'طلب تلقائي يُنشأ في موعده — إدارة من «اشتراكاتي».';
  return `طلب تلقائي بخصم ${auto.percent}% يُنشأ في موعده — إدارة من «اشتراكاتي».`;
}
