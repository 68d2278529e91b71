import { useState } from 'react';

import type { SpecField } from '@/core/wire/meta';
import { LabelledPicker } from '@/kit/controls/Picker';
import { Field } from '@/kit/forms/Field';
import { Box } from '@/kit/look/primitives';
import { plainItems } from '@/lib/collections';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

import { OTHER, vehicleOptions } from './carMakes';

interface VehicleFieldProps {
  /** The subcategory's slug. */
  sub: string;
  field: SpecField;
  /** The values of all fields: the models depend on the make. */
  attrs: Readonly<Record<string, unknown>>;
  onChange: (value: string) => void;
  /** Used in a search filter, where "all" is a choice, too. */
  filter?: boolean;
}

/** Picks a car's make, model or trim from a list. The user can type one that the list lacks. */
export function VehicleField({ sub, field, attrs, onChange, filter: isFilter }: VehicleFieldProps) {
  const { key, label } = field;
  const options = vehicleOptions(sub, key, attrs) ?? [];
  const value = String(attrs[key] ?? '');
  const [isTyping, setIsTyping] = useState(value !== '' && !options.includes(value));

  function choose(choice: string) {
    setIsTyping(choice === OTHER);
    onChange(choice === OTHER ? '' : choice);
  }

  return (
    <Box style={styles.column}>
      <LabelledPicker
        label={label}
        value={isTyping ? OTHER : value}
        items={[
          ...(isFilter ? [{ value: '', label: 'الكل' }] : []),
          ...plainItems(options),
          { value: OTHER, label: 'أخرى (اكتب)' },
        ]}
        onChange={choose}
      />
      {isTyping ? (
        <Field
          label={say(`اكتب ${label}`, `Enter the ${translate(label).toLowerCase()}`)}
          value={value}
          maxLength={60}
          onChangeText={onChange}
        />
      ) : null}
    </Box>
  );
}

const styles = { column: { gap: 8 } } as const;
