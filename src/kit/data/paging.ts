import { createStore, type StoreApi } from 'zustand/vanilla';

import { askWithRetry } from '@/core/connection';
import { keepSame } from '@/lib/keepSame';
import { latest } from '@/lib/latest';

import { appendCycle, MAX_CYCLES, type Identified } from './cycles';
import { message } from './errors';

export interface PagedResult<Item> {
  items: Item[];
  page: number;
  hasMore: boolean;
  /** Sent along with the request for the next page. */
  anchor?: unknown;
}

export interface PagedOptions<Item, Page extends PagedResult<Item>> {
  /** `cycle` is undefined until an endless list starts to repeat its items. */
  load: (page: number, anchor: unknown, cycle?: number) => Promise<Page>;
  /** Identifies the list, such as by its filters. */
  subject?: string;
  /** After the last page the list repeats its items, as described in `cycles.ts`. */
  endless?: boolean;
  /** Items to show at once; the first load then refreshes them. */
  initialItems?: readonly Item[];
  /** Called with the first page of each load, before its items are shown. */
  onFirst?: (page: Page) => void;
}

/** A list and its functions. The object stays the same while nothing changes. */
export interface Paged<Item> {
  items: Item[];
  /** The first page is loading, and there are no items yet. */
  loading: boolean;
  /** The first page is loading again, and the old items stay until then. */
  refreshing: boolean;
  /** The user started the refresh by pulling the list down. */
  pulled: boolean;
  loadingMore: boolean;
  error: string;
  hasMore: boolean;
  /** Several pages in a row had no new items: the next one loads only when the user asks for it. */
  stuck: boolean;
  anchor: unknown;

  /** Empties the list and loads the first page. */
  reload(): Promise<void>;
  /** Loads the first page, and keeps the old items until it is there. */
  refresh(how?: { pulled: boolean }): Promise<void>;
  next(): Promise<void>;
  /** Repeats the load that failed. */
  retry(): Promise<void>;
  /** Changes the shown items, for example after one was deleted. */
  setItems(change: (items: Item[]) => Item[]): void;
}

export interface Paging<Item, Page extends PagedResult<Item>> {
  store: StoreApi<Paged<Item>>;
  /** Sets the options of all later loads. */
  setOptions(options: PagedOptions<Item, Page>): void;
  /** Ignores the replies to running requests. */
  stop(): void;
}

type Load = 'reload' | 'refresh' | 'next';

/** After a page without new items the next one loads automatically, up to this many times in a row. */
const MAX_DRY_PAGES = 3;

export function createPaging<Item extends Identified, Page extends PagedResult<Item>>(
  firstOptions: PagedOptions<Item, Page>,
): Paging<Item, Page> {
  const store = createStore<Paged<Item>>(() => ({
    ...IDLE,
    items: appendCycle([], firstOptions.initialItems ?? []),
    loading: !firstOptions.initialItems,
    reload: () => start('reload'),
    refresh: (flags) => start('refresh', flags),
    next: () => start('next'),
    retry: () => start(failedLoad ?? 'refresh'),
    setItems,
  }));
  const runs = latest();

  let options = firstOptions;
  /** The subject of the current items. */
  let loadedSubject = firstOptions.subject;
  let busy = false;
  let failedLoad: Load | undefined;
  let page = 0;
  let cycle = 0;
  let dryPages = 0;
  /** Whether more than the first page is loaded. */
  let hasLaterPages = false;

  async function start(requested: Load, { pulled = false, quiet = false } = {}): Promise<void> {
    const isNext = requested === 'next';
    const { items, hasMore } = store.getState();
    if (isNext) {
      // After a failed reload there is no page to go on from.
      const firstPageFailed = failedLoad !== undefined && failedLoad !== 'next';
      if (busy || !hasMore || firstPageFailed) return;
    } else {
      page = cycle = dryPages = 0;
    }
    const kind = requested === 'refresh' && !items.length ? 'reload' : requested;
    const { subject } = options;
    const run = runs.next();
    if (!quiet) {
      busy = true;
      failedLoad = undefined;
      store.setState({
        error: '',
        loading: kind === 'reload',
        refreshing: kind === 'refresh',
        pulled,
        loadingMore: isNext,
        stuck: false,
        ...(kind === 'reload' && { items: [], hasMore: false }),
        ...(!isNext && { anchor: undefined }),
      });
    }

    let loadsNext = false;
    try {
      const { anchor } = store.getState();
      const load = () => options.load(page + 1, anchor, cycle || undefined);
      // Without a connection, a load is repeated automatically later. A refresh of a long list isn't: it would
      // take the user back to the top.
      const isLong = hasLaterPages || options.endless;
      const losesPosition = kind === 'refresh' && subject === loadedSubject && isLong;
      const repeat = losesPosition ? undefined : () => start(kind, { quiet: true });
      const reply = await askWithRetry(run, load, repeat);
      if (!run.current) return;
      failedLoad = undefined;
      loadsNext = addPage(reply, isNext);
      loadedSubject = subject;
    } catch (failure) {
      if (!run.current) return;
      failedLoad = kind;
      store.setState({
        error: message(failure, 'تعذر تحميل النتائج.'),
        // Removes the items of the previous subject, such as those for other filters.
        ...(subject !== loadedSubject && { items: [] }),
      });
    }
    busy = false;
    if (loadsNext) return start('next');
    store.setState(SETTLED);
  }

  /** Adds a page. Returns whether the next one should load at once. */
  function addPage(reply: Page, isNext: boolean): boolean {
    const oldItems = store.getState().items;
    const before = isNext ? oldItems : [];
    // Keeps unchanged items as the same objects, so that their rows don't render again.
    const items = keepSame(oldItems, appendCycle(before, reply.items, cycle));
    let { hasMore } = reply;
    page = reply.page;
    hasLaterPages = isNext;
    const somethingToRepeat = items.length > 0 && (cycle === 0 || reply.items.length > 0);
    if (options.endless && !hasMore && somethingToRepeat && cycle < MAX_CYCLES) {
      cycle++;
      page = 0;
      hasMore = true;
    }
    if (!isNext) options.onFirst?.(reply);

    const grew = items.length > before.length;
    dryPages = grew || !isNext ? 0 : dryPages + 1;
    const stuck = hasMore && dryPages > MAX_DRY_PAGES;
    store.setState({ items, hasMore, anchor: reply.anchor, stuck, error: '' });
    return hasMore && dryPages > 0 && dryPages <= MAX_DRY_PAGES;
  }

  function setItems(change: (items: Item[]) => Item[]): void {
    const before = store.getState().items;
    const items = change(before);
    // Removed items are gone from the server's pages, too, so the following ones have moved to an earlier
    // page.
    if (items.length < before.length) page = Math.floor((page * items.length) / before.length);
    store.setState({ items });
  }

  return {
    store,
    setOptions(next) {
      options = next;
    },
    stop() {
      runs.stop();
      busy = false;
    },
  };
}

const SETTLED = { loading: false, refreshing: false, pulled: false, loadingMore: false };
const IDLE = { ...SETTLED, error: '', hasMore: false, stuck: false, anchor: undefined };
