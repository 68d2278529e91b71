import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';
import { use, useImperativeHandle, useRef, useState, type ComponentPropsWithRef } from 'react';
import type { TextInput } from 'react-native';

import { TextDelaysRestart, useUnfinished } from '@/core/unfinished';
import { asciiDigits, digitsIn, withoutMarks } from '@/lib/digits';
import { isEnglish } from '@/locale/language';
import { usePreferences } from '@/locale/preferences';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';
import { layoutDirection } from '@/platform/direction';
import { LETTER_RISE } from '@/platform/fonts/rise';

import { Icon } from '../look/Icon';
import { Box, Input, Tap } from '../look/primitives';
import { Text } from '../look/Text';
import { colors } from '../look/theme';
import { ui } from '../look/ui';
import { KeepVisibleContext } from './keepVisible';

export interface FieldProps extends ComponentPropsWithRef<typeof TextInput> {
  label?: string;
  /**
   * The number is a suggestion by the app: focusing the field selects it, so that typing replaces it. By
   * default true for short and round numbers.
   */
  suggested?: boolean;
}

/**
 * A text input with its label. With a number keyboard, `onChangeText` gets ASCII digits, `maxLength` counts
 * only digits, and a number that gets too long is refused instead of cut.
 */
export function Field({
  label,
  suggested,
  placeholder,
  maxLength,
  style,
  onChangeText,
  onFocus,
  onBlur,
  ref,
  ...rest
}: FieldProps) {
  const largeText = usePreferences((preferences) => preferences.largeText);
  const keepVisible = use(KeepVisibleContext);
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => input.current as TextInput);
  const isNumeric = NUMBER_KEYBOARDS.has(rest.keyboardType);
  const isAddress = rest.keyboardType === 'email-address' || rest.keyboardType === 'url';
  /** The text that the user typed here, or true while they are typing. */
  const [typedText, setTypedText] = useState<string | true>();
  const isTyped = typedText === true || typedText === rest.value;
  useUnfinished(use(TextDelaysRestart) && isTyped && Boolean(rest.value));

  const isSuggestion = suggested ?? SUGGESTION.test(rest.value ?? '');

  function handleChange(text: string): void {
    // Refuses an extra digit, but lets the user shorten a number that is too long already.
    const maxDigits = Math.max(maxLength ?? Infinity, digitsIn(rest.value ?? '').length);
    if (isNumeric && digitsIn(text).length > maxDigits) return;
    setTypedText(true);
    if (isNumeric) onChangeText?.(asciiDigits(text));
    else onChangeText?.(isAddress ? withoutMarks(text) : text);
  }

  return (
    <Box style={styles.column}>
      {label ? <FieldLabel>{label}</FieldLabel> : null}
      <Input
        accessibilityLabel={translate(label ?? placeholder ?? '')}
        placeholderTextColor={colors.ink3}
        // Android may select the text at any time while this is true, so the first key press ends it.
        selectTextOnFocus={isNumeric && !isTyped && isSuggestion}
        {...rest}
        ref={input}
        maxLength={isNumeric ? undefined : maxLength}
        placeholder={
          placeholder &&
          layoutDirection.directed(translate(placeholder), isEnglish() ? 'ltr' : 'rtl')
        }
        onChangeText={handleChange}
        onFocus={(event) => {
          keepVisible(input.current);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          keepVisible(null);
          if (typedText === true) setTypedText(rest.value);
          onBlur?.(event);
        }}
        style={[
          ui.field,
          styles.input,
          isEnglish() ? styles.english : !rest.value && styles.empty,
          largeText && styles.large,
          rest.multiline && styles.multiline,
          style,
        ]}
      />
    </Box>
  );
}

/** The label above a field. Hidden from screen readers, which read it from the field itself. */
export const FieldLabel = ({ children }: { children: string }) => (
  <Text aria-hidden weight="medium">
    {children}
  </Text>
);

export function PasswordField({ label = 'كلمة المرور', style, ...rest }: FieldProps) {
  const [isShown, setIsShown] = useState(false);
  const verb = isShown ? say('إخفاء', 'Hide') : say('إظهار', 'Show');
  return (
    <Box style={styles.column}>
      <FieldLabel>{label}</FieldLabel>
      <Box>
        <Field
          accessibilityLabel={translate(label)}
          {...rest}
          secureTextEntry={!isShown}
          autoCapitalize="none"
          autoCorrect={false}
          style={[style, styles.password]}
        />
        <Tap
          userContent
          accessibilityLabel={`${verb} ${translate(label).toLowerCase()}`}
          selected={isShown}
          onPress={() => setIsShown(!isShown)}
          hitSlop={2}
          style={styles.eye}
        >
          <Icon of={isShown ? EyeOff : Eye} size={21} color={colors.navy} />
        </Tap>
      </Box>
    </Box>
  );
}

const NUMBER_KEYBOARDS = new Set<FieldProps['keyboardType']>([
  'numeric',
  'phone-pad',
  'number-pad',
  'decimal-pad',
]);

/**
 * Matches short and round numbers, which typing replaces. Others, such as 895000, may only need a correction.
 */
const SUGGESTION = /^(\d{1,3}|[1-9]0+)$/;

const styles = {
  column: { gap: 6 },
  input: { paddingTop: 10 + 20 * LETTER_RISE, paddingBottom: 10 - 20 * LETTER_RISE },
  // `textAlign` isn't mirrored in inputs: "left" is always left.
  english: { textAlign: 'left' },
  // Typed text has its own direction, but a browser would start a placeholder like "8 أحرف" at the left.
  empty: { writingDirection: 'rtl' },
  large: { fontSize: 18.4 },
  multiline: { minHeight: 115, lineHeight: 25, textAlignVertical: 'top' },
  password: { paddingEnd: 54 },
  eye: { position: 'absolute', top: 0, bottom: 0, end: 3, width: 48, alignItems: 'center' },
} as const;
