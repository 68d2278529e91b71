/*
 * Replays scripted actions through `applyExpert` instead of writing finished records. Each step
 * finds the acting member's file in the shared expert state, adds its id and revision to the
 * action, and dates the action back from the current time. As a step builds on what the earlier
 * ones left, a member's steps begin with a create and stay in order. The listings have to be in
 * the state beforehand, because steps find them by title and that lookup throws when nothing
 * matches.
 */
import { applyExpert, type ExpertState } from '@/expert/rules';
import { HOUR } from '@/lib/durations';

import { iso } from '../http';
import { specialistListing } from '../specialists/listings';
import type { State } from '../state';
import { listingByTitle } from './listingByTitle';
import { idOfPerson, type PersonKey } from './people';

/** Seeds the files in which members compare listings before a purchase, some of them shared. */
export function seedDecisions(state: State): void {
  for (const { by, steps } of DECISION_FILES) {
    const { expert } = state.specialists;
    for (const [hoursAgo, action, { titleStart, sharedWith, ...fields }] of steps) {
      // A candidate with `titleStart` refers to a listing in the state. One without it, such as
      // the flat for 4,600,000, brings its own title and price, and the rules get an empty list of
      // listings.
      const listing = titleStart ? specialistListing(listingByTitle(state, titleStart)) : undefined;
      // Looked up anew for each step, so that the action carries the revision left by the step
      // before. For a member without a file, `id` and `revision` are undefined.
      const file = newestFileOf(expert, idOfPerson(by));
      applyExpert(
        expert,
        {
          ...fields,
          action: `expert.${action}`,
          id: file?.id,
          revision: file?.revision,
          listing: listing?.id,
          recipient: sharedWith && idOfPerson(sharedWith),
        },
        {
          actor: { id: idOfPerson(by) },
          id: state.nextId,
          now: iso(state.now() - hoursAgo * HOUR),
        },
        listing ? [listing] : [],
      );
    }
  }
}

/**
 * Takes the first match, so it relies on newer records standing before older ones. Only the owner
 * counts: a file that is merely shared with the member isn't picked.
 */
const newestFileOf = ({ records }: ExpertState, member: number) =>
  records.find(({ owner }) => owner === member);

interface Fields {
  titleStart?: string;
  sharedWith?: PersonKey;
  [field: string]: unknown;
}

/** The actions of each member on a file. */
const DECISION_FILES: {
  by: PersonKey;
  /**
   * `hoursAgo` never rises within a list, so the times run forward: 190 is 7 days and 22 hours
   * back, and 3 is 3 hours back.
   */
  steps: [hoursAgo: number, action: string, fields: Fields][];
}[] = [
  {
    by: 'buyer',
    steps: [
      [
        190,
        'create',
        {
          sector: 'property',
          title: 'شقة العيلة في مدينة نصر',
          currency: 'EGP',
          budget: '4500000',
          values: { area: '130', rooms: '3', commute: '35', documents: 'عقد مسجل وإيصال كهرباء' },
        },
      ],
      [188, 'stage', { stage: 1 }],
      [
        187,
        'candidate',
        {
          titleStart: 'شقة 145 متر تشطيب سوبر لوكس',
          fees: '90000',
          values: { area: '145', rooms: '3', commute: '20', annualFees: '6000' },
          note: 'الدور الرابع، والأسانسير شغال.',
        },
      ],
      [
        186,
        'candidate',
        {
          titleStart: 'شقة 90 متر نصف تشطيب',
          fees: '40000',
          values: { area: '90', rooms: '2', commute: '55', annualFees: '3000' },
        },
      ],
      [
        70,
        'candidate',
        {
          title: 'شقة خالي محمود في الحي العاشر',
          price: '4600000',
          values: { area: '150', rooms: '3', commute: '25' },
          note: 'السعر قابل للنقاش بعد العيد.',
        },
      ],
      [50, 'stage', { stage: 2 }],
      [26, 'check', { key: '0', checked: true }],
      [26, 'check', { key: '2', checked: true }],
      [3, 'share', { sharedWith: 'seller', hours: 168 }],
    ],
  },
  {
    by: 'seller',
    steps: [
      [60, 'create', { sector: 'cars', title: 'عربية للشغل والسفر', currency: 'EGP' }],
      [58, 'check', { key: '0', checked: true }],
      [58, 'check', { key: '1', checked: true }],
      [58, 'check', { key: '3', checked: true }],
      [20, 'share', { sharedWith: 'buyer', hours: 168 }],
    ],
  },
];
