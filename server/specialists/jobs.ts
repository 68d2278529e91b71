/*
 * Turns the form for a job advertisement into checked settings, stored under the id of its
 * listing. Saving builds the whole job from the form, compares the fields that depend on each
 * other, and only then replaces the old settings, so a refusal leaves the stored job as it was.
 * Questions are matched with the previous settings to keep their ids. The stored jobs are given to
 * every member alike.
 */
import type { SpecialistsState } from '@/core/wire/specialists/document';
import type { Criterion, JobSettings } from '@/core/wire/specialists/hiring';
import { uniqueBy } from '@/lib/collections';
import { TRADE_CURRENCIES } from '@/locale/markets';
import {
  DEFAULT_HIRING_STAGES,
  EMPLOYMENT_TYPES,
  SALARY_PERIODS,
  WORK_MODES,
} from '@/specialists/jobs/rules';

import { cairoDay, refuse, textUpTo } from '../http';
import type { State } from '../state';
import { isYes, readChoice, readDay, readLines, readNumber } from './formFields';
import { ownListingIn } from './listings';
import type { SpecialistPart } from './part';
import { isMember } from './reviewers';

/** Employers' details about the jobs that they advertise. */
export function jobPart(state: State): SpecialistPart<Pick<SpecialistsState, 'jobs'>> {
  const { jobs } = state.specialists;

  return {
    actions: {
      'job.save'(me, body) {
        const { id: listingId } = ownListingIn(state, 'jobs', me, body.listing);
        const companyId = textUpTo(body.company, 100);
        // A job may have no company, and then this check is skipped. Being a member of the team
        // isn't enough otherwise: only the role of owner is accepted.
        if (companyId && !isMember(state, companyId, me.id, ['owner'])) {
          refuse(403, 'اختر فريقًا تملكه.');
        }
        const deadline = readDay(body.deadline);
        // Must be read before the new job is stored under the same id, because the questions below
        // look up their old ids here.
        const oldSettings = jobs.get(listingId);
        const job: JobSettings = {
          listing: listingId,
          company: companyId,
          companyName: state.studio.companies.find(({ id }) => id === companyId)?.name ?? '',
          salaryMin: readNumber(body.salaryMin),
          salaryMax: readNumber(body.salaryMax),
          currency: readChoice(TRADE_CURRENCIES, body.currency),
          salaryPeriod: readChoice(Object.keys(SALARY_PERIODS), body.salaryPeriod),
          experienceMin: readNumber(body.experienceMin, { most: 60 }),
          experienceMax: readNumber(body.experienceMax, { most: 80, blank: 60 }),
          specialty: textUpTo(body.specialty, 1000),
          skills: textUpTo(body.skills, 1000),
          employment: readChoice(EMPLOYMENT_TYPES, body.employment),
          workMode: readChoice(WORK_MODES, body.workMode),
          deadline: deadline && endOfCairoDay(deadline),
          vacancies: readNumber(body.vacancies, { most: 10_000, blank: 1 }),
          // An unchanged question keeps its id, so that answers still belong to it.
          questions: readLines(textUpTo(body.questions, 4000)).map((text) => ({
            id:
              oldSettings?.questions.find((question) => question.text === text)?.id ??
              `q${state.nextId()}`,
            text,
          })),
          task: textUpTo(body.task, 4000),
          rubric: readLines(textUpTo(body.rubric, 4000)).map(readCriterion),
          stages: [...new Set(readLines(textUpTo(body.stages, 4000)))].filter(
            (stage) => !DEFAULT_HIRING_STAGES.includes(stage),
          ),
          closed: isYes(body.closed),
        };
        // An empty field reads as 0 for both salaries, so leaving both empty passes, but a minimum
        // of 5000 with no maximum is refused.
        if (job.salaryMax < job.salaryMin) refuse(400, 'الحد الأعلى للراتب أقل من الحد الأدنى.');
        // An empty maximum reads as 60 years here, so a minimum of 5 on its own passes.
        if (job.experienceMax < job.experienceMin) refuse(400, 'راجع سنوات الخبرة.');
        if (uniqueBy(job.questions, ({ id }) => id).length < job.questions.length) {
          refuse(400, 'تكرر أحد الأسئلة.');
        }
        jobs.set(listingId, job);
      },
    },

    dataFor: () => ({ jobs: [...jobs.values()] }),
  };
}

/** The last moment of a day in Cairo, which is two hours ahead of UTC, and three in summer. */
export function endOfCairoDay(day: string): string {
  // In winter 21:59:59.999 UTC is 23:59:59.999 in Cairo. In summer it is already 00:59:59.999 on
  // the next day, so cairoDay gives a different day and the moment one hour earlier is used.
  const inWinter = `${day}T21:59:59.999Z`;
  return cairoDay(Date.parse(inWinter)) === day ? inWinter : `${day}T20:59:59.999Z`;
}

/** Reads a line such as "التصميم | 10". */
function readCriterion(line: string): Criterion {
  // The last bar separates the title from the points, so "A | B | 5" gives the title "A | B" and
  // 5. A line that doesn't match leaves both undefined, and it is refused just as a maximum of 0
  // is.
  const [, title, max] = /^(.+?)\s*\|\s*(\d+)$/.exec(line) ?? [];
  if (!title || !Number(max)) return refuse(400, 'اكتب كل معيار هكذا: الاسم | الدرجة.');
  return { title, max: Number(max) };
}
