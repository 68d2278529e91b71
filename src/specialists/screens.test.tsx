/*
 * Runs the specialists', vehicles and broker screens as a signed-in member and works them through
 * their visible labels. `showScreen` signs the visitor in and gives `sent`, which lists the
 * requests made to a route, so most tests check both what was sent and what the screen shows
 * afterwards. Some tests use `prepare` to change the marketplace or its replies before the screen
 * loads. Confirmations are answered through the last entry in `alerts`, whose buttons are called
 * directly.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { alerts } from '@/testing/device';
import { replaceInReplies } from '@/testing/replaceInReplies';
import { press, showScreen, wait, write, type Visit } from '@/testing/showScreen';
import { visitorsOf } from '@/testing/visitors';

import { idOfPerson } from '../../server/seed/people';
import { BrokerScreen } from './broker/BrokerScreen';
import { SpecialistsScreen } from './SpecialistsScreen';
import { VehiclesScreen } from './vehicles/VehiclesScreen';

/**
 * The single route through which the tested actions are sent; the `action` or other fields in the
 * body tell them apart.
 */
const POST = 'POST /api/m/specialists';

test('a viewing can’t be requested with an unreadable time, and a requested one is shown with its car', async () => {
  const { sent } = await showScreen(<VehiclesScreen />, { as: 'buyer' });
  await press('حجز معاينة السيارة');
  const timeLabel = 'التاريخ والساعة YYYY-MM-DDTHH:mm (توقيت الجهاز)';
  // The last of these has the right pattern but names 30 February, so matching the pattern isn't
  // enough to be accepted.
  for (const unreadable of ['', 'بكرة العصر', '2050-02-30T10:00']) {
    write(timeLabel, unreadable);
    await press('طلب موعد المعاينة');
    screen.getByText('أدخل موعدًا صحيحًا.');
  }
  expect(sent(POST)).toEqual([]);
  // The same format in Arabic-Indic digits, for 10:00 on 1 March 2050.
  write(timeLabel, '٢٠٥٠-٠٣-٠١T١٠:٠٠');
  await press('طلب موعد المعاينة');
  // A date and time without an offset is read in the device's time zone. Deriving the expected
  // value in the same way keeps the test valid in every zone.
  const isoTime = new Date('2050-03-01T10:00').toISOString();
  expect(sent(POST)).toMatchObject([
    { action: 'appointment.create', kind: 'viewing', at: isoTime },
  ]);
  screen.getByText(/^معاينتك .* · بانتظار التأكيد$/);
});

test('an appointment isn’t cancelled unless the user confirms', async () => {
  const params = { section: 'appointments' };
  const { marketplace } = await showScreen(<SpecialistsScreen />, { as: 'seller', params });
  const { seller } = visitorsOf(marketplace);
  // Taken before the button is pressed, to be compared with what the server holds afterwards.
  const { appointments } = await seller.call('specialists');
  await press('إلغاء الموعد');
  // The first button declines. Its handler is called outside the testing library's own events, so
  // `act` is needed for React to apply the updates.
  await act(async () => alerts.at(-1)!.buttons[0]!.onPress!());
  // Gives a request time to arrive, so that an unwanted cancellation would show in the comparison.
  await wait();
  expect((await seller.call('specialists')).appointments).toEqual(appointments);
});

test('closing a form asks for confirmation if something was typed into it', async () => {
  await showScreen(<VehiclesScreen />, { as: 'buyer' });
  await press('حجز معاينة السيارة');
  await press('إلغاء');
  // An untouched form closes at once, without an alert.
  expect(alerts).toEqual([]);
  await press('حجز معاينة السيارة');
  write('مكان المعاينة العام', 'ميدان المحطة');
  await press('إلغاء');
  // Until the alert is answered, the form stays open and keeps the typed text. The second button
  // then discards it.
  screen.getByDisplayValue('ميدان المحطة');
  await act(async () => alerts.at(-1)!.buttons[1]!.onPress!());
  expect(screen.queryByDisplayValue('ميدان المحطة')).toBeNull();
});

// The first text uses the Arabic decimal separator: 12.5 becomes 1250 minor units. An empty field
// counts as a quote of 0.
test.each([
  ['12٫5', 1250],
  ['100', 10_000],
  ['', 0],
])('a quote typed as "%s" is sent as %d in minor units', async (text, quote) => {
  const params = { section: 'services' };
  const { sent } = await showScreen(<SpecialistsScreen />, { as: 'seller', params });
  await press('إرسال عرض السعر');
  // Words can't be read as an amount, so saving must send nothing and leave the form open for the
  // next entry.
  write('قيمة العرض', 'مجانًا');
  await press('حفظ ومتابعة');
  expect(sent(POST)).toEqual([]);
  write('قيمة العرض', text);
  await press('حفظ ومتابعة');
  expect(sent(POST)).toMatchObject([{ status: 'quoted', quote, simulateProvider: false }]);
  // The step starts only from "requested", so its button disappears once the service is quoted.
  expect(screen.queryByText('إرسال عرض السعر')).toBeNull();
});

test('maximum scores of a job’s test may be typed in Arabic or Persian digits', async () => {
  const params = { section: 'jobs' };
  const { sent } = await showScreen(<SpecialistsScreen />, { as: 'seller', params });
  await press('معايير الوظيفة وأسئلة الفرز');
  // The first line has an Arabic digit in its name as well as in its score, and the second has a
  // Persian score and no spaces. Only the scores after the bar are converted; the ٣ in the name
  // stays as typed.
  write('معيار التقييم | درجته القصوى، كل معيار بسطر', 'أول ٣ أيام | ٥\nالعرض|۱۰');
  await press('حفظ ومتابعة');
  expect(sent(POST)).toMatchObject([{ rubric: 'أول ٣ أيام | 5\nالعرض|10' }]);
  expect(screen.queryByText('حفظ ومتابعة')).toBeNull();
});

test('the address can name a single offer, and a new device report marks all parts as untested', async () => {
  const params = { section: 'devices', offer: 'rm750e-1' };
  const { sent } = await showScreen(<SpecialistsScreen />, { as: 'seller', params });
  await press('تقرير الحالة والبطارية والضمان');
  await press('حفظ ومتابعة');
  // `checks` is split off so that its values can be compared without naming the parts.
  const [{ checks, ...report }] = sent(POST) as [{ checks: Record<string, string> }];
  expect(report).toMatchObject({ offer: 'rm750e-1', grade: 'جيد', battery: '' });
  // A report saved without touching the parts must not claim that any of them works: all six are
  // sent as unknown.
  expect(Object.values(checks)).toEqual(Array(6).fill('unknown'));
  screen.getByText('الدرجة: جيد · صحة البطارية غير معلنة');
});

test('a visitor can review a viewing once', async () => {
  const params = { owner: String(idOfPerson('estate')) };
  const { sent } = await showScreen(<BrokerScreen />, { as: 'buyer', params });
  // Several of the broker's homes or visits may match the label, so the first is used.
  const [visit] = screen.getAllByLabelText(/^شقة 145 متر/);
  fireEvent.press(visit!);
  await press('4');
  write('تجربتك مع الموعد', 'وصلوا قبلي');
  await press('نشر تقييم الموعد');
  expect(sent(POST)).toMatchObject([{ action: 'broker.review', rating: 4, body: 'وصلوا قبلي' }]);
  screen.getByText('سارة محمود · 4/5');
  // The invitation to review is gone after publishing, which is what limits the visitor to one
  // review.
  expect(screen.queryByText('قيّم موعدك المسجل')).toBeNull();
});

test('property costs show without a price, and a minimum salary shows without a maximum', async () => {
  // Zero stands for a missing amount here and is falsy, so the test catches a screen that hides
  // the costs along with the price, or the whole salary along with its maximum.
  const prepare: Visit['prepare'] = (marketplace) =>
    replaceInReplies(marketplace, /specialists$/, { totalPrice: 0, salaryMin: 9000, salaryMax: 0 });
  await showScreen(<SpecialistsScreen />, {
    as: 'buyer',
    params: { section: 'properties' },
    prepare,
  });
  expect(screen.getAllByText('تفاصيل التكلفة المعلنة').length).toBeGreaterThan(0);
  await press('الوظائف');
  expect(screen.getAllByText(/^الراتب من 9,000 EGP · شهري/).length).toBeGreaterThan(0);
});

test('pressing the chosen currency doesn’t clear it in the job filters', async () => {
  await showScreen(<SpecialistsScreen />, { as: 'buyer', params: { section: 'jobs' } });
  await press('الفلاتر');
  write('الحد الأدنى للراتب المعلن', '1000');
  // EGP is already chosen, so this press must leave it chosen. The minimum salary is then still
  // compared in that currency and finds jobs.
  await press('EGP');
  await press('عرض النتائج');
  expect(screen.queryByText('لا وظائف بهذه المواصفات')).toBeNull();
});

test('an application without a hiring team sends no consent for one', async () => {
  // The id is known only once the job is published, so `prepare` fills it into this same object.
  // Passing a copy to `showScreen` would leave the listing empty.
  const params = { section: 'jobs', listing: '' };
  const { sent } = await showScreen(<SpecialistsScreen />, {
    as: 'buyer',
    params,
    prepare: (marketplace) =>
      void (params.listing = String(
        marketplace.publish('مطلوب سائق\ndrivers | 9000 | المعادي | seller | 1h | |')[0],
      )),
  });
  await press('تقديم ومشاركة سيرتي');
  await press('حفظ ومتابعة');
  // The unticked consents are texts among the answers, whereas the separate `teamConsent` is a
  // real boolean.
  expect(sent(POST)).toMatchObject([
    { answers: { consent: 'false', teamConsent: 'false', coverLetter: '' }, teamConsent: false },
  ]);
});

test('a new comment on an assessment keeps its scores', async () => {
  const params = { section: 'applications' };
  const { sent } = await showScreen(<SpecialistsScreen />, { as: 'seller', params });
  await wait(1000);
  // Fills in only the given fields, so the others are saved with whatever the form started with.
  const assess = async (entries: Record<string, string>) => {
    await press('تقييم الاختبار بالمعايير المعلنة');
    for (const [label, text] of Object.entries(entries)) write(label, text);
    await press('حفظ ومتابعة');
  };
  const [ad, reply] = ['وضوح الإعلان', 'أسلوب الرد'];
  const commentLabel = 'ملاحظات تظهر للمتقدم';
  await assess({
    [`${ad} — من 0 إلى 10`]: '7.5',
    [`${reply} — من 0 إلى 10`]: '4',
    [commentLabel]: 'حيد',
  });
  // Only the comment changes, so the scores seen next must come from the form's starting values.
  await assess({ [commentLabel]: 'جيد' });
  screen.getByText(`${ad}: 7.5/10`);
  screen.getByText(`${reply}: 4/10`);
  screen.getByText('جيد');

  // Zero is a score like any other and must not be taken for an empty field. The other score and
  // the comment are sent along unchanged, with the scores keyed by their position in the rubric.
  await assess({ [`${reply} — من 0 إلى 10`]: '0' });
  screen.getByText(`${reply}: 0/10`);
  expect(sent(POST).at(-1)).toMatchObject({ scores: { 0: '7.5', 1: '0', feedback: 'جيد' } });
});

test('saving the assignment form unchanged keeps the assigned person', async () => {
  const params = { section: 'applications' };
  const { sent } = await showScreen(<SpecialistsScreen />, { as: 'seller', params });
  await wait(1000);
  // The lookahead skips applications that have nobody assigned. The text is kept to check that it
  // is the same after saving.
  const assigned = screen.getByText(/^مسؤول الطلب: (?!لم يُعيّن)/).props.children;
  fireEvent.press(screen.getAllByLabelText('تعيين مسؤول توظيف')[1]!);
  await press('حفظ ومتابعة');
  expect(sent(POST)).toMatchObject([{ user: idOfPerson('noha') }]);
  screen.getByText(assigned);
});

// Every plain object inherits a `constructor` function, so looking up this status directly in a
// table of labels would find that function instead of nothing. The screens must fall back to the
// status itself.
test.each(['applications', 'appointments', 'services'])(
  'an unknown status "constructor" shows as it is in %s',
  async (section) => {
    await showScreen(<SpecialistsScreen />, {
      as: 'seller',
      params: { section },
      prepare: (marketplace) =>
        replaceInReplies(marketplace, /specialists$/, { status: 'constructor' }),
    });
    await wait(1000);
    expect(screen.getAllByText('constructor').length).toBeGreaterThan(0);
  },
);
