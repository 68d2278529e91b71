import type { AuctionState } from '@/core/wire/auction';
import { timeOf } from '@/lib/dates';

/** Bidding runs: the server says so, and its end lies ahead. */
export const isOpen = ({ status, ends_at }: AuctionState, now: number): boolean =>
  status === 'live' && (timeOf(ends_at) ?? 0) > now;

/** How the auction stands, in a few words. */
export function statusText(auction: AuctionState, now: number): string {
  if (!isOpen(auction, now)) return auction.status === 'won' ? 'انتهى بفائز' : 'انتهى';
  const left = (timeOf(auction.ends_at) ?? 0) - now;
  const minutes = Math.floor(left / 60_000);
  const days = Math.floor(minutes / 1440);
  const hours = Math.floor((minutes % 1440) / 60);
  if (days > 0) return `ينتهي بعد ${days} يوم ${hours} ساعة`;
  if (hours > 0) return `ينتهي بعد ${hours} ساعة ${minutes % 60} دقيقة`;
  return `ينتهي بعد ${minutes} دقيقة ${Math.floor((left % 60_000) / 1000)} ثانية`;
}
