/*
 * Shows two sections: subscriptions with their status and end date, and plan credits with the
 * number left and their expiry. Both lists come from `overview`, and a short text stands in for an
 * empty one. The only command sent from here cancels automatic renewal. Its button appears only
 * while a subscription is active and still set to renew, so it goes away once reloaded data says
 * otherwise.
 */
import { planName } from '@/core/companies';
import type { PaymentsOverview } from '@/core/wire/paymentsOverview';
import { Section } from '@/kit/content/Section';
import { dayText, num, untilText } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { translate } from '@/locale/translate';

import { CommandButton } from './CommandButton';
import type { Commands } from './commands';
import { Row } from './Row';
import { statusOf } from './statuses';

interface PlanSubscriptionsProps {
  /**
   * Only these two parts are required, so a caller may pass a whole overview, as `PurchasesTab`
   * does. Dates that `dayText` turns into empty text are shown as a dash.
   */
  overview: Pick<PaymentsOverview, 'subscriptions' | 'credits'>;
  /**
   * Shared with the rest of the page. Each cancellation carries its subscription's `id`, which
   * tells the commands of several rows apart.
   */
  commands: Commands;
}

/** The user's monthly subscriptions, and how many listings their plans still include. */
export const PlanSubscriptions = ({
  overview: { subscriptions, credits },
  commands,
}: PlanSubscriptionsProps) => (
  <>
    <Section title="الاشتراكات">
      {subscriptions.length ? null : <Text color={colors.ink2}>لا اشتراكات.</Text>}
      {subscriptions.map(({ id, kind, plan, status, current_end, auto_renew }) => (
        <Box key={id} style={styles.subscription}>
          <Row
            title={kind === 'membership' ? 'عضوية تافريو' : `باقة ${translate(planName(plan))}`}
            value={statusOf(status).label}
            note={untilText(dayText(current_end) || '—')}
          />
          {auto_renew && status === 'active' ? (
            <CommandButton
              outline
              title="إلغاء التجديد التلقائي"
              commands={commands}
              command={{ action: 'subscription.cancel', id }}
              successText="أُلغي التجديد؛ يبقى الاشتراك حتى نهاية مدته."
            />
          ) : null}
        </Box>
      ))}
    </Section>
    <Section title="أرصدة الباقات">
      {credits.length ? null : <Text color={colors.ink2}>لا أرصدة.</Text>}
      {credits.map(({ id, scope, remaining, expires_at }) => (
        <Row
          key={id}
          title={scope === 'jobs' ? 'نشر وظائف' : 'إعلانات في الأقسام المدفوعة'}
          value={num(remaining)}
          note={untilText(dayText(expires_at) || '—')}
        />
      ))}
    </Section>
  </>
);

const styles = { subscription: { gap: 10 } } as const;
