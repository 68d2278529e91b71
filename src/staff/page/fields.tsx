/*
 * Draws the input elements of staff forms: text fields, single radio buttons or checkboxes, and
 * choices from a list. Each reads and writes its value through useFieldValue under a form id and a
 * field name, so elements with the same pair share one value. That is how separate radio rows
 * exclude each other and separate checkboxes build one list. A value is a string for text and
 * single choices and a list for multiple ones, and listOf lets the code here treat both as a list.
 */
import Circle from 'lucide-react-native/icons/circle';
import CircleDot from 'lucide-react-native/icons/circle-dot';
import Square from 'lucide-react-native/icons/square';
import SquareCheck from 'lucide-react-native/icons/square-check';
import { use, useRef } from 'react';
import type { KeyboardTypeOptions, TextInput } from 'react-native';

import type { AdminCheck, AdminInput, AdminSelect } from '@/core/wire/staffPage';
import { Choice } from '@/kit/controls/Choice';
import { Picker } from '@/kit/controls/Picker';
import { KeepVisibleContext } from '@/kit/forms/keepVisible';
import { Icon } from '@/kit/look/Icon';
import { Box, Input, Scroll, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { toggled } from '@/lib/collections';
import { isEnglish } from '@/locale/language';
import { translate } from '@/locale/translate';

import { useFieldValue } from './context';
import { listOf } from './forms';

interface FieldProps<Element> {
  n: Element;
  /** The id of the form that the field belongs to. */
  form: string;
}

export function Field({ n, form }: FieldProps<AdminInput>) {
  const { name, label, ph, type = '', ml, multi, ro, req, ltr } = n;
  // A field without a name is stored under the empty name that useFieldValue uses as its default.
  const [value, set] = useFieldValue(form, name);
  // Focus hands the input element to keepVisible and blur hands it null, so the two handlers must
  // stay a pair.
  const keepVisible = use(KeepVisibleContext);
  const input = useRef<TextInput>(null);
  // The input needs a single string, so the value is joined here. The style below also uses it to
  // tell whether the field is empty.
  const text = listOf(value).join();
  // A limit of 0 counts as no limit, because maxLength gets undefined. The counter leaves out
  // spaces at both ends while maxLength counts them: "  ab " with a limit of 10 shows 2/10 but
  // uses 5.
  return (
    <Box style={styles.column}>
      {label ? <Caption text={translate(label) + (req ? ' *' : '')} /> : null}
      <Input
        ref={input}
        accessibilityLabel={translate(label || ph || name || '')}
        value={text}
        onChangeText={set}
        onFocus={() => keepVisible(input.current)}
        onBlur={() => keepVisible(null)}
        placeholder={ph ? translate(ph) : PLACEHOLDERS.get(type)}
        placeholderTextColor={colors.ink3}
        keyboardType={KEYBOARDS.get(type) ?? 'default'}
        secureTextEntry={type === 'password'}
        autoCapitalize={ltr || type === 'password' ? 'none' : 'sentences'}
        editable={!ro}
        multiline={multi}
        maxLength={ml || undefined}
        style={[
          ui.field,
          multi ? styles.tall : styles.line,
          ltr || isEnglish() ? styles.left : !text && styles.empty,
          ltr && styles.ltr,
          ro && styles.readOnly,
        ]}
      />
      {multi && ml ? (
        <Text userContent size={12} color={colors.ink3} style={styles.left}>
          {`${text.trim().length}/${ml}`}
        </Text>
      ) : null}
    </Box>
  );
}

/**
 * Types that are not listed, including the default empty one, get the default keyboard.
 */
const KEYBOARDS = new Map<string, KeyboardTypeOptions>([
  ['number', 'numeric'],
  ['email', 'email-address'],
  ['tel', 'phone-pad'],
  ['url', 'url'],
]);

/**
 * These types are typed as plain text, so the expected format is shown when the element brings no
 * placeholder of its own.
 */
const PLACEHOLDERS = new Map([
  ['date', 'YYYY-MM-DD'],
  ['datetime-local', 'YYYY-MM-DDTHH:MM'],
  ['time', 'HH:MM'],
]);

const Caption = ({ text }: { text: string }) => (
  <Text size={13.5} color={colors.ink2}>
    {text}
  </Text>
);

/** One radio button or one checkbox. */
export function CheckRow({ n, form }: FieldProps<AdminCheck>) {
  const { name, label, v, type } = n;
  const [value, set] = useFieldValue(form, name);
  const radio = type === 'radio';
  // A radio button compares the one shared value with its own, while a checkbox looks for its own
  // in the shared list. With the value ["1", "3"], the checkboxes "1" and "3" are selected and "2"
  // is not.
  const selected = radio ? value === v : listOf(value).includes(v);
  // Pressing a selected radio button sets the same value again, so a press cannot clear it. A
  // checkbox stores a new list.
  const press = () => set(radio ? v : toggled(listOf(value), v));
  // Labelled radio buttons leave here. What follows draws checkboxes, and radio buttons without a
  // label.
  if (radio && label) {
    return <Choice label={label} selected={selected} onPress={press} />;
  }
  // The order matters: the glyph for the selected state comes first.
  const [onGlyph, offGlyph] = radio ? [CircleDot, Circle] : [SquareCheck, Square];
  return (
    <Tap
      accessibilityRole={radio ? 'radio' : 'checkbox'}
      accessibilityLabel={label || v}
      checked={selected}
      onPress={press}
      style={label ? styles.check : styles.bareCheck}
    >
      <Icon
        of={selected ? onGlyph : offGlyph}
        size={22}
        color={selected ? colors.navy : colors.ink3}
      />
      {label ? (
        <Text size={14.5} style={styles.label}>
          {label}
        </Text>
      ) : null}
    </Tap>
  );
}

/** A choice of one option, or of several with `multi`. */
export function Select({ n, form }: FieldProps<AdminSelect>) {
  const { name, opts, multi } = n;
  const label = n.label || 'اختر';
  const [value, set] = useFieldValue(form, name);
  // The caller works out the next value: a plain string for a single choice, a whole list with
  // multi. The option's value is the key, so values must differ within one select.
  const chip = (
    option: AdminSelect['opts'][number],
    selected: boolean,
    next: string | string[],
  ) => <Choice key={option.v} label={option.x} selected={selected} onPress={() => set(next)} />;
  // A list or a missing value counts as no selection in the two single-choice layouts.
  const current = typeof value === 'string' ? value : '';
  // Five options of at most 24 characters each are shown as a scrolling line of chips. A sixth
  // option, or one label of 25 characters, switches to the Picker. There the group is put before
  // the label, unless the label already contains it.
  const fitsOneLine = opts.length <= FEW && opts.every(({ x }) => x.length <= SHORT_LABEL);
  return (
    <Box style={styles.column}>
      <Caption text={label} />
      {multi ? (
        <Box style={styles.wrap}>
          {opts.map((option) =>
            chip(option, listOf(value).includes(option.v), toggled(listOf(value), option.v)),
          )}
        </Box>
      ) : fitsOneLine ? (
        <Scroll
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.chips}
        >
          {opts.map((option) => chip(option, option.v === current, option.v))}
        </Scroll>
      ) : (
        <Picker
          label={label}
          value={current}
          items={opts.map(({ v, x, group }) => ({
            value: v,
            label: group && !x.includes(group) ? `${translate(group)} › ${translate(x)}` : x,
          }))}
          onChange={set}
        />
      )}
    </Box>
  );
}

const FEW = 5;
const SHORT_LABEL = 24;

const styles = {
  column: { gap: 6 },
  line: { minHeight: 48 },
  tall: { minHeight: 96, textAlignVertical: 'top' },
  left: { textAlign: 'left' },
  ltr: { writingDirection: 'ltr' },
  // Browsers take the direction from the typed text, and ignore that of the placeholder.
  empty: { writingDirection: 'rtl' },
  readOnly: { opacity: 0.6 },
  check: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 40 },
  bareCheck: { flexDirection: 'row', alignSelf: 'flex-start', minHeight: 40 },
  label: { flex: 1 },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chips: { gap: 8 },
} as const;
