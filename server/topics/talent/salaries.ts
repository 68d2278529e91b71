/*
 * Reports the quartiles of advertised salaries for the whole country, for an optional city and for
 * each subcategory. The listings are filtered once, and subsets of that one list go through the
 * same sampling function. It turns each salary into a monthly amount and gives no statistics when
 * too few amounts are left. Nothing is kept between requests, so the report follows the current
 * listings.
 */
import type { SalaryReport, SalarySample } from '@/core/wire/talent';

import { sectionOf } from '../../categories';
import { idOf, type Call } from '../../http';
import type { Listing, State } from '../../state';
import { pickQuartiles } from '../usualPrices';
import { containsWords, isJob, salaryOf } from './jobs';

const MIN_SAMPLE = 5;
const YEAR = 365 * 86_400_000;

/** The advertised salaries of Egyptian jobs in the last year. */
export function salaries(state: State, call: Call): SalaryReport {
  const { title = '', city = '' } = call.req.query();
  // The city isn't filtered here, because the national figures and the subcategories need the jobs
  // of all cities.
  const jobs = [...state.listings.values()]
    .filter((job) => isJob(job) && job.market === 'EG')
    .filter(({ status }) => status === 'active' || status === 'sold' || status === 'expired')
    .filter(({ createdAt }) => createdAt > state.now() - YEAR)
    .filter((job) => containsWords(`${job.title} ${sectionOf(job.sub).sub.name}`, title));
  const subcategories = new Set(jobs.map(({ sub }) => sub));
  return {
    local: city ? sampleOf(jobs.filter(({ place }) => place.city === idOf(city))) : null,
    national: sampleOf(jobs),
    bySubcategory: [...subcategories]
      .flatMap((subcategory) => {
        // A subcategory with fewer than five usable salaries is left out of the list, while the
        // local and national samples stay in the report with null stats.
        const { stats } = sampleOf(jobs.filter(({ sub }) => sub === subcategory));
        return stats ? { name: sectionOf(subcategory).sub.name, stats } : [];
      })
      .sort((a, b) => b.stats.median - a.stats.median),
    note: 'الأرقام من رواتب معلنة في إعلانات وظائف تافريو خلال آخر سنة.',
    minSample: MIN_SAMPLE,
  };
}

function sampleOf(jobs: Listing[]): SalarySample {
  // Jobs without a salary drop out here, so `n` counts usable salaries and not jobs.
  const monthlySalaries = jobs.flatMap((job) => monthlySalary(job) ?? []);
  // `pickQuartiles` itself accepts three values, so the stricter minimum of five has to be checked
  // first.
  const quartiles =
    monthlySalaries.length >= MIN_SAMPLE ? pickQuartiles([['', monthlySalaries]]) : null;
  if (!quartiles) return { stats: null, n: monthlySalaries.length };
  const { median, p25, p75, n } = quartiles;
  return {
    stats: { median: roundSalary(median), p25: roundSalary(p25), p75: roundSalary(p75), n },
    n,
  };
}

/**
 * To the nearest 50: 10,420 / 50 is 208.4, which becomes 208 and gives 10,400.
 */
const roundSalary = (amount: number) => Math.round(amount / 50) * 50;

/** The number of paid hours, days, months or years in a month. */
const PER_MONTH: Record<string, number> = { hour: 26 * 8, day: 26, month: 1, year: 1 / 12 };

function monthlySalary(job: Listing): number | null {
  const salary = salaryOf(job);
  // A range counts as its midpoint. An hourly 50 to 70 gives 60 × 208 = 12,480 a month.
  return salary && ((salary.min + salary.max) / 2) * PER_MONTH[salary.period]!;
}
