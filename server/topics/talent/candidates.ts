/*
 * Keeps what each member wants from a job and lets employers search for those members and write to
 * them. Members edit their wishes through the profile, while CVs and blocks come from the shared
 * state and badges from the function passed in. Search and contact both start from
 * `visibleCandidates`, so an employer can't write to somebody whom the same rules would hide from
 * the search. Wishes and search times live in this closure and last as long as it does.
 */
import type { CandidateCard, CandidatePage, SkillBadge, TalentProfile } from '@/core/wire/talent';
import { numberOf } from '@/lib/digits';
import { HOUR } from '@/lib/durations';

import { sendMessage } from '../../chat/sendMessage';
import { openConversation, refuseBlocked } from '../../chat/talk';
import { idOf, member, refuse, textUpTo, type Call } from '../../http';
import { ownListing } from '../../listing/listings';
import { CITIES } from '../../seed/egypt';
import { idOfPerson } from '../../seed/people';
import { JOB_SEEKERS } from '../../seed/talent';
import { getOrCreate, hasBlocked, type State } from '../../state';
import { containsWords, isReady, jobOrRefuse, jobsOf, skillsIn } from './jobs';

/** Whether a member is looking for a job, which one and where, and their experience. */
export interface Wishes {
  openToWork: boolean;
  /**
   * Null means that no city is set.
   */
  cityId: number | null;
  experienceYears: number;
  desiredTitle: string;
}

const PAGE_SIZE = 6;
const SEARCHES_AN_HOUR = 60;

/** Members who are open to work, and the employers' search for them. */
export function candidates(state: State, badgesOf: (accountId: number) => SkillBadge[]) {
  // Keyed by account id. Candidates come out in insertion order, which settles ties in the search
  // because the sort is stable.
  const wishes = new Map<number, Wishes>();
  for (const { who, years, title, hidden = false } of JOB_SEEKERS) {
    const id = idOfPerson(who);
    const cityId = state.accounts.get(id)!.cityId;
    // A hidden seeker keeps the seeded wishes but starts as not open to work.
    wishes.set(id, { openToWork: !hidden, cityId, experienceYears: years, desiredTitle: title });
  }
  // The times of recent searches by account id; old ones are dropped when that account searches
  // again.
  const searchTimes = new Map<number, number[]>();

  // A member without saved wishes counts as not looking, with the city of the account, so nobody
  // is listed before choosing to be.
  const wishesOf = (accountId: number): Wishes =>
    getOrCreate(wishes, accountId, () => ({
      openToWork: false,
      cityId: state.accounts.get(accountId)?.cityId ?? null,
      experienceYears: 0,
      desiredTitle: '',
    }));

  // Works without a CV too: the headline is then empty and `cvReady` is false.
  function profile(call: Call): TalentProfile {
    const { id: myId } = member(call);
    const cv = state.cvs.get(myId);
    return {
      ...wishesOf(myId),
      cvReady: isReady(cv),
      cv: { headline: cv?.headline ?? '' },
      badges: badgesOf(myId),
      cities: CITIES.map(({ city: id, name, region: gov }) => ({ id, name, gov })),
    };
  }

  function save(call: Call, body: Record<string, unknown>): TalentProfile {
    const { id: myId } = member(call);
    const openToWork = body.openToWork === true;
    const cityId = body.cityId === null ? null : idOf(body.cityId);
    const experienceYears = numberOf(body.experienceYears);
    const desiredTitle = textUpTo(body.desiredTitle, 120);
    // The raw value is compared with null, so an id that can't be read is refused instead of
    // passing as "no city".
    if (body.cityId !== null && !CITIES.some(({ city }) => city === cityId)) {
      refuse(400, 'اختر مدينة من القائمة.');
    }
    // Written as a negated range so that NaN is refused as well.
    if (!(experienceYears >= 0 && experienceYears <= 60)) refuse(400, 'راجع سنوات الخبرة.');
    // A complete CV is needed only when switching from closed to open. A member who is already
    // open can still save other wishes after emptying the CV; `visibleCandidates` hides them
    // meanwhile.
    if (openToWork && !wishesOf(myId).openToWork && !isReady(state.cvs.get(myId))) {
      refuse(409, 'أكمل سيرتك المهنية أولًا.');
    }
    wishes.set(myId, { openToWork, cityId, experienceYears, desiredTitle });
    return profile(call);
  }

  /** The candidates that an employer can find: open to work, with a complete CV, and not blocked. */
  function visibleCandidates(myId: number): CandidateCard[] {
    // Returning an empty array drops the member, and returning an object adds one card.
    // `openToWork` and `cityId` are taken out first, so `...wish` adds just the experience and the
    // desired title.
    return [...wishes].flatMap(([id, { openToWork, cityId, ...wish }]) => {
      const cv = state.cvs.get(id);
      const account = state.accounts.get(id);
      // A block in either direction hides the candidate.
      const isBlocked = hasBlocked(state, id, myId) || hasBlocked(state, myId, id);
      if (!account || account.suspended || id === myId || isBlocked) return [];
      // `isReady` also narrows the type, so `cv` can be read below without a null check.
      if (!openToWork || !isReady(cv)) return [];
      return {
        id,
        name: account.name.split(' ')[0]!,
        headline: cv.headline,
        ...wish,
        city: CITIES.find((entry) => entry.city === cityId)?.name ?? '',
        skills: cv.skills,
        badges: badgesOf(id),
      };
    });
  }

  function search(call: Call): CandidatePage {
    const { id: myId } = member(call);
    limitSearches(myId);
    const { title = '', skills = '', city = '', experience = '', page = '1' } = call.req.query();
    const wantedSkills = skillsIn(skills);
    // Counts the wanted skills found in the headline or the CV's skills. A skill of several words
    // counts when all its words occur.
    const countSkills = (candidate: CandidateCard) =>
      wantedSkills.filter((skill) =>
        containsWords(`${candidate.headline} ${candidate.skills}`, skill),
      ).length;
    const cityId = idOf(city);
    // The title needs all its words, but one wanted skill is enough. For "Excel, SQL", a candidate
    // with both counts 2 and comes before one with SQL alone, who counts 1; equal counts are
    // ordered by number of badges. Empty filters let everybody through, and experience that isn't
    // a number means no minimum.
    const matches = visibleCandidates(myId)
      .filter((candidate) =>
        containsWords(`${candidate.headline} ${candidate.desiredTitle}`, title),
      )
      .filter((candidate) => !wantedSkills.length || countSkills(candidate) > 0)
      .filter(({ id }) => !city || wishesOf(id).cityId === cityId)
      .filter(({ experienceYears }) => experienceYears >= (Number(experience) || 0))
      .sort((a, b) => countSkills(b) - countSkills(a) || b.badges.length - a.badges.length);
    // Page 2 starts at 6 and shows matches 6 to 11. With 14 matches `hasMore` is true there, as 14
    // > 12, and false on page 3.
    const start = ((idOf(page) ?? 1) - 1) * PAGE_SIZE;
    return {
      items: matches.slice(start, start + PAGE_SIZE),
      jobs: openJobsOf(myId).map(({ id, title }) => ({ id, title })),
      hasMore: matches.length > start + PAGE_SIZE,
    };
  }

  /** Limits each account's searches per hour, so that nobody can copy all CVs. */
  function limitSearches(accountId: number): void {
    // A sliding window: the 61st search within an hour is refused, and a place comes free as soon
    // as the oldest time is an hour old.
    const recentTimes = (searchTimes.get(accountId) ?? []).filter(
      (time) => time > state.now() - HOUR,
    );
    if (recentTimes.length >= SEARCHES_AN_HOUR) {
      refuse(429, 'محاولات كثيرة. انتظر قليلًا ثم حاول مجددًا.', HOUR / 1000);
    }
    // Reached only by searches that were allowed, so refused attempts don't lengthen the wait.
    searchTimes.set(accountId, [...recentTimes, state.now()]);
  }

  const openJobsOf = (ownerId: number) =>
    jobsOf(state, ownerId).filter(({ status }) => status === 'active');

  // The job, the candidate and the message are checked before `openConversation`, so a request
  // refused for one of them opens no conversation.
  function contact(call: Call, { candidate, listing, message }: Record<string, unknown>) {
    const { id: myId } = member(call);
    const job = jobOrRefuse(ownListing(state, call, listing));
    if (job.status !== 'active') refuse(409, 'انشر إعلان وظيفة نشطًا أولًا لتتمكن من التواصل.');
    // The strict comparison needs a number: the string "7" doesn't match id 7 and ends in a 404.
    // The list is built afresh, so a candidate who has closed their profile since the search is
    // gone.
    const recipient = visibleCandidates(myId).find(({ id }) => id === candidate);
    if (!recipient) return refuse(404, 'لم يعد هذا المرشح متاحًا.');
    const body = textUpTo(message, 1000) || refuse(400, 'اكتب رسالة.');
    const conversation = openConversation(state, job.id, recipient.id);
    refuseBlocked(state, conversation);
    sendMessage(state, conversation, { sender: myId, body });
    return { conversation: conversation.id };
  }

  return {
    wishesOf,
    views: { profile, candidates: search },
    actions: { 'profile.save': save, 'candidate.contact': contact },
  };
}
