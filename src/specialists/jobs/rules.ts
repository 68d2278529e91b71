import type { JobApplication, JobSettings } from '@/core/wire/specialists/hiring';

// Rules for jobs and applications, which the screens share with the local marketplace.

/** The stage in which the candidate hands in the practical test. */
export const TEST_STAGE = 'اختبار عملي';

export const FIRST_STAGE = 'قيد المراجعة';

/** The stages of every job. A job's own stages come after them. */
export const DEFAULT_HIRING_STAGES: readonly string[] = [
  FIRST_STAGE,
  'قائمة قصيرة',
  'مقابلة',
  TEST_STAGE,
  'عرض عمل',
  'مقبول',
  'مرفوض',
];

/** The stages that an application can be moved to, including its current one. */
export const stagesFor = (
  settings: Pick<JobSettings, 'stages'> | undefined,
  { status }: Pick<JobApplication, 'status'>,
): string[] =>
  [...new Set([...DEFAULT_HIRING_STAGES, ...(settings?.stages ?? []), status])].filter(Boolean);

/** Whether a job takes applications. One without settings does. `now` and the deadline are ISO times. */
export const isOpen = (
  settings: Pick<JobSettings, 'closed' | 'deadline'> | undefined,
  now: string,
): boolean => !settings || (!settings.closed && (!settings.deadline || settings.deadline >= now));

export const WORK_MODES = ['حضوري', 'هجين', 'عن بعد'] as const;

export const EMPLOYMENT_TYPES = ['دوام كامل', 'دوام جزئي', 'تعاقد', 'تدريب', 'ورديات'] as const;

export const SALARY_PERIODS = {
  hour: 'بالساعة',
  day: 'يومي',
  month: 'شهري',
  year: 'سنوي',
} as const;

/** The most files that a CV can have. */
export const MAX_CV_FILES = 5;
