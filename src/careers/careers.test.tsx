/*
 * Tests the careers screen through its sections, by pressing and typing as a user would and then
 * checking the texts, the requests and the address. Each test opens one section, mostly as a
 * signed-in buyer or seller. Expected requests matter as much as the visible result, because
 * several tests prove that something was not sent.
 */
import { screen } from '@testing-library/react-native';

import { links } from '@/platform/links';
import { alerts } from '@/testing/device';
import { replaceInReplies } from '@/testing/replaceInReplies';
import { press, showScreen, wait, write, type Visit } from '@/testing/showScreen';

import { SKILL_TESTS } from '../../server/seed/skillTests';
import { CareersScreen } from './CareersScreen';

const REQUEST = 'POST /api/m/talent';
/**
 * The section goes in as a route parameter, and a visit can add further ones, such as the employer
 * for reviews.
 */
const show = (section: string, visit: Visit = {}) =>
  showScreen(<CareersScreen />, { ...visit, params: { section, ...visit.params } });

test('guests can read salaries and reviews, and have to sign in for the rest', async () => {
  // An unknown section must still give a guest something usable, here the prompt to sign in.
  const { sent } = await show('no such section');
  screen.getByText('تسجيل الدخول');
  await press('الرواتب');
  screen.getByText('كل الوظائف');
  expect(screen.queryByLabelText('المدينة')).toBeNull();
  write('المسمى الوظيفي (مثل: محاسب، سائق)', 'رائد فضاء');
  // Typing alone doesn't change the statistics, which are still about all jobs.
  screen.getByText('كل الوظائف');
  await press('عرض الرواتب');
  screen.getByText('«رائد فضاء» في كل مصر');
  screen.getByText('العينة غير كافية (0 فقط). لا نعرض أرقامًا من عينات صغيرة.');
  await press('تقييم الشركات');
  screen.getByText('افتح صفحة جهة العمل من إعلان وظيفة لقراءة تقييماتها.');
  // The set ignores how often the salaries were loaded. It proves that a guest triggers no request
  // for any other view of this topic.
  const views = sent('GET /api/m/talent').map((query) => (query as { view: string }).view);
  expect(new Set(views)).toEqual(new Set(['salaries']));
});

test('a user shows their CV to employers, and hides it again', async () => {
  const { sent } = await show('profile', { as: 'buyer' });
  // Typed as an Arabic digit on purpose: the request below must contain the number 6.
  write('سنوات الخبرة', '٦');
  await press('أنا متاح للعمل — أظهر سيرتي');
  screen.getByText('✓ أنت متاح للعمل');
  await press('إيقاف الظهور لأصحاب العمل');
  screen.getByText('غير ظاهر لأصحاب العمل');
  expect(sent(REQUEST)).toMatchObject([
    { openToWork: true, cityId: 101, experienceYears: 6 },
    { openToWork: false },
  ]);
});

// Hiding a CV must work even when the stored years are a fraction or as high as 61, and must send
// them back unchanged.
test.each([2.5, 61])(
  'a CV can be hidden although %d years of experience are stored',
  async (years) => {
    const { sent } = await show('profile', {
      as: 'buyer',
      prepare: (market) =>
        replaceInReplies(market, /talent$/, { openToWork: true, experienceYears: years }),
    });
    await press('إيقاف الظهور لأصحاب العمل');
    expect(sent(REQUEST)).toMatchObject([{ openToWork: false, experienceYears: years }]);
  },
);

// Also covers leaving halfway: switching section after one answer brings up a question about
// unsaved work.
test('a skill test can be handed in once all questions are answered, and gives its badge', async () => {
  const { title, questions, skill } = SKILL_TESTS[0]!;
  const { sent } = await show('tests', { as: 'seller' });
  await press('ابدأ الاختبار');
  screen.getByText(title);
  await press(questions[0]!.options[0]!);
  await press('الرواتب');
  expect(alerts.pop()?.title).toBe('الخروج دون حفظ؟');
  // Tries to hand in before each answer, so with every number of answers short of all of them
  // nothing may be sent. Only the press after the loop succeeds.
  for (const { options, answer } of questions) {
    await press('تسليم الإجابات');
    expect(sent(REQUEST)).toEqual([]);
    await press(options[answer]!);
  }
  await press('تسليم الإجابات');
  screen.getByText('النتيجة: 100٪');
  screen.getByLabelText(`شارة مهارة ${skill} بدرجة 100`);
});

test('"more" loads the next page of the submitted search, not of newly typed text, and a message to a candidate opens the chat', async () => {
  const { sent, address } = await show('candidates', { as: 'seller' });
  await press('بحث في السير');
  // Typed but not submitted, so the request for page 2 must not contain it.
  write('المسمى', 'طباخ');
  await press('المزيد');
  const [last] = sent('GET /api/m/talent').slice(-1);
  expect(last).toMatchObject({ view: 'candidates', page: '2' });
  expect(last).not.toHaveProperty('title');
  // Counts the cards of both pages together. The missing "more" button shows that page 2 was the
  // last.
  expect(screen.getAllByText('تواصل مع المرشح')).toHaveLength(9);
  expect(screen.queryByText('المزيد')).toBeNull();

  await press('تواصل مع المرشح');
  await press('إرسال عبر رسائل تافريو');
  expect(sent(REQUEST)).toMatchObject([{ message: expect.stringMatching(/^مرحبًا رامي، /) }]);
  expect(address()).toMatch(/^\/chat\/\d+$/);
});

test('a message that is sent late doesn’t close the form for the next candidate', async () => {
  const { marketplace, address } = await show('candidates', { as: 'seller' });
  await press('بحث في السير');
  await press('تواصل مع المرشح');
  // Holds back the reply for three seconds, long enough to open another form.
  marketplace.misbehave({ path: '/api/m/talent', method: 'POST', how: { delay: 3000 } });
  await press('إرسال عبر رسائل تافريو');
  // The card with the open form has no contact button, so this press reaches a different candidate
  // and closes the first form.
  await press('تواصل مع المرشح');
  write('رسالتك', 'هل تعمل بنظام الورديات؟');
  await wait(3000);
  // The late reply has arrived by now. The new text is still there, and the address shows that no
  // chat was opened.
  expect(screen.getByLabelText('رسالتك').props.value).toBe('هل تعمل بنظام الورديات؟');
  expect(address()).toMatch(/^\/screen/);
});

test('a call marks a new application as contacted, unless it could not be made', async () => {
  const { sent } = await show('quick', { as: 'seller' });
  // Fails the first call only; the later ones succeed.
  const open = jest.spyOn(links, 'open').mockRejectedValueOnce(new Error('لا يوجد تطبيق اتصال.'));
  await press('اتصال 01012345678');
  expect(alerts.at(-1)?.text).toBe('لا يوجد تطبيق اتصال.');
  expect(sent(REQUEST)).toEqual([]);

  open.mockResolvedValue();
  await press('اتصال 01012345678');
  expect(sent(REQUEST)).toMatchObject([{ action: 'quick.status', status: 'contacted' }]);
  await press('اتصال 01012345678');
  // Still one request: calling an applicant who is already marked as contacted doesn't send the
  // status again.
  expect(sent(REQUEST)).toHaveLength(1);
});

// The steps build on each other: two rejected attempts, the published review, its edit, and the
// deletion that brings back the initial button.
test('a review is written, changed and deleted', async () => {
  await show('reviews', { as: 'buyer', params: { employer: '2' } });
  await press('قيّم جهة العمل هذه');
  await press('نشر التقييم');
  // The error message comes from the server.
  screen.getByText('اكتب عنوان التقييم.');
  write('عنوان التقييم', 'تجربة جيدة');
  await press('نشر التقييم');
  screen.getByText('اكتب ميزة أو عيبًا واحدًا على الأقل.');
  write('الإيجابيات', 'ساعات مرنة');
  await press('نشر التقييم');
  screen.getByText('نُشر تقييمك دون اسمك. شكرًا لك.');
  await press('تعديل تقييمي');
  write('السلبيات', 'الدوام 9 ساعات');
  await press('نشر التقييم');
  screen.getByText('قيد المراجعة');
  await press('حذف تقييمي');
  screen.getByText('قيّم جهة العمل هذه');
});
