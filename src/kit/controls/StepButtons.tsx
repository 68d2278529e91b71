import type { Step } from '@/lib/steps';

import { Button } from './Button';
import { SmallButton, SmallButtons } from './SmallButton';

type Shown = Pick<Step, 'label' | 'to' | 'outline'>;

interface StepButtonsProps<S> {
  steps: readonly S[];
  busy: (step: S) => boolean;
  disabled?: (step: S) => boolean;
  onTake: (step: S) => void;
}

/** Buttons for the next steps of an order or a request. Steps with `outline` are smaller, below the others. */
export function StepButtons<S extends Shown>({
  steps,
  busy,
  disabled,
  onTake,
}: StepButtonsProps<S>) {
  const main = steps.filter(({ outline }) => !outline);
  const quiet = steps.filter(({ outline }) => outline);
  const button = (step: S) => ({
    title: step.label,
    busy: busy(step),
    disabled: disabled?.(step),
    onPress: () => onTake(step),
  });
  return (
    <>
      {main.map((step) => (
        <Button key={step.label} {...button(step)} />
      ))}
      {quiet.length ? (
        <SmallButtons>
          {quiet.map((step) => (
            <SmallButton key={step.label} danger={step.to === 'cancelled'} {...button(step)} />
          ))}
        </SmallButtons>
      ) : null}
    </>
  );
}
