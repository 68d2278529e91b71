import { Fragment, memo, type ReactNode } from 'react';

import { Locked } from '../look/primitives';
import { Text } from '../look/Text';
import { colors } from '../look/theme';
import { FormControl } from './FormControl';
import { isShown, resolvedField, type ResolvedField } from './formModel';
import { ScrollIntoView } from './ScrollIntoView';
import type { Form } from './useForm';

export interface FormFieldsProps {
  form: Pick<Form, 'fields' | 'entries' | 'faults' | 'set'> &
    Partial<Pick<Form, 'refusals' | 'busy'>>;
  /** The keys of the fields to draw here; by default all. */
  only?: readonly string[];
  /** Elements to show right below a field, by the field's key. */
  under?: Readonly<Record<string, ReactNode>>;
  /** Called by the keyboard's action button in the last field. */
  onEnter?: () => void;
}

/** The fields of a form with their errors. They are locked while the form is being sent. */
export function FormFields({ form, only, under, onEnter }: FormFieldsProps) {
  const { entries, faults } = form;
  const shownFields = form.fields.filter(
    (field) => isShown(field, entries) && (!only || only.includes(field.key)),
  );
  const [firstFault] = Object.keys(faults);
  const single = shownFields.length === 1;

  const rows = shownFields.map((field) => (
    <Fragment key={field.key}>
      <FieldRow
        field={resolvedField(field, entries)}
        entry={entries[field.key]}
        fault={faults[field.key]}
        single={single}
        scrollWhen={field.key === firstFault}
        refusals={form.refusals}
        set={form.set}
        onEnter={field === shownFields.at(-1) ? onEnter : undefined}
      />
      {under?.[field.key]}
    </Fragment>
  ));
  return <Locked while={form.busy ?? false}>{rows}</Locked>;
}

interface FieldRowProps {
  field: ResolvedField;
  entry: unknown;
  fault: string | undefined;
  single: boolean;
  /** Whether each new refusal scrolls to this field. */
  scrollWhen: boolean;
  refusals: number | undefined;
  set: Form['set'];
  onEnter: (() => void) | undefined;
}

const FieldRow = memo(function FieldRow({
  field,
  entry,
  fault,
  single,
  scrollWhen,
  refusals,
  set,
  onEnter,
}: FieldRowProps) {
  const { key, hint, kind } = field;
  const note = typeof hint === 'function' ? hint(entry) : hint;
  return (
    <ScrollIntoView when={scrollWhen} trigger={refusals}>
      <FormControl
        field={field}
        entry={entry}
        faulty={Boolean(fault)}
        single={single}
        onChange={(next) => set(key, next)}
        onEnter={onEnter}
      />
      {note && kind !== 'switch' && kind !== 'photo' ? (
        <Text size={13} color={colors.ink2}>
          {note}
        </Text>
      ) : null}
      {fault ? (
        // The new key makes screen readers announce the error again after each attempt.
        <Text key={String(refusals)} accessibilityLiveRegion="polite" size={13} color={colors.red}>
          {fault}
        </Text>
      ) : null}
    </ScrollIntoView>
  );
});
