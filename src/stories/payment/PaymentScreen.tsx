/*
 * Takes a story's payment from transfer instructions to confirmation. The payment itself is owned
 * by the parent: polling and submitting both pass the server's reply to `onChange`, and the new
 * prop then decides what is shown. A pending payment without a payer number can be edited or
 * cancelled, one with a number waits for confirmation, a paid one opens the story, and any other
 * status shows the timeout message. Only the typed number is kept in this screen's state.
 */
import { useRouter } from 'expo-router';
import Clock from 'lucide-react-native/icons/clock';
import Hourglass from 'lucide-react-native/icons/hourglass';
import Phone from 'lucide-react-native/icons/phone';
import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { TextInput } from 'react-native';

import { Api } from '@/core/marketApi';
import { useSession } from '@/core/SessionProvider';
import { readStoryPaymentReply, type StoryPayment } from '@/core/wire/story';
import { Button } from '@/kit/controls/Button';
import { Empty } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { usePoll } from '@/kit/data/usePoll';
import { KeepVisibleContext } from '@/kit/forms/keepVisible';
import { confirm } from '@/kit/frames/Alert';
import { Screen } from '@/kit/frames/Screen';
import { useLeave } from '@/kit/frames/useLeave';
import { useWhenInFront } from '@/kit/frames/useWhenInFront';
import { Icon } from '@/kit/look/Icon';
import { Box, Input, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { asciiDigits } from '@/lib/digits';
import { ltr } from '@/lib/ltr';
import { countedAfterPreposition } from '@/locale/counted';
import { translate } from '@/locale/translate';
import { links } from '@/platform/links';

import { poundsText } from '../texts';
import { cleanNumber, isCompleteNumber, nationalNumber } from './payer';

/**
 * The screen never changes `payment` itself. The parent has to pass the value from `onChange` back
 * in, or the screen stays in its old state.
 */
interface PaymentScreenProps {
  payment: StoryPayment;
  /** Called with undefined if the server no longer knows the payment. */
  onChange: (payment: StoryPayment | undefined) => void;
  onNewStory: () => void;
}

/** Explains how to pay from a mobile wallet, and waits until the money has arrived. */
export function PaymentScreen({ payment, onChange, onNewStory }: PaymentScreenProps) {
  const { story, status } = payment;
  // A submitted payer number is what separates waiting from paying. It hides the footer and the
  // cancel buttons, locks the field and speeds up polling.
  const isWaiting = status === 'pending' && Boolean(payment.payer);

  const router = useRouter();
  const leave = useLeave();
  const whenInFront = useWhenInFront();
  // As an effect event, this reads the current story and router without being a dependency of the
  // effect below, which therefore reruns only when the status changes. `replace` takes the payment
  // screen out of the history, so going back from the story doesn't return to it.
  const openStory = useEffectEvent(() =>
    whenInFront(() => router.replace({ pathname: '/stories', params: { id: String(story) } })),
  );
  // Also runs on mount, so a payment that is already paid when the screen opens leads to its story
  // at once.
  useEffect(() => {
    if (status === 'paid') openStory();
  }, [status]);

  // Polls every 5 seconds once a number was submitted, and every 15 seconds before that, since the
  // status can change without this screen. Polling ends when the status is no longer pending.
  usePoll(
    async (poll) => {
      // The request may outlast its poll, so `poll.current` is read after the await and a late
      // reply is dropped instead of overwriting newer state.
      const reply = readStoryPaymentReply(await Api.storyPayment(story));
      if (poll.current) onChange(reply.payment);
    },
    { everyMs: isWaiting ? 5000 : 15_000, active: status === 'pending', atOnce: false },
  );

  const { run, busyWith } = useAction({ alerts: true });
  // Declining the question ends this before anything is deleted. If the deletion fails, the
  // rejection skips `leave` and goes to `run`, so the user stays on the screen with the request.
  async function cancel(): Promise<void> {
    const options = { action: 'إلغاء الطلب', cancel: 'رجوع', danger: true };
    if (!(await confirm('إلغاء طلب الإعلان المميز؟', '', options))) return;
    await Api.deleteStory(story);
    leave();
  }

  const phone = useSession((session) => session.user?.phone);
  // `||` lets an empty payer number fall back to the account's phone as well. The initial value
  // counts on the first render only, so replies from polling don't overwrite what the user is
  // typing. A phone that starts with +20 or 20 starts with 0 here.
  const [payerNumber, setPayerNumber] = useState(payment.payer || nationalNumber(phone));
  // The field accepts Arabic digits too, so they are converted here and not while typing. If the
  // reply is still pending but now has a payer, `isWaiting` turns true and the screen switches to
  // waiting.
  async function submit(): Promise<void> {
    // The server compares the number with the receipt of the transfer, which has Latin digits.
    const reply = await Api.storyPayer(story, asciiDigits(payerNumber));
    onChange(readStoryPaymentReply(reply).payment);
  }

  // A paid payment keeps the steps on screen until the story has opened. Without that case, the
  // timeout message would appear in between.
  const isCurrent = status === 'pending' || status === 'paid';
  return (
    <Screen
      title="ادفع لتفعيل إعلانك المميز"
      footer={
        isCurrent && !isWaiting ? (
          <Button
            title="حوّلت المبلغ"
            busy={busyWith('payer')}
            disabled={!isCompleteNumber(payerNumber)}
            onPress={() => void run('payer', submit)}
          />
        ) : null
      }
    >
      {isCurrent ? (
        <Box style={styles.steps}>
          <Transfer payment={payment} />
          <Payer
            payment={payment}
            waiting={isWaiting}
            payerNumber={payerNumber}
            onType={setPayerNumber}
          />
          {isWaiting ? null : (
            <Box style={styles.buttons}>
              <Box style={styles.grow}>
                <Button
                  outline
                  title="إلغاء الطلب"
                  busy={busyWith('cancel')}
                  onPress={() => void run('cancel', cancel)}
                />
              </Box>
              <Box style={styles.grow}>
                <Button outline title="إعلان مميز آخر" onPress={onNewStory} />
              </Box>
            </Box>
          )}
        </Box>
      ) : (
        <Empty
          glyph={Hourglass}
          title="انتهت مهلة هذا الطلب"
          message="لم يصلنا تأكيد التحويل في الوقت المحدد. إن كنت حوّلت المبلغ فتواصل مع الدعم، أو أنشئ طلبًا جديدًا."
          action={<Button title="إعلان مميز جديد" onPress={onNewStory} />}
        />
      )}
    </Screen>
  );
}

/**
 * The first step: the exact amount and the wallet to send it to. In the dialer link, `#` is
 * written as %23, because a plain one would start a URL fragment. A failure to open the link is
 * ignored, as the code can also be read from the button. `replace` passes the matched code to
 * `ltr`, and leaves a translation without that code unchanged.
 */
function Transfer({ payment: { days, amount, wallet } }: Pick<PaymentScreenProps, 'payment'>) {
  return (
    <>
      <Box style={styles.amount}>
        <Text userContent color="#fff">
          {`${translate('المبلغ المطلوب لمدة')} ${countedAfterPreposition(days, 'يوم')}`}
        </Text>
        <Text userContent weight="black" size={32} color="#fff">
          {poundsText(amount)}
        </Text>
      </Box>
      <Text accessibilityRole="header" weight="bold">
        1. حوّل المبلغ بالضبط من فودافون كاش (أو أي محفظة موبايل) إلى الرقم:
      </Text>
      <Box style={styles.wallet}>
        <Text userContent selectable leftToRight weight="black" size={24} style={styles.number}>
          {wallet}
        </Text>
        <Text size={12} color={colors.ink2}>
          اضغط مطولًا للنسخ
        </Text>
      </Box>
      <Tap
        onPress={() => void links.open('tel:*9%23').catch(() => undefined)}
        style={styles.dialer}
      >
        <Icon of={Phone} size={19} color="#fff" />
        <Text userContent weight="bold" color="#fff">
          {translate('افتح قائمة فودافون كاش (*9#)').replace('*9#', ltr)}
        </Text>
      </Tap>
      <Text size={13} color={colors.ink2}>
        أو من تطبيق «أنا فودافون» ← فودافون كاش ← تحويل أموال.
      </Text>
    </>
  );
}

/**
 * `payerNumber` is held by `PaymentScreen`, because the footer button checks it and `submit` sends
 * it.
 */
interface PayerProps {
  payment: StoryPayment;
  waiting: boolean;
  payerNumber: string;
  onType: (number: string) => void;
}

/**
 * The second step: the number that the money came from. Each edit passes through `cleanNumber`
 * before it reaches the parent, so the controlled field never shows other characters or more than
 * 14. Focus hands the field to `keepVisible`, and blur hands over null to release it. While
 * waiting, the text names `payment.payer`, the number the server holds, and not the local state.
 */
function Payer({ payment, waiting, payerNumber, onType }: PayerProps) {
  const input = useRef<TextInput>(null);
  const keepVisible = use(KeepVisibleContext);
  return (
    <>
      <Text accessibilityRole="header" weight="bold">
        2. اكتب الرقم الذي حوّلت منه لنطابق رسالة الاستلام:
      </Text>
      <Input
        ref={input}
        value={payerNumber}
        onFocus={() => keepVisible(input.current)}
        onBlur={() => keepVisible(null)}
        onChangeText={(text) => onType(cleanNumber(text))}
        editable={!waiting}
        keyboardType="phone-pad"
        placeholder="01xxxxxxxxx"
        placeholderTextColor={colors.ink3}
        accessibilityLabel={translate('رقم المحفظة الذي حوّلت منه')}
        style={[ui.field, styles.payer, waiting && styles.settled]}
      />
      {waiting ? (
        <Box accessibilityLiveRegion="polite" style={styles.waiting}>
          <Icon of={Clock} size={19} color={colors.ok} />
          <Text userContent color={colors.ok} style={styles.grow}>
            {`${translate('ننتظر رسالة تأكيد الاستلام من الرقم')} ${ltr(payment.payer ?? '')}. ${translate(
              'يظهر إعلانك تلقائيًا خلال دقائق، ويمكنك الخروج من هذه الشاشة.',
            )}`}
          </Text>
        </Box>
      ) : null}
      {payment.reference ? (
        <Text userContent size={13} color={colors.ink2}>
          {`${translate('رمز طلبك')}: ${ltr(payment.reference)} — ${translate('اذكره للدعم إن تأخر التأكيد.')}`}
        </Text>
      ) : null}
    </>
  );
}

/**
 * `as const` keeps values such as 'row' as literal types, which style props require. The number
 * field is set to left-to-right, because phone numbers read that way in Arabic text too.
 */
const styles = {
  // A small gap: small phones have to show the number's field together with the button.
  steps: { gap: 10 },
  buttons: { flexDirection: 'row', gap: 10 },
  grow: { flex: 1 },
  amount: { alignItems: 'center', padding: 10, borderRadius: 18, backgroundColor: colors.primary },
  wallet: {
    alignItems: 'center',
    padding: 10,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: colors.accent,
    borderRadius: 16,
  },
  number: { letterSpacing: 2 },
  dialer: {
    minHeight: 50,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 14,
    backgroundColor: '#C62430',
  },
  payer: { fontSize: 18, textAlign: 'left', writingDirection: 'ltr' },
  settled: { color: colors.ink2, backgroundColor: colors.g1 },
  waiting: {
    flexDirection: 'row',
    gap: 8,
    padding: 12,
    borderRadius: 12,
    backgroundColor: colors.okSoft,
  },
} as const;
