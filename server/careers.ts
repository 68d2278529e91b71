/*
 * Matches active job listings against the alerts each account has set up. act changes an account's
 * watches and read marks, and about computes the notices afresh from them and the current
 * listings, so a notice disappears once its job is no longer active. Watches and read marks live
 * in maps inside the closure, not in the state, so both methods must come from the same careerDesk
 * call.
 */
import type { SpecialistsState } from '@/core/wire/specialists';

import { sectionOf } from './catalogue';
import { idOf, refuse, text } from './http';
import { sellerName } from './records';
import { ownOf, type Listing, type State } from './state';

type Careers = Pick<SpecialistsState, 'careerNotices' | 'careerWatches' | 'employers'>;

interface Watch {
  id: number;
  keyword: string;
  /** An account's id as a text, or empty for all. */
  employer: string;
  frequency: 'daily' | 'weekly';
}

/** Who offers work, and who wants to hear of it. */
export function careerDesk(state: State) {
  const watches = new Map<number, Watch[]>();
  /** Account id to the alerts it has opened. */
  const opened = new Map<number, Set<string>>();

  // act changes the returned array in place, which relies on ownOf keeping it in the map.
  const watchesOf = (account: number) => ownOf(watches, account, (): Watch[] => []);
  const openedBy = (account: number) => ownOf(opened, account, () => new Set<string>());
  // Newest first. The status is tested before sectionOf, which throws for an unknown subcategory.
  const jobs = () =>
    [...state.listings.values()]
      .filter(({ status, sub }) => status === 'active' && sectionOf(sub).cat.slug === 'jobs')
      .sort((a, b) => b.createdAt - a.createdAt);

  return {
    about(account: number): Careers {
      const own = watchesOf(account);
      // A job that suits several watches still gives one notice.
      const found = jobs().filter((job) => own.some((watch) => suits(watch, job)));
      return {
        careerNotices: found.map(({ id, title, place }) => ({
          id: `job-${id}`,
          title: 'فرصة عمل تناسب متابعتك',
          body: `${title} · ${place.name}`,
          read: openedBy(account).has(`job-${id}`),
          route: `/listing/${id}`,
        })),
        careerWatches: own,
        employers: [...new Set(jobs().map(({ sellerId }) => sellerId))].map((owner) => ({
          owner,
          name: sellerName(state.accounts.get(owner)!),
        })),
      };
    },

    /** False for actions that are not about careers. */
    act(account: number, { action, id, keyword, employer, frequency }: Record<string, unknown>) {
      const own = watchesOf(account);
      if (action === 'career.read') {
        // The id is that of the notice, such as job-12, not of the listing.
        openedBy(account).add(String(id));
      } else if (action === 'career.watch') {
        // An employer is optional, but a given one must exist. An unreadable id is looked up as 0,
        // which no account may have.
        if (employer && !state.accounts.has(idOf(employer) ?? 0)) {
          refuse(400, 'صاحب العمل غير موجود.');
        }
        own.push({
          id: state.nextId(),
          keyword: text(keyword).slice(0, 80),
          employer: text(employer),
          frequency: frequency === 'weekly' ? 'weekly' : 'daily',
        });
      } else if (action === 'career.remove') {
        // An unknown id removes nothing, yet the action still counts as handled.
        const at = own.findIndex((watch) => watch.id === id);
        if (at >= 0) own.splice(at, 1);
      } else {
        return false;
      }
      return true;
    },
  };
}

/**
 * A plain, case-sensitive substring search, so an empty keyword matches every job.
 */
const suits = ({ keyword, employer }: Watch, { title, body, sellerId }: Listing) =>
  `${title} ${body}`.includes(keyword) && (!employer || employer === String(sellerId));
