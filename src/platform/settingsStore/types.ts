import type { SecureStore } from '../secureStore/types';

/** What somebody sets on this device. None of it is secret, so it can be kept on every phone. */
export type SettingsStore = Omit<SecureStore, 'afterFirstUnlock'>;
