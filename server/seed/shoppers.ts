import type { State } from '../state';
import { PEOPLE, type PersonKey } from './people';

/** What shoppers did before the marketplace opened; the oldest first. */
const MOVEMENTS: Partial<Record<PersonKey, [note: string, delta: number][]>> = {
  buyer: [
    ['مكافأة دعوة صديق', 200],
    ['نقاط طلب مكتمل', 134],
    ['خصم على طلب', -150],
    ['الحضور اليومي', 5],
    ['عجلة الحظ', 10],
  ],
  seller: [['نقاط طلب مكتمل', 48]],
};

export function rememberShoppers({ points }: State): void {
  const people = Object.keys(PEOPLE);
  for (const [key, movements] of Object.entries(MOVEMENTS)) {
    for (const [note, delta] of movements) points.move(people.indexOf(key) + 1, note, delta);
  }
}

/** What they have at home. */
export const HOMES = {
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
