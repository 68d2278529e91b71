/*
 * Shows the chosen option in a field and, when pressed, opens a page to search and choose another.
 * `Picker` holds only whether that page is open; the value belongs to the parent, and a choice
 * shows in the field once it comes back through `value`. `PickerList` holds the search text,
 * filters the items with it and, on a choice, reports the value and asks `Picker` to close it.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import X from 'lucide-react-native/icons/x';
import { useState } from 'react';

import { itemText } from '@/locale/itemText';
import { matcher } from '@/locale/matcher';
import { translate } from '@/locale/translate';

import { List } from '../content/List';
import { Empty } from '../data/states';
import { FieldLabel } from '../forms/Field';
import { OverPage } from '../frames/OverPage';
import { Icon } from '../look/Icon';
import { Box, Tap } from '../look/primitives';
import { Text } from '../look/Text';
import { colors } from '../look/theme';
import { ui } from '../look/ui';
import { Choice } from './Choice';
import { IconButton } from './IconButton';
import { SearchField } from './SearchField';

export interface PickerItem<T = unknown> {
  value: T;
  label: string;
}

export interface PickerProps<T> {
  /**
   * Also the spoken name of the field and the title of the opened list, so it must make sense in
   * all these places.
   */
  label: string;
  /** Shown while nothing is chosen; the label by default. */
  placeholder?: string;
  value: T;
  /**
   * The values need distinct text forms, since `String(item.value)` is the key of a row in the
   * list.
   */
  items: readonly PickerItem<T>[];
  onChange: (value: T) => void;
}

/** A field that opens a searchable list, to choose one of many options. */
export function Picker<T>({ label, placeholder = label, value, items, onChange }: PickerProps<T>) {
  const [open, setOpen] = useState(false);
  // Undefined when no item has this value, for example null or an option that is no longer in
  // `items`. The field then shows the placeholder, and its spoken value is an empty text.
  const chosenLabel = items.find((item) => item.value === value)?.label;
  return (
    <>
      <Tap
        accessibilityLabel={label}
        // If the text were missing, Android would keep reading out the previous value.
        accessibilityValue={{ text: chosenLabel ? translate(chosenLabel) : '' }}
        expanded={open}
        onPress={() => setOpen(true)}
        style={[ui.field, ui.row]}
      >
        <Text size={16} color={value ? colors.ink : colors.ink3} style={styles.chosen}>
          {chosenLabel ? itemText(chosenLabel) : placeholder}
        </Text>
        <Icon of={ChevronDown} size={20} color={colors.ink3} />
      </Tap>
      {open ? (
        <PickerList
          label={label}
          value={value}
          items={items}
          onChange={onChange}
          onClose={() => setOpen(false)}
        />
      ) : null}
    </>
  );
}

/** A `Picker` with its label above it, for values such as "all" that don't say what they refer to. */
export const LabelledPicker = <T,>({ placeholder = 'اختر', ...props }: PickerProps<T>) => (
  <Box style={styles.labelled}>
    <FieldLabel>{props.label}</FieldLabel>
    <Picker {...props} placeholder={placeholder} />
  </Box>
);

function PickerList<T>({
  label,
  value,
  items,
  onChange,
  onClose,
}: PickerProps<T> & { onClose: () => void }) {
  // Kept here and not in `Picker`: the list is mounted only while it is open, so each opening
  // starts with an empty search.
  const [search, setSearch] = useState('');
  // Made once per render from the search text and then applied to each label, so the list narrows
  // with each letter typed.
  const matches = matcher(search);
  const foundItems = items.filter(({ label: name }) => matches(name));
  return (
    <OverPage
      title={label}
      onClose={onClose}
      action={<IconButton of={X} label="إغلاق" onPress={onClose} />}
    >
      <Box style={styles.search}>
        <SearchField value={search} onChange={setSearch} />
      </Box>
      <Box style={styles.list}>
        <List
          data={foundItems}
          rowHeight={54}
          extraData={value}
          keyExtractor={(item) => String(item.value)}
          contentContainerStyle={styles.rows}
          ListEmptyComponent={Empty}
          renderItem={({ item }) => (
            <Box style={styles.row}>
              <Choice
                wide
                label={item.label}
                selected={item.value === value}
                onPress={() => {
                  // Doesn't check whether the option is already chosen, so `onChange` must accept
                  // the current value again.
                  onChange(item.value);
                  onClose();
                }}
              />
            </Box>
          )}
        />
      </Box>
    </OverPage>
  );
}

const styles = {
  labelled: { gap: 6 },
  chosen: { flex: 1 },
  search: { paddingHorizontal: 20, paddingVertical: 12 },
  list: { flex: 1 },
  rows: { paddingHorizontal: 20, paddingBottom: 32 },
  row: { paddingBottom: 10 },
} as const;
