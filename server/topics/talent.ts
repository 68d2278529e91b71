/*
 * Keeps quick job applications in memory and offers them through `topic` as one view and two
 * actions. The seed fills two collections when `talent` runs: the applications of each job, and
 * the jobs that take them now. An employer opens or closes a job, a member applies, and the view
 * reads both collections to tell a viewer where the job stands. Each path first turns the listing
 * into a job with `jobOf`, so other kinds of listing are refused before any state changes.
 */
import type { Hono } from 'hono';

import type { QuickApplyJob } from '@/core/wire/talent';

import { phoneOf } from '../account/people';
import { sectionOf } from '../catalogue';
import { member, refuse, text, type Call, type Caller } from '../http';
import { listingOr404, ownListing } from '../listings';
import { notify } from '../notices';
import { PEOPLE } from '../seed/people';
import { QUICK_JOBS } from '../seed/topics';
import { titled } from '../seed/titled';
import type { Account, Listing, State } from '../state';
import { topic } from './topic';

/**
 * Holds what the applicant typed, which may differ from the name and phone number in the account.
 */
interface QuickApplication {
  id: number;
  /** The account. */
  from: number;
  name: string;
  phone: string;
  area: string;
  experienceYears: number;
  note: string;
  at: number;
}

/** Jobs that take a name and a phone number in place of a CV. */
export function talent(state: State): Hono<Caller> {
  /** By job; what came stays when the job takes no more. */
  const received = new Map<number, QuickApplication[]>();
  // Kept apart from `received`, so closing a job loses neither its count nor the check for a
  // second application.
  const open = new Set<number>();
  const people = Object.keys(PEOPLE);
  for (const { about, from } of QUICK_JOBS) {
    const { id, createdAt } = titled(state, about);
    open.add(id);
    received.set(
      id,
      from.map((key, at) => {
        // An account's id is taken from its place in PEOPLE: the first key has index 0 and gives
        // id 1. Reordering PEOPLE without the accounts would link applications to the wrong
        // members.
        const account = state.accounts.get(people.indexOf(key) + 1)!;
        // Experience grows with the position: 3, 5, then 7 years.
        const own = { area: PEOPLE[key].city ?? '', experienceYears: 3 + at * 2, note: '' };
        return application(account, own, createdAt + (at + 1) * 3_600_000);
      }),
    );
  }

  function application(
    { id: from, name, phone }: Pick<Account, 'id' | 'name' | 'phone'>,
    own: Pick<QuickApplication, 'area' | 'experienceYears' | 'note'>,
    at: number,
  ): QuickApplication {
    return { id: state.nextId(), from, name, phone, ...own, at };
  }

  // A visitor has no account id, and undefined equals no `from`, so the answer is false.
  const sentBy = (job: Listing, account: number | undefined) =>
    received.get(job.id)?.some(({ from }) => from === account) ?? false;

  // `count` is present for the job's owner only; for others the spread adds no key at all.
  function stateOf(job: Listing, viewer: Account | null): QuickApplyJob {
    const mine = viewer?.id === job.sellerId;
    return {
      quickApply: open.has(job.id),
      ...(mine && { count: received.get(job.id)?.length ?? 0 }),
      applied: sentBy(job, viewer?.id),
    };
  }

  function setOptions(call: Call, { listing, quickApply }: Record<string, unknown>) {
    const job = jobOf(ownListing(state, call, listing));
    // Anything but a real `true`, such as the string "true" or a missing value, closes the job.
    if (quickApply === true) open.add(job.id);
    else open.delete(job.id);
    return stateOf(job, member(call));
  }

  function apply(call: Call, body: Record<string, unknown>) {
    const account = member(call);
    const job = jobOf(listingOr404(state, body.listing));
    if (job.sellerId === account.id) refuse(400, 'هذا إعلانك أنت.');
    if (state.blocked.get(job.sellerId)?.has(account.id)) {
      refuse(403, 'لا يمكنك التقديم على هذه الوظيفة.');
    }
    if (job.status !== 'active' || !open.has(job.id)) {
      refuse(409, 'لا تستقبل هذه الوظيفة طلبات سريعة الآن.');
    }
    if (sentBy(job, account.id)) refuse(409, 'أرسلت طلبًا لهذه الوظيفة من قبل.');

    const name = within(body.name, 80);
    const area = within(body.area, 80);
    const years = Number(body.experienceYears);
    if (name.length < 2) refuse(400, 'اكتب اسمك من حرفين على الأقل.');
    if (!area) refuse(400, 'اكتب المنطقة التي تسكن فيها.');
    // The negated range also refuses NaN, which `years < 0 || years > 60` would let through.
    if (!(years >= 0 && years <= 60)) refuse(400, 'راجع سنوات الخبرة.');
    const own = { area, experienceYears: years, note: within(body.note, 500) };
    const person = { id: account.id, name, phone: phoneOf(body.phone) };
    // A job opened through `setOptions` may have no entry yet. The new application goes in front.
    const all = received.get(job.id) ?? [];
    received.set(job.id, [application(person, own, state.now()), ...all]);
    notify(state, job.sellerId, {
      title: 'طلب سريع على وظيفة',
      body: `${name} · ${job.title}`,
      route: `/careers?section=quick&listing=${job.id}`,
      kind: 'business',
      tab: 'business',
      icon: 'briefcase',
    });
    return { message: 'وصل طلبك إلى صاحب العمل، وسيتصل بك إن ناسبه.' };
  }

  return topic(
    'talent',
    {
      job: (call) =>
        stateOf(jobOf(listingOr404(state, call.req.query('listing'))), call.get('viewer')),
    },
    { 'job.options': setOptions, 'quick.apply': apply },
  );
}

/**
 * Returning `refuse` where a Listing is expected works because it throws, and the checks in
 * `apply` rely on that too.
 */
const jobOf = (listing: Listing): Listing =>
  sectionOf(listing.sub).cat.slug === 'jobs' ? listing : refuse(400, 'هذا الإعلان ليس وظيفة.');

/**
 * Text over the limit is refused, not cut: with 80, a name of 81 characters fails.
 */
function within(value: unknown, most: number): string {
  const typed = text(value);
  return typed.length <= most ? typed : refuse(400, 'النص أطول من المسموح.');
}
