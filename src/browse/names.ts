import { selectedMarket } from '@/core/settings';
import type { CatalogMeta } from '@/core/wire/meta';
import { marketOf, regions } from '@/locale/markets';

import type { SearchQuery } from './query';

/** The name of a category or subcategory. */
export function catName({ cats }: Pick<CatalogMeta, 'cats'>, slug: string | undefined): string {
  const categories = cats.flatMap((cat) => [cat, ...cat.subs]);
  return (slug && categories.find((category) => category.slug === slug)?.name) || '';
}

/** The currency of a search's price limits. */
export const currencyOf = ({ country }: SearchQuery): string =>
  regions[country ?? marketOf(selectedMarket())].currency;
