/*
 * Recovers an account in two steps on one page, with `codeSent` telling which one is shown. The
 * first press of the button requests a code for the address; the next one sends the code with the
 * new password and signs in with the token from the reply. Both presses go through `proceed`.
 * `startAgain` leads back to the first step.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { Comms } from '@/core/accountApi';
import { useSession } from '@/core/SessionProvider';
import { readPasswordReset } from '@/core/wire/signIn';
import { Button } from '@/kit/controls/Button';
import { Feedback } from '@/kit/data/states';
import { FormFields } from '@/kit/forms/FormFields';
import type { FormRecord } from '@/kit/forms/formModel';
import { useForm } from '@/kit/forms/useForm';
import { Screen } from '@/kit/frames/Screen';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { openSignInIfNeeded } from './failures';
import { recoveryFields } from './fields';

/** Sets a new password with a code that is sent to a verified e-mail address. */
export function EmailRecoveryScreen() {
  const router = useRouter();
  const signInWith = useSession((session) => session.signInWith);
  const [codeSent, setCodeSent] = useState(false);
  const form = useForm(recoveryFields(codeSent));

  async function proceed(record: RecoveryRecord) {
    // If the reset ends with status 428, the sign-in form replaces this page, so going back
    // doesn't return to a form whose work is done.
    if (codeSent) return openSignInIfNeeded(enter(record), () => router.replace('/auth'));
    await Comms.emailResetCode(record.email);
    // Comes after the request, so a failure leaves the address editable and the code's fields
    // hidden.
    setCodeSent(true);
  }

  async function enter(record: RecoveryRecord) {
    const { token } = readPasswordReset(await Comms.emailReset(record));
    if (token) await signInWith(token);
  }

  // Sends nothing itself: it unlocks the address and brings back the first step, where the next
  // press requests another code. The caller keeps the other entries and empties the old code.
  function startAgain(entries: object) {
    void form.run(() => {
      setCodeSent(false);
      form.reset(entries);
    });
  }

  return (
    <Screen title="الاستعادة بالبريد">
      <Text size={15} color={colors.ink2}>
        {codeSent
          ? 'إن كان البريد موثّقًا في حساب على تافريو فقد أرسلنا إليه رمزًا من 6 أرقام. اكتبه مع كلمة مرور جديدة.'
          : 'اكتب البريد الذي وثّقته في حسابك. سنرسل إليه رمز استعادة.'}
      </Text>
      <FormFields form={form} />
      {codeSent ? (
        <Text size={13} color={colors.ink2}>
          ستُنهى جلسات الدخول الأخرى على كل الأجهزة.
        </Text>
      ) : null}
      <Button
        title={codeSent ? 'تعيين كلمة المرور والدخول' : 'إرسال الرمز'}
        busy={form.busy}
        onPress={() => void form.submit(proceed)}
      />
      {codeSent ? (
        <Button
          title="لم يصلني الرمز — أعد الإرسال"
          outline
          disabled={form.busy}
          onPress={() => startAgain({ ...form.entries, code: '' })}
        />
      ) : null}
      <Feedback error={form.error} />
    </Screen>
  );
}

/**
 * Covers both steps, since `recoveryFields` lists the same keys before and after the code is sent.
 */
type RecoveryRecord = FormRecord<ReturnType<typeof recoveryFields>>;
