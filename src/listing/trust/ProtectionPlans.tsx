/*
 * Shows the protection plans for a listing and saves the one the buyer picks. A tap shows at once
 * through `tappedPlan`, while the request waits its turn in `queue`. `taps` tells whether a tap is
 * still the latest, both before sending and when clearing the tapped plan. Once that is cleared,
 * the plan held in `data` shows again.
 */
import { useState } from 'react';

import { Comms } from '@/core/accountApi';
import { serialForUser } from '@/core/token';
import { readPlans, type ProtectionPlan } from '@/core/wire/listingTrust';
import { Section } from '@/kit/content/Section';
import { Choice } from '@/kit/controls/Choice';
import { notifyError } from '@/kit/data/errors';
import { useQuietResource } from '@/kit/data/useResource';
import { num } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { latest } from '@/lib/latest';
import { counted } from '@/locale/counted';

/**
 * Null means that no plan is chosen.
 */
type PlanId = ProtectionPlan['id'] | null;

/** Protection plans for a device. At most one can be added to its order. */
export function ProtectionPlans({ listingId }: { listingId: number }) {
  const { data, setData } = useQuietResource(
    () => Comms.plans(listingId).then(readPlans),
    [listingId],
  );
  /** The tapped plan while it is being saved; otherwise undefined, and the saved plan shows. */
  const [tappedPlan, setTappedPlan] = useState<PlanId>();
  // React calls the passed function once, on the first render, so the same queue serves all taps;
  // `taps` below works the same way.
  const [queue] = useState(serialForUser);
  const [taps] = useState(latest);
  if (!data?.plans.length) return null;
  const savedPlan = data.selection?.plan_id ?? null;
  // Compares with undefined because null is a real choice. With plan 5 saved and just tapped off,
  // `??` would go on showing 5.
  const shownPlan = tappedPlan === undefined ? savedPlan : tappedPlan;

  /** Sends one request at a time, and only the last tap. After an error, the saved plan stays. */
  function choose(plan: PlanId) {
    const tap = taps.next();
    setTappedPlan(plan);
    const saving = queue(async () => {
      // Checked when the turn comes, not at the tap. If A is being sent while B and then C are
      // tapped, B is skipped and C is sent next.
      if (!tap.current) return;
      await Comms.selectPlan(listingId, plan);
      setData((data) => data && { ...data, selection: plan === null ? null : { plan_id: plan } });
    });
    // The error is caught first, so the tapped plan is cleared after a failure too. A superseded
    // tap clears nothing, as a newer one is showing.
    void saving.catch(notifyError).then(() => tap.current && setTappedPlan(undefined));
  }

  return (
    <Section title="خطط الحماية والضمان الممتد">
      {data.plans.map((plan) => {
        // Tapping the selected plan sends null, which removes it.
        const selected = plan.id === shownPlan;
        return (
          <Box key={plan.id} style={styles.plan}>
            <Choice
              wide
              label={planText(plan)}
              selected={selected}
              onPress={() => choose(selected ? null : plan.id)}
            />
            {selected && plan.terms ? (
              <Text size={12} color={colors.ink2}>
                {plan.terms}
              </Text>
            ) : null}
          </Box>
        );
      })}
      <Text size={12} color={colors.ink2}>
        تُضاف الخطة المختارة إلى طلبك وتُفعَّل بعد إتمام الدفع الإلكتروني.
      </Text>
    </Section>
  );
}

function planText({ name, months, price, partner }: ProtectionPlan): string {
  const offer = `${name} — ${counted(months, 'شهر')} — ${num(price)} ج.م`;
  return partner ? `${offer} (${partner})` : offer;
}

const styles = { plan: { gap: 6 } } as const;
