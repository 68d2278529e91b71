import { File } from 'expo-file-system';

import { files } from '../files';
import { secureStore } from '../secureStore';
import type { SettingsStore } from './types';

/** On some phones the key store fails, for a while or for good. A plain file then has the newest value. */
export const settingsStore: SettingsStore = {
  get: async (key) => readFile(key) ?? secureStore.get(key),
  getNow: (key) => readFile(key) ?? secureStore.getNow(key),
  async set(key, value, options) {
    try {
      await secureStore.set(key, value, options);
    } catch {
      return fileOf(key).write(value);
    }
    deleteFile(key);
  },
  setNow(key, value) {
    try {
      secureStore.setNow(key, value);
    } catch {
      return fileOf(key).write(value);
    }
    deleteFile(key);
  },
  async delete(key) {
    deleteFile(key);
    await secureStore.delete(key);
  },
};

const fileOf = (key: string) => new File(`${files.documents}${key}.txt`);

/** An empty file counts as missing: a full phone may leave one. */
function readFile(key: string): string | null {
  const file = fileOf(key);
  return (file.exists && file.textSync()) || null;
}

function deleteFile(key: string): void {
  const file = fileOf(key);
  if (file.exists) file.delete();
}
