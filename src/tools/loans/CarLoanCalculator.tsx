/*
 * Works out the instalment, interest and fees of a car loan while the user types. The fields hold
 * text, which is parsed on each render and passed to `loanPlan`, whose amounts fill the card.
 * Besides the usual terms, the user chooses between flat and reducing interest and sets the fees
 * as a percentage.
 */
import { useState } from 'react';

import { numIn } from '@/core/amounts';
import { Choices } from '@/kit/controls/Choice';
import { AmountField } from '@/kit/forms/AmountField';

import { LoanCard } from './LoanCard';
import { loanPlan, type LoanQuery } from './loanPlan';
import { readRate } from './rate';
import { DownPayment, Rate, Years } from './terms';

/** Calculates a car loan. `price` is the initial value of the price field, in Egyptian pounds. */
export function CarLoanCalculator({ price: initialPrice = 0 }: { price?: number }) {
  // A price of 0 means that none was given and leaves the field empty, while 1295000 fills it with
  // '1295000'. The value is used on the first render only, so a later change of the prop doesn't
  // overwrite what was typed.
  const [price, setPrice] = useState(initialPrice ? String(initialPrice) : '');
  const [downPct, setDownPct] = useState(30);
  const [method, setMethod] = useState<LoanQuery['method']>('flat');
  const [rate, setRate] = useState('12');
  const [years, setYears] = useState(5);
  const [fees, setFees] = useState('2');
  // `fees` is a percentage of the financed amount, so it is read with `readRate` like the
  // interest. Its field gets the same reader, so both interpret the text alike.
  const plan = loanPlan({
    price: numIn(price),
    downPct,
    method,
    ratePct: readRate(rate),
    years,
    feesPct: readRate(fees),
  });
  return (
    <LoanCard
      title="حاسبة قرض السيارة"
      results={[
        { label: 'المقدّم', amount: plan.down },
        { label: 'مبلغ التمويل', amount: plan.principal },
        { label: 'القسط الشهري التقريبي', amount: plan.monthly, isMain: true },
        { label: 'إجمالي الفوائد', amount: plan.totalInterest },
        { label: 'مصاريف مقدّمة', amount: plan.fees },
      ]}
      note="الفائدة الثابتة تُحسب على أصل التمويل كل سنة (الشائع في تمويل السيارات بمصر). تقدير وليس عرضًا من جهة تمويل."
    >
      <AmountField label="سعر السيارة (ج.م)" value={price} onChangeText={setPrice} />
      <DownPayment value={downPct} onChange={setDownPct} />
      <Choices value={method} items={METHODS} onChange={setMethod} />
      <Rate value={rate} onChange={setRate} />
      <Years value={years} max={8} onChange={setYears} />
      <AmountField
        read={readRate}
        label="مصاريف إدارية وتأمين (٪ من التمويل)"
        keyboardType="decimal-pad"
        value={fees}
        onChangeText={setFees}
      />
    </LoanCard>
  );
}

const METHODS: { value: LoanQuery['method']; label: string }[] = [
  { value: 'flat', label: 'فائدة ثابتة (Flat)' },
  { value: 'reducing', label: 'متناقصة' },
];
