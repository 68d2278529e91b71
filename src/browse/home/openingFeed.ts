import { KEYCHAIN } from '@/core/build';
import { currentToken } from '@/core/token';
import type { FeedPage } from '@/core/wire/listing';
import { prefetcher } from '@/lib/prefetcher';
import { getPreferences, type UserPreferences } from '@/locale/preferences';
import { secureStore } from '@/platform/secureStore';

import { FeedApi, newSeed } from '../feed';

/** The parameters of a feed's first page, and the `anchor` from its reply. */
export interface FeedParams {
  /** Determines the order of the listings. */
  seed: number;
  /** The previous feed's `anchor`: listings that are newer come first. */
  since?: number;
  /** The server's time when it answered. Later listings count as new. */
  anchor?: number;
  /** True if a message should tell how many new listings there are. */
  toast: boolean;
}

/** Identifies a feed by market and location. When they change, a new feed is loaded. */
export const feedSubject = ({
  market,
  browseLocation,
}: Pick<UserPreferences, 'market' | 'browseLocation'>) =>
  `${market} ${JSON.stringify(browseLocation)}`;

/** The parameters of the first feed after the app's start. */
export const openingParams: FeedParams = { seed: newSeed(), toast: false };

/** The first page of that feed, requested before the home page exists. */
export const openingFeed = prefetcher(
  () => loadFirstPage(openingParams, getPreferences().browseLocation),
  () => `${currentToken()} ${feedSubject(getPreferences())}`,
);

/** Loads a feed's first page. Also sets `params.since`, which the later pages need. */
export async function loadFirstPage(params: FeedParams, place: object): Promise<FeedPage> {
  params.since ??= await lastAnchor();
  return FeedApi.feed({ ...place, page: 1, seed: params.seed, since: params.since });
}

// The last feed's anchor is stored, so that the next start of the app knows which listings are new.

const KEY = 'tavrio.feed-anchor';

let storedAnchor: Promise<number | undefined> | undefined;

/** Reads the stored anchor only once. Later feeds use the anchors received since the app's start. */
const lastAnchor = () => (storedAnchor ??= readAnchor());

async function readAnchor(): Promise<number | undefined> {
  const anchor = Number(await secureStore.get(KEY).catch(() => null));
  return anchor > 0 && anchor <= Date.now() ? anchor : undefined;
}

export function keepAnchor(anchor: number): void {
  secureStore.set(KEY, String(anchor), KEYCHAIN).catch(() => undefined);
}

export async function forgetAnchor(): Promise<void> {
  storedAnchor = Promise.resolve(undefined);
  await secureStore.delete(KEY);
}
