import type { GrowthBundle } from '@/core/wire/studio/growth';
import { ltr } from '@/lib/ltr';
import { say } from '@/locale/say';

/** The state and the dates of a campaign or bundle. */
export const periodText = ({
  active,
  starts,
  ends,
}: Pick<GrowthBundle, 'active' | 'starts' | 'ends'>): string =>
  `${active ? say('مفعّلة', 'Active') : 'متوقفة'} · ${day(starts)} — ${day(ends)}`;

const day = (time: string) => ltr(time.slice(0, 10));
