import { randomPart } from '@/lib/randomPart';
import { secureStore } from '@/platform/secureStore';

const KEY = 'tavrio.install.v1';

let id: Promise<string> | undefined;

/** The catalogue shop's id for this installation, the same for all accounts. Never fails. */
export const installId = (): Promise<string> => (id ??= readOrMake());

async function readOrMake(): Promise<string> {
  const storedId = await secureStore.get(KEY).catch(() => null);
  if (storedId) return storedId;
  const newId = `i${Date.now().toString(36)}${randomPart()}${randomPart()}`.slice(0, 40);
  // If the id can't be stored, the next start makes a new one.
  await secureStore.set(KEY, newId).catch(() => undefined);
  return newId;
}
