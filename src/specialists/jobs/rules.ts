import type { JobApplication, JobSettings } from '@/core/wire/specialists/hiring';

// How jobs and applications work: the screens and the marketplace go by the same rules.

/** In this stage the candidate hands in the practical test. */
export const TEST_STAGE = 'اختبار عملي';

export const FIRST_STAGE = 'قيد المراجعة';

/** Every job has them; its own come after. */
export const DEFAULT_HIRING_STAGES: readonly string[] = [
  FIRST_STAGE,
  'قائمة قصيرة',
  'مقابلة',
  TEST_STAGE,
  'عرض عمل',
  'مقبول',
  'مرفوض',
];

/** Where an application can go from where it is. */
export const stagesFor = (
  job: Pick<JobSettings, 'stages'> | undefined,
  { status }: Pick<JobApplication, 'status'>,
): string[] =>
  [...new Set([...DEFAULT_HIRING_STAGES, ...(job?.stages ?? []), status])].filter(Boolean);

/** Whether a job takes applications; without a deadline there is no limit. Both are ISO times. */
export const isOpen = (
  job: Pick<JobSettings, 'closed' | 'deadline'> | undefined,
  now: string,
): boolean => !job || (!job.closed && (!job.deadline || job.deadline >= now));

export const WORK_MODES = ['حضوري', 'هجين', 'عن بعد'] as const;

export const EMPLOYMENT = ['دوام كامل', 'دوام جزئي', 'تعاقد', 'تدريب', 'ورديات'] as const;

export const SALARY_PERIODS = {
  hour: 'بالساعة',
  day: 'يومي',
  month: 'شهري',
  year: 'سنوي',
} as const;

/** The most files a CV carries. */
export const MOST_FILES = 5;
