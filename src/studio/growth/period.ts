import type { GrowthBundle } from '@/core/wire/studio/growth';
import { ltr } from '@/lib/ltr';

/** The state and the dates of a campaign or bundle. */
export const periodText = ({
  active,
  starts,
  ends,
}: Pick<GrowthBundle, 'active' | 'starts' | 'ends'>): string =>
  `${active ? 'مفعّلة' : 'متوقفة'} · ${day(starts)} — ${day(ends)}`;

const day = (at: string) => ltr(at.slice(0, 10));
