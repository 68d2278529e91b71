/*
 * Checks which settings screen the alert's button opens for each kind of failure, using fake
 * alerts and links. `openSettings` shows a failure, presses the button and returns the calls as
 * location settings first, app settings second.
 */
import { LocationFailure } from '@/locale/position';
import { showAlert } from '@/platform/alerts';
import { links } from '@/platform/links';

import { showLocationFailure } from './locationFailure';

jest.mock('@/platform/alerts', () => ({ showAlert: jest.fn() }));
jest.mock('@/platform/links', () => ({
  links: {
    openAppSettings: jest.fn(async () => {}),
    openLocationSettings: jest.fn(async () => {}),
  },
}));

const device = jest.mocked(links);
/**
 * A timer runs after pending promise callbacks, so a fallback that follows a rejection has
 * happened by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve, 0));

async function openSettings(kind: 'blocked' | 'services-off') {
  // Clears the recorded calls but keeps queued results, so the rejection set up below survives.
  jest.clearAllMocks();
  showLocationFailure(new LocationFailure(kind));
  const buttons = jest.mocked(showAlert).mock.calls[0]?.[2];
  buttons?.find(({ text }) => text === 'فتح الإعدادات')?.onPress?.();
  await settle();
  return [device.openLocationSettings.mock.calls.length, device.openAppSettings.mock.calls.length];
}

test('showLocationFailure opens the settings that can fix the failure', async () => {
  expect(await openSettings('blocked')).toEqual([0, 1]);
  expect(await openSettings('services-off')).toEqual([1, 0]);
  device.openLocationSettings.mockRejectedValueOnce(new Error('no such screen'));
  // Location settings are tried first, then the app settings.
  expect(await openSettings('services-off')).toEqual([1, 1]);
});

// A value that isn't a `LocationFailure` gets the `unavailable` text.
test('showLocationFailure shows any other failure without a settings button', () => {
  jest.clearAllMocks();
  showLocationFailure('what?');
  expect(showAlert).toHaveBeenCalledWith(
    'تعذّر تحديد موقعك',
    new LocationFailure('unavailable').message,
    [{ text: 'حسنًا' }],
    undefined,
  );
});
