/*
 * Takes one media file from the picker to the server: pick, check, upload, then delete the picked
 * copy. `assertCurrent` runs before and after the check and is handed on to the upload, so a
 * caller can cancel between the slow steps.
 */
import type { UploadKind } from '@/core/uploadApi';
import { files } from '@/platform/files';
import { pickers } from '@/platform/pickers';
import type { PickedFile } from '@/platform/pickers/types';
import { deletePickedCopies } from '@/upload/deletePickedCopies';
import { DRAFTS_FOLDER } from '@/upload/draftFolder';
import { uploadFile } from '@/upload/uploadFile';

import { MEDIA_KINDS } from './mediaKinds';

const MAX_SECONDS = 90;

/** Lets the user pick a file, and uploads it. Null if none was picked. `assertCurrent` throws to cancel. */
export async function pickListingMedia(
  kind: UploadKind,
  folder: string,
  onProgress: (share: number) => void,
  assertCurrent: () => void = () => {},
): Promise<string | null> {
  const { fileType, quality, maxBytes } = MEDIA_KINDS.find((mediaKind) => mediaKind.kind === kind)!;
  const [pickedFile] = await pickers.media({
    kind: fileType,
    quality,
    maxVideoSeconds: MAX_SECONDS,
  });
  if (!pickedFile) return null;
  // From here on the picked copy is deleted on each way out: success, a refusal by `checkFile` or
  // a throw from `assertCurrent`.
  try {
    assertCurrent();
    const file = await checkFile(pickedFile, maxBytes);
    assertCurrent();
    // The `await` is needed: without it, `finally` would delete the file while the upload still
    // runs.
    return await uploadFile(file, {
      kind,
      recordPath: `${DRAFTS_FOLDER}${encodeURIComponent(folder)}/media-${kind}.json`,
      onProgress,
      assertCurrent,
    });
  } finally {
    deletePickedCopies([pickedFile]);
  }
}

/**
 * A missing file gets the same message as one that is too large, and an undefined duration counts
 * as 0 and passes. Durations are in milliseconds: 90,000 passes, 90,001 does not. The messages
 * spell out the limits, so they must change along with them.
 */
async function checkFile({ uri, duration = 0 }: PickedFile, maxBytes: number) {
  const { exists, size } = await files.info(uri);
  if (!exists || size > maxBytes) throw new Error('الحد 24 ميجا للفيديو و8 ميجا للصور.');
  if (duration > MAX_SECONDS * 1000) throw new Error('مدة الفيديو يجب ألا تتجاوز 90 ثانية.');
  return { uri, size };
}
