/*
 * Shows an input for each price and the profit that results from them. The typed text is kept in
 * the shared workspace as it is, and `profitOf` turns it into numbers on each render; 100 - 60 - 5
 * - 10 - 2 gives 23.
 */
import { Card } from '@/kit/content/Card';
import { AmountField } from '@/kit/forms/AmountField';
import { num } from '@/kit/look/format';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ltr } from '@/lib/ltr';

import { useWorkspace } from '../workspace';
import { profitOf, type Prices } from './profit';

export function ProfitCalculator() {
  const { prices, setPrices } = useWorkspace();
  return (
    <Card>
      <Text accessibilityRole="header" weight="bold" size={17}>
        حاسبة ربح قبل التسعير
      </Text>
      {FIELDS.map(([key, label]) => (
        <AmountField
          key={key}
          label={label}
          keyboardType="decimal-pad"
          value={prices[key]}
          onChangeText={(text) => setPrices({ ...prices, [key]: text })}
        />
      ))}
      <Text weight="bold" accessibilityLiveRegion="polite">
        {`الصافي التقديري: ${ltr(num(profitOf(prices)))} من نفس العملة`}
      </Text>
      <Text size={13} color={colors.ink2}>
        القيم من إدخالك، ولا تفترض الحاسبة رسومًا أو ضرائب لدولة بعينها.
      </Text>
    </Card>
  );
}

/**
 * The type rejects an unknown key but not a missing one: `profitOf` would still count a price left
 * out here.
 */
const FIELDS: readonly [key: keyof Prices, label: string][] = [
  ['price', 'سعر البيع'],
  ['cost', 'تكلفة السلعة'],
  ['fees', 'الرسوم والعمولات'],
  ['shipping', 'تكلفة الشحن'],
  ['returns', 'مخصص مرتجعات تقديري'],
];
