/*
 * Checks the job filters, the closing of applications, the pairing of answers with questions and
 * the list of stages. The filter cases share one listing and one job, both read through
 * `readSpecialists`.
 */
import { readSpecialists } from '@/core/wire/specialists/document';
import type { JobSettings } from '@/core/wire/specialists/hiring';

import { answersOf, jobSuits, NO_FILTERS, type JobFilters } from './model';
import { isOpen, stagesFor } from './rules';

/**
 * The job sets no currency, period or highest experience, yet the cases below count on EGP, month
 * and 60 being filled in by the reader.
 */
const { listings, jobs } = readSpecialists({
  listings: [
    {
      id: 1,
      title: 'محاسب',
      category: 'jobs',
      price: 0,
      city: 'مدينة نصر',
      attrs: { jobType: 'تدريب' },
    },
  ],
  jobs: [{ listing: 1, salaryMax: 9000, skills: 'Excel', experienceMin: 2, workMode: 'هجين' }],
});
const [listing, job] = [listings[0]!, jobs[0]!];

// The limits are inclusive: 9000 passes and 9001 fails, 60 years pass and 61 fail. Currency and
// period have no effect until a salary is set.
test.each<[shown: boolean, filters: Partial<JobFilters>, job: JobSettings | undefined]>([
  [true, {}, undefined],
  [true, { salary: 9000, skill: 'excel', experience: 60, workMode: 'هجين' }, job],
  [false, { salary: 9001 }, job],
  [false, { salary: 1, currency: 'SAR' }, job],
  [true, { currency: 'SAR', period: 'hour' }, job],
  [false, { experience: 1 }, job],
  [false, { experience: 61 }, job],
  // Without settings the job's salary and experience are unknown, so these filters exclude it.
  [false, { salary: 0 }, undefined],
  [false, { experience: 0 }, undefined],
  // The kind of employment is taken from the listing.
  [true, { employment: 'تدريب' }, undefined],
])('jobSuits is %s with the filters %j', (suits, filters, settings) => {
  // These words match in all cases, so the filters alone decide. The keyword is found in the
  // listing's attributes, not in its title.
  const words = { keyword: 'تدريب', city: 'نصر' };
  expect(jobSuits(listing, settings, words, { ...NO_FILTERS, ...filters })).toBe(suits);
});

// A deadline equal to `now` is still open, and an empty one sets no limit.
test.each([
  [true, undefined],
  [true, { closed: false, deadline: '' }],
  [true, { closed: false, deadline: '2026-05-02T00:00:00.000Z' }],
  [false, { closed: false, deadline: '2026-05-01T00:00:00.000Z' }],
  [false, { closed: true, deadline: '' }],
])('isOpen is %s with %j', (open, settings) => {
  expect(isOpen(settings, '2026-05-02T00:00:00.000Z')).toBe(open);
});

test('answersOf pairs answers with questions, by question id or by text', () => {
  const answers = {
    7: 'خمس سنوات',
    'هل لديك سيارة؟': 'نعم',
    consent: 'true',
    coverLetter: 'مرحبًا',
  };
  // Integer-like keys come first in `Object.entries`, which fixes the order expected here.
  expect(answersOf({ answers }, { questions: [{ id: 7, text: 'كم سنة خبرتك؟' }] })).toEqual([
    ['كم سنة خبرتك؟', 'خمس سنوات'],
    ['هل لديك سيارة؟', 'نعم'],
  ]);
  expect(answersOf({ answers: { 7: 'لا' } }, undefined)).toEqual([['7', 'لا']]);
});

// A status found in neither list is added last, after the job's own stages.
test('stagesFor includes the current stage even if the job no longer has it', () => {
  expect(stagesFor({ stages: ['تجربة'] }, { status: 'قديمة' }).slice(-2)).toEqual([
    'تجربة',
    'قديمة',
  ]);
});
