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

interface Visits {
  checkinDay: string;
  streak: number;
  checkinPoints: number;
  spinDay: string;
  prize: number;
}

/** Daily rewards for checking in and spinning the wheel. A repeated request earns nothing more. */
export function dailyRewards(state: State) {
  const visits = new Map<number, Visits>();
  const of = ({ id }: Account) =>
    getOrCreate(visits, id, () => ({
      checkinDay: '',
      streak: 0,
      checkinPoints: 0,
      spinDay: '',
      prize: 0,
    }));
  /** The number of days in a row; 0 if the shopper checked in neither today nor yesterday. */
  const streakOf = ({ checkinDay, streak }: Visits) => {
    const today = cairoDay(state.now());
    const yesterday = cairoDay(state.now() - DAY);
    return checkinDay === today || checkinDay === yesterday ? streak : 0;
  };

  const actions = {
    checkin(me) {
      const mine = of(me);
      const today = cairoDay(state.now());
      if (mine.checkinDay !== today) {
        mine.streak = streakOf(mine) + 1;
        mine.checkinDay = today;
        const bonus = mine.streak % STREAK_DAYS === 0 ? STREAK_BONUS : 0;
        mine.checkinPoints = CHECKIN_POINTS + bonus;
        state.points.add(me.id, 'الحضور اليومي', mine.checkinPoints);
      }
      return { points: mine.checkinPoints, streak: mine.streak };
    },
    spin(me) {
      const mine = of(me);
      const today = cairoDay(state.now());
      if (mine.spinDay !== today) {
        mine.spinDay = today;
        mine.prize = turnWheel();
        if (mine.prize) state.points.add(me.id, 'عجلة الحظ', mine.prize);
      }
      return { prize: mine.prize };
    },
  } satisfies ShopActions;

  return {
    actions,
    engagementOf(me: Account): ShopperProfile['engage'] {
      const mine = of(me);
      const today = cairoDay(state.now());
      const streak = streakOf(mine);
      const spun = mine.spinDay === today;
      return {
        streak,
        checkinPoints: CHECKIN_POINTS,
        streakBonus: STREAK_BONUS,
        nextBonusIn: STREAK_DAYS - (streak % STREAK_DAYS),
        checkedIn: mine.checkinDay === today,
        wheel: WHEEL,
        spun,
        lastPrize: spun ? mine.prize : 0,
      };
    },
  };
}

function turnWheel(): number {
  let left = Math.random() * 100;
  for (const { prize, chance } of WHEEL) {
    left -= chance;
    if (left < 0) return prize;
  }
  return 0;
}
