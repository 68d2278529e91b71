import { useRouter } from 'expo-router';
import { useState } from 'react';

import { Comms } from '@/core/accountApi';
import { useSession } from '@/core/SessionProvider';
import { readRecovered } from '@/core/wire/signIn';
import { Button } from '@/kit/controls/Button';
import { Feedback } from '@/kit/data/states';
import { FormFields } from '@/kit/forms/FormFields';
import type { FormRecord } from '@/kit/forms/formModel';
import { useForm } from '@/kit/forms/useForm';
import { Screen } from '@/kit/frames/Screen';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { orSignInAgain } from './failures';
import { recoveryFields } from './fields';

/** Sets a new password with a code that is sent to a verified e-mail address. */
export function EmailRecoveryScreen() {
  const router = useRouter();
  const signInWith = useSession((session) => session.signInWith);
  const [sent, setSent] = useState(false);
  const form = useForm(recoveryFields(sent));

  async function proceed(typed: Typed) {
    if (sent) return orSignInAgain(enter(typed), () => router.replace('/auth'));
    await Comms.emailResetCode(typed.email);
    setSent(true);
  }

  async function enter(typed: Typed) {
    const { token } = readRecovered(await Comms.emailReset(typed));
    if (token) await signInWith(token);
  }

  function startAgain(kept: object) {
    void form.run(() => {
      setSent(false);
      form.fill(kept);
    });
  }

  return (
    <Screen title="الاستعادة بالبريد">
      <Text size={15} color={colors.ink2}>
        {sent
          ? 'إن كان البريد موثّقًا في حساب على تافريو فقد أرسلنا إليه رمزًا من 6 أرقام. اكتبه مع كلمة مرور جديدة.'
          : 'اكتب البريد الذي وثّقته في حسابك. سنرسل إليه رمز استعادة.'}
      </Text>
      <FormFields form={form} />
      {sent ? (
        <Text size={13} color={colors.ink2}>
          ستُنهى جلسات الدخول الأخرى على كل الأجهزة.
        </Text>
      ) : null}
      <Button
        title={sent ? 'تعيين كلمة المرور والدخول' : 'إرسال الرمز'}
        busy={form.busy}
        onPress={() => void form.submit(proceed)}
      />
      {sent ? (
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

type Typed = FormRecord<ReturnType<typeof recoveryFields>>;
