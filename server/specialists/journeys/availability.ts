import type { JourneySettings } from '@/core/wire/specialists/journeys';
import type { JourneyStatus } from '@/journeys/kinds';

import { refuse } from '../../http';
import type { StoredJourney } from '../data';

type Asked = Pick<StoredJourney, 'id' | 'listing' | 'start' | 'end'>;

/** Why the request's time isn't available; undefined if it is, or if the request needs no time. */
export function obstacle(
  { id, listing, start, end }: Asked,
  settings: JourneySettings,
  journeys: readonly StoredJourney[],
): 'closed' | 'full' | undefined {
  if (!start || !end) return undefined;
  // Times in the same ISO format can be compared as strings.
  const meets = (other: { start?: string; end?: string }) =>
    other.start !== undefined && other.end !== undefined && other.start < end && start < other.end;
  if (settings.blocks.some(meets)) return 'closed';

  const others = journeys.filter(
    (one) => one.id !== id && one.listing === listing && HOLDS.has(one.status) && meets(one),
  );
  // Requests that follow each other can share a place, so what counts is the number at any one moment. It
  // only goes up when a request starts.
  const runningAt = (time: string) =>
    others.filter((other) => other.start! <= time && time < other.end!).length;
  const laterStarts = others.map((other) => other.start!).filter((time) => time > start);
  const isFull = [start, ...laterStarts].some((time) => runningAt(time) >= settings.capacity);
  return isFull ? 'full' : undefined;
}

/** Requests with these statuses take up a place. */
const HOLDS: ReadonlySet<string> = new Set<JourneyStatus>([
  'slot_offered',
  'accepted',
  'proof',
  'approved',
  'active',
  'review',
  'disputed',
]);

export function refuseObstacle(found: ReturnType<typeof obstacle>): void {
  if (found === 'closed') refuse(409, 'مقدم الخدمة غير متاح في هذه الفترة. اختر موعدًا آخر.');
  if (found) refuse(409, 'هذا الموعد ممتلئ. اختر موعدًا آخر أو انضم إلى قائمة الانتظار.');
}
