import type { PurchaseReview } from '@/core/wire/studio/orders';
import { readText, sentWhole } from '@/shop/rules/input';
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
    'review.create'({ db, me, now, id }, sent) {
      const order = db.orders.find((one) => one.id === sent.order && one.buyer === me.id);
      const line = order?.lines.find(({ product }) => product === sent.product);
      if (!order || !line || order.status !== 'completed' || line.returned >= line.quantity) {
        return refuse(409, 'التقييم متاح بعد إتمام الشراء فقط.');
      }
      const isReviewed = db.reviews.some(
        (one) => one.order === order.id && one.product === line.product,
      );
      if (isReviewed) refuse(409, 'قيّمت هذا الشراء من قبل.');
      const review = orRefuse(() => ({
        productRating: sentWhole(sent.productRating, 1, 5, 'تقييم المنتج'),
        sellerRating: sentWhole(sent.sellerRating, 1, 5, 'تقييم البائع'),
        body: readText(sent.body, 0, 2000, 'التقييم'),
        ...reviewExtras(sent),
      }));
      db.reviews.push({
        id: id(),
        order: order.id,
        product: line.product,
        ...review,
        buyer: me.id,
        at: now,
        helpful: [],
      });
    },
  },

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
