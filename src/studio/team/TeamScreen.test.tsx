/*
 * Runs the whole team screen as a buyer or seller and checks both what is shown and which requests
 * are sent. The main concern is typed text: it must survive a request in progress and a change of
 * tabs, but must go once it has been sent.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { alerts } from '@/testing/device';
import { press, showScreen, wait, write } from '@/testing/showScreen';

import { TeamScreen } from './TeamScreen';

const FIELD = 'رسالة للفريق / المشتري';

test('the page opened from an offer shows its thread, and keeps text typed while a message is being sent', async () => {
  const app = await showScreen(<TeamScreen />, { as: 'buyer', params: { offer: 'cfi-2000-1' } });
  expect(app.sent('POST /api/m/studio')).toMatchObject([
    { offer: 'cfi-2000-1', action: 'ops.thread' },
  ]);
  // Looks the field up anew at each use, so that its props are those of the latest render.
  const field = () => screen.getByLabelText(FIELD);
  fireEvent.changeText(field(), 'هل معه ذراعان؟');
  // Uses `fireEvent` instead of the awaited `press`, so that the next line types while the message
  // is still being sent.
  fireEvent.press(screen.getByText('إرسال'));
  fireEvent.changeText(field(), 'هل معه ذراعان؟ وهل');
  await wait();
  expect(screen.getByText('هل معه ذراعان؟')).toBeTruthy();
  // The draft no longer equals the sent text, so `clearDraft` leaves it alone.
  expect(field().props.value).toBe('هل معه ذراعان؟ وهل');

  fireEvent.changeText(field(), 'شاهد WWW.example.com');
  await press('إرسال');
  // This time nothing was typed in between, so the draft is cleared.
  expect(field().props.value).toBe('');
  expect(screen.getByText(/الرابط خارج تافريو/)).toBeTruthy();
});

test('the store can agree to a pinned deal, too', async () => {
  const app = await showScreen(<TeamScreen />, { as: 'seller' });
  await press('أوافق على التفاصيل');
  expect(app.sent('POST /api/m/studio')).toMatchObject([{ action: 'ops.confirm', kind: 'deal' }]);
  expect(screen.queryByText('أوافق على التفاصيل')).toBeNull();
});

test('an offer with a special price is added to the quantity in the cart', async () => {
  const app = await showScreen(<TeamScreen />, { as: 'buyer', params: { section: 'loyalty' } });
  const last = () => app.sent('POST /api/m/studio').at(-1);
  await press('أضف إلى السلة');
  expect(last()).toMatchObject({ action: 'cart.set', quantity: 1 });
  expect(app.address()).toBe('/studio');
  act(() => router.back());
  await wait();
  await press('أضف إلى السلة');
  // `cart.set` carries the new total, not an increment: the second press must ask for 2, not for 1
  // again.
  expect(last()).toMatchObject({ action: 'cart.set', quantity: 2 });
});

test('an unsent message stays while changing tabs, and only leaving the page asks', async () => {
  await showScreen(<TeamScreen />, { as: 'buyer' });
  write(FIELD, 'هل معه ذراعان؟');
  await press('طلبات التحقق');
  await press('صندوق الفريق');
  expect(alerts).toEqual([]);
  // `getByDisplayValue` throws if the text is gone, so this line is a check even without `expect`.
  screen.getByDisplayValue('هل معه ذراعان؟');
  await press('طلبات التحقق');
  await press('رجوع');
  // The inbox isn't open at this point. The question still appears, because the drafts belong to
  // the screen and not to the section.
  expect(alerts).toHaveLength(1);
});
