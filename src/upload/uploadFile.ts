import type { UploadKind } from '@/core/uploadApi';
import { randomPart } from '@/lib/randomPart';
import { files } from '@/platform/files';

import { readResumeEntry, resumeUpload, type UploadResumeEntry } from './resumeUpload';

interface FileUploadOptions {
  kind: UploadKind;
  /** Where the phone keeps what it knows of the upload. */
  remembered: string;
  /** From 0 to 1: where it begins, and after each piece. */
  onProgress: (share: number) => void;
  /** Throws when nobody wants the upload any more. */
  assertCurrent?: () => void;
}

/**
 * Sends one file and gives its path on the server. Cut off, it goes on where it stopped once the
 * same file is picked again.
 */
export async function uploadFile(
  { uri, size }: { uri: string; size: number },
  { remembered, ...options }: FileUploadOptions,
): Promise<string> {
  const { uri: path } = await resumeUpload(
    { uri, size, md5: await files.md5(uri) },
    {
      ...options,
      entry: await readEntry(remembered),
      // Unwritten, as on a full phone, a file that is cut off begins anew: no reason not to send it.
      save: (entry) => files.writeText(remembered, JSON.stringify(entry)).catch(() => undefined),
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
