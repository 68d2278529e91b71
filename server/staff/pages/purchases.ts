/*
 * Lets the staff settle purchases that a buyer has complained about. The queue lists the deals
 * with a complaint, and a deal's page shows the facts and, while the dispute is open, a form with
 * one button for each side. The id in the address belongs to the complaint, not to the deal, so
 * the page and the action both look up the deal through it. The deal's own state decides its tab,
 * its pill and whether the form is shown, and the verdict is handed to protectedDeals.
 */
import { refuse } from '../../http';
import { DELIVERIES, isDisputed, protectedDeals, type Deal } from '../../payments/deals';
import type { State } from '../../state';
import {
  accountLink,
  bold,
  box,
  button,
  facts,
  form,
  heading,
  link,
  linkCard,
  muted,
  p,
  pill,
  pounds,
  quote,
  textArea,
  timeAgo,
} from '../elements';
import { queuePage } from '../queue';
import { or404, requiredText, type Section, type StaffRequest } from '../section';

/** Complaints about protected purchases. The staff decide whether the buyer or the seller gets the money. */
export const purchases: Section = {
  href: '/admin/purchases',
  label: 'شكاوى المشتريات',
  icon: 'Wallet',
  group: 'الدعم',
  // Uses the same selection as the queue's first tab, so the two numbers can't drift apart.
  countWaiting: (state) => dealsWithComplaint(state, true).length,
  show: (request) => (request.id ? purchasePage(request) : queue(request)),
  acts: {
    decide(request, fields) {
      const { whose } = fields;
      // The value comes from a submitted form and may be missing, a list or some other text. After
      // this check its type is narrowed to the two sides.
      if (whose !== 'buyer' && whose !== 'seller') return refuse(400, 'اختر لمن المبلغ.');
      const note = requiredText(fields, 'note', 'اكتب سبب القرار.');
      // The note is read first, so an empty one is refused while the deal is still undecided. A
      // second verdict on the same deal is refused with 409 inside this call; nothing here checks
      // for it.
      protectedDeals(request.state).decide(dealOf(request), whose, note);
      return whose === 'buyer' ? 'رُد المبلغ إلى المشتري.' : 'ذهب المبلغ إلى البائع.';
    },
  },
};

/** Deals with a complaint, the oldest first. */
const dealsWithComplaint = ({ deals }: State, isOpen: boolean): Deal[] =>
  [...deals.values()].filter((deal) => deal.complaint && isDisputed(deal) === isOpen);

/**
 * Deals aren't looked up by complaint id, so this walks through them. A deal without a complaint
 * yields undefined, which equals no id.
 */
const dealOf = ({ state, id }: StaffRequest): Deal =>
  or404([...state.deals.values()].find(({ complaint }) => complaint?.id === id));

const queue = (request: StaffRequest) =>
  queuePage(request, {
    title: 'شكاوى المشتريات',
    items: dealsWithComplaint,
    // The complaint can be asserted here because dealsWithComplaint lets through only deals that
    // have one.
    card: (deal) =>
      linkCard(
        `/admin/purchases/${deal.complaint!.id}`,
        p(bold(deal.listing.title)),
        box(
          'wrap',
          p([statusPill(deal), ' ', pill(pounds(deal.price), 'plain')]),
          muted(timeAgo(request.state, deal.complaint!.at)),
        ),
      ),
    doneTitle: 'تم البت فيها',
    emptyTexts: { waiting: 'لا شكاوى تنتظر.', done: 'لا قرارات بعد.' },
  });

/**
 * The last line takes in every status not named above it and shows it as money returned to the
 * buyer, so a new status needs a line of its own.
 */
function statusPill({ status }: Deal) {
  if (status === 'disputed') return pill('نزاع', 'bad');
  if (status === 'return_requested') return pill('طلب إرجاع', 'warn');
  return status === 'released' ? pill('المبلغ للبائع', 'info') : pill('رُد المبلغ للمشتري', 'ok');
}

function purchasePage(request: StaffRequest) {
  const { state } = request;
  const deal = dealOf(request);
  const { listing, buyer, price, delivery, complaint } = deal;
  return {
    title: 'شكوى مشترٍ',
    crumbs: [{ x: 'شكاوى المشتريات' }, { x: listing.title }],
    nodes: [
      box(
        'card',
        heading(listing.title),
        p(statusPill(deal)),
        quote(complaint!.reason),
        facts({
          المشتري: accountLink(state, buyer),
          البائع: accountLink(state, listing.sellerId),
          المبلغ: pounds(price),
          التسليم: DELIVERIES[delivery],
          الإعلان: link('فتح الإعلان', `/listing/${listing.id}`),
          'وصلت الشكوى': timeAgo(state, complaint!.at),
        }),
      ),
      ...(isDisputed(deal)
        ? [
            form(
              'decide',
              [
                muted('إن لم يُتخذ قرار خلال يومين، يعود المبلغ إلى المشتري.'),
                textArea('note', 'سبب القرار كما يصل إلى الطرفين'),
                button('رد المبلغ إلى المشتري', 'primary', 'whose', 'buyer'),
                button('تحويل المبلغ إلى البائع', 'dangerLine', 'whose', 'seller'),
              ],
              { title: 'لمن المبلغ؟', confirm: 'لا يمكن التراجع عن هذا القرار.' },
            ),
          ]
        : []),
    ],
  };
}
