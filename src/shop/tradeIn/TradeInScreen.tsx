/*
 * Puts the trade-in flow on one page: load the models and questions, describe the device, request
 * offers, accept one. `TradeIn` owns the loaded info and the form, and hands parts of them to the
 * model picker, the questions and the offers. The request button sits in the footer, outside the
 * loaded content, and therefore checks for itself that the info has arrived.
 */
import { useEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';

import { commerce } from '@/core/commerceApi';
import { readTradeinInfo } from '@/core/wire/tradeIn';
import { Button } from '@/kit/controls/Button';
import { Feedback, Loaded } from '@/kit/data/states';
import { useResource } from '@/kit/data/useResource';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { ScreenBody } from '@/kit/frames/Screen';
import { Box, Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';
import { tones } from '@/kit/look/tones';

import { ConditionQuestions, ModelPicker } from './DeviceForm';
import { TradeInOffers } from './TradeInOffers';
import { useTradeInForm } from './useTradeInForm';

/** Asks stores what they would pay for a used device, by its model and condition. */
export function TradeInScreen() {
  // The outer frame doesn't scroll, because `TradeIn` needs a ref to the scroll view of its own
  // `ScreenBody`.
  return (
    <MemberScreen title="استبدل جهازك" scroll={false}>
      <TradeIn />
    </MemberScreen>
  );
}

function TradeIn() {
  const info = useResource(() => commerce.tradeinInfo().then(readTradeinInfo));
  // Created here, above `Loaded`, since the footer and the body work on the same form.
  const form = useTradeInForm();
  const { offers, busy, error, notice } = form;
  // Used by the effect below when `offers` changes. An empty list is truthy, so the message that
  // no store takes the device is scrolled to as well; removing the offers leaves the position
  // alone. A repeated quote brings a new array and scrolls again, even if its content is the same.
  const scrollView = useRef<ScrollView>(null);
  // Scrolls to the offers, which appear below the long list of questions.
  useEffect(() => void (offers && scrollView.current?.scrollToEnd()), [offers]);

  // The footer appears as soon as there is info, an error or a notice. Its button needs
  // `info.data`, because `isComplete` compares the answers with the loaded questions.
  return (
    <ScreenBody
      scrollRef={scrollView}
      footer={
        info.data || error || notice ? (
          <>
            <Feedback error={error} notice={notice} />
            {info.data ? (
              <Button
                title="احسب العرض"
                busy={busy}
                disabled={!form.isComplete(info.data)}
                onPress={form.requestOffers}
              />
            ) : null}
          </>
        ) : null
      }
    >
      <Box style={styles.intro}>
        <Text weight="bold" size={16}>
          عرض فوري حسب حالة الجهاز
        </Text>
        <Text color={tones.grey.text}>
          أجب عن الأسئلة لتحصل على عروض من المتاجر التي وضعت جدول أسعار لموديلك. العرض صالح 72 ساعة
          ويخضع لفحص المتجر عند الاستلام.
        </Text>
      </Box>
      <Loaded of={info}>
        {({ models, questions }) => (
          <Locked while={busy}>
            <ModelPicker models={models} form={form} />
            <ConditionQuestions questions={questions} answers={form.answers} answer={form.answer} />
            <TradeInOffers form={form} />
          </Locked>
        )}
      </Loaded>
    </ScreenBody>
  );
}

const styles = {
  intro: { padding: 16, gap: 6, borderRadius: radius.surface, backgroundColor: colors.light },
} as const;
