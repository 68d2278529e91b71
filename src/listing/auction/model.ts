/*
 * Decides whether an auction takes bids and puts its state into words. Both functions get the time
 * from the caller, so the panel's label and its bid form judge by the same moment.
 */
import type { AuctionState } from '@/core/wire/auction';
import { timeOf } from '@/lib/dates';
import { countedAfterPreposition } from '@/locale/counted';
import { say } from '@/locale/say';

/**
 * The status alone is not enough, as it can be out of date between reloads. An end time that can't
 * be read counts as 0, which makes the auction closed.
 */
export const isOpen = ({ status, ends_at }: AuctionState, now: number): boolean =>
  status === 'live' && (timeOf(ends_at) ?? 0) > now;

/** The auction's state in a few words, such as the time that is left. */
export function statusText(auction: AuctionState, now: number): string {
  if (!isOpen(auction, now)) return auction.status === 'won' ? 'انتهى بفائز' : 'انتهى';
  // Above zero here, since isOpen has passed. For example, 93,784,000 ms splits into 1 day, 2
  // hours, 3 minutes and 4 seconds.
  const timeLeft = (timeOf(auction.ends_at) ?? 0) - now;
  const days = Math.floor(timeLeft / 86_400_000);
  const hours = Math.floor((timeLeft % 86_400_000) / 3_600_000);
  const minutes = Math.floor((timeLeft % 3_600_000) / 60_000);
  const seconds = Math.floor((timeLeft % 60_000) / 1000);

  const daysText = days > 0 ? countedAfterPreposition(days, 'يوم') : '';
  const hoursText = hours > 0 ? countedAfterPreposition(hours, 'ساعة') : '';
  const minutesText = minutes > 0 ? countedAfterPreposition(minutes, 'دقيقة') : '';
  // Shows the largest unit and the one below it, so the example above gives 1 day and 2 hours.
  // Seconds appear only in the last hour.
  if (daysText) return endsAfter(daysText, hoursText);
  if (hoursText) return endsAfter(hoursText, minutesText);
  return endsAfter(minutesText, countedAfterPreposition(seconds, 'ثانية'));
}

/**
 * Drops empty parts before joining, so exactly one day reads as a day with no dangling "and".
 */
const endsAfter = (...times: string[]) => `ينتهي بعد ${times.filter(Boolean).join(say(' و', ' '))}`;
