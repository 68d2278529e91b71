import Wallet from 'lucide-react-native/icons/wallet';

import { useCapabilities } from '@/core/capabilities';
import { Pay } from '@/core/payApi';
import { useSession } from '@/core/SessionProvider';
import { readPaymentsOverview, type PaymentsOverview } from '@/core/wire/paymentsOverview';
import { Box } from '@/kit/primitives';
import { Screen, ScreenBody } from '@/kit/Screen';
import { AuthGate, Empty, Feedback, Loaded } from '@/kit/states';
import { Text } from '@/kit/Text';
import { colors, radius } from '@/kit/theme';
import { useAction } from '@/kit/useAction';
import { useResource } from '@/kit/useResource';

import { egp } from '../amounts';
import { DealsTab } from './DealsTab';

/** The one place for the money that Tavrio keeps for somebody. */
export function PaymentsScreen() {
  const { payments, paymentHistory = payments } = useCapabilities();
  return (
    <Screen title="المحفظة والمدفوعات" scroll={false}>
      {paymentHistory ? (
        <AuthGate>
          <Hub />
        </AuthGate>
      ) : (
        <Empty
          glyph={Wallet}
          title="المدفوعات داخل تافريو غير متاحة بعد"
          message="اتفق مع المعلن مباشرة وعاين المنتج قبل أي دفع."
        />
      )}
    </Screen>
  );
}

function Hub() {
  const user = useSession((session) => session.user?.id);
  const overview = useResource(() => Pay.overview().then(readPaymentsOverview), [user]);
  const action = useAction();
  const { error, notice } = action;

  return (
    // What came of a step shows wherever the list was scrolled to.
    <ScreenBody footer={error || notice ? <Feedback error={error} notice={notice} /> : null}>
      <Loaded of={overview}>
        {({ enabled, balances, deals, capabilities }) =>
          enabled ? (
            <>
              <BalanceCard {...balances} />
              <DealsTab
                deals={deals}
                courier={capabilities.courier}
                action={action}
                reload={overview.reload}
              />
            </>
          ) : (
            <Empty glyph={Wallet} title="المدفوعات غير مفعّلة بعد" />
          )
        }
      </Loaded>
    </ScreenBody>
  );
}

function BalanceCard({ wallet, available, held }: PaymentsOverview['balances']) {
  return (
    <Box style={styles.balance}>
      <Text color="#fff">رصيد المحفظة</Text>
      <Text userContent weight="black" size={30} color="#fff">
        {egp(wallet)}
      </Text>
      <Text size={13} color="#fff">
        {`أرباح متاحة ${egp(available)} · محجوزة ${egp(held)}`}
      </Text>
    </Box>
  );
}

const styles = {
  balance: {
    padding: 20,
    gap: 6,
    borderRadius: radius.surface,
    backgroundColor: colors.primary,
  },
} as const;
