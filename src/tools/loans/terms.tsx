/*
 * Presets of the shared slider and amount field for the terms of a loan, so that calculators using
 * them get the same ranges and steps.
 */
import { AmountField } from '@/kit/forms/AmountField';
import { counted } from '@/locale/counted';

import { readRate } from './rate';
import { StepSlider } from './StepSlider';

// The input fields that the loan calculators share.

interface SliderProps {
  value: number;
  onChange: (value: number) => void;
}

export const DownPayment = (props: SliderProps) => (
  <StepSlider label="المقدّم" min={0} max={90} step={5} {...props} />
);

/**
 * `max` is taken out of the props, so an explicit undefined still gives 30 and can't overwrite it
 * through the spread.
 */
export const Years = ({ max = 30, ...props }: SliderProps & { max?: number }) => (
  <StepSlider
    label="المدة"
    min={1}
    max={max}
    step={1}
    format={(value) => counted(value, 'سنة')}
    {...props}
  />
);

interface RateProps {
  label?: string;
  /**
   * The text as typed, so that unfinished input such as "12." survives.
   */
  value: string;
  onChange: (typed: string) => void;
}

export const Rate = ({ label = 'الفائدة السنوية (٪)', value, onChange }: RateProps) => (
  <AmountField
    read={readRate}
    label={label}
    keyboardType="decimal-pad"
    value={value}
    onChangeText={onChange}
  />
);
