import type { ListingRecord } from '@/core/wire/listing';
import { cycleKey } from '@/kit/data/cycles';

import { HOME_PROMO_ORDER, type HomePromo } from './promo';

/** The feed starts again after its end: `_cycle` numbers these repeats. */
export type FeedItem = ListingRecord & { _cycle?: number };

/** A row of the home feed: listings side by side, or a block between them. */
export type HomeFeedRow =
  | { key: string; kind: 'ads'; cards: FeedItem[] }
  | { key: string; kind: 'promo'; promo: HomePromo }
  | { key: string; kind: 'sections' | 'services' };

export interface FeedLayout {
  columns: number;
  /** The number of listings before the services; null while it isn't known. */
  servicesSlot: number | null;
  /** The promotion shown with the sections. Each repeat of the feed begins with the next one. */
  promo: HomePromo | null;
  loading: boolean;
}

/** The number of listings before the sections. */
const SECTIONS_SLOT = 12;

export function feedRows(items: readonly FeedItem[], layout: FeedLayout): HomeFeedRow[] {
  const { columns, servicesSlot, promo, loading } = layout;
  /** The index of the row that contains listing number `count`. */
  const rowOf = (count: number) => Math.ceil(count / columns) - 1;

  const [firstPass = [], ...repeats] = passesOf(items);
  const lines = linesOf(firstPass, columns);
  const lastLine = lines.length - 1;
  const sectionsRow = Math.min(rowOf(SECTIONS_SLOT), lastLine);
  const wantedRow = servicesSlot === null ? Infinity : rowOf(servicesSlot);
  // In a short feed the services come last, once no more listings can follow.
  const isComplete = servicesSlot !== null && !loading;
  const servicesRow = isComplete ? Math.min(wantedRow, lastLine) : wantedRow;

  const rows: HomeFeedRow[] = [];
  function addBlocksAfter(index: number): void {
    if (index === sectionsRow) rows.push({ key: 'sections', kind: 'sections' });
    if (index === servicesRow) rows.push({ key: 'services', kind: 'services' });
  }
  // A feed without listings has only these blocks.
  addBlocksAfter(-1);
  lines.forEach((line, index) => {
    rows.push(line);
    addBlocksAfter(index);
  });

  const firstPromo = promo ? HOME_PROMO_ORDER.indexOf(promo) : 0;
  for (const pass of repeats) {
    const cycle = pass[0]?._cycle ?? 0;
    const nextPromo = HOME_PROMO_ORDER[(firstPromo + cycle) % HOME_PROMO_ORDER.length] ?? 'sell';
    rows.push({ key: `promo~${cycle}`, kind: 'promo', promo: nextPromo });
    linesOf(pass, columns).forEach((line, index) => {
      rows.push(line);
      if (index === wantedRow) rows.push({ key: `services~${cycle}`, kind: 'services' });
    });
  }
  return rows;
}

/** True if a row shows the first item of another one, from the same feed with another number of columns. */
export const showsFirstOf = (row: HomeFeedRow, otherRow: HomeFeedRow): boolean =>
  row.kind === 'ads' && otherRow.kind === 'ads'
    ? row.cards.includes(otherRow.cards[0]!)
    : row.key === otherRow.key;

/** The listings of the feed itself, then those of each repeat. */
function passesOf(items: readonly FeedItem[]): FeedItem[][] {
  const passes: FeedItem[][] = [[]];
  let cycle = 0;
  for (const item of items) {
    if ((item._cycle ?? 0) !== cycle) {
      cycle = item._cycle ?? 0;
      passes.push([]);
    }
    passes.at(-1)?.push(item);
  }
  return passes;
}

function linesOf(items: readonly FeedItem[], columns: number): HomeFeedRow[] {
  const lines: HomeFeedRow[] = [];
  for (let index = 0; index < items.length; index += columns) {
    const cards = items.slice(index, index + columns);
    lines.push({ key: `ads:${cycleKey(items[index]!)}`, kind: 'ads', cards });
  }
  return lines;
}
