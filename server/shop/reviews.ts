import type { ShopProduct } from '@/core/wire/shop/product';
import { average } from '@/lib/figures';

import { refuse } from '../http';
import type { Account, State } from '../state';
import type { StoredReview } from '../studio/reviews';
import type { ShopActions } from './commerce';

export const reviewVotes = (state: State) =>
  ({
    'review.vote'(me, { review: wanted, on }) {
      const review =
        state.studio.reviews.find(({ id }) => id === wanted) ?? refuse(404, 'التقييم غير موجود.');
      if (review.buyer === me.id) refuse(403, 'لا يمكنك التصويت لتقييمك.');
      const others = review.helpful.filter((one) => one !== me.id);
      review.helpful = on === true ? [...others, me.id] : others;
      return {};
    },
  }) satisfies ShopActions;

/** A product's reviews. `order` is "helpful", "recent", or "media" for only those with pictures or videos. */
export function productReviews(
  { studio, accounts }: State,
  product: string,
  viewer: Account | null,
  order = 'helpful',
): Pick<ShopProduct, 'reviews' | 'reviewStats'> {
  const all = studio.reviews.filter((one) => one.product === product);
  const withMedia = all.filter(({ media }) => media?.length);
  const fits = (wanted: string) => all.filter(({ fit }) => fit === wanted).length;
  const stars = all.map(({ productRating }) => productRating);
  const byTime = (a: StoredReview, b: StoredReview) => (a.at < b.at ? 1 : -1);
  const byVotes = (a: StoredReview, b: StoredReview) =>
    b.helpful.length - a.helpful.length || byTime(a, b);
  const listed = order === 'media' ? withMedia : all;
  const shown = listed.toSorted(order === 'helpful' ? byVotes : byTime);
  return {
    reviewStats: {
      average: all.length ? Math.round(average(stars) * 10) / 10 : 0,
      count: all.length,
      withMedia: withMedia.length,
      fit: { small: fits('small'), true: fits('true'), large: fits('large') },
    },
    reviews: shown.map(({ id, buyer, productRating, sellerRating, fit, body, media, helpful }) => ({
      id,
      author: accounts.get(buyer)?.name ?? '',
      productRating,
      sellerRating,
      ...(fit && { fit }),
      body,
      media: media ?? [],
      helpful: helpful.length,
      voted: viewer !== null && helpful.includes(viewer.id),
      mine: buyer === viewer?.id,
    })),
  };
}
