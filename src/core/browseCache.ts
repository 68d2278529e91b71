import { isRecord } from '@/lib/collections';
import { DAY } from '@/lib/durations';
import { serial } from '@/lib/serial';
import { files } from '@/platform/files';

import { setOffline } from './offline';

/** A server reply kept for the times when the server can't be reached. */
interface CachedReply {
  /** "account:" or "public:", and the result of `cacheAddress`. */
  key: string;
  data: unknown;
  savedAt: number;
}

const MAX_ENTRIES = 30;
const MAX_CHARACTERS = 1_000_000;

const FILE = `${files.cache}tavrio-browse-cache.json`;

const queue = serial();
let epoch = 0;

/** The entries of the file, once it has been read. */
let held: CachedReply[] | undefined;

/** Rises when the cache is cleared. Requests that began before may neither write nor read it. */
export const browseCacheEpoch = () => epoch;

export function getBrowseCache(key: string, since: number): Promise<CachedReply | undefined> {
  return queue(async () => {
    const found = readCached(await readEntries(), key, Date.now());
    return since === epoch ? found : undefined;
  });
}

export function putBrowseCache(key: string, data: unknown, since: number): Promise<void> {
  return queue(async () => {
    if (since !== epoch) return;
    const entries = addCached(await readEntries(), { key, data, savedAt: Date.now() });
    if (since !== epoch) return;
    await writeEntries(entries);
  });
}

/** Throws only if the file can't even be emptied. Its entries aren't read any more until the next start. */
export function clearBrowseCache(): Promise<void> {
  epoch++;
  setOffline();
  return queue(async () => {
    held = [];
    await files.remove(FILE).catch(() => writeEntries([]));
  });
}

/** The counts of a search aren't cached: one for each touch of a filter would push out everything else. */
export function cacheablePath(path: string): boolean {
  return /^\/api\/m\/(meta|home|listings|feed)(\?|$)/.test(path) && !/[?&]count=1(&|$)/.test(path);
}

/** Parameters that differ at every visit. With them in the key, no cached reply would be found again. */
const VISIT_PARAMS = ['seed', 'since', 'anchor', 'cycle', 'observe', 'recovery'];

export function cacheAddress(address: string): string {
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

/** The entries to store: the new one, then those that are still fresh, within the limits. */
export function addCached(entries: readonly CachedReply[], entry: CachedReply): CachedReply[] {
  const others = entries.filter((old) => old.key !== entry.key && isFresh(old, entry.savedAt));
  const kept = [entry, ...others].slice(0, MAX_ENTRIES);
  let characters = 1;
  const tooMuch = kept.findIndex((item) => {
    characters += textOf(item).length + 1;
    return characters > MAX_CHARACTERS;
  });
  return tooMuch < 0 ? kept : kept.slice(0, tooMuch);
}

function isFresh(entry: CachedReply, now: number): boolean {
  return entry.savedAt <= now && now - entry.savedAt < DAY;
}

const texts = new WeakMap<CachedReply, string>();

/** The JSON of an entry, made once: each write of the file holds all entries. */
function textOf(entry: CachedReply): string {
  const text = texts.get(entry) ?? JSON.stringify(entry);
  texts.set(entry, text);
  return text;
}

const readEntries = async () => (held ??= await readFile());

async function readFile(): Promise<CachedReply[]> {
  try {
    const stored: unknown = JSON.parse(await files.readText(FILE));
    return Array.isArray(stored) ? stored.filter(isEntry) : [];
  } catch {
    return [];
  }
}

async function writeEntries(entries: CachedReply[]): Promise<void> {
  held = entries;
  await files.writeText(FILE, `[${entries.map(textOf).join()}]`);
}

function isEntry(value: unknown): value is CachedReply {
  return isRecord(value) && typeof value.key === 'string' && Number.isFinite(value.savedAt);
}
