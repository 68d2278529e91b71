/*
 * Records votes on reviews and builds a product's list of reviews with its statistics. The two
 * parts meet in each review's `helpful` array of account ids: the vote action replaces it, and the
 * list takes from it the count, the order and whether the visitor has voted.
 */
import type { ShopProduct } from '@/core/wire/shop/product';
import { average } from '@/lib/figures';

import { refuse } from '../http';
import type { Account, State } from '../state';
import type { StoredReview } from '../studio/reviews';
import type { ShopActions } from './commerce';

export const reviewVotes = (state: State) =>
  ({
    'review.vote'(me, { review: reviewId, on }) {
      const review =
        state.studio.reviews.find(({ id }) => id === reviewId) ?? refuse(404, 'التقييم غير موجود.');
      if (review.buyer === me.id) refuse(403, 'لا يمكنك التصويت لتقييمك.');
      // Removing the voter before adding them again means that a repeated vote counts once. Any
      // value of `on` other than true withdraws the vote.
      const otherVoters = review.helpful.filter((voter) => voter !== me.id);
      review.helpful = on === true ? [...otherVoters, me.id] : otherVoters;
      return {};
    },
  }) satisfies ShopActions;

/** A product's reviews. `sort` is "helpful", "recent", or "media" for only those with pictures or videos. */
export function productReviews(
  { studio, accounts }: State,
  productId: string,
  viewer: Account | null,
  sort = 'helpful',
): Pick<ShopProduct, 'reviews' | 'reviewStats'> {
  // The statistics use all reviews of the product, even when the list below shows only those with
  // media.
  const reviews = studio.reviews.filter((review) => review.product === productId);
  const reviewsWithMedia = reviews.filter(({ media }) => media?.length);
  const countFit = (answer: string) => reviews.filter(({ fit }) => fit === answer).length;
  const stars = reviews.map(({ productRating }) => productRating);
  const byTime = (a: StoredReview, b: StoredReview) => (a.at < b.at ? 1 : -1);
  // Reviews with equally many votes are ordered newest first.
  const byVotes = (a: StoredReview, b: StoredReview) =>
    b.helpful.length - a.helpful.length || byTime(a, b);
  const selection = sort === 'media' ? reviewsWithMedia : reviews;
  // Only "helpful" sorts by votes, so "media" and any unknown value give the newest first.
  const sortedReviews = selection.toSorted(sort === 'helpful' ? byVotes : byTime);
  // The average has one decimal: ratings of 5, 4 and 4 give 4.33, shown as 4.3. Without reviews
  // it's 0, which avoids averaging an empty list.
  return {
    reviewStats: {
      average: reviews.length ? Math.round(average(stars) * 10) / 10 : 0,
      count: reviews.length,
      withMedia: reviewsWithMedia.length,
      fit: { small: countFit('small'), true: countFit('true'), large: countFit('large') },
    },
    reviews: sortedReviews.map(
      ({ id, buyer, productRating, sellerRating, fit, body, media, helpful }) => ({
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
      }),
    ),
  };
}
