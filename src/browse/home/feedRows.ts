import type { ListingRecord } from '@/core/wire/listing';
import { cycleKey } from '@/kit/data/cycles';

import { HOME_PROMO_ORDER, type HomePromo } from './promo';

/** `_cycle` numbers the copies of a feed that begins again. */
export type FeedItem = ListingRecord & { _cycle?: number };

/** A row of the home feed: listings side by side, or a block between them. */
export type HomeFeedRow =
  | { key: string; kind: 'ads'; cards: FeedItem[] }
  | { key: string; kind: 'promo'; promo: HomePromo }
  | { key: string; kind: 'sections' | 'services' };

export interface FeedLayout {
  columns: number;
  /** After how many listings the services stand; null while that isn't known. */
  slot: number | null;
  /** The promotion that the sections show; each repeat of the feed opens with a later one. */
  promo: HomePromo | null;
  loading: boolean;
}

/** The sections stand after so many listings. */
const SECTIONS_SLOT = 12;

export function feedRows(items: readonly FeedItem[], layout: FeedLayout): HomeFeedRow[] {
  const { columns, slot, promo, loading } = layout;
  /** The row that brings the listings up to a number. */
  const rowOf = (count: number) => Math.ceil(count / columns) - 1;

  const [fresh = [], ...repeats] = passesOf(items);
  const lines = linesOf(fresh, columns);
  const last = lines.length - 1;
  const sectionsAt = Math.min(rowOf(SECTIONS_SLOT), last);
  const wanted = slot === null ? Infinity : rowOf(slot);
  // A short feed has them at its end, once that is sure to be the end.
  const servicesAt = slot !== null && !loading ? Math.min(wanted, last) : wanted;
  const blocksAfter = (at: number): HomeFeedRow[] => [
    ...(at === sectionsAt ? [{ key: 'sections', kind: 'sections' } as const] : []),
    ...(at === servicesAt ? [{ key: 'services', kind: 'services' } as const] : []),
  ];
  const rows = [...blocksAfter(-1), ...lines.flatMap((line, at) => [line, ...blocksAfter(at)])];

  const first = promo ? HOME_PROMO_ORDER.indexOf(promo) : 0;
  for (const pass of repeats) {
    const cycle = pass[0]?._cycle ?? 0;
    const next = HOME_PROMO_ORDER[(first + cycle) % HOME_PROMO_ORDER.length] ?? 'sell';
    rows.push({ key: `promo~${cycle}`, kind: 'promo', promo: next });
    linesOf(pass, columns).forEach((line, at) => {
      rows.push(line);
      if (at === wanted) rows.push({ key: `services~${cycle}`, kind: 'services' });
    });
  }
  return rows;
}

/** Whether a row shows what stood first in another, of a wider or narrower feed. */
export const showsFirstOf = (row: HomeFeedRow, other: HomeFeedRow): boolean =>
  row.kind === 'ads' && other.kind === 'ads'
    ? row.cards.includes(other.cards[0]!)
    : row.key === other.key;

/** The listings of the first time round, then those of each repeat. */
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
  for (let at = 0; at < items.length; at += columns) {
    const cards = items.slice(at, at + columns);
    lines.push({ key: `ads:${cycleKey(items[at]!)}`, kind: 'ads', cards });
  }
  return lines;
}
