/*
 * Tests the partner service screens from the outside, by typing and pressing on a rendered screen
 * against a simulated marketplace, and checks both the texts shown and the requests sent. The
 * first three tests follow a buyer's order, a partner's work and an accepted offer; the last calls
 * `vinText` directly. Labels in the queries must match the screens exactly, so changing a text
 * there means changing it here.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { AMOUNT_HELP } from '@/kit/forms/formModel';
import { press, showScreen, wait, write } from '@/testing/showScreen';

import { inTwoDays, vinText } from './model';
import { PartnerServicesScreen } from './PartnerServicesScreen';

test('a buyer looks up a car by its VIN and orders an inspection', async () => {
  // `prepare` adds the id of the new listing to this same object, because the id isn't known
  // before the listing is published.
  const params: Record<string, string> = { vertical: 'cars' };
  const app = await showScreen(<PartnerServicesScreen />, {
    as: 'buyer',
    params,
    prepare: (market) =>
      void (params.listing = String(
        market.publish('سيارة للفحص\ncars-sale | 90000 | المعادي | karim | 2h | |')[0],
      )),
  });
  // With the category 'cars', the box for phones is left out.
  expect(screen.queryByText('التحقق من صحة IMEI')).toBeNull();
  // Typed in small letters on purpose: the box changes them to capitals.
  write('VIN — 17 خانة', '1hgcm82633a004352');
  await press('فك الرقم');
  screen.getByText(/^الصانع: هوندا · .* · سنة الموديل: 2003 · خانة التحقق سليمة$/);

  await press('طلب الخدمة: فحص سيارة شامل');
  // Sent too early, to see that the empty place is refused by name. The date needs no typing,
  // since the form starts with it.
  await press('إرسال الطلب');
  screen.getByText('أكمل خانة «مكان المعاينة».');
  write('مكان المعاينة *', 'المعادي');
  // Typed with Arabic digits, while the request below must carry 01012345678.
  write('رقم للتنسيق *', '٠١٠١٢٣٤٥٦٧٨');
  await press('إرسال الطلب');
  screen.getByText('أُرسل طلبك. سنتواصل معك للتنسيق ويصلك إشعار بكل تحديث.');
  expect(app.sent('POST /api/m/partner-services').at(-1)).toEqual({
    action: 'create',
    kind: 'car_inspection',
    listing: Number(params.listing),
    details: { place: 'المعادي', preferredDate: inTwoDays(), phone: '01012345678' },
  });

  // The seller's account is a partner, too.
  await app.signIn('seller');
  await press('طلبات الفحص المسندة إليّ (شريك)');
  expect(app.address()).toBe('/partner-services?as=partner');
});

test('a partner offers a price and reports the result, with unchecked parts as untested', async () => {
  const app = await showScreen(<PartnerServicesScreen />, {
    as: 'seller',
    params: { as: 'partner' },
  });
  const lastRequest = () => app.sent('POST /api/m/partner-services').at(-1);
  // Several cards can have a field with the same label, so this takes the one on the first card.
  const first = (label: string) => screen.getAllByLabelText(label)[0]!;
  // The server sends a code for this answer, because the customer chose it from a list.
  screen.getByText('بعد الظهر');
  // The phone number has no hidden direction marks, which would be copied, too.
  expect(screen.getByText('01098765432').props.selectable).toBe(true);
  await press('بدء التنفيذ');
  // Arabic digits again; the request must contain '900'. The note stays empty and is sent as ''.
  fireEvent.changeText(first('قيمة العرض بالجنيه'), '٩٠٠');
  await press('إرسال العرض للعميل');
  screen.getByText('أُرسل العرض.');
  expect(lastRequest()).toMatchObject({ action: 'offer', amount: '900', note: '', validDays: 7 });

  // Without an outcome, the report is refused and the card stays open for another try.
  await press('اعتماد النتيجة وإبلاغ العميل');
  screen.getByText('اختر النتيجة.');
  await press('يحتاج مراجعة');
  // Refused, because it could mean 112 or 112,000 kilometres.
  fireEvent.changeText(first('قراءة العداد كم'), '112.000');
  await press('اعتماد النتيجة وإبلاغ العميل');
  screen.getByText(AMOUNT_HELP);
  fireEvent.changeText(first('قراءة العداد كم'), '112000');
  fireEvent.changeText(first('ملخص التقرير (يظهر للعميل)'), 'الفتيس يحتاج ضبطًا.');
  await press('اعتماد النتيجة وإبلاغ العميل');
  screen.getByText('اعتُمدت النتيجة.');
  // Neither check was touched, yet both must arrive as 'untested' and not be missing.
  expect(lastRequest()).toMatchObject({
    result: {
      outcome: 'review',
      odometer: '112000',
      checks: { engine: 'untested', papers: 'untested' },
    },
  });
  screen.getByText('الفتيس يحتاج ضبطًا.');
});

test('an accepted offer leads to a report, even after a failed reload', async () => {
  const app = await showScreen(<PartnerServicesScreen />, { as: 'buyer' });
  // Only GET fails. The acceptance itself is a POST and succeeds, so its notice must appear
  // although the reload after it breaks.
  app.marketplace.misbehave({
    path: '/api/m/partner-services',
    method: 'GET',
    how: { status: 500 },
  });
  await press('قبول');
  screen.getByText('قبلت العرض؛ سيتواصل معك فريق تافريو.');
  // After a minute of failed loading, the screen offers a retry.
  await wait(60_000);
  screen.getByText('إعادة المحاولة');
  app.marketplace.behave();
  // Nothing is pressed here: once the server answers again, the screen must recover by itself and
  // show the report.
  await wait(30_000);
  screen.getByText('النتيجة: مناسب');
});

test('vinText names what is known and what is unknown', () => {
  // No years and a check digit that isn't 'ok': the first gives a text for "unknown", the second
  // gives no text at all.
  const car = { make: '', country: 'ألمانيا', modelYears: [], checkDigit: 'unused' };
  expect(vinText(car)).toBe('الصانع: غير معروف · بلد الصنع: ألمانيا · سنة الموديل: غير محددة');
  expect(
    vinText({
      ...car,
      make: 'كيا',
      modelYears: [1989, 2019],
      checkDigit: 'ok',
      online: { a: 'B' },
    }),
  ).toBe('الصانع: كيا · بلد الصنع: ألمانيا · سنة الموديل: 1989 أو 2019 · خانة التحقق سليمة · B');
});
