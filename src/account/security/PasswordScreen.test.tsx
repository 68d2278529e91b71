/*
 * Changes the demo buyer's password through the real form, then tries to leave the section. It
 * guards the form reset that follows a successful save.
 */
import { screen } from '@testing-library/react-native';

import { mayChangeSection } from '@/kit/forms/useUnsaved';
import { alerts } from '@/testing/device';
import { press, showScreen, wait, write } from '@/testing/showScreen';

import { DEMO_ACCOUNTS } from '../../../server/marketplace';
import { PasswordScreen } from './PasswordScreen';

test('after the password was changed, PasswordScreen can be left without a confirmation', async () => {
  await showScreen(<PasswordScreen />, { as: 'buyer' });
  write('كلمة المرور الحالية', DEMO_ACCOUNTS.buyer.password);
  write('كلمة المرور الجديدة', 'another-1');
  write('تأكيد كلمة المرور الجديدة', 'another-1');
  await press('حفظ كلمة المرور');
  screen.getByText('تم تغيير كلمة المرور وإغلاق الجلسات الأخرى.');
  // Not awaited, so a confirmation left unanswered can't block the test; it would show up in
  // alerts instead.
  void mayChangeSection();
  await wait();
  expect(alerts).toEqual([]);
});
