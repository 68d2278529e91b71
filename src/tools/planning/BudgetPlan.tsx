/*
 * Shows a form for each purchase option and marks the cheapest one. The totals aren't stored: they
 * are worked out from the typed texts on each render, so an edit in one option can move the mark
 * to another. An `Option` reports its whole new self, and `BudgetPlan` puts it into a new
 * `options` array that goes to `edit`.
 */
import { Pill } from '@/kit/content/Pill';
import { card } from '@/kit/controls/menu';
import { Feedback } from '@/kit/data/states';
import { AmountField } from '@/kit/forms/AmountField';
import { Field } from '@/kit/forms/Field';
import { num } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { translate } from '@/locale/translate';

import type { PlanProps } from './InspectionPlan';
import {
  costFields,
  isImpossible,
  purchaseTotal,
  type CostField,
  type PurchaseOption,
} from './purchase';

/** Compares the full cost of up to three purchases. */
export function BudgetPlan({ plan: { options }, edit }: PlanProps) {
  // `purchaseTotal` gives null when there is no valid total, for example without a price. Nulls
  // must go before `Math.min`, which would count them as 0.
  const totals = options.map(purchaseTotal).filter((total) => total !== null);
  // A single total has nothing to be compared with, so it gets no mark. With 100, 100 and 120,
  // both options at 100 are marked.
  const lowestTotal = totals.length > 1 ? Math.min(...totals) : null;
  return (
    <>
      <Text color={colors.ink2}>المقارنة بالجنيه المصري. اترك المصاريف غير المطلوبة فارغة.</Text>
      {options.map((option, index) => (
        <Option
          key={index}
          option={option}
          number={index + 1}
          cheapest={lowestTotal !== null && purchaseTotal(option) === lowestTotal}
          onChange={(newOption) =>
            edit({ options: options.map((option, i) => (i === index ? newOption : option)) })
          }
        />
      ))}
    </>
  );
}

interface OptionProps {
  option: PurchaseOption;
  /** The option's number on the page: 1, 2 or 3. */
  number: number;
  cheapest: boolean;
  onChange: (option: PurchaseOption) => void;
}

/**
 * Costs stay as text, and the Arabic decimal separator is stored as a point, so "١٢٫٥" is kept as
 * "١٢.٥". Each handler copies the option first, because `onChange` expects a complete one.
 */
function Option({ option, number, cheapest, onChange }: OptionProps) {
  return (
    <Box style={cheapest ? styles.cheapest : styles.option}>
      <Field
        label={`اسم الاختيار ${number}`}
        maxLength={80}
        value={option.name}
        onChangeText={(name) => onChange({ ...option, name })}
      />
      <Box style={styles.costs}>
        {costFields.map((field) => (
          <Box key={field} style={field === 'price' ? styles.whole : styles.half}>
            <AmountField
              label={LABELS[field]}
              accessibilityLabel={translate(`${LABELS[field]} للاختيار ${number}`)}
              keyboardType="decimal-pad"
              maxLength={20}
              value={option[field]}
              onChangeText={(text) => onChange({ ...option, [field]: text.replace('٫', '.') })}
            />
          </Box>
        ))}
      </Box>
      <Box style={styles.total}>
        <Box style={ui.between}>
          <Text color={colors.ink2}>التكلفة الكاملة</Text>
          <Text weight="bold" size={18}>{`${num(purchaseTotal(option))} ج.م`}</Text>
        </Box>
        {cheapest ? <Pill tone="green" label="الأقل تكلفة بين اختياراتك" /> : null}
      </Box>
      {isImpossible(option) ? (
        <Feedback error="راجع الأرقام: لا تقبل قيمًا سالبة أو خصمًا أكبر من التكلفة." />
      ) : null}
    </Box>
  );
}

/**
 * Typed by `CostField`, so a new cost without a label fails to compile. The option's number is
 * added for screen readers, since the same labels repeat in each option.
 */
const LABELS: Record<CostField, string> = {
  price: 'سعر الشراء',
  delivery: 'النقل والتوصيل',
  installation: 'الفك والتركيب',
  repairs: 'تجهيز أو صيانة',
  discount: 'خصم متفق عليه',
};

const optionStyle = { ...card, padding: 16, gap: 14 };

/**
 * The price takes a full row. The other costs go in pairs, as two widths of 48% leave a gap of 4%
 * between them.
 */
const styles = {
  option: optionStyle,
  cheapest: { ...optionStyle, borderColor: colors.ok },
  costs: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  whole: { width: '100%' },
  half: { width: '48%' },
  total: { padding: 14, gap: 8, borderRadius: radius.md, backgroundColor: colors.lightSoft },
} as const;
