/*
 * Keeps the texts in local storage under prefixed keys, so both getters find what either setter
 * wrote.
 */
import type { SecureStore } from './types';

const PREFIX = 'secure:';

/** Local storage, since a browser has no keychain. */
export const secureStore: SecureStore = {
  get: async (key) => localStorage.getItem(PREFIX + key),
  // The options are ignored. A full storage rejects the promise here, but makes `setNow` throw.
  set: async (key, value) => localStorage.setItem(PREFIX + key, value),
  delete: async (key) => localStorage.removeItem(PREFIX + key),
  getNow: (key) => localStorage.getItem(PREFIX + key),
  setNow: (key, value) => localStorage.setItem(PREFIX + key, value),
  afterFirstUnlock: undefined,
};
