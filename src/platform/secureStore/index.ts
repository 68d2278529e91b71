/*
 * Keeps small texts in the phone's secure storage by handing every call to `expo-secure-store`,
 * whose failures reach the caller. `setNow` takes no options, so only `set` can choose a keychain
 * class.
 */
import {
  AFTER_FIRST_UNLOCK,
  deleteItemAsync,
  getItem,
  getItemAsync,
  setItem,
  setItemAsync,
} from 'expo-secure-store';

import type { SecureStore } from './types';

export const secureStore: SecureStore = {
  get: (key) => getItemAsync(key),
  set: (key, value, options) => setItemAsync(key, value, options),
  delete: (key) => deleteItemAsync(key),
  getNow: (key) => getItem(key),
  setNow: (key, value) => setItem(key, value),
  afterFirstUnlock: AFTER_FIRST_UNLOCK,
};
