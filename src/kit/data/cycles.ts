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
export function appendCycle<Item extends Identified>(
  list: readonly Item[],
  page: readonly Item[],
  cycle = 0,
): Item[] {
  const merged = [...list];
  const ids = new Set(list.map(({ id }) => id));
  if (!cycle) {
    for (const item of page) {
      if (ids.has(item.id)) continue;
      ids.add(item.id);
      merged.push(item);
    }
    return merged;
  }
  for (const { id } of page) ids.add(id);
  const recent = Math.min(RECENT_WINDOW, Math.floor(ids.size / 2));
  const keys = new Set(list.map(cycleKey));
  for (const item of page) {
    const copy = { ...item, _cycle: cycle };
    const isRecent = recent > 0 && merged.slice(-recent).some(({ id }) => id === item.id);
    if (keys.has(cycleKey(copy)) || isRecent) continue;
    keys.add(cycleKey(copy));
    merged.push(copy);
  }
  return merged;
}
