/*
 * Keeps shoppers' saved rooms and devices in two in-memory maps by account id, filled from seed
 * data on each call of the exported function. A save action checks the request's fields and then
 * hands the finished item to a shared routine that either overwrites a match or appends a new one;
 * the delete actions share a removal routine in the same way. Both work directly on the arrays
 * that the two returned readers give out.
 */
import type { Id } from '@/core/wire/id';
import type { ShopperProfile } from '@/core/wire/shopper';
import { numberOf } from '@/lib/digits';

import { refuse, text } from '../http';
import { idOfPerson, type PersonKey } from '../seed/people';
import { ROOMS_AND_DEVICES } from '../seed/shoppers';
import { getOrCreate, type Account } from '../state';
import type { ShopActions } from './commerce';

type Room = ShopperProfile['rooms'][number];
type Device = ShopperProfile['devices'][number];

const MAX_SAVED = 20;
const MAX_CM = 2000;

/** Shoppers' rooms and devices. Product pages show whether the goods fit them. */
export function roomsAndDevices() {
  const rooms = new Map<number, Room[]>();
  const devices = new Map<number, Device[]>();
  for (const [key, home] of Object.entries(ROOMS_AND_DEVICES)) {
    const ownerId = idOfPerson(key as PersonKey);
    rooms.set(ownerId, home.rooms.map(withId));
    devices.set(ownerId, home.devices.map(withId));
  }
  // The save and delete routines change this array in place, so it must be the one held in the
  // map, not a copy.
  const roomsOf = ({ id }: Account) => getOrCreate(rooms, id, () => []);
  const devicesOf = ({ id }: Account) => getOrCreate(devices, id, () => []);

  const actions = {
    'room.save'(me, body) {
      const name = text(body.name);
      if (!name || name.length > 60) refuse(400, 'اكتب اسم المساحة.');
      const room = {
        name,
        width: readCm(body.width, 'العرض'),
        length: readCm(body.length, 'الطول/العمق'),
        height: readCm(body.height, 'الارتفاع'),
        // 0 for a room without a door.
        door_width: readCm(body.doorWidth, 'عرض الباب', 0),
        door_height: readCm(body.doorHeight, 'ارتفاع الباب', 0),
      };
      // The name alone identifies a room: saving it again with new measurements overwrites the old
      // ones.
      save(roomsOf(me), room, (oldRoom) => oldRoom.name === name);
      return {};
    },
    'room.delete': (me, { id }) => remove(roomsOf(me), id),
    'device.save'(me, body) {
      const [brand, model, label] = [text(body.brand), text(body.model), text(body.label)];
      if (!brand || !model || brand.length > 50 || model.length > 70 || label.length > 60) {
        refuse(400, 'اكتب ماركة الجهاز وموديله.');
      }
      save(
        devicesOf(me),
        { brand, model, label },
        (device) => device.brand === brand && device.model === model,
      );
      return {};
    },
    'device.delete': (me, { id }) => remove(devicesOf(me), id),
  } satisfies ShopActions;

  return { actions, roomsOf, devicesOf };
}

/** Replaces the item that `isSame` finds, so that a repeated request doesn't add it twice. */
function save<T extends object>(
  items: (T & { id: Id })[],
  item: T,
  isSame: (item: T) => boolean,
): void {
  const savedItem = items.find(isSame);
  // The match is tried before the limit, so a shopper with 20 items can still update one of them.
  // Object.assign leaves the id as it was, because the new item carries none.
  if (savedItem) Object.assign(savedItem, item);
  else if (items.length >= MAX_SAVED) refuse(409, `يمكنك حفظ ${MAX_SAVED} على الأكثر.`);
  else items.push(withId(item));
}

const withId = <T extends object>(item: T) => ({ ...item, id: crypto.randomUUID() });

/** Deletes an item. Deleting it again isn't an error. */
function remove(items: { id: Id }[], id: unknown): object {
  const index = items.findIndex((item) => item.id === id);
  if (index >= 0) items.splice(index, 1);
  return {};
}

/**
 * Number.isInteger turns away fractions and NaN. The bounds are inclusive: 2000 passes and 2001 is
 * refused, and 0 passes just for the door sizes.
 */
function readCm(input: unknown, label: string, min = 1): number {
  const cm = numberOf(input);
  return Number.isInteger(cm) && cm >= min && cm <= MAX_CM
    ? cm
    : refuse(400, `${label}: اكتب المقاس بالسنتيمتر، من 1 إلى ${MAX_CM}.`);
}
