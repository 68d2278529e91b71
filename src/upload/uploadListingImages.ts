import { accountCheck } from '@/core/token';
import { MAX_BYTES } from '@/lib/fileSizes';
import { table } from '@/lib/read';
import { files } from '@/platform/files';
import type { PickedFile } from '@/platform/pickers/types';

import { draftFolder } from './draftFolder';
import { readResumeEntry, uploadInPieces, type UploadResumeEntry } from './uploadInPieces';

const MIN_BYTES = 8;

/**
 * Uploads pictures one after another and returns the ids of the uploads. Continues interrupted uploads, also
 * after a restart of the app. Call it only once at a time for each scope. Rejects when the user signs out.
 */
export async function uploadListingImages(
  scope: string,
  images: readonly Pick<PickedFile, 'uri'>[],
  onProgress: (done: number, count: number) => void = () => {},
): Promise<number[]> {
  const assertCurrent = accountCheck();
  const recordPath = `${draftFolder(scope)}uploads.json`;
  const entries = await readEntries(recordPath);
  const ids: number[] = [];
  for (const [index, { uri }] of images.entries()) {
    const upload = await uploadInPieces(await pictureToUpload(uri), {
      lastEntry: entries[uri],
      async save(entry) {
        entries[uri] = entry;
        // A full phone can't save the record. Upload anyway: only continuing later needs it.
        await writeEntries(recordPath, entries).catch(() => undefined);
      },
      assertCurrent,
      onProgress: (fraction) => onProgress(index + fraction, images.length),
    });
    ids.push(upload.id);
    onProgress(index + 1, images.length);
  }
  return ids;
}

async function pictureToUpload(uri: string) {
  const { exists, size } = await files.info(uri);
  if (!exists || size < MIN_BYTES || size > MAX_BYTES.photo) {
    throw new Error('اختر صورة موجودة على الجهاز حتى 8 ميجا.');
  }
  return { uri, size, md5: await files.md5(uri) };
}

async function writeEntries(uri: string, entries: Record<string, UploadResumeEntry>) {
  await files.writeText(`${uri}.pending`, JSON.stringify(entries));
  await files.move(`${uri}.pending`, uri);
}

async function readEntries(uri: string): Promise<Record<string, UploadResumeEntry>> {
  try {
    return table(readResumeEntry)(JSON.parse(await files.readText(uri)));
  } catch {
    return {};
  }
}
