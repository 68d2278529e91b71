/*
 * Pairs each step of the publishing form with its view and the check for its fields.
 */
import type { ComponentType } from 'react';

import { CategoryStep } from './CategoryStep';
import {
  checkedCategory,
  checkedContact,
  checkedDetails,
  checkedPrice,
  type Check,
} from './checks';
import { DetailsStep } from './DetailsStep';
import type { StepProps } from './formContext';
import { PhotosStep } from './PhotosStep';
import { PriceStep } from './PriceStep';
import { ReviewStep } from './ReviewStep';

interface FormStep {
  /** Text under the step's number; the first step has none. */
  label?: string;
  View: ComponentType<StepProps>;
  check: Check;
}

/**
 * The form's `step` is an index into this array, so order matters: edited listings and server
 * drafts open at 1, and `LAST_STEP` in form.ts must stay the last index. Photos are optional here,
 * as their check returns the form unchanged.
 */
export const STEPS: readonly FormStep[] = [
  { View: CategoryStep, check: checkedCategory },
  { label: 'تفاصيل', View: DetailsStep, check: checkedDetails },
  { label: 'إضافة الصور', View: PhotosStep, check: (form) => form },
  { label: 'السعر', View: PriceStep, check: checkedPrice },
  { label: 'نشر الإعلان', View: ReviewStep, check: checkedContact },
];
