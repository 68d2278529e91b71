import { ApiError } from '@/core/api';
import { Uploads, type UploadKind } from '@/core/uploadApi';
import { readUpload, type FileUpload } from '@/core/wire/upload';
import { randomPart } from '@/lib/randomPart';
import { maybe, number, record, text, type Read } from '@/lib/read';
import { files } from '@/platform/files';

/** What the phone remembers of an upload, to go on with it after a cut. */
export type UploadResumeEntry = Read<typeof readResumeEntry>;
export const readResumeEntry = record({
  /** Names the upload to the server: asked for again, it is the same one. */
  key: text,
  size: number,
  /** Empty where the system could not tell: nothing then proves that a file is the same one. */
  md5: text,
  /** The server's number of the upload, once there is one. */
  id: maybe(number),
});

interface LocalUpload {
  uri: string;
  size: number;
  md5: string;
}

interface UploadOptions {
  /** What is remembered of the last upload in this place. */
  entry?: UploadResumeEntry;
  /** Remembers this one. */
  save: (entry: UploadResumeEntry) => Promise<void>;
  newKey?: () => string;
  kind?: UploadKind;
  /** From 0 to 1: where it begins, and after each piece. */
  onProgress?: (share: number) => void;
  /** Throws when nobody wants the upload any more; asked between the steps. */
  assertCurrent?: () => void;
}

const PIECE = 262_144;

/** Sends a file in pieces, from where the server stopped if it is the file of the last time. */
export async function resumeUpload(
  { uri, size, md5 }: LocalUpload,
  {
    entry: last,
    save,
    newKey = imageKey,
    kind,
    onProgress,
    assertCurrent = () => {},
  }: UploadOptions,
): Promise<FileUpload> {
  const same = last && md5 !== '' && last.md5 === md5 && last.size === size;
  let entry = same ? last : { key: newKey(), size, md5 };
  // Before the server hears of it: should its reply be lost, the next try names the same upload.
  if (!same) await save(entry);

  let upload: FileUpload | null = null;
  if (entry.id !== undefined) {
    upload = await known(entry.id);
    if (!upload) {
      entry = { key: newKey(), size, md5 };
      await save(entry);
    }
  }
  assertCurrent();
  if (!upload) {
    upload = readUpload(await Uploads.create(entry.key, size, kind));
    await save({ ...entry, id: upload.id });
  }

  const tell = ({ offset }: FileUpload) => onProgress?.(offset / size);
  tell(upload);
  while (upload.offset < upload.size) {
    assertCurrent();
    const { id, offset } = upload;
    const data = await files.readBytes(uri, offset, Math.min(PIECE, upload.size - offset));
    upload = readUpload(await Uploads.append(id, offset, data));
    if (upload.offset <= offset) throw new Error('توقف رفع الملف. حاول مجددًا.');
    tell(upload);
  }

  assertCurrent();
  if (!upload.uri) upload = readUpload(await Uploads.finish(upload.id));
  assertCurrent();
  return upload;
}

/** Null when the server has forgotten it. */
async function known(id: number): Promise<FileUpload | null> {
  try {
    return readUpload(await Uploads.status(id));
  } catch (failure) {
    if (failure instanceof ApiError && failure.status === 404) return null;
    throw failure;
  }
}

const imageKey = () => `image-${Date.now()}-${randomPart()}-${randomPart()}`;
