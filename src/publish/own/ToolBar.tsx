/*
 * Draws the actions of a list item as a bar of icon buttons, and offers a separate plain button
 * for minor actions. The caller describes each action as a Tool and keeps all state, such as which
 * action is running. The bar only maps these flags to colour, spinner and layout.
 */
import { ActivityIndicator } from 'react-native';

import { Icon, type Glyph } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors, radius } from '@/kit/look/theme';

export interface Tool {
  /**
   * Also the React key and the accessibility label, so it must be unique within one bar.
   */
  label: string;
  icon: Glyph;
  onPress: () => void;
  /**
   * Replaces the icon with a spinner. Tap gets busy for a locked tool too, but that one keeps its
   * icon, so the user sees which action is running.
   */
  busy?: boolean;
  /** Whether an action on any item is running. */
  locked?: boolean;
  disabled?: boolean;
  /** Whether the action deletes something. */
  danger?: boolean;
}

/** Buttons for the actions on one item of a list, side by side. */
export function ToolBar({ tools }: { tools: readonly Tool[] }) {
  // More than five labels don't fit into one row.
  const inTwoRows = tools.length > 5;
  return (
    <Box style={[styles.bar, inTwoRows && styles.rows]}>
      {tools.map(({ label, icon, onPress, busy, locked, disabled, danger }) => {
        // The spinner, icon and label share this colour, so a deletion stays red while it runs.
        const color = danger ? colors.red : colors.navy;
        return (
          <Tap
            key={label}
            accessibilityLabel={label}
            onPress={onPress}
            busy={busy || locked}
            disabled={disabled}
            style={[styles.tool, inTwoRows && styles.third]}
          >
            {busy ? (
              <ActivityIndicator size={20} color={color} />
            ) : (
              <Icon of={icon} size={20} color={color} />
            )}
            <Text size={11} weight="medium" color={color} numberOfLines={3} style={styles.label}>
              {label}
            </Text>
          </Tap>
        );
      })}
    </Box>
  );
}

/** A small button for a less important action. */
export function QuietButton({
  title,
  icon,
  onPress,
}: {
  title: string;
  icon: Glyph;
  onPress: () => void;
}) {
  return (
    <Tap accessibilityLabel={title} onPress={onPress} style={styles.quiet}>
      <Icon of={icon} size={18} color={colors.navy} />
      <Text size={13} weight="bold" color={colors.navy} style={styles.title}>
        {title}
      </Text>
    </Tap>
  );
}

/**
 * In `third`, the basis of 30% replaces the zero basis that `flex: 1` implies. Three buttons take
 * 90% and a fourth would exceed the row, so six tools wrap into two rows of three, each growing to
 * fill its row.
 */
const styles = {
  quiet: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: bgTone('#D5DDE3'),
    borderRadius: radius.md,
  },
  title: { flexShrink: 1 },
  bar: {
    flexDirection: 'row',
    paddingHorizontal: 4,
    borderTopWidth: 1,
    borderTopColor: bgTone('#EEF2F4'),
  },
  rows: { flexWrap: 'wrap' },
  tool: {
    flex: 1,
    justifyContent: 'flex-start',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 10,
    paddingHorizontal: 2,
  },
  third: { flexBasis: '30%' },
  label: { textAlign: 'center' },
} as const;
