import { PAST_CARS } from '../seed/carMarket';
import type { Listing, State } from '../state';
import { isPriced, roundPrice } from './usualPrices';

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
  finalPrice: number | null;
}

/** Returns a function that lists all used cars of the last year, including current listings. */
export function usedCars(state: State): () => Car[] {
  const earlierCars = PAST_CARS.flatMap(pastCars);
  return () => [
    ...earlierCars,
    ...[...state.listings.values()]
      .filter((listing) => listing.sub === 'cars-sale' && isPriced(listing))
      .map((listing) => ({
        ...carOf(listing),
        finalPrice: state.finalPrices.get(listing.id) ?? null,
      })),
  ];
}

export const carOf = ({ id, price, attrs }: Listing): Omit<Car, 'finalPrice'> => ({
  id,
  make: String(attrs.brand ?? ''),
  model: String(attrs.model ?? ''),
  year: Number(attrs.year),
  km: Number(attrs.km),
  price,
});

/** Invents past listings: varied, but the same at each start. */
function pastCars([make, model, price]: (typeof PAST_CARS)[number], rowIndex: number): Car[] {
  return Array.from({ length: 27 }, (_, index) => {
    const salt = rowIndex * 13 + index * 7;
    const year = 2012 + (index % 13);
    const age = 2025 - year;
    const askingPrice = roundPrice(price * 1.24 * 0.93 ** age * (1 + ((salt % 15) - 7) / 100));
    return {
      id: null,
      make,
      model,
      year,
      km: 9000 + age * 15_500 + (salt % 9) * 3000,
      price: askingPrice,
      finalPrice: salt % 2 ? Math.round(askingPrice * 0.96) : null,
    };
  });
}
