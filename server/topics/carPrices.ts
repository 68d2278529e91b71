import { validYear } from '@/classifieds/carMakes';
import type { CarPriceGuide, NewCarPrice } from '@/core/wire/autos';
import { DAY } from '@/lib/durations';

import { iso, orRefuse, refuse, type Call } from '../http';
import { listingOr404 } from '../listing/listings';
import { NEW_CARS } from '../seed/carMarket';
import type { State } from '../state';
import { carOf, usedCars, type Car } from './usedCars';
import { roundly, usual, type Usual } from './usualPrices';

/** The prices of new cars, and the usual prices of used ones. */
export function carPrices(state: State) {
  const checked = state.now();
  const seen = usedCars(state);

  function newPrices(call: Call): { items: NewCarPrice[]; note: string } {
    const { make, model } = call.req.query();
    return {
      items: NEW_CARS.map(([ownMake, ownModel, trim, price, days, note = ''], at) => ({
        id: at + 1,
        make: ownMake,
        model: ownModel,
        trim,
        year: new Date(checked).getUTCFullYear(),
        price,
        updated_at: iso(checked - days * DAY),
        note,
      })).filter((car) => (!make || car.make === make) && (!model || car.model === model)),
      note: 'أسعار استرشادية معلنة من الوكلاء، وقد تتغير أو تُضاف إليها مصاريف الترخيص.',
    };
  }

  /** Compares a car with others of its model from about the same year, or else from a few years around it. */
  function guide(call: Call): CarPriceGuide {
    const asked = call.req.query('listing') ? listed(call) : described(call);
    const like = seen().filter(
      ({ id, make, model }) =>
        (id === null || id !== asked.id) &&
        make === asked.make &&
        (!asked.model || model === asked.model),
    );
    const within = (years: number) =>
      like.filter(({ year }) => Math.abs(year - asked.year) <= years);
    const sameAge = within(1);
    const sameUse = asked.km ? sameAge.filter(({ km }) => Math.abs(km / asked.km - 1) <= 0.35) : [];
    const pricesOf = (cars: Car[]) => cars.map(({ price }) => price);
    const found = usual([
      ['سنة قريبة واستعمال مشابه', pricesOf(sameUse)],
      ['نفس الموديل وسنة قريبة', pricesOf(sameAge)],
      ['نفس الموديل بفارق سنوات', pricesOf(within(4))],
    ]);
    if (!found) return { ok: false, message: TOO_FEW };
    const told = usual([['', sameAge.flatMap(({ final }) => final ?? [])]]);
    return {
      ok: true,
      stats: {
        p25: roundly(found.p25),
        p75: roundly(found.p75),
        median: roundly(found.median),
      },
      rating: asked.price > 0 ? rate(asked.price, found) : null,
      reported: told && { p25: roundly(told.p25), p75: roundly(told.p75), n: told.n },
      n: found.n,
      level: found.level,
      note: 'من أسعار الطلب المعلنة؛ حالة السيارة وفحصها يغيّران السعر.',
    };
  }

  type Asked = Omit<Car, 'final'>;

  /** A listing's car. With a mileage of 0 it is compared with all cars of its age, as on the listing's page. */
  const listed = (call: Call): Asked => ({
    ...carOf(listingOr404(state, call.req.query('listing'))),
    km: 0,
  });

  function described(call: Call): Asked {
    const { make = '', model = '', year, km, price } = call.req.query();
    if (!make) refuse(400, 'اختر الماركة والموديل من القائمة.');
    return {
      id: null,
      make,
      model,
      year: orRefuse(() => validYear(year)),
      km: Number(km) || 0,
      price: Number(price) || 0,
    };
  }

  return { 'new-prices': newPrices, guide };
}

const TOO_FEW = 'لا توجد سيارات مماثلة كافية لعرض السعر المعتاد.';

function rate(price: number, { p25, median, p75 }: Usual) {
  let label = 'سعر عادل';
  if (price < p25) label = 'سعر أقل من المعتاد';
  if (price > p75) label = 'سعر أعلى من المعتاد';

  const percent = Math.round((price / median - 1) * 100);
  let detail = 'قريب جدًا من الوسيط';
  if (percent < 0) detail = `أقل من الوسيط بـ\u00A0${-percent}٪`;
  if (percent > 0) detail = `أعلى من الوسيط بـ\u00A0${percent}٪`;
  return { label, detail };
}
