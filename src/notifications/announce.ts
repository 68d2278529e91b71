import { get } from '@/core/requests';
import {
  readNotifications,
  type NotificationItem,
  type NotificationPage,
} from '@/core/wire/notification';
import { BRAND_NAVY } from '@/kit/look/brandShapes';
import { isRecord } from '@/lib/collections';
import { timeOf } from '@/lib/dates';
import { serial } from '@/lib/serial';
import { counted } from '@/locale/counted';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';
import { files } from '@/platform/files';
import { notifications } from '@/platform/notifications';

import { ensureChannels, channelAndSound } from './channels';
import { wordsOf } from './words';

/** The first page of the inbox. */
export async function fetchInbox(origin: string, timeoutMs?: number): Promise<NotificationPage> {
  const path = '/api/m/notifications?v=2&limit=30';
  return readNotifications(await get(path, { live: true, origin, timeoutMs }));
}

export interface AnnounceOptions {
  /** Identifies the inbox: see `ownerOf`. */
  owner: string;
  /** False if the server's push messages announce the entries: they are then only remembered as seen. */
  show: boolean;
  /** The device's quiet hours are on. */
  quiet: boolean;
  /** Path of the open screen. Entries that lead there are not announced. */
  openRoute?: string;
}

/** Posts an Android notification for each entry that this device hasn't seen yet. Returns their number. */
export const announceNew = (page: NotificationPage, options: AnnounceOptions): Promise<number> =>
  queue(() => announce(page, options));

/** Forgets which entries were seen, at sign-out. Never fails. */
export const clearSeenNotifications = (): Promise<void> =>
  queue(() => {
    unsavedEntries = null;
    return files.remove(SEEN_FILE);
  }).catch(() => undefined);

/** Identifies an inbox by server and account. A file stores it, so it contains only a hash of the token. */
export function ownerOf(origin: string, token: string | null): string {
  let hash = 0;
  for (const letter of token ?? '') hash = (Math.imul(hash, 31) + letter.charCodeAt(0)) | 0;
  return `${origin}#${(hash >>> 0).toString(36)}`;
}

const INBOX_PREFIX = 'tavrio-inbox:';
const SEEN_FILE = `${files.documents}tavrio-notifications-seen.json`;
const MAX_SEEN = 400;
const TOO_OLD_MS = 3 * 24 * 60 * 60 * 1000;
/** With more new entries than this, only the newest few are posted, and a summary of the others. */
const MAX_POSTED = 4;
const POSTED_WITH_SUMMARY = 3;

const queue = serial();

async function announce(page: NotificationPage, options: AnnounceOptions): Promise<number> {
  const items = [...page.items, ...(page.chat ?? [])];
  const seenKeys = await readSeen(options.owner);
  const keys = [...new Set([...items.map(keyOf), ...(seenKeys ?? [])])];
  // Entries that are still in the inbox must stay remembered, or each check would announce them again.
  const maxKeys = Math.max(MAX_SEEN, items.length);
  await writeSeen({ owner: options.owner, keys: keys.slice(0, maxKeys) });
  // The first check of an inbox only remembers its entries.
  if (!seenKeys || !options.show) return 0;

  const newItems = items.filter((item) => isNew(item, seenKeys, options.openRoute));
  if (newItems.length === 0 || !(await notifications.permission()).granted) return 0;
  await ensureChannels().catch(() => undefined);

  newItems.sort((a, b) => (timeOf(a.at) ?? 0) - (timeOf(b.at) ?? 0));
  const summaryCount = newItems.length > MAX_POSTED ? newItems.length - POSTED_WITH_SUMMARY : 0;
  const posts = newItems.slice(summaryCount).map((item) => () => postItem(item, options));
  if (summaryCount > 0) posts.push(() => postSummary(summaryCount, options));
  await tryEach(posts);
  return newItems.length;
}

/** Runs all `posts`, even if one fails: their entries are already saved as seen, so no later check tries. */
async function tryEach(posts: (() => Promise<void>)[]): Promise<void> {
  const failures: unknown[] = [];
  for (const post of posts) await post().catch((failure: unknown) => failures.push(failure));
  if (failures.length > 0) throw failures[0];
}

const keyOf = ({ id, at }: NotificationItem) => `${id}@${at}`;

function isNew(item: NotificationItem, seenKeys: string[], openRoute: string | undefined): boolean {
  const time = timeOf(item.at);
  return (
    !item.read &&
    item.push !== false &&
    !seenKeys.includes(keyOf(item)) &&
    time !== null &&
    Date.now() - time < TOO_OLD_MS &&
    (openRoute === undefined || item.route !== openRoute)
  );
}

async function postItem(item: NotificationItem, { quiet, owner }: AnnounceOptions): Promise<void> {
  const silent = quiet || item.silent === true;
  await notifications.present(`${INBOX_PREFIX}${item.id}`, {
    ...wordsOf(item),
    color: BRAND_NAVY,
    ...channelAndSound(item.kind, silent, item.priority),
    data: {
      route: item.route || '/notifications',
      inbox: '1',
      id: item.id,
      kind: item.kind || 'alerts',
      silent,
      owner,
    },
  });
}

async function postSummary(count: number, { quiet, owner }: AnnounceOptions): Promise<void> {
  await notifications.present(`${INBOX_PREFIX}summary`, {
    title: translate('إشعارات جديدة من تافريو'),
    body: say(
      `و${counted(count, 'إشعار آخر')} في صندوق الإشعارات.`,
      `And ${count} more in your notifications.`,
    ),
    color: BRAND_NAVY,
    ...channelAndSound('alerts', quiet),
    data: {
      route: '/notifications',
      inbox: '1',
      id: null,
      kind: 'alerts',
      silent: quiet,
      owner,
    },
  });
}

interface SeenEntries {
  owner: string;
  keys: string[];
}

/** The seen entries, if the phone is too full to save them. Else each check would announce them again. */
let unsavedEntries: SeenEntries | null = null;

/** Returns the keys of the seen entries; null if this owner's inbox was never checked. */
async function readSeen(owner: string): Promise<string[] | null> {
  if (unsavedEntries?.owner === owner) return unsavedEntries.keys;
  try {
    const content: unknown = JSON.parse(await files.readText(SEEN_FILE));
    if (!isRecord(content) || content.owner !== owner || !Array.isArray(content.keys)) return null;
    return content.keys.filter((key) => typeof key === 'string');
  } catch {
    return null;
  }
}

async function writeSeen(seenEntries: SeenEntries): Promise<void> {
  try {
    // A half-written file would be unreadable, and the next check would then announce nothing.
    await files.writeText(`${SEEN_FILE}.pending`, JSON.stringify(seenEntries));
    await files.move(`${SEEN_FILE}.pending`, SEEN_FILE);
    unsavedEntries = null;
  } catch {
    unsavedEntries = seenEntries;
  }
}
