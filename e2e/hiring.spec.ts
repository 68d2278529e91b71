/*
 * Follows one application from both sides. The job seeker completes a CV, earns a badge and
 * applies, then the employer moves the application on and schedules an interview, which the seeker
 * confirms. Each side's check depends on what the other has just done, so the order matters. Along
 * the way it checks that consent is required and that the employer's private note stays private.
 */
import { SKILL_TESTS } from '../server/seed/skillTests';
import { cardOf, expect, press, test } from './app';

const JOB = 'مطلوب مسؤول مبيعات أونلاين لمتجر إلكترونيات';
/**
 * Taken from the data that fills the server, so the test's questions and correct answers needn't
 * be repeated here.
 */
const SALES_TEST = SKILL_TESTS.find(({ title }) => title === 'مهارات البيع')!;

test('a job seeker passes a skill test and applies, and the employer schedules an interview', async ({
  app,
}) => {
  test.slow();
  const seeker = app.page;
  await app.open('/specialists?section=cv', { as: 'buyer' });
  await press(seeker, 'تحرير السيرة والخصوصية');
  await seeker.getByLabel('المسمى المهني').fill('مسؤولة مبيعات ومحاسبة');
  await press(seeker, 'حفظ ومتابعة');
  await expect(seeker.getByText('مسؤولة مبيعات ومحاسبة')).toBeVisible();

  const chooser = seeker.waitForEvent('filechooser');
  await press(seeker, 'إضافة ملف PDF للسيرة');
  // The file is made in memory and holds just the opening bytes of a PDF, enough for an upload
  // whose name is what the test looks for.
  const cv = { name: 'cv-sara.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') };
  await (await chooser).setFiles(cv);
  await expect(seeker.getByText('cv-sara.pdf')).toBeVisible();

  await press(seeker, 'متاح للعمل واختبارات المهارات');
  await press(seeker, 'اختبارات المهارات');
  await cardOf(seeker, SALES_TEST.title, 'ابدأ الاختبار')
    .getByRole('button', { name: 'ابدأ الاختبار' })
    .tap();
  // The answer is an index into the options. Picking the right one each time leads to the full 100
  // per cent below.
  for (const { options, answer } of SALES_TEST.questions) await press(seeker, options[answer]!);
  await press(seeker, 'تسليم الإجابات');
  await expect(seeker.getByText('✓ حصلت على الشارة (100٪)')).toBeVisible();
  await seeker.goBack();
  await expect(seeker.getByText(/مبيعات · 100/)).toBeVisible();

  await press(seeker, 'الوظائف');
  await seeker.getByPlaceholder('الكلمات المفتاحية').fill('لمتجر إلكترونيات');
  await press(seeker, 'تقديم ومشاركة سيرتي');
  await seeker.getByLabel('متى يمكنك بدء العمل؟').fill('أول الشهر');
  await seeker.getByLabel('ما آخر راتب شهري حصلت عليه؟').fill('9000');
  await press(seeker, 'حفظ ومتابعة');
  // The first attempt is refused for lack of consent. After agreeing, the seeker submits again
  // without retyping, so the form has to keep both answers.
  await expect(seeker.getByText('وافق على مشاركة سيرتك لإرسال الطلب.')).toBeVisible();
  await press(seeker, 'نعم');
  await press(seeker, 'حفظ ومتابعة');
  await expect(seeker.getByText('سبق التقديم — تابع الحالة في التوظيف.')).toBeVisible();

  const employer = await app.openOnNewPhone('/notifications', { as: 'seller' });
  await employer.getByText('طلب توظيف جديد').first().tap();
  // A locator searches the page anew at each use, so this one still works after the forms opened
  // from the card have closed.
  const candidate = cardOf(employer, `${JOB} · سارة محمود`, 'جدولة مقابلة');
  await expect(candidate.getByText('أول الشهر')).toBeVisible();
  await expect(candidate.getByRole('button', { name: 'فتح الملف: cv-sara.pdf' })).toBeVisible();
  await candidate.getByRole('button', { name: 'تحديث المرحلة والملاحظة الخاصة' }).tap();
  await press(employer, 'مرحلة الطلب');
  await press(employer, 'مقابلة');
  // This text is looked for on the seeker's phone later, where it must not appear.
  await employer.getByLabel('ملاحظة داخلية لا يراها المتقدم').fill('أقوى المرشحات');
  await press(employer, 'حفظ ومتابعة');
  await candidate.getByRole('button', { name: 'جدولة مقابلة' }).tap();
  await employer.getByLabel('المكان أو رابط المقابلة').fill('فرع المعادي، شارع ٩');
  await press(employer, 'حفظ ومتابعة');
  await press(employer, 'حسنًا');
  await press(employer, 'المواعيد');
  const interview = cardOf(employer, 'فرع المعادي، شارع ٩', 'إلغاء الموعد');
  await expect(interview.getByText('بانتظار التأكيد')).toBeVisible();
  await expect(interview.getByText('سارة محمود')).toBeVisible();

  // Opens on the seeker's phone, while the employer's page stays where it is.
  await app.open('/specialists?section=applications');
  // The new stage shows that the application has loaded, so the missing note below means
  // something.
  await expect(seeker.getByText('مقابلة', { exact: true }).first()).toBeVisible();
  await expect(seeker.getByText('أقوى المرشحات')).toBeHidden();
  await press(seeker, 'المواعيد');
  const invitation = cardOf(seeker, 'فرع المعادي، شارع ٩', 'إلغاء الموعد');
  await invitation.getByRole('button', { name: 'تأكيد الموعد' }).tap();
  await expect(invitation.getByText('مؤكد', { exact: true })).toBeVisible();

  // Fetches the confirmed state. The interview locator from before the reload can be used again,
  // since it is resolved on the new page.
  await employer.reload();
  await press(employer, 'المواعيد');
  await expect(interview.getByText('مؤكد', { exact: true })).toBeVisible();
});
