import { Api } from '@/core/marketApi';
import { readSupportUpload } from '@/core/wire/support';
import { MAX_BYTES } from '@/lib/fileSizes';
import { ltr } from '@/lib/ltr';
import { pickers } from '@/platform/pickers';
import type { PickedFile } from '@/platform/pickers/types';
import { deletePickedCopies } from '@/upload/deletePickedCopies';

export const MAX_ATTACHMENTS = 5;

/** Uploads photos and videos from the phone, and returns their addresses; null if none was picked. */
export async function uploadPickedAttachments(): Promise<string[] | null> {
  const files = await pickers.media({ kind: 'any', quality: 0.7, limit: MAX_ATTACHMENTS });
  if (!files.length) return null;
  try {
    if (files.some(({ size }) => size > MAX_BYTES.attachment))
      throw new Error('الحد 20 ميجا لكل مرفق.');
    return await Promise.all(
      files.slice(0, MAX_ATTACHMENTS).map(async (file) => {
        const { uri } = readSupportUpload(await Api.uploadSupport(file.uri, typeOf(file)));
        return uri;
      }),
    );
  } finally {
    deletePickedCopies(files);
  }
}

/**
 * The MIME type of a picked file. If the phone doesn't tell it, a duration shows that the file is a video.
 */
const typeOf = ({ type, duration }: PickedFile) =>
  type ?? (duration === undefined ? 'image/jpeg' : 'video/mp4');

/** The name of a file, with marks that keep its extension at the end in an Arabic line. */
export const fileName = (uri: string): string => ltr(uri.slice(uri.lastIndexOf('/') + 1));
