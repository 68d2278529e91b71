/*
 * Plays through registration, sign-in and password reset on the real screen against a simulated
 * marketplace. Most registration tests start from askForCode, which fills in the form and stops
 * once the code is requested; each test then takes its own turn, with an SMS, a lost reply, a
 * correction or a refusal. Faults are switched on with misbehave and off again before the step
 * that should succeed. Assertions look at requests sent, texts shown and the session.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { readSms } from '@/platform/smsReader';
import { alerts } from '@/testing/device';
import { press, showScreen, wait, write, type Visit } from '@/testing/showScreen';

import { DEMO_ACCOUNTS } from '../../../server/marketplace';
import { AuthScreen } from './AuthScreen';

// Without a test's own setting the reader finds no message, so the code has to be typed.
jest.mock('@/platform/smsReader', () => ({ readSms: jest.fn(async () => null) }));

const SEND = 'متابعة وإرسال رمز التحقق';

/** Fills in the registration and requests a code. `smsArrives` simulates the arrival of the SMS. */
async function askForCode(visit: Visit = {}, phone = '010 5555 3333') {
  // A placeholder until the next line. The function given to a Promise runs at once, so arrive is
  // the real resolve before the screen is shown.
  let arrive = (_text: string) => {};
  // readSms now returns this one promise, which stays pending until smsArrives resolves it. Tests
  // that never call smsArrives thus behave like a phone on which no message comes in.
  jest.mocked(readSms).mockReturnValue(new Promise((resolve) => (arrive = resolve)));
  const app = await showScreen(<AuthScreen />, { ...visit, params: { flow: 'register' } });
  await press('أفراد');
  write('الاسم بالكامل', 'هبة');
  write('رقم الهاتف', phone);
  write('كلمة المرور', 'rose-corner');
  write('تأكيد كلمة المرور', 'rose-corner');
  await press('أوافق على الشروط وسياسة البيانات');
  await press(SEND);
  return {
    ...app,
    async smsArrives() {
      // The message contains two numbers, the code in Arabic digits and a phone number. The test
      // below expects "123456", so the right one must be picked and converted.
      await act(async () => arrive('رمز تافريو: ١٢٣٤٥٦ من 01055553333'));
      await wait();
    },
  };
}

test('a code that the phone reads from the SMS completes the registration', async () => {
  const { sent, smsArrives } = await askForCode();
  await smsArrives();
  // Nobody pressed the button to confirm: the request follows from the SMS alone. The phone number
  // was typed with spaces and is sent without them.
  expect(sent('POST /api/m/auth/register')).toEqual([
    expect.objectContaining({ phone: '01055553333', otp: '123456', accountType: 'individual' }),
  ]);
});

test('a local number is read for the chosen market, even if the phone country is another one', async () => {
  // The two settings contradict each other on purpose. "055 123 4567" must lose its leading 0 and
  // get the prefix of the market SA, which gives +966551234567. EG must have no influence.
  const preferences = { phoneCountry: 'EG', market: 'SA' } as const;
  const { sent } = await askForCode({ preferences }, '055 123 4567');
  expect(sent('POST /api/m/auth/otp')).toEqual([
    expect.objectContaining({ phone: '+966551234567' }),
  ]);
});

test('a code from the SMS is ignored while the number is corrected, and a valid code is not requested again', async () => {
  const { sent, smsArrives } = await askForCode();
  await press('تعديل رقم الهاتف');
  await smsArrives();
  // The code arrived while the form was open for correction, so it must not register a number that
  // the user may be about to change.
  expect(sent('POST /api/m/auth/register')).toEqual([]);
  await press(SEND);
  expect(screen.getByText('تأكيد رقم هاتفك')).toBeTruthy();
  // The second press leads back to the entry of the code, yet the count is still 1, because the
  // first code remains valid for the unchanged number.
  expect(sent('POST /api/m/auth/otp')).toHaveLength(1);
});

test('after lost replies the code can still be entered, and the created account opens', async () => {
  const { marketplace, code, session } = await askForCode({
    // Set up before the screen is shown, so that the very first request for a code is affected.
    prepare: (market) => void market.misbehave({ path: '/api/m/auth/otp', how: 'lost' }),
  });
  await wait(20_000);
  marketplace.behave();
  await press(SEND);
  expect(screen.getByText('تأكيد رقم هاتفك')).toBeTruthy();
  // The screen can't know whether the lost request led to an SMS, so the text says "if a code has
  // reached you".
  expect(screen.getByText(/^إن وصلك رمز/)).toBeTruthy();

  marketplace.misbehave({ path: '/api/m/auth/register', how: 'lost' });
  write('رمز التحقق', code());
  await press('تأكيد وإنشاء الحساب');
  await wait(20_000);
  // The reply to the registration was lost, so the app has no user yet. Pressing the same button
  // again, with the code still in its field, has to open the account.
  expect(session.getState().user).toBeNull();
  marketplace.behave();
  await press('تأكيد وإنشاء الحساب');
  expect(session.getState().user).toMatchObject({ name: 'هبة' });
});

test('the account can still be changed to a business after the code was sent', async () => {
  const { code, session } = await askForCode();
  await press('تعديل رقم الهاتف');
  await press('شركات');
  write('اسم الشركة أو النشاط', 'ورد هبة');
  await press(SEND);
  write('رمز التحقق', code());
  await press('تأكيد وإنشاء الحساب');
  expect(session.getState().user).toMatchObject({ name: 'هبة', business_name: 'ورد هبة' });
});

test('if a new code is refused after the last one has expired, the page says how long to wait', async () => {
  const { marketplace } = await askForCode();
  await press('تعديل رقم الهاتف');
  // Five minutes let the first code expire. Before that, the press would just return to the entry
  // of the code, as in the test above, and the refusal would never be met.
  await wait(5 * 60_000);
  marketplace.misbehave({ path: '/api/m/auth/otp', how: { status: 429, retryAfter: 30 } });
  await press(SEND);
  expect(screen.getByText('محاولات كثيرة. حاول مجددًا بعد 30 ثانية.')).toBeTruthy();
});

test('sign-in asks for a two-factor code if needed, and shows the waiting time after too many tries', async () => {
  const { marketplace, sent } = await showScreen(<AuthScreen />);
  const path = '/api/m/auth/login';
  // Status 428 stands for a missing two-factor code here and makes the screen offer the field for
  // it. The returned function removes this fault again.
  const heal = marketplace.misbehave({ path, how: { status: 428, error: 'اكتب الرمز.' } });
  write('رقم الهاتف', DEMO_ACCOUNTS.buyer.phone);
  write('كلمة المرور', 'x');
  await press('تسجيل الدخول');
  expect(screen.getByText('اكتب الرمز.')).toBeTruthy();
  // Called before another fault is set for the same path, so that the next attempt meets the 429
  // alone.
  heal();

  write('رمز المصادقة الثنائية أو رمز احتياطي', '123456');
  marketplace.misbehave({ path, how: { status: 429, retryAfter: 90 } });
  // The keyboard's own button sends a complete form, too.
  fireEvent(screen.getByLabelText('رمز المصادقة الثنائية أو رمز احتياطي'), 'submitEditing');
  await wait();
  expect(screen.getByText('محاولات كثيرة. حاول مجددًا بعد 90 ثانية.')).toBeTruthy();
  // Looks at the last request, since the first one was sent without a code. The password must be
  // included again without being retyped.
  expect(sent(`POST ${path}`).at(-1)).toMatchObject({ password: 'x', totp: '123456' });
});

test.each([
  { flow: 'login', shown: [] },
  { flow: 'reset', shown: [{ text: 'محاولات كثيرة. حاول مجددًا بعد 30 ثانية.' }] },
])(
  'after leaving the page, a refusal of “$flow” opens $shown.length alerts',
  async ({ flow, shown }) => {
    const { marketplace } = await showScreen(<AuthScreen />, { params: { flow } });
    write('رقم الهاتف', DEMO_ACCOUNTS.buyer.phone);
    if (flow === 'login') write('كلمة المرور', 'x');
    // The pattern matches the paths of both flows, so one fault serves the sign-in as well as the
    // request for a reset code.
    marketplace.misbehave({ path: /login|otp/, how: { status: 429, retryAfter: 30 } });
    // Taken out before it is replaced below. Otherwise the new function would call itself without
    // end.
    const { fetch } = marketplace;
    marketplace.fetch = async (request) => {
      await new Promise((arrive) => setTimeout(arrive, 5000));
      return fetch(request);
    };
    await press(flow === 'login' ? 'تسجيل الدخول' : 'إرسال رمز التحقق');
    // The page is left while the reply is still held back for 5000 ms. The 6000 ms that follow are
    // enough for the refusal to arrive afterwards.
    act(() => router.replace('/elsewhere'));
    await wait(6000);
    // toMatchObject also compares the length of arrays, so the empty list for login proves that no
    // alert was opened.
    expect(alerts).toMatchObject(shown);
  },
);
