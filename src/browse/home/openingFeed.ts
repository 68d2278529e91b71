import { KEYCHAIN } from '@/core/build';
import { currentToken } from '@/core/token';
import type { FeedPage } from '@/core/wire/listing';
import { askedAhead } from '@/lib/ahead';
import { getPreferences, type UserPreferences } from '@/locale/preferences';
import { secureStore } from '@/platform/secureStore';

import { FeedApi, newSeed } from '../feed';

/** What the first page of a feed is asked with, and what it answered. */
export interface Visit {
  /** Another seed, another order. */
  seed: number;
  /** The anchor of the feed before: what is newer comes first. */
  since?: number;
  anchor?: number;
  /** Tell what the new feed brings. */
  toast: boolean;
}

/** Names what the feed lists: another subject, another feed. */
export const feedSubject = ({
  market,
  browseLocation,
}: Pick<UserPreferences, 'market' | 'browseLocation'>) =>
  `${market} ${JSON.stringify(browseLocation)}`;

/** What the first home of this run is asked with. */
export const firstVisit: Visit = { seed: newSeed(), toast: false };

/** Its first page, on its way before there is a home to show it. */
export const openingFeed = askedAhead(
  () => firstPage(firstVisit, getPreferences().browseLocation),
  () => `${currentToken()} ${feedSubject(getPreferences())}`,
);

export async function firstPage(visit: Visit, place: object): Promise<FeedPage> {
  visit.since ??= await lastAnchor();
  return FeedApi.feed({ ...place, page: 1, seed: visit.seed, since: visit.since });
}

// The anchor of the feed that somebody saw last, also across starts of the app

const KEY = 'tavrio.feed-anchor';

let stored: Promise<number | undefined> | undefined;

/** Read once: later feeds go by the anchors of this run. */
const lastAnchor = () => (stored ??= readAnchor());

async function readAnchor(): Promise<number | undefined> {
  const anchor = Number(await secureStore.get(KEY).catch(() => null));
  return anchor > 0 && anchor <= Date.now() ? anchor : undefined;
}

export function keepAnchor(anchor: number): void {
  secureStore.set(KEY, String(anchor), KEYCHAIN).catch(() => undefined);
}

export async function forgetAnchor(): Promise<void> {
  stored = Promise.resolve(undefined);
  await secureStore.delete(KEY);
}
