import { flag, maybe, number, or, record, type Read } from '@/lib/read';

/** Applications to a job without a CV. */
export type QuickApplyJob = Read<typeof readQuickApplyJob>;
export const readQuickApplyJob = record({
  /** The employer takes them. */
  quickApply: or(flag, false),
  /** How many came; for the owner only. */
  count: maybe(number),
  /** The viewer has sent one. */
  applied: or(flag, false),
});
