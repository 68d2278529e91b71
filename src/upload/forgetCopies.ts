import { files } from '@/platform/files';
import type { PickedFile } from '@/platform/pickers/types';

/** Deletes the phone's copies of picked files. A video is large, and can be picked again. */
export function forgetCopies(picked: readonly PickedFile[]): void {
  for (const { uri } of picked) files.remove(uri).catch(() => undefined);
}
