/*
 * Loads the home feed page by page and keeps what surrounds it: the rails, the toast after a
 * refresh and the count of newer listings. The request parameters live in the ref `params`, not in
 * state, so a load that starts right after `refresh` already reads the new ones. Each first page
 * stores its anchor there, and both the polling and the next refresh ask for listings since that
 * anchor. A feed requested before this hook mounted is taken over instead of being asked for
 * twice.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { isStillShown } from '@/core/listingNews';
import { Api } from '@/core/marketApi';
import { readHomeRails, type FeedPage } from '@/core/wire/listing';
import { onLateReturn } from '@/kit/data/lateReturn';
import { usePaged } from '@/kit/data/usePaged';
import { usePoll } from '@/kit/data/usePoll';
import { useResource } from '@/kit/data/useResource';
import { counted } from '@/locale/counted';
import { usePreferences } from '@/locale/preferences';
import { say } from '@/locale/say';

import { FeedApi, newSeed } from '../feed';
import { useOnceTrue } from '../useOnceTrue';
import { useReloadOnRevision } from '../useReloadOnRevision';
import { useRemoveGone } from '../useRemoveGone';
import type { FeedItem } from './feedRows';
import {
  feedSubject,
  keepAnchor,
  loadFirstPage,
  openingFeed,
  openingParams,
  type FeedParams,
} from './openingFeed';
import { advanceHomePromo } from './promo';

const TOAST_MS = 3200;
const COUNT_EVERY_MS = 90_000;
/** When the app returns after more than this time in the background, it loads a new feed. */
const STALE_MS = 30 * 60_000;

/** The endless feed, the short lists within it (`rails`), and the number of new listings. */
export function useHomeFeed({ shown }: { shown: boolean }) {
  const market = usePreferences((preferences) => preferences.market);
  const place = usePreferences((preferences) => preferences.browseLocation);
  // Both the feed and the rails depend on this value, so they follow a change of market or place
  // together.
  const subject = feedSubject({ market, browseLocation: place });

  /** True while the user is far down the feed. `useReloadOnRevision` then waits. */
  const [isFarDown, setIsFarDown] = useState(false);
  const [news, setNews] = useState({ toastText: '', newCount: 0 });
  /** Goes up by one whenever the first page is loaded. */
  const [edition, setEdition] = useState(0);
  // Passed as an initializer, `take` runs on mounting and not on every render.
  const [prefetchedFeed] = useState(openingFeed.take);
  // A feed taken over must go on with the parameters it was requested with, because later pages
  // send the same seed.
  const params = useRef<FeedParams>(
    prefetchedFeed ? openingParams : { seed: newSeed(), toast: false },
  );
  // Holds the reply of the early request until the loader uses it once.
  const prefetchedReply = useRef(prefetchedFeed?.answer);

  const list = usePaged<FeedItem, FeedPage>(
    async (page, anchor, cycle) => {
      // Read before the `await`, so a refresh during the request can't change the values it was
      // sent with.
      const { seed, since } = params.current;
      const prefetchedPage = prefetchedReply.current;
      // Cleared at the first load of any kind. If it stayed, a refresh would get the old reply
      // again.
      prefetchedReply.current = undefined;
      // An anchor or a cycle means that the list continues, even if the page number is 1.
      const isFirstPage = page <= 1 && !anchor && !cycle;
      const request = isFirstPage
        ? (prefetchedPage ?? loadFirstPage(params.current, place))
        : FeedApi.feed({ ...place, page, anchor, seed, since: cycle ? undefined : since, cycle });
      // The filter runs when the reply arrives, so sellers blocked while the request was under way
      // are left out too.
      const reply = await request;
      return { ...reply, items: reply.items.filter(isStillShown) };
    },
    subject,
    {
      loadOnFocus: false,
      initialItems: prefetchedFeed?.data?.items,
      endless: true,
      onFirst({ anchor, newCount = 0 }) {
        // A reply without an anchor leaves the previous one in force, here and in the storage.
        if (anchor) {
          params.current.anchor = anchor;
          keepAnchor(anchor);
        }
        // The fresh page already contains the listings counted so far, so the count returns to 0.
        setNews({ newCount: 0, toastText: params.current.toast ? toastOf(newCount) : '' });
        // The wish for a toast is used up. Otherwise a later reload by `useReloadOnRevision` would
        // show one as well.
        params.current.toast = false;
        setEdition((edition) => edition + 1);
      },
    },
  );

  useRemoveGone(list);

  // The rails load after the feed, which the user sees first.
  const isFeedLoaded = useOnceTrue(!list.loading);
  const rails = useResource(
    async () => (isFeedLoaded ? readHomeRails(await Api.home(place)) : null),
    [isFeedLoaded, subject],
  );

  function refresh({ toast, pulled = false }: { toast: boolean; pulled?: boolean }): void {
    const { anchor, since } = params.current;
    // This must come before `list.refresh`, whose loader reads the ref. If the last first page had
    // the anchor 500, the new request has `since` 500; if none ever arrived, the earlier `since`
    // is kept. The old anchor stays until the reply brings another, so that `countNew` can go on.
    params.current = { seed: newSeed(), since: anchor ?? since, anchor, toast };
    advanceHomePromo();
    void list.refresh({ pulled });
    void rails.reload();
  }

  // Loads with the current parameters: same seed, no toast, and the promotion doesn't advance.
  useReloadOnRevision(() => void list.refresh(), { hold: isFarDown });
  // The listener below is added once, on mounting. The effect event lets it call the `refresh` of
  // the latest render.
  const refreshQuietly = useEffectEvent(() => refresh({ toast: false }));
  useEffect(() => onLateReturn(STALE_MS, () => refreshQuietly()), []);

  // Depends on the text alone, so a new count from the polling doesn't restart the timer. The
  // cleanup stops the timer when another text comes or the page unmounts.
  useEffect(() => {
    if (!news.toastText) return;
    const timer = setTimeout(() => setNews((news) => ({ ...news, toastText: '' })), TOAST_MS);
    return () => clearTimeout(timer);
  }, [news.toastText]);

  const countNew = async () => {
    // Remembered here to be compared after the request. Before the first anchor there is nothing
    // to count from.
    const since = params.current.anchor;
    if (!since) return;
    const reply = await FeedApi.newCount({ ...place, since }).catch(() => null);
    // A feed that was loaded in the meantime has a new anchor, and already contains the new listings.
    const count = Number(reply?.count) || 0;
    // A failed request gives null and leaves the last count as it is. An equal count is skipped to
    // avoid a needless render.
    if (reply && since === params.current.anchor && count !== news.newCount) {
      setNews((news) => ({ ...news, newCount: count }));
    }
  };
  // A new place starts the polling again.
  usePoll(countNew, { everyMs: COUNT_EVERY_MS, active: shown && place, atOnce: false });

  return { list, ...news, edition, refresh, rails, isFarDown, setIsFarDown };
}

const toastOf = (count: number) =>
  count > 0
    ? `${counted(count, 'إعلان جديد')} ${say('في الأعلى', 'at the top')}`
    : say('رتّبنا لك اختيارات جديدة', 'We picked fresh choices for you');
