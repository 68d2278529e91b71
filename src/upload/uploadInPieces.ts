import { ApiError } from '@/core/api';
import { Uploads, type UploadKind } from '@/core/uploadApi';
import { readUpload, type FileUpload } from '@/core/wire/upload';
import { randomPart } from '@/lib/randomPart';
import { maybe, number, record, text, type Read } from '@/lib/read';
import { files } from '@/platform/files';

/** Record of an upload on the phone, so that it can continue after a lost connection. */
export type UploadResumeEntry = Read<typeof readResumeEntry>;
export const readResumeEntry = record({
  /** Identifies the upload to the server: creating it again with the same key returns the same upload. */
  key: text,
  size: number,
  /** Empty if the phone couldn't compute it; the upload then can't be continued. */
  md5: text,
  /** The server's id of the upload, once it is created. */
  id: maybe(number),
});

interface LocalUpload {
  uri: string;
  size: number;
  md5: string;
}

interface UploadOptions {
  /** Record of the last upload, which may have been of another file. */
  lastEntry?: UploadResumeEntry;
  save: (entry: UploadResumeEntry) => Promise<void>;
  newKey?: () => string;
  kind?: UploadKind;
  /** From 0 to 1. Called at the start and after each piece. */
  onProgress?: (fraction: number) => void;
  /** Called between the steps. Throws when the upload is no longer wanted. */
  assertCurrent?: () => void;
}

const PIECE_BYTES = 262_144;

/** Uploads a file in pieces. Continues where the server stopped if the file is the same as last time. */
export async function uploadInPieces(
  { uri, size, md5 }: LocalUpload,
  {
    lastEntry,
    save,
    newKey = newImageKey,
    kind,
    onProgress,
    assertCurrent = () => {},
  }: UploadOptions,
): Promise<FileUpload> {
  const isSameFile = lastEntry && md5 !== '' && lastEntry.md5 === md5 && lastEntry.size === size;
  let entry = isSameFile ? lastEntry : { key: newKey(), size, md5 };
  // Saved before the server is asked: if its reply gets lost, the next try continues the same upload.
  if (!isSameFile) await save(entry);

  let upload = entry.id === undefined ? null : await findUpload(entry.id);
  const isForgotten = entry.id !== undefined && !upload;
  if (isForgotten) {
    entry = { key: newKey(), size, md5 };
    await save(entry);
  }
  assertCurrent();
  if (!upload) {
    upload = readUpload(await Uploads.create(entry.key, size, kind));
    await save({ ...entry, id: upload.id });
  }

  const report = ({ offset }: FileUpload) => onProgress?.(offset / size);
  report(upload);
  while (upload.offset < upload.size) {
    assertCurrent();
    const { id, offset } = upload;
    const data = await files.readBase64(uri, offset, Math.min(PIECE_BYTES, upload.size - offset));
    upload = readUpload(await Uploads.append(id, offset, data));
    if (upload.offset <= offset) throw new Error('توقف رفع الملف. حاول مجددًا.');
    report(upload);
  }

  assertCurrent();
  if (!upload.uri) upload = readUpload(await Uploads.finish(upload.id));
  assertCurrent();
  return upload;
}

/** Returns the state of an earlier upload; null if the server no longer knows it. */
async function findUpload(id: number): Promise<FileUpload | null> {
  try {
    return readUpload(await Uploads.status(id));
  } catch (failure) {
    if (failure instanceof ApiError && failure.status === 404) return null;
    throw failure;
  }
}

const newImageKey = () => `image-${Date.now()}-${randomPart()}-${randomPart()}`;
