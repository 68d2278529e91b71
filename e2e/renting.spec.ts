/*
 * Follows a rental application through several browsers: the tenant applies and attaches a
 * document, the landlord opens it and accepts, and both sign out. Alongside the visible pages, the
 * helpers look at the files stored in the browser and send requests with the stored token, which
 * shows who can reach the document and what stays on a phone.
 */
import type { Page } from '@playwright/test';

import { cardOf, expect, press, test } from './app';

const HOME = 'شقة للإيجار مفروشة بالمعادي قرب المترو';
const PAYSLIP = {
  name: 'salary.pdf',
  mimeType: 'application/pdf',
  buffer: Buffer.from('%PDF-1.4'),
};

/** The keys of the files that the app has stored in the browser. */
const filesOn = (phone: Page) =>
  phone.evaluate(
    () =>
      new Promise<string[]>((resolve, reject) => {
        const opening = indexedDB.open('tavrio-files');
        opening.onerror = () => reject(opening.error);
        opening.onsuccess = () => {
          const keys = opening.result.transaction('files').objectStore('files').getAllKeys();
          keys.onsuccess = () => resolve(keys.result.map(String));
        };
      }),
  );

/** Sends a GET request as the user who is signed in on this phone. */
const get = (phone: Page, path: string) =>
  phone.evaluate(async (address) => {
    // Read from the page's storage on each call; if there is no token, the header becomes "Bearer
    // null" and the request is still sent.
    const token = localStorage.getItem('secure:zelqa.market.token');
    const reply = await fetch(address, { headers: { authorization: `Bearer ${token}` } });
    return { status: reply.status, text: await reply.text() };
  }, path);

async function signOut(phone: Page) {
  await phone.goto('/profile');
  // The first press opens a confirmation, whose button has the same name.
  await press(phone, 'تسجيل خروج');
  await press(phone, 'تسجيل خروج');
  await expect(phone.getByText('ابدأ برقم الهاتف')).toBeVisible();
}

test('a tenant applies with a document, the owner accepts, and nobody else can open the document', async ({
  app,
}) => {
  // Triples the time limit of this test, which drives three phones.
  test.slow();
  const tenant = app.page;
  await app.open('/', { as: 'buyer' });
  const searchReply = await get(tenant, `/api/m/listings?country=EG&q=${encodeURIComponent(HOME)}`);
  const { id } = JSON.parse(searchReply.text).items[0];
  await tenant.goto(`/listing/${id}`);
  await press(tenant, 'قدّم طلب إيجار');
  await tenant
    .getByLabel('تاريخ الانتقال المتوقع (YYYY-MM-DD) *', { exact: true })
    .fill('2099-01-01');
  // Arabic digits, which the landlord must see as 26,000.
  await tenant.getByLabel('الدخل الشهري التقريبي بالجنيه *').fill('٢٦٠٠٠');
  await press(tenant, 'إرسال الطلب');
  await expect(tenant.getByText('قيد المراجعة')).toBeVisible();
  // Waiting starts before the press, so that the chooser can't open unnoticed.
  const chooser = tenant.waitForEvent('filechooser');
  await press(tenant, 'إرفاق مستند (PDF أو صورة)');
  await (await chooser).setFiles(PAYSLIP);
  await expect(tenant.getByText('أُرفق المستند.')).toBeVisible();

  const landlord = await app.openOnNewPhone('/notifications', { as: 'seller' });
  await landlord.getByText('طلب إيجار جديد').first().tap();
  const application = cardOf(landlord, 'سارة محمود', 'قبول مبدئي');
  await expect(application.getByText('26,000')).toBeVisible();
  const download = landlord.waitForEvent('download');
  await press(landlord, `مستند: ${PAYSLIP.name}`);
  await download;
  // Opening the document leaves one private copy on the landlord's phone, which signing out must
  // remove.
  expect((await filesOn(landlord)).filter((file) => file.includes('/private/'))).toHaveLength(1);
  await application.getByLabel('رسالة للمتقدم (اختياري)').fill('المعاينة يوم السبت');
  await application.getByRole('button', { name: 'قبول مبدئي' }).tap();
  await expect(cardOf(landlord, 'سارة محمود', 'مقبول مبدئيًا')).toBeVisible();

  await tenant.reload();
  await expect(tenant.getByText(/^رسالة المالك: .المعاينة يوم السبت/)).toBeVisible();
  await press(tenant, `مستند: ${PAYSLIP.name}`);
  const rentalReply = await get(tenant, `/api/m/rental-applications?listing=${id}`);
  const payslipUri = JSON.parse(rentalReply.text).applications[0].files[0].uri;
  const stranger = await app.openOnNewPhone('/', { as: 'staff' });
  // Being signed in isn't enough: the staff user gets 404, as for a document that doesn't exist,
  // while the landlord gets 200.
  expect((await get(stranger, payslipUri)).status).toBe(404);
  expect((await get(landlord, payslipUri)).status).toBe(200);

  for (const phone of [landlord, tenant]) {
    await signOut(phone);
    expect((await filesOn(phone)).join()).not.toMatch(/private|\.pdf/);
    // The same address answered the landlord with 200 before, so it is signing out that closes it.
    expect((await get(phone, payslipUri)).status).toBe(401);
  }
});
