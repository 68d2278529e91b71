/*
 * Lets the buyer pick one video, checks it against the size and length limits, uploads it and
 * deletes the picked copy afterwards.
 */
import { MAX_BYTES } from '@/lib/fileSizes';
import { files } from '@/platform/files';
import { pickers } from '@/platform/pickers';
import { deletePickedCopies } from '@/upload/deletePickedCopies';
import { DRAFTS_FOLDER } from '@/upload/draftFolder';
import { uploadFile } from '@/upload/uploadFile';

const MAX_SECONDS = 90;

/** Uploads a video that the buyer picks, and returns its path; null if they close the picker. */
export async function pickVideo(onProgress: (share: number) => void): Promise<string | null> {
  const [video] = await pickers.media({
    kind: 'video',
    quality: 0.5,
    maxVideoSeconds: MAX_SECONDS,
  });
  if (!video) return null;
  const { uri, duration = 0 } = video;
  try {
    const { exists, size } = await files.info(uri);
    // The duration is in milliseconds, so 90,000 passes and 90,001 doesn't. A missing duration
    // counts as 0 and passes.
    if (!exists || size > MAX_BYTES.video || duration > MAX_SECONDS * 1000) {
      throw new Error('اختر فيديو MP4 حتى 24 ميجا و90 ثانية.');
    }
    // The await matters: without it, the finally block would delete the file while it is still
    // uploading.
    return await uploadFile(
      { uri, size },
      { kind: 'video', recordPath: `${DRAFTS_FOLDER}reviews/video.json`, onProgress },
    );
  } finally {
    deletePickedCopies([video]);
  }
}
