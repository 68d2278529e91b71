/*
 * Tests the report form from the link to the request. A table of links checks which title and
 * request body each one leads to; the other tests cover a form in English and a report that the
 * server refuses. The reports are sent by a signed-in buyer.
 */
import { screen } from '@testing-library/react-native';

import { alerts } from '@/testing/device';
import { press, showScreen, write } from '@/testing/showScreen';

import { ReportScreen } from './ReportScreen';

const REPORT = 'POST /api/m/reports';
const misleading = 'معلومات مضللة';
const fraud = 'احتيال أو طلب تحويل مسبق';

// Each case has the parameters, the title and the request body. Blanks around an id are ignored. A
// story counts only beside the kind `user`, and only if it is a valid id: `x` leaves a plain
// report of the user.
test.each([
  [{}, 'الإبلاغ عن إعلان', { listing: 0, reason: misleading, body: '' }],
  [{ id: ' 1002 ' }, 'الإبلاغ عن إعلان', { listing: 1002, reason: misleading, body: '' }],
  [
    { kind: 'message', message: '7', story: '3' },
    'الإبلاغ عن رسالة',
    { kind: 'message', message: 7, reason: fraud, body: '' },
  ],
  [
    { kind: 'user', user: '5', listing: '9', story: 'x' },
    'الإبلاغ عن مستخدم',
    { kind: 'user', user: 5, listing: 9, reason: fraud, body: '' },
  ],
  [
    { kind: 'user', user: '5', listing: '9', story: '3' },
    'الإبلاغ عن إعلان مميز',
    { kind: 'user', user: 5, listing: 9, reason: 'محتوى غير مناسب', body: '[إعلان مميز #3]' },
  ],
])(
  'a link with %p opens the form "%s", and the report is about what the link names',
  async (params, title, body) => {
    const { sent } = await showScreen(<ReportScreen />, { as: 'buyer', params });
    screen.getByText(title);
    await press('تأكيد البلاغ');
    // No reason was pressed, so the body carries the first one of the target's list.
    expect(sent(REPORT)).toEqual([body]);
  },
);

test('the reason is sent in Arabic, and a confirmation replaces the form', async () => {
  const { sent } = await showScreen(<ReportScreen />, {
    as: 'buyer',
    params: { kind: 'user', user: '5' },
    language: 'en',
  });
  // The label on the screen is English, while the body below must hold the Arabic reason.
  await press('Harassment or abuse');
  write('More details (optional)', 'Twice');
  await press('Send report');
  expect(sent(REPORT)).toEqual([
    { kind: 'user', user: 5, listing: 0, reason: 'إساءة أو تحرش', body: 'Twice' },
  ]);
  screen.getByText('We’ve received your report');
  expect(screen.queryByText('Send report')).toBeNull();
});

test('a refused report keeps what was typed and says why', async () => {
  await showScreen(<ReportScreen />, {
    as: 'buyer',
    params: { id: '1002' },
    // The status 429 is the one that the form turns into a message of its own.
    prepare: (market) => void market.misbehave({ path: /reports/, how: { status: 429 } }),
  });
  write('تفاصيل إضافية (اختياري)', 'صورة مسروقة');
  await press('تأكيد البلاغ');
  expect(alerts.at(-1)).toMatchObject({
    title: 'لم تكتمل العملية',
    text: 'وصلت إلى الحد المسموح من البلاغات الآن. حاول لاحقًا.',
  });
  // The field is still there with its text, so the report can be sent again.
  screen.getByDisplayValue('صورة مسروقة');
});
