import { HOUR } from '@/lib/durations';
import { cairo } from '@/shop/rules/cairo';

import { iso } from '../http';

const FIRST = 10;
const HOURS = 10;

/**
 * The full hour near a moment at which people meet in Egypt, whenever the marketplace is started.
 * What is hours apart stays apart.
 */
export function daytime(moment: number): number {
  const at = Math.round(moment / HOUR) * HOUR;
  const hour = Math.floor(cairo(iso(at)).minutes / 60);
  return at + (FIRST + Math.floor((hour * HOURS) / 24) - hour) * HOUR;
}
