/*
 * Keeps a list of cars for each member in memory, starting from seed data. The handlers reach it
 * through `ownCars`, which picks the list by the caller's id, and `list`, `add` and `remove` all
 * reply with the caller's whole list.
 */
import { COMMON_TRIMS, makeNames, modelNames, validYear } from '@/classifieds/carMakes';
import type { GarageCar } from '@/core/wire/autos';

import { idOf, member, orRefuse, refuse, text, type Call } from '../http';
import { idOfPerson } from '../seed/people';
import { GARAGES } from '../seed/topics';
import { getOrCreate, type State } from '../state';

const MAX_CARS = 10;

/** The cars that members saved, to find parts that fit. */
export function garages(state: State) {
  const garagesByMember = new Map<number, GarageCar[]>(
    GARAGES.map(({ owner, cars }) => [
      idOfPerson(owner),
      cars.map((car) => ({ id: state.nextId(), ...car })),
    ]),
  );
  // `add` and `remove` change the returned array in place, so this must hand out the stored array
  // and not a copy.
  const ownCars = (call: Call) =>
    getOrCreate(garagesByMember, member(call).id, () => [] as GarageCar[]);

  return {
    /** One of the caller's own cars. */
    car(call: Call, value: unknown): GarageCar {
      const id = idOf(value);
      // Searches only the caller's list, so the id of another member's car gives a 404.
      return ownCars(call).find((car) => car.id === id) ?? refuse(404, 'السيارة ليست في جراجك.');
    },

    list: (call: Call) => ({ items: ownCars(call) }),

    add(call: Call, body: Record<string, unknown>) {
      const cars = ownCars(call);
      if (cars.length >= MAX_CARS)
        refuse(409, 'في جراجك 10 سيارات، وهو الحد الأقصى. احذف سيارة لتضيف أخرى.');
      const [make, model, trim] = [text(body.make), text(body.model), text(body.trim)];
      // Unlike in a part's fitments, the model is required here.
      if (!makeNames().includes(make) || !modelNames(make).includes(model)) {
        refuse(400, 'اختر الماركة والموديل من القائمة.');
      }
      // The year is checked while the object is being built, before the push, so a bad year adds
      // nothing. An unknown trim is not refused but left empty.
      cars.push({
        id: state.nextId(),
        make,
        model,
        year: orRefuse(() => validYear(body.year)),
        trim: COMMON_TRIMS.includes(trim) ? trim : '',
        nickname: text(body.nickname).slice(0, 40),
      });
      return { items: cars };
    },

    remove(call: Call, { id }: Record<string, unknown>) {
      const cars = ownCars(call);
      // An unknown id changes nothing and still returns the list, so removing a car twice gives
      // the same reply.
      const index = cars.findIndex((car) => car.id === id);
      if (index >= 0) cars.splice(index, 1);
      return { items: cars };
    },
  };
}
