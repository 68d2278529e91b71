/*
 * Checks the date arithmetic directly, and the rest by using the whole screen against a test
 * marketplace. Each screen test publishes a listing in `prepare`, passes its id through `params`,
 * and then writes and presses as a user would. Expectations look at the visible texts, the
 * requests sent and the alerts raised. The steps within a test build on each other: the guest can
 * only book what the owner has enabled before, and the owner then answers that same request.
 */
import { act, screen } from '@testing-library/react-native';

import { alerts } from '@/testing/device';
import { replaceInReplies } from '@/testing/replaceInReplies';
import { press, showScreen, wait, write } from '@/testing/showScreen';
import { visitorsOf } from '@/testing/visitors';

import { addDays, monthAfter, nightsOf, pickDay, type PickedDays } from './days';
import { StayScreen } from './StayScreen';

// A second press completes the range only if its day is later than the arrival. The same day, an
// earlier day, or a press after a complete range starts a new one.
test.each<[pickedDays: PickedDays | null, day: string, next: PickedDays]>([
  [null, '2026-05-10', { start: '2026-05-10', end: '' }],
  [{ start: '2026-05-10', end: '' }, '2026-05-12', { start: '2026-05-10', end: '2026-05-12' }],
  [{ start: '2026-05-10', end: '' }, '2026-05-10', { start: '2026-05-10', end: '' }],
  [{ start: '2026-05-10', end: '' }, '2026-05-09', { start: '2026-05-09', end: '' }],
  [{ start: '2026-05-10', end: '2026-05-12' }, '2026-05-20', { start: '2026-05-20', end: '' }],
])('after %j, a press on %s gives %j', (pickedDays, day, next) =>
  expect(pickDay(pickedDays, day)).toEqual(next),
);

test('monthAfter and nightsOf count across the ends of months and years', () => {
  // Weeks begin on Saturday. May 2026 begins on a Friday, August on a Saturday.
  expect(monthAfter('2026-04-30', 1)).toMatchObject({ name: '2026-05', blankCells: 6 });
  // December plus 8 months runs past the year's end. A month that begins on a Saturday needs no
  // blank cells: (6 + 1) % 7 is 0.
  expect(monthAfter('2025-12-31', 8)).toMatchObject({ name: '2026-08', blankCells: 0 });
  // 2028 is a leap year, so its February must end on the 29th.
  expect(monthAfter('2027-12-31', 2).days.at(-1)).toBe('2028-02-29');
  // The nights begin on April 29, April 30 and May 1. The day of departure adds none.
  expect(nightsOf({ start: '2026-04-29', end: '2026-05-02' })).toBe(3);
});

test('an owner opens a home for booking, a guest requests days, and the owner accepts and cancels', async () => {
  // The id exists only once the listing is published, so `prepare` writes it into this object,
  // which `showScreen` has already been given.
  const params = { listing: '' };
  const app = await showScreen(<StayScreen />, {
    as: 'seller',
    params,
    prepare: (market) =>
      void (params.listing = String(
        market.publish('شاليه بالليلة\nchalets | 900 | المعادي | seller | 2h | |')[0],
      )),
  });
  write('سعر الليلة (ج.م)', '1500,50');
  await press('حفظ الإعدادات');
  // Refused, not read as 150050: the comma may be meant as a decimal point.
  screen.getByText('اكتب رقمًا صحيحًا دون كسور، مثل 1500.');
  write('سعر الليلة (ج.م)', '1,500');
  // An emptied minimum stay must not block saving: `Settings` sends 1 instead.
  write('أقل عدد ليالٍ', '');
  await press('حفظ الإعدادات');
  screen.getByText('حُفظت الإعدادات.');

  await app.signIn('buyer');
  // The third and fifth days of next month exist in every month and are never in the past,
  // whatever day the test runs.
  const [, , third = '', , fifth = ''] = monthAfter(new Date().toISOString(), 1).days;
  const pickBoth = async () => {
    await press(`${third} متاح`);
    await press(`${fifth} متاح`);
  };
  await press('التالي ›');
  await pickBoth();
  // Two nights, from the third to the fifth, at 1,500 each.
  screen.getByText('سعر الليلة المعلن: 1,500 ج.م · الإجمالي التقريبي 3,000 ج.م');
  write('ملاحظة للمالك (اختياري)', 'نصل بعد منتصف الليل.');
  await press('إرسال طلب الحجز');
  screen.getByText('بانتظار رد المالك');
  expect(app.sent('POST /api/m/property-tools').at(-1)).toMatchObject({
    action: 'stay.request',
    start: third,
    end: fifth,
    guests: 2,
    note: 'نصل بعد منتصف الليل.',
  });
  // The successful request cleared the picked days, so both are picked again. They are still
  // labelled available, because a pending request doesn't take them.
  await pickBoth();
  await press('إرسال طلب الحجز');
  // The note was about the first stay.
  expect(app.sent('POST /api/m/property-tools').at(-1)).toMatchObject({ guests: 2, note: '' });
  screen.getByText('لديك طلب على هذه التواريخ ينتظر رد المالك.');

  await app.signIn('seller');
  await press('قبول');
  screen.getByText('تم القبول وأُبلغ الضيف.');
  await press('التالي ›');
  // The range excludes its end: the nights that begin on the third and fourth are taken, while the
  // fifth stays free for another arrival.
  screen.getByLabelText(`${third} محجوز أو مغلق`);
  screen.getByLabelText(`${addDays(third, 1)} محجوز أو مغلق`);
  screen.getByLabelText(`${fifth} متاح`);

  // An accepted guest may have planned the trip by now, so cancelling asks first.
  await press('إلغاء الحجز');
  screen.getByText('مقبول');
  // The first button backs out of the cancellation, the second one below confirms it.
  await act(async () => alerts.at(-1)!.buttons[0]!.onPress!());
  await wait();
  const calendarPath = `property-tools?view=stay&listing=${params.listing}`;
  // Asks the marketplace itself, since the label on the screen alone wouldn't prove that the
  // booking is still accepted.
  const { bookings } = await visitorsOf(app.marketplace).seller.call(calendarPath);
  expect(bookings).toMatchObject([{ status: 'accepted' }]);
  await press('إلغاء الحجز');
  await act(async () => alerts.at(-1)!.buttons[1]!.onPress!());
  await wait();
  screen.getByText('ملغي');
});

test('the price of a night is in the currency of its listing', async () => {
  // Without a `currency` parameter, `useStay` has to look the currency up in the listing.
  const params = { listing: '' };
  const { signIn } = await showScreen(<StayScreen />, {
    as: 'seller',
    params,
    prepare(market) {
      params.listing = String(market.publish('شاليه\nchalets | 40 | المعادي | seller | 2h | |')[0]);
      replaceInReplies(market, /listings/, { currency: 'KWD' });
    },
  });
  write('سعر الليلة (د.ك)', '40');
  await press('حفظ الإعدادات');
  screen.getByLabelText('سعر الليلة (د.ك)');
  await signIn('buyer');
  // No days are picked, so only the price of one night is shown, without a total.
  screen.getByText('سعر الليلة المعلن: 40 د.ك');
});

test('an owner can switch booking off whatever numbers are stored, and leaving before it is saved asks for confirmation', async () => {
  const params = { listing: '' };
  const { marketplace, sent } = await showScreen(<StayScreen />, {
    as: 'seller',
    params,
    prepare(market) {
      const [homeId] = market.publish('شاليه\nchalets | 900 | المعادي | seller | 2h | |');
      params.listing = String(homeId);
      // Neither number is touched in this test, and both must come back unchanged in the request
      // that switches booking off.
      const settings = { configured: true, enabled: true, minNights: 400, maxGuests: 150 };
      replaceInReplies(market, /property-tools$/, settings);
    },
  });
  await press('متوقف');
  // The failed save has to leave the form marked as changed, or going back would ask nothing.
  marketplace.misbehave({ method: 'POST', path: /property-tools/, how: { status: 503 } });
  await press('حفظ الإعدادات');
  await press('رجوع');
  expect(alerts.at(-1)?.title).toBe('الخروج دون حفظ؟');

  marketplace.behave();
  await press('حفظ الإعدادات');
  expect(sent('POST /api/m/property-tools').at(-1)).toMatchObject({
    enabled: false,
    minNights: 400,
    maxGuests: 150,
  });
  await press('رجوع');
  // Still only the alert from the first attempt: after a successful save, going back asks nothing.
  expect(alerts).toHaveLength(1);
});

// The first text isn't a date at all. The second has the form of one but names month 13, so
// checking the form alone wouldn't be enough.
test.each(['اليوم', '2026-13-01'])(
  'the calendar uses the phone’s date when the server’s is %s',
  async (today) => {
    const params = { listing: '' };
    await showScreen(<StayScreen />, {
      as: 'seller',
      params,
      prepare(market) {
        params.listing = String(
          market.publish('شاليه\nchalets | 900 | المعادي | seller | 2h | |')[0],
        );
        replaceInReplies(market, /property-tools$/, { today, configured: true });
      },
    });
    screen.getByLabelText(`${new Date().toISOString().slice(0, 10)} متاح`);
  },
);
