/*
 * Shows one form for signing in, registering or resetting a password, and carries the entries over
 * when people switch between these flows. A submitted form goes through `proceed`: a login, or a
 * registration that needs no code, goes straight to the session, while the rest get a code first
 * and keep the form's record in `pendingRecord`. While both that record and `sentCode` are set,
 * `CodeStep` takes the form's place and hands the typed code to `finish`. `lostReply` links two
 * tries: if the reply to the first got lost, a refused second one leads to a sign-in with the
 * password.
 */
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
import { ConfigFailure, NoReset, useButtonTitle } from './ConfigState';
import { hasStatus, openSignInIfNeeded, orSignInWithPassword, withWaitingTime } from './failures';
import { entryFields, flowOf, type Flow } from './fields';
import { Greeting } from './Greeting';
import { canReuseCode, sendCode, type SentCode } from './sendCode';
import { TextLink } from './TextLink';

/**
 * One type serves the three flows, because `entryFields` returns the same list of keys for each
 * and hides fields through `when`.
 */
type SignInRecord = FormRecord<ReturnType<typeof entryFields>>;

const TEXTS = {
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
  const session = useSession((state) => state);
  const config = useResource(() => Api.authConfig().then(readAuthConfig));
  // The defaults apply until the settings have loaded. They can't start a registration without a
  // code by mistake, because the form can't be sent before `config.data` is there.
  const { otpRequired = false, resetAvailable = true } = config.data ?? {};

  // The route parameter is read for the first render alone. After that, `changeFlow` decides.
  const [flow, setFlow] = useState(() => flowOf(params.flow));
  const [asksTotp, setAsksTotp] = useState(false);
  const [sentCode, setSentCode] = useState<SentCode | null>(null);
  /** The form's entries while the code is asked for; null while the form is shown. */
  const [pendingRecord, setPendingRecord] = useState<SignInRecord | null>(null);
  // A ref, because `orSignInWithPassword` writes to it during one try and reads it in the next,
  // and nothing on the page depends on it.
  const lostReply = useRef(false);
  const form = useForm(
    entryFields(flow, preferences, asksTotp),
    {},
    // People who leave this page while signing in have given up, and need no alert about a wrong password.
    { alerts: flow === 'login' ? false : undefined },
  );

  function changeFlow(next: Flow, entries: object) {
    // Clearing `pendingRecord` also leads from the code step back to the form. `sentCode` stays,
    // so that `proceed` can still offer it to `canReuseCode`.
    void form.run(() => {
      setFlow(next);
      setPendingRecord(null);
      form.reset(entries);
    });
  }

  async function proceed(record: SignInRecord) {
    const phone = typedPhone(record.phone, preferences);
    if (flow === 'login') return signIn(phone, record);
    if (flow === 'register' && !otpRequired) {
      return enter(register(phone, record), phone, record.password);
    }
    // People who went back to the form and submit it again get no second code if `canReuseCode`
    // accepts the last one for this flow and number.
    if (!canReuseCode(sentCode, flow, phone)) {
      setSentCode(await withWaitingTime(sendCode(flow, phone)));
    }
    // Comes after the sending: if that fails, the error leaves `proceed` here and the form stays
    // on the page.
    setPendingRecord(record);
  }

  async function signIn(phone: string, { password, totp }: SignInRecord) {
    const request = session.login(phone, password, totp);
    // A side branch that just reveals the field for the two-factor code on status 428. The failure
    // isn't swallowed, since `request` itself is awaited below and still rejects.
    request.catch((failure) => {
      if (hasStatus(failure, 428)) setAsksTotp(true);
    });
    await withWaitingTime(request);
  }

  // `code` is left out if the settings ask for none. Without a chosen account type, the account is
  // an individual one.
  const register = (phone: string, record: SignInRecord, code?: string) =>
    session.register(
      record.name,
      phone,
      record.password,
      record.confirm,
      { accountType: record.accountType ?? 'individual', businessName: record.businessName },
      code,
    );

  // The order of the wrappers matters: `withWaitingTime` replaces a 429 failure with a plain
  // `Error`, so `orSignInWithPassword` has to see the original first. A 428 passes through both
  // unchanged, which `openSignInIfNeeded` relies on.
  const enter = (request: Promise<void>, phone: string, password: string) =>
    withWaitingTime(orSignInWithPassword(request, lostReply, () => session.login(phone, password)));

  /** Submits the typed code: with the form for a new account, or with the new password for a reset. */
  async function finish({ phone, purpose }: SentCode, record: SignInRecord, proof: Proof) {
    // The password in `proof` counts for a reset alone. For a registration the code step hides
    // that field, so the password comes from the form's `record`.
    const { code, password, confirm } = proof;
    const request =
      purpose === 'register'
        ? enter(register(phone, record, code), phone, record.password)
        : enter(session.resetPassword(phone, code, password, confirm), phone, password);
    // On status 428 the password is set but a two-factor code is missing. The sign-in form then
    // opens with the phone number kept, the password emptied and the field for the code shown.
    await openSignInIfNeeded(request, () => {
      setAsksTotp(true);
      changeFlow('login', { ...form.entries, password: '' });
    });
  }

  const readyTitle = {
    login: 'تسجيل الدخول',
    register: otpRequired ? 'متابعة وإرسال رمز التحقق' : 'إنشاء حساب',
    reset: 'إرسال رمز التحقق',
  }[flow];
  const buttonTitle = useButtonTitle(readyTitle, config);

  // Both are needed, as `sentCode` outlives a return to the form. This early return must stay
  // below the hooks, or their order would change between renders. The form's state lives in this
  // component, so its entries survive the code step.
  if (pendingRecord && sentCode) {
    return (
      <CodeStep
        sentCode={sentCode}
        onSent={setSentCode}
        finish={(proof) => finish(sentCode, pendingRecord, proof)}
        onEdit={() => setPendingRecord(null)}
      />
    );
  }

  const { title, headline, note } = TEXTS[flow];
  // If the settings rule out a reset, the page refers to the support team instead of showing a
  // form that can't succeed.
  const supportOnly = flow === 'reset' && !resetAvailable;
  const submit = () => void form.submit(proceed);
  // These three elements are built once and placed either in the footer or below the fields,
  // depending on `hasFooter`.
  const configFailure = <ConfigFailure of={config} />;
  const formError = <Feedback error={form.error} />;
  const submitButton = (
    <Button title={buttonTitle} busy={form.busy} disabled={!config.data} onPress={submit} />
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
  // The way to a reset empties both passwords, because a new one is typed in the code step. The
  // other links pass the entries on as they are.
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
