import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';

import { Api } from '@/core/marketApi';
import { useSession } from '@/core/SessionProvider';
import { readAuthConfig } from '@/core/wire/signIn';
import { Button } from '@/kit/controls/Button';
import { Feedback } from '@/kit/data/states';
import { useResource } from '@/kit/data/useResource';
import { FormFields } from '@/kit/forms/FormFields';
import type { Entries, FormRecord } from '@/kit/forms/formModel';
import { useForm } from '@/kit/forms/useForm';
import { Screen } from '@/kit/frames/Screen';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { Box } from '@/kit/look/primitives';
import { typedPhone } from '@/locale/phones';
import { usePreferences } from '@/locale/preferences';

import { EmailRecoveryLink } from '../social/EmailRecoveryLink';
import { SocialSignIn } from '../social/SocialSignIn';
import { CodeStep, type Proof } from './CodeStep';
import { ConfigFailure, NoReset, useReadyTitle } from './ConfigState';
import { hasStatus, orByPassword, orSignInAgain, withWaitingTime } from './failures';
import { entryFields, flowOf, type Flow } from './fields';
import { Greeting } from './Greeting';
import { canReuseCode, sendCode, type SentCode } from './sendCode';
import { TextLink } from './TextLink';

type Typed = FormRecord<ReturnType<typeof entryFields>>;

const WORDS = {
  login: {
    title: 'تسجيل الدخول',
    headline: 'أهلًا بك في تافريو',
    note: 'أدخل رقم هاتفك وكلمة المرور.',
  },
  register: {
    title: 'إنشاء حساب',
    headline: 'سوقك يبدأ من هنا',
    note: 'أدخل رقم هاتفك وكلمة المرور.',
  },
  reset: {
    title: 'استعادة الحساب',
    headline: 'ارجع لحسابك بسهولة',
    note: 'أدخل رقم هاتف حسابك لنرسل لك رمز التحقق.',
  },
} as const;

/** Sign-in by phone number, registration, and reset of a forgotten password. */
export function AuthScreen() {
  const router = useRouter();
  const params = useRouteParams('flow');
  const preferences = usePreferences();
  const session = useSession((now) => now);
  const config = useResource(() => Api.authConfig().then(readAuthConfig));
  const { otpRequired = false, resetAvailable = true } = config.data ?? {};

  const [flow, setFlow] = useState(() => flowOf(params.flow));
  const [asksCode, setAsksCode] = useState(false);
  const [sent, setSent] = useState<SentCode | null>(null);
  /** The form's entries while the code is asked for; null while the form is shown. */
  const [proving, setProving] = useState<Typed | null>(null);
  const lostReply = useRef(false);
  const form = useForm(
    entryFields(flow, preferences, asksCode),
    {},
    // People who leave this page while signing in have given up, and need no alert about a wrong password.
    { alerts: flow === 'login' ? false : undefined },
  );

  function changeFlow(next: Flow, kept: object) {
    void form.run(() => {
      setFlow(next);
      setProving(null);
      form.fill(kept);
    });
  }

  async function proceed(typed: Typed) {
    const phone = typedPhone(typed.phone, preferences);
    if (flow === 'login') return signIn(phone, typed);
    if (flow === 'register' && !otpRequired) {
      return enter(register(phone, typed), phone, typed.password);
    }
    if (!canReuseCode(sent, flow, phone)) {
      setSent(await withWaitingTime(sendCode(flow, phone)));
    }
    setProving(typed);
  }

  async function signIn(phone: string, { password, totp }: Typed) {
    const request = session.login(phone, password, totp);
    request.catch((failure) => {
      if (hasStatus(failure, 428)) setAsksCode(true);
    });
    await withWaitingTime(request);
  }

  const register = (phone: string, typed: Typed, code?: string) =>
    session.register(
      typed.name,
      phone,
      typed.password,
      typed.confirm,
      { accountType: typed.accountType ?? 'individual', businessName: typed.businessName },
      code,
    );

  const enter = (request: Promise<void>, phone: string, password: string) =>
    withWaitingTime(orByPassword(request, lostReply, () => session.login(phone, password)));

  /** Sends the code: with the form for a new account, or with the new password for a reset. */
  async function finish({ phone, purpose }: SentCode, typed: Typed, proof: Proof) {
    const { code, password, confirm } = proof;
    const request =
      purpose === 'register'
        ? enter(register(phone, typed, code), phone, typed.password)
        : enter(session.resetPassword(phone, code, password, confirm), phone, password);
    await orSignInAgain(request, () => {
      setAsksCode(true);
      changeFlow('login', { ...form.entries, password: '' });
    });
  }

  const words = {
    login: 'تسجيل الدخول',
    register: otpRequired ? 'متابعة وإرسال رمز التحقق' : 'إنشاء حساب',
    reset: 'إرسال رمز التحقق',
  }[flow];
  const action = useReadyTitle(words, config);

  if (proving && sent) {
    return (
      <CodeStep
        sentCode={sent}
        onSent={setSent}
        finish={(proof) => finish(sent, proving, proof)}
        onEdit={() => setProving(null)}
      />
    );
  }

  const { title, headline, note } = WORDS[flow];
  const supportOnly = flow === 'reset' && !resetAvailable;
  const submit = () => void form.submit(proceed);
  const configFailure = <ConfigFailure of={config} />;
  const formError = <Feedback error={form.error} />;
  const submitButton = (
    <Button title={action} busy={form.busy} disabled={!config.data} onPress={submit} />
  );
  // The registration form is long, so its button stays in sight below it.
  const hasFooter = flow === 'register';

  return (
    <Screen
      title={title}
      footer={
        hasFooter && (
          <>
            {configFailure}
            {formError}
            {submitButton}
          </>
        )
      }
      onBack={() => (router.canGoBack() ? router.back() : router.replace('/welcome'))}
    >
      <Greeting headline={headline} note={supportOnly ? '' : note} />
      {supportOnly ? (
        <NoReset />
      ) : (
        <FormFields form={form} onEnter={hasFooter || !config.data ? undefined : submit} />
      )}
      {hasFooter || supportOnly ? null : (
        <>
          {configFailure}
          {submitButton}
          {formError}
        </>
      )}
      <OtherForms flow={flow} entries={form.entries} changeFlow={changeFlow} />
      <SocialSignIn />
    </Screen>
  );
}

interface OtherFormsProps {
  flow: Flow;
  entries: Entries;
  changeFlow: (flow: Flow, entries: Entries) => void;
}

/** Links to the forms for the other ways to sign in. */
function OtherForms({ flow, entries, changeFlow }: OtherFormsProps) {
  return (
    <Box>
      {flow === 'reset' ? <EmailRecoveryLink /> : null}
      {flow === 'login' ? (
        <>
          <TextLink
            title="استعادة الحساب"
            onPress={() => changeFlow('reset', { ...entries, password: '', confirm: '' })}
          />
          <TextLink title="جديد هنا؟ إنشاء حساب" onPress={() => changeFlow('register', entries)} />
        </>
      ) : (
        <TextLink title="لديك حساب؟ تسجيل الدخول" onPress={() => changeFlow('login', entries)} />
      )}
    </Box>
  );
}
