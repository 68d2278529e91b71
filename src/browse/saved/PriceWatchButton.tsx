/*
 * Shows a switch for price alerts on one listing, with a form for an optional target price. The
 * server's answer is the only source of the switch's state: it is loaded for signed-in users and
 * replaced by the reply to each change. Turning alerts off takes one press, while turning them on
 * goes through the form, and both end in `watchPrice`.
 */
import Bell from 'lucide-react-native/icons/bell';
import { useState } from 'react';

import { Api } from '@/core/marketApi';
import { useSession } from '@/core/SessionProvider';
import { readPriceWatch, type PriceWatch } from '@/core/wire/alerts';
import { IconTile } from '@/kit/controls/menu';
import { SwitchMark } from '@/kit/controls/SwitchRow';
import { useAction } from '@/kit/data/useAction';
import { useQuietResource } from '@/kit/data/useResource';
import { useSignInFirst } from '@/kit/data/useSignInFirst';
import { FormSheet } from '@/kit/forms/FormSheet';
import { num } from '@/kit/look/format';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';

interface PriceWatchButtonProps {
  /**
   * With 0 or less the button shows nothing and asks the server nothing.
   */
  listing: number;
  /**
   * The current price, which a target must stay below.
   */
  price: number;
  /** The short sign, such as "ج.م". */
  currency: string;
}

const TITLE = 'نبّهني إذا قام المعلن بتخفيض السعر';

/** Turns on alerts for any lower price of the listing, or only for a target price. */
export function PriceWatchButton({ listing: listingId, price, currency }: PriceWatchButtonProps) {
  const signedIn = useSession((session) => session.user !== null);
  const signInFirst = useSignInFirst();
  const { run, busy } = useAction({ alerts: true });
  const [isFormOpen, setIsFormOpen] = useState(false);

  // A dependency of the resource below, so signing in loads the state that was null for the guest.
  const mayWatch = listingId > 0 && signedIn;
  const { data: watch, setData } = useQuietResource(
    async () => (mayWatch ? readPriceWatch(await Api.priceWatch(listingId)) : null),
    [listingId, mayWatch],
  );
  // Comes after the hooks, which React needs to run in the same order at every render.
  if (listingId <= 0) return null;

  // Reads as off while the state is unknown, be it still loading or not asked for.
  const watching = watch?.watching ?? false;
  // A null target means any lower price. The switch, colours and status text change only once the
  // server has replied, so a failed request leaves them as they were.
  async function watchPrice(isOn: boolean, target: number | null = null): Promise<void> {
    setData(readPriceWatch(await Api.setPriceWatch(listingId, isOn, target)));
  }

  // In the form's `save`, an empty target or 0 becomes null.
  return (
    <>
      <Tap
        accessibilityRole="switch"
        accessibilityLabel={TITLE}
        checked={watching}
        busy={busy}
        onPress={() =>
          signInFirst(() => (watching ? void run(() => watchPrice(false)) : setIsFormOpen(true)))
        }
        style={[styles.row, watching && styles.watching]}
      >
        <IconTile Icon={Bell} tone={watching ? 'green' : 'navy'} />
        <Box style={styles.words}>
          <Text weight="bold" size={15} color={watching ? colors.ok : colors.ink}>
            {TITLE}
          </Text>
          <Text size={13} color={colors.ink2}>
            {statusText(watch, currency)}
          </Text>
        </Box>
        <SwitchMark on={watching} />
      </Tap>
      <FormSheet
        alerts
        visible={isFormOpen}
        title={TITLE}
        intro={`السعر الحالي ${num(price)} ${currency}. سنرسل لك إشعارًا عند أي انخفاض، أو حدّد سعرًا تريده.`}
        fields={[
          {
            key: 'target',
            label: `نبّهني إذا وصل السعر إلى (اختياري، ${currency})`,
            kind: 'whole',
            // The target must be strictly lower: at a price of 500, 499 passes and 500 gets the
            // message.
            check: (target: number) =>
              target < price ? undefined : 'السعر المستهدف يجب أن يكون أقل من السعر الحالي.',
          },
        ]}
        action="فعّل التنبيه"
        save={({ target }) => watchPrice(true, target || null)}
        onClose={() => setIsFormOpen(false)}
      />
    </>
  );
}

/**
 * An alert set here comes before the favourite: a listing that has both shows the alert's text,
 * with the target if there is one. A null `watch` gets the last text, the invitation.
 */
function statusText(watch: PriceWatch | null, currency: string): string {
  if (watch?.watching) {
    return watch.target
      ? `مفعّل — سننبهك عند ${num(watch.target)} ${currency} أو أقل`
      : 'مفعّل — يصلك إشعار فور أي تخفيض';
  }
  return watch?.favorite
    ? 'الإعلان في محفوظاتك: يصلك تنبيه تلقائي عند أي تخفيض'
    : 'إشعار فوري، ويمكنك تحديد السعر الذي تنتظره';
}

const styles = {
  row: {
    flexDirection: 'row',
    gap: 12,
    padding: 14,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: bgTone('#E5E7EB'),
    backgroundColor: bgTone('#fff'),
  },
  watching: { borderColor: colors.ok, backgroundColor: colors.okSoft },
  words: { flex: 1, gap: 2 },
} as const;
