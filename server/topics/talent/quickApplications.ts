/*
 * Manages quick applications from sending to withdrawal, in one list for all jobs and a set of the
 * jobs that take them. Applying adds to the list, the employer sets the status, and the applicant
 * can withdraw. `board` shows a member both sides at once, as employer and as applicant, and the
 * last two actions return it fresh. Listings stay in the shared state, so titles and ownership are
 * looked up at each request. `hasApplied` is returned too, for use outside the views and actions.
 */
import { isQuickStatus, type QuickStatus } from '@/careers/quickStatuses';
import type { QuickApplyInfo, QuickBoard } from '@/core/wire/talent';
import { HOUR } from '@/lib/durations';

import { readPhone } from '../../account/accounts';
import { idOf, iso, member, refuse, text, textUpTo, type Call } from '../../http';
import { listingOr404, ownListing } from '../../listing/listings';
import { notify } from '../../notices';
import { listingByTitle } from '../../seed/listingByTitle';
import { accountOfPerson, PEOPLE } from '../../seed/people';
import { QUICK_JOBS } from '../../seed/talent';
import { hasBlocked, type Account, type Listing, type State } from '../../state';
import { jobOrRefuse, jobsOf } from './jobs';

/**
 * Name, phone number and area are copies from the form, so a later change to the account doesn't
 * alter an application already sent.
 */
interface QuickApplication {
  id: number;
  /** The applicant's account id. */
  from: number;
  /** The listing's id. */
  job: number;
  name: string;
  phone: string;
  area: string;
  experienceYears: number;
  note: string;
  /**
   * Starts as 'new' when sent through `apply`; the job's owner changes it.
   */
  status: QuickStatus;
  at: number;
}

/**
 * The values are unknown, so each action has to check them before use.
 */
type Body = Record<string, unknown>;

/** Quick applications, which need only a name and a phone number in place of a CV. */
export function quickApplications(state: State) {
  /** Newest first. Applications stay when the employer switches quick applications off. */
  let applications: QuickApplication[] = [];
  // Jobs that take quick applications now. Removing an id leaves the job's applications in the
  // list.
  const quickJobIds = new Set<number>();
  for (const { titleStart, applicants } of QUICK_JOBS) {
    const { id: jobId, createdAt } = listingByTitle(state, titleStart);
    quickJobIds.add(jobId);
    // `hoursLater` counts from the listing's creation: 3 puts the application three hours after
    // it. The remaining seed fields are copied as they are.
    applicants.forEach(({ who, hoursLater, ...fields }) => {
      const { id: accountId, name, phone } = accountOfPerson(state, who);
      const area = PEOPLE[who].city ?? '';
      const time = createdAt + hoursLater * HOUR;
      applications.push({
        id: state.nextId(),
        from: accountId,
        job: jobId,
        name,
        phone,
        area,
        ...fields,
        at: time,
      });
    });
  }
  // The seed runs job by job, so its times are mixed. After this sort, adding in front keeps the
  // newest first.
  applications.sort((a, b) => b.at - a.at);

  // False for visitors, as undefined equals no applicant id.
  const hasApplied = (job: Listing, accountId: number | undefined) =>
    applications.some(
      (application) => application.job === job.id && application.from === accountId,
    );

  function stateOf(job: Listing, viewer: Account | null): QuickApplyInfo {
    // The owner alone gets `count`; for others the key is absent, not zero.
    const isOwner = viewer?.id === job.sellerId;
    return {
      quickApply: quickJobIds.has(job.id),
      ...(isOwner && {
        count: applications.filter((application) => application.job === job.id).length,
      }),
      applied: hasApplied(job, viewer?.id),
    };
  }

  /** The applications that the caller received and sent. `onlyJobId` limits the received ones to one job. */
  function board(call: Call, onlyJobId: number | null = null): QuickBoard {
    const { id: myId } = member(call);
    // `jobsOf` yields the caller's own jobs, so another employer's id in `onlyJobId` leaves the
    // list empty and reveals nothing.
    const jobs = jobsOf(state, myId).filter(({ id }) => onlyJobId === null || id === onlyJobId);
    // Gives an empty title when the listing is no longer in the state, so `sent` can still show
    // the application.
    const titleOf = (jobId: number) => state.listings.get(jobId)?.title ?? '';
    // Received entries carry the applicant's phone number, because the employer needs it to call.
    // `received` leaves out jobs whose listing is deleted, while `sent` keeps them.
    return {
      jobs: jobs.map(({ id, title }) => ({ id, title })),
      options: jobs.map(({ id }) => ({ listing_id: id, quick_apply: quickJobIds.has(id) })),
      received: applications
        .filter(({ job }) => jobs.some(({ id }) => id === job))
        .map(({ id, name, phone, area, experienceYears, note, status, job, at }) => ({
          id,
          name,
          phone,
          area,
          experienceYears,
          note,
          status,
          title: titleOf(job),
          at: iso(at),
        })),
      sent: applications
        .filter(({ from }) => from === myId)
        .map(({ id, job, status, at }) => ({ id, title: titleOf(job), status, at: iso(at) })),
    };
  }

  function setOptions(call: Call, { listing, quickApply }: Body) {
    const job = jobOrRefuse(ownListing(state, call, listing));
    // Only a real `true` switches quick applications on; any other value switches them off.
    if (quickApply === true) quickJobIds.add(job.id);
    else quickJobIds.delete(job.id);
    return stateOf(job, member(call));
  }

  function apply(call: Call, body: Body) {
    const account = member(call);
    const job = jobOrRefuse(listingOr404(state, body.listing));
    if (job.sellerId === account.id) refuse(400, 'لا يمكنك التقديم على إعلانك.');
    // Checks one direction: whether the employer blocked the applicant.
    if (hasBlocked(state, job.sellerId, account.id)) {
      refuse(403, 'لا يمكنك التقديم على هذه الوظيفة.');
    }
    if (job.status !== 'active' || !quickJobIds.has(job.id)) {
      refuse(409, 'لا تستقبل هذه الوظيفة طلبات سريعة الآن.');
    }
    // Looks at stored applications, so a member who withdrew can apply again.
    if (hasApplied(job, account.id)) refuse(409, 'أرسلت طلبًا لهذه الوظيفة من قبل.');

    // `readApplicant` runs while the argument is being built, before `unshift`, so refused input
    // adds nothing and sends no notice.
    applications.unshift({
      id: state.nextId(),
      from: account.id,
      job: job.id,
      ...readApplicant(body),
      status: 'new',
      at: state.now(),
    });
    notify(state, job.sellerId, {
      title: 'طلب سريع على وظيفة',
      body: `${text(body.name)} · ${job.title}`,
      route: `/careers?section=quick&listing=${job.id}`,
      kind: 'business',
      tab: 'business',
      icon: 'briefcase',
    });
    return { message: 'وصل طلبك إلى صاحب العمل، وسيتصل بك إن ناسبه.' };
  }

  function setStatus(call: Call, { id, status }: Body) {
    const { id: myId } = member(call);
    // The id may come in another form than a number, so `idOf` reads it before the comparison.
    const application = applications.find((application) => application.id === idOf(id));
    const job = application && state.listings.get(application.job);
    // An unknown id and another employer's application give the same 404, so the answer doesn't
    // reveal which ids exist. A missing listing ends here too, as its seller is undefined.
    if (!application || job?.sellerId !== myId) return refuse(404, 'الطلب غير موجود.');
    if (!isQuickStatus(status)) return refuse(400, 'اختر حالة الطلب من القائمة.');
    // Changes the stored object, so the applicant sees the new status under `sent`.
    application.status = status;
    return board(call);
  }

  /** Deletes the application, so that the employer no longer has the applicant's phone number. */
  function withdraw(call: Call, { id }: Body) {
    const { id: myId } = member(call);
    // Matching the sender as well keeps members from withdrawing each other's applications.
    const ownApplication = applications.find(
      (application) => application.id === idOf(id) && application.from === myId,
    );
    if (!ownApplication) refuse(404, 'الطلب غير موجود.');
    // Compares by object, so exactly one entry goes, and the job's count falls with it.
    applications = applications.filter((application) => application !== ownApplication);
    return board(call);
  }

  return {
    hasApplied,
    views: {
      job: (call: Call) =>
        stateOf(jobOrRefuse(listingOr404(state, call.req.query('listing'))), call.get('viewer')),
      // Without a listing in the query, the board covers all of the caller's jobs.
      quick: (call: Call) => board(call, idOf(call.req.query('listing'))),
    },
    actions: {
      'job.options': setOptions,
      'quick.apply': apply,
      'quick.status': setStatus,
      'quick.withdraw': withdraw,
    },
  };
}

/**
 * Checks the form and returns just the known fields, so a request can't set `status` or `from`
 * through the spread in `apply`.
 */
function readApplicant(body: Body) {
  const name = textUpTo(body.name, 80);
  const area = textUpTo(body.area, 80);
  const experienceYears = Number(body.experienceYears);
  if (name.length < 2) refuse(400, 'اكتب اسمك من حرفين على الأقل.');
  if (!area) refuse(400, 'اكتب المنطقة التي تسكن فيها.');
  // Number("abc") is NaN, which fails both comparisons and is refused by the negation. 0 and 60
  // are both allowed.
  if (!(experienceYears >= 0 && experienceYears <= 60)) refuse(400, 'راجع سنوات الخبرة.');
  return {
    name,
    area,
    experienceYears,
    note: textUpTo(body.note, 500),
    phone: readPhone(body.phone),
  };
}
