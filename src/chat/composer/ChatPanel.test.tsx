/*
 * Tests the three panels on their own, without ChatPanel around them: what each one refuses to
 * send, and exactly what it sends otherwise. The meeting and location panels send through
 * Cl.sendExtra, which is replaced for the whole file, while the offer panel only calls its
 * onSubmit. Clock, position and permission are set by the tests.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { Cl } from '@/core/listingApi';
import { AMOUNT_HELP } from '@/kit/forms/formModel';
import { alerts, deviceLocation, setPosition } from '@/testing/device';
import { press, showScreen, wait, write } from '@/testing/showScreen';

import { LocationPanel } from './LocationPanel';
import { MeetingPanel } from './MeetingPanel';
import { OfferPanel } from './OfferPanel';

const sendExtra = jest.spyOn(Cl, 'sendExtra').mockResolvedValue({});
// Forgets the calls but keeps the resolved value, so the replaced method goes on answering.
beforeEach(() => void sendExtra.mockClear());

const isDisabled = (name: string) => screen.getByLabelText(name).props.accessibilityState.disabled;

test('OfferPanel sends a suggested or typed amount, but no zero and no unclear number', async () => {
  const submit = jest.fn(async () => {});
  await showScreen(<OfferPanel price={250} currency="EGP" onSubmit={submit} onClose={() => {}} />);
  // 95% of 250 is 237.5, which rounds up to 238. The third suggestion, pressed further down, is
  // 85%: 212.5 becomes 213.
  screen.getByText('238 ج.م');
  screen.getByText('225 ج.م');
  const field = screen.getByLabelText('عرضك (ج.م)');
  // Nothing typed and zero lock the button without a hint; the hint is for text that can't be read
  // as one clear amount.
  for (const nothing of ['', '0']) {
    fireEvent.changeText(field, nothing);
    expect(isDisabled('إرسال العرض')).toBe(true);
  }
  await wait(2000);
  expect(screen.queryByText(AMOUNT_HELP)).toBeNull();
  // "8.500" could mean 8,500 or 8.5, and the seller might accept the wrong one.
  for (const unclear of ['8.500', '0,500', '1.500.000', '25k', '2,5']) {
    fireEvent.changeText(field, unclear);
    expect(isDisabled('إرسال العرض')).toBe(true);
    // Waits as long as after the loop above, so that the hint missing there and the hint found
    // here can be compared.
    await wait(2000);
    screen.getByText(AMOUNT_HELP);
  }
  // A suggestion replaces the unclear "2,5" in the field, and the hint goes with it.
  await press('213 ج.م');
  expect(screen.queryByText(AMOUNT_HELP)).toBeNull();
  expect(field.props.value).toBe('213');
  // The same field accepts Arabic digits; onSubmit gets the number 220.
  fireEvent.changeText(field, '٢٢٠');
  await press('إرسال العرض');
  expect(submit.mock.calls).toEqual([[220]]);
});

test('MeetingPanel needs the name of a place and offers no past times', async () => {
  await showScreen(
    <MeetingPanel convId={5} newestMessageId={9} onSent={() => {}} onClose={() => {}} />,
  );
  const evening = new Date();
  evening.setHours(20, 0, 0, 0);
  // The clock jumps to 20:00 after the panel was drawn, so only the panel's own minute tick can
  // disable today's 6 pm.
  jest.setSystemTime(evening);
  await wait(60_000);
  expect(isDisabled('اليوم 6 م')).toBe(true);
  const name = screen.getByLabelText('اسم المكان');
  // Four characters, but two once trimmed, and three are needed.
  fireEvent.changeText(name, ' مو ');
  expect(isDisabled('إرسال الاقتراح')).toBe(true);
  fireEvent.changeText(name, ' مول مصر ');
  await press('مول تجاري');
  await press('بعد غد 1 ظ');
  await press('إرسال الاقتراح');
  // The chosen slot is 1 pm on the day after tomorrow. Minutes and smaller parts are already zero
  // in evening.
  const time = new Date(evening);
  time.setDate(time.getDate() + 2);
  time.setHours(13);
  // toEqual ignores keys that are undefined, so the empty note needn't be listed.
  expect(sendExtra.mock.calls).toEqual([
    [5, { kind: 'meeting', place: 'mall', name: 'مول مصر', at: time.toISOString() }, 9],
  ]);
});

test('LocationPanel shares a rounded or the exact location, and only with permission', async () => {
  await showScreen(
    <LocationPanel convId={5} newestMessageId={9} onSent={() => {}} onClose={() => {}} />,
  );
  // No position has been set yet, so this attempt must end in an alert.
  await press('مشاركة موقع تقريبي');
  expect(alerts).toHaveLength(1);
  expect(sendExtra).not.toHaveBeenCalled();

  setPosition({ lat: 30.04456, lng: 31.23571 });
  await press('مشاركة موقع تقريبي');
  write('وصف المكان (اختياري)', 'أمام المدخل');
  await press('مشاركة الموقع الدقيق');
  // The approximate location is rounded to three decimals: 30.04456 becomes 30.045, and 31.23571
  // becomes 31.236.
  expect(sendExtra.mock.calls.map(([, body]) => body)).toEqual([
    { kind: 'location', lat: 30.045, lng: 31.236, approx: true },
    { kind: 'location', lat: 30.04456, lng: 31.23571, approx: false, label: 'أمام المدخل' },
  ]);
});

test('if the phone only tells an area, LocationPanel shares no exact location and asks before sharing the area', async () => {
  await showScreen(
    <LocationPanel convId={5} newestMessageId={9} onSent={() => {}} onClose={() => {}} />,
  );
  setPosition({ lat: 30.06, lng: 31.22 });
  const allowed = { granted: true, canAskAgain: true, isApproximate: true };
  jest.spyOn(deviceLocation, 'askPermission').mockResolvedValue(allowed);
  const areaButton = 'مشاركة موقع تقريبي';
  // Only the approximate button offers a third choice, which shares the area anyway.
  for (const [button, choices] of [
    ['مشاركة الموقع الدقيق', ['إلغاء', 'فتح الإعدادات']],
    [areaButton, ['إلغاء', 'فتح الإعدادات', areaButton]],
  ] as const) {
    await press(button);
    expect(alerts.at(-1)!.buttons.map(({ text }) => text)).toEqual(choices);
    // The first choice is cancel; after it nothing may be sent.
    alerts.at(-1)!.buttons[0]!.onPress!();
    await wait();
  }
  expect(sendExtra).not.toHaveBeenCalled();
  await press(areaButton);
  alerts.at(-1)!.buttons.at(-1)!.onPress!();
  await wait();
  expect(sendExtra).toHaveBeenCalledTimes(1);
});
