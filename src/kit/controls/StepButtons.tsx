/*
 * Splits the steps into main buttons and a row of small ones, keeping the order within each group.
 * The parent decides which steps are busy or disabled and carries out the pressed one.
 */
import type { Step } from '@/lib/steps';

import { Button } from './Button';
import { SmallButton, SmallButtons } from './SmallButton';

/**
 * `to` matters only for a small step, where 'cancelled' makes the button a red one.
 */
type ShownStep = Pick<Step, 'label' | 'to' | 'outline'>;

interface StepButtonsProps<S> {
  steps: readonly S[];
  isBusy: (step: S) => boolean;
  isDisabled?: (step: S) => boolean;
  onTake: (step: S) => void;
}

/** Buttons for the next steps of an order or a request. Steps with `outline` are smaller, below the others. */
export function StepButtons<S extends ShownStep>({
  steps,
  isBusy,
  isDisabled,
  onTake,
}: StepButtonsProps<S>) {
  const mainSteps = steps.filter(({ outline }) => !outline);
  const smallSteps = steps.filter(({ outline }) => outline);
  // Both kinds of button take these props. The label is also the React key, so labels must differ
  // within a group.
  const propsOf = (step: S) => ({
    title: step.label,
    busy: isBusy(step),
    disabled: isDisabled?.(step),
    onPress: () => onTake(step),
  });
  return (
    <>
      {mainSteps.map((step) => (
        <Button key={step.label} {...propsOf(step)} />
      ))}
      {smallSteps.length ? (
        <SmallButtons>
          {smallSteps.map((step) => (
            <SmallButton key={step.label} danger={step.to === 'cancelled'} {...propsOf(step)} />
          ))}
        </SmallButtons>
      ) : null}
    </>
  );
}
