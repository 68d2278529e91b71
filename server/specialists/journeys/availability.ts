import type { JourneySettings } from '@/core/wire/specialists/journeys';
import type { JourneyStatus } from '@/journeys/kinds';

import { refuse } from '../../http';
import type { StoredJourney } from '../data';

type RequestedTime = Pick<StoredJourney, 'id' | 'listing' | 'start' | 'end'>;

/** Why the request's time isn't available; undefined if it is, or if the request needs no time. */
export function findObstacle(
  { id, listing, start, end }: RequestedTime,
  settings: JourneySettings,
  journeys: readonly StoredJourney[],
): 'closed' | 'full' | undefined {
  if (!start || !end) return undefined;
  // Times in the same ISO format can be compared as strings.
  const overlaps = (period: { start?: string; end?: string }) =>
    period.start !== undefined &&
    period.end !== undefined &&
    period.start < end &&
    start < period.end;
  if (settings.blocks.some(overlaps)) return 'closed';

  const overlapping = journeys.filter(
    (journey) =>
      journey.id !== id &&
      journey.listing === listing &&
      OCCUPYING_STATUSES.has(journey.status) &&
      overlaps(journey),
  );
  // Requests that follow each other can share a place, so what counts is the number at any one moment. It
  // only goes up when a request starts.
  const countRunningAt = (time: string) =>
    overlapping.filter((journey) => journey.start! <= time && time < journey.end!).length;
  const laterStarts = overlapping.map((journey) => journey.start!).filter((time) => time > start);
  const isFull = [start, ...laterStarts].some((time) => countRunningAt(time) >= settings.capacity);
  return isFull ? 'full' : undefined;
}

/** Requests with these statuses take up a place. */
const OCCUPYING_STATUSES: ReadonlySet<string> = new Set<JourneyStatus>([
  'slot_offered',
  'accepted',
  'proof',
  'approved',
  'active',
  'review',
  'disputed',
]);

export function refuseObstacle(obstacle: ReturnType<typeof findObstacle>): void {
  if (obstacle === 'closed') refuse(409, 'مقدم الخدمة غير متاح في هذه الفترة. اختر موعدًا آخر.');
  if (obstacle) refuse(409, 'هذا الموعد ممتلئ. اختر موعدًا آخر أو انضم إلى قائمة الانتظار.');
}
