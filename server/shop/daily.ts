/*
 * Gives points once a day for checking in and once for a spin of a wheel. One record for each
 * account stores the last day of each and what it earned, and a day is compared as the string
 * `cairoDay` gives. The two actions change the record and add points through `state.points`;
 * `engagementOf` turns the same record into what the app shows. The records live in this closure,
 * so a second call of `dailyRewards` starts with none.
 */
import type { ShopperProfile } from '@/core/wire/shopper';
import { DAY } from '@/lib/durations';

import { cairoDay } from '../http';
import { getOrCreate, type Account, type State } from '../state';
import type { ShopActions } from './commerce';

const CHECKIN_POINTS = 5;
const STREAK_DAYS = 7;
const STREAK_BONUS = 30;
/** Chances in percent; together they are 100. */
const WHEEL = [
  { prize: 0, chance: 30 },
  { prize: 5, chance: 35 },
  { prize: 10, chance: 20 },
  { prize: 25, chance: 12 },
  { prize: 100, chance: 3 },
];

/**
 * An empty day means that it hasn't happened yet. The points and the prize are kept so that a
 * repeated request can return the same answer.
 */
interface DailyRecord {
  checkinDay: string;
  streak: number;
  checkinPoints: number;
  spinDay: string;
  prize: number;
}

/** Daily rewards for checking in and spinning the wheel. A repeated request earns nothing more. */
export function dailyRewards(state: State) {
  const records = new Map<number, DailyRecord>();
  const recordOf = ({ id }: Account) =>
    getOrCreate(records, id, () => ({
      checkinDay: '',
      streak: 0,
      checkinPoints: 0,
      spinDay: '',
      prize: 0,
    }));
  /** The number of days in a row; 0 if the shopper checked in neither today nor yesterday. */
  const streakOf = ({ checkinDay, streak }: DailyRecord) => {
    // Yesterday still counts, because today's check-in may be yet to come.
    const today = cairoDay(state.now());
    const yesterday = cairoDay(state.now() - DAY);
    return checkinDay === today || checkinDay === yesterday ? streak : 0;
  };

  const actions = {
    checkin(me) {
      const record = recordOf(me);
      const today = cairoDay(state.now());
      if (record.checkinDay !== today) {
        // The streak has to be read before `checkinDay` changes, or a broken streak would look
        // unbroken. Someone at 6 since yesterday reaches 7, where 7 % 7 is 0, and gets 5 + 30 = 35
        // points.
        record.streak = streakOf(record) + 1;
        record.checkinDay = today;
        const bonus = record.streak % STREAK_DAYS === 0 ? STREAK_BONUS : 0;
        record.checkinPoints = CHECKIN_POINTS + bonus;
        state.points.add(me.id, 'الحضور اليومي', record.checkinPoints);
      }
      return { points: record.checkinPoints, streak: record.streak };
    },
    spin(me) {
      const record = recordOf(me);
      const today = cairoDay(state.now());
      // A prize of 0 uses up the day's spin too, since the day and not the prize is compared.
      if (record.spinDay !== today) {
        record.spinDay = today;
        record.prize = turnWheel();
        if (record.prize) state.points.add(me.id, 'عجلة الحظ', record.prize);
      }
      return { prize: record.prize };
    },
  } satisfies ShopActions;

  return {
    actions,
    // `nextBonusIn` is 7 at streak 0, 1 at streak 6 and 7 again right after a bonus.
    engagementOf(me: Account): ShopperProfile['engage'] {
      const record = recordOf(me);
      const today = cairoDay(state.now());
      const streak = streakOf(record);
      const spun = record.spinDay === today;
      return {
        streak,
        checkinPoints: CHECKIN_POINTS,
        streakBonus: STREAK_BONUS,
        nextBonusIn: STREAK_DAYS - (streak % STREAK_DAYS),
        checkedIn: record.checkinDay === today,
        wheel: WHEEL,
        spun,
        lastPrize: spun ? record.prize : 0,
      };
    },
  };
}

function turnWheel(): number {
  // Each entry takes its share off the drawn number until it drops below 0. A draw of 50 becomes
  // 20, then -15, and wins 5; a draw of 98 lasts until the final entry and wins 100.
  let left = Math.random() * 100;
  for (const { prize, chance } of WHEEL) {
    left -= chance;
    if (left < 0) return prize;
  }
  // Reached only if the chances add up to less than 100.
  return 0;
}
