import { memo } from 'react';

import { SpecControl } from '@/classifieds/SpecControl';
import type { SpecField } from '@/core/wire/meta';

import { specFieldVisible } from '../specRules';
import { CheckedField } from './CheckedField';
import type { ListingForm } from './form';
import { withAnswer, type StepProps } from './formContext';

/** The keys of the fields that come first, because others depend on them. */
const LEADING_KEYS = ['condition', 'serviced', 'saleType', 'jobType', 'deliveryMode', 'license'];

interface SpecFieldsProps extends Pick<ListingForm, 'sub' | 'attrs'>, Pick<StepProps, 'set'> {
  fields: readonly SpecField[];
  leading?: boolean;
}

/** The fields for this kind of item: the leading ones, or all others. */
export function SpecFields({ fields, leading = false, sub, attrs, set }: SpecFieldsProps) {
  return fields
    .filter((field) => LEADING_KEYS.includes(field.key) === leading)
    .filter((field) => specFieldVisible(field, attrs, fields))
    .map((field) => (
      <Spec
        key={`${sub} ${field.key}`}
        field={field}
        fields={fields}
        sub={sub}
        value={attrs[field.key]}
        brand={field.key === 'model' ? attrs.brand : undefined}
        set={set}
      />
    ));
}

interface SpecProps extends Pick<SpecFieldsProps, 'fields' | 'sub' | 'set'> {
  field: SpecField;
  value: string | undefined;
  /** Only set for the "model" field, whose options may depend on the brand. */
  brand: string | undefined;
}

/** Memoized, so that typing in one field doesn't render the other fields. */
const Spec = memo(function Spec({ field, fields, sub, value, brand, set }: SpecProps) {
  const { key } = field;
  return (
    <CheckedField field={key}>
      <SpecControl
        sub={sub}
        field={field}
        values={{ brand, [key]: value }}
        onChange={(value) => set((form) => ({ attrs: withAnswer(form, field, value, fields) }))}
      />
    </CheckedField>
  );
});
