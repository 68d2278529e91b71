/*
 * Finishes a provider sign-in once its link has reopened the app. The route's state and code go to
 * exchangeCode, and the resulting Arrival either leaves this screen, with a token or a finished
 * link, or is kept in state, from which NextStep picks what to show. The forms for the second
 * factor and for a new account send the same attempt and code again with more data, and both end
 * in the same enter function.
 */
import { useRouter } from 'expo-router';
import UserRoundX from 'lucide-react-native/icons/user-round-x';
import { useEffect, useEffectEvent, useState } from 'react';

import { Comms } from '@/core/accountApi';
import { useSession } from '@/core/SessionProvider';
import { readToken } from '@/core/wire/signIn';
import { Button } from '@/kit/controls/Button';
import { message } from '@/kit/data/errors';
import { Empty, Feedback, Loading } from '@/kit/data/states';
import { FormFields } from '@/kit/forms/FormFields';
import type { FormField } from '@/kit/forms/formModel';
import { useForm } from '@/kit/forms/useForm';
import { Screen } from '@/kit/frames/Screen';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { latest } from '@/lib/latest';

import { clearSocial } from './attempt';
import { exchangeCode, type Arrival } from './exchange';
import { SocialSignupForm, type EnterProps } from './SocialSignupForm';

/** The page where accounts of other providers are linked. */
const LINKED_ACCOUNTS = '/account-security';

/** The page that opens when people return from a sign-in provider, such as Google. */
export function AuthCallbackScreen() {
  const router = useRouter();
  const { state, code = '' } = useRouteParams('state', 'code');
  const signInWith = useSession((session) => session.signInWith);
  const signedIn = useSession((session) => session.user !== null);
  const [arrival, setArrival] = useState<Arrival>({ step: 'checking' });

  async function enter(token: string) {
    // Runs before signInWith, so a token that is then rejected has still ended the attempt, and
    // people start again at the provider.
    await clearSocial();
    await signInWith(token);
  }

  // An effect event sees the latest router and session functions without restarting the effect. A
  // token or a finished link is acted on even if its run was replaced, because the exchange has
  // already succeeded; other results of an old run are dropped, so that they can't overwrite newer
  // ones.
  const handleArrival = useEffectEvent(async (next: Arrival, isCurrent: boolean) => {
    if (next.step === 'entered') {
      await enter(next.token);
    } else if (next.step === 'linked') {
      await clearSocial();
      router.replace(LINKED_ACCOUNTS);
    } else if (isCurrent) {
      setArrival(next);
    }
  });

  const [runs] = useState(latest);
  useEffect(() => {
    const run = runs.next();
    // The catch follows the then, so it also covers a signInWith that rejects inside
    // handleArrival. Failed exchanges already arrive as a refused step.
    exchangeCode(state, code, run)
      .then((next) => handleArrival(next, run.current))
      .catch((failure: unknown) => setArrival({ step: 'refused', error: message(failure) }));
    // exchangeCode checks run.current before each of its up to five tries, so stopping the run
    // keeps it from asking on for an old link.
    return runs.stop;
  }, [state, code, runs]);

  return (
    <Screen
      title="الدخول إلى تافريو"
      onBack={() => router.replace(signedIn ? LINKED_ACCOUNTS : '/welcome')}
    >
      <NextStep arrival={arrival} code={code} enter={enter} signedIn={signedIn} />
    </Screen>
  );
}

interface NextStepProps extends Omit<EnterProps, 'attempt'> {
  arrival: Arrival;
  signedIn: boolean;
}

function NextStep({ arrival, code, enter, signedIn }: NextStepProps) {
  if (arrival.step === 'refused') return <Refusal error={arrival.error} signedIn={signedIn} />;
  if (arrival.step === 'guarded') {
    return <SecondFactor attempt={arrival.attempt} code={code} enter={enter} />;
  }
  if (arrival.step === 'new') return <SocialSignupForm {...arrival} code={code} enter={enter} />;
  // Only "checking" gets here: "entered" and "linked" are never put in state, so the spinner also
  // stays while enter is signing in.
  return (
    <Box style={styles.waiting}>
      <Loading />
      <Text color={colors.ink2}>نتحقق من حسابك…</Text>
    </Box>
  );
}

/**
 * A refused arrival doesn't carry the attempt's mode, so being signed in decides whether the texts
 * speak of linking or of signing in.
 */
function Refusal({ error, signedIn }: { error: string; signedIn: boolean }) {
  const router = useRouter();
  return (
    <Empty
      glyph={UserRoundX}
      title={signedIn ? 'لم يكتمل الربط' : 'لم يكتمل الدخول'}
      message={error}
      action={
        signedIn ? (
          <Button title="العودة للحساب والأمان" onPress={() => router.replace(LINKED_ACCOUNTS)} />
        ) : (
          <Button title="العودة لتسجيل الدخول" onPress={() => router.replace('/auth')} />
        )
      }
    />
  );
}

const FACTOR = [
  {
    key: 'totp',
    label: 'الرمز',
    kind: 'factor',
    maxLength: 20,
    keyboard: { autoFocus: true },
    required: 'اكتب الرمز من تطبيق المصادقة أو رمزًا احتياطيًا.',
  },
] as const satisfies readonly FormField[];

function SecondFactor({ attempt, code, enter }: EnterProps) {
  const form = useForm(FACTOR);
  // Repeats the exchange that ended with status 428, now with the second factor. The whole chain
  // is returned, so submit can wait for enter too and not only for the reply.
  const prove = ({ totp }: { totp: string }) =>
    Comms.socialExchange(attempt.state, attempt.key, code, totp)
      .then(readToken)
      .then(({ token }) => enter(token));
  return (
    <>
      <Text accessibilityRole="header" size={22} weight="bold">
        رمز المصادقة الثنائية
      </Text>
      <Text color={colors.ink2}>
        حسابك محمي بالمصادقة الثنائية. اكتب الرمز من تطبيق المصادقة أو رمزًا احتياطيًا.
      </Text>
      <FormFields form={form} />
      <Button title="تأكيد والدخول" busy={form.busy} onPress={() => void form.submit(prove)} />
      <Feedback error={form.error} />
    </>
  );
}

const styles = { waiting: { alignItems: 'center', paddingTop: 60 } } as const;
