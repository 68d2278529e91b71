import type { CatalogOffer, CatalogProduct } from '@/core/wire/studio/catalogue';
import type { PurchaseReview } from '@/core/wire/studio/orders';
import { groupBy } from '@/lib/collections';
import { average } from '@/lib/figures';

import type { CatalogFilter } from '../studio';

/** The offers of each product that pass the filter, sorted by price with shipping. */
export function groupOffers(
  offers: readonly CatalogOffer[],
  { country, companyId, condition }: Omit<CatalogFilter, 'search' | 'productId'>,
): ReadonlyMap<string, CatalogOffer[]> {
  const groups = groupBy(
    offers.filter(
      (offer) =>
        offer.country === country &&
        (!companyId || offer.company === companyId) &&
        (!condition || offer.condition === condition),
    ),
    ({ product }) => product,
  );
  const totalPrice = ({ price, shipping }: CatalogOffer) => price + shipping;
  for (const group of groups.values()) group.sort((a, b) => totalPrice(a) - totalPrice(b));
  return groups;
}

/** The products that match the search, in the server's order. With a store chosen, only those it offers. */
export function findProducts(
  products: readonly CatalogProduct[],
  offersByProduct: ReadonlyMap<string, unknown>,
  { search, productId, companyId }: Pick<CatalogFilter, 'search' | 'productId' | 'companyId'>,
): CatalogProduct[] {
  const searchText = search.trim().toLowerCase();
  return products.filter(
    ({ id, title, brand, model }) =>
      (!productId || id === productId) &&
      (!companyId || offersByProduct.has(id)) &&
      `${title} ${brand} ${model}`.toLowerCase().includes(searchText),
  );
}

export const averageRating = (reviews: readonly PurchaseReview[]): string =>
  average(reviews.map(({ productRating }) => productRating)).toFixed(1);
