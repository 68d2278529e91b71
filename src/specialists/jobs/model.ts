/*
 * Decides which jobs suit a search and reads applications. JOB_FILTERS describes the filter
 * fields, the JobFilters type is derived from it, and NO_FILTERS is the starting value; `jobSuits`
 * then tests a listing together with its optional settings. `answersOf` reverses the way the
 * application form keys its answers.
 */
import type { JobApplication, JobSettings } from '@/core/wire/specialists/hiring';
import type { SpecialistListing } from '@/core/wire/specialists/listings';
import type { FormRecord } from '@/kit/forms/formModel';
import { choicesOf, plainItems } from '@/lib/collections';
import { TRADE_CURRENCY_ITEMS } from '@/locale/markets';
import { matcher } from '@/locale/matcher';

import { EMPLOYMENT_TYPES, SALARY_PERIODS, WORK_MODES } from './rules';

/**
 * The settings form and the filter share these items, so `paysEnough` compares codes from the same
 * set.
 */
export const PERIOD_ITEMS = choicesOf<string>(SALARY_PERIODS);

/**
 * The empty value is what `jobSuits` and `filterCount` take as "not set".
 */
const ALL_CHOICE = { value: '', label: 'الكل' };

/**
 * `as const` keeps the keys and kinds literal, which the derived JobFilters type depends on.
 */
export const JOB_FILTERS = [
  {
    key: 'workMode',
    label: 'نظام العمل',
    kind: 'choice',
    items: [ALL_CHOICE, ...plainItems(WORK_MODES)],
  },
  { key: 'salary', label: 'الحد الأدنى للراتب المعلن', kind: 'amount' },
  {
    key: 'currency',
    label: 'عملة الراتب',
    kind: 'choice',
    required: true,
    items: TRADE_CURRENCY_ITEMS,
  },
  { key: 'period', label: 'دورية الراتب', kind: 'choice', required: true, items: PERIOD_ITEMS },
  { key: 'experience', label: 'سنوات خبرتك', kind: 'decimal' },
  { key: 'specialty', label: 'التخصص' },
  { key: 'skill', label: 'المهارة المطلوبة' },
  {
    key: 'employment',
    label: 'نوع الدوام',
    kind: 'choice',
    items: [ALL_CHOICE, ...plainItems(EMPLOYMENT_TYPES)],
  },
] as const;

export type JobFilters = FormRecord<typeof JOB_FILTERS>;

/**
 * Unset numbers are null rather than 0, because 0 is a real filter: it excludes jobs without
 * settings.
 */
export const NO_FILTERS: JobFilters = {
  workMode: '',
  salary: null,
  currency: 'EGP',
  period: 'month',
  experience: null,
  specialty: '',
  skill: '',
  employment: '',
};

/** How many filters are set. The currency and the period don't count, because they belong to the salary. */
export const filterCount = ({
  workMode,
  salary,
  experience,
  specialty,
  skill,
  employment,
}: JobFilters) =>
  [workMode, salary, experience, specialty, skill, employment].filter(
    (value) => value !== '' && value !== null,
  ).length;

export function jobSuits(
  { title, city = '', attrs = {} }: SpecialistListing,
  job: JobSettings | undefined,
  words: { keyword: string; city: string },
  filters: JobFilters,
): boolean {
  const { workMode, specialty, skill, employment } = filters;
  // Missing specialty and skills are matched as empty text. For employment, `||` makes an empty
  // setting fall back to the listing's `jobType`, just as missing settings do.
  return (
    matcher(words.keyword)(`${title} ${Object.values(attrs).join(' ')}`) &&
    matcher(words.city)(city) &&
    (!workMode || job?.workMode === workMode) &&
    paysEnough(job, filters) &&
    suitsExperience(job, filters) &&
    matcher(specialty)(job?.specialty ?? '') &&
    matcher(skill)(job?.skills ?? '') &&
    (!employment || (job?.employment || attrs['jobType']) === employment)
  );
}

function paysEnough(
  job: JobSettings | undefined,
  { salary, currency, period }: JobFilters,
): boolean {
  if (salary === null) return true;
  // The top of the range counts: a job paying up to 9000 suits a filter of 9000 but not 9001.
  // Nothing is converted, so a job in another currency or period fails however much it pays.
  // Missing settings fail at the first comparison.
  return job?.currency === currency && job.salaryPeriod === period && job.salaryMax >= salary;
}

function suitsExperience(job: JobSettings | undefined, { experience }: JobFilters): boolean {
  if (experience === null) return true;
  // Both ends are inclusive: a range of 2 to 60 takes 2 and 60, but not 1 or 61.
  return job !== undefined && job.experienceMin <= experience && experience <= job.experienceMax;
}

/** The candidate's answers, each with its question. A key is the question's id or its text. */
export const answersOf = (
  { answers }: Pick<JobApplication, 'answers'>,
  job: Pick<JobSettings, 'questions'> | undefined,
): [question: string, answer: string][] =>
  Object.entries(answers)
    .filter(([key]) => !['consent', 'teamConsent', 'coverLetter'].includes(key))
    .map(([key, answer]) => [
      job?.questions.find(({ id }) => String(id) === key)?.text ?? key,
      answer,
    ]);

/** The member's own application to a job, unless it was withdrawn. */
export const applicationTo = (
  applications: readonly JobApplication[],
  listingId: number,
  myId: number,
): JobApplication | undefined =>
  applications.find(
    (application) =>
      application.listing === listingId && application.candidate === myId && !application.withdrawn,
  );
