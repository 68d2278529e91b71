/*
 * Signs a user in with phone number and password. The typed number is completed with the country
 * from the preferences and checked before anything is sent. Each problem is thrown as an error,
 * whether found here or by login, so run can catch it and Feedback shows it above the button.
 */
import { useState } from 'react';

import { useSession } from '@/core/SessionProvider';
import { Button } from '@/kit/Button';
import { Field, PasswordField } from '@/kit/Field';
import { Screen } from '@/kit/Screen';
import { Feedback } from '@/kit/states';
import { useAction } from '@/kit/useAction';
import { countries, countryPhone, validPhone } from '@/locale/phones';
import { usePreferences } from '@/locale/preferences';

export function AuthScreen() {
  const login = useSession((session) => session.login);
  const country = usePreferences((preferences) => preferences.phoneCountry);
  const [phone, setPhone] = useState('');
  const [password, setPassword] = useState('');
  const { run, busy, error } = useAction();

  async function signIn() {
    // login gets this converted number, not the typed text, so the check below applies to exactly
    // what is sent.
    const number = countryPhone(phone, country);
    if (!validPhone(number)) throw new Error('اكتب رقم هاتف صحيحًا.');
    // Only an empty password is stopped here; whether it is the right one is left to login.
    if (!password) throw new Error('اكتب كلمة المرور.');
    await login(number, password);
  }

  const dial = countries.find(({ id }) => id === country)?.dial;
  return (
    <Screen title="تسجيل الدخول">
      <Field
        label="رقم الهاتف"
        placeholder={`+${dial}…`}
        keyboardType="phone-pad"
        autoComplete="tel"
        value={phone}
        onChangeText={setPhone}
      />
      <PasswordField autoComplete="current-password" value={password} onChangeText={setPassword} />
      <Feedback error={error} />
      <Button title="تسجيل الدخول" busy={busy} onPress={() => void run(signIn)} />
    </Screen>
  );
}
