import { timeOf } from '@/lib/dates';
import { say } from '@/locale/say';

interface TimeLeft {
  /** Whether the deal hasn't begun yet. `clock` then counts down to its start. */
  isUpcoming: boolean;
  /** "3 يوم 04:05:06" */
  clock: string;
  /** The whole sentence. */
  text: string;
}

/** How long a deal still lasts, or how long until it begins. Times are ISO strings. */
export function timeLeft(now: number, ends: string, starts?: string): TimeLeft {
  const start = timeOf(starts) ?? 0;
  if (start > now) {
    const clock = clockOf(start - now);
    return { isUpcoming: true, clock, text: say(`يبدأ خلال ${clock}`, `Starts in ${clock}`) };
  }
  const end = timeOf(ends) ?? 0;
  if (end <= now)
    return { isUpcoming: false, clock: clockOf(0), text: say('انتهى العرض', 'Ended') };
  const clock = clockOf(end - now);
  return { isUpcoming: false, clock, text: say(`ينتهي خلال ${clock}`, `Ends in ${clock}`) };
}

function clockOf(msLeft: number): string {
  const seconds = Math.floor(msLeft / 1000);
  const days = Math.floor(seconds / 86_400);
  const clock = [Math.floor(seconds / 3600) % 24, Math.floor(seconds / 60) % 60, seconds % 60]
    .map((part) => String(part).padStart(2, '0'))
    .join(':');
  return days ? say(`${days} يوم ${clock}`, `${days}d ${clock}`) : clock;
}
