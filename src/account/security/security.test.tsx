/*
 * Drives the security and privacy screens as a signed-in buyer, from typed text and pressed
 * buttons to the requests sent and the messages shown. Refusals come from the simulated
 * marketplace or from spies on the API objects. A spy without a mocked result still calls the real
 * method, so it merely records the arguments.
 */
import { screen } from '@testing-library/react-native';

import { Comms } from '@/core/accountApi';
import { Cl } from '@/core/listingApi';
import { links } from '@/platform/links';
import { alerts } from '@/testing/device';
import { press, showScreen, wait, write } from '@/testing/showScreen';

import { PrivacyScreen } from '../privacy/PrivacyScreen';
import { SecurityScreen } from './SecurityScreen';
import { TwoFactorScreen } from './TwoFactorScreen';

// Puts the spied methods back, so that a mocked reply or a recorded call of one test can't reach
// the next.
afterEach(() => jest.restoreAllMocks());

test('a code confirms the email address it was sent to, and a wrong code can be corrected', async () => {
  await showScreen(<SecurityScreen />, { as: 'buyer' });
  const add = jest.spyOn(Comms, 'emailAdd');
  const verify = jest.spyOn(Comms, 'emailVerify');

  // The spaces around the address are deliberate: the expected call below has none, so the field's
  // value must be trimmed before sending.
  write('أضف بريدك', ' sara@example.com ');
  await press('إرسال رمز التأكيد');
  expect(add).toHaveBeenCalledWith('sara@example.com');

  const code = /^الرمز المرسل إلى .*sara@example\.com/;
  // The user goes back too early to get another code. The first one is still valid.
  await press('لم يصلك الرمز؟ راجع ما كتبته وأعد الإرسال');
  expect(screen.queryByLabelText(code)).toBeNull();
  await press('إرسال رمز التأكيد');
  // Typed in Arabic digits, but expected as "123456" in the request and afterwards in the field.
  write(code, '١٢٣٤٥٦');
  await press('تأكيد البريد');
  expect(verify).toHaveBeenLastCalledWith('sara@example.com', '123456');
  screen.getByText('رمز التحقق غير صحيح أو انتهت صلاحيته.');
  expect(screen.getByLabelText(code).props.value).toBe('123456');

  // Replaces the answer to the next call alone. The same code that was just refused is now
  // accepted without being typed again.
  verify.mockResolvedValueOnce({});
  await press('تأكيد البريد');
  screen.getByText('تم تأكيد بريدك.');
  expect(screen.queryByLabelText(code)).toBeNull();
});

test('TwoFactorScreen opens no link from the server other than one for authenticator apps', async () => {
  await showScreen(<TwoFactorScreen />, { as: 'buyer' });
  const open = jest.spyOn(links, 'open').mockResolvedValue();
  // A complete setup apart from the scheme of its address, so the second stage is shown and its
  // button can be pressed.
  const setup = { uri: 'tel:0900', qr: { size: 9, path: 'M4 4h1v1h-1z' }, secret: 'ABCD' };
  jest.spyOn(Cl, 'twoFactorAction').mockResolvedValueOnce(setup);

  write('كلمة المرور الحالية', 'x');
  await press('ابدأ التفعيل');
  await press('فتح تطبيق المصادقة على هذا الهاتف');
  expect(open).not.toHaveBeenCalled();
  expect(alerts.at(-1)?.text).toMatch('لا يوجد تطبيق مصادقة');
});

test('PrivacyScreen shows who sees the phone number only as the server has saved it', async () => {
  const path = '/api/m/contact-privacy';
  const { marketplace } = await showScreen(<PrivacyScreen />, {
    as: 'buyer',
    // The fault is in place before the screen loads, so the first request for the setting fails
    // already. No choice may be shown then, not even a default.
    prepare: (market) => void market.misbehave({ path, how: { status: 500 } }),
  });
  expect(screen.queryByLabelText('كل الزوار')).toBeNull();

  marketplace.behave();
  await press('إعادة المحاولة');
  const chosenLabel = () => screen.getByRole('button', { selected: true }).props.accessibilityLabel;
  expect(chosenLabel()).toBe('كل الزوار');

  marketplace.misbehave({ path, how: { status: 500 } });
  await press('الحسابات المسجلة فقط');
  // The save was refused, so the selection must still be the earlier one. It moves only after the
  // second press, which the server answers normally.
  expect(chosenLabel()).toBe('كل الزوار');
  marketplace.behave();
  await press('الحسابات المسجلة فقط');
  expect(chosenLabel()).toBe('الحسابات المسجلة فقط');
});

test('other sessions can be ended without typing a password, even if none is listed', async () => {
  const { sent } = await showScreen(<PrivacyScreen />, { as: 'buyer' });
  expect(screen.queryByText('جلسة أخرى')).toBeNull();
  await press('تسجيل خروج كل الجلسات الأخرى');
  await wait(500);
  await press('تأكيد');
  // Comparing the whole list also proves that exactly one request was sent. The empty password
  // goes out as it is, and the refusal comes from the server.
  expect(sent('POST /api/m/sessions')).toEqual([{ password: '', others: true }]);
  screen.getByText('كلمة المرور الحالية غير صحيحة.');
});

test('a new phone number is sent even without a password', async () => {
  const { sent } = await showScreen(<SecurityScreen />, { as: 'buyer' });
  write('رقم جديد (اختياري)', '01098765432');
  await press('إرسال رمز للرقم الجديد');
  expect(sent('POST /api/m/account/phone')).toEqual([
    { action: 'send', purpose: 'change', phone: '01098765432', password: '' },
  ]);
});
