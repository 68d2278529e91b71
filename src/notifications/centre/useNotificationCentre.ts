/*
 * Runs the notification list of one filter: it loads pages, merges newer entries into what is on
 * screen and sends the user's actions. `load` feeds both the paged list and `loadNewer`, and sets
 * the counts each time. `setRead` and `hide` update the screen before the server answers; the
 * other actions wait for the answer. `useLoadOnReturn` decides when `loadNewer` runs on its own.
 */
import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';

import { NotificationsApi } from '@/core/notificationsApi';
import { useSession } from '@/core/SessionProvider';
import { readNotifications, type NotificationItem } from '@/core/wire/notification';
import { readReplyText } from '@/core/wire/replyText';
import { notifyError } from '@/kit/data/errors';
import { onPageOld } from '@/kit/data/lateReturn';
import type { PagedResult } from '@/kit/data/paging';
import { useAction } from '@/kit/data/useAction';
import { usePaged } from '@/kit/data/usePaged';
import { freshReads } from '@/lib/freshReads';

import { setUnreadCount } from '../badge';
import { filterQuery, tabOf, withUnread, type Counts, type Filter } from './filters';
import { overlap, withNewest } from './rows';
import type { SnackMessage } from './SnackBar';

/** The notifications under one filter, and the actions on them. */
export function useNotificationCentre(filter: Filter) {
  const [counts, setCounts] = useState<Counts>();
  const [snack, setSnack] = useState<SnackMessage | null>(null);
  const { run, busyWith } = useAction({ alerts: true });
  // The initializer runs once, so the pair stays the same for as long as the component is mounted.
  const [{ change: trackChange, read: readFresh }] = useState(freshReads);

  // Both kinds of loading pass through here, which keeps the counts as recent as the last page
  // that arrived.
  async function load(cursor?: string) {
    const page = await readFresh(() =>
      NotificationsApi.page(filterQuery(filter, cursor)).then(readNotifications),
    );
    setCounts(page.counts);
    return page;
  }

  const paged = usePaged<NotificationItem, PagedResult<NotificationItem>>(
    async (page, cursor) => {
      const { items, nextCursor } = await load(cursor as string | undefined);
      // A missing `nextCursor` is the only sign of the last page; an empty `items` alone doesn't
      // end the list.
      return { items, page, hasMore: nextCursor !== undefined, anchor: nextCursor };
    },
    filter,
    { loadOnFocus: false },
  );
  const { items, setItems, hasMore, loading, loadingMore, error, next, refresh } = paged;

  // Lets a finished request compare the filter it was started for with the one now shown.
  const shownFilter = useRef(filter);
  useEffect(() => {
    shownFilter.current = filter;
  }, [filter]);
  /** Loads newer notifications without moving those that are being read. */
  async function loadNewer() {
    // The list loads its first page by itself.
    if (loading) return;
    const page = await load().catch(() => null);
    // A page for a filter that the user has left must not be merged into the new list.
    if (!page || filter !== shownFilter.current) return;
    // With no entries on screen there is no reading position to keep, so a plain reload will do.
    if (!items.length) return refresh();
    const hasMore = page.nextCursor !== undefined;
    // Merging needs a common entry as proof that the page reaches the list. One that reappears
    // with a new time has moved up and proves nothing. If no page follows, there can't be a gap.
    if (hasMore && !overlap(page.items, items)) return refresh();
    // Merges into the list as it is now, because entries may have been read or hidden during the
    // request.
    setItems((items) => withNewest(items, page.items, hasMore));
  }

  useLoadOnReturn(loadNewer);

  // When a whole page was read or hidden, nobody can scroll to its end: load the next one.
  const needsNextPage = !items.length && hasMore && !loading && !loadingMore && !error;
  const loadNext = useEffectEvent(() => void next());
  useEffect(() => {
    if (needsNextPage) loadNext();
  }, [needsNextPage]);

  // Skips the change while no counts are loaded.
  const addUnread = (tab: string, count: number) =>
    setCounts((counts) => counts && withUnread(counts, tab, count));

  function setRead(item: NotificationItem, isRead: boolean): void {
    // Keeps the count right when the entry already has the wanted state.
    if (item.read === isRead) return;
    const mark = (state: boolean) => {
      setItems((items) =>
        items.map((entry) => (entry.id === item.id ? { ...entry, read: state } : entry)),
      );
      addUnread(item.tab, state ? -1 : 1);
    };
    // Runs before the request, so the row reacts at once; a failure calls `mark` with the opposite
    // state.
    mark(isRead);
    if (filter === 'unread' && isRead) {
      setItems((items) => items.filter(({ id }) => id !== item.id));
    }
    // The server gets `item.ids`, while the list is matched by the single `item.id`.
    trackChange(NotificationsApi.read(item.ids, isRead)).catch((failure: unknown) => {
      mark(!isRead);
      notifyError(failure);
    });
  }

  function hide(item: NotificationItem): void {
    // Taken before the removal, since the place can't be found afterwards. An entry that isn't in
    // the list gets 0, the top.
    const position = Math.max(
      0,
      items.findIndex(({ id }) => id === item.id),
    );
    const unread = item.read ? 0 : 1;
    let isHidden = true;
    // Works once per `hide`, whether undo or a failure comes first. If the list has become shorter
    // than `position`, `slice` puts the entry at the end.
    const putBack = () => {
      if (!isHidden) return;
      isHidden = false;
      setItems((items) => [...items.slice(0, position), item, ...items.slice(position)]);
      addUnread(item.tab, unread);
    };
    setItems((items) => items.filter(({ id }) => id !== item.id));
    addUnread(item.tab, -unread);

    const request = trackChange(NotificationsApi.hide(item.ids));
    const undoMessage: SnackMessage = {
      text: 'أُخفي الإشعار',
      // The inner `catch` reports a failed undo. The outer one only ends the chain when hiding
      // itself failed, which is reported below.
      undo() {
        setSnack(null);
        putBack();
        // Waits for the first request, so that the server doesn't get the undo before it.
        request
          .then(() => trackChange(NotificationsApi.hide(item.ids, false)).catch(notifyError))
          .catch(() => undefined);
      },
    };
    setSnack(undoMessage);
    request.catch((failure: unknown) => {
      // If another message has replaced this one, it stays.
      setSnack((snack) => (snack === undoMessage ? null : snack));
      putBack();
      notifyError(failure);
    });
  }

  // A missing text removes the current message instead of showing an empty one.
  const showMessage = (text: string | undefined) => setSnack(text ? { text } : null);

  // The key joins entry and action: entry 17 with action 3 runs as `17:3`, apart from the entry's
  // other actions.
  const renew = (item: NotificationItem, actionId: number | string) =>
    run(`${item.id}:${actionId}`, async () => {
      const reply = NotificationsApi.action(item.id, actionId).then(readReplyText);
      await trackChange(reply);
      // Clearing `actions` leaves nothing on the entry to run a second time.
      setItems((items) =>
        items.map((entry) =>
          entry.id === item.id ? { ...entry, read: true, actions: [] } : entry,
        ),
      );
      if (!item.read) addUnread(item.tab, -1);
      // Awaits the same promise again for its value, which sends no second request.
      showMessage((await reply).message);
    });

  const readAll = () =>
    run('all', async () => {
      await trackChange(NotificationsApi.readAll(tabOf(filter)));
      // Under the unread filter nothing matches any more, so the list is emptied; elsewhere the
      // entries stay and are marked.
      setItems((items) =>
        filter === 'unread' ? [] : items.map((entry) => ({ ...entry, read: true })),
      );
      await loadNewer();
    });

  const mute = (item: NotificationItem, scope: 'target' | 'type') =>
    run(`${item.id}:mute`, async () => {
      showMessage(readReplyText(await NotificationsApi.mute(item.id, scope)).message);
      // `loadNewer` turns a failed load into null, so that failure isn't taken for a failed mute.
      await loadNewer();
    });

  return { paged, counts, snack, setSnack, busyWith, setRead, hide, renew, readAll, mute };
}

/** Clears the badge when the page is shown. Calls `loadNewer` when the user returns or data may be outdated. */
function useLoadOnReturn(loadNewer: () => unknown): void {
  // Gives the effects below the latest `loadNewer` without making them run again for each new
  // closure.
  const newestLoad = useRef<() => unknown>(() => undefined);
  useFocusEffect(
    useCallback(() => {
      // The badge is cleared without waiting for the server. A failed `seen` is ignored and sent
      // again on the next return.
      function comeBack() {
        setUnreadCount(0);
        NotificationsApi.seen().catch(() => undefined);
        newestLoad.current();
      }
      comeBack();
      // The returned function serves as the cleanup when the screen loses focus.
      return onPageOld(comeBack);
    }, []),
  );
  useEffect(() => {
    newestLoad.current = loadNewer;
  });
  // The revision changes when the loaded data may be outdated.
  const revision = useSession((session) => session.revision);
  const lastRevision = useRef(revision);
  useEffect(() => {
    // Compares before loading, so the first run after mounting loads nothing.
    if (lastRevision.current !== revision) newestLoad.current();
    lastRevision.current = revision;
  }, [revision]);
}
