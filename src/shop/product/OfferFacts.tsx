/*
 * Words the delivery, shipping and stock facts of an offer as short lines. Each function collects
 * its possible parts in an array, where a condition that fails leaves a falsy value instead of
 * text, and then joins the rest. `Arrival` and `Shipping` are separate from `OfferFacts` so that
 * the card can place its cart button between them.
 */
import CalendarCheck from 'lucide-react-native/icons/calendar-check';
import Truck from 'lucide-react-native/icons/truck';

import { money } from '@/core/amounts';
import type { ShopOffer } from '@/core/wire/shop/offer';
import { Icon, type Glyph } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { asWritten } from '@/lib/ltr';
import { joined } from '@/locale/joined';
import { translate } from '@/locale/translate';

import { dayLabel } from '../dayLabel';

export function Arrival({ promise }: Pick<ShopOffer, 'promise'>) {
  if (!promise) return null;
  const { date, basis, cutoff } = promise;
  // Joined with spaces because the parts form one sentence: the day, then the local branch, then
  // the time to order by.
  const parts = [
    `يصلك ${dayLabel(date)}`,
    basis === 'local-stock' && 'من فرع في محافظتك',
    cutoff && `إذا طلبت قبل ${cutoff}`,
  ];
  return <Fact of={CalendarCheck} color={colors.ok} text={joined(parts, ' ')} />;
}

export function Shipping({ offer, governorate }: { offer: ShopOffer; governorate: string }) {
  const { fee, freeAbove, mode } = offer.shipping;
  // A fee of 50 with `freeAbove` 1000 gives the fee and then the threshold; a fee of 0 reads as
  // free shipping. The last part warns that the fee depends on the governorate, as long as none is
  // chosen.
  const parts = [
    fee > 0 ? `شحن ${money(fee, offer.currency)}` : 'شحن مجاني',
    freeAbove > 0 && `مجاني فوق ${money(freeAbove, offer.currency)}`,
    mode === 'governorate' && !governorate && 'حسب المحافظة',
  ];
  return <Fact of={Truck} color={colors.ink} text={joined(parts)} />;
}

/** Stock, warranty, extra services, delivery slots and branches, one line each. */
export function OfferFacts({ offer }: { offer: ShopOffer }) {
  const { stock, warranty, addons, branches, bulky, slots, currency } = offer;
  // A fee of 0 means free. Null means that the service isn't offered, and is filtered out below
  // before this is called.
  const feeText = (fee: number) => (fee ? money(fee, currency) : translate('مجاني'));
  const services = [
    addons.install !== null && `${translate('تركيب')} ${feeText(addons.install)}`,
    addons.haul !== null && `${translate('رفع الجهاز القديم')} ${feeText(addons.haul)}`,
  ];
  // Only the first slot and its first date are used. Without a slot the line for bulky items is
  // dropped; with a slot but no date it shows a dash.
  const [slot] = slots;
  const day = slot?.next[0]?.date;
  const pickups = branches.map(({ name, quantity }) => `${name} (${quantity})`);
  // The text of a line is also its React key, so two lines must not be equal; here they begin with
  // different words.
  const lines = [
    joined([`متاح ${stock}`, warranty ? asWritten(warranty) : 'لم يحدد البائع ضمانًا']),
    services.some(Boolean) && `${translate('إضافات عند الطلب:')} ${joined(services)}`,
    bulky &&
      slot &&
      `قطعة كبيرة: تختار يوم وفترة التوصيل عند الطلب (أقرب موعد ${day ? dayLabel(day) : '—'}).`,
    pickups.length > 0 && `${translate('متاح للاستلام من:')} ${joined(pickups)}`,
  ];
  return (
    <Box style={styles.lines}>
      {lines.map((line) =>
        line ? (
          <Text key={line} size={12} color={colors.ink2}>
            {line}
          </Text>
        ) : null,
      )}
    </Box>
  );
}

function Fact({ of, color, text }: { of: Glyph; color: string; text: string }) {
  return (
    <Box style={styles.fact}>
      <Icon of={of} size={16} color={color} />
      <Text size={13} color={color} style={styles.words}>
        {text}
      </Text>
    </Box>
  );
}

const styles = {
  lines: { gap: 2 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  words: { flex: 1 },
} as const;
