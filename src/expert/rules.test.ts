/*
 * Runs the rules for decision files against a state in memory, and checks refusals, limits and
 * what is stored after an action. `createFile` gives each test a fresh state with one file in it,
 * and functions that act on that state, which `applyExpert` changes in place. Ids come from a
 * counter and the time is a fixed text, so the results don't depend on when the tests run. A test
 * changes the user or the clock by passing overrides.
 */
import {
  applyExpert,
  emptyExpert,
  expertShares,
  expertView,
  type ExpertContext,
  type ExpertState,
} from './rules';

const ME = 1;
const OTHER_USER = 2;
const NOW = '2026-03-01T10:00:00.000Z';

const home = { id: 7, title: 'شقة بمدينة نصر', category: 'real-estate', price: 4_350_000 };
/**
 * For a property file in EGP, listing 7 fits, 8 has the wrong category and 9 the wrong currency.
 */
const LISTINGS = [
  home,
  { ...home, id: 8, category: 'cars' },
  { ...home, id: 9, attrs: { _currency: 'SAR' } },
];

/** Creates a decision file, and functions that act on it as its owner or as another user. */
function createFile({ sector = 'property', currency = 'EGP' } = {}) {
  const state: ExpertState = emptyExpert();
  let lastId = 0;
  const context: ExpertContext = { actor: { id: ME }, id: () => ++lastId, now: NOW };
  const send = (body: object, overrides: Partial<ExpertContext> = {}) =>
    applyExpert(state, { ...body }, { ...context, ...overrides }, LISTINGS);
  // Looks the file up anew on each call, so that `act` sends the current revision. After the
  // deletion it gives undefined, despite its type.
  const file = () => state.records.find(({ owner }) => owner === ME)!;
  // `fields` is spread last, so that a test can send a wrong `id` or `revision`. When another user
  // acts, the request still names the file of ME.
  const act = (action: string, fields: object = {}, overrides: Partial<ExpertContext> = {}) =>
    send({ action, id: file().id, revision: file().revision, ...fields }, overrides);
  const create = (fields: object = {}, overrides?: Partial<ExpertContext>) =>
    send({ action: 'expert.create', sector, title: 'بيت العيلة', currency, ...fields }, overrides);
  create();
  return { state, send, act, create, file };
}

// Each row goes to a new property file in EGP with nothing ticked, which is why even the share
// with a valid recipient and 24 hours is refused. The key '01' fails although it equals 1 as a
// number: keys are compared as texts.
test.each<[string, object, string]>([
  ['expert.create', { title: ' س ' }, 'اختر تخصصًا واكتب عنوان الملف.'],
  ['expert.create', { sector: 'Jobs' }, 'اختر تخصصًا واكتب عنوان الملف.'],
  ['expert.create', { sector: 'cars', title: 'شقة', currency: 'egp' }, 'اختر عملة صحيحة.'],
  ['expert.save', { id: 99 }, 'الملف غير موجود أو لا تملكه.'],
  ['expert.save', { revision: '1' }, 'تغير الملف. حدّث الصفحة قبل الحفظ.'],
  ['expert.save', { title: 'س' }, 'اكتب عنوانًا من حرفين على الأقل.'],
  ['expert.save', { title: 'شقة', note: 5 }, 'أدخل نصًا صحيحًا.'],
  ['expert.check', { key: '01', checked: true }, 'بند الفحص غير صالح.'],
  ['expert.check', { key: '5', checked: true }, 'بند الفحص غير صالح.'],
  ['expert.check', { key: '1', checked: 'true' }, 'بند الفحص غير صالح.'],
  ['expert.stage', { stage: 6 }, 'أدخل رقمًا صالحًا غير سالب.'],
  ['expert.stage', { stage: 2.5 }, 'مرحلة غير صالحة.'],
  ['expert.stage', { stage: '' }, 'مرحلة غير صالحة.'],
  ['expert.stage', { stage: 2, note: null }, 'أدخل نصًا صحيحًا.'],
  ['expert.candidate', { listing: null }, 'الإعلان غير متاح.'],
  ['expert.candidate', { listing: 8 }, 'الإعلان من فئة مختلفة عن الملف.'],
  ['expert.candidate', { listing: 9 }, 'عملة الإعلان مختلفة عن عملة الملف.'],
  ['expert.candidate', { title: 'س' }, 'اكتب اسم الاختيار.'],
  ['expert.candidate.remove', { candidate: 99 }, 'الاختيار غير موجود.'],
  ['expert.share', { recipient: ME, hours: 24 }, 'اختر مستلمًا ومدة مشاركة صحيحة.'],
  ['expert.share', { recipient: OTHER_USER, hours: 48 }, 'اختر مستلمًا ومدة مشاركة صحيحة.'],
  ['expert.share', { recipient: OTHER_USER, hours: 24 }, 'حدد بنود المعاينة المنجزة أولًا.'],
  ['expert.paint', {}, 'عملية غير مدعومة.'],
])('applyExpert refuses %s with %j, and changes nothing', (action, fields, sentence) => {
  const { state, act } = createFile();
  // The copy is needed because the state is changed in place; without it, the state would be
  // compared with itself.
  const before = structuredClone(state);
  expect(() => act(action, fields)).toThrow(sentence);
  expect(state).toEqual(before);
});

test('only the owner may touch a file', () => {
  const { act } = createFile();
  const otherUser = { actor: { id: OTHER_USER } };
  expect(() => act('expert.delete', {}, otherUser)).toThrow('الملف غير موجود أو لا تملكه.');
});

test('saving a file clears the fields that aren’t sent any more', () => {
  const { act, file } = createFile();
  const values = { area: '145' };
  // The budget is sent as text and stored as a number, and the note loses its outer spaces.
  act('expert.save', { title: 'شقة العيلة', budget: '5000000', values, note: ' قرب المترو ' });
  expect(file()).toMatchObject({ budget: 5_000_000, values, note: 'قرب المترو', revision: 2 });
  act('expert.save', { title: 'شقة العيلة' });
  expect(file()).toMatchObject({ values: {}, note: '', revision: 3 });
  expect(file()).not.toHaveProperty('budget');
});

test('the log keeps the last hundred stages', () => {
  const { act, file } = createFile();
  // The creation is the first entry, so 99 more fill the log to exactly 100 and push nothing out
  // yet.
  for (let count = 0; count < 99; count++) act('expert.stage', { stage: String(count % 6) });
  expect(file().history[0]).toMatchObject({ note: 'إنشاء الملف' });
  // This 101st entry pushes out the creation, so the log now begins with the loop's first stage,
  // 0.
  act('expert.stage', { stage: 5 });
  expect(file()).toMatchObject({ stage: 5, history: { length: 100 } });
  expect(file().history[0]).toEqual({ at: NOW, stage: 0, note: '' });
});

test('a decision file compares up to four options: each listing only once, and at its own price', () => {
  const { act, file } = createFile();
  // The price of 5 is ignored in favour of the listing's 4,350,000, while the fees are taken from
  // the request.
  act('expert.candidate', { listing: 7, price: '5', fees: '100' });
  expect(file().candidates).toEqual([
    expect.objectContaining({ source: 'listing', listing: 7, price: home.price, fees: 100 }),
  ]);
  expect(() => act('expert.candidate', { listing: 7 })).toThrow('الإعلان موجود بالفعل.');
  // Only listings must be unique: the same title is accepted three times, which fills the file to
  // four.
  for (let count = 0; count < 3; count++) act('expert.candidate', { title: 'شقة خالي' });
  expect(() => act('expert.candidate', { title: 'خامسة' })).toThrow('قارن حتى 4');
  act('expert.candidate.remove', { candidate: file().candidates[0]!.id });
  expect(file().candidates.map(({ source }) => source)).toEqual(['manual', 'manual', 'manual']);
});

test('files of some sectors take listings of every category, but only in their own currency', () => {
  const { act, file } = createFile({ sector: 'retail', currency: 'SAR' });
  act('expert.candidate', { listing: 9 });
  expect(file().candidates).toHaveLength(1);
  // The refusal names the currency, so the category `cars` was no obstacle.
  expect(() => act('expert.candidate', { listing: 8 })).toThrow('عملة الإعلان مختلفة');
});

test('a share shows what was checked when it was made, until it ends', () => {
  const { state, act, file } = createFile();
  const checkCounts = (now = NOW) =>
    expertShares(state, OTHER_USER, now).map(({ checks }) => checks.length);
  const share = (fields = {}, now = NOW) =>
    act('expert.share', { recipient: OTHER_USER, hours: 24, ...fields }, { now });
  act('expert.check', { key: '0', checked: true });
  share();
  // Ticked after the share was made, so the share still shows one item.
  act('expert.check', { key: '2', checked: true });
  expect(checkCounts()).toEqual([1]);
  // Sharing again with the same user replaces the earlier share, so the result is [2] and not [1,
  // 2].
  share({ hours: 1 });
  expect(checkCounts()).toEqual([2]);
  // At exactly one hour the share has already ended.
  expect(checkCounts('2026-03-01T11:00:00.000Z')).toEqual([]);

  // An unknown share id is no error and changes nothing.
  act('expert.revoke', { share: 99 });
  expect(checkCounts()).toEqual([2]);
  act('expert.revoke', { share: state.shares![0]!.id });
  expect(checkCounts()).toEqual([]);
  share();
  act('expert.delete');
  expect([checkCounts(), file()]).toEqual([[], undefined]);
});

test('a user has at most a hundred files and a hundred shares', () => {
  const { state, act, create } = createFile();
  // `createFile` has made the first file, so 99 more bring the total to 100.
  for (let count = 1; count < 100; count++) create();
  expect(() => create()).toThrow('الحد الأقصى 100 ملف.');
  create({}, { actor: { id: OTHER_USER } });
  expect(expertView(state, OTHER_USER)).toHaveLength(1);

  const share = (recipient: number, now = NOW) =>
    act('expert.share', { recipient, hours: 24 }, { now });
  act('expert.check', { key: '0', checked: true });
  // Gives one share each to the recipients 2 to 101.
  for (let count = 0; count < 100; count++) share(OTHER_USER + count);
  expect(() => share(500)).toThrow('اسحب إحدى المشاركات النشطة أولًا.');
  // Still accepted at the limit, since it replaces the share that this recipient has.
  share(OTHER_USER);
  // Exactly 24 hours later the hundred shares have ended. They no longer count towards the limit
  // and are removed, so the new one is left alone.
  share(500, '2026-03-02T10:00:00.000Z');
  expect(state.shares).toHaveLength(1);
});
