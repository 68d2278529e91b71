import { createStore, type StoreApi } from 'zustand/vanilla';

import { askUntilItComes } from '@/core/connection';
import { keepSame } from '@/lib/keepSame';
import { latest } from '@/lib/latest';

import { appendCycle, MAX_CYCLES, type Identified } from './cycles';
import { message } from './errors';

export interface PagedResult<Item> {
  items: Item[];
  page: number;
  hasMore: boolean;
  /** Handed back with the request for the next page. */
  anchor?: unknown;
}

export interface PagedOptions<Item, Page extends PagedResult<Item>> {
  /** `cycle` is given in repeat cycles only. */
  load: (page: number, anchor: unknown, cycle?: number) => Promise<Page>;
  /** Names what is listed. */
  subject?: string;
  /** After the last page the list begins again, as a repeat cycle. */
  endless?: boolean;
  /** What shows from the beginning: the first load is then a refresh. */
  shown?: readonly Item[];
  /** Hears the first page of each load before its items show. */
  onFirst?: (page: Page) => void;
}

/** A list and what can be done with it: the same object while nothing has changed. */
export interface Paged<Item> {
  items: Item[];
  /** The first page loads, and nothing shows. */
  loading: boolean;
  /** The first page loads again while the old list stays. */
  refreshing: boolean;
  /** Somebody pulled the list down, and waits. */
  pulled: boolean;
  /** A further page loads. */
  more: boolean;
  error: string;
  hasMore: boolean;
  /**
   * Several pages in a row brought nothing new: the next one is loaded only when the user asks for it.
   */
  stuck: boolean;
  anchor: unknown;

  /** Begins again from an empty list. */
  reload(): Promise<void>;
  /** Begins again, and keeps what shows until the first page is there. */
  refresh(how?: { pulled: boolean }): Promise<void>;
  next(): Promise<void>;
  /** Repeats the load that failed. */
  retry(): Promise<void>;
  /** Changes what shows, after a press on a row was answered. */
  setItems(change: (now: Item[]) => Item[]): void;
}

export interface Paging<Item, Page extends PagedResult<Item>> {
  store: StoreApi<Paged<Item>>;
  /** Options for the loads from now on. */
  use(options: PagedOptions<Item, Page>): void;
  /** Drops the loads under way. */
  stop(): void;
}

type Load = 'reload' | 'refresh' | 'next';

/** So many pages without anything new are followed by the next one at once. */
const MAX_DRY_PAGES = 3;

export function createPaging<Item extends Identified, Page extends PagedResult<Item>>(
  first: PagedOptions<Item, Page>,
): Paging<Item, Page> {
  const store = createStore<Paged<Item>>(() => ({
    ...IDLE,
    items: appendCycle([], first.shown ?? []),
    loading: !first.shown,
    reload: () => start('reload'),
    refresh: (how) => start('refresh', how),
    next: () => start('next'),
    retry: () => start(failed ?? 'refresh'),
    setItems,
  }));
  const runs = latest();

  let options = first;
  /** What the items belong to. */
  let listed = first.subject;
  let busy = false;
  let failed: Load | undefined;
  let page = 0;
  let cycle = 0;
  let dry = 0;
  /** Somebody has come past the first page. */
  let readOn = false;

  async function start(wanted: Load, { pulled = false, quiet = false } = {}): Promise<void> {
    const isNext = wanted === 'next';
    // After a failed reload there is no page to go on from.
    if (isNext && (busy || !store.getState().hasMore || (failed && failed !== 'next'))) return;
    const kind = wanted === 'refresh' && !store.getState().items.length ? 'reload' : wanted;
    if (!isNext) page = cycle = dry = 0;
    const { subject } = options;
    const run = runs.next();
    if (!quiet) {
      busy = true;
      failed = undefined;
      store.setState({
        error: '',
        loading: kind === 'reload',
        refreshing: kind === 'refresh',
        pulled,
        more: isNext,
        stuck: false,
        ...(kind === 'reload' && { items: [], hasMore: false }),
        ...(!isNext && { anchor: undefined }),
      });
    }

    let goOn = false;
    try {
      const { anchor } = store.getState();
      const load = () => options.load(page + 1, anchor, cycle || undefined);
      // A refresh that would take somebody's place away isn't repeated by itself.
      const holds = kind === 'refresh' && subject === listed && (readOn || options.endless);
      const again = holds ? undefined : () => start(kind, { quiet: true });
      const reply = await askUntilItComes(run, load, again);
      if (!run.current) return;
      failed = undefined;
      goOn = take(reply, isNext);
      listed = subject;
    } catch (failure) {
      if (!run.current) return;
      failed = kind;
      store.setState({
        error: message(failure, 'تعذر تحميل النتائج.'),
        // What belongs to another subject never passes for this one's.
        ...(subject !== listed && { items: [] }),
      });
    }
    busy = false;
    if (goOn) return start('next');
    store.setState(SETTLED);
  }

  /** Puts a page in place; tells whether the next one should follow at once. */
  function take(reply: Page, isNext: boolean): boolean {
    const shown = store.getState().items;
    const before = isNext ? shown : [];
    // Of a list that loads again, only what has changed is drawn anew.
    const items = keepSame(shown, appendCycle(before, reply.items, cycle));
    let { hasMore } = reply;
    page = reply.page;
    readOn = isNext;
    const somethingToRepeat = items.length > 0 && (cycle === 0 || reply.items.length > 0);
    if (options.endless && !hasMore && somethingToRepeat && cycle < MAX_CYCLES) {
      cycle++;
      page = 0;
      hasMore = true;
    }
    if (!isNext) options.onFirst?.(reply);

    const grew = items.length > before.length;
    dry = grew || !isNext ? 0 : dry + 1;
    const stuck = hasMore && dry > MAX_DRY_PAGES;
    store.setState({ items, hasMore, anchor: reply.anchor, stuck, error: '' });
    return hasMore && dry > 0 && dry <= MAX_DRY_PAGES;
  }

  function setItems(change: (now: Item[]) => Item[]): void {
    const before = store.getState().items;
    const items = change(before);
    // What was taken out here no longer fills the server's pages either: the next one has moved up.
    if (items.length < before.length) page = Math.floor((page * items.length) / before.length);
    store.setState({ items });
  }

  return {
    store,
    use(next) {
      options = next;
    },
    stop() {
      runs.stop();
      busy = false;
    },
  };
}

const SETTLED = { loading: false, refreshing: false, pulled: false, more: false };
const IDLE = { ...SETTLED, error: '', hasMore: false, stuck: false, anchor: undefined };
