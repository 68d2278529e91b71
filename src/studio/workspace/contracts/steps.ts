import type { MilestoneContract } from '@/core/wire/studio/hub';
import type { Step } from '@/lib/steps';

type Side = 'supplier' | 'client';

interface MilestoneStep extends Step<Side> {
  to: 'submitted' | 'approved' | 'disputed';
  /** The form that has to be filled in first. */
  asks?: 'evidence' | 'note';
}

/** The steps of a contract's stage, which can be submitted and sent back until it is approved. */
export const MILESTONE_STEPS: readonly MilestoneStep[] = [
  {
    label: 'تسليم المرحلة',
    by: ['supplier'],
    from: ['pending', 'disputed'],
    to: 'submitted',
    asks: 'evidence',
  },
  { label: 'اعتماد التسليم تجريبيًا', by: ['client'], from: ['submitted'], to: 'approved' },
  {
    label: 'طلب تعديل',
    by: ['client'],
    from: ['submitted'],
    to: 'disputed',
    outline: true,
    asks: 'note',
  },
];

export function sideOf(
  { seller, buyer }: Pick<MilestoneContract, 'seller' | 'buyer'>,
  userId: number,
): Side | null {
  if (userId === seller) return 'supplier';
  return userId === buyer ? 'client' : null;
}
