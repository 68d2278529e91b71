/*
 * Shows the payments page: the balances on top, a choice of tabs, and the chosen tab below.
 * `PaymentsScreen` decides whether the page is available, and `Hub` loads one overview that all
 * tabs share. The tabs also share one `commands` object, so a running command locks the whole tab
 * area, and its result appears in the footer. The chosen tab is kept in the route and not in
 * state, so a link can open any of them.
 */
import { useRouter } from 'expo-router';
import Megaphone from 'lucide-react-native/icons/megaphone';
import Wallet from 'lucide-react-native/icons/wallet';

import { useCapabilities } from '@/core/capabilities';
import { Pay } from '@/core/payApi';
import { useSession } from '@/core/SessionProvider';
import { readPaymentsHub, type PaymentsOverview } from '@/core/wire/paymentsOverview';
import { Choices } from '@/kit/controls/Choice';
import { Empty, Feedback, Loaded } from '@/kit/data/states';
import { useResource } from '@/kit/data/useResource';
import { mayChangeSection } from '@/kit/forms/useUnsaved';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { Screen, ScreenBody } from '@/kit/frames/Screen';
import { useRouteParams } from '@/kit/frames/useRouteParams';
import { Box, Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';

import { DIGITAL_PURCHASES, egp } from '../amounts';
import { useCommands } from './commands';
import { DealsTab } from './DealsTab';
import { EarningsTab } from './EarningsTab';
import { InvoicesTab } from './InvoicesTab';
import { PromoteTab } from './PromoteTab';
import { PurchasesTab } from './PurchasesTab';
import { WalletTab } from './WalletTab';

/** The user's wallet, purchases, earnings, protected deals and invoices. */
export function PaymentsScreen() {
  const { payments, paymentHistory } = useCapabilities();
  // `paymentHistory` decides whenever it is set: true shows the page even if payments are off, and
  // false hides it even if they are on. Only null or undefined falls back to `payments`.
  const isAvailable = paymentHistory ?? payments;
  if (!isAvailable) {
    return (
      <Screen title={TITLE}>
        <Empty
          glyph={Wallet}
          title="المدفوعات داخل تافريو غير متاحة بعد"
          message="اتفق مع المعلن مباشرة وعاين المنتج قبل أي دفع."
        />
      </Screen>
    );
  }
  // `Hub` brings its own `ScreenBody` with a footer, so the outer screen must not scroll as well.
  return (
    <MemberScreen title={TITLE} scroll={false}>
      <Hub />
    </MemberScreen>
  );
}

function Hub() {
  const userId = useSession((session) => session.user?.id);
  // The user's id is a dependency, so another user signing in loads the overview again and does
  // not see the previous user's money.
  const hub = useResource(() => Pay.overview().then(readPaymentsHub), [userId]);
  const commands = useCommands(hub);
  const { error, notice } = commands;
  const { promotions, eligibility } = useCapabilities();
  const router = useRouter();
  const { tab } = useRouteParams('tab');
  // A missing or unknown tab opens the wallet. That includes "promote" when `DIGITAL_PURCHASES` is
  // off, because `TABS` then lacks it.
  const currentTab = TABS.find(({ value }) => value === tab)?.value ?? 'wallet';
  // Without promotions the tab is not offered, but a link to it still counts as the current tab.
  // The page then gives the reason why promoting is unavailable.
  const tabs = TABS.filter(({ value }) => value !== 'promote' || promotions);

  async function openTab(next: string): Promise<void> {
    // Changing the tab unmounts its forms, so the user is asked first if something typed would be
    // lost. A press on the current tab does nothing and asks nothing.
    if (next === currentTab || !(await mayChangeSection())) return;
    // Runs after the user has agreed, so a refused change keeps the message. Without it, the
    // result of the old tab would stay in the footer under the new one.
    commands.clearResult();
    // Changes the parameter that `currentTab` is read from, which renders the new tab.
    router.setParams({ tab: next });
  }

  return (
    // The footer shows the results, because it is visible at any scroll position.
    <ScreenBody footer={error || notice ? <Feedback error={error} notice={notice} /> : null}>
      <Loaded of={hub}>
        {({ overview: data }) =>
          data ? (
            <>
              <BalanceCard {...data.balances} />
              <Choices
                oneLine
                toEdges
                value={currentTab}
                items={tabs}
                onChange={(next) => void openTab(next)}
              />
              <Locked while={commands.busy}>
                {currentTab === 'wallet' ? <WalletTab overview={data} commands={commands} /> : null}
                {currentTab === 'promote' && promotions ? (
                  <PromoteTab overview={data} commands={commands} />
                ) : null}
                {currentTab === 'promote' && !promotions ? (
                  <Empty glyph={Megaphone} title={eligibility?.reason || 'الترويج غير متاح'} />
                ) : null}
                {currentTab === 'purchases' ? (
                  <PurchasesTab overview={data} commands={commands} />
                ) : null}
                {currentTab === 'earnings' ? (
                  <EarningsTab overview={data} commands={commands} />
                ) : null}
                {currentTab === 'deals' ? <DealsTab overview={data} commands={commands} /> : null}
                {currentTab === 'invoices' ? <InvoicesTab invoices={data.invoices} /> : null}
              </Locked>
            </>
          ) : (
            <Empty glyph={Wallet} title="المدفوعات غير مفعّلة بعد" />
          )
        }
      </Loaded>
    </ScreenBody>
  );
}

const TITLE = 'المحفظة والمدفوعات';

/**
 * The order here is the order on the page. `as const` keeps each value a literal type, so a
 * comparison with a misspelled tab name fails the type check.
 */
const TABS = [
  { value: 'wallet', label: 'المحفظة' },
  ...(DIGITAL_PURCHASES ? [{ value: 'promote', label: 'الترويج والباقات' } as const] : []),
  { value: 'purchases', label: 'مشترياتي' },
  { value: 'earnings', label: 'أرباحي' },
  { value: 'deals', label: 'صفقاتي المحمية' },
  { value: 'invoices', label: 'الفواتير' },
] as const;

/**
 * Amounts are piastres, so a wallet of 10,000 shows as 100 pounds. The earnings have their own
 * line, because they are not part of the wallet's balance.
 */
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

/**
 * The card is filled with the primary colour, which is why its texts are set to white.
 */
const styles = {
  balance: {
    padding: 20,
    gap: 6,
    borderRadius: radius.surface,
    backgroundColor: colors.primary,
  },
} as const;
