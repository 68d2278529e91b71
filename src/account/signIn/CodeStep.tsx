/*
 * Asks for the code from the SMS and, for a reset, for the new password as well, then passes them
 * to `finish`. The code is typed, or arrives through the promise `sentCode.sms`; for a
 * registration, a code that arrives that way is also submitted. The parent owns `sentCode`: a new
 * code or a new waiting time goes up through `onSent` and comes back as a prop, which restarts the
 * SMS listener or the countdown.
 */
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import { useEffect, useEffectEvent, useState } from 'react';

import { Button } from '@/kit/controls/Button';
import { Feedback } from '@/kit/data/states';
import { useNow } from '@/kit/data/useNow';
import { FormFields } from '@/kit/forms/FormFields';
import type { FormRecord } from '@/kit/forms/formModel';
import { useForm } from '@/kit/forms/useForm';
import { Screen } from '@/kit/frames/Screen';
import { Icon } from '@/kit/look/Icon';
import { Box, Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { ltr } from '@/lib/ltr';
import { onBack } from '@/platform/backButton';

import { hasStatus, withWaitingTime } from './failures';
import { codeFields } from './fields';
import { Greeting } from './Greeting';
import { UNSURE } from './lastCode';
import { sendAnother, type SentCode } from './sendCode';

/**
 * For a registration, `password` and `confirm` are hidden fields, so `code` is the entry that
 * counts.
 */
export type Proof = FormRecord<ReturnType<typeof codeFields>>;

interface CodeStepProps {
  sentCode: SentCode;
  /** Called when another code was sent, or when the waiting time for it has changed. */
  onSent: (sent: SentCode) => void;
  finish: (proof: Proof) => Promise<void>;
  /** Returns to the form, to correct the number. */
  onEdit: () => void;
}

/** Asks for the code that was sent to the phone number. */
export function CodeStep({ sentCode, onSent, finish, onEdit }: CodeStepProps) {
  const resets = sentCode.purpose === 'reset';
  const form = useForm(codeFields(resets));
  const submit = () => void form.submit(finish);

  // Set together with the form's entry, so the effect below runs after a render in which the form
  // already holds the code.
  const [smsCode, setSmsCode] = useState('');
  useSmsCode(sentCode.sms, (code) => {
    form.set('code', code);
    setSmsCode(code);
  });
  // The form has the code only after the next render. For a reset, people still have to type a password.
  const submitSmsCode = useEffectEvent(() => {
    if (!resets) submit();
  });
  // The empty initial value submits nothing, and reading the same code twice doesn't submit it
  // again, because the state doesn't change.
  useEffect(() => {
    if (smsCode) submitSmsCode();
  }, [smsCode]);

  // An effect event sees the current `form.busy` and `onEdit`, although the listener below is
  // registered just once. While a request is running, going back is ignored.
  const editNumber = useEffectEvent(() => {
    if (!form.busy) onEdit();
  });
  useEffect(
    () =>
      onBack(() => {
        editNumber();
        // Also returned if the form was busy, so `onBack` gets the same answer whether or not the
        // form was opened.
        return true;
      }),
    [],
  );

  async function resend() {
    try {
      onSent(await sendAnother(sentCode.purpose, sentCode.phone));
      // Emptied after the new code was sent. If sending fails, what people typed stays.
      form.set('code', '');
    } catch (failure) {
      const waitSeconds = hasStatus(failure, 429) && failure.retryAfter;
      // With `retryAfter` 45, the button can be pressed again 45,000 ms from now. The copy keeps
      // the same `sms` promise, so the listener for the earlier code goes on.
      if (waitSeconds) onSent({ ...sentCode, resendAt: Date.now() + waitSeconds * 1000 });
      // Thrown on, so that `withWaitingTime` around this call can word the message.
      throw failure;
    }
  }

  return (
    <Locked while={form.busy}>
      <Screen title="تفعيل الحساب" onBack={onEdit}>
        <Greeting
          headline={resets ? 'اختر كلمة مرور جديدة' : 'تأكيد رقم هاتفك'}
          note={
            sentCode.unsure
              ? UNSURE
              : sentCode.note || 'أرسلنا رمزًا من 6 أرقام إلى رقمك. الرمز صالح لمدة 5 دقائق.'
          }
        />
        <Box style={[ui.row, styles.number]}>
          <Icon of={ShieldCheck} size={22} color={colors.ok} />
          <Text userContent weight="bold" size={17}>
            {ltr(sentCode.phone)}
          </Text>
        </Box>
        <FormFields form={form} onEnter={submit} />
        <Button
          title={resets ? 'حفظ كلمة المرور والدخول' : 'تأكيد وإنشاء الحساب'}
          busy={form.busy}
          onPress={submit}
        />
        <Resend
          availableAt={sentCode.resendAt}
          onPress={() => void form.run(() => withWaitingTime(resend()))}
        />
        <Button title="تعديل رقم الهاتف" outline onPress={onEdit} />
        <Feedback error={form.error} />
      </Screen>
    </Locked>
  );
}

/** Calls `onCode` when the phone has read the code from the SMS, unless the page was left before. */
function useSmsCode(sms: SentCode['sms'], onCode: (code: string) => void): void {
  // Lets the effect depend on `sms` alone: a new `onCode` on each render doesn't start another
  // listener.
  const report = useEffectEvent(onCode);
  useEffect(() => {
    let isShown = true;
    void sms.then((code) => {
      if (isShown && code) report(code);
    });
    // A promise can't be cancelled, so this flag drops a code that arrives after leaving the page
    // or after `sms` was replaced.
    return () => {
      isShown = false;
    };
  }, [sms]);
}

/** Requests another code. Shows the seconds until that is possible. */
function Resend({ availableAt, onPress }: { availableAt: number; onPress: () => void }) {
  // Rounded up, so the button isn't enabled early: 1,500 ms left shows 2 seconds. A time in the
  // past gives 0, which enables it.
  const seconds = Math.max(0, Math.ceil((availableAt - useNow(1000)) / 1000));
  return (
    <Button
      title={seconds ? `إعادة الإرسال بعد ${seconds} ث` : 'إعادة إرسال الرمز'}
      outline
      disabled={seconds > 0}
      onPress={onPress}
    />
  );
}

const styles = {
  number: { justifyContent: 'center' },
} as const;
