/*
 * Shows a quote: its lines, the total, the terms and the time until which it is valid. Line
 * amounts are worked out here with lineAmount, while the total is taken from the quote as it
 * stands and is not added up again.
 */
import { money } from '@/core/amounts';
import { Section } from '@/kit/content/Section';
import { momentText } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { asWritten } from '@/lib/ltr';

import { lineAmount, type JourneyQuote } from '../quote';

export function QuoteCard({ quote }: { quote: JourneyQuote }) {
  const { lines, total, currency, terms, warranty, expires } = quote;
  // Prices are in minor units: a quantity of 1.5 at 1250 gives 1875, which money receives together
  // with the quote's currency.
  return (
    <Section title="تفاصيل عرض السعر">
      {lines.map((line, index) => (
        <Box key={index} style={ui.between}>
          <Text userContent style={styles.label}>{`${line.label} × ${line.quantity}`}</Text>
          <Text weight="medium">{money(lineAmount(line), currency)}</Text>
        </Box>
      ))}
      <Text weight="bold" size={22} color={colors.navy}>
        {money(total, currency)}
      </Text>
      {terms ? <Text userContent>{terms}</Text> : null}
      {warranty ? <Text>{`الضمان: ${asWritten(warranty)}`}</Text> : null}
      <Text size={12} color={colors.ink2}>{`صالح حتى ${momentText(expires)}`}</Text>
      <Text size={12} color={colors.ink2}>
        هذا عرض واتفاق داخل تافريو؛ لا يُحصّل المبلغ ولا يُحجز تأمين مالي من هذا المسار.
      </Text>
    </Section>
  );
}

const styles = { label: { flex: 1 } } as const;
