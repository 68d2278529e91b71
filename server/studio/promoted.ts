import type { ListingRecord } from '@/core/wire/listing';
import type { MarketCode } from '@/locale/markets';

import { iso } from '../http';
import { wordsOf } from '../search/words';
import type { State } from '../state';
import { promotedOffers } from './campaigns';

/** An offer from the shops that matches the search and whose seller pays to promote it. */
export function findPromotedOffer(
  state: State,
  market: MarketCode,
  query: string,
): ListingRecord | undefined {
  const queryWords = wordsOf(query);
  const promoted = promotedOffers(state, iso(state.now())).find(({ offer }) => {
    const product = state.studio.products.find(({ id }) => id === offer.product);
    const words = wordsOf([offer.title, product?.brand, product?.model].join(' '));
    const isMatch = queryWords.every((queryWord) =>
      words.some((word) => word.startsWith(queryWord)),
    );
    return offer.country === market && isMatch;
  });
  if (!promoted) return undefined;
  const { offer, campaign } = promoted;
  return {
    // A negative id, because the offer is shown among listings but isn't one.
    id: -1 - state.studio.offers.indexOf(offer),
    title: offer.title,
    price: offer.price / 100,
    currency: offer.currency,
    market,
    status: 'active',
    img: offer.image,
    seller: offer.sellerName,
    promotion: campaign,
    catalogProduct: offer.product,
    catalogOffer: offer.id,
  };
}
