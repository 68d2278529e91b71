/*
 * Sells promotions for one listing and shows the promotion that it already has. The parent
 * supplies the loaded payment info and a reload function; the chosen method, the coupon and the
 * result notice are state here, shared by the product cards. Pressing a card's button runs buy,
 * which sends the order and then either reports the activation and reloads, or hands an unpaid
 * order to the payment flow.
 */
import { useState } from 'react';

import { Pay } from '@/core/payApi';
import { readPurchase, type ListingPaymentInfo, type PromotionProduct } from '@/core/wire/payments';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { Feedback } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { ScreenBody } from '@/kit/frames/Screen';
import { dayText, momentText } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';
import { counted, countedAfterPreposition } from '@/locale/counted';
import { translate } from '@/locale/translate';

import { egp } from '../amounts';
import { CouponField } from '../pay/CouponField';
import { Methods } from '../pay/Methods';
import { useContinuePayment } from '../pay/useContinuePayment';

interface PromotionOfferProps {
  listingId: number;
  info: ListingPaymentInfo;
  reload: () => Promise<void>;
}

export function PromotionOffer({ listingId, info, reload }: PromotionOfferProps) {
  const { methods, products, status } = info;
  // Only the first load preselects a method: a reload must not change how the seller pays.
  const [method, setMethod] = useState(methods[0]?.key);
  const [coupon, setCoupon] = useState('');
  // True only after a purchase that needed no further payment step. It drives the success notice
  // in the footer.
  const [activated, setActivated] = useState(false);
  // The product key names the running action, so only the pressed card shows as busy, while busy
  // disables the buttons of the other cards too.
  const { run, busy, busyWith, error } = useAction();
  const continuePayment = useContinuePayment();

  async function buy({ key }: PromotionProduct): Promise<void> {
    // Clears the notice of an earlier purchase. Otherwise a second one that fails or still needs
    // payment would appear under the old success message.
    setActivated(false);
    // An empty coupon becomes undefined instead of being sent as an empty string. The method can
    // be undefined only if the list of methods was empty at first, and the buttons stay disabled
    // then.
    const order = { product: key, target: listingId, method, coupon: coupon || undefined };
    const { free, payment } = readPurchase(await Pay.command({ action: 'buy', ...order }));
    // A free order needs no payment, and one with the status 'paid' is already settled, so both go
    // on to activation. Anything else, including an order that is not free and has no payment,
    // goes to continuePayment, which leaves the coupon in place and skips the notice and the
    // reload below.
    if (!free && payment?.status !== 'paid') return continuePayment(payment);
    // The notice is set and the used coupon cleared before the reload, so both have happened even
    // if the reload fails.
    setActivated(true);
    setCoupon('');
    await reload();
  }

  const notice = activated ? 'تم تفعيل الترويج.' : '';
  return (
    // The footer shows the result, because it is visible at any scroll position.
    <ScreenBody footer={error || notice ? <Feedback error={error} notice={notice} /> : null}>
      <PromotionStatus status={status} />
      <Methods label="وسيلة الدفع" of={methods} chosen={method} choose={setMethod} />
      <CouponField value={coupon} onChange={setCoupon} />
      {products.map((product) => (
        <Card key={product.key} about={translate(product.title)}>
          <Text weight="bold" size={17}>
            {product.title}
          </Text>
          <Text color={colors.ink2}>{whatItDoes(product)}</Text>
          <Button
            title={`شراء — ${egp(product.amount)}`}
            busy={busyWith(product.key)}
            disabled={!method || busy}
            onPress={() => void run(product.key, () => buy(product))}
          />
        </Card>
      ))}
      <Text size={12} color={colors.ink2}>
        الأسعار شاملة ضريبة القيمة المضافة وتصلك فاتورة في «المحفظة والمدفوعات».
      </Text>
    </ScreenBody>
  );
}

/**
 * The featured badge and the automatic bumps are independent: a listing can show both, one or
 * neither. Without a status nothing is rendered, and the badge drops its date when there is no end
 * day to show.
 */
function PromotionStatus({ status }: Pick<ListingPaymentInfo, 'status'>) {
  const until = dayText(status?.featuredUntil);
  const bumps = status?.autoBump;
  const next = momentText(bumps?.next_at);
  return (
    <>
      {status?.featured ? (
        <Box style={styles.featured}>
          <Text weight="bold">{until ? `إعلانك مميز حتى ${until}` : 'إعلانك مميز'}</Text>
        </Box>
      ) : null}
      {bumps ? (
        <Text color={colors.ink2}>
          {`التحديث التلقائي: متبقٍ ${counted(bumps.remaining, 'مرة')}، التالي ${next}`}
        </Text>
      ) : null}
    </>
  );
}

/**
 * Describes a product by its kind and quota. A kind other than 'bump' is presented as a featured
 * placement for the given days. For 'bump', a quota of 7 with 7 days reads as a daily lift for 7
 * days, while a quota of 1 reads as a single lift now and ignores the days.
 */
function whatItDoes({ kind, quota, days }: PromotionProduct): string {
  if (kind !== 'bump')
    return `يظهر في شريط المميز وأعلى النتائج لمدة ${countedAfterPreposition(days, 'يوم')}.`;
  if (quota > 1)
    return `يرفع إعلانك لأعلى القائمة كل يوم لمدة ${countedAfterPreposition(days, 'يوم')}.`;
  return 'يرفع إعلانك لأعلى القائمة الآن كأنه جديد.';
}

const styles = {
  featured: { borderRadius: radius.md, padding: 14, backgroundColor: colors.light },
} as const;
