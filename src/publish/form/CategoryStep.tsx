import type { StepProps } from './setting';

export function CategoryStep(_props: StepProps) {
  return null;
}
