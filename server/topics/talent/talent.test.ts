/** @jest-environment node */
import { HOUR } from '@/lib/durations';
import { visitorsOf, type Visitor } from '@/testing/visitors';

import { createMarketplace, DEMO_ACCOUNTS } from '../../marketplace';
import { idOfPerson } from '../../seed/people';
import { SKILL_TESTS } from '../../seed/skillTests';

/** A new marketplace, with both demo accounts signed in. */
async function open() {
  // The marketplace reads this variable through `now`, so `pass` moves its clock without any real
  // waiting.
  let time = Date.now();
  const market = createMarketplace({ now: () => time });
  const as = ({ ask }: Visitor) => {
    async function send(path: string, body?: object) {
      const { status, json } = await ask(path, body);
      // `as const` keeps the pair a tuple, so tests can destructure the status and the JSON with
      // their own types.
      return [status, json] as const;
    }
    return {
      send,
      view: (view: string) => send(`talent?view=${view}`),
      // `action` comes last so that a field of the body can't replace it.
      act: (action: string, body: object = {}) => send('talent', { ...body, action }),
    };
  };
  const { guest, buyer, seller } = visitorsOf(market);
  return {
    market,
    guest: as(guest),
    buyer: as(buyer),
    seller: as(seller),
    // `void` drops the new time, so the function returns nothing.
    pass: (ms: number) => void (time += ms),
  };
}

const buyerId = idOfPerson('buyer');
/**
 * City 101 is the one that the queries with `city=101` ask for, which lets the candidate search
 * find this profile.
 */
const wishes = { openToWork: true, cityId: 101, experienceYears: 4, desiredTitle: 'محاسبة' };

test('employers find a CV only if its owner allows it, and can write to the owner only about a job of their own', async () => {
  const { buyer, seller, market } = await open();
  const find = async () => (await seller.view('candidates&title=محاسبة&city=101'))[1];
  // The buyer has a CV, but it stays hidden until they say that they are open to work.
  expect((await find()).items).toEqual([]);

  expect(await buyer.act('profile.save', wishes)).toMatchObject([200, wishes]);
  const { items, jobs } = await find();
  expect(items).toMatchObject([{ id: buyerId, name: 'سارة', city: 'مدينة نصر' }]);
  // The whole reply is searched as text, so the phone number is noticed under whatever key it
  // might appear.
  expect(JSON.stringify(items)).not.toContain(DEMO_ACCOUNTS.buyer.phone);

  const contact = { candidate: buyerId, listing: jobs[0].id, message: 'أهلًا' };
  // This job belongs to `karim`, so the seller may not use it as the occasion for a message.
  const [foreign] = market.publish('وظيفة\naccounting | 9000 | المعادي | karim | 1h | |');
  expect((await seller.act('candidate.contact', { ...contact, listing: foreign }))[0]).toBe(403);
  const [status, { conversation }] = await seller.act('candidate.contact', contact);
  expect([status, conversation]).toEqual([200, expect.any(Number)]);

  // The block comes from the candidate, and it must hide them from the employer's search as well
  // as stop messages.
  await buyer.send('block', { user: idOfPerson('seller') });
  expect((await find()).items).toEqual([]);
  // The same request succeeded above. It now gets 404 and not 403, so the reply doesn't reveal
  // that the person is there but has blocked the employer.
  expect((await seller.act('candidate.contact', contact))[0]).toBe(404);
});

test('members without a CV can’t say that they are open to work', async () => {
  const { seller } = await open();
  expect((await seller.act('profile.save', wishes))[0]).toBe(409);
  // A missing CV isn't an error for suggestions: the view answers 200 with `ready: false`.
  expect(await seller.view('suggested')).toEqual([200, { ready: false, items: [] }]);
});

test('both sides of an application open the same conversation, and the job isn’t suggested again', async () => {
  const { buyer, seller, market } = await open();
  // Published by the seller, because the buyer must be able to apply and the seller must own the
  // application's other side.
  const [job] = market.publish('محاسب\naccounting | 9000 | المعادي | seller | 1h | |');
  const suggested = async () =>
    (await buyer.view('suggested'))[1].items.map(({ id }: { id: number }) => id);
  // Shows that the job was suggested at first. Without this, its absence after applying would
  // prove nothing.
  expect(await suggested()).toContain(job);
  const [, { applications }] = await buyer.send('specialists', {
    action: 'job.apply',
    listing: job,
    consent: true,
  });
  const { id } = applications[0];
  expect(await suggested()).not.toContain(job);

  const [, talk] = await buyer.act('application.chat', { id });
  expect(talk).toEqual({ conversation: expect.any(Number) });
  // The seller's reply must equal the buyer's, including the conversation's id, so no second
  // conversation is opened.
  expect(await seller.act('application.chat', { id })).toEqual([200, talk]);
  await buyer.send('specialists', { action: 'application.withdraw', id });
  // After the withdrawal the application is still found, hence 409 for its state and not 404.
  expect((await seller.act('application.chat', { id }))[0]).toBe(409);
});

test('a skill test can be tried once a day, never shows its answers, and gives a badge', async () => {
  const { seller, pass } = await open();
  const { id, questions, skill } = SKILL_TESTS[0]!;
  const [, testPage] = await seller.view(`test&id=${id}`);
  // Looks for the key's name anywhere in the reply, so it also fails if `answer` is nested in a
  // question.
  expect(JSON.stringify(testPage)).not.toContain('answer');

  const right = questions.map(({ answer }) => answer);
  // Moves each answer to the next of three options (0 to 1, 2 to 0), so it is wrong but still
  // valid and gets marked.
  const wrong = questions.map(({ answer }) => (answer + 1) % 3);
  const submit = (answers: unknown) => seller.act('test.submit', { test: id, answers });
  // One answer too few, options that don't exist, a string and nothing at all. None may count as
  // an attempt, or the next submission would be refused.
  for (const answers of [right.slice(1), right.map(() => 9), 'x', undefined]) {
    expect((await submit(answers))[0]).toBe(400);
  }
  expect(await submit(wrong)).toMatchObject([200, { score: 0, passed: false }]);
  // Even the right answers are refused while the member has to wait.
  expect((await submit(right))[0]).toBe(409);
  // Exactly one day is enough, because the retry time has to be later than now to block a try.
  pass(24 * HOUR);
  expect(await submit(right)).toMatchObject([200, { score: 100, passed: true }]);
  const badges = [{ test: id, skill, score: 100 }];
  expect(await seller.view('tests')).toMatchObject([200, { badges }]);
  pass(48 * HOUR);
  // The waiting time is long over, so it is the badge that closes the test now.
  expect((await seller.view(`test&id=${id}`))[0]).toBe(409);
});

test('every question of a skill test has its right answer among its three options', () => {
  for (const { questions } of SKILL_TESTS) {
    for (const { q, options, answer } of questions) {
      // The question's text is on both sides so that a failure shows which question is at fault.
      expect([q, options.length, answer >= 0]).toEqual([q, 3, true]);
    }
  }
});

test('only the employer can change a quick application’s status, and only its sender can withdraw it', async () => {
  const { buyer, seller } = await open();
  // Relies on the demo data, in which the buyer has already sent a quick application to the
  // seller.
  const [, { sent }] = await buyer.view('quick');
  const { id } = sent[0];
  // The sender can see this application but can't decide on it, and the employer below can't
  // withdraw it. Both get 404, as if it didn't exist.
  expect((await buyer.act('quick.status', { id, status: 'hired' }))[0]).toBe(404);
  expect((await seller.act('quick.withdraw', { id }))[0]).toBe(404);
  // Every plain object inherits `constructor`, so a careless lookup in a table of statuses would
  // accept it.
  expect((await seller.act('quick.status', { id, status: 'constructor' }))[0]).toBe(400);
  await seller.act('quick.status', { id, status: 'shortlisted' });
  expect(await buyer.view('quick')).toMatchObject([200, { sent: [{ id, status: 'shortlisted' }] }]);
  await buyer.act('quick.withdraw', { id });
  const [, board] = await seller.view('quick');
  // Withdrawing must also take the applicant's phone number off the employer's board.
  expect(JSON.stringify(board)).not.toContain(DEMO_ACCOUNTS.buyer.phone);
});

test('an employer review is anonymous, and is published only after a check if it has a name, a link or a number', async () => {
  const { buyer, guest, pass } = await open();
  const employer = idOfPerson('industry');
  const review = {
    employer,
    rating: 2,
    relation: 'former',
    title: 'ورديات',
    pros: '',
    cons: 'طويلة',
  };
  // The count is read first, so the test doesn't depend on how many reviews the demo data has.
  const [, before] = await guest.view(`reviews&employer=${employer}`);
  const save = (cons: string) => buyer.act('review.save', { ...review, cons });
  const published = async () => (await guest.view(`reviews&employer=${employer}`))[1].count;

  expect(await save('طويلة')).toMatchObject([200, { mine: { status: 'published' } }]);
  expect(await published()).toBe(before.count + 1);
  expect(await save('اتصل 01012345678')).toMatchObject([200, { mine: { status: 'pending' } }]);
  // Saving again replaces the buyer's earlier review, so the published one disappears while the
  // new text waits.
  expect(await published()).toBe(before.count);
  // An hour is enough for the pending review to be decided when it is next read.
  pass(HOUR);
  expect(await buyer.view(`reviews&employer=${employer}`)).toMatchObject([
    200,
    { mine: { status: 'rejected', reason: expect.stringContaining('الهواتف') } },
  ]);
  // A short number such as 12 may hold a review back, but it isn't taken for a phone number, so
  // the review is published after the wait.
  await save('12 ساعة في اليوم');
  pass(HOUR);
  expect(await published()).toBe(before.count + 1);
  expect(await buyer.act('review.delete', { employer })).toMatchObject([200, { mine: null }]);
  // The buyer's account isn't an employer that can be reviewed.
  expect((await buyer.act('review.save', { ...review, employer: buyerId }))[0]).toBe(400);
});

test('the salary report needs at least five advertised jobs to show a salary', async () => {
  const { guest, market } = await open();
  const ask = async () => (await guest.view('salaries&title=خطاط&city=101'))[1];
  const job = (pay: string) => `خطاط\ndesign-jobs | ${pay} | مدينة نصر | karim | 1h | |`;
  market.publish(['4000', '5000', '6000', '7000'].map(job).join('\n\n'));
  // Four salaries are one short of the minimum: the count is still reported, but the subcategory
  // is left out.
  expect(await ask()).toMatchObject({ national: { stats: null, n: 4 }, bySubcategory: [] });
  // Paid by the hour, so 50 × 208 = 10,400 a month. Sorted, the five are 4000, 5000, 6000, 7000
  // and 10,400, with 6000 in the middle. Taken as a monthly 50, it would pull the median down to
  // 5000.
  market.publish('خطاط بالساعة\ndesign-jobs | 50 | الدقي | karim | 1h | |\nsalaryPeriod=بالساعة');
  // The fifth job is in another city, so the local sample stays at four while the national one
  // reaches five.
  expect(await ask()).toMatchObject({
    local: { stats: null, n: 4 },
    national: { stats: { median: 6000, n: 5 } },
  });
});

test('guests can open only the salary report and employer reviews', async () => {
  const { guest } = await open();
  const views = ['profile', 'suggested', 'candidates', 'tests', 'test&id=1', 'quick', 'badges'];
  // The view's name is on both sides so that a failure names the view that let a guest in.
  for (const view of views) expect([view, (await guest.view(view))[0]]).toEqual([view, 401]);
  expect((await guest.act('application.chat', { id: 1 }))[0]).toBe(401);
});
