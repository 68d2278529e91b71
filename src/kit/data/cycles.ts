// An endless list shows its entries again, one repeat cycle after the other. The copies carry
// their cycle, so that a list can hold the same one several times.

export interface Identified {
  id: number | string;
  _cycle?: number;
}

/** The highest repeat cycle. */
export const MAX_CYCLES = 200;

/** An entry doesn't come back within so many entries. */
export const RECENT_WINDOW = 20;

/** The key of an entry in every list that draws it. */
export const cycleKey = ({ id, _cycle }: Identified) => (_cycle ? `${id}~${_cycle}` : String(id));

/** The list with a page added: new ones in the first pass, numbered copies in a repeat cycle. */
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
