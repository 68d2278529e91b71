import { isRecord } from '@/lib/collections';
import type { Point } from '@/lib/distance';
import { deviceLocation } from '@/platform/location';

import { roundCoord } from './locationScope';

const MESSAGES = {
  denied: 'لم تسمح لتافريو بمعرفة موقعك. يمكنك اختيار المدينة بنفسك.',
  blocked:
    'إذن الموقع مرفوض من إعدادات الهاتف. افتح الإعدادات واسمح بالموقع لتافريو، أو اختر المدينة بنفسك.',
  'services-off': 'خدمة الموقع مغلقة في هاتفك. فعّلها ثم حاول مجددًا، أو اختر المدينة بنفسك.',
  timeout: 'تأخر تحديد موقعك. تأكد من تشغيل الموقع أو جرّب في مكان مفتوح، أو اختر المدينة بنفسك.',
  unavailable: 'تعذّر تحديد موقعك الآن. حاول مجددًا أو اختر المدينة بنفسك.',
} as const;

export type LocationFailureKind = keyof typeof MESSAGES;

/** Why the device could not be located, in words that tell the user what to do. */
export class LocationFailure extends Error {
  constructor(readonly kind: LocationFailureKind) {
    super(MESSAGES[kind]);
    this.name = 'LocationFailure';
  }
}

interface LocatedPoint extends Point {
  /** True if this is an old position, because the current one couldn't be found. */
  stale: boolean;
}

const RECENT_MS = 10 * 60_000;
const TIMEOUT_MS = 10_000;

/** Returns the device's position; asks for permission if needed. Rejects only with a `LocationFailure`. */
export async function locateMe(): Promise<LocatedPoint> {
  try {
    return await findPosition();
  } catch (failure) {
    throw toLocationFailure(failure);
  }
}

async function findPosition(): Promise<LocatedPoint> {
  await ensurePermission();
  await ensureServices();
  const recentPosition = await lastKnown(RECENT_MS);
  if (recentPosition) return locatedPoint(recentPosition, false);
  try {
    return locatedPoint(await currentPosition('balanced'), false);
  } catch (failure) {
    const oldPosition = await lastKnown();
    if (oldPosition) return locatedPoint(oldPosition, true);
    throw failure;
  }
}

/** Turns any error into one whose message can be shown. */
export function toLocationFailure(failure: unknown): LocationFailure {
  if (failure instanceof LocationFailure) return failure;
  switch (isRecord(failure) && failure.code) {
    case 'E_LOCATION_SETTINGS_UNSATISFIED':
    case 'E_LOCATION_SERVICES_DISABLED':
      return new LocationFailure('services-off');
    case 'E_LOCATION_UNAUTHORIZED':
    case 'E_NO_PERMISSIONS':
      return new LocationFailure('denied');
    case 'E_LOCATION_TIMEOUT':
      return new LocationFailure('timeout');
    default:
      return new LocationFailure('unavailable');
  }
}

async function ensurePermission(): Promise<void> {
  const before = await deviceLocation.permission();
  if (before.granted) return;
  const after = await deviceLocation.askPermission();
  if (after.granted) return;
  // Android reports `canAskAgain: false` even if the user only closed the dialog. It is a permanent refusal
  // only if it was false before, too.
  const isBlocked = !before.canAskAgain && !after.canAskAgain;
  throw new LocationFailure(isBlocked ? 'blocked' : 'denied');
}

async function ensureServices(): Promise<void> {
  if (await deviceLocation.isOn()) return;
  try {
    await deviceLocation.turnOn();
  } catch {
    throw new LocationFailure('services-off');
  }
}

const lastKnown = (maxAgeMs?: number) => deviceLocation.lastKnown(maxAgeMs).catch(() => null);

/** Returns the current position; rejects after ten seconds. */
export async function currentPosition(accuracy: 'balanced' | 'high'): Promise<Point> {
  // Runs before the timer starts, since the system may ask the user a question here.
  await deviceLocation.turnOn();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new LocationFailure('timeout')), TIMEOUT_MS);
  });
  try {
    return await Promise.race([deviceLocation.current(accuracy), timeout]);
  } finally {
    clearTimeout(timer);
  }
}

const locatedPoint = ({ lat, lng }: Point, stale: boolean): LocatedPoint => ({
  lat: roundCoord(lat),
  lng: roundCoord(lng),
  stale,
});
