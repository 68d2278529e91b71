import CalendarDays from 'lucide-react-native/icons/calendar-days';
import Gift from 'lucide-react-native/icons/gift';
import Store from 'lucide-react-native/icons/store';
import type { ReactNode } from 'react';

import { money } from '@/core/amounts';
import type { CommerceOrder, OrderCommerceBlock } from '@/core/wire/studio/orders';
import { Button } from '@/kit/controls/Button';
import { Icon, type Glyph } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { asWritten } from '@/lib/ltr';
import { translate } from '@/locale/translate';
import { dayLabel } from '@/shop/dayLabel';
import { govName } from '@/shop/rules/governorates';

import { hidesPrices } from './labelAndReceipt';

interface OrderExtrasProps {
  order: CommerceOrder;
  /** Whether the viewer is on the seller's side. */
  isSeller?: boolean;
  onBuyAgain?: () => void;
}

/** The delivery day, services, gift options and special prices of an order. */
export function OrderExtras({ order, isSeller = false, onBuyAgain }: OrderExtrasProps) {
  const { commerce, currency } = order;
  const buyAgainButton = onBuyAgain ? (
    <Button outline title="اشترِ مجددًا" onPress={onBuyAgain} />
  ) : null;
  if (!commerce) return buyAgainButton;

  const { branch, addons, gift, deals, group, lookDiscount, subscribeSaving, subscription } =
    commerce;
  const formatAmount = (value: number) => money(value, currency);
  const delivery = order.status !== 'cancelled' && deliveryText(commerce);
  return (
    <>
      {delivery ? <IconLine icon={CalendarDays}>{delivery}</IconLine> : null}
      {branch ? (
        <IconLine
          icon={Store}
        >{`الاستلام من ${asWritten(branch.name)} — ${asWritten(branch.address)}`}</IconLine>
      ) : null}
      {addons.map(({ offer, kind, quantity, total }) => (
        <Text key={offer + kind}>
          {`${translate(kind === 'install' ? 'تركيب وتجميع' : 'رفع جهاز قديم')} × ${quantity}: ${formatAmount(total)}`}
        </Text>
      ))}
      {gift ? (
        <GiftBox
          gift={{ ...gift, hidePrices: hidesPrices(order) }}
          isSeller={isSeller}
          fee={formatAmount(gift.fee)}
        />
      ) : null}
      {deals.length ? <Text color={colors.red}>سعر عرض البرق مطبق</Text> : null}
      {group.length ? <Text color={colors.ok}>سعر المجموعة مطبق</Text> : null}
      {lookDiscount > 0 ? (
        <Text color={colors.ok}>{`وفر مجموعة الغرفة ${formatAmount(lookDiscount)}`}</Text>
      ) : null}
      {subscribeSaving > 0 ? (
        <Text color={colors.ok}>{`خصم الاشتراك ${formatAmount(subscribeSaving)}`}</Text>
      ) : null}
      {subscription ? (
        <Text size={12} color={colors.ink2}>
          طلب اشتراك متكرر
        </Text>
      ) : null}
      {buyAgainButton}
    </>
  );
}

function deliveryText({ promise, slot, governorate }: OrderCommerceBlock): string {
  if (!promise) return '';
  const dateText = slot
    ? `${translate('موعد التوصيل:')} ${dayLabel(slot.date)} ${slot.from}–${slot.to}`
    : `${translate('موعد التسليم المتوقع:')} ${dayLabel(promise.date)}`;
  return [
    dateText,
    promise.basis === 'local-stock' && translate('من مخزون فرع قريب'),
    translate(govName(governorate)),
  ]
    .filter(Boolean)
    .join(' · ');
}

interface GiftBoxProps {
  gift: NonNullable<OrderCommerceBlock['gift']>;
  isSeller: boolean;
  fee: string;
}

function GiftBox({ gift, isSeller, fee }: GiftBoxProps) {
  const { wrap, to, message, hidePrices, wrapUnavailable } = gift;
  const titleParts = [
    translate('هدية'),
    wrap && `${translate('مغلفة')} (${fee})`,
    to && `${translate('إلى')} ${to}`,
  ];
  return (
    <Box style={styles.gift}>
      <IconLine icon={Gift} weight="bold">
        {titleParts.filter(Boolean).join(' ')}
      </IconLine>
      {message ? <Text userContent>{`«${message}»`}</Text> : null}
      {hidePrices ? (
        <Text size={13} color={colors.ink2}>
          {isSeller ? 'لا تضع الفاتورة أو الأسعار داخل الشحنة.' : 'ستُخفى الأسعار من الشحنة.'}
        </Text>
      ) : null}
      {wrapUnavailable ? (
        <Text color={colors.red}>هذا المتجر لا يقدم تغليف الهدايا؛ تُرسل الرسالة فقط.</Text>
      ) : null}
    </Box>
  );
}

function IconLine({
  icon,
  weight,
  children,
}: {
  icon: Glyph;
  weight?: 'bold';
  children: ReactNode;
}) {
  return (
    <Box style={ui.row}>
      <Icon of={icon} size={18} color={colors.ink2} />
      <Text weight={weight} style={styles.words}>
        {children}
      </Text>
    </Box>
  );
}

const styles = {
  gift: { ...ui.box, padding: 12, gap: 6 },
  words: { flex: 1 },
} as const;
