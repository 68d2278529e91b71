import { failureOf, type LocationFailureKind } from '@/locale/position';
import { links } from '@/platform/links';

import { Alert } from '../frames/Alert';

/** Tells why the device could not be located and, where they can help, leads to the settings. */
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

/** Opens the system screen where the failure can be mended. Never fails. */
export async function openLocationSettings(kind: LocationFailureKind): Promise<void> {
  try {
    if (kind === 'services-off') return await links.openLocationSettings();
  } catch {
    // Some phones have no such screen: the app's own settings are the next best.
  }
  await links.openAppSettings().catch(() => undefined);
}
