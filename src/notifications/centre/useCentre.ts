/*
 * Keeps the list, unread counts and snack message for one filter in step with the server. Every
 * page comes through `load`, whether `usePaged` or `loadNewer` asked for it. Reading and hiding
 * change the screen first and react to a failure later, while `renew`, `readAll` and `mute` wait
 * for the server before they touch anything.
 */
import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';

import { NotificationsApi } from '@/core/notificationsApi';
import { useSession } from '@/core/SessionProvider';
import { readNotifications, type NotificationItem } from '@/core/wire/notification';
import { readMessage } from '@/core/wire/message';
import { notifyError } from '@/kit/data/errors';
import type { PagedResult } from '@/kit/data/paging';
import { useAction } from '@/kit/data/useAction';
import { onPageOld } from '@/kit/data/lateReturn';
import { usePaged } from '@/kit/data/usePaged';
import { freshReads } from '@/lib/freshReads';

import { setUnreadNotifications } from '../badge';
import { filterQuery, tabOf, withUnread, type Counts, type Filter } from './filters';
import { overlap, withNewest } from './rows';
import type { SnackMessage } from './SnackBar';

/** The notifications under one filter, and the actions on them. */
export function useCentre(filter: Filter) {
  const [counts, setCounts] = useState<Counts>();
  const [snack, setSnack] = useState<SnackMessage | null>(null);
  const { run, busyWith } = useAction({ alerts: true });
  // `useState` calls `freshReads` once, so loads and changes share one instance across renders.
  const [{ change, read }] = useState(freshReads);

  // Stores the counts as a side effect, so each loaded page also renews them. Without a cursor it
  // asks for the first page.
  async function load(cursor?: string) {
    const page = await read(() =>
      NotificationsApi.page(filterQuery(filter, cursor)).then(readNotifications),
    );
    setCounts(page.counts);
    return page;
  }

  const paged = usePaged<NotificationItem, PagedResult<NotificationItem>>(
    async (page, cursor) => {
      // The cursor has two uses: its absence marks the end of the list, and its value becomes the
      // anchor.
      const { items, nextCursor } = await load(cursor as string | undefined);
      return { items, page, hasMore: nextCursor !== undefined, anchor: nextCursor };
    },
    filter,
    { focus: false },
  );
  const { items, setItems, hasMore, loading, loadingMore, error, next, refresh } = paged;

  // A running `loadNewer` still sees the `filter` of its own render. This ref has the current one,
  // so a difference means that the user switched meanwhile.
  const shown = useRef(filter);
  useEffect(() => {
    shown.current = filter;
  }, [filter]);
  /** Loads newer notifications without moving those that are being read. */
  async function loadNewer() {
    // The list loads its first page by itself.
    if (loading) return;
    // A failed load becomes null: the list stays as it is and no error appears.
    const page = await load().catch(() => null);
    if (!page || filter !== shown.current) return;
    if (!items.length) return refresh();
    const hasMore = page.nextCursor !== undefined;
    // Without a shared entry there may be a gap. If the list starts at entry 40 and the new page
    // holds 70 to 51, merging would lose 41 to 50, so the list starts over. When no page follows,
    // the first page is complete and needs no such check.
    if (hasMore && !overlap(page.items, items)) return refresh();
    setItems((now) => withNewest(now, page.items, hasMore));
  }

  useReturns(loadNewer);

  // When a whole page was read or hidden, nobody can scroll to its end: load the next one.
  const ranOut = !items.length && hasMore && !loading && !loadingMore && !error;
  // Calls the `next` of the latest render without being a dependency, so the effect runs only when
  // `ranOut` changes.
  const goOn = useEffectEvent(() => void next());
  useEffect(() => {
    if (ranOut) goOn();
  }, [ranOut]);

  // Until the first page brings counts there is nothing to adjust, and they stay undefined.
  const countUnread = (tab: string, by: number) =>
    setCounts((now) => now && withUnread(now, tab, by));

  function setRead(item: NotificationItem, to: boolean): void {
    // Without this check, a repeated call would move the unread count twice.
    if (item.read === to) return;
    // Changes the entry and its tab's count together, so `put(!to)` moves the count back after a
    // failure.
    const put = (state: boolean) => {
      setItems((now) => now.map((one) => (one.id === item.id ? { ...one, read: state } : one)));
      countUnread(item.tab, state ? -1 : 1);
    };
    put(to);
    // A read entry no longer matches this filter. `put` has already counted it, so it only has to
    // leave the list.
    if (filter === 'unread' && to) {
      setItems((now) => now.filter(({ id }) => id !== item.id));
    }
    change(NotificationsApi.read(item.ids, to)).catch((failure: unknown) => {
      put(!to);
      notifyError(failure);
    });
  }

  function hide(item: NotificationItem): void {
    // `findIndex` gives -1 for an entry that has left the list. Unclamped, `slice(0, -1)` would
    // later put it before the last entry instead of first.
    const position = Math.max(
      0,
      items.findIndex(({ id }) => id === item.id),
    );
    const unread = item.read ? 0 : 1;
    // Undo and a failed request can both call `putBack`. The flag lets only the first insert the
    // entry, or it would appear and count twice.
    let away = true;
    const putBack = () => {
      if (!away) return;
      away = false;
      setItems((now) => [...now.slice(0, position), item, ...now.slice(position)]);
      countUnread(item.tab, unread);
    };
    setItems((now) => now.filter(({ id }) => id !== item.id));
    countUnread(item.tab, -unread);

    const hidden = change(NotificationsApi.hide(item.ids));
    const note: SnackMessage = {
      text: 'أُخفي الإشعار',
      undo() {
        setSnack(null);
        putBack();
        // Waits for the first request, so that the server doesn't get the undo before it.
        hidden
          .then(() => change(NotificationsApi.hide(item.ids, false)).catch(notifyError))
          .catch(() => undefined);
      },
    };
    setSnack(note);
    hidden.catch((failure: unknown) => {
      // Compares the object itself, so a late failure doesn't close a newer message.
      setSnack((now) => (now === note ? null : now));
      putBack();
      notifyError(failure);
    });
  }

  const tell = (text: string | undefined) => setSnack(text ? { text } : null);

  const renew = (item: NotificationItem, action: number | string) =>
    run(`${item.id}:${action}`, async () => {
      const reply = NotificationsApi.action(item.id, action).then(readMessage);
      // A rejection leaves here, so the entry keeps its actions and unread state unless the server
      // accepted.
      await change(reply);
      setItems((now) =>
        now.map((one) => (one.id === item.id ? { ...one, read: true, actions: [] } : one)),
      );
      // `item` is the entry from before the request, so it still tells whether it was counted as
      // unread.
      if (!item.read) countUnread(item.tab, -1);
      tell((await reply).message);
    });

  const readAll = () =>
    run('all', async () => {
      await change(NotificationsApi.readAll(tabOf(filter)));
      setItems((now) => (filter === 'unread' ? [] : now.map((one) => ({ ...one, read: true }))));
      // The counts aren't adjusted above; they arrive with this load.
      await loadNewer();
    });

  const mute = (item: NotificationItem, scope: 'target' | 'type') =>
    run(`${item.id}:mute`, async () => {
      tell(readMessage(await NotificationsApi.mute(item.id, scope)).message);
      await loadNewer();
    });

  return { paged, counts, snack, setSnack, busyWith, setRead, hide, renew, readAll, mute };
}

/** Clears the badge when the page is shown. Calls `loadNewer` when the user returns or data may be outdated. */
function useReturns(loadNewer: () => unknown): void {
  // The focus effect is created once and would keep the first `loadNewer`, so it calls through
  // this ref. The empty function covers a focus before the ref is filled.
  const newest = useRef<() => unknown>(() => undefined);
  useFocusEffect(
    useCallback(() => {
      function comeBack() {
        setUnreadNotifications(0);
        NotificationsApi.seen().catch(() => undefined);
        newest.current();
      }
      comeBack();
      return onPageOld(comeBack);
    }, []),
  );
  // Has no dependency list on purpose of freshness: after every render the ref gets the closure
  // with the current items and filter.
  useEffect(() => {
    newest.current = loadNewer;
  });
  // The revision changes when the loaded data may be outdated.
  const revision = useSession((session) => session.revision);
  // Starts with the current revision, so mounting doesn't count as a change.
  const lastRevision = useRef(revision);
  useEffect(() => {
    if (lastRevision.current !== revision) newest.current();
    lastRevision.current = revision;
  }, [revision]);
}
