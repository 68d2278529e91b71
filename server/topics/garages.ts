import { COMMON_TRIMS, makeNames, modelNames, validYear } from '@/classifieds/carMakes';
import type { GarageCar } from '@/core/wire/autos';

import { idOf, orRefuse, member, refuse, text, type Call } from '../http';
import { idOfPerson } from '../seed/people';
import { GARAGES } from '../seed/topics';
import { getOrCreate, type State } from '../state';

const MAX_CARS = 10;

/** The cars that members saved, to find parts that fit. */
export function garages(state: State) {
  const all = new Map<number, GarageCar[]>(
    GARAGES.map(({ owner, cars }) => [
      idOfPerson(owner),
      cars.map((car) => ({ id: state.nextId(), ...car })),
    ]),
  );
  const own = (call: Call) => getOrCreate(all, member(call).id, () => [] as GarageCar[]);

  return {
    /** One of the caller's own cars. */
    car(call: Call, wanted: unknown): GarageCar {
      const id = idOf(wanted);
      return own(call).find((car) => car.id === id) ?? refuse(404, 'السيارة ليست في جراجك.');
    },

    list: (call: Call) => ({ items: own(call) }),

    add(call: Call, sent: Record<string, unknown>) {
      const cars = own(call);
      if (cars.length >= MAX_CARS)
        refuse(409, 'في جراجك 10 سيارات، وهو الحد الأقصى. احذف سيارة لتضيف أخرى.');
      const [make, model, trim] = [text(sent.make), text(sent.model), text(sent.trim)];
      if (!makeNames().includes(make) || !modelNames(make).includes(model)) {
        refuse(400, 'اختر الماركة والموديل من القائمة.');
      }
      cars.push({
        id: state.nextId(),
        make,
        model,
        year: orRefuse(() => validYear(sent.year)),
        trim: COMMON_TRIMS.includes(trim) ? trim : '',
        nickname: text(sent.nickname).slice(0, 40),
      });
      return { items: cars };
    },

    remove(call: Call, { id }: Record<string, unknown>) {
      const cars = own(call);
      const at = cars.findIndex((car) => car.id === id);
      if (at >= 0) cars.splice(at, 1);
      return { items: cars };
    },
  };
}
