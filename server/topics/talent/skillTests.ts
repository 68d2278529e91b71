/*
 * Runs the skill tests: lists them, hands out questions, marks answers and derives badges. The
 * only state is a map of attempts per account, held in memory by the closure and filled from the
 * seed when the topic is created. Badges and waiting times aren't stored but worked out from those
 * attempts on each call. Both showing a test and submitting it go through the same availability
 * check, so a test that can't be submitted can't be opened either.
 */
import type { SkillBadge, SkillTest, SkillTestResult, SkillTestSummary } from '@/core/wire/talent';
import { DAY, HOUR } from '@/lib/durations';

import { idOf, iso, member, refuse, type Call } from '../../http';
import { idOfPerson } from '../../seed/people';
import { SKILL_TESTS, type TestQuestion } from '../../seed/skillTests';
import { TEST_ATTEMPTS } from '../../seed/talent';
import { getOrCreate, type State } from '../../state';

/**
 * `test` is the test's id, `score` a percentage from 0 to 100, and `at` a time in milliseconds.
 */
interface Attempt {
  test: number;
  score: number;
  at: number;
}

/**
 * The wait counts from the last attempt and matters only until the test is passed.
 */
const RETRY_MS = DAY;
const MAX_PEOPLE = 100;

/** Skill tests. A CV shows those that were passed; the answers never leave the server. */
export function skillTests(state: State) {
  /** By account, oldest first. */
  const attempts = new Map<number, Attempt[]>();
  for (const { who, test, score, hoursAgo } of TEST_ATTEMPTS) {
    // Attempts are appended as the seed lists them, so the seed must give each person's attempts
    // from the oldest to the newest.
    attemptsOf(idOfPerson(who)).push({ test, score, at: state.now() - hoursAgo * HOUR });
  }

  function attemptsOf(accountId: number): Attempt[] {
    // Hands out the stored array itself, so a `push` on the result is what records an attempt.
    return getOrCreate(attempts, accountId, () => []);
  }

  function badgesOf(accountId: number): SkillBadge[] {
    return SKILL_TESTS.flatMap(({ id, skill, passPct }) => {
      // Takes the first passing attempt. Once there is one, `availableTest` refuses further tries,
      // so `submit` can't add a second.
      const passedAttempt = attemptsOf(accountId).find(
        ({ test, score }) => test === id && score >= passPct,
      );
      return passedAttempt ? { test: id, skill, score: passedAttempt.score } : [];
    });
  }

  function resultOf(
    accountId: number,
    testId: number,
  ): Pick<SkillTestSummary, 'badge' | 'last' | 'retryAt'> {
    const badge = badgesOf(accountId).find(({ test }) => test === testId);
    const lastAttempt = attemptsOf(accountId).findLast(({ test }) => test === testId);
    // Without an attempt this stays -Infinity, which is never later than now, so `iso` isn't
    // called with it.
    const retryTime = (lastAttempt?.at ?? -Infinity) + RETRY_MS;
    return {
      badge: badge ? { score: badge.score } : null,
      last: lastAttempt ? { score: lastAttempt.score } : null,
      retryAt: !badge && retryTime > state.now() ? iso(retryTime) : null,
    };
  }

  function tests(call: Call) {
    const { id: myId } = member(call);
    return {
      badges: badgesOf(myId),
      tests: SKILL_TESTS.map(({ id, title, skill, passPct, description, questions }) => ({
        id,
        title,
        skill,
        questions: questions.length,
        pass_pct: passPct,
        description,
        ...resultOf(myId, id),
      })),
    };
  }

  /** A test that the caller may try now. */
  function availableTest(call: Call, id: unknown) {
    const test = SKILL_TESTS.find((test) => test.id === idOf(id));
    if (!test) return refuse(404, 'الاختبار غير موجود.');
    // `member` also turns guests away here, before any question is shown or any answer is marked.
    const { badge, retryAt } = resultOf(member(call).id, test.id);
    // Neither refusal is returned, so this relies on `refuse` throwing. Otherwise the test would
    // be handed out anyway.
    if (badge) refuse(409, 'حصلت على شارة هذا الاختبار من قبل.');
    if (retryAt) refuse(409, 'محاولة واحدة كل 24 ساعة. حاول لاحقًا.');
    return test;
  }

  function test(call: Call): SkillTest {
    // Only the text and options of each question are copied into the reply. Spreading the whole
    // question would send its `answer` too.
    const { id, title, passPct, questions } = availableTest(call, call.req.query('id'));
    return {
      id,
      title,
      passPct,
      questions: questions.map(({ q, options }, index) => ({ index, q, options })),
    };
  }

  function submit(call: Call, { test: id, answers }: Record<string, unknown>): SkillTestResult {
    const { id: testId, skill, passPct, questions } = availableTest(call, id);
    // Checked before the attempt is recorded, so an incomplete submission doesn't cost the member
    // a day.
    if (!isComplete(answers, questions)) return refuse(400, 'أجب عن كل الأسئلة.');
    const correctCount = questions.filter(({ answer }, index) => answers[index] === answer).length;
    // Two right answers out of three give 66.67, rounded to 67, and it is the rounded score that
    // is compared with the pass mark.
    const score = Math.round((correctCount / questions.length) * 100);
    const passed = score >= passPct;
    attemptsOf(member(call).id).push({ test: testId, score, at: state.now() });
    return {
      score,
      passed,
      message: passed
        ? `مبروك! ظهرت شارة «${skill}» على سيرتك.`
        : 'لم تصل إلى درجة النجاح هذه المرة. يمكنك المحاولة مجددًا بعد 24 ساعة.',
    };
  }

  function badges(call: Call) {
    // Called only to turn guests away; any member may ask for the badges of others.
    member(call);
    // The limit applies before unknown ids are dropped, so those count towards the hundred.
    const ids = (call.req.query('users') ?? '').split(',').slice(0, MAX_PEOPLE);
    const accountIds = ids.map(idOf).filter((id) => id !== null && state.accounts.has(id));
    return { badges: Object.fromEntries(accountIds.map((id) => [id, badgesOf(id!)])) };
  }

  return { badgesOf, views: { tests, test, badges }, actions: { 'test.submit': submit } };
}

/**
 * The answers must be an array with one existing option for each question. With three options, 9
 * finds nothing and is refused.
 */
const isComplete = (answers: unknown, questions: TestQuestion[]): answers is number[] =>
  Array.isArray(answers) &&
  answers.length === questions.length &&
  questions.every(({ options }, index) => options[answers[index]] !== undefined);
