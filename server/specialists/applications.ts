/*
 * Takes job applications through hiring stages, from applying to withdrawal, and builds each
 * member's view of them. Apart from applying, an action first fetches the application through a
 * lookup that refuses withdrawn ones and checks that the member is its reviewer or its candidate.
 * It then changes the stored object in place, and steps that concern the other side also send a
 * notice. An application names the company only if the candidate agreed to share it with the team.
 */
import { MANAGER_ROLES } from '@/core/companies';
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
import { isYes, readNumber } from './formFields';
import type { SpecialistPart } from './part';
import { isMember, mayReview } from './reviewers';

export function applicationPart(
  state: State,
): SpecialistPart<Pick<SpecialistsState, 'applications' | 'hiringTeams'>> {
  const { jobs, applications } = state.specialists;

  // Ids are compared as text, so 12 and '12' find the same application. Since later actions all
  // pass through here, a withdrawn application can't be changed or withdrawn again.
  function activeApplication(id: unknown): StoredApplication {
    const application = applications.find((application) => String(application.id) === String(id));
    if (!application) return refuse(404, 'طلب التوظيف غير موجود.');
    return application.withdrawn ? refuse(409, 'سحب المتقدم هذا الطلب.') : application;
  }

  function reviewableApplication(id: unknown, accountId: number): StoredApplication {
    const application = activeApplication(id);
    return mayReview(state, application, accountId)
      ? application
      : refuse(403, 'هذا الطلب ليس لك.');
  }

  function ownApplication(id: unknown, accountId: number): StoredApplication {
    const application = activeApplication(id);
    return application.candidate === accountId ? application : refuse(403, 'هذا الطلب ليس لك.');
  }

  const notifyMember = (to: number, from: number, title: string, { listing }: StoredApplication) =>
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
        // May be undefined, which leaves the application without questions, a company or a task.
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
        // Withdrawn applications don't count, so a candidate can apply again; that adds a new
        // entry beside the old one.
        const hasApplied = applications.some(
          (application) =>
            application.listing === listing.id &&
            application.candidate === me.id &&
            !application.withdrawn,
        );
        if (hasApplied) refuse(409, 'سبق أن تقدّمت إلى هذه الوظيفة.');

        const typedAnswers = isRecord(body.answers) ? body.answers : {};
        // Answers are looked up by question id but saved under the question's wording, so they can
        // still be read if the job's questions change. An empty answer refuses the whole
        // application.
        const answers = (job?.questions ?? []).map(({ id, text: question }) => [
          question,
          textUpTo(typedAnswers[id], 4000) || refuse(400, 'أجب عن كل أسئلة الوظيفة.'),
        ]);
        // The CV and its list of files are copied, so that later edits to the candidate's CV don't
        // change what was sent. The assignment is added only if the job has a task, because
        // spreading undefined adds nothing.
        const application: StoredApplication = {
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
        applications.unshift(application);
        notifyMember(application.owner, me.id, 'طلب توظيف جديد', application);
      },

      'application.view'(me, { id }) {
        // viewedAt starts empty, and `||=` fills it once, so it keeps the time of the first
        // viewing.
        reviewableApplication(id, me.id).viewedAt ||= iso(state.now());
      },

      'application.stage'(me, { id, status, notes }) {
        const application = reviewableApplication(id, me.id);
        const stage = text(status);
        const note = textUpTo(notes, 4000);
        // The choice of stages depends on both the job and this application, so a stage allowed
        // for one applicant may be refused for another.
        if (!stagesFor(jobs.get(application.listing), application).includes(stage)) {
          refuse(400, 'اختر مرحلة من القائمة.');
        }
        // Saved before the early return, so a reviewer can change the notes alone without adding
        // to the history or notifying the candidate. A refused stage leaves the old notes in
        // place.
        application.notes = note;
        if (stage === application.status) return;
        application.status = stage;
        application.history.push({ at: iso(state.now()), status: stage });
        notifyMember(application.candidate, me.id, `طلبك الآن في مرحلة: ${stage}`, application);
      },

      'application.assign'(me, { id, user }) {
        const application = reviewableApplication(id, me.id);
        const assignee = idOf(user);
        // Being allowed to review isn't enough here: the member also needs a manager role in the
        // company named on the application.
        if (!isMember(state, application.company, me.id, MANAGER_ROLES))
          refuse(403, 'إسناد الطلبات إلى الأعضاء متاح لمسؤولي الفريق فقط.');
        // An empty assignee skips the membership check and so takes the application away from
        // whoever had it.
        if (assignee && !isMember(state, application.company, assignee))
          refuse(400, 'اختر عضوًا من الفريق.');
        application.assigned = assignee;
      },

      'application.work'(me, { id, body }) {
        const application = ownApplication(id, me.id);
        const work = textUpTo(body, 4000) || refuse(400, 'اكتب ملخص عملك.');
        if (application.status !== TEST_STAGE) {
          refuse(409, `يمكنك تسليم الاختبار فقط عندما يكون طلبك في مرحلة «${TEST_STAGE}».`);
        }
        // Work can be handed in again while the application is in the test stage; the new text
        // replaces the old.
        application.work = { body: work };
        notifyMember(application.owner, me.id, 'سُلّم اختبار عملي', application);
      },

      'application.assess'(me, { id, scores, feedback }) {
        const application = reviewableApplication(id, me.id);
        if (!application.work) refuse(409, 'لم يُسلّم الاختبار بعد.');
        const typedScores = isRecord(scores) ? scores : {};
        // Replaces any earlier assessment as a whole. Scores are matched by position to the rubric
        // saved with the application: for two criteria and the scores '8' and '', just the first
        // is stored, with its title and maximum.
        application.assessment = {
          // A blank score is left out, since it doesn't mean 0.
          scores: (application.assignment?.rubric ?? []).flatMap(({ title, max }, index) =>
            typedScores[index]
              ? [{ title, max, score: readNumber(typedScores[index], { most: max }) }]
              : [],
          ),
          feedback: textUpTo(feedback, 4000),
        };
        notifyMember(application.candidate, me.id, 'وصل تقييم اختبارك العملي', application);
      },

      'application.withdraw'(me, { id }) {
        const application = ownApplication(id, me.id);
        // The entry stays in the list with its history, while the CV, cover letter and answers are
        // emptied. The new files array keeps this application from sharing the one in NO_CV.
        Object.assign(application, {
          withdrawn: true,
          cv: { ...NO_CV, files: [] },
          coverLetter: '',
        });
        application.answers = {};
        notifyMember(application.owner, me.id, 'سحب متقدم طلبه', application);
      },
    },

    // canReview is worked out for the member who asks and is sent with each application. Notes are
    // blanked in a copy, so the stored ones remain for reviewers. The hiring teams are the
    // member's own companies, with inactive colleagues left out.
    dataFor: ({ id: myId }) => ({
      applications: applications
        .map((application) => ({ ...application, canReview: mayReview(state, application, myId) }))
        .filter(({ candidate, canReview }) => candidate === myId || canReview)
        // Applicants don't see the reviewers' notes.
        .map((application) =>
          application.canReview ? application : { ...application, notes: '' },
        ),
      hiringTeams: state.studio.companies
        .filter((company) => isMember(state, company.id, myId))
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
