/*
 * Draws one icon as a button. The props replace the pressable's own label with a required `label`,
 * since an icon has no text to read out. A caller's `style` comes last and can override the
 * centring.
 */
import { Icon, type Glyph } from '../look/Icon';
import { Tap, type TapProps } from '../look/primitives';
import { colors } from '../look/theme';

interface IconButtonProps extends Omit<TapProps, 'accessibilityLabel' | 'children'> {
  of: Glyph;
  /** The button's purpose in Arabic. Only screen readers say it. */
  label: string;
  size?: number;
  color?: string;
}

export function IconButton({
  of,
  label,
  size = 24,
  color = colors.ink,
  style,
  ...rest
}: IconButtonProps) {
  return (
    <Tap {...rest} accessibilityLabel={label} style={[styles.button, style]}>
      <Icon of={of} size={size} color={color} />
    </Tap>
  );
}

const styles = {
  button: { alignItems: 'center', justifyContent: 'center' },
} as const;
