/*
 * Lets a buyer review a product from a completed order, once for each order and product, and sends
 * the stored reviews to members. An action adds the review to the shops' data, from which
 * `dataFor` picks the fields to send.
 */
import type { PurchaseReview } from '@/core/wire/studio/orders';
import { readInteger, readText } from '@/shop/rules/input';
import { reviewExtras, type ReviewExtras } from '@/shop/rules/reviewExtras';

import { orRefuse, refuse } from '../http';
import type { StudioPart } from './part';

export interface StoredReview extends PurchaseReview, ReviewExtras {
  buyer: number;
  /** ISO time. */
  at: string;
  /** The accounts that found the review helpful. */
  helpful: number[];
}

export const reviews: StudioPart = {
  actions: {
    'review.create'({ db, me, now, newId }, input) {
      const order = db.orders.find((order) => order.id === input.order && order.buyer === me.id);
      const line = order?.lines.find(({ product }) => product === input.product);
      // A line that was returned completely can't be reviewed; with one of two pieces returned, it
      // still can.
      if (!order || !line || order.status !== 'completed' || line.returned >= line.quantity) {
        return refuse(409, 'التقييم متاح بعد إتمام الشراء فقط.');
      }
      // Buying the product again in another order allows another review.
      const isReviewed = db.reviews.some(
        (otherReview) => otherReview.order === order.id && otherReview.product === line.product,
      );
      if (isReviewed) refuse(409, 'قيّمت هذا الشراء من قبل.');
      const review = orRefuse(() => ({
        productRating: readInteger(input.productRating, 1, 5, 'تقييم المنتج'),
        sellerRating: readInteger(input.sellerRating, 1, 5, 'تقييم البائع'),
        body: readText(input.body, 0, 2000, 'التقييم'),
        ...reviewExtras(input),
      }));
      db.reviews.push({
        id: newId(),
        order: order.id,
        product: line.product,
        ...review,
        buyer: me.id,
        at: now,
        helpful: [],
      });
    },
  },

  // The buyer's account, the time, the helpful votes and the extras are left out of this list.
  dataFor: ({ db }) => ({
    reviews: db.reviews.map(({ id, order, product, productRating, sellerRating, body }) => ({
      id,
      order,
      product,
      productRating,
      sellerRating,
      body,
    })),
  }),
};
