/*
 * Draws a text button, filled or outlined. While `busy`, a spinner replaces the title, but the
 * accessibility label stays, so the button keeps its name for screen readers. `once` is on unless
 * the caller asks for `repeats`, so the two are never both set.
 */
import { ActivityIndicator } from 'react-native';

import { Tap, type TapProps } from '../look/primitives';
import { Text } from '../look/Text';
import { bgTone, colors } from '../look/theme';
import { ui } from '../look/ui';

export interface ButtonProps extends Pick<TapProps, 'repeats'> {
  title: string;
  /** For screen readers, when the title alone doesn't say enough. */
  accessibilityLabel?: string;
  onPress?: () => void;
  /** Shows a spinner and ignores presses. */
  busy?: boolean;
  /** For the less important of two buttons. */
  outline?: boolean;
  disabled?: boolean;
}

export function Button({
  title,
  accessibilityLabel = title,
  onPress,
  busy,
  outline = false,
  disabled,
  repeats,
}: ButtonProps) {
  // Shared by title and spinner, so both stand out from the filled or the outlined background.
  const color = outline ? colors.navy : '#fff';
  return (
    <Tap
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      busy={busy}
      disabled={disabled}
      once={!repeats}
      repeats={repeats}
      style={outline ? styles.outline : ui.button}
    >
      {busy ? (
        <ActivityIndicator color={color} />
      ) : (
        <Text weight="bold" size={16} color={color} style={styles.title}>
          {title}
        </Text>
      )}
    </Tap>
  );
}

/**
 * Builds on `ui.button`, so changes to the shared shape reach both looks. The keys after the
 * spread override it.
 */
const styles = {
  outline: {
    ...ui.button,
    backgroundColor: bgTone('#fff'),
    borderWidth: 1,
    borderColor: colors.navy,
  },
  title: { textAlign: 'center' },
} as const;
