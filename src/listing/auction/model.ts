import type { AuctionState } from '@/core/wire/auction';
import { timeOf } from '@/lib/dates';
import { countedAfter } from '@/locale/counted';
import { say } from '@/locale/say';

export const isOpen = ({ status, ends_at }: AuctionState, now: number): boolean =>
  status === 'live' && (timeOf(ends_at) ?? 0) > now;

/** The auction's state in a few words, such as the time that is left. */
export function statusText(auction: AuctionState, now: number): string {
  if (!isOpen(auction, now)) return auction.status === 'won' ? 'انتهى بفائز' : 'انتهى';
  const left = (timeOf(auction.ends_at) ?? 0) - now;
  const minutes = Math.floor(left / 60_000);
  const days = Math.floor(minutes / 1440);
  const hours = Math.floor((minutes % 1440) / 60);
  const seconds = Math.floor((left % 60_000) / 1000);
  if (days > 0) return endsAfter(countedAfter(days, 'يوم'), hours && countedAfter(hours, 'ساعة'));
  const rest = minutes % 60 && countedAfter(minutes % 60, 'دقيقة');
  if (hours > 0) return endsAfter(countedAfter(hours, 'ساعة'), rest);
  return endsAfter(rest, countedAfter(seconds, 'ثانية'));
}

const endsAfter = (...times: (string | 0)[]) =>
  `ينتهي بعد ${times.filter(Boolean).join(say(' و', ' '))}`;
