import { files } from '@/platform/files';
import type { PickedFile } from '@/platform/pickers/types';

/** Deletes the temporary copies that the picker made. The originals stay, so users can pick them again. */
export function deletePickedCopies(copies: readonly PickedFile[]): void {
  for (const { uri } of copies) files.remove(uri).catch(() => undefined);
}
