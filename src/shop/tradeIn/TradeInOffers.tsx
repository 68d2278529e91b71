/*
 * Shows the stores' replies to a trade-in request, with a button to accept each one. The offers
 * and the action come from the form, which removes the list when the description changes or an
 * offer is accepted. The note on the final price stays visible in either case.
 */
import { money } from '@/core/amounts';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { asWritten } from '@/lib/ltr';
import { countedAfterPreposition } from '@/locale/counted';
import { translate } from '@/locale/translate';

import { STATUS } from '../requestStates';
import type { TradeInForm } from './useTradeInForm';

export function TradeInOffers({ form: { offers, busyWith, accept } }: { form: TradeInForm }) {
  // Undefined offers mean that there is no current quote, so no message appears; an empty list
  // means that no store takes the device. `accept` runs under the offer's id, and `busyWith(id)`
  // asks for that same id, so the busy mark belongs to the card that was pressed.
  return (
    <>
      {offers && !offers.length ? (
        <Text color={colors.ink2}>لا يوجد متجر يستبدل هذا الجهاز الآن.</Text>
      ) : null}
      {offers?.map(({ id, amount, store, deduction, expiresInHours }) => (
        <Card key={id} about={store}>
          <Text weight="bold" size={24}>
            {money(amount)}
          </Text>
          <Text color={colors.ink2}>
            {[
              asWritten(store || translate('متجر')),
              translate(`خصم الحالة ${deduction}%`),
              translate(`صالح ${countedAfterPreposition(expiresInHours, 'ساعة')}`),
            ].join(' · ')}
          </Text>
          <Button title="أقبل هذا العرض" busy={busyWith(id)} onPress={() => accept(id)} />
        </Card>
      ))}
      <Text size={12} color={colors.ink2}>
        {`${translate(STATUS.offered!)}. ${translate('السعر النهائي بعد الفحص قد يختلف إذا اختلفت الحالة الفعلية عن الإجابات.')}`}
      </Text>
    </>
  );
}
