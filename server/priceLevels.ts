import { isAuction } from '@/classifieds/sellingOptions';
import { PARTS_SUBS } from '@/classifieds/verticals';
import { average } from '@/lib/figures';
import { searchText } from '@/locale/searchText';

import { sectionOf } from './categories';
import type { Listing, State } from './state';
import { homeOf, homes } from './topics/homes';
import { carOf, usedCars } from './topics/usedCars';

interface PriceLevel {
  average: number;
  count: number;
}

/**
 * Returns a function that gives the average price of similar listings; null if there are none. Prices far
 * from the median are left out, such as a rental among sales.
 *
 * `bait` is for finding prices that are too good to be true: goods are then compared with their whole
 * subcategory, and the listing itself may cost as little as a tenth of the median.
 */
export function priceLevels(
  state: State,
  { bait = false } = {},
): (listing: Listing) => PriceLevel | null {
  const minShare = bait ? 0.1 : 0.5;
  const similarPricesOf = similarPriceFinder(state, bait);
  return (listing) => {
    if (!isComparable(listing)) return null;
    const prices = similarPricesOf(listing).sort((a, b) => a - b);
    const median = prices[Math.floor(prices.length / 2)];
    if (!median || listing.price <= median * minShare || listing.price >= median * 2) return null;
    const usualPrices = prices.filter((price) => price > median / 2 && price < median * 2);
    return {
      average: average(usualPrices),
      count: usualPrices.length,
    };
  };
}

/** Salaries aren't prices, and books or car parts are too different to compare. */
const isComparable = ({ price, sub, attrs }: Listing): boolean =>
  price > 0 &&
  sub !== 'books' &&
  !PARTS_SUBS.includes(sub) &&
  sectionOf(sub).cat.slug !== 'jobs' &&
  !isAuction(attrs);

/** Gives the prices of similar cars (same model and age), homes (same city and size) or goods (same name). */
function similarPriceFinder(
  state: State,
  wholeSubcategory: boolean,
): (listing: Listing) => number[] {
  const cars = usedCars(state)();
  const property = homes(state)();
  const goods = [...state.listings.values()].filter(
    (listing) =>
      (listing.status === 'active' || listing.status === 'sold') && isComparable(listing),
  );
  return (listing) => {
    const { id, market, sub } = listing;
    if (market === 'EG' && sub === 'cars-sale') {
      const { make, model, year } = carOf(listing);
      return cars
        .filter(
          (car) =>
            car.id !== id &&
            car.make === make &&
            car.model === model &&
            Math.abs(car.year - year) <= 1,
        )
        .map(({ price }) => price);
    }
    if (market === 'EG' && sectionOf(sub).cat.slug === 'real-estate') {
      const { forRent, city, area } = homeOf(listing);
      return property
        .filter(
          (home) =>
            home.id !== id &&
            home.sub === sub &&
            home.forRent === forRent &&
            home.city === city &&
            Math.abs(home.area / area - 1) <= 0.3,
        )
        .map((home) => (home.price / home.area) * area);
    }
    return goods
      .filter(
        (item) =>
          item.id !== id &&
          item.market === market &&
          item.sub === sub &&
          (wholeSubcategory || nameOf(item) === nameOf(listing)),
      )
      .map(({ price }) => price);
  };
}

/** The first two words of a title, which usually name the thing: "ايفون 13" for "آيفون 13 أزرق بالعلبة". */
const nameOf = ({ title }: Listing) => searchText(title).split(' ').slice(0, 2).join(' ');
