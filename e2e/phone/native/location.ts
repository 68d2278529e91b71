import type { Clock } from './clock';
import type { Memory } from './memory';

const CAIRO = { coords: { latitude: 30.0444, longitude: 31.2357, accuracy: 15 }, timestamp: 0 };
/** How long the user takes to answer a dialog of the phone. */
const THINKING_MS = 12_000;

/** The native module for the phone's location. */
export function locationModule(clock: Clock, { location }: Memory) {
  const think = () => new Promise<void>((resolve) => clock.after(THINKING_MS, resolve));

  const permission = async () => ({
    granted: location.allowed,
    canAskAgain: !location.blocked,
    status: location.allowed ? 'granted' : 'denied',
    android: { accuracy: location.allowed ? 'fine' : 'none' },
  });

  /** If location is switched off, asks the user to switch it on, which they do. */
  async function switchOn() {
    if (location.on) return;
    await think();
    location.on = true;
  }

  return {
    getForegroundPermissionsAsync: permission,
    async requestForegroundPermissionsAsync() {
      // After the second refusal Android doesn't ask again.
      if (!location.allowed && location.refusals < 2) {
        await think();
        const answer = location.answers.shift();
        location.allowed = answer === 'allow';
        if (answer === 'refuse') location.refusals++;
      }
      // Expo's module can't tell a user who has never refused from one who has refused for good.
      location.blocked = !location.allowed && location.refusals !== 1;
      return permission();
    },
    hasServicesEnabledAsync: async () => location.on,
    enableNetworkProviderAsync: switchOn,
    async getCurrentPositionAsync() {
      await switchOn();
      return CAIRO;
    },
  };
}
