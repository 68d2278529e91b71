import type { CatalogOffer, CatalogProduct } from '@/core/wire/studio/catalogue';
import type { StoreCommerceView } from '@/core/wire/studio/commerce';
import type { PurchaseReview } from '@/core/wire/studio/orders';
import { groupBy } from '@/lib/collections';
import { average } from '@/lib/figures';

import { worthOfOne } from '../cart/sellers';
import type { CatalogFilter } from '../studio';

/** The offers of each model that pass the filter, the cheapest to the door first. */
export function offersByModel(
  offers: readonly CatalogOffer[],
  { country, company, condition }: Omit<CatalogFilter, 'search' | 'product'>,
  commerce?: StoreCommerceView,
): ReadonlyMap<string, CatalogOffer[]> {
  const found = groupBy(
    offers.filter(
      (offer) =>
        offer.country === country &&
        (!company || offer.company === company) &&
        (!condition || offer.condition === condition),
    ),
    ({ product }) => product,
  );
  const toTheDoor = (offer: CatalogOffer) => {
    const { goods, shipping } = worthOfOne(offer, commerce);
    return goods + shipping;
  };
  for (const own of found.values()) own.sort((a, b) => toTheDoor(a) - toTheDoor(b));
  return found;
}

/** The models that the search means: first those that somebody offers here. */
export function modelsFor(
  products: readonly CatalogProduct[],
  { search, product }: Pick<CatalogFilter, 'search' | 'product'>,
  offers: ReadonlyMap<string, unknown>,
): CatalogProduct[] {
  const wanted = search.trim().toLowerCase();
  const isOffered = ({ id }: CatalogProduct) => Number(offers.has(id));
  return products
    .filter(
      ({ id, title, brand, model }) =>
        (!product || id === product) && `${title} ${brand} ${model}`.toLowerCase().includes(wanted),
    )
    .sort((a, b) => isOffered(b) - isOffered(a));
}

export const averageRating = (reviews: readonly PurchaseReview[]): string =>
  average(reviews.map(({ productRating }) => productRating)).toFixed(1);
