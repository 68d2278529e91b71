import { File } from 'expo-file-system';
// The system's own file calls run beside the screen; those of the newer interface block it.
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

/** As long as a file may take on its way up. */
const DOWNLOAD_MS = 120_000;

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
    // A cloud may take minutes, and the other way to copy would hold up every request meanwhile.
    await new File(from).copy(new File(to));
    // Of what a cloud streams it copies nothing, and doesn't tell.
    if (!(await files.info(to)).size) await copyAsync({ from, to });
  },
  remove: (uri) => deleteAsync(uri, { idempotent: true }),

  async list(folder) {
    const { exists } = await getInfoAsync(folder);
    return exists ? readDirectoryAsync(folder) : [];
  },
  async info(uri) {
    const found = await getInfoAsync(uri);
    return found.exists
      ? { exists: true, size: found.size, modified: found.modificationTime * 1000 }
      : { exists: false, size: 0, modified: 0 };
  },
  async md5(uri) {
    const found = await getInfoAsync(uri, { md5: true });
    return (found.exists && found.md5) || '';
  },
  readBytes: (uri, position, length) =>
    readAsStringAsync(uri, { encoding: EncodingType.Base64, position, length }),

  async download(from, to, headers) {
    await makeFolderOf(to);
    const { status } = await inTime(downloadAsync(from, to, { headers }));
    return { status };
  },
  async formPart(uri, name, type) {
    const file = new File(uri);
    // Read only once it is sent, it would look like a lost connection.
    if (!file.exists) throw new Error('لم يعد هذا الملف على هاتفك.');
    const bytes = async () => new Uint8Array(await file.arrayBuffer());
    // The file alone knows only its own name.
    return { name, type, bytes } as unknown as Blob;
  },
  formBody,
};

/** Where the connection breaks in the middle of a download, the system never answers. */
function inTime<T>(download: Promise<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    const limit = setTimeout(() => reject(new Error('The download did not end.')), DOWNLOAD_MS);
    download.then(resolve, reject).finally(() => clearTimeout(limit));
  });
}

function makeFolderOf(uri: string): Promise<void> {
  return makeDirectoryAsync(uri.slice(0, uri.lastIndexOf('/') + 1), { intermediates: true });
}
