import type { JobSuggestion } from '@/core/wire/talent';
import { isOpen } from '@/specialists/jobs/rules';

import { sectionOf } from '../../categories';
import { iso, member, type Call } from '../../http';
import { shownTo } from '../../search/query';
import { type Listing, type State } from '../../state';
import type { Wishes } from './candidates';
import { isJob, isReady, salaryOf, containsWords, skillsIn } from './jobs';

const MAX_SUGGESTIONS = 20;

/** Open jobs that suit the member's CV, with the reasons, but without those that they applied for. */
export function suggestedJobs(
  state: State,
  call: Call,
  wishesOf: (account: number) => Wishes,
  applied: (job: Listing, account: number) => boolean,
): { ready: boolean; items: JobSuggestion[] } {
  const { id: me } = member(call);
  const cv = state.cvs.get(me);
  if (!isReady(cv)) return { ready: false, items: [] };

  const { cityId, experienceYears, desiredTitle } = wishesOf(me);
  const skills = skillsIn(cv.skills);
  const titles = `${desiredTitle} ${cv.headline}`.split(/\s+/).filter((word) => word.length > 3);

  const items = [...state.listings.values()]
    .filter((job) => job.status === 'active' && isJob(job))
    .filter(shownTo(state, call.var))
    .filter(({ id }) => isOpen(state.specialists.jobs.get(id), iso(state.now())))
    .filter((job) => job.sellerId !== me && !applied(job, me))
    .map((job) => {
      const name = `${job.title} ${sectionOf(job.sub).sub.name}`;
      const whole = [name, job.body, ...Object.values(job.attrs).map(String)].join(' ');
      const own = skills.filter((skill) => containsWords(whole, skill));
      const titled = titles.some((word) => containsWords(name, word));
      const near = cityId !== null && job.place.city === cityId;
      const years = Number(job.attrs.experienceYears) || 0;
      const reasons = [
        titled && 'يطابق مسماك المهني',
        own.length > 0 && `مهاراتك: ${own.join('، ')}`,
        near && 'في مدينتك',
        years > 0 && experienceYears >= years && 'خبرتك كافية',
      ].filter((reason) => reason !== false);
      // A job in the member's city doesn't suit them for that reason alone.
      const suits = titled || own.length > 0;
      const points = (titled ? 3 : 0) + own.length + reasons.length;
      return { job, reasons, score: suits ? points : 0 };
    })
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score || b.job.createdAt - a.job.createdAt)
    .slice(0, MAX_SUGGESTIONS);

  return {
    ready: true,
    items: items.map(({ job, reasons }) => ({
      id: job.id,
      title: job.title,
      sub: sectionOf(job.sub).sub.name,
      city: job.place.name,
      salary: salaryOf(job),
      reasons,
    })),
  };
}
