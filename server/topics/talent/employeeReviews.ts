/*
 * Stores employer reviews in one list and shows each employer's published ones with their totals.
 * Saving either publishes a review at once or, if its text looks doubtful, holds it and schedules
 * `decide`, which publishes or rejects it and tells the author. Saving again or deleting takes the
 * old object out of the list, and `decide` relies on that to ignore reviews that are no longer
 * current. Authors are stored but removed by `publicReview` on the way out.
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
 * The stored form has a numeric time in place of `created_at`, plus fields that readers don't get.
 */
interface Review extends Omit<EmployeeReview, 'created_at'> {
  /**
   * The author's account id, needed to find their own review, replace it and notify them.
   */
  by: number;
  employer: number;
  at: number;
  /**
   * Only published reviews count towards the figures; the author sees the other two through
   * `mine`.
   */
  status: 'published' | 'pending' | 'rejected';
  /**
   * Empty unless the review was rejected.
   */
  reason: string;
}

/**
 * Ten minutes, in milliseconds.
 */
const CHECK_MS = 10 * 60_000;

/** Anonymous reviews of employers by their employees. */
export function employeeReviews(state: State) {
  /** Newest first; one from each member about each employer. */
  let allReviews: Review[] = EMPLOYEE_REVIEWS.map(({ who, employer, daysAgo, ...fields }) => ({
    id: state.nextId(),
    by: idOfPerson(who),
    employer: idOfPerson(employer),
    ...fields,
    at: state.now() - daysAgo * DAY,
    status: 'published' as const,
    reason: '',
  })).sort((a, b) => b.at - a.at);

  // Builds the totals from published reviews, while `mine` may have any status. A visitor has no
  // id, so `mine` is null and `canReview` is false.
  function reviewsOf(call: Call, employerId: number): EmployerReviews {
    const viewerId = call.get('viewer')?.id;
    const publishedReviews = allReviews.filter(
      (review) => review.employer === employerId && review.status === 'published',
    );
    const ownReview = allReviews.find(
      (review) => review.employer === employerId && review.by === viewerId,
    );
    // Ratings of 5, 4 and 4 average 4.33, which becomes 43.3, then 43, then 4.3. Without ratings
    // the average is 0, and the distribution still has all five keys.
    const ratings = publishedReviews.map(({ rating }) => rating);
    return {
      count: ratings.length,
      average: ratings.length ? Math.round(average(ratings) * 10) / 10 : 0,
      distribution: Object.fromEntries(
        [1, 2, 3, 4, 5].map((stars) => [
          stars,
          ratings.filter((rating) => rating === stars).length,
        ]),
      ),
      items: publishedReviews.map(publicReview),
      mine: ownReview
        ? { ...publicReview(ownReview), status: ownReview.status, reason: ownReview.reason }
        : null,
      canReview: viewerId !== undefined && viewerId !== employerId,
    };
  }

  // An id that can't be read is looked up as 0, so it goes the same way as an unknown id.
  function employerIdOr404(id: unknown): number {
    const account = state.accounts.get(idOf(id) ?? 0);
    return account ? account.id : refuse(404, 'صاحب العمل غير موجود.');
  }

  function save(call: Call, body: Record<string, unknown>): EmployerReviews {
    const { id: authorId } = member(call);
    const employerId = employerIdOr404(body.employer);
    if (employerId === authorId) refuse(400, 'لا يمكنك تقييم نفسك.');
    // Refuses bad input before the list is touched, so a failed save keeps the earlier review.
    const content = readReview(body);
    // The spaces keep the last word of one field from merging with the first of the next, which
    // would hide a name.
    const isPending = needsCheck(`${content.title} ${content.pros} ${content.cons}`);
    const review: Review = {
      id: state.nextId(),
      by: authorId,
      employer: employerId,
      ...content,
      at: state.now(),
      status: isPending ? 'pending' : 'published',
      reason: '',
    };
    // Putting the new review in front keeps the order without sorting. The earlier one goes at
    // once, even if it was published and the new one has to wait.
    allReviews = [
      review,
      ...allReviews.filter(
        (oldReview) => oldReview.by !== authorId || oldReview.employer !== employerId,
      ),
    ];
    // The callback holds this very object, not its id, which `decide` needs for its check.
    if (isPending) later(state, CHECK_MS, () => decide(review));
    return {
      ...reviewsOf(call, employerId),
      message: isPending
        ? 'وصل تقييمك، وسيراجعه الفريق قبل نشره.'
        : 'نُشر تقييمك دون اسمك. شكرًا لك.',
    };
  }

  // Stricter than `objectionTo`: a single digit is enough to hold a review. "8 hours a day" waits
  // as pending and is then published, because the figure is no objection.
  const needsCheck = (reviewText: string) =>
    /\d|[٠-٩]/.test(reviewText) || hasLink(reviewText) || mentionsPerson(reviewText);

  /** Whether a word is a member's first name: "كريم" may be one, "الكريم" with its article isn't. */
  function mentionsPerson(reviewText: string): boolean {
    // Built on each call, so members who join or change their name are covered. Names and text are
    // folded alike, or the same word in two spellings would not match.
    const names = new Set([...state.accounts.values()].map(({ name }) => fold(name.split(' ')[0])));
    return fold(reviewText)
      .split(' ')
      .some((word) => names.has(word));
  }

  /** Why a review can't be published; empty if it can. Plain figures, such as working hours, are allowed. */
  function objectionTo(reviewText: string): string {
    // The first objection found is the one the author reads: links, then phone numbers, then
    // names.
    if (hasLink(reviewText)) return 'احذف الروابط ثم أرسله من جديد.';
    // Seven digits in a row count as a phone number: "48" passes, "5551234" doesn't.
    if (/[\d٠-٩]{7}/.test(reviewText)) return 'احذف أرقام الهواتف ثم أرسله من جديد.';
    return mentionsPerson(reviewText) ? 'احذف أسماء الأشخاص ثم أرسله من جديد.' : '';
  }

  /** Simulates the staff's decision. */
  function decide(review: Review): void {
    // If the author rewrote or deleted the review in the meantime, this object is no longer in the
    // list, and neither a decision nor a notice is due.
    if (!allReviews.includes(review)) return;
    const reason = objectionTo(`${review.title} ${review.pros} ${review.cons}`);
    // Changes the object in place, so the list shows the decision at once.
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
    const { id: authorId } = member(call);
    const employerId = employerIdOr404(id);
    // Removes the review whatever its status, and does nothing if there is none.
    allReviews = allReviews.filter(
      (review) => review.by !== authorId || review.employer !== employerId,
    );
    return reviewsOf(call, employerId);
  }

  return {
    views: {
      // Needs no login, unlike the two actions.
      reviews: (call: Call) => reviewsOf(call, employerIdOr404(call.req.query('employer'))),
    },
    actions: { 'review.save': save, 'review.delete': remove },
  };
}

/**
 * Names each field it passes on, so `by` stays on the server even when Review gains fields.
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
 * An "@" counts as a link, which covers e-mail addresses. The word boundary lets ".community" pass
 * although it begins with ".com".
 */
const hasLink = (reviewText: string) => /https?:|www\.|\.(com|net|org|eg)\b|@/i.test(reviewText);

function readReview(body: Record<string, unknown>) {
  const { rating, relation } = body;
  const title = textUpTo(body.title, 120);
  const [pros, cons] = [textUpTo(body.pros, 1500), textUpTo(body.cons, 1500)];
  // The number type is required, so "5" is refused, and so is 4.5.
  if (typeof rating !== 'number' || ![1, 2, 3, 4, 5].includes(rating)) {
    return refuse(400, 'اختر تقييمًا من 1 إلى 5.');
  }
  if (relation !== 'current' && relation !== 'former')
    return refuse(400, 'اختر علاقتك بجهة العمل.');
  if (!title) refuse(400, 'اكتب عنوان التقييم.');
  // One of the two may stay empty.
  if (!pros && !cons) refuse(400, 'اكتب ميزة أو عيبًا واحدًا على الأقل.');
  return { rating, relation, title, pros, cons } as const;
}
