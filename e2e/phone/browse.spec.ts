/*
 * Follows buyers and sellers through search, saved searches, categories, places and links on the
 * simulated phone. Tests that need new listings publish them straight to the marketplace while the
 * app is open, so the app has to learn of them by itself or, in one case, must not. Going back is
 * part of many tests, because the earlier screen has to show what changed in the meantime. The
 * last test controls when a reply arrives, to tell which requests the app makes on its own.
 */
import { idOfPerson } from '../../server/seed/people';
import { visitorsOf } from '../../src/testing/visitors';
import { Phone } from './phone';
import { isListing } from './screen';
import { expect, test } from './test';

test('a buyer searches by price and place, saves the search, and sees a new match', async ({
  phone,
  marketplace,
}) => {
  await phone.open('/', { as: 'buyer' });
  await phone.press('ابحث في السوق');
  // One sentence carries the product, the place and a highest price of 30 thousand, which the
  // search has to take apart.
  await phone.type('ابحث في السوق', 'آيفون في مدينة نصر تحت 30 ألف', { submit: true });
  await phone.shows('نتيجة واحدة');
  await phone.shows(/آيفون 13 أزرق/);

  await phone.press(/احفظ البحث/);
  await phone.press('احفظ وفعّل التنبيه');
  await phone.hides('احفظ وفعّل التنبيه');

  // Meets all three conditions: an iPhone, in the same place, for 19,500, which is below 30,000.
  // The results therefore grow from one to two.
  marketplace.publish(`آيفون 12 أبيض 128 جيجا بحالة ممتازة
phones | 19500 | مدينة نصر | karim | 0m | phone white |
brand=آبل; storage=128GB; condition=مستعمل
بالعلبة والشاحن.`);

  phone.start('/saved-searches');
  await phone.press('عرض النتائج (1 جديد)');
  await phone.shows('نتيجتان');
  await phone.shows(/آيفون 12 أبيض/);
});

test('a deleted saved search can be saved again from its results', async ({
  phone,
  marketplace,
}) => {
  const [savedMessage, alertMessage] = [/^حفظنا بحثك/, 'سننبهك عند إضافة منتج يطابق هذا البحث.'];
  await phone.open('/', { as: 'buyer' });
  await phone.press('ابحث في السوق');
  await phone.type('ابحث في السوق', 'كنبة', { submit: true });
  await phone.shows(alertMessage);
  await phone.press(/^احفظ البحث/);
  await phone.press('احفظ وفعّل التنبيه');
  await phone.shows(savedMessage);

  // A second saved search, created outside the app, gives the first pass of the loop something
  // else to delete.
  await visitorsOf(marketplace).buyer.call('saved-searches', { title: 'عود', query: { q: 'عود' } });
  // The first pass deletes the other search, so these results must still count as saved. The
  // second deletes their own search, and the button to save must return.
  for (const staysSaved of [true, false]) {
    await phone.press('إدارة');
    await phone.press('حذف البحث وإيقاف التنبيه');
    await phone.wait(1000);
    await phone.back();
    await phone.shows(staysSaved ? savedMessage : /^احفظ البحث/);
    if (staysSaved) await phone.shows(alertMessage);
    else await phone.hides(alertMessage);
  }
});

test('search results remove blocked sellers and the user’s deleted listings, mark sold ones, and don’t reload otherwise', async ({
  phone,
  marketplace,
}) => {
  const publish = (kind: string, seller: string) =>
    marketplace.publish(`ربابة ${kind}\nguitars | 4200 | المعادي | ${seller} | 0m | oud brown`);
  // Two listings of Mona's and one of the buyer's make three results, so blocking Mona must leave
  // one.
  publish('قديمة', 'mona');
  publish('صغيرة', 'mona');
  publish('بدوية', 'buyer');
  await phone.open('/?q=ربابة', { as: 'buyer' });
  await phone.shows('3 نتائج');
  // Published after the results were loaded. It matches the search, so it would show up if the
  // list were fetched again.
  publish('جديدة', 'karim');

  await phone.press('ربابة قديمة');
  await phone.press('منى شريف');
  await phone.press('حظر هذا المستخدم');
  await phone.answer('حظر');
  await phone.hides('حظر هذا المستخدم');
  await phone.back();
  // A reload would give two results here, the buyer's listing and Karim's new one.
  await phone.shows('نتيجة واحدة');
  await phone.hides('ربابة صغيرة');

  await phone.press('حسابي');
  await phone.press('إعلاناتي');
  await phone.press('تحديد كمباع');
  await phone.shows('إعادة النشر');
  // Two presses: from the user's listings to the profile, and from there to the results.
  await phone.back();
  await phone.back();
  await phone.shows('تم البيع');

  await phone.press('حسابي');
  await phone.press('إعلاناتي');
  await phone.press('حذف');
  await phone.answer('حذف');
  await phone.shows('أضف إعلانك الأول');
  await phone.back();
  await phone.back();
  await phone.hides('ربابة بدوية');
  // Still absent after a block, a sale and a deletion, so the list was updated in place each time.
  await phone.hides('ربابة جديدة');
});

test('choosing Saudi Arabia and English changes home and the categories', async ({ phone }) => {
  await phone.open('/browse-location', { as: 'buyer' });
  await phone.press('سوق التصفح');
  await phone.press('السعودية');
  await phone.press('عرض الإعلانات في السعودية');
  await phone.shows('اختيار موقع البحث: السعودية');

  await phone.press('حسابي');
  await phone.press('اللغة والعرض');
  await phone.press('English');
  await phone.press('Home');
  // The chosen country must outlast the change of language, with its name now in English.
  await phone.shows('Choose where to search: Saudi Arabia');
  await phone.press('Categories');
  await phone.shows(/Cars/);
});

test('the app asks for the location permission again after the user closed the question or refused once', async ({
  phone,
}) => {
  await phone.open('/location-setup', { as: 'buyer' });
  // Answers to three successive questions. The loop below uses up the first two, which must end in
  // the same message, and the press after it gets the permission.
  phone.memory.location.answers = ['close', 'refuse', 'allow'];
  for (let refused = 0; refused < 2; refused++) {
    await phone.press('استخدم موقعي الحالي');
    // The message may take a while to come, so up to 30 seconds are allowed.
    await phone.until(() => Boolean(phone.alert), 30_000);
    expect(phone.alert).toMatch(/^لم تسمح لتافريو/);
    await phone.answer('حسنًا');
  }
  await phone.press('استخدم موقعي الحالي');
  await phone.wait(15_000);
  await phone.shows(/^📍 قرب/);
});

test('a place is shared in a chat even if the user takes long to turn on the phone’s location', async ({
  phone,
}) => {
  await phone.open('/chat/1001', { as: 'buyer' });
  // The app has the permission, but the phone's location is switched off, so the user must first
  // turn it on.
  Object.assign(phone.memory.location, { allowed: true, on: false });
  await phone.press('المرفقات والأدوات');
  await phone.press('موقعي');
  await phone.type('وصف المكان (اختياري)', 'أمام المدخل');
  await phone.press('مشاركة موقع تقريبي');
  await phone.wait(15_000);
  await phone.shows('أمام المدخل');
  // The wait must not have ended in an error message along the way.
  expect(phone.alert).toBeUndefined();
});

test('the back button leads from a category to the list of all categories', async ({ phone }) => {
  await phone.open('/categories?cat=cars&sub=cars-sale');
  await phone.press('العودة للفئات');
  await phone.shows('كل الإعلانات');
  await phone.back();
  // This field belongs to the list of all categories, so finding it shows that going back worked.
  await phone.type('ابحث عن قسم أو منتج', 'قطط');
  await phone.press(/^مواشي/);
  await phone.shows('قطط وكلاب');
});

test('a category opens from a page outside the tabs', async ({ phone }) => {
  await phone.open('/rental-application', { as: 'staff' });
  await phone.press('تصفح العقارات');
  await phone.shows('شقق للبيع');
});

test('a seller’s page leads to all their listings as search results', async ({ phone }) => {
  await phone.open(`/seller?id=${idOfPerson('books')}`, { as: 'buyer' });
  await phone.press('عرض جميع الإعلانات');
  // Arabic puts this singular after numbers such as 11 to 99 and a plural after 3 to 10, so the
  // pattern expects a seller with more than ten listings.
  await phone.shows(/^\d+ نتيجة/);
});

test('a link with a repeated parameter uses the first value', async ({ phone }) => {
  // The first value asks for iPhones and the second for flats; the iPhone must be found.
  await phone.open('/?q=آيفون&q=شقة');
  await phone.shows(/آيفون 13 أزرق/);
  phone.start('/categories?cat=cars&cat=phones');
  await phone.shows('سيارات للبيع');
});

test('a search opened by a link is requested once, and the home feed only when the user goes home', async ({
  marketplace,
}) => {
  const paths: string[] = [];
  let sendCategories = () => {};
  // The promise's function runs at once, so sendCategories is the real resolver before the phone
  // is created.
  const resultsAreThere = new Promise<void>((resolve) => (sendCategories = resolve));
  const phone = new Phone({
    marketplace: {
      async fetch(request) {
        const { pathname } = new URL(request.url);
        paths.push(pathname);
        // This reply is held back until the results are visible, so they must appear without it.
        // Its late arrival must not cause a second search.
        if (pathname === '/api/m/meta') await resultsAreThere;
        return marketplace.fetch(request);
      },
    },
  });
  await phone.open('/?q=آيفون');
  await phone.shows(/آيفون 13 أزرق/);
  sendCategories();
  // Gives the app time to react to the late reply before the requests are counted.
  await phone.wait(5000);
  expect(paths.filter((path) => path === '/api/m/listings')).toHaveLength(1);
  expect(paths).not.toContain('/api/m/home');
  // Going back from a search opened by a link leads home, and now the feed has to load.
  await phone.back();
  await phone.sees(isListing, 'the feed');
});
