/*
 * Takes one document through its life on the screen: refused without a name, uploaded, searched
 * for and deleted. The steps build on each other, so their order matters.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { pickers } from '@/platform/pickers';
import { alerts, fileTexts } from '@/testing/device';
import { press, showScreen, wait, write } from '@/testing/showScreen';

import { AftercareScreen } from './AftercareScreen';

const UPLOAD = 'POST /api/m/asset-documents';

test('a document needs the name of its asset, is found by a search, and is deleted after a confirmation', async () => {
  const file = { uri: 'file:///bill.pdf', name: 'bill.pdf', type: 'application/pdf', size: 9 };
  // Replaces the device's picker, which lets the test see whether it was opened at all.
  const pick = jest.spyOn(pickers, 'document').mockResolvedValue([file]);
  const { sent } = await showScreen(<AftercareScreen />, { as: 'seller' });
  fileTexts.set(file.uri, '%PDF-1.7');
  screen.getByText('لا توجد مستندات بعد');
  const add = 'اختيار وإرفاق PDF حتى 10 ميجا';
  await press(add);
  expect(alerts.at(-1)?.text).toBe('اكتب اسم الأصل من حرفين إلى 120 حرفًا.');
  expect(pick).not.toHaveBeenCalled();

  await press('شهادة ضمان');
  write('اسم الأصل أو رقم الطلب', 'ثلاجة');
  await press(add);
  expect(sent(UPLOAD)).toHaveLength(1);
  screen.getByText('ثلاجة');
  expect(screen.getByLabelText('اسم الأصل أو رقم الطلب').props.value).toBe('');

  // A search without matches hides the card but doesn't bring up the empty state, which is meant
  // for a member without documents. "BILL" then finds the file name bill.pdf, and the card is back
  // for the next step.
  const search = screen.getByLabelText('ابحث باسم الأصل أو المستند');
  fireEvent.changeText(search, 'غسالة');
  expect(screen.queryByText('ثلاجة')).toBeNull();
  expect(screen.queryByText('لا توجد مستندات بعد')).toBeNull();
  fireEvent.changeText(search, 'BILL');

  await press('حذف المستند');
  // The card must still be there until the alert's second button, which confirms, is pressed.
  screen.getByText('ثلاجة');
  await act(async () => alerts.at(-1)!.buttons[1]!.onPress!());
  await wait();
  screen.getByText('لا توجد مستندات بعد');
  pick.mockRestore();
});
