import { stepsFor, type Step } from '@/lib/steps';

type Side = 'tenant' | 'landlord';

interface RentalStep extends Step<Side> {
  action: 'withdraw' | 'decide';
}

/** All steps of an application. The screen offers these steps, and the marketplace accepts no others. */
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

interface WithStatus {
  status: string;
}

export const rentalSteps = ({ status }: WithStatus, side: Side): RentalStep[] =>
  stepsFor(STEPS, status, side, null);

/** Whether the landlord can still decide. Only then can they open the documents. */
export const canDecide = (application: WithStatus) =>
  rentalSteps(application, 'landlord').length > 0;

/** Whether documents can be added: as long as the tenant can withdraw. */
export const takesDocuments = (application: WithStatus) =>
  rentalSteps(application, 'tenant').length > 0;

/** Whether a partner can check the tenant: only with their consent, and only once. */
export const canCheckTenant = (
  application: WithStatus & { consent_screening: boolean; screening_request?: unknown },
) =>
  application.consent_screening &&
  application.screening_request === undefined &&
  canDecide(application);

export const EMPLOYMENT = {
  employee: 'موظف',
  self: 'عمل حر/صاحب نشاط',
  student: 'طالب',
  retired: 'متقاعد',
  other: 'أخرى',
} as const;
