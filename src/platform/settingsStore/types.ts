import type { SecureStore } from '../secureStore/types';

/**
 * Stores the user's settings. They aren't secret, so a plain file may hold them if the secure store
 * fails.
 */
export type SettingsStore = Omit<SecureStore, 'afterFirstUnlock'>;
