/*
 * Replaces the phone's storage and foreground state with module-level maps and flags that a test
 * can inspect or change directly. Every storage method calls `works` first, so an operation named
 * in `broken` fails before it touches any data. This state outlives a single test, so
 * `resetDevice` must run between tests.
 */
import type { AppActivity } from '@/platform/appState/types';
import type { Files } from '@/platform/files/types';
import type { SecureStore } from '@/platform/secureStore/types';

// A phone for tests, in memory. Use it as
// jest.mock('@/platform/files', () => require('./testing/device')), and the same for the others.

export const keys = new Map<string, string>();
export const texts = new Map<string, string>();

/** Operations that fail, as "files.remove" or "secureStore.set". */
export const broken = new Set<string>();

function works(operation: string): void {
  // Thrown inside async methods, so callers get a rejected promise.
  if (broken.has(operation)) throw new Error(`${operation} failed`);
}

export const secureStore = {
  async get(key) {
    works('secureStore.get');
    // A stored empty string is returned as it is; only a missing key gives null.
    return keys.get(key) ?? null;
  },
  async set(key, value) {
    works('secureStore.set');
    keys.set(key, value);
  },
  async delete(key) {
    works('secureStore.delete');
    keys.delete(key);
  },
  afterFirstUnlock: 1,
} as SecureStore;

export const files = {
  documents: 'file:///documents/',
  cache: 'file:///cache/',
  async readText(uri) {
    works('files.readText');
    const text = texts.get(uri);
    if (text === undefined) throw new Error('No such file');
    return text;
  },
  async writeText(uri, text) {
    works('files.writeText');
    texts.set(uri, text);
  },
  async remove(uri) {
    works('files.remove');
    texts.delete(uri);
  },
} as Files;

let inFront = true;
const watchers = new Set<() => void>();

export const appActivity: AppActivity = {
  isActive: () => inFront,
  onActive(listener) {
    watchers.add(listener);
    return () => watchers.delete(listener);
  },
  onInactive: () => () => {},
};

export function setForeground(front: boolean): void {
  inFront = front;
  // Iterates over a copy, so listeners added during the calls wait for the next time.
  if (front) [...watchers].forEach((listener) => listener());
}

export function resetDevice(): void {
  keys.clear();
  texts.clear();
  broken.clear();
  // Earlier subscribers hear nothing more until they subscribe again.
  watchers.clear();
  inFront = true;
}
