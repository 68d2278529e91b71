import type { JobSuggestion } from '@/core/wire/talent';
import { regions } from '@/locale/markets';

import { sectionOf } from '../../categories';
import { refuse } from '../../http';
import { fold } from '../../search/words';
import type { Cv, Listing, State } from '../../state';

export const isJob = ({ sub }: Listing): boolean => sectionOf(sub).cat.slug === 'jobs';

export const jobOrRefuse = (listing: Listing): Listing =>
  isJob(listing) ? listing : refuse(400, 'هذا ليس إعلان وظيفة.');

/** The job listings of an employer, newest first. */
export const jobsOf = (state: State, ownerId: number): Listing[] =>
  [...state.listings.values()]
    .filter((listing) => listing.sellerId === ownerId && listing.status !== 'deleted')
    .filter(isJob)
    .sort((a, b) => b.createdAt - a.createdAt);

type Salary = NonNullable<JobSuggestion['salary']>;

/** The salary in a job's listing. */
export function salaryOf({ price, market, attrs }: Listing): Salary | null {
  const min = Number(attrs.salaryMin) || price;
  const max = Math.max(min, Number(attrs.salaryMax) || price);
  const periodText = String(attrs.salaryPeriod ?? '');
  const period = PERIODS.find(([pattern]) => pattern.test(periodText))?.[1] ?? 'month';
  return min > 0 ? { min, max, currency: regions[market].currency, period } : null;
}

const PERIODS = [
  [/ساع/, 'hour'],
  [/يوم/, 'day'],
  [/سن/, 'year'],
] as const;

/** Employers see only CVs with a headline and skills. */
export const isReady = (cv: Cv | undefined): cv is Cv => Boolean(cv?.headline && cv.skills);

/** Splits a list at commas and line breaks. */
export const skillsIn = (text: string): string[] =>
  text
    .split(/[,،\n]/)
    .map((skill) => skill.trim())
    .filter(Boolean);

/** Whether a text contains every word; true without words. */
export function containsWords(text: string, words: string): boolean {
  const folded = fold(text);
  return fold(words)
    .split(' ')
    .every((word) => folded.includes(word));
}
