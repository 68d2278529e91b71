import { PAST_CARS } from '../seed/carMarket';
import type { Listing, State } from '../state';
import { isPriced, roundly } from './usualPrices';

/** A used car that is or was on the market, for comparing prices. */
export interface Car {
  /** The listing's id; null for invented past listings. */
  id: number | null;
  make: string;
  model: string;
  year: number;
  km: number;
  price: number;
  /** The price it was sold for, if the seller reported it. */
  final: number | null;
}

/** Returns a function that lists all used cars of the last year, including current listings. */
export function usedCars(state: State): () => Car[] {
  const past = PAST_CARS.flatMap(pastCars);
  return () => [
    ...past,
    ...[...state.listings.values()]
      .filter((one) => one.sub === 'cars-sale' && isPriced(one))
      .map((one) => ({ ...carOf(one), final: state.finalPrices.get(one.id) ?? null })),
  ];
}

export const carOf = ({ id, price, attrs }: Listing): Omit<Car, 'final'> => ({
  id,
  make: String(attrs.brand ?? ''),
  model: String(attrs.model ?? ''),
  year: Number(attrs.year),
  km: Number(attrs.km),
  price,
});

/** Invents past listings: varied, but the same at each start. */
function pastCars([make, model, price]: (typeof PAST_CARS)[number], row: number): Car[] {
  return Array.from({ length: 27 }, (_, at) => {
    const salt = row * 13 + at * 7;
    const year = 2012 + (at % 13);
    const age = 2025 - year;
    const asked = roundly(price * 1.24 * 0.93 ** age * (1 + ((salt % 15) - 7) / 100));
    return {
      id: null,
      make,
      model,
      year,
      km: 9000 + age * 15_500 + (salt % 9) * 3000,
      price: asked,
      final: salt % 2 ? Math.round(asked * 0.96) : null,
    };
  });
}
