/*
 * Draws one form field from its current entry and passes each change by the user back through
 * `onChange`. The field's kind selects the control; a single choice is split further by its items,
 * and a kind without its own case ends in a text input. The entry isn't stored here, so the owner
 * must hand the new one back before the change shows.
 */
import { use } from 'react';

import type { LocalFile } from '@/core/requests';
import { codeIn, digitsIn } from '@/lib/digits';
import { ltr } from '@/lib/ltr';

import { CheckRow } from '../controls/CheckRow';
import { Choice, Choices } from '../controls/Choice';
import { OptionCards } from '../controls/OptionCards';
import { LabelledPicker } from '../controls/Picker';
import { SwitchRow } from '../controls/SwitchRow';
import { Box } from '../look/primitives';
import { Text } from '../look/Text';
import { colors } from '../look/theme';
import { DateField } from './DateField';
import { Field, PasswordField, type FieldProps } from './Field';
import { FirstFieldContext } from './firstField';
import { isBlank, type FieldKind, type ResolvedField } from './formModel';
import { PhotoField } from './PhotoField';
import { TermsAccept } from './TermsAccept';

interface FormControlProps {
  field: ResolvedField;
  entry: unknown;
  /**
   * Gives text inputs a red border, and is handed on to the option cards and the photo field.
   */
  faulty: boolean;
  /** It is the form's only field, which gets the focus when the panel opens. */
  single: boolean;
  onChange: (entry: unknown) => void;
  /**
   * With it, a single-line text input shows a "go" key that calls this. `lines` and `rows` don't
   * get it, since Enter starts a new line there.
   */
  onEnter?: () => void;
}

/** Draws the control for the field's kind. */
export function FormControl(props: FormControlProps) {
  const { field, entry, faulty, onChange } = props;
  const { kind = 'text', label, hint } = field;
  const note = typeof hint === 'function' ? hint(entry) : hint;
  switch (kind) {
    case 'choice':
      return <OneOf {...props} />;
    case 'choices':
      return <SomeOf {...props} />;
    case 'toggle':
      // An entry that isn't set yet shows as unchecked, and `!entry` then reports true, so the
      // first press checks it.
      return <CheckRow label={label} checked={entry === true} onToggle={() => onChange(!entry)} />;
    case 'switch':
      return <SwitchRow title={label} hint={note} on={entry === true} onChange={onChange} />;
    case 'terms':
      return <TermsAccept accepted={entry === true} onToggle={() => onChange(!entry)} />;
    case 'photo':
      return (
        <PhotoField
          label={label}
          hint={note}
          uri={(entry as LocalFile | null)?.uri}
          fileName={`${field.key}.jpg`}
          faulty={faulty}
          onPick={onChange}
        />
      );
    default:
      return <TextControl {...props} />;
  }
}

/**
 * The order of the checks matters: a single item with a note turns the whole choice into cards,
 * however many items there are. Only then does the number of items decide between buttons and a
 * picker.
 */
function OneOf({ field, entry, faulty, onChange }: FormControlProps) {
  const { label, placeholder, items = [], required } = field;
  if (items.some(({ note }) => note)) {
    return (
      <OptionCards label={label} value={entry} items={items} faulty={faulty} onChange={onChange} />
    );
  }
  // One of the items may already mean "none".
  const canClear = !required && !isBlank(entry) && !items.some(({ value }) => isBlank(value));
  // An empty list is still loading and will be long, so it gets a picker.
  if (items.length > 0 && items.length <= MAX_BUTTONS) {
    // In a required field, pressing the chosen button reports the same value again, so the choice
    // stays.
    return (
      <Choices
        label={label}
        value={entry}
        items={items}
        // Pressing an optional choice again clears it.
        onChange={(next) => onChange(next === entry && canClear ? null : next)}
      />
    );
  }
  // The clearing item is offered only while there is something to clear.
  return (
    <LabelledPicker
      label={label}
      placeholder={placeholder}
      value={entry}
      items={canClear ? [CLEAR_ITEM, ...items] : items}
      onChange={onChange}
    />
  );
}

/**
 * Five items still become buttons, six a picker.
 */
const MAX_BUTTONS = 5;

/** Clears a choice in a long list, where pressing the chosen item again only closes the list. */
const CLEAR_ITEM = { value: null, label: 'غير محدد' };

/**
 * The entry lists the values in the order they were pressed, and a change reports a new array.
 * With `max` 2 and [a, b] chosen, pressing c does nothing; pressing a gives [b], and then c gives
 * [b, c].
 */
function SomeOf({ field, entry, onChange }: FormControlProps) {
  const { label, items = [], max = Infinity } = field;
  const chosenValues = (entry as unknown[] | null) ?? [];
  return (
    <Box style={styles.column}>
      <Text weight="medium">{label}</Text>
      <Box style={styles.row}>
        {items.map(({ value, label: name }) => {
          const selected = chosenValues.includes(value);
          const otherValues = chosenValues.filter((item) => item !== value);
          // The key is the value as a string, so the items of a field must differ as strings too:
          // 1 and "1" would clash.
          return (
            <Choice
              key={String(value)}
              label={name}
              selected={selected}
              onPress={() => {
                // Removing doesn't depend on `max`, so a full selection can still be changed.
                if (selected) onChange(otherValues);
                else if (chosenValues.length < max) onChange([...chosenValues, value]);
              }}
            />
          );
        })}
      </Box>
    </Box>
  );
}

function TextControl({ field, entry, faulty, single, onChange, onEnter }: FormControlProps) {
  const { kind = 'text', label, placeholder, maxLength, keyboard, suggested } = field;
  const firstField = use(FirstFieldContext);
  const multiline = kind === 'lines' || kind === 'rows';
  // The order of the spreads matters: the defaults of the kind replace the props above them, and
  // the field's own `keyboard` replaces both. An empty placeholder is left out, so that
  // `DateField` still falls back to its date pattern.
  const input = {
    label,
    ...(placeholder && { placeholder }),
    maxLength,
    value: String(entry ?? ''),
    onChangeText: onChange,
    ...(!multiline && onEnter && { onSubmitEditing: onEnter, returnKeyType: 'go' as const }),
    ...KEYBOARDS[kind],
    ...keyboard,
    suggested,
    ref: single ? firstField : undefined,
    style: [kind === 'code' && styles.code, faulty && styles.faulty],
  };
  if (kind === 'password') return <PasswordField {...input} />;
  if (kind === 'date' || kind === 'moment')
    return <DateField {...input} withTime={kind !== 'date'} />;
  // Stricter than the other number kinds, which keep separators as typed: "13 500" is reported
  // here as "13500".
  if (kind === 'digits')
    return <Field {...input} onChangeText={(text) => onChange(digitsIn(text))} />;
  if (kind === 'code') {
    // The user may have pasted the whole message with the code.
    const length = maxLength ?? CODE_LENGTH;
    // In a message with "5" before "123456", the first six digits would be 512345, so `codeIn` is
    // asked first. The fallback keeps a code that is still being typed, such as "1234".
    const handleChange = (text: string) =>
      onChange(codeIn(text, length) ?? digitsIn(text).slice(0, length));
    // `Field` refuses a number with more digits than `maxLength`. With 6, it would drop a message
    // containing "5" and "123456", seven digits, before the code could be found in it.
    return <Field {...input} maxLength={undefined} onChangeText={handleChange} />;
  }
  return <Field {...input} multiline={multiline} />;
}

const CODE_LENGTH = 6;

const LINK = ltr('https://');

/**
 * The keyboard type also decides how `Field` treats the text. Number keyboards give ASCII digits
 * and a limit that counts digits; the email and link keyboards make it remove direction marks.
 * `factor` sets no keyboard type, so its text passes unchanged.
 */
const KEYBOARDS: Partial<Record<FieldKind, Partial<FieldProps>>> = {
  phone: { keyboardType: 'phone-pad', autoComplete: 'tel' },
  email: { keyboardType: 'email-address', autoCapitalize: 'none', autoComplete: 'email' },
  link: { keyboardType: 'url', autoCapitalize: 'none', autoComplete: 'url', placeholder: LINK },
  password: { autoComplete: 'current-password' },
  digits: { keyboardType: 'number-pad' },
  code: { keyboardType: 'number-pad', autoComplete: 'one-time-code', placeholder: '••••••' },
  factor: { autoCapitalize: 'none', autoComplete: 'one-time-code' },
  whole: { keyboardType: 'number-pad' },
  decimal: { keyboardType: 'decimal-pad' },
  amount: { keyboardType: 'decimal-pad' },
  money: { keyboardType: 'decimal-pad' },
};

const styles = {
  column: { gap: 6 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  code: { fontSize: 24, letterSpacing: 10, textAlign: 'center' },
  faulty: { borderColor: colors.red },
} as const;
