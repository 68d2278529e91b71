/*
 * Follows an appeal through the support screen, from the button on a decision to the new ticket,
 * and checks that an oversized attachment blocks the upload.
 */
import { screen, within } from '@testing-library/react-native';

import { pickers } from '@/platform/pickers';
import { alerts } from '@/testing/device';
import { press, showScreen, write } from '@/testing/showScreen';

import { SupportScreen } from './SupportScreen';

const TICKET = 'POST /api/m/support';

test('an appeal is sent with its decision, which then shows it', async () => {
  const { sent } = await showScreen(<SupportScreen />, { as: 'seller' });
  await press('تقديم اعتراض');
  const subject = String(screen.getByLabelText('الموضوع').props.value);
  // The subject is filled in from the chosen decision. It is kept for the comparison with the
  // request and with the ticket in the list.
  expect(subject).toMatch(/^اعتراض على قرار \d+$/);

  await press('إلغاء اختيار القرار');
  expect(screen.getByLabelText('الموضوع').props.value).toBe('');
  await press('تقديم اعتراض');
  await press('إرسال التذكرة');
  // The subject is filled in again by now, so the missing message alone causes this alert.
  expect(alerts.at(-1)?.text).toBe('اكتب الموضوع والرسالة.');

  write('كيف يمكننا مساعدتك؟', 'الساعة أصلية ومعي فاتورتها.');
  await press('إرسال التذكرة');
  // Takes the newest request, whatever the refused attempt above has recorded. The decision's
  // number is read back out of the subject.
  expect(sent(TICKET).at(-1)).toEqual({
    subject,
    body: 'الساعة أصلية ومعي فاتورتها.',
    attachments: [],
    decision: Number(/\d+/.exec(subject)![0]),
  });
  screen.getByText(/^اعتراض .*#\d+.* · قيد المراجعة$/);
  // Screen readers read the new ticket out.
  const [readOut] = screen.UNSAFE_getAllByProps({ accessibilityLiveRegion: 'polite' });
  within(readOut!).getByText(subject);
  // The decision has its appeal now, so it no longer offers the button.
  expect(screen.queryByText('تقديم اعتراض')).toBeNull();
  expect(screen.getByLabelText('الموضوع').props.value).toBe('');
  screen.getByText(subject);
});

test('one attachment that is too large stops the upload of all', async () => {
  const file = { uri: 'file:///a.jpg', name: 'a.jpg', type: null, size: 0 };
  const pick = jest
    .spyOn(pickers, 'media')
    .mockResolvedValue([file, { ...file, size: 20_971_521 }]);
  const { sent } = await showScreen(<SupportScreen />, { as: 'buyer' });
  await press('إرفاق صور أو فيديو (0/5)');
  expect(alerts.at(-1)?.text).toBe('الحد 20 ميجا لكل مرفق.');
  expect(sent('POST /api/m/support-media')).toEqual([]);
  pick.mockRestore();
});
