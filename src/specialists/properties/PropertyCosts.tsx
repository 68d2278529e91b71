/*
 * Prints the declared costs of a unit, or a short note if there are none. `propertyCost` derives
 * the totals, and the rest is shown as declared. Both the property card and the comparison use it.
 */
import type { PropertyUnit } from '@/core/wire/specialists/properties';
import { num } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';
import { counted } from '@/locale/counted';

import { isDeclared, propertyCost } from './costs';

/** The costs of a unit, as its owner has declared them. */
export function PropertyCosts({ details }: { details: PropertyUnit | undefined }) {
  // Covers missing details as well as undeclared ones, so callers can pass undefined. It also
  // narrows the type for the lines below.
  if (!isDeclared(details)) {
    return (
      <Text size={13} color={colors.ink2}>
        لم يعلن المالك تفاصيل التكلفة بعد.
      </Text>
    );
  }
  const { totalPrice, fees, commission, deposit, paymentMonths } = details;
  const { total, remaining, security, upfront, monthly, recurring } = propertyCost(details);
  // A null `monthly` means that there is no instalment to show, so that line is left out. Amounts
  // carry no currency; the closing note says it is the listing's.
  return (
    <Box style={styles.box}>
      <Text weight="bold">تفاصيل التكلفة المعلنة</Text>
      <Text>{`السعر الإجمالي: ${amountText(totalPrice)}`}</Text>
      <Text>{`الرسوم: ${amountText(fees)} · العمولة: ${amountText(commission)}`}</Text>
      <Text weight="medium">{`الإجمالي شامل الرسوم والعمولة: ${amountText(total)}`}</Text>
      <Text>{`المقدم من السعر: ${amountText(deposit)} · الباقي: ${amountText(remaining)}`}</Text>
      <Text>{`التأمين المسترد: ${amountText(security)} · المطلوب أولًا: ${amountText(upfront)}`}</Text>
      {monthly === null ? null : (
        <Text>{`قسط تقديري دون فوائد: ${amountText(monthly)} × ${counted(paymentMonths, 'شهر')}`}</Text>
      )}
      <Text>{`رسوم شهرية منفصلة: ${amountText(recurring)}`}</Text>
      <Text size={13} color={colors.ink2}>
        المقدم جزء من السعر، والتأمين منفصل ومسترد وفق الاتفاق. جميع المبالغ بعملة الإعلان وتصريحات
        المعلن.
      </Text>
    </Box>
  );
}

/**
 * Rounds to two decimals: 1033.3333 becomes 103333 hundredths, then 1033.33.
 */
const amountText = (value: number) => num(Math.round(value * 100) / 100);

const styles = {
  box: { gap: 4, padding: 12, borderRadius: radius.md, backgroundColor: colors.lightSoft },
} as const;
