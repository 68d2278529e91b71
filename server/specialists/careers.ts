/*
 * Keeps members' job watches and turns them into notices whenever the document is read. Watches
 * and read marks live in two maps inside the part, not in the state, so they last only as long as
 * this part does. Notices aren't stored: they are made from the active jobs that match, which
 * means that they disappear when the job closes or the watch is removed.
 */
import type { SpecialistsState } from '@/core/wire/specialists/document';

import { sectionOf } from '../categories';
import { idOf, refuse, text } from '../http';
import { getOrCreate, isHidden, type Listing, type State } from '../state';
import type { SpecialistPart } from './part';

type Careers = Pick<SpecialistsState, 'careerNotices' | 'careerWatches'>;

interface Watch {
  id: number;
  keyword: string;
  /** An account id as a string; empty for all employers. */
  employer: string;
  frequency: 'daily' | 'weekly';
}

/** Members' alerts for new jobs. */
export function careerPart(state: State): SpecialistPart<Careers> {
  const watchesByMember = new Map<number, Watch[]>();
  /** The ids of the notices that each member has read, by account id. */
  const openedNotices = new Map<number, Set<string>>();

  // Callers change the returned array in place, so it has to be the stored one and not a copy.
  const watchesOf = (accountId: number) =>
    getOrCreate(watchesByMember, accountId, (): Watch[] => []);
  const openedIdsOf = (accountId: number) =>
    getOrCreate(openedNotices, accountId, () => new Set<string>());
  // Newest first, and the notices keep this order.
  const jobs = () =>
    [...state.listings.values()]
      .filter(({ status, sub }) => status === 'active' && sectionOf(sub).cat.slug === 'jobs')
      .sort((a, b) => b.createdAt - a.createdAt);

  return {
    actions: {
      'career.read': (me, { id }) => void openedIdsOf(me.id).add(String(id)),

      'career.watch'(me, { keyword, employer, frequency }) {
        // The employer is optional, but one that is given must have an account.
        if (employer && !state.accounts.has(idOf(employer) ?? 0)) {
          refuse(400, 'صاحب العمل غير موجود.');
        }
        watchesOf(me.id).push({
          id: state.nextId(),
          keyword: text(keyword).slice(0, 80),
          employer: text(employer),
          frequency: frequency === 'weekly' ? 'weekly' : 'daily',
        });
      },

      'career.remove'(me, { id }) {
        const watches = watchesOf(me.id);
        const index = watches.findIndex((watch) => watch.id === id);
        // Without this check, an unknown id would give -1, and splice would remove the last watch
        // instead.
        if (index >= 0) watches.splice(index, 1);
      },
    },

    dataFor(me) {
      const myId = me.id;
      const watches = watchesOf(myId);
      // A job that fits several watches still yields one notice.
      const matchingJobs = jobs()
        .filter((job) => watches.some((watch) => matches(watch, job)))
        .filter(({ sellerId }) => !isHidden(state, me, sellerId));
      // The id is derived from the listing, as in `job-12`, so a read mark still fits when the
      // notices are built again. The lookup in `read` must use the same form.
      return {
        careerNotices: matchingJobs.map(({ id, title, place }) => ({
          id: `job-${id}`,
          title: 'فرصة عمل تناسب متابعتك',
          body: `${title} · ${place.name}`,
          read: openedIdsOf(myId).has(`job-${id}`),
          route: `/listing/${id}`,
        })),
        careerWatches: watches,
      };
    },
  };
}

/**
 * The search respects upper and lower case, and an empty keyword matches every job. A watch for
 * "nurse" with employer "7" needs that word in the title or body and seller 7.
 */
const matches = ({ keyword, employer }: Watch, { title, body, sellerId }: Listing) =>
  `${title} ${body}`.includes(keyword) && (!employer || employer === String(sellerId));
