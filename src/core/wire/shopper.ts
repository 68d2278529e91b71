import { flag, itemsOf, list, maybe, number, or, record, text, type Read } from '@/lib/read';

import { readId } from './id';

/** A shopper's data in the catalogue shop. `fee` and `amount` are in piastres, room sizes in centimetres. */
export type ShopperProfile = Read<typeof readShopper>;
export const readShopper = record({
  points: record({
    balance: number,
    /** Newest first. */
    ledger: list(record({ note: or(text, ''), delta: number })),
  }),
  engage: record({
    /** The number of consecutive days with a check-in. */
    streak: number,
    checkinPoints: number,
    /** The extra points on every seventh consecutive day. */
    streakBonus: number,
    nextBonusIn: number,
    checkedIn: or(flag, false),
    /** The wheel of fortune: prizes in points (0 for no win), chances in percent. */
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
    /** The state of the referral through which this shopper joined. */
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

/** The points for today's check-in, and the number of consecutive days with one. */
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
