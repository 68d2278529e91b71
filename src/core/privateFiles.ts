import { hasKey } from '@/lib/collections';
import { MAX_BYTES } from '@/lib/fileSizes';
import type { Reader } from '@/lib/read';
import { files } from '@/platform/files';
import { pickers } from '@/platform/pickers';
import type { PickedFile } from '@/platform/pickers/types';
import { share } from '@/platform/share';

import { ApiError } from './api';
import { privateMediaSource } from './media';
import { formOf, send, sendFormOnce, type LocalFile } from './requests';
import { ACCOUNT_CHANGED } from './token';
import {
  readAssetDocuments,
  readPublicPhoto,
  readResume,
  type AssetDocument,
  type PrivateFile,
  type ResumeFile,
} from './wire/privateFiles';

/**
 * Lets the user pick a CV and uploads it. Like the other `pick` functions, returns null if they close the
 * picker.
 */
export const pickResume = () => pickAndUpload(PDF, '/api/m/cv-files', readResume);

export const pickAssetDocument = (fields: Pick<AssetDocument, 'asset' | 'kind' | 'expires'>) =>
  pickAndUpload(PDF, '/api/m/asset-documents', readAssetDocuments, { ...fields });

export const pickCatalogPhoto = async () =>
  (await pickAndUpload(PHOTO, '/api/m/catalog-media', readPublicPhoto))?.uri ?? null;

/** Uploads a picture that everybody may see, and returns its path. */
export const uploadCatalogPhoto = async (file: LocalFile): Promise<string> =>
  readPublicPhoto(await send('POST', '/api/m/catalog-media', await formOf({ file }))).uri;

export const openResume = ({ id, name, uri }: ResumeFile) =>
  openPrivate({
    uri,
    prefix: '/api/m/cv-files/',
    name: `cv-${id}.pdf`,
    title: name,
    mimeType: PDF.type,
    uti: 'com.adobe.pdf',
    texts: {
      noSharing: 'مشاركة الملفات غير متاحة على هذا الجهاز.',
      gone: 'الملف لم يعد متاحًا لهذا الحساب.',
    },
  });

export const openAssetDocument = ({ id, name, uri }: AssetDocument) =>
  openPrivate({
    uri,
    prefix: '/api/m/asset-documents/',
    name: assetFileName(id),
    title: name,
    mimeType: PDF.type,
    texts: { noSharing: NO_SHARING, gone: 'الملف غير متاح لهذا الحساب.' },
  });

/** Opens a tenant's document or a partner's report. Always downloads it, as access may have ended. */
export async function openPrivateFile({ id, uri, name, mime }: PrivateFile): Promise<void> {
  const prefix = '/api/m/private-files/';
  if (!uri.startsWith(prefix)) throw new Error(BAD_PATH);
  const [ending, uti] = hasKey(FILE_TYPES, mime) ? FILE_TYPES[mime] : FILE_TYPES['image/jpeg'];
  await openPrivate({
    uri,
    prefix,
    name: `tavrio-${id}.${ending}`,
    title: name,
    mimeType: mime || 'image/jpeg',
    uti,
    texts: {
      noSharing: 'فتح الملفات غير متاح على هذا الجهاز.',
      gone: 'الملف لم يعد متاحًا لهذا الحساب.',
    },
  });
}

/** Lets the user pick a PDF or a picture to upload later. Returns null if they close the picker. */
export async function pickDocument(): Promise<LocalFile | null> {
  const [file] = await pickers.document(Object.keys(FILE_TYPES));
  if (!file) return null;
  if (file.size > MAX_BYTES.paper) throw new Error('الملف أكبر من 8 ميجا.');
  const { uri, name, type, size } = file;
  return { uri, name: name || PDF.name, type: type || PDF.type, size };
}

export const removeResume = ({ id }: ResumeFile) => removeFromServer(`/api/m/cv-files/${id}`);

export async function deleteAssetDocument({ id }: AssetDocument): Promise<void> {
  await removeFromServer(`/api/m/asset-documents/${id}`);
  await removeQuietly(privateCopyPath(assetFileName(id)));
}

/** Ignores a 404: an earlier try may have deleted the file, although no reply came. */
async function removeFromServer(path: string): Promise<void> {
  try {
    await send('DELETE', path);
  } catch (failure) {
    if (!(failure instanceof ApiError && failure.status === 404)) throw failure;
  }
}

/** Shares a text with other apps as a file, unless the user signs out before it has loaded. */
export async function shareFile(
  name: string,
  text: string | Promise<string>,
  mimeType: string,
): Promise<void> {
  const clearingsBefore = clearings;
  const content = await text;
  if (clearingsBefore !== clearings) return;
  if (!(await share.canShareFiles())) throw new Error(NO_SHARING);
  const copy = privateCopyPath(name);
  await files.writeText(copy, content);
  await share.file(copy, { mimeType, title: 'تصدير تافريو' });
}

/** A text file that is kept until the sign-out. If a write fails, as on a full phone, the old text remains. */
export function privateTextFile(name: string) {
  const path = LASTING_FOLDER + name;
  return {
    async read(): Promise<string> {
      // Earlier versions kept the file in the cache.
      await files.move(privateCopyPath(name), path).catch(() => undefined);
      return files.readText(path);
    },
    async write(text: string): Promise<void> {
      await files.writeText(`${path}.pending`, text);
      await files.move(`${path}.pending`, path);
    },
    remove: () => files.remove(path),
  };
}

interface FileToOpen {
  /** A server path that begins with `prefix`, or a file that is on the phone already. */
  uri: string;
  prefix: string;
  /** The file name of the copy on the phone. */
  name: string;
  /** The title in the share sheet. */
  title: string;
  mimeType: string;
  uti?: string;
  texts: { noSharing: string; gone: string };
}

/** Downloads a file that only this account may read, and offers it to other apps. */
async function openPrivate(file: FileToOpen): Promise<void> {
  if (!(await share.canShareFiles())) throw new Error(file.texts.noSharing);
  const localUri = file.uri.startsWith(file.prefix) ? await download(file) : file.uri;
  if (!localUri.startsWith('file://')) throw new Error(BAD_PATH);
  await share.file(localUri, { mimeType: file.mimeType, title: file.title, uti: file.uti });
}

export interface UploadRules {
  pick(): Promise<PickedFile[]>;
  /** In bytes. Files of unknown size are accepted. */
  maxBytes: number;
  tooBig: string;
  /** The file's name, if the picker gives none. */
  name: string;
  type: string;
}

/** Lets the user choose a file and sends it, with `fields`, to `path`. */
async function pickAndUpload<Reply>(
  rules: UploadRules,
  path: string,
  read: Reader<Reply>,
  fields: Record<string, string> = {},
): Promise<Reply | null> {
  const [pickedFile] = await rules.pick();
  if (!pickedFile) return null;
  if (pickedFile.size > rules.maxBytes) throw new Error(rules.tooBig);
  const file = {
    uri: pickedFile.uri,
    name: pickedFile.name || rules.name,
    type: pickedFile.type || rules.type,
    size: pickedFile.size,
  };
  return read(await sendFormOnce(path, { ...fields, file }));
}

/** Removes all private files when the account changes. Never fails, so that the sign-out can go on. */
export async function clearPrivateExports(): Promise<void> {
  clearings++;
  const names = await files.list(files.cache).catch(() => []);
  const strays = names.filter((name) => STRAYS.test(name));
  const paths = [CACHE_FOLDER, LASTING_FOLDER, ...strays.map((name) => files.cache + name)];
  await Promise.all(paths.map(removeQuietly));
}

const PDF = {
  pick: () => pickers.document(['application/pdf']),
  maxBytes: MAX_BYTES.document,
  tooBig: 'الملف أكبر من 10 ميجا.',
  name: 'document.pdf',
  type: 'application/pdf',
};

const PHOTO: UploadRules = {
  pick: () => pickers.media({ kind: 'image', quality: 0.85 }),
  maxBytes: MAX_BYTES.photo,
  tooBig: 'الصورة أكبر من 8 ميجا.',
  name: 'photo.jpg',
  type: 'image/jpeg',
};

/** The accepted types of documents, each with its file extension and Apple's type identifier. */
const FILE_TYPES = {
  'application/pdf': ['pdf', 'com.adobe.pdf'],
  'image/jpeg': ['jpg', 'public.image'],
  'image/png': ['png', 'public.image'],
  'image/webp': ['webp', 'public.image'],
} as const;

const BAD_PATH = 'مسار الملف غير صالح.';

const NO_SHARING = 'مشاركة الملفات غير متاحة.';

const CACHE_FOLDER = `${files.cache}private/`;

/** The folder for files that can't be downloaded again: Android and cleaning apps may empty the cache. */
const LASTING_FOLDER = `${files.documents}private/`;

/** Private files elsewhere in the cache: the pickers' copies, voice notes, and files of earlier versions. */
const STRAYS =
  /^(DocumentPicker$|ImagePicker$|ImageManipulator$|Audio$|cv-|asset-|tavrio-(export-|orders\.|stock\.|label-|.+\.(pdf|png|webp|jpg)$))/;

/** The number of calls of `clearPrivateExports`, to notice one that comes during a download. */
let clearings = 0;

/** The name may come from the server. Without slashes it can't lead out of the folder. */
const privateCopyPath = (name: string) => CACHE_FOLDER + name.replace(/[^A-Za-z0-9_.-]/g, '_');

const assetFileName = (id: AssetDocument['id']) => `asset-${id}.pdf`;

const removeQuietly = (uri: string) => files.remove(uri).catch(() => undefined);

async function download({ uri, name, texts }: FileToOpen): Promise<string> {
  const source = privateMediaSource(uri);
  const copy = privateCopyPath(name);
  const clearingsBefore = clearings;
  const { status } = await files.download(source.uri, copy, source.headers);
  // If the user has signed out during the download, the file must not stay.
  if (status === 200 && clearingsBefore === clearings) return copy;
  await removeQuietly(copy);
  throw new Error(clearingsBefore === clearings ? texts.gone : ACCOUNT_CHANGED);
}
