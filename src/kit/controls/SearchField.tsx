import Search from 'lucide-react-native/icons/search';
import type { ComponentProps, ReactNode } from 'react';

import { isEnglish } from '@/locale/language';
import { translate } from '@/locale/translate';
import { LETTER_RISE } from '@/platform/fonts/rise';

import { Icon } from '../look/Icon';
import { Box, Input } from '../look/primitives';
import { colors, fonts } from '../look/theme';
import { ui } from '../look/ui';

export interface SearchFieldProps extends Pick<
  ComponentProps<typeof Input>,
  'ref' | 'onFocus' | 'maxLength' | 'autoFocus'
> {
  value: string;
  onChange: (text: string) => void;
  onSubmit?: (text: string) => void;
  placeholder?: string;
  /** For screen readers; the placeholder by default. */
  label?: string;
  /** A button at the end of the field. */
  children?: ReactNode;
}

export function SearchField({
  value,
  onChange,
  onSubmit,
  placeholder = 'بحث',
  label = placeholder,
  children,
  ...input
}: SearchFieldProps) {
  return (
    <Box style={[ui.field, ui.row, styles.field]}>
      <Icon of={Search} size={23} color={colors.ink3} />
      <Input
        {...input}
        value={value}
        onChangeText={onChange}
        onSubmitEditing={() => onSubmit?.(value)}
        placeholder={translate(placeholder)}
        accessibilityLabel={translate(label)}
        placeholderTextColor={colors.ink3}
        returnKeyType="search"
        style={[styles.input, isEnglish() ? styles.english : styles.arabic]}
      />
      {children}
    </Box>
  );
}

const styles = {
  field: { paddingVertical: 0 },
  input: {
    flex: 1,
    // Without this, a browser makes an input at least twenty letters wide.
    minWidth: 0,
    minHeight: 50,
    paddingTop: 30 * LETTER_RISE,
    paddingBottom: 0,
    fontFamily: fonts.regular,
    fontSize: 16,
    color: colors.ink,
    // Removes the outline that a browser draws around the focused input, inside the field.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  arabic: { textAlign: 'right', writingDirection: 'rtl' },
  english: { textAlign: 'left', writingDirection: 'ltr' },
} as const;
