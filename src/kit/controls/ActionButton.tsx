/*
 * Draws a button whose look comes from one entry of the `kinds` table. The entry supplies the
 * colour shared by title, icon and spinner, the pressed colour, and the style of the box. While
 * `busy`, the spinner takes the icon's place and the title stays readable.
 */
import { ActivityIndicator } from 'react-native';

import { Icon, type Glyph } from '../look/Icon';
import { Tap } from '../look/primitives';
import { Text } from '../look/Text';
import { bgTone, colors, isDark } from '../look/theme';

export interface ActionButtonProps {
  title: string;
  icon?: Glyph;
  onPress?: () => void;
  /**
   * Taken from the table's keys, so a new entry there is at once a valid `kind`.
   */
  kind?: keyof typeof kinds;
  busy?: boolean;
  disabled?: boolean;
  /** The button's share of the row's width. */
  flex?: number;
}

/** A main action on the page of a listing or seller: call, write, follow. */
export function ActionButton({
  title,
  icon,
  onPress,
  kind = 'primary',
  busy,
  disabled,
  flex,
}: ActionButtonProps) {
  // `color` and `pressed` go to other props, so they are split off here. Whatever remains, such as
  // the border of `outline`, becomes box style.
  const { color, pressed, ...boxStyle } = kinds[kind];
  return (
    <Tap
      accessibilityLabel={title}
      onPress={onPress}
      busy={busy}
      disabled={disabled}
      once
      pressedColor={pressed}
      style={[styles.button, boxStyle, { flex }]}
    >
      {busy ? (
        <ActivityIndicator size="small" color={color} />
      ) : icon ? (
        <Icon of={icon} size={19} color={color} />
      ) : null}
      <Text
        weight="bold"
        size={15}
        color={color}
        numberOfLines={1}
        adjustsFontSizeToFit
        style={styles.title}
      >
        {title}
      </Text>
    </Tap>
  );
}

/**
 * Each entry needs `color` and `pressed`. The table is built once, when the module loads, so
 * `isDark` is not read again at render.
 */
const kinds = {
  primary: { backgroundColor: colors.primary, pressed: colors.navy2, color: '#fff' },
  // In dark mode `lightSoft` is too close to the card's background.
  soft: isDark
    ? { backgroundColor: colors.light, pressed: colors.lightSoft, color: colors.navy }
    : { backgroundColor: colors.lightSoft, pressed: colors.light, color: colors.navy },
  outline: {
    backgroundColor: bgTone('#fff'),
    borderWidth: 1,
    borderColor: colors.navy,
    pressed: colors.lightSoft,
    color: colors.navy,
  },
};

/**
 * `flexShrink` limits the title to the room beside the icon, where its single line gets smaller
 * text to fit.
 */
const styles = {
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 50,
    borderRadius: 14,
    paddingHorizontal: 12,
  },
  title: { flexShrink: 1 },
} as const;
