import { randomPart } from '@/lib/randomPart';
import { secureStore } from '@/platform/secureStore';

const KEY = 'tavrio.install.v1';

let known: Promise<string> | undefined;

/** The shop's id for this installation, whoever is signed in. Never fails. */
export const installId = (): Promise<string> => (known ??= readOrMake());

async function readOrMake(): Promise<string> {
  const stored = await secureStore.get(KEY).catch(() => null);
  if (stored) return stored;
  const made = `i${Date.now().toString(36)}${randomPart()}${randomPart()}`.slice(0, 40);
  // Where it can't be kept, the next start makes another.
  await secureStore.set(KEY, made).catch(() => undefined);
  return made;
}
