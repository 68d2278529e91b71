import { flag, itemsOf, list, maybe, number, or, record, text, type Read } from '@/lib/read';

import { readId } from './id';

/** A shopper's data in the catalogue shop. Amounts are piastres, sizes are centimetres. */
export type ShopperProfile = Read<typeof readShopper>;
export const readShopper = record({
  points: record({
    balance: number,
    /** Newest first. */
    ledger: list(record({ note: or(text, ''), delta: number })),
  }),
  engage: record({
    /** The number of successive days with a check-in. */
    streak: number,
    checkinPoints: number,
    /** The extra points for every seven successive days. */
    streakBonus: number,
    nextBonusIn: number,
    checkedIn: or(flag, false),
    /** The prizes of the wheel. 0 is no prize; the chance is in percent. */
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
    /** The state of the referral that brought this shopper. */
    referredBy: maybe(record({ status: text, reason: or(text, '') })),
  }),
  /** Group purchases: the members get a lower price once there are enough of them. */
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

/** Today's points, and the number of successive days. */
export const readCheckin = record({ points: number, streak: number });
export const readSpin = record({ prize: or(number, 0) });
export const readJoinedGroup = record({
  unlocked: or(flag, false),
  joined: or(number, 0),
  needed: or(number, 0),
});
export const readStartedGroup = record({ id: text });

/** Products that fit a device. */
export const readAccessories = itemsOf(record({ id: text, title: text }));
