import { useState, type Ref } from 'react';
import type { TextInput } from 'react-native';

import { readLenientAmount, readWhole } from '@/lib/digits';
import { say } from '@/locale/say';

import { Box } from '../look/primitives';
import { AmountField } from './AmountField';

interface NumberRange {
  min?: number;
  max?: number;
}

interface RangeFieldsProps extends NumberRange {
  /** Called with the changed limit only, which is undefined if its field is empty. */
  onChange: (change: NumberRange) => void;
  decimal?: boolean;
  /** The ref of the first field. */
  ref?: Ref<TextInput>;
}

/** Two fields for the ends of a range. Either may stay empty. */
export function RangeFields({ min, max, onChange, decimal, ref }: RangeFieldsProps) {
  return (
    <Box style={styles.row}>
      <Box style={styles.half}>
        <NumberField
          ref={ref}
          label={say('من', 'From')}
          value={min}
          decimal={decimal}
          onChange={(bound) => onChange({ min: bound })}
        />
      </Box>
      <Box style={styles.half}>
        <NumberField
          label={say('إلى', 'To')}
          value={max}
          decimal={decimal}
          onChange={(bound) => onChange({ max: bound })}
        />
      </Box>
    </Box>
  );
}

interface NumberFieldProps {
  label: string;
  value: number | undefined;
  onChange: (value: number | undefined) => void;
  decimal?: boolean;
  ref?: Ref<TextInput>;
}

/** A field that holds a number or nothing. */
export function NumberField({ label, value, onChange, decimal = false, ref }: NumberFieldProps) {
  const [typedText, setTypedText] = useState('');
  const read = decimal ? readLenientAmount : readWhole;
  const numberIn = (text: string) => read(text) ?? undefined;

  function handleChange(text: string): void {
    setTypedText(text);
    onChange(numberIn(text));
  }

  return (
    <AmountField
      ref={ref}
      label={label}
      read={read}
      // Keeps the typed text while it means the current value: "12." may become "12.5".
      value={Object.is(numberIn(typedText), value) ? typedText : String(value ?? '')}
      maxLength={MAX_DIGITS}
      keyboardType={decimal ? 'decimal-pad' : 'number-pad'}
      onChangeText={handleChange}
    />
  );
}

const MAX_DIGITS = 15;

const styles = { row: { flexDirection: 'row', gap: 12 }, half: { flex: 1 } } as const;
