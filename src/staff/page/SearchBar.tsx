/*
 * Draws a search form as one rounded bar with an icon, a text input and a send button. Typed text
 * goes straight into the page's shared field values through useFieldValue, so the bar keeps no
 * state of its own. The search key of the keyboard and the send button run the same function,
 * which hands submit a form id and the button but not the text.
 */
import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import Search from 'lucide-react-native/icons/search';
import { use } from 'react';

import type { AdminButton, AdminForm, AdminInput } from '@/core/wire/staffPage';
import { Icon } from '@/kit/look/Icon';
import { Box, Input, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors, fonts, radius } from '@/kit/look/theme';
import { isEnglish } from '@/locale/language';
import { translate } from '@/locale/translate';

import { AdminContext, BusyForms, useFieldValue } from './context';
import { listOf } from './forms';

interface SearchBarProps {
  n: AdminForm;
  /** The form's only field. */
  field: AdminInput;
  /**
   * Without a button the form is sent under its own id, and the send button is announced with a
   * default label.
   */
  btn?: AdminButton;
}

/** A search form with a single field. */
export function SearchBar({ n, field, btn }: SearchBarProps) {
  const { submit } = use(AdminContext);
  const busy = use(BusyForms);
  // The value is stored under the form that the field names, and under n.id if it names none or an
  // empty one.
  const [value, set] = useFieldValue(field.form || n.id, field.name);
  const { label, ph } = field;
  // The button can name another form too. With n.id "a" and btn.form "b", "b" is sent, and the
  // busy state is also that of "b".
  const formId = btn?.form || n.id;
  const send = () => submit(formId, btn);
  return (
    <Box style={styles.column}>
      {label ? (
        <Text size={13.5} color={colors.ink2}>
          {label}
        </Text>
      ) : null}
      <Box style={styles.bar}>
        <Icon of={Search} size={19} color={colors.ink3} />
        <Input
          accessibilityLabel={translate(label || ph || 'بحث')}
          value={listOf(value).join()}
          onChangeText={set}
          placeholder={translate(ph || 'بحث')}
          placeholderTextColor={colors.ink3}
          returnKeyType="search"
          onSubmitEditing={send}
          autoCapitalize="none"
          autoCorrect={false}
          style={styles.input}
        />
        <Tap
          accessibilityLabel={btn?.x || 'بحث'}
          busy={busy(formId)}
          onPress={send}
          style={styles.send}
        >
          <Icon of={isEnglish() ? ArrowRight : ArrowLeft} size={19} color="#fff" />
        </Tap>
      </Box>
    </Box>
  );
}

/**
 * The two isEnglish() calls in here run once, when the module loads, while the arrow is chosen on
 * each render.
 */
const styles = {
  column: { gap: 6 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 48,
    paddingStart: 14,
    paddingEnd: 2,
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radius.pill,
    backgroundColor: bgTone('#fff'),
  },
  input: {
    flex: 1,
    minWidth: 0,
    paddingVertical: 10,
    fontFamily: fonts.regular,
    fontSize: 16,
    color: colors.ink,
    textAlign: isEnglish() ? 'left' : 'right',
    writingDirection: isEnglish() ? 'ltr' : 'rtl',
  },
  send: {
    width: 44,
    height: 44,
    alignItems: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.primary,
  },
} as const;
