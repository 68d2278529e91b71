import { openLocationSettings } from '@/kit/data/locationFailure';
import { Alert } from '@/kit/frames/Alert';
import type { Point } from '@/lib/distance';
import { roundCoord } from '@/locale/locationScope';
import { currentPosition } from '@/locale/position';
import { deviceLocation } from '@/platform/location';

/** The phone's location, rounded if `approx`; null if only an area is known and the user won't share that. */
export async function whereToShare(approx: boolean): Promise<Point | null> {
  const { granted, isApproximate } = await deviceLocation.askPermission();
  if (!granted) {
    throw new Error('لم تسمح بالوصول للموقع. يمكنك اقتراح مكان لقاء بالاسم بدلًا من ذلك.');
  }
  if (isApproximate && !(await askToShareArea(approx))) return null;
  const point = await currentPosition(approx ? 'balanced' : 'high').catch(() => {
    throw new Error('تعذّر تحديد موقعك الآن. يمكنك اقتراح مكان لقاء بالاسم بدلًا من ذلك.');
  });
  return approx ? approxPoint(point) : point;
}

/** Asks whether to share the area that the phone knows. Doesn't offer that in place of an exact location. */
const askToShareArea = (approx: boolean) =>
  new Promise<boolean>((resolve) => {
    const decline = () => resolve(false);
    Alert.alert(
      approx ? 'موقع تقريبي' : 'تعذّر تحديد موقعك',
      'يعرف تافريو موقعك التقريبي فقط، وقد يبعد عنك كيلومترات. اسمح له بالموقع الدقيق من إعدادات الهاتف، أو اقترح مكان لقاء بالاسم.',
      [
        { text: 'إلغاء', style: 'cancel', onPress: decline },
        {
          text: 'فتح الإعدادات',
          onPress() {
            decline();
            void openLocationSettings('blocked');
          },
        },
        ...(approx ? [{ text: 'مشاركة موقع تقريبي', onPress: () => resolve(true) }] : []),
      ],
      { cancelable: true, onDismiss: decline },
    );
  });

const approxPoint = ({ lat, lng }: Point): Point => ({
  lat: roundCoord(lat),
  lng: roundCoord(lng),
});
