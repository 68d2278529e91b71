import Bell from 'lucide-react-native/icons/bell';
import { useState } from 'react';

import { Api } from '@/core/marketApi';
import { useSession } from '@/core/SessionProvider';
import type { PriceWatch } from '@/core/wire/alerts';
import { Button } from '@/kit/Button';
import { notifyError } from '@/kit/errors';
import { num } from '@/kit/format';
import { IconTile } from '@/kit/menu';
import { Box, Tap } from '@/kit/primitives';
import { NumberField } from '@/kit/RangeFields';
import { Sheet } from '@/kit/sheets';
import { SwitchMark } from '@/kit/SwitchRow';
import { Text } from '@/kit/Text';
import { bgTone, colors } from '@/kit/theme';
import { useAction } from '@/kit/useAction';
import { useSignedIn } from '@/kit/useSignedIn';

import { useLookup } from '../useLookup';

export interface PriceWatchButtonProps {
  listing: number;
  price: number;
  /** The short sign, as "ج.م". */
  currency: string;
}

const TITLE = 'نبّهني إذا قام المعلن بتخفيض السعر';

/** Tells when a listing gets cheaper, by any amount or down to a price. */
export function PriceWatchButton({ listing, price, currency }: PriceWatchButtonProps) {
  const userId = useSession((session) => session.user?.id);
  const need = useSignedIn();
  const { run, busy } = useAction({ alerts: true });
  const [asking, setAsking] = useState(false);

  const subject = listing > 0 && userId !== undefined ? `${listing} ${userId}` : null;
  const found = useLookup(subject, () => Api.priceWatch(listing));
  const [changed, setChanged] = useState<{ subject: string | null; watch: PriceWatch }>();
  const watch = changed?.subject === subject ? changed?.watch : found;
  if (listing <= 0) return null;

  const watching = watch?.watching ?? false;
  const save = (on: boolean, target: number | null = null) =>
    run(async () => {
      setChanged({ subject, watch: await Api.setPriceWatch(listing, on, target) });
      setAsking(false);
    });

  return (
    <>
      <Tap
        accessibilityRole="switch"
        accessibilityLabel={TITLE}
        checked={watching}
        busy={busy}
        onPress={() => need(() => (watching ? void save(false) : setAsking(true)))}
        style={[styles.row, watching && styles.watching]}
      >
        <IconTile Icon={Bell} tone={watching ? 'green' : 'navy'} />
        <Box style={styles.words}>
          <Text weight="bold" size={15} color={watching ? colors.ok : colors.ink}>
            {TITLE}
          </Text>
          <Text size={13} color={colors.ink2}>
            {statusOf(watch, currency)}
          </Text>
        </Box>
        <SwitchMark on={watching} />
      </Tap>
      <Sheet visible={asking} title={TITLE} onClose={() => setAsking(false)}>
        <TargetForm
          price={price}
          currency={currency}
          busy={busy}
          onSave={(target) => void save(true, target)}
        />
      </Sheet>
    </>
  );
}

function TargetForm({
  price,
  currency,
  busy,
  onSave,
}: Omit<PriceWatchButtonProps, 'listing'> & {
  busy: boolean;
  onSave: (target: number | null) => void;
}) {
  const [target, setTarget] = useState<number>();
  const tooHigh = target !== undefined && target >= price;
  return (
    <Box style={styles.form}>
      <Text color={colors.ink2}>
        {`السعر الحالي ${num(price)} ${currency}. سنرسل لك إشعارًا عند أي انخفاض، أو حدّد سعرًا تريده.`}
      </Text>
      <NumberField
        label={`نبّهني إذا وصل السعر إلى (اختياري، ${currency})`}
        value={target}
        onChange={setTarget}
      />
      <Button
        title="فعّل التنبيه"
        busy={busy}
        onPress={() =>
          tooHigh
            ? notifyError(new Error('السعر المستهدف يجب أن يكون أقل من السعر الحالي.'))
            : onSave(target || null)
        }
      />
    </Box>
  );
}

function statusOf(watch: PriceWatch | null | undefined, currency: string): string {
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
  form: { gap: 18, paddingHorizontal: 20, paddingTop: 4, paddingBottom: 4 },
} as const;
