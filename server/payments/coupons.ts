import { refuse, text } from '../http';
import type { Account, State } from '../state';
import type { NewPayment } from './ledger';

/** Coupon codes with their discounts in percent. Each member can use a coupon once. */
const COUPONS = new Map([
  ['AHLAN', 100],
  ['TAVRIO20', 20],
]);

/** The amount to pay, after the discount of the typed coupon. */
export function withCoupon(
  { payments }: State,
  me: Account,
  amount: number,
  typedCode: unknown,
): Pick<NewPayment, 'amount' | 'coupon'> {
  const coupon = text(typedCode).toUpperCase();
  if (!coupon) return { amount };
  const percent = COUPONS.get(coupon) ?? refuse(400, 'هذا الكوبون غير صالح.');
  const used = [...payments.all.values()].some(
    (payment) =>
      payment.owner === me.id &&
      payment.coupon === coupon &&
      (payment.status === 'pending' || payment.status === 'paid'),
  );
  if (used) refuse(409, 'استخدمت هذا الكوبون من قبل.');
  return { amount: Math.round((amount * (100 - percent)) / 100), coupon };
}
