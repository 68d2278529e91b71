import { toLocationFailure, type LocationFailureKind } from '@/locale/position';
import { links } from '@/platform/links';

import { Alert } from '../frames/Alert';

/**
 * Shows an alert that says why the phone couldn't be located, with a button for its settings if they help.
 */
export function showLocationFailure(failure: unknown): void {
  const { kind, message } = toLocationFailure(failure);
  const canFixInSettings = kind === 'blocked' || kind === 'services-off';
  Alert.alert(
    'تعذّر تحديد موقعك',
    message,
    canFixInSettings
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
    // Some phones have no such screen, so the app's own settings open instead.
  }
  await links.openAppSettings().catch(() => undefined);
}
