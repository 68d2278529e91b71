/*
 * Keeps the state of a form described by a list of fields and draws one control per field.
 * `useForm` holds raw entries and faults by field key; `FormFields` shows them and sends changes
 * back through `set`. Entries are not checked while the user types: `read` runs them through
 * `readForm`, whose faults decide between messages on screen and a record for the caller.
 */
import { useState } from 'react';

import { Choice, Choices } from './Choice';
import { Field, type FieldProps } from './Field';
import {
  entriesOf,
  readForm,
  type Entries,
  type Faults,
  type FieldKind,
  type FormField,
  type FormRecord,
} from './formModel';
import { Picker } from './Picker';
import { Box } from './primitives';
import { Text } from './Text';
import { colors } from './theme';

export interface Form<Fields extends readonly FormField[] = readonly FormField[]> {
  fields: Fields;
  entries: Entries;
  faults: Faults;
  set: (key: string, entry: unknown) => void;
  /** Starts anew, with the values of a record to edit. */
  fill: (record?: Partial<FormRecord<Fields>>) => void;
  /** The record to send, or null once the faults are shown. */
  read: () => FormRecord<Fields> | null;
}

/**
 * A form from a list of fields:
 * `const form = useForm([{ key: 'price', label: 'السعر', kind: 'money', required: true }])`,
 * `<FormFields form={form} />`, and when the button is pressed `const record = form.read()`.
 */
export function useForm<const Fields extends readonly FormField[]>(
  fields: Fields,
  record: Partial<FormRecord<Fields>> = {},
): Form<Fields> {
  // Computed on the first render only, so a `record` that changes later does not reach the
  // entries; `fill` loads another one.
  const [entries, setEntries] = useState(() => entriesOf(fields, record));
  const [faults, setFaults] = useState<Faults>({});
  return {
    fields,
    entries,
    faults,
    set(key, entry) {
      setEntries((now) => ({ ...now, [key]: entry }));
      // Takes out the fault of the changed key and keeps the rest: with faults on price and name,
      // editing price leaves only the message of name.
      setFaults(({ [key]: _mended, ...others }) => others);
    },
    fill(next = {}) {
      setEntries(entriesOf(fields, next));
      setFaults({});
    },
    // Works on the entries of the render that made this form object, so a `set` called just before
    // in the same handler is not seen yet.
    read() {
      const found = readForm(fields, entries);
      setFaults(found.faults);
      return Object.keys(found.faults).length ? null : (found.record as FormRecord<Fields>);
    },
  };
}

export function FormFields({
  form,
}: {
  form: Pick<Form, 'fields' | 'entries' | 'faults' | 'set'>;
}) {
  return form.fields.map((field) => {
    const fault = form.faults[field.key];
    return (
      <Box key={field.key} style={styles.field}>
        <Control
          field={field}
          entry={form.entries[field.key]}
          faulty={Boolean(fault)}
          onChange={(entry) => form.set(field.key, entry)}
        />
        {fault ? (
          <Text accessibilityLiveRegion="polite" size={12} color={colors.red}>
            {fault}
          </Text>
        ) : null}
      </Box>
    );
  });
}

interface ControlProps {
  field: FormField;
  entry: unknown;
  faulty: boolean;
  onChange: (entry: unknown) => void;
}

function Control({ field, entry, faulty, onChange }: ControlProps) {
  const { kind = 'text', label, items = [], placeholder, maxLength } = field;
  // Only true shows as selected, so a missing entry looks off and the first press sends true.
  if (kind === 'toggle') {
    return (
      <Box style={styles.toggle}>
        <Choice label={label} selected={entry === true} onPress={() => onChange(!entry)} />
      </Box>
    );
  }
  // With 5 items they all lie open; with 6 the `Picker` below takes over, under a label of its
  // own.
  if (kind === 'choice' && items.length <= FEW) {
    return <Choices label={label} value={entry} items={items} onChange={onChange} />;
  }
  if (kind === 'choice') {
    return (
      <Box style={styles.field}>
        <Text weight="medium">{label}</Text>
        <Picker label={label} value={entry} items={items} onChange={onChange} />
      </Box>
    );
  }
  // Null and undefined become empty text, while 0 stays "0". Only this control turns red when
  // faulty; the others rely on the message below them.
  return (
    <Field
      label={label}
      placeholder={placeholder}
      maxLength={maxLength}
      value={String(entry ?? '')}
      onChangeText={onChange}
      keyboardType={KEYBOARDS[kind]}
      multiline={kind === 'lines'}
      style={faulty && styles.faulty}
    />
  );
}

const FEW = 5;

/**
 * A kind without an entry, such as `lines`, gives undefined and so the default keyboard.
 */
const KEYBOARDS: Partial<Record<FieldKind, FieldProps['keyboardType']>> = {
  phone: 'phone-pad',
  whole: 'number-pad',
  decimal: 'decimal-pad',
  money: 'decimal-pad',
};

const styles = {
  field: { gap: 6 },
  toggle: { alignItems: 'flex-start' },
  faulty: { borderColor: colors.red },
} as const;
