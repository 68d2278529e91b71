/*
 * Lists the user's invoices with their number, kind and total, where the total is also the button
 * that opens the invoice. The invoice is a page of the public website, addressed by `id` and not
 * by the visible number. Since the button's title is only an amount, `ItemNameContext` supplies
 * the invoice number around it. Nothing is loaded or stored here.
 */
import { publicSiteUrl } from '@/core/settings';
import type { PaymentsOverview } from '@/core/wire/paymentsOverview';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { openExternal } from '@/kit/frames/links';
import { Box, ItemNameContext } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { ltr } from '@/lib/ltr';

import { egp } from '../amounts';

/** Lists invoices and receipts. A press opens one in the browser. */
export const InvoicesTab = ({ invoices }: Pick<PaymentsOverview, 'invoices'>) => (
  <Section title="الفواتير والإيصالات">
    {invoices.length ? null : <Text color={colors.ink2}>لا فواتير بعد.</Text>}
    {invoices.map(({ id, number, kind, total }) => (
      <Box key={id} style={ui.between}>
        <Box style={styles.words}>
          <Text userContent weight="medium">
            {ltr(number)}
          </Text>
          <Text size={13} color={colors.ink2}>
            {KINDS.get(kind) ?? 'فاتورة خدمة'}
          </Text>
        </Box>
        <ItemNameContext value={number}>
          <Button
            outline
            title={egp(total)}
            onPress={() => openExternal(`${publicSiteUrl()}/pay/invoice/${id}`)}
          />
        </ItemNameContext>
      </Box>
    ))}
    <Text size={12} color={colors.ink2}>
      تُفتح الفاتورة في المتصفح بعد تسجيل الدخول في الموقع، ويمكن حفظها PDF.
    </Text>
  </Section>
);

/**
 * Only these two kinds have a name of their own. Any other kind, including one that the server
 * adds later, is shown as a service invoice.
 */
const KINDS = new Map([
  ['receipt', 'إيصال'],
  ['commission', 'فاتورة عمولة'],
]);

/**
 * The words take the free width, which keeps the button at the end of the line.
 */
const styles = { words: { flex: 1, gap: 2 } } as const;
