/*
 * Ranks the open jobs for a member by comparing their CV and wishes with each listing. Listings
 * are first narrowed to those the member may see and apply for, then scored by job title and
 * skills, with the reasons collected along the way. The wishes and the check for earlier
 * applications come in as functions, because other modules hold that data. Without a ready CV
 * nothing is compared.
 */
import type { JobSuggestion } from '@/core/wire/talent';
import { isOpen } from '@/specialists/jobs/rules';

import { sectionOf } from '../../categories';
import { iso, member, type Call } from '../../http';
import { shownTo } from '../../search/query';
import { type Listing, type State } from '../../state';
import type { Wishes } from './candidates';
import { containsWords, isJob, isReady, salaryOf, skillsIn } from './jobs';

const MAX_SUGGESTIONS = 20;

/** Open jobs that suit the member's CV, with the reasons, but without those that they applied for. */
export function suggestedJobs(
  state: State,
  call: Call,
  wishesOf: (accountId: number) => Wishes,
  hasApplied: (job: Listing, accountId: number) => boolean,
): { ready: boolean; items: JobSuggestion[] } {
  const { id: myId } = member(call);
  const cv = state.cvs.get(myId);
  // `ready` tells a member whose CV isn't ready apart from one for whom no job fits, since both
  // get an empty list.
  if (!isReady(cv)) return { ready: false, items: [] };

  const { cityId, experienceYears, desiredTitle } = wishesOf(myId);
  const skills = skillsIn(cv.skills);
  // Words of up to three letters are dropped, as they would match too many titles. One remaining
  // word in common is enough for a match.
  const titleWords = `${desiredTitle} ${cv.headline}`
    .split(/\s+/)
    .filter((word) => word.length > 3);

  const items = [...state.listings.values()]
    .filter((job) => job.status === 'active' && isJob(job))
    .filter(shownTo(state, call.var))
    .filter(({ id }) => isOpen(state.specialists.jobs.get(id), iso(state.now())))
    .filter((job) => job.sellerId !== myId && !hasApplied(job, myId))
    .map((job) => {
      const jobTitle = `${job.title} ${sectionOf(job.sub).sub.name}`;
      const fullText = [jobTitle, job.body, ...Object.values(job.attrs).map(String)].join(' ');
      const matchingSkills = skills.filter((skill) => containsWords(fullText, skill));
      const isTitleMatch = titleWords.some((word) => containsWords(jobTitle, word));
      const isInCity = cityId !== null && job.place.city === cityId;
      // A missing or unreadable requirement becomes 0, and then experience isn't given as a
      // reason.
      const requiredYears = Number(job.attrs.experienceYears) || 0;
      const reasons = [
        isTitleMatch && 'يطابق مسماك المهني',
        matchingSkills.length > 0 && `مهاراتك: ${matchingSkills.join('، ')}`,
        isInCity && 'في مدينتك',
        requiredYears > 0 && experienceYears >= requiredYears && 'خبرتك كافية',
      ].filter((reason) => reason !== false);
      // A job in the member's city doesn't suit them for that reason alone.
      const isSuitable = isTitleMatch || matchingSkills.length > 0;
      // Each reason adds a point on top of its own weight. A title match, two skills and the same
      // city make three reasons, so 3 + 2 + 3 = 8.
      const points = (isTitleMatch ? 3 : 0) + matchingSkills.length + reasons.length;
      return { job, reasons, score: isSuitable ? points : 0 };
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
