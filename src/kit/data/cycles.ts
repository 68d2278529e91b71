// An endless list repeats its items in cycles. `_cycle` makes the React keys of the copies unique.

export interface Identified {
  id: number | string;
  _cycle?: number;
}

export const MAX_CYCLES = 200;

/** Copies of the same item are at least this many items apart, if the list is long enough. */
export const RECENT_WINDOW = 20;

export const cycleKey = ({ id, _cycle }: Identified) => (_cycle ? `${id}~${_cycle}` : String(id));

/** Returns the list with a page added: only new items in cycle 0, copies of the items in later cycles. */
export const appendCycle = <Item extends Identified>(
  list: readonly Item[],
  page: readonly Item[],
  cycle = 0,
): Item[] => (cycle ? withCopies(list, page, cycle) : withNewItems(list, page));

function withNewItems<Item extends Identified>(
  list: readonly Item[],
  page: readonly Item[],
): Item[] {
  const merged = [...list];
  const ids = new Set(list.map(({ id }) => id));
  for (const item of page) {
    if (ids.has(item.id)) continue;
    ids.add(item.id);
    merged.push(item);
  }
  return merged;
}

function withCopies<Item extends Identified>(
  list: readonly Item[],
  page: readonly Item[],
  cycle: number,
): Item[] {
  const merged = [...list];
  const ids = new Set([...list, ...page].map(({ id }) => id));
  const recentCount = Math.min(RECENT_WINDOW, Math.floor(ids.size / 2));
  const keys = new Set(list.map(cycleKey));
  for (const item of page) {
    const copy = { ...item, _cycle: cycle };
    const isRecent = recentCount > 0 && merged.slice(-recentCount).some(({ id }) => id === item.id);
    if (keys.has(cycleKey(copy)) || isRecent) continue;
    keys.add(cycleKey(copy));
    merged.push(copy);
  }
  return merged;
}
