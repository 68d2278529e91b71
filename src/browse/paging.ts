import { createStore, type StoreApi } from 'zustand/vanilla';

import { latest } from '@/lib/latest';

import { appendCycle, MAX_CYCLES, type Identified } from './feed';

export interface PagedResult<Item> {
  items: Item[];
  page: number;
  hasMore: boolean;
  /** Handed back with the request for the next page. */
  anchor?: unknown;
}

export interface PagedOptions<Item, Page extends PagedResult<Item>> {
  /** `cycle` is given in repeat cycles only. Its failure's message is shown. */
  load: (page: number, anchor: unknown, cycle?: number) => Promise<Page>;
  /** After the last page the list begins again, as a repeat cycle. */
  endless?: boolean;
  /** What shows from the beginning: the first load is then a refresh. */
  shown?: readonly Item[];
  /** Hears the first page of each load before its items show. */
  onFirst?: (page: Page) => void;
}

export interface PagedState<Item> {
  items: Item[];
  /** The first page loads, and nothing shows. */
  loading: boolean;
  /** The first page loads again while the old list stays. */
  refreshing: boolean;
  /** A further page loads. */
  more: boolean;
  error: string;
  hasMore: boolean;
  anchor: unknown;
}

export interface PagedList<Item, Page extends PagedResult<Item>> {
  store: StoreApi<PagedState<Item>>;
  /** What the following loads go by. */
  use(options: PagedOptions<Item, Page>): void;
  /** Begins again from an empty list. */
  reload(): Promise<void>;
  /** Begins again, and keeps what shows until the first page is there. */
  refresh(): Promise<void>;
  next(): Promise<void>;
  /** Repeats the load that failed. */
  retry(): Promise<void>;
  /** Drops the loads under way. */
  stop(): void;
  setItems(items: Item[]): void;
}

type Load = 'reload' | 'refresh' | 'next';

/** After a page without anything new, so many more are fetched unasked. */
const MAX_DRY_PAGES = 3;

export function pagedList<Item extends Identified, Page extends PagedResult<Item>>(
  first: PagedOptions<Item, Page>,
): PagedList<Item, Page> {
  const store = createStore<PagedState<Item>>(() => ({
    ...IDLE,
    items: appendCycle([], first.shown ?? []),
    loading: !first.shown,
  }));
  const runs = latest();

  let options = first;
  let run = runs.next();
  let busy = false;
  let failed: Load | undefined;
  let page = 0;
  let cycle = 0;
  let dry = 0;

  async function start(wanted: Load): Promise<void> {
    const isNext = wanted === 'next';
    // After a failed reload there is no page to go on from.
    if (isNext && (busy || !store.getState().hasMore || (failed && failed !== 'next'))) return;
    const kind = wanted === 'refresh' && !store.getState().items.length ? 'reload' : wanted;
    if (!isNext) {
      run = runs.next();
      page = cycle = dry = 0;
    }
    const mine = run;
    busy = true;
    failed = undefined;
    store.setState({
      error: '',
      loading: kind === 'reload',
      refreshing: kind === 'refresh',
      more: isNext,
      ...(kind === 'reload' && { items: [], hasMore: false }),
      ...(!isNext && { anchor: undefined }),
    });

    let goOn = false;
    try {
      const reply = await options.load(page + 1, store.getState().anchor, cycle || undefined);
      if (!mine.current) return;
      goOn = take(reply, isNext);
    } catch (failure) {
      if (!mine.current) return;
      failed = kind;
      store.setState({ error: textOf(failure) });
    }
    busy = false;
    store.setState({ loading: false, refreshing: false, more: false });
    if (goOn) await start('next');
  }

  /** Puts a page in place; tells whether the next one should follow at once. */
  function take(reply: Page, isNext: boolean): boolean {
    const before = isNext ? store.getState().items : [];
    const items = appendCycle(before, reply.items, cycle);
    let { hasMore } = reply;
    page = reply.page;
    const somethingToRepeat = items.length > 0 && (cycle === 0 || reply.items.length > 0);
    if (options.endless && !hasMore && somethingToRepeat && cycle < MAX_CYCLES) {
      cycle++;
      page = 0;
      hasMore = true;
    }
    if (!isNext) options.onFirst?.(reply);
    store.setState({ items, hasMore, anchor: reply.anchor });

    const grew = items.length > before.length;
    dry = grew || !isNext ? 0 : dry + 1;
    return hasMore && dry > 0 && dry <= MAX_DRY_PAGES;
  }

  return {
    store,
    use(next) {
      options = next;
    },
    reload: () => start('reload'),
    refresh: () => start('refresh'),
    next: () => start('next'),
    retry: () => start(failed ?? 'refresh'),
    stop() {
      run = runs.next();
      busy = false;
    },
    setItems: (items) => store.setState({ items }),
  };
}

const IDLE = { refreshing: false, more: false, error: '', hasMore: false, anchor: undefined };

/** A type error is a malformed reply: its English words are for nobody. */
function textOf(failure: unknown): string {
  const isOurs = failure instanceof Error && !(failure instanceof TypeError);
  return (isOurs && failure.message) || 'تعذر تحميل النتائج.';
}
