import { stepsFor, type Step } from '@/lib/steps';

type Side = 'tenant' | 'landlord';

interface RentalStep extends Step<Side> {
  action: 'withdraw' | 'decide';
}

/** How an application goes on. The screen offers these steps, and the marketplace takes no others. */
const STEPS: readonly RentalStep[] = [
  {
    action: 'withdraw',
    label: 'سحب الطلب',
    by: ['tenant'],
    from: ['submitted', 'shortlisted'],
    to: 'withdrawn',
  },
  {
    action: 'decide',
    label: 'قائمة مختصرة',
    by: ['landlord'],
    from: ['submitted', 'accepted'],
    to: 'shortlisted',
  },
  {
    action: 'decide',
    label: 'قبول مبدئي',
    by: ['landlord'],
    from: ['submitted', 'shortlisted'],
    to: 'accepted',
  },
  {
    action: 'decide',
    label: 'اعتذار',
    by: ['landlord'],
    from: ['submitted', 'shortlisted', 'accepted'],
    to: 'declined',
  },
];

interface Standing {
  status: string;
}

export const rentalSteps = ({ status }: Standing, side: Side): RentalStep[] =>
  stepsFor(STEPS, status, side, null);

/** The landlord still has something to decide: until then the papers are open to them, too. */
export const isOpen = (application: Standing) => rentalSteps(application, 'landlord').length > 0;

/** Papers are added for as long as the tenant could still step back. */
export const takesPapers = (application: Standing) => rentalSteps(application, 'tenant').length > 0;

/** A partner looks only into tenants who agreed to it, and once. */
export const canScreen = (
  application: Standing & { consent_screening: boolean; screening_request?: unknown },
) =>
  application.consent_screening &&
  application.screening_request === undefined &&
  isOpen(application);

export const EMPLOYMENT = {
  employee: 'موظف',
  self: 'عمل حر/صاحب نشاط',
  student: 'طالب',
  retired: 'متقاعد',
  other: 'أخرى',
} as const;
