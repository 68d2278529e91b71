import { SpecControl } from '@/catalog/SpecControl';
import type { SpecField } from '@/core/wire/catalog';

import { specFieldVisible } from '../specRules';
import type { ListingForm } from './form';
import { Mendable } from './Mendable';
import { answered, type StepProps } from './setting';

/** Asked first: they decide what else is asked. */
const LEADING = ['condition', 'serviced', 'saleType', 'jobType', 'deliveryMode', 'license'];

interface SpecFieldsProps extends Pick<ListingForm, 'sub' | 'attrs'>, Pick<StepProps, 'set'> {
  fields: readonly SpecField[];
  leading?: boolean;
}

/** What is asked about things of this kind: the leading questions, or all others. */
export function SpecFields({ fields, leading = false, sub, attrs, set }: SpecFieldsProps) {
  return fields
    .filter((field) => LEADING.includes(field.key) === leading)
    .filter((field) => specFieldVisible(field, attrs, fields))
    .map((field) => (
      <Mendable key={`${sub} ${field.key}`} field={field.key}>
        <SpecControl
          sub={sub}
          field={field}
          values={attrs}
          onChange={(value) => set({ attrs: answered({ sub, attrs }, field, value, fields) })}
        />
      </Mendable>
    ));
}
