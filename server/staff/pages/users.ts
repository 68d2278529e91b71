/*
 * Lets the staff find accounts, see an account's listings and the reports against it, and suspend
 * or restore it. The directory takes its search and filter from the address and changes nothing.
 * Suspending hides what the account has on offer and records on the account exactly what was
 * hidden. Restoring reads that record, so listings that were already sold, expired or taken down
 * at the time are not published by it.
 */
import type { AdminElement } from '@/core/wire/staffPage';
import { asciiDigits } from '@/lib/digits';

import { signOutEverywhere } from '../../account/accounts';
import { refuse } from '../../http';
import { sellerName } from '../../records';
import { fold } from '../../search/words';
import type { Account, ListingStatus, State } from '../../state';
import { sellAgain, stopSelling } from '../../studio/leaving';
import { showAgain, type Report } from '../../support/data';
import {
  bold,
  box,
  button,
  emptyBox,
  facts,
  form,
  heading,
  link,
  linkCard,
  ltr,
  muted,
  p,
  pill,
  runs,
  textArea,
  timeAgo,
  userPath,
} from '../elements';
import { or404, requiredText, type Section, type StaffRequest } from '../section';

/**
 * Limits only the cards. With 55 matches the directory shows the 40 newest, while the number under
 * the title is still 55.
 */
const MAX_SHOWN = 40;

export const users: Section = {
  href: '/admin/users',
  label: 'المستخدمون',
  icon: 'Users',
  group: 'الحسابات',
  show: (request) => (request.id ? accountPage(request) : directory(request)),
  acts: {
    suspend(request, fields) {
      const account = accountOf(request);
      // The page leaves out the form for staff accounts, but the action can be requested without
      // it, so the rule is enforced here too.
      if (account.staffRole) refuse(403, 'لا يمكن إيقاف حساب من فريق العمل.');
      // A second suspension would overwrite the record of the first. The listings are no longer
      // active by then, so the new record would hold none of them and restoring would bring none
      // back.
      if (account.suspended) refuse(409, 'الحساب موقوف بالفعل.');
      // The reason is checked before suspend is called, so without one the account remains
      // untouched.
      suspend(request.state, account, requiredText(fields, 'reason', 'اكتب سبب الإيقاف.'));
      return 'أُوقف الحساب واختفت إعلاناته.';
    },
    restore(request) {
      restore(request.state, accountOf(request));
      return 'أُعيد تفعيل الحساب وعادت إعلاناته.';
    },
  },
};

const accountOf = ({ state, id }: StaffRequest): Account => or404(state.accounts.get(id ?? 0));

/** Signs the account out, blocks its sign-in, and hides its listings and offers. */
function suspend(state: State, account: Account, reason: string): void {
  // Selected before any status changes. Only active listings are recorded, because restoring must
  // not publish the others.
  const listings = listingsOf(state, account).filter(({ status }) => status === 'active');
  for (const listing of listings) listing.status = 'moderated';
  // stopSelling hides the offers and returns what sellAgain needs to bring them back. It has to
  // run once, with its result kept here.
  account.suspended = { reason, listings, offers: stopSelling(state, account.id) };
  signOutEverywhere(state, account.id);
}

function restore(state: State, account: Account): void {
  // The lists are taken out before the record is deleted. An account that isn't suspended yields
  // two empty lists, so restoring it does nothing.
  const { listings = [], offers = [] } = account.suspended ?? {};
  delete account.suspended;
  // The decision is left to showAgain: a listing that was upheld as a violation during the
  // suspension is still in the list but stays down.
  for (const listing of listings) showAgain(state, listing);
  sellAgain(state, offers);
}

/**
 * Deleted listings remain in the state, so they are left out here and appear neither in the counts
 * nor in the table.
 */
const listingsOf = ({ listings }: State, { id }: Account) =>
  [...listings.values()].filter(({ sellerId, status }) => sellerId === id && status !== 'deleted');

function directory({ state, query }: StaffRequest) {
  const search = (query.get('q') ?? '').trim();
  const digits = asciiDigits(search);
  // Only the presence of the parameter counts, not its value.
  const onlySuspended = query.has('suspended');
  // An empty search matches everybody. Names are folded on both sides so that they are compared in
  // the same form, and the business name counts as part of the name. The phone is compared with
  // the result of asciiDigits.
  const matchesSearch = ({ name, businessName, phone }: Account) =>
    !search ||
    fold(`${name} ${businessName ?? ''}`).includes(fold(search)) ||
    phone.includes(digits);
  const accounts = [...state.accounts.values()].filter(
    (account) => (!onlySuspended || account.suspended) && matchesSearch(account),
  );
  // The sort works in place, but on the filtered copy, so the accounts in the state keep their
  // order.
  const newestAccounts = accounts.sort((a, b) => b.createdAt - a.createdAt).slice(0, MAX_SHOWN);
  const nodes: AdminElement[] = [
    {
      t: 'form',
      id: 'find',
      method: 'get',
      action: '/admin/users',
      c: [
        { t: 'in', name: 'q', v: search, ph: 'الاسم أو رقم الهاتف' },
        { t: 'btn', x: 'بحث' },
      ],
    },
    {
      t: 'tabs',
      items: [
        { x: 'الكل', on: !onlySuspended, href: '?' },
        { x: 'الموقوفون', on: onlySuspended, href: '?suspended=1' },
      ],
    },
    ...newestAccounts.map((account) =>
      linkCard(
        userPath(account),
        p([bold(sellerName(account)), ' ', ...pillsOf(account)]),
        muted([
          ltr(account.phone),
          ' · ',
          `الإعلانات: ${listingsOf(state, account).length}`,
          ' · ',
          timeAgo(state, account.createdAt),
        ]),
      ),
    ),
    ...(newestAccounts.length ? [] : [emptyBox('لا أحد بهذا الاسم أو الرقم.')]),
  ];
  return { title: 'المستخدمون', sub: runs(`عدد الحسابات: ${accounts.length}`), nodes };
}

const pillsOf = ({ verified, suspended, staffRole }: Account) => [
  ...(verified ? [pill('موثّق', 'ok')] : []),
  ...(suspended ? [pill('موقوف', 'bad')] : []),
  ...(staffRole ? [pill('فريق العمل', 'info')] : []),
];

/**
 * The type demands a label for each status, so 'deleted' has one although listingsOf never lets
 * such a listing reach the table.
 */
const STATUSES: Record<ListingStatus, string> = {
  active: 'منشور',
  sold: 'تم البيع',
  expired: 'منتهي',
  moderated: 'موقوف',
  deleted: 'محذوف',
};

function accountPage(request: StaffRequest) {
  const { state } = request;
  const account = accountOf(request);
  const { id, name, phone, email, businessName, suspended } = account;
  const listings = listingsOf(state, account);
  // Covers reports about the account and about its listings that aren't deleted. Reports about its
  // messages aren't counted.
  const isAgainstUser = ({ kind, about }: Report) => {
    if (kind === 'user') return about === id;
    return kind === 'listing' && listings.some((listing) => listing.id === about);
  };
  // Open and upheld reports count, dismissed ones don't. They are counted singly, so three reports
  // about one listing make 3 here but a single card in the reports queue.
  const reports = state.support.reports.filter(
    (report) => report.outcome !== 'dismissed' && isAgainstUser(report),
  );
  const nodes: AdminElement[] = [
    ...(suspended
      ? [
          {
            t: 'alert',
            tone: 'error',
            c: [{ x: 'الحساب موقوف: ' }, { x: suspended.reason }],
          } satisfies AdminElement,
        ]
      : []),
    {
      t: 'kpis',
      items: [
        { label: 'الإعلانات', value: listings.length },
        {
          label: 'بلاغات عليه',
          value: reports.length,
          ...(reports.length && { hint: 'غير مرفوضة', tone: 'bad', href: '/admin/reports' }),
        },
      ],
    },
    box(
      'card',
      facts({
        الاسم: name,
        ...(businessName && { النشاط: businessName }),
        الهاتف: { ...ltr(phone), href: `tel:${phone}` },
        ...(email && { البريد: ltr(email) }),
        'فُتح الحساب': timeAgo(state, account.createdAt),
      }),
    ),
    ...(listings.length
      ? [
          heading('إعلاناته'),
          {
            t: 'table',
            head: ['الحالة', 'الإعلان'],
            rows: listings.map((listing) => ({
              cells: [
                runs(STATUSES[listing.status]),
                [link(listing.title, `/listing/${listing.id}`)],
              ],
            })),
          } satisfies AdminElement,
        ]
      : []),
    suspended
      ? form(
          'restore',
          [muted('يُعاد تفعيل الحساب وما كان منشورًا من إعلاناته.'), button('إعادة تفعيل الحساب')],
          {
            confirm: 'هل تريد إعادة تفعيل الحساب وإعلاناته؟',
          },
        )
      : form('suspend', [textArea('reason', 'سبب الإيقاف'), button('إيقاف الحساب', 'danger')], {
          trigger: { x: 'إيقاف الحساب', tone: 'danger' },
          confirm: 'لن يستطيع صاحبه الدخول، وتختفي إعلاناته.',
        }),
  ];
  // For staff accounts the last node is cut off, so the form to suspend or restore must stay at
  // the end of the list.
  return {
    title: sellerName(account),
    crumbs: [{ x: 'المستخدمون' }, { x: name }],
    sub: pillsOf(account),
    nodes: account.staffRole ? nodes.slice(0, -1) : nodes,
  };
}
