/*
 * Runs the whole screen against a simulated marketplace and checks both what is shown and what is
 * sent. The tests cover the tenant's form from sending to withdrawal, the owner's links, and the
 * landlord's decisions, including slow, failing and refused requests. Most start from `open`,
 * which publishes a fresh listing; those about the page without a listing call `showScreen`
 * directly.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { replaceInReplies } from '@/testing/replaceInReplies';
import { press, showScreen, wait, write } from '@/testing/showScreen';
import { visitorsOf } from '@/testing/visitors';

import { RentalApplicationScreen } from './RentalApplicationScreen';

/**
 * `params` is passed on first and gets its `listing` only in `prepare`, so it must remain the same
 * object; a copy would reach the screen without the id. The default is a new object for each call,
 * so tests don't share it.
 */
async function open(as: 'buyer' | 'seller', params: Record<string, string> = {}) {
  const app = await showScreen(<RentalApplicationScreen />, {
    as,
    params,
    // Runs before the screen reads `params`.
    prepare: (market) =>
      void (params.listing = String(
        market.publish('شقة للتجربة\napartments-rent | 9000 | المعادي | seller | 2h | |')[0],
      )),
  });
  return { ...app, listing: Number(params.listing) };
}

test('an application is sent as it was typed, and can be edited again once it is withdrawn', async () => {
  const { sent, listing } = await open('buyer');
  // The required fields are still empty, yet the request goes out: the marketplace does the
  // checking and its message is shown. Untouched fields such as the moving date are missing from
  // the body, while the toggles are sent as false.
  await press('إرسال الطلب');
  screen.getByText('اكتب تاريخ انتقال قادمًا بصيغة YYYY-MM-DD.');
  expect(sent('POST /api/m/rental-applications')).toEqual([
    {
      action: 'apply',
      listing,
      occupants: '1',
      employment: 'employee',
      pets: false,
      references: [{ name: '', phone: '', relation: '' }],
      consentScreening: false,
    },
  ]);
  // The form starts with one blank reference, so two more reach the limit of three and the button
  // goes away.
  await press('إضافة مرجع');
  await press('إضافة مرجع');
  expect(screen.queryByText('إضافة مرجع')).toBeNull();

  write('تاريخ الانتقال المتوقع (YYYY-MM-DD) *', '2099-01-01');
  // Typed in Arabic digits on purpose: the field later shows 25000 in Latin digits.
  write('الدخل الشهري التقريبي بالجنيه *', '٢٥٠٠٠');
  await press('إرسال الطلب');
  screen.getByText('أُرسل طلبك لصاحب العقار. يمكنك إرفاق مستندات الآن.');
  expect(screen.queryByText('إرسال الطلب')).toBeNull();
  // Withdrawing brings the form back with its entries, but a withdrawn application takes no more
  // documents.
  await press('سحب الطلب');
  screen.getByDisplayValue('25000');
  expect(screen.queryByText('إرفاق مستند (PDF أو صورة)')).toBeNull();
});

test('an application can’t be edited while it is being sent', async () => {
  const { marketplace } = await open('buyer');
  const income = 'الدخل الشهري التقريبي بالجنيه *';
  write(income, '2500');
  // The delay keeps the request open long enough to look at the locked form.
  marketplace.misbehave({
    method: 'POST',
    path: '/api/m/rental-applications',
    how: { delay: 3000 },
  });
  await press('إرسال الطلب');
  expect(screen.getByLabelText(income).props.editable).toBe(false);
  // The server refuses the application, because the moving date is missing. The user can then correct it.
  await wait(3000);
  // Not compared with true, because an unlocked field may leave `editable` undefined, which React
  // Native treats as editable.
  expect(screen.getByLabelText(income).props.editable).not.toBe(false);
});

test('the form disappears once the application is sent, even if the page then fails to load', async () => {
  const { marketplace } = await open('buyer');
  write('تاريخ الانتقال المتوقع (YYYY-MM-DD) *', '2099-01-01');
  write('الدخل الشهري التقريبي بالجنيه *', '25000');
  const path = '/api/m/rental-applications';
  // Only GET fails, so the application itself is accepted and just the reload after it breaks.
  marketplace.misbehave({ method: 'GET', path, how: { status: 503 } });
  await press('إرسال الطلب');
  screen.getByText('أُرسل طلبك لصاحب العقار. يمكنك إرفاق مستندات الآن.');
  expect(screen.queryByText('إرسال الطلب')).toBeNull();

  // Once loading works again, the application arrives and can be withdrawn, and the form returns.
  // The hiding after sending is thus not permanent.
  marketplace.behave();
  await press('إعادة المحاولة');
  await press('سحب الطلب');
  screen.getByText('إرسال الطلب');
});

test('the owner of a home finds a link to the applications for it', async () => {
  const { listing, address } = await open('seller');
  expect(screen.queryByText('إرسال الطلب')).toBeNull();
  await press('عرض الطلبات على هذا العقار');
  expect(address()).toBe(`/rental-application?as=landlord&listing=${listing}`);
});

test('an owner who opens the page from the menu finds a link to the applications for their homes', async () => {
  // No listing is given, so the link comes from the separate request for received applications and
  // not from the listing's `mine`.
  const { address } = await showScreen(<RentalApplicationScreen />, { as: 'seller' });
  await press('طلبات الإيجار على عقاراتي');
  expect(address()).toBe('/rental-application?as=landlord');
});

test('a decision is sent with its message, and isn’t offered twice', async () => {
  const { sent } = await showScreen(<RentalApplicationScreen />, {
    as: 'seller',
    params: { as: 'landlord' },
  });
  // Expected buttons: the submitted application offers all three steps, the one on the short list
  // offers acceptance and refusal, and the declined one none. That makes 1, 2 and 2.
  const count = (label: string) => screen.queryAllByText(label).length;
  // One application was just sent, one is on the short list, and one was declined.
  expect([count('قائمة مختصرة'), count('قبول مبدئي'), count('اعتذار')]).toEqual([1, 2, 2]);
  fireEvent.changeText(screen.getAllByLabelText('رسالة للمتقدم (اختياري)')[0]!, 'أهلًا');
  await press('قبول مبدئي');
  // The first application is now accepted and offers the short list and refusal; the other still
  // offers acceptance and refusal. Together that is 1, 1 and 2.
  expect([count('قائمة مختصرة'), count('قبول مبدئي'), count('اعتذار')]).toEqual([1, 1, 2]);
  expect(sent('POST /api/m/rental-applications')).toMatchObject([
    { action: 'decide', status: 'accepted', note: 'أهلًا' },
  ]);
});

test('a decision after the tenant has withdrawn is refused, and the application shows it', async () => {
  const { marketplace, listing, update } = await open('seller', { as: 'landlord' });
  const { buyer } = visitorsOf(marketplace);
  // Calls the marketplace directly as the tenant, so the landlord's screen doesn't learn of the
  // change.
  const sendStep = (body: object) => buyer.call('rental-applications', body);
  const details = { moveIn: '2099-01-01', occupants: '1', monthlyIncome: '9000' };
  await sendStep({ action: 'apply', listing, employment: 'self', ...details });
  const { applications } = await buyer.call(`rental-applications?listing=${listing}`);

  // The new key remounts the screen, which loads the application just sent. The withdrawal must
  // come after this, so that the screen still offers a decision that is no longer possible.
  await update(<RentalApplicationScreen key="again" />);
  await sendStep({ action: 'withdraw', id: applications[0].id });
  await press('قبول مبدئي');
  screen.getByText('تغيّرت حالة الطلب، ولم تعد هذه الخطوة ممكنة.');
  screen.getByText('سُحب الطلب');
  expect(screen.queryByText('قبول مبدئي')).toBeNull();
});

test('an unknown status such as "constructor" is shown by its label', async () => {
  // Every plain object inherits a property called `constructor`, so a careless lookup of the
  // status colour would find a function instead of nothing.
  const odd = { status: 'constructor', statusLabel: 'حالة جديدة' };
  await showScreen(<RentalApplicationScreen />, {
    as: 'buyer',
    prepare: (market) => replaceInReplies(market, /rental-applications$/, odd),
  });
  expect(screen.getAllByText('حالة جديدة').length).toBeGreaterThan(0);
});
