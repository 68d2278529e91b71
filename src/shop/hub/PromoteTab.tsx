/*
 * Renders the tab where plans, the membership and the other products on sale are bought, and where
 * the budget for sponsored products is funded. The payment method, coupon and company are held
 * once in `PromoteTab` and go into the command of whichever product is pressed. `productsOnSale`
 * decides which products appear, by their kind and the user's capabilities. `AdBudget` keeps its
 * own amount and uses neither method nor coupon, since its money moves between the wallet and the
 * ads balance.
 */
import { useState } from 'react';

import { planName } from '@/core/companies';
import type { PaymentsOverview } from '@/core/wire/paymentsOverview';
import { Section } from '@/kit/content/Section';
import { Choices } from '@/kit/controls/Choice';
import { AmountField } from '@/kit/forms/AmountField';
import { Box, ItemNameContext } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { readWhole } from '@/lib/digits';
import { translate } from '@/locale/translate';

import { egp, piastresOf } from '../amounts';
import { CouponField } from '../pay/CouponField';
import { Methods } from '../pay/Methods';
import { CommandButton } from './CommandButton';
import type { Commands, HubTabProps } from './commands';

/** Sells plans and the membership, and funds the budget for sponsored products. */
export function PromoteTab({ overview, commands }: HubTabProps) {
  const { methods, companies, capabilities, balances } = overview;
  // Starts with the first method offered, or undefined if there is none, which disables all the
  // buy buttons. The initial value counts only on the first render, so a reloaded overview doesn't
  // reset the user's choice.
  const [method, setMethod] = useState(methods.product[0]?.key);
  // Undefined for a user without companies. Products for companies are then still listed but can't
  // be bought.
  const [companyId, setCompanyId] = useState(companies[0]?.id);
  const [coupon, setCoupon] = useState('');
  const products = productsOnSale(overview);
  return (
    <>
      <Section title="وسيلة الدفع">
        <Methods of={methods.product} chosen={method} choose={setMethod} />
        <CouponField value={coupon} onChange={setCoupon} />
        <Text size={12} color={colors.ink2}>
          الأسعار شاملة ضريبة القيمة المضافة. لترويج إعلان افتحه من «إعلاناتي» واضغط «روّج الإعلان».
        </Text>
      </Section>
      <Section title="باقات ومتجر وعضوية">
        {companies.length ? (
          <Choices<string | undefined>
            value={companyId}
            items={companies.map(({ id, name, plan }) => ({
              value: id,
              label: `${name} (${translate(planName(plan || 'starter'))})`,
            }))}
            onChange={setCompanyId}
          />
        ) : null}
        {!companies.length && products.some(({ target }) => target === 'company') ? (
          <Text size={13} color={colors.ink2}>
            الباقات لمن يدير شركة على تافريو.
          </Text>
        ) : null}
        {products.map(({ key, title, amount, target }) => {
          // Only a product for a company sends the chosen company as its target. Without a
          // company, such a product is disabled even when a method is chosen, while the membership
          // needs only the method.
          const forCompany = target === 'company';
          return (
            <Box key={key} style={ui.between}>
              <Text weight="medium" style={styles.title}>
                {title}
              </Text>
              <ItemNameContext value={translate(title)}>
                <CommandButton
                  title={egp(amount)}
                  commands={commands}
                  command={{
                    action: 'buy',
                    product: key,
                    target: forCompany ? companyId : undefined,
                    method,
                    coupon: coupon || undefined,
                  }}
                  successText="تم تفعيل الخدمة."
                  disabled={!method || (forCompany && !companyId)}
                />
              </ItemNameContext>
            </Box>
          );
        })}
      </Section>
      {capabilities.sponsored ? <AdBudget balance={balances.ads} commands={commands} /> : null}
    </>
  );
}

/** Leaves out promotion, which has its own page, and gift cards, which the wallet tab sells. */
const productsOnSale = ({ products, capabilities }: PaymentsOverview) =>
  products.filter(({ kind, target }) => {
    // Checked before the kinds below, so a product for a listing is left out whatever its kind.
    if (target === 'listing' || kind === 'giftcard') return false;
    // Plans and the membership each depend on a capability of their own. Any other kind that gets
    // past the first check is shown without a condition.
    if (kind === 'plan') return capabilities.sellerPlans;
    if (kind === 'membership') return capabilities.membership;
    return true;
  });

/**
 * `balance` is in piastres. Funding sends an amount, but withdrawing sends none and returns what
 * is unused, so it is disabled at a balance of zero or less. An unreadable amount doesn't disable
 * funding: pressing the button then brings a message that asks for the amount.
 */
function AdBudget({ balance, commands }: { balance: number; commands: Commands }) {
  // Kept as the typed text and converted on each render: '500' is sent as 50000 piastres.
  const [pounds, setPounds] = useState('500');
  return (
    <Section title="ميزانية المنتجات الممولة">
      <Text color={colors.ink2}>
        {`رصيد الإعلانات ${egp(balance)} — يُخصم الإنفاق الفعلي لحملاتك، وتتوقف الحملات عند نفاده.`}
      </Text>
      <AmountField
        read={readWhole}
        label="مبلغ التمويل من المحفظة بالجنيه"
        value={pounds}
        onChangeText={setPounds}
        keyboardType="number-pad"
        maxLength={9}
      />
      <CommandButton
        title="تمويل من المحفظة"
        commands={commands}
        command={{ action: 'ads.fund', amount: piastresOf(pounds) }}
        successText="مُوّلت ميزانية الإعلانات."
      />
      <CommandButton
        outline
        title="استرجاع الرصيد غير المستخدم"
        commands={commands}
        command={{ action: 'ads.withdraw' }}
        successText="أعيد الرصيد إلى محفظتك."
        disabled={balance <= 0}
      />
    </Section>
  );
}

const styles = { title: { flex: 1 } } as const;
