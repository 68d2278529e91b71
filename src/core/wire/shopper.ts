import { flag, itemsOf, list, maybe, number, or, record, text, type Read } from '@/lib/read';

import { readId } from './id';

/** What the catalogue shop keeps for a shopper. Amounts are piastres, points whole, sizes in cm. */
export type ShopperProfile = Read<typeof readShopper>;
export const readShopper = record({
  points: record({
    balance: number,
    /** The newest first. */
    ledger: list(record({ note: or(text, ''), delta: number })),
  }),
  engage: record({
    /** Days in a row. */
    streak: number,
    checkinPoints: number,
    /** On top, for every seven days in a row. */
    streakBonus: number,
    nextBonusIn: number,
    checkedIn: or(flag, false),
    /** A prize of 0 is none; the chance is in percent. */
    wheel: list(record({ prize: number, chance: number })),
    spun: or(flag, false),
    lastPrize: or(number, 0),
  }),
  referral: record({
    code: text,
    rules: record({
      referrerPoints: number,
      refereePoints: number,
      dailyCap: number,
      totalCap: number,
    }),
    pending: or(number, 0),
    rewarded: or(number, 0),
    rejected: or(number, 0),
    /** How it stands with whoever brought the shopper here. */
    referredBy: maybe(record({ status: text, reason: or(text, '') })),
  }),
  /** Who buys together pays the price of the group. */
  groups: list(
    record({
      id: text,
      owner: or(flag, false),
      unlocked: or(flag, false),
      used: or(flag, false),
      expires: text,
      joined: number,
      needed: number,
    }),
  ),
  samples: list(
    record({ id: readId, title: text, color: or(text, ''), status: text, fee: or(number, 0) }),
  ),
  tradeins: list(
    record({
      id: readId,
      brand: text,
      model: text,
      amount: number,
      status: text,
      note: or(text, ''),
    }),
  ),
  rooms: list(
    record({
      id: readId,
      name: text,
      width: number,
      length: number,
      height: number,
      door_width: number,
      door_height: number,
    }),
  ),
  devices: list(record({ id: readId, brand: text, model: text, label: or(text, '') })),
});

/** Today's points, and the days in a row. */
export const readCheckin = record({ points: number, streak: number });
export const readSpin = record({ prize: or(number, 0) });
export const readJoinedGroup = record({
  unlocked: or(flag, false),
  joined: or(number, 0),
  needed: or(number, 0),
});
export const readStartedGroup = record({ id: text });

/** Goods of the catalogue that go with a device. */
export const readAccessories = itemsOf(record({ id: text, title: text }));
