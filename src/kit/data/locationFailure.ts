import { failureOf, type LocationFailureKind } from '@/locale/position';
import { links } from '@/platform/links';

import { Alert } from '../frames/Alert';

/** Says why the phone couldn't be located, and offers its settings if they can fix that. */
export function showLocationFailure(failure: unknown): void {
  const { kind, message } = failureOf(failure);
  const inSettings = kind === 'blocked' || kind === 'services-off';
  Alert.alert(
    'تعذّر تحديد موقعك',
    message,
    inSettings
      ? [
          { text: 'اختيار المدينة بنفسي', style: 'cancel' },
          { text: 'فتح الإعدادات', onPress: () => void openLocationSettings(kind) },
        ]
      : undefined,
  );
}

/** Opens the phone's settings for this failure. Never rejects. */
export async function openLocationSettings(kind: LocationFailureKind): Promise<void> {
  try {
    if (kind === 'services-off') return await links.openLocationSettings();
  } catch {
    // Some phones have no such screen: the app's own settings are the next best.
  }
  await links.openAppSettings().catch(() => undefined);
}
