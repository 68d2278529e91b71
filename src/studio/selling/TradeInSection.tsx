/*
 * Shows the prices a store pays for used devices and the devices that shoppers have offered. New
 * prices and refusals are typed in forms, which save through `sendAnswer`; the other decisions are
 * single presses that go through `answer`. Both reload the desk, so the lists follow what was
 * stored. An `accepted` request can be received or declined, and a `received` one can be
 * completed.
 */
import { money } from '@/core/amounts';
import { commerce } from '@/core/commerceApi';
import type { SellerDesk } from '@/core/wire/shop/sellerDesk';
import { readTradeinInfo, type TradeinInfo } from '@/core/wire/tradeIn';
import { Button } from '@/kit/controls/Button';
import { useResource } from '@/kit/data/useResource';
import { ScreenBody } from '@/kit/frames/Screen';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { labelOf } from '@/lib/collections';
import { joined } from '@/locale/joined';
import { dayLabel } from '@/shop/dayLabel';
import { STATUS } from '@/shop/requestStates';

import { useSelling } from './selling';
import { SettingBox } from './SettingBox';
import { declineForm, priceForm } from './tradeInForms';

/** The store's prices for used devices, and the devices that shoppers have offered. */
export function TradeInSection() {
  const { desk, company, runsStore, open, sendAnswer } = useSelling();
  // The company is undefined for the member's own account. `rule` is spread last, so a `company`
  // in it would win.
  const save = (rule: object) => sendAnswer('tradein.rule', { company: company?.id, ...rule });
  // The stored answers are codes, whose texts come with the questions.
  const { data, loading } = useResource(() => commerce.tradeinInfo().then(readTradeinInfo));
  // Null means still loading, and the condition line stays empty. If loading has ended without
  // data, the empty object makes `conditionText` show the bare codes, so the requests remain
  // usable.
  const questions = data?.questions ?? (loading ? null : {});
  return (
    <ScreenBody>
      <Text color={colors.ink2}>
        جدول أسعار الاستبدال: سعر أساسي للموديل بحالة ممتازة، وخصومات نسبية حسب إجابات الاستبيان
        (قيم افتراضية قابلة للتعديل).
      </Text>
      {runsStore ? (
        <Button outline title="إضافة موديل" onPress={() => open(priceForm(save))} />
      ) : null}
      {desk?.rules.map(({ id, brand, model, base, active }) => (
        <Text key={id}>
          {`${brand} ${model}: ${money(base)}`}
          {active ? null : ' (متوقف)'}
        </Text>
      ))}
      {desk?.tradeins.map((request) => (
        <TradeInRequest key={request.id} request={request} questions={questions} />
      ))}
    </ScreenBody>
  );
}

interface RequestProps {
  request: SellerDesk['tradeins'][number];
  /** Null while the questions are loading. */
  questions: TradeinInfo['questions'] | null;
}

/**
 * The buttons depend on the stored status alone, so the step after a decision appears when the
 * desk has been reloaded.
 */
function TradeInRequest({ request, questions }: RequestProps) {
  const { busy, answer, sendAnswer, open } = useSelling();
  const { id, brand, model, amount, buyer, status, at, answers } = request;
  const decide = (decision: string) => answer('tradein.decide', { id, decision });
  // Uses `sendAnswer` and not `answer`, because the form needs a promise to learn whether the
  // refusal was saved.
  const decline = (note: string) => sendAnswer('tradein.decide', { id, decision: 'decline', note });
  return (
    <SettingBox
      userContent
      title={`${brand} ${model} · ${money(amount)}`}
      lines={[
        joined([buyer, labelOf(STATUS, status), dayLabel(at)]),
        questions ? conditionText(answers, questions) : '',
      ]}
      busy={busy}
      buttons={[
        status === 'accepted' && { title: 'استلمت الجهاز', onPress: () => decide('receive') },
        status === 'accepted' && {
          title: 'اعتذار',
          danger: true,
          // A refusal opens a form first, since it carries a note; nothing is sent until that form
          // is saved.
          onPress: () => open(declineForm(decline)),
        },
        status === 'received' && { title: 'إتمام الاستبدال', onPress: () => decide('complete') },
      ]}
    />
  );
}

/**
 * Replaces each answer by the text of its option, in the order of the stored answers. A question
 * or an option that is no longer known leaves the code itself: `cracked` stays `cracked` if no
 * text is found for it.
 */
const conditionText = (answers: Record<string, string>, questions: TradeinInfo['questions']) =>
  joined(Object.entries(answers).map(([key, option]) => questions[key]?.options[option] ?? option));
