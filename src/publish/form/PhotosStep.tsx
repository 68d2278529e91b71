import type { StepProps } from './setting';

export function PhotosStep(_props: StepProps) {
  return null;
}
