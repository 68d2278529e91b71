import { File } from 'expo-file-system';
// The legacy functions run in the background. Most of the newer ones block the JavaScript thread.
import {
  cacheDirectory,
  copyAsync,
  deleteAsync,
  documentDirectory,
  downloadAsync,
  EncodingType,
  getInfoAsync,
  makeDirectoryAsync,
  moveAsync,
  readAsStringAsync,
  readDirectoryAsync,
  writeAsStringAsync,
} from 'expo-file-system/legacy';

import { formBody } from './formBody';
import type { Files } from './types';

const cache = cacheDirectory ?? '';

const DOWNLOAD_TIMEOUT_MS = 120_000;

export const files: Files = {
  documents: documentDirectory ?? cache,
  cache,

  readText: (uri) => readAsStringAsync(uri),
  async writeText(uri, text) {
    await makeFolderOf(uri);
    await writeAsStringAsync(uri, text);
  },
  async move(from, to) {
    await makeFolderOf(to);
    await moveAsync({ from, to });
  },
  async copy(from, to) {
    await makeFolderOf(to);
    // A document in a cloud may take minutes to copy, and `copyAsync` would block all requests meanwhile.
    await new File(from).copy(new File(to));
    // `copy` leaves an empty file, without an error, if the cloud streams the document.
    if (!(await files.info(to)).size) await copyAsync({ from, to });
  },
  remove: (uri) => deleteAsync(uri, { idempotent: true }),

  async list(folder) {
    const { exists } = await getInfoAsync(folder);
    return exists ? readDirectoryAsync(folder) : [];
  },
  async info(uri) {
    const fileInfo = await getInfoAsync(uri);
    return fileInfo.exists
      ? { exists: true, size: fileInfo.size, modified: fileInfo.modificationTime * 1000 }
      : { exists: false, size: 0, modified: 0 };
  },
  async md5(uri) {
    const fileInfo = await getInfoAsync(uri, { md5: true });
    return (fileInfo.exists && fileInfo.md5) || '';
  },
  readBase64: (uri, position, length) =>
    readAsStringAsync(uri, { encoding: EncodingType.Base64, position, length }),

  async download(from, to, headers) {
    await makeFolderOf(to);
    const { status } = await withTimeout(downloadAsync(from, to, { headers }));
    return { status };
  },
  async formPart(uri, name, type) {
    const file = new File(uri);
    // Without this check the upload would fail later and look like a lost connection.
    if (!file.exists) throw new Error('لم يعد هذا الملف على هاتفك.');
    const bytes = async () => new Uint8Array(await file.arrayBuffer());
    // `File` has only the name on disk, so `name` and `type` are sent with it.
    return { name, type, bytes } as unknown as Blob;
  },
  formBody,
};

/** Rejects after `DOWNLOAD_TIMEOUT_MS`: a download whose connection breaks never settles by itself. */
function withTimeout<T>(download: Promise<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(
      () => reject(new Error('The download did not end.')),
      DOWNLOAD_TIMEOUT_MS,
    );
    download.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

function makeFolderOf(uri: string): Promise<void> {
  return makeDirectoryAsync(uri.slice(0, uri.lastIndexOf('/') + 1), { intermediates: true });
}
