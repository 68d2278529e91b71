import type { Ref } from 'react';
import type { TextInput } from 'react-native';

import type { SpecField } from '@/core/wire/meta';
import { LabelledPicker } from '@/kit/controls/Picker';
import { Field } from '@/kit/forms/Field';
import { plainItems } from '@/lib/collections';
import { translate } from '@/locale/translate';

import { vehicleOptions } from './carMakes';
import { MAX_SPEC_FILTER_LENGTH, MAX_SPEC_LENGTH, type SpecValues } from './specFields';
import { VehicleField } from './VehicleField';

interface SpecControlProps {
  /** The subcategory's slug. */
  sub: string;
  field: SpecField;
  /** The values of all fields: a car's models depend on its make. */
  values: SpecValues;
  onChange: (value: string) => void;
  /** Used in a search filter, where "all" is a choice, too. */
  isFilter?: boolean;
  /** Used in a sheet that shows the field's name and has already offered the known makes and models. */
  inOwnSheet?: boolean;
  /** Set only if the input is a text field. */
  ref?: Ref<TextInput>;
}

/** The input of one spec field: a picker or a text field. */
export function SpecControl({
  sub,
  field,
  values,
  onChange,
  isFilter,
  inOwnSheet,
  ref,
}: SpecControlProps) {
  const { key, label, type, unit, options = [] } = field;
  const value = String(values[key] ?? '');
  if (!inOwnSheet && vehicleOptions(sub, key, values)) {
    return (
      <VehicleField sub={sub} field={field} attrs={values} onChange={onChange} filter={isFilter} />
    );
  }
  if (type === 'select') {
    // An older listing may have a value that is no longer among the options.
    const allOptions = !value || options.includes(value) ? options : [...options, value];
    const items = plainItems(allOptions);
    return (
      <LabelledPicker
        label={label}
        value={value}
        items={isFilter ? [{ value: '', label: 'الكل' }, ...items] : items}
        onChange={onChange}
      />
    );
  }
  const name = labelWithUnit(label, unit);
  return (
    <Field
      ref={ref}
      label={inOwnSheet ? undefined : name}
      placeholder={inOwnSheet ? name : undefined}
      value={value}
      maxLength={isFilter ? MAX_SPEC_FILTER_LENGTH : MAX_SPEC_LENGTH}
      keyboardType={type === 'number' ? 'decimal-pad' : undefined}
      suggested={false}
      onChangeText={onChange}
    />
  );
}

const labelWithUnit = (label: string, unit: string | undefined) =>
  unit ? `${translate(label)} (${translate(unit)})` : label;
