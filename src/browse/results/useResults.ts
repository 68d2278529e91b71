import { useEffect, useEffectEvent, useState } from 'react';

import { newTrace } from '@/core/events';
import { isStillShown, useUnblockCount } from '@/core/listingNews';
import { Api } from '@/core/marketApi';
import { useSession } from '@/core/SessionProvider';
import { readListingsPage, type ListingRecord, type ListingsPage } from '@/core/wire/listing';
import { readSearchIntent } from '@/core/wire/search';
import type { PagedResult } from '@/kit/data/paging';
import { useLookup } from '@/kit/data/useLookup';
import { usePaged } from '@/kit/data/usePaged';
import { usePreferences } from '@/locale/preferences';

import { searchKeyOf, type SearchQuery } from '../query';
import { WATCHED_TEXT } from '../saved/AvailabilityPrompt';
import { useDeletionCount } from '../saved/deletions';
import { useReloadOnRevision } from '../useReloadOnRevision';
import { useRemoveGone } from '../useRemoveGone';

interface ResultsPage extends PagedResult<ListingRecord> {
  /** The key of the search that the page belongs to. */
  key: string;
  reply: ListingsPage;
}

interface FirstPage extends Pick<ResultsPage, 'key' | 'reply'> {
  /** The current number of results: some may have been removed since the reply. */
  total: number;
}

/** The pages of a search, and the reply to the first one. */
export function useResults(value: SearchQuery, key: string) {
  const market = usePreferences((preferences) => preferences.market);

  const [firstPage, setFirstPage] = useState<FirstPage | null>(null);
  // The reply to a search without results has a token, which is sent with the wider search after it.
  const [widened, setWidened] = useState<{ key: string; recovery: unknown } | null>(null);
  const recovery = widened?.key === key ? widened.recovery : undefined;

  const searchKey = `${key} ${market}`;
  const list = usePaged<ListingRecord, ResultsPage>(
    async (page) => {
      const reply = readListingsPage(await Api.listings({ ...value, page, observe: 1, recovery }));
      const { items, pages, total } = reply;
      setFirstPage((firstPage) => (firstPage?.key === key ? { ...firstPage, total } : firstPage));
      return {
        items: items.filter(isStillShown),
        page: reply.page,
        hasMore: reply.page < pages,
        key,
        reply,
      };
    },
    searchKey,
    { loadOnFocus: false, onFirst: (page) => setFirstPage({ ...page, total: page.reply.total }) },
  );
  useReloadOnRevision(() => void list.refresh());
  useRemoveGone(list, (count) =>
    setFirstPage((firstPage) => firstPage && { ...firstPage, total: firstPage.total - count }),
  );
  const unblockCount = useUnblockCount();
  const restoreUnblocked = useEffectEvent(() => {
    if (firstPage && firstPage.total < firstPage.reply.total) void list.refresh();
  });
  useEffect(() => restoreUnblocked(), [unblockCount]);

  const trace = useTrace(searchKey);

  return {
    list,
    firstPage,
    trace,
    /** Returns the wider search, and remembers the token to send with it. */
    widen(wider: SearchQuery): SearchQuery {
      const token = firstPage?.reply.recovery;
      setWidened(token ? { key: searchKeyOf(wider), recovery: token } : null);
      return wider;
    },
  };
}

/** A new id for each search, which is sent when the user opens one of its results. */
function useTrace(searched: string): string {
  const [trace, setTrace] = useState(() => ({ searched, id: newTrace() }));
  if (trace.searched !== searched) setTrace({ searched, id: newTrace() });
  return trace.id;
}

/** Reports a signed-in user's search, and returns the message on whether they will get alerts. */
export function useAlertNotice(value: SearchQuery, total: number | undefined): string | null {
  const market = usePreferences((preferences) => preferences.market);
  const signedIn = useSession((session) => session.user !== null);
  const mayWatch = signedIn && total !== undefined && Boolean(value.q?.trim());
  const subject = mayWatch ? [searchKeyOf(value), total, market].join(' ') : null;
  const deletionCount = useDeletionCount(value);
  const answer = useLookup(subject, async () => ({
    message: await watch({ ...value, country: value.country ?? market }),
    deletionCount,
  }));
  // A blank line reserves the message's space, so that the results don't move.
  if (!answer) return subject && total ? ' ' : null;
  return answer.deletionCount === deletionCount ? answer.message : null;
}

async function watch(query: SearchQuery): Promise<string> {
  try {
    const { watching } = readSearchIntent(await Api.searchIntent(query));
    return watching ? WATCHED_TEXT : '';
  } catch {
    return 'تعذر تفعيل تنبيه البحث. يمكنك حفظه يدويًا.';
  }
}
