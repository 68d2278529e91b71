import { money } from '@/core/amounts';
import type { CommerceOrder } from '@/core/wire/studio/orders';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';
import { asWritten } from '@/lib/ltr';
import { joined } from '@/locale/joined';

/** What a quoted order comes to. */
export function OrderSummary({ order }: { order: CommerceOrder }) {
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
      <Text weight="bold" size={18}>{`الإجمالي ${money(total, currency)}`}</Text>
      {membershipSaving ? (
        <Text color={colors.ok}>{`وفر العضوية ${money(membershipSaving, currency)}`}</Text>
      ) : null}
      <TermsLine order={order} />
    </>
  );
}

/** Under which terms it was, or will be, ordered. */
export function TermsLine({ order: { terms } }: { order: CommerceOrder }) {
  const { revision = 1, returns, deliveryDays = 0 } = terms;
  const promise = returns ? asWritten(returns) : 'لم يحدد البائع سياسة خاصة';
  return (
    <Text size={13} color={colors.ink2}>
      {`شروط الإرجاع وقت العرض (إصدار ${revision}): ${promise} · التوصيل التقديري ${deliveryDays} يوم`}
    </Text>
  );
}
