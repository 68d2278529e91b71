/*
 * Lists what an order costs: its lines, shipping and discount, further sums, the total, and the
 * return terms. The amounts are taken from the order as they are and nothing is added up here;
 * `money` formats them in the order's currency. `OtherSums` and `TermsLine` are exported, so they
 * can also be used without the whole summary.
 */
import { money } from '@/core/amounts';
import type { CommerceOrder } from '@/core/wire/studio/orders';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { asWritten } from '@/lib/ltr';
import { counted, countedAfterPreposition } from '@/locale/counted';
import { joined } from '@/locale/joined';

export function OrderSummary({ order }: { order: CommerceOrder }) {
  // If an order has both a bundle and a coupon, the heading names the bundle. A `membershipSaving`
  // of zero is left out like a missing one. The lines use `offer` as their React key, so an offer
  // should occur once per order.
  const { lines, bundle, coupon, shipping, discount, total, membershipSaving, currency } = order;
  return (
    <>
      {lines.map((line) => (
        <Text key={line.offer} userContent>
          {joined([`${line.title} × ${line.quantity}`, money(line.total, currency)])}
        </Text>
      ))}
      <Text size={13} color={colors.ink2}>
        {bundle ? 'خصم حزمة' : coupon ? 'خصم كوبون' : 'تفاصيل المبلغ'}
      </Text>
      <Text>{`الشحن ${money(shipping, currency)} · الخصم ${money(discount, currency)}`}</Text>
      <OtherSums order={order} />
      <Text weight="bold" size={18}>{`الإجمالي ${money(total, currency)}`}</Text>
      {membershipSaving ? (
        <Text color={colors.ok}>{`وفر العضوية ${money(membershipSaving, currency)}`}</Text>
      ) : null}
      <TermsLine order={order} />
    </>
  );
}

/** The part of the total that comes from services, gift wrapping and points. */
export function OtherSums({ order: { commerce, currency } }: { order: CommerceOrder }) {
  // Orders without `commerce` count as having zero of each, and then neither line is shown. The
  // points line depends on the number of points, not on their value.
  const { extras = 0, points = 0, pointsValue = 0 } = commerce ?? {};
  return (
    <>
      {extras > 0 ? <Text>{`الخدمات والتغليف ${money(extras, currency)}`}</Text> : null}
      {points > 0 ? (
        <Text
          color={colors.ok}
        >{`استخدمت ${countedAfterPreposition(points, 'نقطة')} = ${money(pointsValue, currency)}`}</Text>
      ) : null}
    </>
  );
}

/** The seller's terms when the order was placed. */
export function TermsLine({ order: { terms, method, commerce } }: { order: CommerceOrder }) {
  if (!terms) return null;
  // Terms without a revision are shown as the first one. The estimate is compared with undefined,
  // so a `deliveryDays` of 0 still counts as an estimate; pickup orders show none.
  const { revision = 1, returns, deliveryDays } = terms;
  // An order with a promised delivery day shows that day elsewhere, instead of this estimate.
  const hasEstimate = deliveryDays !== undefined && method === 'shipping' && !commerce?.promise;
  const returnsText = returns ? asWritten(returns) : 'لم يحدد البائع سياسة خاصة';
  return (
    <Text size={13} color={colors.ink2}>
      {joined([
        `شروط الإرجاع وقت العرض (إصدار ${revision}): ${returnsText}`,
        hasEstimate && `التوصيل التقديري ${counted(deliveryDays, 'يوم')}`,
      ])}
    </Text>
  );
}
