/*
 * Completes a provider sign-in that has no account yet. One form serves two stages: name, phone
 * and terms, and then, if the settings require it, the code from the SMS. The asksCode state
 * decides which fields show and what submitting does. Only the final submit calls socialComplete,
 * whose token goes to enter.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { Comms } from '@/core/accountApi';
import { readToken, SOCIAL_LABEL, type AuthConfig, type SocialSignup } from '@/core/wire/signIn';
import { Button } from '@/kit/controls/Button';
import { Feedback } from '@/kit/data/states';
import { FormFields } from '@/kit/forms/FormFields';
import type { FormField, FormRecord } from '@/kit/forms/formModel';
import { useForm } from '@/kit/forms/useForm';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ltr } from '@/lib/ltr';
import { ownNumberHint, typedPhone } from '@/locale/phones';
import { usePreferences } from '@/locale/preferences';

import { CODE, TERMS } from '../signIn/fields';
import { UNSURE } from '../signIn/lastCode';
import { canReuseCode, sendCode, type SentCode } from '../signIn/sendCode';
import { TextLink } from '../signIn/TextLink';
import type { SocialSignInAttempt } from './attempt';

export interface EnterProps {
  /**
   * Its state and key are sent together with the provider's code, so all of them must belong to
   * the same sign-in.
   */
  attempt: SocialSignInAttempt;
  /** The provider's code. */
  code: string;
  enter: (token: string) => Promise<void>;
}

interface SocialSignupProps extends EnterProps {
  signup: SocialSignup;
  /**
   * Null if the settings couldn't be loaded. The form then skips the SMS stage and sends the
   * account without a code.
   */
  config: AuthConfig | null;
}

/** Creates the account. Asks for a phone number, which the provider doesn't tell. */
export function SocialSignupForm({ attempt, signup, config, code, enter }: SocialSignupProps) {
  const router = useRouter();
  const preferences = usePreferences();
  const [sentCode, setSentCode] = useState<SentCode | null>(null);
  const [asksCode, setAsksCode] = useState(false);
  // Going back to edit the phone number keeps sentCode but passes null here, so the code field's
  // condition is false and it isn't part of the first stage.
  const form = useForm(fieldsOf(preferences.phoneCountry, asksCode ? sentCode : null), {
    name: signup.name,
  });
  const sendsCode = config?.otpRequired === true && !asksCode;

  async function proceed(record: FormRecord<ReturnType<typeof fieldsOf>>) {
    // A number that can't be read is sent as typed, so that the server says what is wrong.
    const phone = typedPhone(record.phone, preferences) || record.phone;
    if (sendsCode) {
      // Going back and continuing with the same number before resendAt keeps the first code and
      // sends no SMS. A changed number, or a later time, requests a new one.
      if (!canReuseCode(sentCode, 'register', phone)) {
        setSentCode(await sendCode('register', phone));
      }
      // Reached only once sendCode has resolved or an earlier code is reused; if sending fails,
      // the first stage stays open.
      setAsksCode(true);
      return;
    }
    const { state, key } = attempt;
    // An empty code becomes undefined, so an account that needs no code isn't sent with an empty
    // one.
    const account = { name: record.name, phone, otp: record.code || undefined };
    const reply = readToken(await Comms.socialComplete({ state, key, code, ...account }));
    await enter(reply.token);
  }

  // A provider without a label is shown by its id.
  const providerName = SOCIAL_LABEL[signup.provider] ?? signup.provider;
  const accountName = signup.email ? `${providerName} (${ltr(signup.email)})` : providerName;
  return (
    <>
      <Text accessibilityRole="header" size={22} weight="bold">
        أكمل إنشاء حسابك
      </Text>
      <Text color={colors.ink2}>
        {`تحققنا من حسابك في ${accountName}. أضف رقم موبايلك ليتواصل معك المشترون والبائعون بأمان.`}
      </Text>
      <FormFields form={form} only={asksCode ? ['code'] : ['name', 'phone', 'terms']} />
      <Button
        title={sendsCode ? 'إرسال رمز التحقق' : 'إنشاء الحساب'}
        busy={form.busy}
        onPress={() => void form.submit(proceed)}
      />
      {asksCode ? (
        <TextLink title="تعديل رقم الهاتف" onPress={() => setAsksCode(false)} />
      ) : form.error ? (
        <TextLink title="العودة لتسجيل الدخول" onPress={() => router.replace('/auth')} />
      ) : null}
      <Feedback error={form.error} />
    </>
  );
}

/** If a code was sent, the form asks for it. */
const fieldsOf = (country: string, sentCode: SentCode | null) =>
  [
    {
      key: 'name',
      label: 'الاسم',
      maxLength: 60,
      keyboard: { autoComplete: 'name' },
    },
    { key: 'phone', label: 'رقم الموبايل', kind: 'phone', placeholder: ownNumberHint(country) },
    TERMS,
    {
      ...CODE,
      ...(sentCode?.unsure
        ? { hint: UNSURE }
        : { label: `رمز التحقق المرسل إلى ${ltr(sentCode?.phone ?? '')}` }),
      when: () => sentCode !== null,
    },
  ] as const satisfies readonly FormField[];
