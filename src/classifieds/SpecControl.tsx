import type { Ref } from 'react';
import type { TextInput } from 'react-native';

import type { SpecField } from '@/core/wire/meta';
import { LabelledPicker } from '@/kit/controls/Picker';
import { Field } from '@/kit/forms/Field';
import { plainItems } from '@/lib/collections';
import { translate } from '@/locale/translate';

import { vehicleOptions } from './carMakes';
import { LONGEST_SPEC, LONGEST_SPEC_FILTER, type SpecValues } from './specFields';
import { VehicleField } from './VehicleField';

interface SpecControlProps {
  /** The subcategory. */
  sub: string;
  field: SpecField;
  /** The values so far: a car's models depend on its make. */
  values: SpecValues;
  onChange: (value: string) => void;
  /** In a search "all" is a choice too. */
  filter?: boolean;
  /** The title above already says its name, and a vehicle's own list has been looked through. */
  titled?: boolean;
  /** Of the field, where the value is typed. */
  ref?: Ref<TextInput>;
}

/** Takes one value of a spec field, in whatever way suits the field. */
export function SpecControl({
  sub,
  field,
  values,
  onChange,
  filter,
  titled,
  ref,
}: SpecControlProps) {
  const { key, label, type, unit, options = [] } = field;
  const value = String(values[key] ?? '');
  if (!titled && vehicleOptions(sub, key, values)) {
    return (
      <VehicleField sub={sub} field={field} attrs={values} onChange={onChange} filter={filter} />
    );
  }
  if (type === 'select') {
    // A listing keeps a value that has left the options since.
    const known = !value || options.includes(value) ? options : [...options, value];
    const items = plainItems(known);
    return (
      <LabelledPicker
        label={label}
        value={value}
        items={filter ? [{ value: '', label: 'الكل' }, ...items] : items}
        onChange={onChange}
      />
    );
  }
  const name = withUnit(label, unit);
  return (
    <Field
      ref={ref}
      label={titled ? undefined : name}
      placeholder={titled ? name : undefined}
      value={value}
      maxLength={filter ? LONGEST_SPEC_FILTER : LONGEST_SPEC}
      keyboardType={type === 'number' ? 'decimal-pad' : undefined}
      suggested={false}
      onChangeText={onChange}
    />
  );
}

const withUnit = (label: string, unit: string | undefined) =>
  unit ? `${translate(label)} (${translate(unit)})` : label;
