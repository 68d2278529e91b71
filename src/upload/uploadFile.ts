import type { UploadKind } from '@/core/uploadApi';
import { randomPart } from '@/lib/randomPart';
import { files } from '@/platform/files';

import { readResumeEntry, uploadInPieces, type UploadResumeEntry } from './uploadInPieces';

interface FileUploadOptions {
  kind: UploadKind;
  /** Path of the file in which the phone records the upload. */
  recordPath: string;
  /** From 0 to 1. Called at the start and after each piece. */
  onProgress: (fraction: number) => void;
  /** Throws when the upload is no longer wanted. */
  assertCurrent?: () => void;
}

/** Uploads a file and returns its path on the server. Continues an interrupted upload of the same file. */
export async function uploadFile(
  { uri, size }: { uri: string; size: number },
  { recordPath, ...options }: FileUploadOptions,
): Promise<string> {
  const { uri: path } = await uploadInPieces(
    { uri, size, md5: await files.md5(uri) },
    {
      ...options,
      lastEntry: await readEntry(recordPath),
      // A full phone can't save the record. Upload anyway: only continuing later needs it.
      save: (entry) => files.writeText(recordPath, JSON.stringify(entry)).catch(() => undefined),
      newKey: () => `media-${Date.now()}-${randomPart()}`,
    },
  );
  if (!path) throw new Error('لم يكتمل رفع الملف.');
  return path;
}

async function readEntry(uri: string): Promise<UploadResumeEntry | undefined> {
  try {
    return readResumeEntry(JSON.parse(await files.readText(uri)));
  } catch {
    return undefined;
  }
}
