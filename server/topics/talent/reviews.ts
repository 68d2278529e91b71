/*
 * Collects employees' reviews of employers and answers with an employer's figures, published
 * reviews and the caller's own one. A saved text without digits, links or members' names is
 * published immediately; any other waits for `decide`, which runs later and notifies the author.
 * All functions share `allReviews`, and saving or deleting replaces that array. A delayed decision
 * therefore checks that its review is still in the current array before it acts.
 */
import type { EmployeeReview, EmployerReviews } from '@/core/wire/talent';
import { DAY } from '@/lib/durations';
import { average } from '@/lib/figures';

import { idOf, iso, member, refuse, textUpTo, type Call } from '../../http';
import { later } from '../../later';
import { notify } from '../../notices';
import { fold } from '../../search/words';
import { idOfPerson } from '../../seed/people';
import { EMPLOYEE_REVIEWS } from '../../seed/talent';
import type { State } from '../../state';

/**
 * Swaps the public `created_at` for a numeric `at`, which can be sorted, and adds what the server
 * needs for itself.
 */
interface Review extends Omit<EmployeeReview, 'created_at'> {
  /**
   * Account id of the author; `publicReview` leaves it out.
   */
  by: number;
  employer: number;
  at: number;
  /**
   * 'pending' ends in one of the other two when `decide` runs. A review that isn't published is
   * shown to its author alone.
   */
  status: 'published' | 'pending' | 'rejected';
  /**
   * The text that tells the author what to remove; empty in other cases.
   */
  reason: string;
}

/**
 * 600,000 milliseconds, or ten minutes.
 */
const CHECK_TIME = 10 * 60_000;

/** Anonymous reviews of employers by their employees. */
export function employeeReviews(state: State) {
  /** Newest first; one from each member about each employer. */
  let allReviews: Review[] = EMPLOYEE_REVIEWS.map(({ who, employer, days, ...fields }) => ({
    id: state.nextId(),
    by: idOfPerson(who),
    employer: idOfPerson(employer),
    ...fields,
    at: state.now() - days * DAY,
    status: 'published' as const,
    reason: '',
  })).sort((a, b) => b.at - a.at);

  // Takes the figures and `items` from published reviews alone, so a pending one moves no average.
  // The author still finds it in `mine`, with its status and reason.
  function reviewsOf(call: Call, employer: number): EmployerReviews {
    const viewer = call.get('viewer')?.id;
    const published = allReviews.filter(
      (review) => review.employer === employer && review.status === 'published',
    );
    const ownReview = allReviews.find(
      (review) => review.employer === employer && review.by === viewer,
    );
    // One decimal place: 5 and 4 and 2 average 3.67, times 10 is 36.7, rounded 37, so 3.7. An
    // employer without reviews gets 0.
    const ratings = published.map(({ rating }) => rating);
    return {
      count: ratings.length,
      average: ratings.length ? Math.round(average(ratings) * 10) / 10 : 0,
      distribution: Object.fromEntries(
        [1, 2, 3, 4, 5].map((stars) => [
          stars,
          ratings.filter((rating) => rating === stars).length,
        ]),
      ),
      items: published.map(publicReview),
      mine: ownReview
        ? { ...publicReview(ownReview), status: ownReview.status, reason: ownReview.reason }
        : null,
      canReview: viewer !== undefined && viewer !== employer,
    };
  }

  // Returns the id of an existing account, so later steps needn't check it again.
  function employerOr404(id: unknown): number {
    const account = state.accounts.get(idOf(id) ?? 0);
    return account ? account.id : refuse(404, 'صاحب العمل غير موجود.');
  }

  function save(call: Call, body: Record<string, unknown>): EmployerReviews {
    const { id: author } = member(call);
    const employer = employerOr404(body.employer);
    // Matches `canReview`, which is false for the employer too; the check here holds even if a
    // client ignores that flag.
    if (employer === author) refuse(400, 'لا يمكنك تقييم نفسك.');
    const content = readReview(body);
    // All three texts are judged together, with spaces between them so that words stay whole.
    const isPending = needsCheck(`${content.title} ${content.pros} ${content.cons}`);
    const review: Review = {
      id: state.nextId(),
      by: author,
      employer,
      ...content,
      at: state.now(),
      status: isPending ? 'pending' : 'published',
      reason: '',
    };
    // Filtering out the author's earlier review of this employer keeps the rule of one each; their
    // reviews of other employers stay. The author's published review gives way even to a pending
    // one.
    allReviews = [
      review,
      ...allReviews.filter(
        (oldReview) => oldReview.by !== author || oldReview.employer !== employer,
      ),
    ];
    // Passes on the object itself. A second save within the ten minutes creates another object,
    // and the first callback then finds nothing to do.
    if (isPending) later(state, CHECK_TIME, () => decide(review));
    return {
      ...reviewsOf(call, employer),
      message: isPending
        ? 'وصل تقييمك، وسيراجعه الفريق قبل نشره.'
        : 'نُشر تقييمك دون اسمك. شكرًا لك.',
    };
  }

  // Only decides whether to wait, so it may be broad: "5 days" is held here, yet `objectionTo`
  // finds no fault with it later. Both Western and Arabic digits count.
  const needsCheck = (words: string) =>
    /\d|[٠-٩]/.test(words) || hasLink(words) || namesPerson(words);

  /** Whether a word is a member's first name: "كريم" may be one, "الكريم" with its article isn't. */
  function namesPerson(words: string): boolean {
    // Takes the part of each member's name before the first space and folds it like the text, so
    // that spelling variants compare equal.
    const names = new Set([...state.accounts.values()].map(({ name }) => fold(name.split(' ')[0])));
    return fold(words)
      .split(' ')
      .some((word) => names.has(word));
  }

  /** Why a review can't be published; empty if it can. Plain figures, such as working hours, are allowed. */
  function objectionTo(words: string): string {
    // Returns at the first match, so a text with a link and a phone number is rejected for the
    // link.
    if (hasLink(words)) return 'احذف الروابط ثم أرسله من جديد.';
    // Needs seven digits without a break: the year "2020" is accepted, "1234567" isn't.
    if (/[\d٠-٩]{7}/.test(words)) return 'احذف أرقام الهواتف ثم أرسله من جديد.';
    return namesPerson(words) ? 'احذف أسماء الأشخاص ثم أرسله من جديد.' : '';
  }

  /** Simulates the staff's decision. */
  function decide(review: Review): void {
    // Compares by identity: a rewritten review is a different object, so its old decision is
    // dropped without a notice.
    if (!allReviews.includes(review)) return;
    // Names are looked up again, so a member who joined during the wait can still lead to a
    // rejection.
    const reason = objectionTo(`${review.title} ${review.pros} ${review.cons}`);
    // An empty reason is falsy and means published.
    review.status = reason ? 'rejected' : 'published';
    review.reason = reason;
    notify(state, review.by, {
      title: reason ? 'لم يُنشر تقييمك لجهة العمل' : 'نُشر تقييمك لجهة العمل',
      body: reason || review.title,
      route: `/careers?section=reviews&employer=${review.employer}`,
      kind: 'account',
      tab: 'tavrio',
    });
  }

  function remove(call: Call, { employer: id }: Record<string, unknown>): EmployerReviews {
    const { id: author } = member(call);
    const employer = employerOr404(id);
    // An author is needed on both sides of the match, so others' reviews of this employer stay.
    // Deleting twice does no harm.
    allReviews = allReviews.filter(
      (review) => review.by !== author || review.employer !== employer,
    );
    return reviewsOf(call, employer);
  }

  // Reading is open to visitors; `save` and `remove` ask for a member.
  return {
    views: { reviews: (call: Call) => reviewsOf(call, employerOr404(call.req.query('employer'))) },
    actions: { 'review.save': save, 'review.delete': remove },
  };
}

/**
 * The one way out for stored reviews, including `mine`, so the author's id isn't sent.
 */
const publicReview = ({ id, rating, title, pros, cons, relation, at }: Review): EmployeeReview => ({
  id,
  rating,
  title,
  pros,
  cons,
  relation,
  created_at: iso(at),
});

/**
 * Finds bare domains such as "example.com" as well as full links, in upper or lower case.
 */
const hasLink = (words: string) => /https?:|www\.|\.(com|net|org|eg)\b|@/i.test(words);

/**
 * Returns just the checked fields, so a request can't choose its own status or author.
 */
function readReview(body: Record<string, unknown>) {
  const { rating, relation } = body;
  const title = textUpTo(body.title, 120);
  const [pros, cons] = [textUpTo(body.pros, 1500), textUpTo(body.cons, 1500)];
  // `includes` allows whole stars only, so each rating falls under one key of the distribution.
  if (typeof rating !== 'number' || ![1, 2, 3, 4, 5].includes(rating)) {
    return refuse(400, 'اختر تقييمًا من 1 إلى 5.');
  }
  if (relation !== 'current' && relation !== 'former')
    return refuse(400, 'اختر علاقتك بجهة العمل.');
  if (!title) refuse(400, 'اكتب عنوان التقييم.');
  // Refuses a review with a title alone; either text is enough.
  if (!pros && !cons) refuse(400, 'اكتب ميزة أو عيبًا واحدًا على الأقل.');
  return { rating, relation, title, pros, cons } as const;
}
