import { statusLabelOf, type StatusLabel } from '@/kit/content/statusLabel';
import { stepsFor, type Step } from '@/lib/steps';

export type StayStatus = 'pending' | 'accepted' | 'declined' | 'cancelled';
export type StayRole = 'owner' | 'guest';

/** A step that a booking can take. The screen offers these steps, and the marketplace accepts no others. */
export interface StayStep extends Step<StayRole> {
  action: 'stay.respond' | 'stay.cancel';
  decision?: 'accept' | 'decline';
  to: StayStatus;
  /** Shown when the step is done, unless the marketplace sends a text of its own. */
  doneText?: string;
}

const STEPS: readonly StayStep[] = [
  {
    action: 'stay.respond',
    decision: 'accept',
    by: ['owner'],
    from: ['pending'],
    to: 'accepted',
    label: 'قبول',
    doneText: 'تم القبول وأُبلغ الضيف.',
  },
  {
    action: 'stay.respond',
    decision: 'decline',
    by: ['owner'],
    from: ['pending'],
    to: 'declined',
    label: 'رفض',
    doneText: 'تم الرفض.',
  },
  {
    action: 'stay.cancel',
    by: ['owner'],
    from: ['accepted'],
    to: 'cancelled',
    label: 'إلغاء الحجز',
    final: true,
  },
  {
    action: 'stay.cancel',
    by: ['guest'],
    from: ['pending', 'accepted'],
    to: 'cancelled',
    label: 'إلغاء الطلب',
    final: true,
  },
];

export const stayStepsFor = (role: StayRole, status: string): readonly StayStep[] =>
  stepsFor(STEPS, status, role, undefined);

const STAY_STATUS: Record<StayStatus, StatusLabel> = {
  pending: { label: 'بانتظار رد المالك', tone: 'amber' },
  accepted: { label: 'مقبول', tone: 'green' },
  declined: { label: 'مرفوض', tone: 'red' },
  cancelled: { label: 'ملغي', tone: 'grey' },
};

export const stayStatusLabel = (status: string): StatusLabel => statusLabelOf(STAY_STATUS, status);
