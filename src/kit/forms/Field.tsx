import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';
import { use, useImperativeHandle, useRef, useState, type ComponentPropsWithRef } from 'react';
import type { TextInput } from 'react-native';

import { IsLosable, useUnfinished } from '@/core/unfinished';
import { asciiDigits, digitsIn, withoutMarks } from '@/lib/digits';
import { isEnglish } from '@/locale/language';
import { usePreferences } from '@/locale/preferences';
import { translate } from '@/locale/translate';
import { layoutDirection } from '@/platform/direction';
import { LETTER_RISE } from '@/platform/fonts/rise';

import { Icon } from '../look/Icon';
import { Box, Input, Tap } from '../look/primitives';
import { Text } from '../look/Text';
import { colors } from '../look/theme';
import { ui } from '../look/ui';
import { FocusReport } from './focusReport';

export interface FieldProps extends ComponentPropsWithRef<typeof TextInput> {
  label?: string;
  /**
   * The number in it is somebody else's: it gives way to what is typed. Without a word on it, a short or
   * a round one does.
   */
  suggested?: boolean;
}

/**
 * A text input with its label. Number keyboards always give ASCII digits, and only these count towards
 * `maxLength`: the number is never cut.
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
  const large = usePreferences((preferences) => preferences.largeText);
  const reportFocus = use(FocusReport);
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => input.current as TextInput);
  const numeric = NUMBER_KEYBOARDS.has(rest.keyboardType);
  const isAddress = rest.keyboardType === 'email-address' || rest.keyboardType === 'url';
  /** What somebody has typed here; true while they do. */
  const [typed, setTyped] = useState<string | true>();
  const isOwn = typed === true || typed === rest.value;
  useUnfinished(use(IsLosable) && isOwn && Boolean(rest.value));

  function type(text: string): void {
    // One too many isn't taken; what is too long already can be shortened.
    const most = Math.max(maxLength ?? Infinity, digitsIn(rest.value ?? '').length);
    if (numeric && digitsIn(text).length > most) return;
    setTyped(true);
    onChangeText?.(numeric ? asciiDigits(text) : isAddress ? withoutMarks(text) : text);
  }

  return (
    <Box style={styles.column}>
      {label ? <FieldName>{label}</FieldName> : null}
      <Input
        accessibilityLabel={translate(label ?? placeholder ?? '')}
        placeholderTextColor={colors.ink3}
        // A phone may select at any time while this holds, so it ends with the first key.
        selectTextOnFocus={numeric && !isOwn && (suggested ?? SUGGESTION.test(rest.value ?? ''))}
        {...rest}
        ref={input}
        maxLength={numeric ? undefined : maxLength}
        placeholder={
          placeholder &&
          layoutDirection.directed(translate(placeholder), isEnglish() ? 'ltr' : 'rtl')
        }
        onChangeText={type}
        onFocus={(event) => {
          reportFocus(input.current);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          reportFocus(null);
          if (typed === true) setTyped(rest.value);
          onBlur?.(event);
        }}
        style={[
          ui.field,
          styles.input,
          isEnglish() ? styles.english : !rest.value && styles.empty,
          large && styles.large,
          rest.multiline && styles.multiline,
          style,
        ]}
      />
    </Box>
  );
}

/** The words over a field. A screen reader has them from the field itself: once is enough. */
export const FieldName = ({ children }: { children: string }) => (
  <Text aria-hidden weight="medium">
    {children}
  </Text>
);

export function PasswordField({ label = 'كلمة المرور', style, ...rest }: FieldProps) {
  const [shown, setShown] = useState(false);
  const verb = isEnglish() ? (shown ? 'Hide' : 'Show') : shown ? 'إخفاء' : 'إظهار';
  return (
    <Box style={styles.column}>
      <FieldName>{label}</FieldName>
      <Box>
        <Field
          accessibilityLabel={translate(label)}
          {...rest}
          secureTextEntry={!shown}
          autoCapitalize="none"
          autoCorrect={false}
          style={[style, styles.password]}
        />
        <Tap
          userContent
          accessibilityLabel={`${verb} ${translate(label)}`}
          selected={shown}
          onPress={() => setShown(!shown)}
          hitSlop={2}
          style={styles.eye}
        >
          <Icon of={shown ? EyeOff : Eye} size={21} color={colors.navy} />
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

/** Gives way to the number that is typed; a long one like 895000 stays, to be corrected. */
const SUGGESTION = /^(\d{1,3}|[1-9]0+)$/;

const styles = {
  column: { gap: 6 },
  input: { paddingTop: 10 + 20 * LETTER_RISE, paddingBottom: 10 - 20 * LETTER_RISE },
  // Inputs know no "start": their sides are the real ones.
  english: { textAlign: 'left' },
  // What is typed finds its own direction; a browser has none yet for a hint like "8 أحرف".
  empty: { writingDirection: 'rtl' },
  large: { fontSize: 18.4 },
  multiline: { minHeight: 115, lineHeight: 25, textAlignVertical: 'top' },
  password: { paddingEnd: 54 },
  eye: { position: 'absolute', top: 0, bottom: 0, end: 3, width: 48, alignItems: 'center' },
} as const;
