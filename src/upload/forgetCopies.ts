import { files } from '@/platform/files';
import type { PickedFile } from '@/platform/pickers/types';

/**
 * Frees the phone of its copies of what was picked, once they are up or refused: a film is large. Whoever
 * goes on after a cut picks it anew.
 */
export function forgetCopies(picked: readonly PickedFile[]): void {
  for (const { uri } of picked) files.remove(uri).catch(() => undefined);
}
