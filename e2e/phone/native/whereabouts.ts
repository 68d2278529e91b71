import type { Clock } from './clock';
import type { Memory } from './memory';

const CAIRO = { coords: { latitude: 30.0444, longitude: 31.2357, accuracy: 15 }, timestamp: 0 };
/** How long its owner thinks about a question of the phone. */
const THINKING_MS = 12_000;

/** Where the phone is, for an app that may know it. */
export function whereabouts(clock: Clock, { whereabouts: owner }: Memory) {
  const thinking = () => new Promise<void>((over) => clock.after(THINKING_MS, over));

  const permission = async () => ({
    granted: owner.allowed,
    canAskAgain: !owner.blocked,
    status: owner.allowed ? 'granted' : 'denied',
    android: { accuracy: owner.allowed ? 'fine' : 'none' },
  });

  /** Whoever has location switched off is asked to switch it on. */
  async function switchOn() {
    if (owner.on) return;
    await thinking();
    owner.on = true;
  }

  return {
    getForegroundPermissionsAsync: permission,
    async requestForegroundPermissionsAsync() {
      // The second refusal is for good.
      if (!owner.allowed && owner.refusals < 2) {
        await thinking();
        const answer = owner.answers.shift();
        owner.allowed = answer === 'allow';
        if (answer === 'refuse') owner.refusals++;
      }
      // The library can't tell who has never refused from who has for good.
      owner.blocked = !owner.allowed && owner.refusals !== 1;
      return permission();
    },
    hasServicesEnabledAsync: async () => owner.on,
    enableNetworkProviderAsync: switchOn,
    async getCurrentPositionAsync() {
      await switchOn();
      return CAIRO;
    },
  };
}
