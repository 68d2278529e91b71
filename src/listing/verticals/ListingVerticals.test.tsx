/*
 * Renders the listing panels against a simulated marketplace and checks the texts on screen and,
 * where the payload matters, the requests sent. Each test publishes one listing through
 * `showPanels` and then acts as its seller, as a buyer or as the default visitor. The listings are
 * written as short texts, and the steps within a test build on each other, so their order matters.
 */
import { screen } from '@testing-library/react-native';

import { Api } from '@/core/marketApi';
import { useSession } from '@/core/SessionProvider';
import { readListingPageData } from '@/core/wire/listing';
import { useResource } from '@/kit/data/useResource';
import { pickers } from '@/platform/pickers';
import { fileTexts } from '@/testing/device';
import { replaceInReplies } from '@/testing/replaceInReplies';
import { press, showScreen, wait, write, type Visit } from '@/testing/showScreen';

import { ListingVerticals } from './ListingVerticals';

// No real picker opens in a test; each upload gets its files from a value queued with
// `mockResolvedValueOnce`.
jest.mock('@/platform/pickers', () => ({ pickers: { document: jest.fn() } }));

/** Publishes a listing and shows its panels. */
async function showPanels(listing: string, visit: Visit = {}) {
  // Assigned in `prepare`, where there is a marketplace to publish to. `Panels` reads the variable
  // when it loads, so it must be set before the first request.
  let id = 0;
  function Panels() {
    // As the resource's key, the viewer's id makes the listing load again when a test signs in as
    // somebody else. The job test relies on this to move from seller to buyer and back.
    const viewer = useSession(({ user }) => user?.id);
    const { data } = useResource(() => Api.listing(id).then(readListingPageData), [viewer]);
    return data && <ListingVerticals {...data} />;
  }
  const app = await showScreen(<Panels />, {
    ...visit,
    prepare(marketplace, session) {
      // Published before the visit's own `prepare` runs, so that step finds the listing in place.
      [id = 0] = marketplace.publish(listing);
      visit.prepare?.(marketplace, session);
    },
  });
  return { ...app, id };
}

const FLAT = `شقة 140 متر
apartments-sale | 4000000 | مدينة نصر | seller | 1h | building beige |
area=140; listingPurpose=بيع`;
/**
 * Sold, because the `deal` panel with the final price belongs to a sold listing.
 */
const SOLD_CAR = `تويوتا كورولا 2021
cars-sale | 1300000 | المعادي | seller | 1h | sedan white | sold
brand=تويوتا; model=كورولا; year=2021`;
const TYRES = `كاوتش
tyres-wheels | 5000 | المعادي | seller | 1h | wheel silver |`;
const JOB = `مطلوب سائق
drivers | 9000 | المعادي | seller | 1h | truck white |`;

test('the final price is read with Arabic digits, and an unreadable one is not sent', async () => {
  const app = await showPanels(SOLD_CAR, { as: 'seller' });
  // A function, so that each check reads the requests sent up to that moment.
  const reports = () => app.sent('POST /api/m/property-tools');
  write('السعر النهائي (ج.م)', 'مليون');
  await press('حفظ السعر النهائي');
  expect(screen.getByText('اكتب رقمًا صحيحًا دون كسور، مثل 1500.')).toBeTruthy();
  expect(reports()).toEqual([]);

  // Arabic digits with commas between the thousands; the request must carry the plain number
  // 1250000.
  write('السعر النهائي (ج.م)', '١,٢٥٠,٠٠٠');
  await press('حفظ السعر النهائي');
  expect(screen.getByText('شكرًا لك، حُفظ السعر النهائي.')).toBeTruthy();
  expect(reports()).toEqual([{ action: 'deal.report', listing: app.id, price: 1_250_000 }]);
});

test('an owner sends ownership papers, withdraws them, and links the flat to a project', async () => {
  await showPanels(FLAT, { as: 'seller' });
  // With `type: null` the upload falls back to a PDF type. The size of 8 matches the eight
  // characters of the text stored below.
  const paper = { uri: 'file:///deed.pdf', name: 'عقد.pdf', size: 8, type: null };
  fileTexts.set(paper.uri, '%PDF-1.7');
  const pick = jest.mocked(pickers.document);

  // One file more than the limit of five, so the upload stops with a message before anything is
  // sent.
  pick.mockResolvedValueOnce(Array.from({ length: 6 }, () => paper));
  await press('رفع المستندات للمراجعة');
  expect(screen.getByText('حتى 5 ملفات.')).toBeTruthy();

  pick.mockResolvedValueOnce([paper, paper]);
  await press('رفع المستندات للمراجعة');
  expect(screen.getByText('حالة المراجعة: قيد المراجعة')).toBeTruthy();
  expect(screen.queryByText('رفع المستندات للمراجعة')).toBeNull();

  // Withdrawing gives a status outside the three named ones, which is shown as cancelled, and the
  // upload button comes back.
  await press('سحب الطلب وحذف الملفات');
  expect(screen.getByText('حالة المراجعة: ملغاة')).toBeTruthy();
  expect(screen.getByText('رفع المستندات للمراجعة')).toBeTruthy();

  // The first press loads the directory; the picker pressed next exists only after that.
  await press('اختيار مشروع من الدليل');
  await press('المشروع');
  await press('ربوة زايد — الواحة للتطوير العقاري');
  expect(screen.getByText('ضمن مشروع: ربوة زايد')).toBeTruthy();
  await press('المشروع');
  await press('بدون مشروع');
  expect(screen.queryByText('ضمن مشروع: ربوة زايد')).toBeNull();
});

test('the seller of a part lists the cars it fits', async () => {
  await showPanels(TYRES, { as: 'seller' });
  await press('تحديد السيارات المتوافقة');
  await press('الماركة');
  await press('كيا');
  write('من سنة', '2015');
  await press('إضافة للقائمة');
  // The last car is saved without adding it to the list first.
  await press('الماركة');
  await press('تويوتا');
  // Only the last year is filled in, so the range is open at the start: `…–2019`. The Kia above
  // has the opposite case.
  write('إلى سنة', '2019');
  await press('حفظ التوافق');
  expect(screen.getByText('كيا (كل الموديلات) 2015–…')).toBeTruthy();
  expect(screen.getByText('تويوتا (كل الموديلات) …–2019')).toBeTruthy();
  expect(screen.getByText('تحديد السيارات المتوافقة')).toBeTruthy();
});

test('a job accepts quick applications once its owner turns them on', async () => {
  const app = await showPanels(JOB, { as: 'seller' });
  await press('متوقف — اضغط للتفعيل');
  expect(screen.getByText('مفعّل — اضغط للإيقاف')).toBeTruthy();

  await app.signIn('buyer');
  await press('تقديم سريع بدون سيرة');
  // The area is still empty, so this attempt shows a message and the form stays open for the next
  // one.
  await press('إرسال الطلب');
  expect(screen.getByText('اكتب المنطقة التي تسكن فيها.')).toBeTruthy();
  write('المنطقة', 'حلوان');
  // Arabic digits with the Arabic decimal separator, expected in the request as 2.5. The name
  // expected there was never typed: it is filled in from the profile.
  write('سنوات الخبرة', '٢٫٥');
  await press('إرسال الطلب');
  expect(screen.getByText('✓ أرسلت طلبًا سريعًا لهذه الوظيفة.')).toBeTruthy();
  expect(app.sent('POST /api/m/talent').at(-1)).toMatchObject({
    name: 'سارة محمود',
    area: 'حلوان',
    experienceYears: 2.5,
  });

  await app.signIn('seller');
  expect(screen.getByText('الطلبات السريعة (1)')).toBeTruthy();
});

test.each([
  [SOLD_CAR, 'احسب قسط التمويل'],
  [JOB, 'تقييمات الموظفين لجهة العمل'],
])(
  'buttons that need no data wait only a second for the slow section above them',
  async (listing, button) => {
    await showPanels(listing, {
      // Requests to both topics stay unanswered, so one pattern serves the car and the job case.
      prepare: (marketplace) => void marketplace.misbehave({ path: /autos|talent/, how: 'hang' }),
    });
    expect(screen.queryByText(button)).toBeNull();
    await wait(1000);
    // `getByText` throws if the text is missing, so this line is a check in itself.
    screen.getByText(button);
  },
);

test('the booking calendar is also offered if the price is in riyals', async () => {
  // Unlike the value estimate, the calendar button doesn't depend on a price in Egyptian pounds.
  await showPanels('شاليه\nchalets | 900 | المعادي | seller | 2h | |', {
    as: 'seller',
    prepare: (marketplace) => replaceInReplies(marketplace, /listings/, { currency: 'SAR' }),
  });
  screen.getByText('فعّل تقويم الحجز');
});
