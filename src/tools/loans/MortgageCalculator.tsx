/*
 * Works out the monthly instalment and total interest of a home loan while the user types. The
 * typed price and rate are parsed on each render and go with the two sliders' values into one
 * plan, which the card shows.
 */
import { useState } from 'react';

import { numIn } from '@/core/amounts';
import { AmountField } from '@/kit/forms/AmountField';

import { LoanCard } from './LoanCard';
import { loanPlan } from './loanPlan';
import { readRate } from './rate';
import { DownPayment, Rate, Years } from './terms';

/** Calculates a home loan. `price` is the initial value of the price field, in Egyptian pounds. */
export function MortgageCalculator({ price: initialPrice = 0 }: { price?: number }) {
  // An initial price of 0 gives an empty field instead of a '0' to delete first.
  const [price, setPrice] = useState(initialPrice ? String(initialPrice) : '');
  const [downPct, setDownPct] = useState(20);
  const [rate, setRate] = useState('20');
  const [years, setYears] = useState(10);
  // No method or fees are passed. The card's note says that interest is on the reducing balance
  // and that fees aren't counted, so it has to change if this call does.
  const plan = loanPlan({ price: numIn(price), downPct, ratePct: readRate(rate), years });
  return (
    <LoanCard
      title="حاسبة التمويل العقاري"
      results={[
        { label: 'المقدّم', amount: plan.down },
        { label: 'مبلغ التمويل', amount: plan.principal },
        { label: 'القسط الشهري التقريبي', amount: plan.monthly, isMain: true },
        { label: 'إجمالي الفوائد', amount: plan.totalInterest },
      ]}
      note="حساب بالرصيد المتناقص. الرسوم والتأمين ومبادرات الدعم غير محسوبة؛ العرض النهائي من جهة التمويل."
    >
      <AmountField label="سعر العقار (ج.م)" value={price} onChangeText={setPrice} />
      <DownPayment value={downPct} onChange={setDownPct} />
      <Rate label="الفائدة السنوية (٪) — اسأل البنك عن سعرك" value={rate} onChange={setRate} />
      <Years value={years} onChange={setYears} />
    </LoanCard>
  );
}
