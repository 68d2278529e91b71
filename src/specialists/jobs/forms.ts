/*
 * Builds the two forms around a job: its settings, filled in by the owner, and a candidate's
 * application. Both functions hand `open` the fields, the initial values and a `save` callback,
 * which sends the entries as `job.save` or `job.apply`. Choices hold text, so yes/no values are
 * 'true' and 'false' inside the form and become booleans in `save`. `ownTeams` gives team ids as
 * text for the same reason.
 */
import type { HiringTeam, JobSettings } from '@/core/wire/specialists/hiring';
import type { SpecialistListing } from '@/core/wire/specialists/listings';
import type { FormField } from '@/kit/forms/formModel';
import { plainItems } from '@/lib/collections';
import { inDays } from '@/lib/dates';
import { asciiDigits } from '@/lib/digits';
import { TRADE_CURRENCY_ITEMS } from '@/locale/markets';

import { linesField } from '../fields';
import { YES_NO } from '../labels';
import { asTexts, type SpecialistWorkspace } from '../workspace';
import { PERIOD_ITEMS } from './model';
import { EMPLOYMENT_TYPES, WORK_MODES } from './rules';

/** Opens the form for the settings of the member's own job. */
export function openSettingsForm(
  { open, send, state, me }: SpecialistWorkspace,
  listingId: number,
  job: JobSettings | undefined,
): void {
  // In `initial` the later entries win: the defaults, then the saved job, then the keys whose
  // saved form a text field can't hold. Those must stay after `...job`, or the raw arrays would
  // reach the fields. A rubric of { title: 'Excel', max: 10 } becomes the line "Excel | 10", and a
  // job without a team gets '', the item for the advertiser alone.
  open({
    title: 'إعداد الوظيفة',
    fields: [
      {
        key: 'company',
        label: 'فريق التوظيف',
        kind: 'choice',
        items: [{ value: '', label: 'مسؤول الإعلان فقط' }, ...ownTeams(state.hiringTeams, me.id)],
      },
      { key: 'salaryMin', label: 'أقل راتب', kind: 'amount' },
      { key: 'salaryMax', label: 'أعلى راتب', kind: 'amount' },
      {
        key: 'currency',
        label: 'العملة',
        kind: 'choice',
        required: true,
        items: TRADE_CURRENCY_ITEMS,
      },
      {
        key: 'salaryPeriod',
        label: 'دورية الراتب',
        kind: 'choice',
        required: true,
        items: PERIOD_ITEMS,
      },
      { key: 'experienceMin', label: 'أقل خبرة بالسنوات', kind: 'decimal' },
      { key: 'experienceMax', label: 'أعلى خبرة بالسنوات', kind: 'decimal' },
      { key: 'specialty', label: 'التخصص', maxLength: 1000 },
      { key: 'skills', label: 'المهارات المطلوبة', maxLength: 1000 },
      {
        key: 'employment',
        label: 'نوع الدوام',
        kind: 'choice',
        required: true,
        items: plainItems(EMPLOYMENT_TYPES),
      },
      {
        key: 'workMode',
        label: 'نظام العمل',
        kind: 'choice',
        required: true,
        items: plainItems(WORK_MODES),
      },
      { key: 'deadline', label: 'موعد إغلاق التقديم YYYY-MM-DD', kind: 'date' },
      { key: 'vacancies', label: 'عدد الفرص', kind: 'whole' },
      linesField('questions', 'أسئلة مطلوبة — سؤال بكل سطر'),
      linesField('task', 'وصف الاختبار العملي (اختياري)'),
      linesField('rubric', 'معيار التقييم | درجته القصوى، كل معيار بسطر'),
      linesField('stages', 'مراحل توظيف إضافية — مرحلة بكل سطر'),
      {
        key: 'closed',
        label: 'إيقاف استقبال الطلبات',
        kind: 'choice',
        required: true,
        items: YES_NO,
      },
    ],
    initial: {
      ...NEW_JOB,
      deadline: inDays(30),
      ...job,
      company: String(job?.company ?? ''),
      questions: job?.questions.map(({ text }) => text).join('\n') ?? '',
      rubric: job?.rubric.map(({ title, max }) => `${title} | ${max}`).join('\n') ?? '',
      stages: job?.stages.join('\n') ?? '',
      closed: job?.closed ? 'true' : 'false',
    },
    // The pattern runs from the first "|" to the end of a line, so digits in a criterion's title
    // stay as typed. `rubric` and `closed` come after the spread because they replace the plain
    // texts of the same keys.
    save: (entries) =>
      send('job.save', {
        ...asTexts(entries),
        // The maximum score after the "|" may be typed in Arabic digits.
        rubric: entries.rubric.replace(/\|.*/g, asciiDigits),
        listing: listingId,
        closed: entries.closed === 'true',
      }),
  });
}

/**
 * The choices here must be values that the form offers, such as the `month` key of SALARY_PERIODS.
 * Currency and period equal those in NO_FILTERS, so a job saved with the defaults can be found by
 * salary without changing either. The range of 0 to 60 years lets any experience filter within it
 * pass.
 */
const NEW_JOB = {
  salaryMin: 0,
  salaryMax: 0,
  currency: 'EGP',
  salaryPeriod: 'month',
  experienceMin: 0,
  experienceMax: 60,
  employment: 'دوام كامل',
  workMode: 'حضوري',
  vacancies: 1,
};

/** Opens the form that applies for a job. Members without a CV get the CV section instead. */
export function openApplicationForm(
  { open, send, show, state }: SpecialistWorkspace,
  { id }: SpecialistListing,
  job: JobSettings | undefined,
): void {
  // An empty headline is what counts as having no CV; the form is then not opened at all.
  if (!state.profile.headline) return show('cv');
  // The type annotation keeps `kind` a literal; without it the array would widen it to string.
  const consentFields: FormField[] = [
    {
      key: 'consent',
      label: 'أوافق على مشاركة سيرتي مع صاحب هذه الوظيفة',
      kind: 'choice',
      required: true,
      items: YES_NO,
    },
  ];
  // A question's field is keyed by its id, so the answer to question 7 is stored under '7', which
  // `answersOf` later looks up. Consent to the hiring team is asked for only if the job has one.
  // Both consents start as 'false', so the candidate has to choose yes.
  open({
    title: 'موافقة مشاركة السيرة',
    fields: [
      ...(job?.questions ?? []).map((question) => linesField(String(question.id), question.text)),
      ...(job?.company
        ? [
            {
              key: 'teamConsent',
              label: `أوافق على مشاركة سيرتي مع فريق التوظيف المخوّل في ${job.companyName}`,
              kind: 'choice',
              required: true,
              items: YES_NO,
            } as const,
          ]
        : []),
      linesField('coverLetter', 'خطاب التقديم (اختياري): لماذا تناسب هذه الوظيفة؟'),
      ...consentFields,
    ],
    initial: { consent: 'false', teamConsent: 'false' },
    save: (entries) => {
      // The default covers jobs without a team, whose form has no such field; an entry from the
      // form overrides it.
      const answers: Record<string, string> = { teamConsent: 'false', ...asTexts(entries) };
      // `answers` goes out whole, consents and cover letter included, which is why `answersOf`
      // filters those three keys out. Any consent text other than 'true' counts as a refusal.
      return send('job.apply', {
        listing: id,
        answers,
        consent: answers['consent'] === 'true',
        teamConsent: answers['teamConsent'] === 'true',
        coverLetter: answers['coverLetter'],
      });
    },
  });
}

/** The hiring teams that the user owns, as items of a choice. */
export const ownTeams = (teams: readonly HiringTeam[], user: number) =>
  teams
    .filter(({ members }) =>
      members.some((member) => member.user === user && member.role === 'owner'),
    )
    .map(({ id, name }) => ({ value: String(id), label: name }));
