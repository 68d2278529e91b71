import { stepsFor, type Step } from '@/lib/steps';

type Side = 'customer' | 'partner';

const OPEN_STATUSES = ['new', 'assigned', 'in_progress', 'offered', 'accepted'];

interface ServiceStep extends Step<Side, { offers: boolean }> {
  action: 'accept-offer' | 'cancel' | 'start' | 'offer' | 'result' | 'reject';
  /** Shown when the step is done. */
  doneText?: string;
}

/** All steps of an inspection. The screens offer these steps, and the marketplace accepts no others. */
const STEPS: readonly ServiceStep[] = [
  {
    action: 'accept-offer',
    label: 'قبول',
    by: ['customer'],
    from: ['assigned', 'in_progress', 'offered'],
    to: 'accepted',
    doneText: 'قبلت العرض؛ سيتواصل معك فريق تافريو.',
  },
  {
    action: 'cancel',
    label: 'إلغاء الطلب',
    by: ['customer'],
    from: ['new', 'assigned', 'offered'],
    to: 'cancelled',
  },
  {
    action: 'start',
    label: 'بدء التنفيذ',
    by: ['partner'],
    from: ['assigned'],
    to: 'in_progress',
  },
  {
    action: 'offer',
    label: 'إرسال العرض للعميل',
    by: ['partner'],
    from: OPEN_STATUSES,
    to: 'offered',
    when: ({ offers }) => offers,
    doneText: 'أُرسل العرض.',
  },
  {
    action: 'result',
    label: 'اعتماد النتيجة وإبلاغ العميل',
    by: ['partner'],
    from: OPEN_STATUSES,
    to: 'completed',
    doneText: 'اعتُمدت النتيجة.',
  },
  { action: 'reject', label: 'تعذّر التنفيذ', by: ['partner'], from: OPEN_STATUSES, to: 'rejected' },
];

/** The step with this action, if it is possible now. */
export const stepOf = (
  action: unknown,
  { status }: { status: string },
  side: Side,
  takesOffers = false,
): ServiceStep | undefined =>
  stepsFor(STEPS, status, side, { offers: takesOffers }).find((step) => step.action === action);

export const CHECK_STATES = {
  untested: 'لم تُختبر',
  pass: 'سليم',
  attention: 'يحتاج انتباه',
  fail: 'عيب',
  na: 'لا ينطبق',
} as const;

/** Whether the report of this service includes the battery. */
export const hasBattery = (kind: string) => kind === 'functional_test' || kind === 'refurb_grade';
