/*
 * Answers two price questions: what new cars cost, from a seed table, and how a used car's price
 * compares with others. `guide` turns a listing or a typed description into the same `TargetCar`
 * shape, then collects prices in three groups, from the most similar cars to the widest range of
 * years. The quartiles that `pickQuartiles` returns supply both the figures and the rating;
 * without them the reply is only a message.
 */
import { validYear } from '@/classifieds/carMakes';
import type { CarPriceGuide, NewCarPrice } from '@/core/wire/autos';
import { DAY } from '@/lib/durations';

import { iso, orRefuse, refuse, type Call } from '../http';
import { listingOr404 } from '../listing/listings';
import { NEW_CARS } from '../seed/carMarket';
import type { State } from '../state';
import { carOf, usedCars, type Car } from './usedCars';
import { pickQuartiles, roundPrice, type Quartiles } from './usualPrices';

/** The prices of new cars, and the usual prices of used ones. */
export function carPrices(state: State) {
  // Read once, when the routes are set up, so the dates of the new prices stay put while the clock
  // moves on.
  const checkedAt = state.now();
  const listCars = usedCars(state);

  // Ids are given before filtering, so a row keeps its id whichever make or model is asked for.
  function newCarPrices(call: Call): { items: NewCarPrice[]; note: string } {
    const { make, model } = call.req.query();
    return {
      items: NEW_CARS.map(([carMake, carModel, trim, price, daysAgo, note = ''], index) => ({
        id: index + 1,
        make: carMake,
        model: carModel,
        trim,
        year: new Date(checkedAt).getUTCFullYear(),
        price,
        updated_at: iso(checkedAt - daysAgo * DAY),
        note,
      })).filter((car) => (!make || car.make === make) && (!model || car.model === model)),
      note: 'أسعار استرشادية معلنة من الوكلاء، وقد تتغير أو تُضاف إليها مصاريف الترخيص.',
    };
  }

  /** Compares a car with others of its model from about the same year, or else from a few years around it. */
  function guide(call: Call): CarPriceGuide {
    const targetCar = call.req.query('listing') ? listedCar(call) : describedCar(call);
    // Leaves out the listing itself. The null check matters for a typed car, whose id is null too:
    // without it, every car lacking an id would be dropped.
    const sameModelCars = listCars().filter(
      ({ id, make, model }) =>
        (id === null || id !== targetCar.id) &&
        make === targetCar.make &&
        (!targetCar.model || model === targetCar.model),
    );
    const carsWithinYears = (years: number) =>
      sameModelCars.filter(({ year }) => Math.abs(year - targetCar.year) <= years);
    const sameAgeCars = carsWithinYears(1);
    // Mileage may differ by about 35%: for a car with 100,000 km, one with 130,000 counts and one
    // with 140,000 doesn't. A mileage of 0 skips this group, which also avoids dividing by zero.
    const sameUseCars = targetCar.km
      ? sameAgeCars.filter(({ km }) => Math.abs(km / targetCar.km - 1) <= 0.35)
      : [];
    const pricesOf = (cars: Car[]) => cars.map(({ price }) => price);
    const askingPrices = pickQuartiles([
      ['سنة قريبة واستعمال مشابه', pricesOf(sameUseCars)],
      ['نفس الموديل وسنة قريبة', pricesOf(sameAgeCars)],
      ['نفس الموديل بفارق سنوات', pricesOf(carsWithinYears(4))],
    ]);
    if (!askingPrices) return { ok: false, message: TOO_FEW };
    // Too few final prices only make `reported` null; the asking prices are still shown.
    const finalPrices = pickQuartiles([
      ['', sameAgeCars.flatMap(({ finalPrice }) => finalPrice ?? [])],
    ]);
    // The rating compares with the quartiles before rounding, so a price close to a limit can be
    // rated differently than the rounded figures suggest.
    return {
      ok: true,
      stats: {
        p25: roundPrice(askingPrices.p25),
        p75: roundPrice(askingPrices.p75),
        median: roundPrice(askingPrices.median),
      },
      rating: targetCar.price > 0 ? ratingOf(targetCar.price, askingPrices) : null,
      reported: finalPrices && {
        p25: roundPrice(finalPrices.p25),
        p75: roundPrice(finalPrices.p75),
        n: finalPrices.n,
      },
      n: askingPrices.n,
      level: askingPrices.level,
      note: 'من أسعار الطلب المعلنة؛ حالة السيارة وفحصها يغيّران السعر.',
    };
  }

  type TargetCar = Omit<Car, 'finalPrice'>;

  /** A listing's car. With a mileage of 0 it is compared with all cars of its age, as on the listing's page. */
  const listedCar = (call: Call): TargetCar => ({
    ...carOf(listingOr404(state, call.req.query('listing'))),
    km: 0,
  });

  // A missing or unreadable mileage or price becomes 0, which turns off the mileage group or the
  // rating. Without a model, the car is compared with the whole make.
  function describedCar(call: Call): TargetCar {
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

  return { 'new-prices': newCarPrices, guide };
}

const TOO_FEW = 'لا توجد سيارات مماثلة كافية لعرض السعر المعتاد.';

/**
 * The label follows the quartiles and the detail follows the median, independently. With quartiles
 * 900 and 1,100 around a median of 1,000, a price of 950 is fair, yet 5% below the median.
 */
function ratingOf(price: number, { p25, median, p75 }: Quartiles) {
  let label = 'سعر عادل';
  if (price < p25) label = 'سعر أقل من المعتاد';
  if (price > p75) label = 'سعر أعلى من المعتاد';

  const percent = Math.round((price / median - 1) * 100);
  let detail = 'قريب جدًا من الوسيط';
  if (percent < 0) detail = `أقل من الوسيط بـ\u00A0${-percent}٪`;
  if (percent > 0) detail = `أعلى من الوسيط بـ\u00A0${percent}٪`;
  return { label, detail };
}
