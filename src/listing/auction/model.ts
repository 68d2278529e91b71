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
  const days = Math.floor(left / 86_400_000);
  const hours = Math.floor((left % 86_400_000) / 3_600_000);
  const minutes = Math.floor((left % 3_600_000) / 60_000);
  const seconds = Math.floor((left % 60_000) / 1000);

  const daysText = days > 0 ? countedAfter(days, 'يوم') : '';
  const hoursText = hours > 0 ? countedAfter(hours, 'ساعة') : '';
  const minutesText = minutes > 0 ? countedAfter(minutes, 'دقيقة') : '';
  if (daysText) return endsAfter(daysText, hoursText);
  if (hoursText) return endsAfter(hoursText, minutesText);
  return endsAfter(minutesText, countedAfter(seconds, 'ثانية'));
}

const endsAfter = (...times: string[]) => `ينتهي بعد ${times.filter(Boolean).join(say(' و', ' '))}`;
