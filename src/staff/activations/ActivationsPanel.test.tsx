/*
 * Tests the activations panel against a simulated server, and the text of the status line. The
 * panel tests delay or fail chosen requests to separate the issuing of a code from the loading of
 * the list, and then let time pass until the next poll. They check what stays on the screen and in
 * the phone field.
 */
import { act, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { alerts } from '@/testing/device';
import { press, showScreen, wait, write } from '@/testing/showScreen';

import { AdminActivations } from '../pages';
import { ActivationsPanel } from './ActivationsPanel';
import { statusLine } from './status';

const typePhone = (phone: string) => write('رقم العميل', phone);
const typedPhone = () => screen.getByLabelText('رقم العميل').props.value;

test('the typed number is cleared once its code is issued, even if the list then fails to load', async () => {
  const { marketplace, sent } = await showScreen(<ActivationsPanel />, { as: 'staff' });
  // Blanks alone don't count as a number: the press must send no request.
  typePhone('  ');
  await press('إصدار');
  expect(sent('POST /api/m/activations')).toEqual([]);

  // This number still has a valid code, so the server refuses. The number must stay in the field,
  // as nothing was issued.
  typePhone('01155512345');
  await press('إصدار');
  expect(alerts.at(-1)).toMatchObject({ text: 'لهذا الرقم رمز صالح لم يُستعمل بعد.' });
  expect(typedPhone()).toBe('01155512345');

  // Typed in Arabic digits; the list at the end of the test shows the same number as 01099887766.
  typePhone('٠١٠٩٩٨٨٧٧٦٦');
  // Only GET fails, so the code is still issued by POST and just the reload of the list goes
  // wrong.
  marketplace.misbehave({
    path: /activations/,
    method: 'GET',
    how: { status: 500, error: 'تعطل' },
  });
  await press('إصدار');
  expect(typedPhone()).toBe('');
  screen.getByText('صدر رمز جديد — أرسله.');
  screen.getByText('تعطل');
  marketplace.behave();
  // Ten seconds reach the panel's next poll, which removes the error, and outlast the three
  // seconds of the note.
  await wait(10_000);
  expect(screen.queryByText('تعطل')).toBeNull();
  expect(screen.queryByText('صدر رمز جديد — أرسله.')).toBeNull();
  screen.getByText(/01099887766/);
});

test('the filter shows the number of waiting codes in English, too', async () => {
  await showScreen(<ActivationsPanel />, { as: 'staff', language: 'en' });
  screen.getByText('Waiting (1)');
});

test('the errors of the page and of the list disappear once the server is back', async () => {
  const { marketplace } = await showScreen(<AdminActivations />, { as: 'staff' });
  marketplace.misbehave({ path: /page|activations/, how: { status: 500, error: 'تعطل' } });
  // Leaving the page and coming back makes it load again, this time with errors.
  act(() => router.push('/elsewhere'));
  await wait();
  act(() => router.back());
  await wait();
  // One error comes from the page and one from the panel's list.
  expect(screen.getAllByText('تعطل')).toHaveLength(2);
  marketplace.behave();
  await wait(10_000);
  screen.getByText(/01155512345/);
  expect(screen.queryByText('تعطل')).toBeNull();
});

test('a new code is confirmed before the list has loaded, which leaves the next typed number alone', async () => {
  const { marketplace } = await showScreen(<ActivationsPanel />, { as: 'staff' });
  typePhone('01099887766');
  marketplace.misbehave({ path: /activations/, method: 'GET', how: { delay: 9000 } });
  await press('إصدار');
  screen.getByText('صدر رمز جديد — أرسله.');
  expect(typedPhone()).toBe('');
  // Typed while the list is still loading: the late list must not clear it.
  typePhone('01099887755');
  await wait(9000);
  expect(typedPhone()).toBe('01099887755');
});

test('a late reply isn’t shown under another filter', async () => {
  const { marketplace } = await showScreen(<ActivationsPanel />, { as: 'staff' });
  // Only the request for the second filter is slow. After `heal`, the third filter is answered at
  // once, and the delayed reply arrives during the wait of 2000 ms, when it must be ignored.
  const heal = marketplace.misbehave({ path: /activations/, how: { delay: 900 } });
  await press('الكل');
  heal();
  await press('استُعمل');
  await wait(2000);
  screen.getByText(/01098765432/);
  expect(screen.queryByText(/01155512345/)).toBeNull();
});

// A failed SMS matters only while the code waits, so the used code doesn't mention it, but a
// queued one is shown even after expiry. `sentAt` is only tested for being set, hence the 'x'.
test.each([
  [
    { state: 'waiting', leftMinutes: 4, auto: 'failed' },
    'ينتظر · ينتهي بعد 4 دقائق · فشل SMS — أرسله أنت',
  ],
  [{ state: 'used', auto: 'failed' }, 'استُعمل'],
  [
    { state: 'expired', auto: 'queued', sentAt: 'x' },
    'انتهى بلا استعمال · جارٍ إرساله SMS من هاتف الرسائل · أُرسل',
  ],
  [
    { state: 'waiting', leftMinutes: 1, sentAt: 'x', sentBy: 'ندى' },
    'ينتظر · ينتهي بعد دقيقة · أرسله أنت · أُرسل بواسطة ندى',
  ],
])('statusLine of %j is %j', (entry, line) =>
  expect(
    statusLine({
      id: 1,
      purposeLabel: '',
      purpose: '',
      route: '',
      createdAt: '',
      name: '',
      phone: '',
      code: '',
      ...entry,
    }),
  ).toBe(line),
);
