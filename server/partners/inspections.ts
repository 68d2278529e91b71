/*
 * Runs an inspection from order to result. `orderInspection` picks the partner and stores the
 * order in `state.inspections`; from then on `takeStep` changes that same object in place and
 * notifies the other side, and `recordOf` turns it into what the app receives. A partner without
 * an account is played by a timer, whose steps go through `takeStep` like those of a real partner.
 */
import type {
  PartnerServiceKind,
  PartnerServiceRequest,
  ServiceOffer,
  ServiceResult,
} from '@/core/wire/partnerServices';
import type { PrivateFile } from '@/core/wire/privateFiles';
import { hasKey, isRecord } from '@/lib/collections';
import { numberOf } from '@/lib/digits';
import { DAY } from '@/lib/durations';
import { CHECK_STATES, hasBattery, stepOf } from '@/partners/steps';

import { iso, refuse, text } from '../http';
import { later } from '../later';
import { notify } from '../notices';
import { FIRM_TEXTS, PARTNERS, type Partner } from '../seed/partners';
import type { State } from '../state';
import { ALL_KINDS } from './kinds';

/** A check that a member orders from a partner, such as a car inspection. */
export interface Inspection {
  id: number;
  kind: string;
  customer: number;
  /**
   * Null for an order without a listing. Lookups then use the id 0, which no listing may have.
   */
  listing: number | null;
  partner: Partner;
  status: string;
  details: Record<string, string>;
  /**
   * `until` is a time in milliseconds that stays on the server: `recordOf` leaves it out. The
   * partner is left out here because all offers of an order come from its one partner.
   */
  offers: (Omit<ServiceOffer, 'id' | 'partner'> & { id: number; until: number })[];
  result: ServiceResult | null;
  files: PrivateFile[];
}

type Body = Record<string, unknown>;

/** How long a simulated partner takes for a step: long enough to see each status in the app. */
const PARTNER_DELAY_MS = 45_000;

/**
 * Every stored `kind` has to be a key of `ALL_KINDS`, or the callers get undefined.
 */
export const kindOf = ({ kind }: Pick<Inspection, 'kind'>): PartnerServiceKind => ALL_KINDS[kind]!;

/** Orders an inspection from a partner who is neither the customer nor the listing's seller. */
export function orderInspection(
  state: State,
  request: Pick<Inspection, 'kind' | 'customer' | 'listing' | 'details'>,
): Inspection {
  // Undefined without a listing; then only the customer is ruled out as the partner.
  const sellerId = state.listings.get(request.listing ?? 0)?.sellerId;
  const isIndependent = ({ account }: Partner) =>
    account === undefined || (account !== request.customer && account !== sellerId);
  // The first suitable firm in the order of `PARTNERS` wins. Each kind needs a firm that stays
  // independent whoever orders, which a firm without an account does.
  const partner = PARTNERS.find(
    (firm) => firm.kinds.includes(request.kind) && isIndependent(firm),
  )!;
  const inspection: Inspection = {
    ...request,
    id: state.nextId(),
    partner,
    status: 'assigned',
    offers: [],
    result: null,
    files: [],
  };
  // Newest first: the order of the badges relies on it.
  state.inspections.unshift(inspection);
  if (partner.account) notifyMember(state, inspection, partner.account, 'طلب فحص جديد');
  simulatePartner(state, inspection);
  return inspection;
}

/** Takes the step that was sent; refuses a step that the order's status doesn't allow. */
export function takeStep(
  state: State,
  inspection: Inspection,
  side: 'customer' | 'partner',
  body: Body,
): void {
  const kind = kindOf(inspection);
  // Checked before anything changes, from the order's current status, the side that asks and
  // whether the kind takes offers.
  const step = stepOf(body.action, inspection, side, kind.offers);
  if (!step) return refuse(409, 'تغيّرت حالة الطلب، ولم تعد هذه الخطوة ممكنة.');
  // These three refuse bad input before they change the order, so a refused step leaves both its
  // data and its status as they were.
  if (step.action === 'accept-offer') acceptOffer(state, inspection, body);
  if (step.action === 'offer') inspection.offers.push(readOffer(state, body));
  if (step.action === 'result') inspection.result = readResult(state, inspection, body);
  inspection.status = step.to;

  const { customer, partner } = inspection;
  // The news goes to the side that didn't take the step. A simulated partner has no account and
  // gets none.
  const recipient = side === 'partner' ? customer : partner.account;
  const note = step.action === 'reject' ? text(body.note).slice(0, 500) : '';
  if (recipient) notifyMember(state, inspection, recipient, NEWS[step.action], note);
  // Has to follow the change of status: `simulatePartner` sends the result instead of another
  // offer only when it finds 'accepted'.
  if (step.action === 'accept-offer') simulatePartner(state, inspection);
}

const STATUS_LABELS: Readonly<Record<string, string>> = {
  new: 'جديد',
  assigned: 'أُسند إلى شريك',
  in_progress: 'قيد التنفيذ',
  offered: 'وصل عرض سعر',
  accepted: 'قُبل العرض',
  completed: 'اكتمل',
  rejected: 'تعذّر التنفيذ',
  cancelled: 'ملغي',
};

export function recordOf(state: State, inspection: Inspection): PartnerServiceRequest {
  const { id, kind, status, details, result, files, partner } = inspection;
  const { label, outcomes } = kindOf(inspection);
  const listing = state.listings.get(inspection.listing ?? 0);
  return {
    id,
    kind,
    label,
    status,
    statusLabel: STATUS_LABELS[status] ?? status,
    ...(listing && { listing_title: listing.title }),
    partner: partner.name,
    details,
    offers: inspection.offers.map(({ id, amount, note, status }) => ({
      id,
      amount,
      note,
      status,
      partner: partner.name,
    })),
    result,
    outcomeLabel: outcomes.find(([value]) => value === result?.outcome)?.[1] ?? '',
    files,
  };
}

function acceptOffer(state: State, { offers }: Inspection, body: Body): void {
  // The comparison is strict, so the id has to arrive as a number. An offer that was already
  // declined counts as not found.
  const acceptedOffer = offers.find(({ id, status }) => id === body.offer && status === 'open');
  if (!acceptedOffer) return refuse(404, 'العرض غير موجود.');
  // Expiry is checked only here; until then an expired offer keeps the status 'open'.
  if (acceptedOffer.until < state.now()) refuse(409, 'انتهت صلاحية العرض. اطلب عرضًا جديدًا.');
  for (const offer of offers) offer.status = offer === acceptedOffer ? 'accepted' : 'declined';
}

function readOffer(state: State, { amount, note, validDays }: Body): Inspection['offers'][number] {
  const pounds = numberOf(amount);
  // Also refuses NaN, which is not an integer.
  if (!(Number.isInteger(pounds) && pounds > 0 && pounds <= 1_000_000)) {
    refuse(400, 'اكتب قيمة العرض بالجنيه دون كسور.');
  }
  // Between 1 and 30 days: 45 becomes 30 and -3 becomes 1, while 0 or NaN becomes 7.
  const days = Math.min(30, Math.max(1, numberOf(validDays) || 7));
  return {
    id: state.nextId(),
    amount: pounds,
    note: text(note).slice(0, 500),
    status: 'open',
    until: state.now() + days * DAY,
  };
}

function readResult(state: State, inspection: Inspection, { result }: Body): ServiceResult {
  const report = isRecord(result) ? result : {};
  const { outcomes, checks } = kindOf(inspection);
  // Only outcomes of this kind count: 'A' is fine for a refurb grade but is refused for a car
  // inspection.
  const outcome = outcomes.find(([value]) => value === report.outcome)?.[0];
  const findings = isRecord(report.checks) ? report.checks : {};
  const summary = text(report.summary).slice(0, 3000);
  if (!outcome) return refuse(400, 'اختر النتيجة.');
  if (!summary) refuse(400, 'اكتب ملخص التقرير.');
  return {
    outcome,
    summary,
    checks: Object.fromEntries(
      checks.map(([key, label]) => {
        // Goes through the kind's own checks, so unknown keys are dropped and missing ones become
        // 'untested'. For a car, `{ engine: 'pass' }` gives 'pass' under the engine's label and
        // 'untested' under the other six.
        const finding = findings[key];
        return [label, hasKey(CHECK_STATES, finding) ? finding : 'untested'];
      }),
    ),
    at: iso(state.now()),
    by: 'partner',
    battery: hasBattery(inspection.kind) ? readMeasurement(report.battery, 100) : null,
    odometer:
      inspection.kind === 'car_inspection' ? readMeasurement(report.odometer, 2_000_000) : null,
    reportNo: `TV-${inspection.id}`,
  };
}

/**
 * An empty input means not measured and gives null; a wrong one refuses the whole result. With a
 * `max` of 100, 0 and 100 pass, but 101 and 99.5 don't.
 */
function readMeasurement(input: unknown, max: number): number | null {
  if (input === undefined || input === null || input === '') return null;
  const value = numberOf(input);
  const isValid = Number.isInteger(value) && value >= 0 && value <= max;
  return isValid ? value : refuse(400, 'راجع الأرقام.');
}

/** Simulates a partner without an account: offers a price, and sends the result once it is accepted. */
function simulatePartner(state: State, inspection: Inspection): void {
  // A firm that makes offers needs a price of at least 1, since `readOffer` refuses 0.
  const { account, price = 0 } = inspection.partner;
  if (account) return;
  // The simulated result takes the first outcome of the kind, so the good one has to stay first in
  // `kinds.ts`.
  const { offers, outcomes, checks } = kindOf(inspection);
  const offer = { action: 'offer', amount: price, note: FIRM_TEXTS.offer };
  const result = {
    outcome: outcomes[0]?.[0],
    summary: FIRM_TEXTS.summary,
    checks: Object.fromEntries(checks.map(([key]) => [key, 'pass'])),
  };
  // A car inspection gets an offer first and its result after the second call, once accepted. A
  // kind without offers gets its result from the first call.
  const needsOffer = offers && inspection.status !== 'accepted';
  const step = needsOffer ? offer : { action: 'result', result };
  later(state, PARTNER_DELAY_MS, () => {
    // The customer may have cancelled during the delay; without this check `takeStep` would refuse
    // inside the timer, where no request is there to receive the error.
    const isPossible = stepOf(step.action, inspection, 'partner', offers);
    if (isPossible) takeStep(state, inspection, 'partner', step);
  });
}

/**
 * Titles by the step taken, worded for the side that receives them: the first two go to the
 * partner, the others to the customer.
 */
const NEWS = {
  'accept-offer': 'قُبل عرضك',
  cancel: 'ألغى العميل طلب الفحص',
  start: 'بدأ الشريك تنفيذ طلبك',
  offer: 'وصلك عرض سعر للفحص',
  result: 'نتيجة الفحص جاهزة',
  reject: 'تعذّر تنفيذ طلب الفحص',
};

/**
 * The route depends on whether the recipient is the customer, which works because
 * `orderInspection` never makes the customer their own partner.
 */
function notifyMember(
  state: State,
  inspection: Inspection,
  accountId: number,
  title: string,
  note = '',
): void {
  const listing = state.listings.get(inspection.listing ?? 0);
  // Priority 1 keeps these notices out of the daily push limit, which starts at 2; in quiet hours
  // they still arrive, but silently. Without `whenMerged`, each step gets a notice of its own.
  notify(state, accountId, {
    title,
    body: [kindOf(inspection).label, listing?.title, note].filter(Boolean).join('\n'),
    route: accountId === inspection.customer ? '/partner-services' : '/partner-services?as=partner',
    kind: 'orders',
    tab: 'orders',
    priority: 1,
  });
}
