import { money } from '@/core/amounts';
import type { SellerDesk } from '@/core/wire/shop/sellerDesk';
import { Button } from '@/kit/Button';
import { ScreenBody } from '@/kit/Screen';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';
import { labelOf } from '@/lib/collections';
import { joined } from '@/locale/joined';
import { dayLabel } from '@/shop/dayLabel';
import { STATUS } from '@/shop/requestStates';

import { useSelling } from './selling';
import { SettingBox } from './SettingBox';
import { declineForm, priceForm } from './tradeInForms';

/** Used devices that the stores take: what they give for them, and what shoppers have offered. */
export function TradeInSection() {
  const { desk, company, runsStore, open, sendAnswer } = useSelling();
  const save = (rule: object) => sendAnswer('tradein.rule', { company: company?.id, ...rule });
  return (
    <ScreenBody>
      <Text color={colors.ink2}>
        جدول أسعار الاستبدال: سعر أساسي للموديل بحالة ممتازة، وخصومات نسبية حسب إجابات الاستبيان
        (قيم افتراضية قابلة للتعديل).
      </Text>
      {desk?.rules.map(({ id, brand, model, base, active }) => (
        <Text key={id}>
          {`${brand} ${model}: ${money(base)}`}
          {active ? null : ' (متوقف)'}
        </Text>
      ))}
      {runsStore ? (
        <Button outline title="إضافة موديل" onPress={() => open(priceForm(save))} />
      ) : null}
      {desk?.tradeins.map((request) => (
        <Request key={request.id} request={request} />
      ))}
    </ScreenBody>
  );
}

function Request({ request }: { request: SellerDesk['tradeins'][number] }) {
  const { busy, answer, sendAnswer, open } = useSelling();
  const { id, brand, model, amount, buyer, status, at, answers } = request;
  const decide = (decision: string) => answer('tradein.decide', { id, decision });
  const decline = (note: string) => sendAnswer('tradein.decide', { id, decision: 'decline', note });
  return (
    <SettingBox
      userContent
      title={`${brand} ${model} · ${money(amount)}`}
      lines={[
        joined([buyer, labelOf(STATUS, status), dayLabel(at)]),
        joined(Object.values(answers)),
      ]}
      busy={busy}
      buttons={[
        status === 'accepted' && { title: 'استلمت الجهاز', onPress: () => decide('receive') },
        status === 'accepted' && { title: 'اعتذار', onPress: () => open(declineForm(decline)) },
        status === 'received' && { title: 'إتمام الاستبدال', onPress: () => decide('complete') },
      ]}
    />
  );
}
