/*
 * Plays one story on two simulated phones that share a single marketplace: the owner invites, the
 * colleague accepts and edits a stock quantity, then the owner withdraws the access. The steps
 * depend on their order, because one phone can show only what the other has already done on the
 * shared server.
 */
import { createMarketplace, DEMO_ACCOUNTS } from '../../server/marketplace';
import { Phone } from './phone';
import { expect, test } from './test';

test('a colleague invited to manage the stock can edit only that, and nothing once their access is withdrawn', async () => {
  // A marketplace of its own, because this test changes the company's team.
  const marketplace = createMarketplace();
  const [owner, colleague] = [new Phone({ marketplace }), new Phone({ marketplace })];

  await owner.open('/studio?section=company', { as: 'seller' });
  await owner.press('دعوة موظف مسجل');
  await owner.type('رقم هاتف حساب الموظف', DEMO_ACCOUNTS.buyer.phone);
  await owner.press('الصلاحية');
  await owner.type('بحث', 'مخزون');
  await owner.press('مخزون');
  await owner.press('حفظ ومتابعة');

  // The invitation went to the demo buyer's phone number, so the colleague has to sign in as
  // `buyer` to find it.
  await colleague.open('/studio?section=company', { as: 'buyer' });
  await colleague.shows('دعوة من فؤاد للإلكترونيات بدور مخزون');
  await colleague.press('قبول دعوة فؤاد للإلكترونيات');
  await colleague.shows('سارة محمود · مخزون');
  // The stock role may not manage the team.
  await colleague.hides('دعوة موظف مسجل');
  await colleague.press('مخزوني');
  await colleague.press('تعديل السعر والمخزون');
  // Typed in Arabic-Indic digits, ٧٧ must come back as 77.
  await colleague.type('الكمية المتاحة', '٧٧');
  await colleague.press('حفظ ومتابعة');
  await colleague.shows(/ 77 قطعة /);

  owner.start('/studio?section=company');
  await owner.press('إلغاء وصول سارة محمود');
  await owner.hides('سارة محمود · مخزون');
  colleague.start('/studio?section=company');
  await colleague.shows('إنشاء مساحة شركتي');
  await colleague.hides('فؤاد للإلكترونيات');
  expect([...owner.faults, ...colleague.faults]).toEqual([]);
});
