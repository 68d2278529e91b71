/*
 * Tests the seller tools through the whole screen: they press tabs and buttons by their Arabic
 * texts, write into form fields and then look at the requests that were sent. `sent` gives the
 * bodies posted to one endpoint, so an empty list proves that a form refused to save. The tests
 * cover typed governorates, slots, deductions and the server's clock.
 */
import { screen } from '@testing-library/react-native';

import { localMoment } from '@/lib/dates';
import { MINUTE } from '@/lib/durations';
import { replaceInReplies } from '@/testing/replaceInReplies';
import { press, showScreen, wait, write } from '@/testing/showScreen';

import { SellerToolsScreen } from './SellerToolsScreen';

const COMPANY = 'فؤاد للإلكترونيات';
const SAVE = 'POST /api/m/studio';

test('an unknown governorate is named in an error, and nothing is saved', async () => {
  const { sent } = await showScreen(<SellerToolsScreen />, { as: 'seller' });
  // The page opens with the seller's own account, not with a company.
  screen.getByText('يُستخدم رسم الشحن المكتوب في كل عرض.');
  await press('المتجر');
  await press(COMPANY);
  await press('قواعد الشحن');
  const fees = 'رسوم المحافظات: سطر لكل محافظة مثل القاهرة=50';
  // The first name ends in ه where the known name has ة, so that line must be refused although the
  // second line is right.
  write(fees, 'القاهره=40\nالجيزة=55');
  await press('حفظ');
  screen.getByText(/«القاهره=40»/);
  expect(sent(SAVE)).toEqual([]);

  // Fees are typed in pounds and sent in hundredths: 40 becomes 4000 and 55.5 becomes 5550.
  write(fees, 'القاهرة=40\nالجيزة=55.5');
  await press('حفظ');
  screen.getByText('تم الحفظ.');
  // Untouched fields are sent as they were stored.
  expect(sent(SAVE)).toMatchObject([
    {
      shipping: {
        mode: 'governorate',
        flat: 9500,
        byGov: { cairo: 4000, giza: 5550 },
        freeAbove: 2_000_000,
      },
    },
  ]);
});

test('a new delivery slot is added to the others, which keep their ids', async () => {
  const { sent } = await showScreen(<SellerToolsScreen />, { as: 'seller' });
  for (const name of ['صباحًا', 'مساءً']) {
    await press('إضافة فترة');
    write('الاسم (صباحًا)', name);
    await press('حفظ');
  }
  // The last request must hold exactly two slots. The first has an id by then, which shows that
  // the second save started from the stored list.
  expect(sent(SAVE).at(-1)).toMatchObject({
    slots: [{ id: expect.any(String), label: 'صباحًا' }, { label: 'مساءً' }],
  });
});

test('trade-in deductions may have decimals, and the second one may be missing', async () => {
  const { sent } = await showScreen(<SellerToolsScreen />, {
    as: 'seller',
    params: { section: 'tradein' },
  });
  await press('إضافة موديل');
  write('الماركة', 'Apple');
  write('الموديل', 'iPhone 20');
  write('السعر الأساسي (ج.م)', '40000');
  // Arabic digits, the Arabic decimal sign and the Arabic comma must be read like 12.5 and 40.
  write('خصم الشاشة: خدوش/مكسورة % (مثل 10,35)', '١٢٫٥، ٤٠');
  // Without a comma this is the single number 3070, which is above 100 and must be refused.
  write('خصم الأعطال: جزئي/لا يعمل % (مثل 30,70)', '3070');
  await press('حفظ');
  screen.getByText('اكتب نسبتين من 0 إلى 100 بينهما فاصلة.');
  write('خصم الأعطال: جزئي/لا يعمل % (مثل 30,70)', '30');
  await press('حفظ');
  // The list has to match in length too, so the refused try sent nothing. `function` has `partial`
  // and no second deduction.
  expect(sent('POST /api/m/commerce')).toMatchObject([
    { deductions: { screen: { scratched: 12.5, cracked: 40 }, function: { partial: 30 } } },
  ]);
});

test('trade-in requests show the device’s condition in words', async () => {
  await showScreen(<SellerToolsScreen />, { as: 'seller', params: { section: 'tradein' } });
  screen.getAllByText('سليمة · يعمل بالكامل');
});

test('a new flash deal starts by the server’s clock, not by the phone’s', async () => {
  await showScreen(<SellerToolsScreen />, {
    as: 'seller',
    params: { section: 'offers' },
    prepare: (marketplace) =>
      replaceInReplies(marketplace, /studio$/, { now: '2031-05-20T10:00:00.000Z' }),
  });
  await press('المتجر');
  await press(COMPANY);
  // The reply says 10:00 and twenty minutes pass, so the form must count from 10:20. The start is
  // a minute later, at 10:21, and the end is a day later, at 10:20.
  await wait(20 * MINUTE);
  await press('عرض برق');
  const moment = (label: string) => screen.getByLabelText(label).props.value.replace(' ', 'T');
  expect(moment('يبدأ YYYY-MM-DD HH:MM')).toBe(localMoment('2031-05-20T10:21:00Z'));
  expect(moment('ينتهي YYYY-MM-DD HH:MM')).toBe(localMoment('2031-05-21T10:20:00Z'));
});
