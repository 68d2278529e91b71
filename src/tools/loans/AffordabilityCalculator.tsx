/*
 * Works out from income, debts and savings what home price a buyer can afford. The amounts and the
 * rate are kept as typed text, the sliders as numbers. Everything is converted and calculated
 * again on each render, so the results follow the fields without a button.
 */
import { useState } from 'react';

import { numIn } from '@/core/amounts';
import { AmountField } from '@/kit/forms/AmountField';

import { LoanCard } from './LoanCard';
import { affordability } from './loanPlan';
import { readRate } from './rate';
import { StepSlider } from './StepSlider';
import { DownPayment, Rate, Years } from './terms';

/** Calculates the most expensive home that an income can pay for. */
export function AffordabilityCalculator() {
  const [income, setIncome] = useState('');
  const [debts, setDebts] = useState('');
  const [savings, setSavings] = useState('');
  // The largest share of the income that instalments may take, in percent. It starts at 40 and has
  // to stay on the slider's steps, from 20 to 60 by 5.
  const [dtiPct, setDtiPct] = useState(40);
  const [downPct, setDownPct] = useState(20);
  const [rate, setRate] = useState('20');
  const [years, setYears] = useState(15);
  // Blank savings are passed as undefined and not as 0, because the field is optional: leaving it
  // empty differs from saying that there are no savings.
  const result = affordability({
    income: numIn(income),
    debts: numIn(debts),
    savings: savings.trim() ? numIn(savings) : undefined,
    dtiPct,
    downPct,
    ratePct: readRate(rate),
    years,
  });
  return (
    <LoanCard
      title="كم أقدر أشتري؟"
      results={[
        { label: 'أقصى قسط شهري', amount: result.maxPayment },
        { label: 'أقصى تمويل', amount: result.maxLoan },
        { label: 'أقصى سعر مناسب', amount: result.maxPrice, isMain: true },
        { label: 'المقدّم المطلوب', amount: result.down },
      ]}
      note="تقدير إرشادي فقط؛ شروط البنوك وجهات التمويل العقاري تختلف."
    >
      <AmountField label="صافي الدخل الشهري (ج.م)" value={income} onChangeText={setIncome} />
      <AmountField
        label="أقساط والتزامات شهرية حالية (ج.م)"
        value={debts}
        onChangeText={setDebts}
      />
      <AmountField
        label="المدخرات المتاحة للمقدّم (اختياري)"
        value={savings}
        onChangeText={setSavings}
      />
      <StepSlider
        label="أقصى نسبة للقسط من الدخل"
        value={dtiPct}
        min={20}
        max={60}
        step={5}
        onChange={setDtiPct}
      />
      <DownPayment value={downPct} onChange={setDownPct} />
      <Rate value={rate} onChange={setRate} />
      <Years value={years} onChange={setYears} />
    </LoanCard>
  );
}
