import { ADMIN_ROLES } from '@/core/companies';
import type { SpecialistsState } from '@/core/wire/specialists/document';
import { isRecord } from '@/lib/collections';
import { FIRST_STAGE, isOpen, stagesFor, TEST_STAGE } from '@/specialists/jobs/rules';

import { sectionOf } from '../categories';
import { idOf, iso, refuse, text, textUpTo } from '../http';
import { listingOr404 } from '../listing/listings';
import { notify } from '../notices';
import { hasBlocked, type State } from '../state';
import { NO_CV } from './cvs';
import type { StoredApplication } from './data';
import type { SpecialistPart } from './part';
import { isMember, mayReview } from './reviewers';
import { amount, isYes } from './typed';

export function applicationPart(
  state: State,
): SpecialistPart<Pick<SpecialistsState, 'applications' | 'hiringTeams'>> {
  const { jobs, applications } = state.specialists;

  function notWithdrawn(id: unknown): StoredApplication {
    const found = applications.find((one) => String(one.id) === String(id));
    if (!found) return refuse(404, 'طلب التوظيف غير موجود.');
    return found.withdrawn ? refuse(409, 'سحب المتقدم هذا الطلب.') : found;
  }

  function reviewable(id: unknown, account: number): StoredApplication {
    const found = notWithdrawn(id);
    return mayReview(state, found, account) ? found : refuse(403, 'هذا الطلب ليس لك.');
  }

  function ownApplication(id: unknown, account: number): StoredApplication {
    const found = notWithdrawn(id);
    return found.candidate === account ? found : refuse(403, 'هذا الطلب ليس لك.');
  }

  const tell = (to: number, from: number, title: string, { listing }: StoredApplication) =>
    notify(state, to, {
      title,
      body: state.listings.get(listing)?.title ?? '',
      route: '/specialists?section=applications',
      kind: 'business',
      tab: 'business',
      icon: 'briefcase',
      from,
    });

  return {
    actions: {
      'job.apply'(me, body) {
        const listing = listingOr404(state, body.listing);
        const job = jobs.get(listing.id);
        const now = iso(state.now());
        const cv = state.cvs.get(me.id);
        if (sectionOf(listing.sub).cat.slug !== 'jobs') refuse(400, 'هذا ليس إعلان وظيفة.');
        if (listing.sellerId === me.id) refuse(400, 'لا يمكنك التقديم على إعلانك.');
        if (hasBlocked(state, listing.sellerId, me.id)) {
          refuse(403, 'لا يمكنك التقديم على هذه الوظيفة.');
        }
        if (listing.status !== 'active' || !isOpen(job, now)) {
          refuse(409, 'انتهى التقديم على هذه الوظيفة.');
        }
        if (!cv?.headline) return refuse(400, 'أكمل سيرتك المهنية أولًا.');
        if (!isYes(body.consent)) refuse(400, 'وافق على مشاركة سيرتك لإرسال الطلب.');
        const before = applications.some(
          (one) => one.listing === listing.id && one.candidate === me.id && !one.withdrawn,
        );
        if (before) refuse(409, 'سبق أن تقدّمت إلى هذه الوظيفة.');

        const typed = isRecord(body.answers) ? body.answers : {};
        const answers = (job?.questions ?? []).map(({ id, text: question }) => [
          question,
          textUpTo(typed[id], 4000) || refuse(400, 'أجب عن كل أسئلة الوظيفة.'),
        ]);
        const made: StoredApplication = {
          id: state.nextId(),
          listing: listing.id,
          candidate: me.id,
          owner: listing.sellerId,
          name: me.name,
          status: FIRST_STAGE,
          at: now,
          viewedAt: '',
          cv: { ...cv, files: [...cv.files] },
          coverLetter: textUpTo(body.coverLetter, 4000),
          answers: Object.fromEntries(answers) as Record<string, string>,
          company: isYes(body.teamConsent) ? (job?.company ?? '') : '',
          assigned: null,
          notes: '',
          ...(job?.task && { assignment: { task: job.task, rubric: job.rubric } }),
          withdrawn: false,
          history: [{ at: now, status: FIRST_STAGE }],
        };
        applications.unshift(made);
        tell(made.owner, me.id, 'طلب توظيف جديد', made);
      },

      'application.view'(me, { id }) {
        reviewable(id, me.id).viewedAt ||= iso(state.now());
      },

      'application.stage'(me, { id, status, notes }) {
        const found = reviewable(id, me.id);
        const stage = text(status);
        const note = textUpTo(notes, 4000);
        if (!stagesFor(jobs.get(found.listing), found).includes(stage)) {
          refuse(400, 'اختر مرحلة من القائمة.');
        }
        found.notes = note;
        if (stage === found.status) return;
        found.status = stage;
        found.history.push({ at: iso(state.now()), status: stage });
        tell(found.candidate, me.id, `طلبك الآن في مرحلة: ${stage}`, found);
      },

      'application.assign'(me, { id, user }) {
        const found = reviewable(id, me.id);
        const member = idOf(user);
        if (!isMember(state, found.company, me.id, ADMIN_ROLES))
          refuse(403, 'إسناد الطلبات إلى الأعضاء متاح لمسؤولي الفريق فقط.');
        if (member && !isMember(state, found.company, member)) refuse(400, 'اختر عضوًا من الفريق.');
        found.assigned = member;
      },

      'application.work'(me, { id, body }) {
        const found = ownApplication(id, me.id);
        const work = textUpTo(body, 4000) || refuse(400, 'اكتب ملخص عملك.');
        if (found.status !== TEST_STAGE) {
          refuse(409, `يمكنك تسليم الاختبار فقط عندما يكون طلبك في مرحلة «${TEST_STAGE}».`);
        }
        found.work = { body: work };
        tell(found.owner, me.id, 'سُلّم اختبار عملي', found);
      },

      'application.assess'(me, { id, scores, feedback }) {
        const found = reviewable(id, me.id);
        if (!found.work) refuse(409, 'لم يُسلّم الاختبار بعد.');
        const typed = isRecord(scores) ? scores : {};
        found.assessment = {
          // A blank score is left out, since it doesn't mean 0.
          scores: (found.assignment?.rubric ?? []).flatMap(({ title, max }, at) =>
            typed[at] ? [{ title, max, score: amount(typed[at], { most: max }) }] : [],
          ),
          feedback: textUpTo(feedback, 4000),
        };
        tell(found.candidate, me.id, 'وصل تقييم اختبارك العملي', found);
      },

      'application.withdraw'(me, { id }) {
        const found = ownApplication(id, me.id);
        Object.assign(found, { withdrawn: true, cv: { ...NO_CV, files: [] }, coverLetter: '' });
        found.answers = {};
        tell(found.owner, me.id, 'سحب متقدم طلبه', found);
      },
    },

    dataFor: ({ id }) => ({
      applications: applications
        .map((one) => ({ ...one, canReview: mayReview(state, one, id) }))
        .filter(({ candidate, canReview }) => candidate === id || canReview)
        .map((one) => (one.canReview ? one : { ...one, notes: '' })),
      hiringTeams: state.studio.companies
        .filter((company) => isMember(state, company.id, id))
        .map((company) => ({
          id: company.id,
          name: company.name,
          members: company.members
            .filter(({ active }) => active)
            .map(({ user, name, role }) => ({ user, name, role })),
        })),
    }),
  };
}
