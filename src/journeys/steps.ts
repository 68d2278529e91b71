/*
 * Holds the rules by which a request moves from status to status. Each entry in JOURNEY_STEPS says
 * who may take a step, from which statuses, where it leads and, through its condition, for which
 * kinds of service or at what time. A screen passes the table to stepsFor together with the
 * status, the side from sideIn and the facts that the conditions read. Entries may share a verb
 * when the wording or the starting status differs by kind.
 */
import type { JourneyRequest } from '@/core/wire/specialists/journeys';
import type { Step } from '@/lib/steps';

import { NO_SHOW_GRACE_MINUTES, type JourneyKind, type JourneyStatus } from './kinds';

type JourneySide = 'client' | 'provider';

/**
 * What the conditions need to know besides status and side.
 */
interface Facts {
  kind: JourneyKind;
  /** When the service begins, if it has a time. */
  start?: string;
  /**
   * In milliseconds, so that it can be compared with the result of Date.parse.
   */
  now: number;
}

export interface JourneyStep extends Step<JourneySide, Facts> {
  /**
   * The step is meant for these statuses only; a new status has to be added to each step that
   * should remain possible in it.
   */
  from: readonly JourneyStatus[];
  /** The new status; empty if it stays the same. */
  to: JourneyStatus | '';
  /** The name of the action, without its prefix "journey.". */
  verb: string;
  /** The step's name in the history of the request. */
  historyText: string;
}

/**
 * Neither a proof nor a rental: work starts straight from accepted. A kind with a proof goes
 * through proof and approved first, and a rental has its own wording for the handover.
 */
const isPlain = ({ kind }: Facts) => !kind.proof && kind.id !== 'rental';
const isRental = ({ kind }: Facts) => kind.id === 'rental';
/**
 * The exact opposite of isRental, so just one of the two deliver entries applies to a request.
 */
const isNotRental = (facts: Facts) => !isRental(facts);
const needsProof = ({ kind }: Facts) => kind.proof;

/** All steps of a request, from the quote to the accepted delivery. */
export const JOURNEY_STEPS: readonly JourneyStep[] = [
  {
    verb: 'quote',
    label: 'إعداد عرض السعر',
    historyText: 'عرض سعر جديد',
    by: ['provider'],
    from: ['requested', 'quoted', 'waitlisted'],
    to: 'quoted',
  },
  {
    verb: 'accept',
    label: 'الموافقة على السعر والشروط',
    historyText: 'اتفاق على السعر والشروط',
    by: ['client'],
    from: ['quoted', 'slot_offered'],
    to: 'accepted',
  },
  {
    verb: 'proof',
    label: 'إرسال نموذج أو عينة للاعتماد',
    historyText: 'نموذج أو عينة للاعتماد',
    by: ['provider'],
    from: ['accepted', 'proof'],
    to: 'proof',
    when: needsProof,
  },
  {
    verb: 'approve',
    label: 'اعتماد النموذج وبدء التنفيذ',
    historyText: 'اعتماد النموذج',
    by: ['client'],
    from: ['proof'],
    to: 'approved',
  },
  {
    verb: 'start',
    label: 'تسجيل بدء التنفيذ',
    historyText: 'بدء التنفيذ',
    by: ['provider'],
    from: ['accepted'],
    to: 'active',
    when: isPlain,
  },
  {
    verb: 'start',
    label: 'تسجيل بدء التنفيذ',
    historyText: 'بدء التنفيذ',
    by: ['provider'],
    from: ['approved'],
    to: 'active',
    when: needsProof,
  },
  {
    verb: 'start',
    label: 'تسجيل التسليم للمستأجر وحالته',
    historyText: 'التسليم للمستأجر',
    by: ['provider'],
    from: ['accepted'],
    to: 'active',
    when: isRental,
  },
  {
    verb: 'deliver',
    label: 'إرسال النتيجة لمراجعة العميل',
    historyText: 'إرسال النتيجة للمراجعة',
    by: ['provider'],
    from: ['active'],
    to: 'review',
    when: isNotRental,
  },
  {
    verb: 'deliver',
    label: 'تسجيل عودة المعدة وحالتها',
    historyText: 'عودة المعدة',
    by: ['provider'],
    from: ['active'],
    to: 'review',
    when: isRental,
  },
  {
    verb: 'complete',
    label: 'قبول التسليم وإكمال الطلب',
    historyText: 'قبول التسليم',
    by: ['client'],
    from: ['review'],
    to: 'completed',
  },
  {
    verb: 'revise',
    label: 'طلب تعديل قبل القبول',
    historyText: 'طلب تعديل',
    by: ['client'],
    from: ['review'],
    to: 'active',
    outline: true,
  },
  {
    verb: 'resolve',
    label: 'تسجيل حل المشكلة واستئناف العمل',
    historyText: 'حل المشكلة واستئناف العمل',
    by: ['client'],
    from: ['disputed'],
    to: 'active',
    outline: true,
  },
  {
    verb: 'note',
    label: 'إضافة تحديث أو ملاحظة',
    historyText: 'تحديث',
    by: ['client', 'provider'],
    from: [
      'waitlisted',
      'slot_offered',
      'requested',
      'quoted',
      'accepted',
      'proof',
      'approved',
      'active',
      'review',
      'disputed',
    ],
    to: '',
    outline: true,
  },
  {
    verb: 'no_show',
    label: 'تسجيل عدم حضور العميل',
    historyText: 'عدم حضور العميل',
    by: ['provider'],
    from: ['accepted', 'approved'],
    to: 'cancelled',
    // Possible only for dated services, once the grace period after the start is over. If the
    // grace were 15 minutes, 15 × 60,000 adds 900,000 ms to the start. A missing start rules the
    // step out, and so does an unreadable one, because a comparison with NaN is false.
    when: ({ kind, start, now }) =>
      kind.dated &&
      start !== undefined &&
      now >= Date.parse(start) + NO_SHOW_GRACE_MINUTES * 60_000,
    outline: true,
  },
  {
    verb: 'dispute',
    label: 'تسجيل مشكلة تحتاج اتفاقًا',
    historyText: 'مشكلة تحتاج اتفاقًا',
    by: ['client', 'provider'],
    from: ['active', 'review'],
    to: 'disputed',
    outline: true,
  },
  {
    verb: 'cancel',
    label: 'إلغاء الطلب مع توضيح السبب',
    historyText: 'إلغاء الطلب',
    by: ['client', 'provider'],
    from: ['requested', 'quoted', 'waitlisted', 'slot_offered', 'accepted', 'proof', 'approved'],
    to: 'cancelled',
    outline: true,
    final: true,
  },
];

/**
 * Anyone who isn't the provider counts as the client, so call it only for one of the two parties.
 * With provider 7, user 7 is the provider and user 9 the client.
 */
export const sideIn = (
  { provider }: Pick<JourneyRequest, 'provider'>,
  user: number,
): JourneySide => (provider === user ? 'provider' : 'client');

/** Whether the request has changed since the user last opened it. */
export const isUnread = (
  { read, revision }: Pick<JourneyRequest, 'read' | 'revision'>,
  user: number,
) => (read[user] ?? 0) < revision;
