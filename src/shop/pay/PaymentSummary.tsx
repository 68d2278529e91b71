/*
 * Shows the state of a payment as a card: an icon on a coloured tile, a headline, then the title,
 * amount and method. The status picks one entry from a table, and that entry decides headline,
 * icon and colour together. A status without an entry is shown as still waiting.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import Clock from 'lucide-react-native/icons/clock';
import Undo from 'lucide-react-native/icons/undo-2';

import type { Payment } from '@/core/wire/payments';
import { card } from '@/kit/controls/menu';
import { Icon, type Glyph } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { tones, type Tone } from '@/kit/look/tones';
import { hasKey } from '@/lib/collections';
import { translate } from '@/locale/translate';

import { egp } from '../amounts';

interface StatusView {
  headline: string;
  glyph: Glyph;
  tone: Tone;
}

/**
 * Kept out of the table because it is the fallback, not the view of one status.
 */
const WAITING: StatusView = { headline: 'بانتظار إكمال الدفع', glyph: Clock, tone: 'amber' };

/**
 * The keys are values of `payment.status`. A new final status needs an entry here, or the payer
 * will be told that the payment is still waiting.
 */
const STATUS_VIEWS: Record<string, StatusView> = {
  paid: { headline: 'تم الدفع بنجاح', glyph: CircleCheck, tone: 'green' },
  cod: { headline: 'تم تأكيد الطلب — الدفع عند الاستلام', glyph: CircleCheck, tone: 'green' },
  failed: { headline: 'لم يكتمل الدفع', glyph: CircleX, tone: 'red' },
  expired: { headline: 'انتهت مهلة الدفع', glyph: Clock, tone: 'grey' },
  cancelled: { headline: 'أُلغيت العملية', glyph: CircleX, tone: 'grey' },
  refunded: { headline: 'رُد المبلغ', glyph: Undo, tone: 'blue' },
};

export function PaymentSummary({ payment }: { payment: Payment }) {
  const { title, status, amount, methodLabel } = payment;
  // The record's type promises a view for any string, so the key is checked first and a miss
  // becomes `undefined`.
  const view = hasKey(STATUS_VIEWS, status) ? STATUS_VIEWS[status] : undefined;
  // For example, `refunded` gives the blue undo icon, while a status that isn't listed gives the
  // amber clock.
  const { headline, glyph, tone } = view ?? WAITING;
  return (
    <Box style={styles.summary}>
      <Box style={[styles.glyph, { backgroundColor: tones[tone].tile }]}>
        <Icon of={glyph} size={34} color={tones[tone].icon} />
      </Box>
      <Text accessibilityLiveRegion="polite" weight="bold" size={22} style={styles.centred}>
        {headline}
      </Text>
      <Text userContent color={colors.ink2} style={styles.centred}>
        {translate(title)}
      </Text>
      <Text userContent weight="black" size={26} color={colors.navy}>
        {egp(amount)}
      </Text>
      <Text color={colors.ink2}>{methodLabel}</Text>
    </Box>
  );
}

/**
 * `as const` keeps values such as 'center' as literal types, which style props need. The tile is a
 * circle because its radius, 34, is half of its side, 68.
 */
const styles = {
  summary: { ...card, alignItems: 'center', padding: 20, gap: 8 },
  glyph: {
    width: 68,
    height: 68,
    borderRadius: 34,
    alignItems: 'center',
    justifyContent: 'center',
  },
  centred: { textAlign: 'center' },
} as const;
