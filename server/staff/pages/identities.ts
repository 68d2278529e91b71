/*
 * Lets staff decide requests to verify a member's identity. `state.identityPapers` holds the
 * undecided requests by account id, so its size is the waiting count and its entries are the
 * queue. Accepting and rejecting both go through `endRequest`, which removes the papers; then the
 * account is updated and the member is told. The page of a request without papers shows just the
 * account and whether it is verified.
 */
import type { AdminElement } from '@/core/wire/staffPage';

import type { IdentityPapers } from '../../account/identity';
import { refuse } from '../../http';
import type { Account } from '../../state';
import { tellMember } from '../../support/data';
import {
  accountLink,
  bold,
  box,
  button,
  emptyBox,
  facts,
  form,
  heading,
  linkCard,
  ltr,
  muted,
  p,
  pill,
  textArea,
  timeAgo,
} from '../elements';
import { or404, requiredText, type Section, type StaffRequest } from '../section';

export const identities: Section = {
  href: '/admin/identities',
  label: 'توثيق الهوية',
  icon: 'BadgeCheck',
  group: 'الحسابات',
  countWaiting: ({ identityPapers }) => identityPapers.size,
  show: (request) => (request.id ? requestPage(request) : queue(request)),
  acts: {
    // `endRequest` comes first, so a request that was already decided is refused before the
    // account changes or a message goes out.
    accept(request) {
      const account = endRequest(request);
      account.verified = true;
      account.verifiedAt = request.state.now();
      account.identityRequest = null;
      tellMember(
        request.state,
        account.id,
        'هويتك موثّقة ✓',
        'تظهر الشارة الآن على إعلاناتك.',
        '/identity',
        2,
      );
      return 'ظهرت الشارة على الحساب.';
    },
    reject(request, fields) {
      // The reason must be read before `endRequest`. Otherwise a missing reason would be refused
      // after the papers were deleted, and the request would be lost undecided.
      const reason = requiredText(fields, 'reason', 'اكتب سبب الرفض.');
      const account = endRequest(request);
      // The reason is kept on the account as well as sent to the member. `verified` isn't touched
      // here.
      account.identityRequest = { status: 'rejected', reason };
      tellMember(request.state, account.id, 'لم نتمكن من توثيق هويتك', reason, '/identity');
      return 'أُبلغ صاحب الطلب بالسبب.';
    },
  },
};

/** Returns the page's account and deletes its papers; refuses if the request was already decided. */
function endRequest({ state, id }: StaffRequest): Account {
  const account = or404(state.accounts.get(id ?? 0));
  // `delete` returns false if there was no entry, so one step both checks and claims the request.
  // If two staff members decide at once, the second gets the 409.
  if (!state.identityPapers.delete(account.id)) refuse(409, 'بُتّ في هذا الطلب بالفعل.');
  return account;
}

function queue({ state }: StaffRequest) {
  // Spreading the map gives pairs of account id and papers, in the order they were added.
  const waitingRequests = [...state.identityPapers];
  return {
    title: 'توثيق الهوية',
    nodes: waitingRequests.length
      ? waitingRequests.map(([account, { fullName, at }]) =>
          linkCard(`/admin/identities/${account}`, p(bold(fullName)), muted(timeAgo(state, at))),
        )
      : [emptyBox('لا طلبات تنتظر.')],
  };
}

function requestPage(request: StaffRequest) {
  const { state, id } = request;
  const account = or404(state.accounts.get(id ?? 0));
  // Undefined once the request is decided, which selects the short card below instead of the
  // details.
  const papers = state.identityPapers.get(account.id);
  return {
    title: 'طلب توثيق',
    crumbs: [{ x: 'توثيق الهوية' }, { x: account.name }],
    nodes: papers
      ? requestDetails(request, account, papers)
      : [
          box(
            'card',
            p([
              accountLink(state, account.id),
              ' ',
              account.verified ? pill('موثّق', 'ok') : pill('غير موثّق', 'plain'),
            ]),
            muted('بُتّ في الطلب، وحُذفت صوره.'),
          ),
        ],
  };
}

/**
 * Headings are matched to photos by position, so the order must be that of `photos`. A photo
 * beyond the third gets an empty heading.
 */
const PHOTOS = ['وجه البطاقة', 'ظهر البطاقة', 'صاحب البطاقة وهو يحملها'];

const requestDetails = (
  { state, temporaryUrl }: StaffRequest,
  account: Account,
  { fullName, nationalId, photos, at }: IdentityPapers,
): AdminElement[] => [
  box(
    'card',
    facts({
      'الاسم في البطاقة': fullName,
      'الرقم القومي': ltr(nationalId),
      الحساب: accountLink(state, account.id),
      'وصل الطلب': timeAgo(state, at),
    }),
  ),
  ...photos.map((photo, index) =>
    box('card', heading(PHOTOS[index] ?? '', 3), { t: 'img', src: temporaryUrl(photo) }),
  ),
  form('accept', [muted('الصور واضحة والاسم مطابق.'), button('توثيق الحساب', 'primary')], {
    confirm: 'هل الاسم والرقم والوجه متطابقة؟',
  }),
  form(
    'reject',
    [textArea('reason', 'السبب كما يصل إلى صاحب الطلب'), button('رفض طلب التوثيق', 'danger')],
    {
      trigger: { x: 'رفض طلب التوثيق', tone: 'danger' },
    },
  ),
];
