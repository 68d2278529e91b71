/*
 * Gives a few members a history as shoppers: loyalty points, saved listings and an open group
 * purchase. `seedShoppers` writes these into the state and finds listings by title, so the
 * listings must be published before it runs. The traded-in devices, rooms and saved devices are
 * only exported as data.
 */
import { HOUR } from '@/lib/durations';

import { iso } from '../http';
import type { State } from '../state';
import { listingByTitle } from './listingByTitle';
import { idOfPerson, type PersonKey } from './people';

/** Loyalty points earned and spent so far, the oldest first. */
const POINT_MOVEMENTS: Partial<Record<PersonKey, [note: string, delta: number][]>> = {
  buyer: [
    ['مكافأة دعوة صديق', 200],
    ['نقاط طلب مكتمل', 134],
    ['خصم على طلب', -150],
    ['الحضور اليومي', 5],
    ['عجلة الحظ', 10],
  ],
  seller: [['نقاط طلب مكتمل', 48]],
};

/** Saved listings by the beginning of their titles, the oldest first. */
const SAVED_LISTINGS: Partial<Record<PersonKey, string[]>> = {
  buyer: ['غسالة زانوسي 8 كيلو', 'كنبة ركنة مودرن', 'تويوتا كورولا 2021'],
};

/**
 * Running it twice on one state would add the points and the group again, while the favourites
 * would just be replaced.
 */
export function seedShoppers(state: State): void {
  const { points, studio, now } = state;
  for (const [key, movements] of Object.entries(POINT_MOVEMENTS)) {
    // Added in the listed order, so the balance never falls below zero: the buyer goes through
    // 200, 334, 184 and 189 to 199.
    for (const [note, delta] of movements) points.add(idOfPerson(key as PersonKey), note, delta);
  }
  for (const [key, titleStarts] of Object.entries(SAVED_LISTINGS)) {
    // The set keeps the order of the titles, so the oldest saved listing stays first.
    state.favourites.set(
      idOfPerson(key as PersonKey),
      new Set(titleStarts.map((title) => listingByTitle(state, title).id)),
    );
  }
  // A group purchase that needs one more member.
  studio.groups.push({
    id: crypto.randomUUID(),
    offer: 'wh-1000xm5-1',
    members: [idOfPerson('buyer'), idOfPerson('noha')],
    needed: 3,
    at: iso(now() - 5 * HOUR),
    expires: iso(now() + 43 * HOUR),
  });
}

/**
 * A device and its owner's answers about its condition, without a price.
 */
interface SeededTradeIn {
  owner: PersonKey;
  device: { brand: string; model: string; answers: { screen: string; function: string } };
}

/** Devices that their owners traded in. */
export const TRADED_DEVICES: SeededTradeIn[] = [
  {
    owner: 'buyer',
    device: {
      brand: 'Samsung',
      model: 'Galaxy A54',
      answers: { screen: 'scratched', function: 'works' },
    },
  },
  ...(['yasmin', 'hossam'] as const).map((owner) => ({
    owner,
    device: {
      brand: 'Apple',
      model: 'iPhone 13',
      answers: { screen: 'perfect', function: 'works' },
    },
  })),
];

/** The rooms and devices that members saved. */
export const ROOMS_AND_DEVICES = {
  buyer: {
    rooms: [
      {
        name: 'غرفة المعيشة',
        width: 420,
        length: 360,
        height: 280,
        door_width: 90,
        door_height: 210,
      },
      {
        name: 'مكان الثلاجة',
        width: 75,
        length: 70,
        height: 195,
        door_width: 80,
        door_height: 200,
      },
    ],
    devices: [{ brand: 'Apple', model: 'iPhone 13', label: '' }],
  },
} as const;
