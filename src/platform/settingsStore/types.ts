import type { SecureStore } from '../secureStore/types';

/** Stores the user's settings. They aren't secret, so a plain file can replace the secure store. */
export type SettingsStore = Omit<SecureStore, 'afterFirstUnlock'>;
