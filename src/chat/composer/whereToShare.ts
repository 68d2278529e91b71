import type { Point } from '@/lib/distance';
import { roundCoord } from '@/locale/locationScope';
import { currentPosition } from '@/locale/position';
import { deviceLocation } from '@/platform/location';

/** Where the phone is: about, or to the metre. */
export async function whereToShare(approx: boolean): Promise<Point> {
  if (!(await deviceLocation.askPermission()).granted) {
    throw new Error('لم تسمح بالوصول للموقع. يمكنك اقتراح مكان لقاء بالاسم بدلًا من ذلك.');
  }
  const point = await currentPosition(approx ? 'balanced' : 'high').catch(() => {
    throw new Error('تعذّر تحديد موقعك الآن. يمكنك اقتراح مكان لقاء بالاسم بدلًا من ذلك.');
  });
  return approx ? approxPoint(point) : point;
}

const approxPoint = ({ lat, lng }: Point): Point => ({
  lat: roundCoord(lat),
  lng: roundCoord(lng),
});
