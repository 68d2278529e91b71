/*
 * Implements the file functions for the browser over two kinds of address: "blob:" ones, which are
 * fetched, and all others, which are keys in `fileStore`. Reading contents goes through `bodyOf`,
 * which chooses between the two and throws if the store has no such file. Nothing creates folders
 * here, so `list` and `remove` work by comparing the beginnings of addresses.
 */
import { fileStore } from './fileStore';
import { md5 } from './md5';
import type { Files } from './types';

/** Stores files in IndexedDB, except picked ones. A folder is only a prefix of the files' addresses. */
export const files: Files = {
  documents: 'file:///documents/',
  cache: 'file:///cache/',

  readText: async (uri) => (await bodyOf(uri)).text(),
  writeText: (uri, text) => fileStore.put(uri, new Blob([text], { type: 'text/plain' })),
  async move(from, to) {
    // Without this check, the copy onto itself would be followed by deleting the file.
    if (from === to) return;
    await files.copy(from, to);
    await files.remove(from);
  },
  async copy(from, to) {
    await fileStore.put(to, await bodyOf(from));
  },
  async remove(uri) {
    const folder = uri.endsWith('/') ? uri : `${uri}/`;
    const uris = await fileStore.uris();
    await Promise.all(uris.filter((u) => u === uri || u.startsWith(folder)).map(fileStore.delete));
  },

  async list(folder) {
    const urisInside = (await fileStore.uris()).filter((uri) => uri.startsWith(folder));
    // Files in a subfolder give its name once: "x/1" and "x/2" are listed as "x". `folder` must
    // end with "/", or the first part would be empty.
    return [...new Set(urisInside.map((uri) => uri.slice(folder.length).split('/')[0] ?? ''))];
  },
  async info(uri) {
    const file = await fileStore.get(uri);
    if (file) return { exists: true, size: file.body.size, modified: file.modified };
    // A "blob:" address that can't be fetched counts as a missing file, not as an error.
    const pickedFile = uri.startsWith('blob:') ? await bodyOf(uri).catch(() => null) : null;
    return { exists: pickedFile !== null, size: pickedFile?.size ?? 0, modified: 0 };
  },
  md5: async (uri) => md5(await bytesOf(await bodyOf(uri))),
  async readBase64(uri, offset, length) {
    const part = (await bodyOf(uri)).slice(offset, offset + length);
    // `btoa` accepts only characters up to 255, so each byte becomes one character.
    const letters = Array.from(await bytesOf(part), (byte) => String.fromCharCode(byte));
    return btoa(letters.join(''));
  },

  async download(from, to, headers) {
    const reply = await fetch(from, { headers });
    await fileStore.put(to, await reply.blob());
    return { status: reply.status };
  },
  formPart: async (uri, name, type) => new File([await bodyOf(uri)], name, { type }),
  formBody: (form) => form,
};

async function bodyOf(uri: string): Promise<Blob> {
  if (uri.startsWith('blob:')) return (await fetch(uri)).blob();
  const file = await fileStore.get(uri);
  if (!file) throw new Error(`There is no file at ${uri}`);
  return file.body;
}

async function bytesOf(body: Blob): Promise<Uint8Array> {
  return new Uint8Array(await body.arrayBuffer());
}
