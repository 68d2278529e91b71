import type { SpecialistsState } from '@/core/wire/specialists/document';

import { sectionOf } from '../categories';
import { idOf, refuse, text } from '../http';
import { isHidden, getOrCreate, type Listing, type State } from '../state';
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
  const watches = new Map<number, Watch[]>();
  /** The ids of the notices that each member has read, by account id. */
  const readNotices = new Map<number, Set<string>>();

  const watchesOf = (account: number) => getOrCreate(watches, account, (): Watch[] => []);
  const readBy = (account: number) => getOrCreate(readNotices, account, () => new Set<string>());
  const jobs = () =>
    [...state.listings.values()]
      .filter(({ status, sub }) => status === 'active' && sectionOf(sub).cat.slug === 'jobs')
      .sort((a, b) => b.createdAt - a.createdAt);

  return {
    actions: {
      'career.read': (member, { id }) => void readBy(member.id).add(String(id)),

      'career.watch'(member, { keyword, employer, frequency }) {
        if (employer && !state.accounts.has(idOf(employer) ?? 0)) {
          refuse(400, 'صاحب العمل غير موجود.');
        }
        watchesOf(member.id).push({
          id: state.nextId(),
          keyword: text(keyword).slice(0, 80),
          employer: text(employer),
          frequency: frequency === 'weekly' ? 'weekly' : 'daily',
        });
      },

      'career.remove'(member, { id }) {
        const own = watchesOf(member.id);
        const at = own.findIndex((watch) => watch.id === id);
        if (at >= 0) own.splice(at, 1);
      },
    },

    dataFor(me) {
      const member = me.id;
      const own = watchesOf(member);
      const found = jobs()
        .filter((job) => own.some((watch) => suits(watch, job)))
        .filter(({ sellerId }) => !isHidden(state, me, sellerId));
      return {
        careerNotices: found.map(({ id, title, place }) => ({
          id: `job-${id}`,
          title: 'فرصة عمل تناسب متابعتك',
          body: `${title} · ${place.name}`,
          read: readBy(member).has(`job-${id}`),
          route: `/listing/${id}`,
        })),
        careerWatches: own,
      };
    },
  };
}

const suits = ({ keyword, employer }: Watch, { title, body, sellerId }: Listing) =>
  `${title} ${body}`.includes(keyword) && (!employer || employer === String(sellerId));
