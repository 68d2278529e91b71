/*
 * Settings share their entries with `secureStore` here, so a key used in both means the same
 * entry.
 */
import { secureStore } from '../secureStore';
import type { SettingsStore } from './types';

export const settingsStore: SettingsStore = secureStore;
