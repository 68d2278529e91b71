import { isRecord } from '@/lib/collections';
import { DAY } from '@/lib/durations';
import { serial } from '@/lib/serial';
import { files } from '@/platform/files';

import { setOffline } from './offline';

/** A stored server reply, for when the server can't be reached. */
interface CachedReply {
  /** "account:" or "public:", followed by the result of `cacheKeyOf`. */
  key: string;
  data: unknown;
  savedAt: number;
}

const MAX_ENTRIES = 30;
const MAX_CHARACTERS = 1_000_000;

const FILE = `${files.cache}tavrio-browse-cache.json`;

const queue = serial();
let epoch = 0;

/** The file's entries; undefined until it has been read. */
let fileEntries: CachedReply[] | undefined;

/** Goes up by one when the cache is cleared. Earlier requests may then neither read nor write it. */
export const browseCacheEpoch = () => epoch;

export function getBrowseCache(key: string, startEpoch: number): Promise<CachedReply | undefined> {
  return queue(async () => {
    const cached = readCached(await readEntries(), key, Date.now());
    return startEpoch === epoch ? cached : undefined;
  });
}

export function putBrowseCache(key: string, data: unknown, startEpoch: number): Promise<void> {
  return queue(async () => {
    if (startEpoch !== epoch) return;
    const entries = addCached(await readEntries(), { key, data, savedAt: Date.now() });
    if (startEpoch !== epoch) return;
    await writeEntries(entries);
  });
}

/** Throws if the file can't even be emptied. The app then ignores its content until the next start. */
export function clearBrowseCache(): Promise<void> {
  epoch++;
  setOffline();
  return queue(async () => {
    fileEntries = [];
    await files.remove(FILE).catch(() => writeEntries([]));
  });
}

/** Whether the path's replies are cached. Search totals aren't: each change of a filter requests one. */
export function cacheablePath(path: string): boolean {
  return /^\/api\/m\/(meta|home|listings|feed)(\?|$)/.test(path) && !/[?&]count=1(&|$)/.test(path);
}

/** These parameters differ at each visit, so they can't be part of the cache key. */
const VISIT_PARAMS = ['seed', 'since', 'anchor', 'cycle', 'observe', 'recovery'];

export function cacheKeyOf(address: string): string {
  const url = new URL(address);
  for (const name of VISIT_PARAMS) url.searchParams.delete(name);
  return url.href;
}

export function readCached(
  entries: readonly CachedReply[],
  key: string,
  now: number,
): CachedReply | undefined {
  return entries.find((entry) => entry.key === key && isFresh(entry, now));
}

/** Returns the entries to store: the new one, then those that are less than a day old, within the limits. */
export function addCached(entries: readonly CachedReply[], entry: CachedReply): CachedReply[] {
  const others = entries.filter((old) => old.key !== entry.key && isFresh(old, entry.savedAt));
  const keptEntries: CachedReply[] = [];
  // The length of the file: a bracket, and each entry with the comma or bracket after it.
  let characters = 1;
  for (const cached of [entry, ...others].slice(0, MAX_ENTRIES)) {
    characters += textOf(cached).length + 1;
    if (characters > MAX_CHARACTERS) break;
    keptEntries.push(cached);
  }
  return keptEntries;
}

function isFresh(entry: CachedReply, now: number): boolean {
  return entry.savedAt <= now && now - entry.savedAt < DAY;
}

const textByEntry = new WeakMap<CachedReply, string>();

/** The entry's JSON. It is made only once, since each write of the file contains all entries. */
function textOf(entry: CachedReply): string {
  const text = textByEntry.get(entry) ?? JSON.stringify(entry);
  textByEntry.set(entry, text);
  return text;
}

const readEntries = async () => (fileEntries ??= await readFile());

async function readFile(): Promise<CachedReply[]> {
  try {
    const content: unknown = JSON.parse(await files.readText(FILE));
    return Array.isArray(content) ? content.filter(isEntry) : [];
  } catch {
    return [];
  }
}

async function writeEntries(entries: CachedReply[]): Promise<void> {
  fileEntries = entries;
  await files.writeText(FILE, `[${entries.map(textOf).join()}]`);
}

function isEntry(value: unknown): value is CachedReply {
  return isRecord(value) && typeof value.key === 'string' && Number.isFinite(value.savedAt);
}
