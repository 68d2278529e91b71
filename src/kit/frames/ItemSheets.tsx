/*
 * Draws a list of items as buttons in a bottom `Sheet`, either as a grid of round icons or as the
 * rows of a menu. Both components pass their other props on to `Sheet`, which gives them a `close`
 * function. A tap hands the item's `onPress` to `close` instead of calling it, so the sheet
 * decides when it runs. Whether the sheet is visible is up to the caller.
 */
import { StyleSheet } from 'react-native';

import { Icon, type Glyph } from '../look/Icon';
import { Box, Tap } from '../look/primitives';
import { naturalStyle } from '../look/scale';
import { Text } from '../look/Text';
import { bgTone, colors } from '../look/theme';
import { Sheet } from './Sheet';

export interface SheetItem {
  /**
   * Identifies the item for React, so it must be unique within the list.
   */
  key: string;
  label: string;
  icon: Glyph;
  /**
   * The color of the icon. In a menu, `danger` replaces it with red; the grid ignores `danger`.
   */
  color: string;
  /** Shown in red in a menu, for example for deleting. */
  danger?: boolean;
  /**
   * Without it, a tap still calls `close`, just with nothing to run.
   */
  onPress?: () => void;
}

interface ItemSheetProps {
  visible: boolean;
  onClose: () => void;
  items: readonly SheetItem[];
}

/** A bottom panel with a grid of round buttons, for things to attach. */
export function AttachSheet({ items, ...sheet }: ItemSheetProps) {
  return (
    <Sheet {...sheet}>
      {(close) => (
        <Box style={styles.grid}>
          {items.map((item) => (
            <Tap
              key={item.key}
              accessibilityLabel={item.label}
              onPress={() => close(item.onPress)}
              style={styles.cell}
            >
              <Box style={styles.circle}>
                <Icon of={item.icon} size={25} color={item.color} />
              </Box>
              <Text
                size={13}
                color={colors.ink2}
                numberOfLines={1}
                adjustsFontSizeToFit
                minimumFontScale={0.85}
                style={styles.cellLabel}
              >
                {item.label}
              </Text>
            </Tap>
          ))}
        </Box>
      )}
    </Sheet>
  );
}

/**
 * A bottom panel with one row for each item. A missing or empty `title` draws no heading, and the
 * title is taken out of the props so that it isn't passed to `Sheet`.
 */
export function MenuSheet({ items, title, ...sheet }: ItemSheetProps & { title?: string }) {
  return (
    <Sheet {...sheet}>
      {(close) => (
        <>
          {title ? (
            <Text weight="bold" size={15} color={colors.ink2} style={styles.menuTitle}>
              {title}
            </Text>
          ) : null}
          {items.map((item) => (
            <Tap
              key={item.key}
              accessibilityLabel={item.label}
              onPress={() => close(item.onPress)}
              pressedColor={colors.lightSoft}
              style={styles.menuRow}
            >
              <Icon of={item.icon} size={22} color={item.danger ? colors.red : item.color} />
              <Text
                size={16}
                color={item.danger ? colors.red : colors.ink}
                style={styles.menuLabel}
              >
                {item.label}
              </Text>
            </Tap>
          ))}
        </>
      )}
    </Sheet>
  );
}

/**
 * A cell takes 25% of the width, so a fifth item wraps to a second row. The radius of 28 is half
 * of 56, which makes the circle round; change them together. `elevation` draws the shadow on
 * Android, where `shadowOffset` and `shadowRadius` have no effect.
 */
const styles = {
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 6, paddingBottom: 4 },
  cell: naturalStyle({ width: '25%', alignItems: 'center', paddingVertical: 9 } as const),
  cellLabel: { textAlign: 'center', marginTop: 6 },
  circle: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: bgTone('#fff'),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: bgTone('#D5E3E0'),
    shadowColor: '#0B2036',
    shadowOpacity: 0.08,
    shadowRadius: 4,
    shadowOffset: { width: 0, height: 2 },
    elevation: 2,
  },
  menuTitle: { paddingHorizontal: 20, marginBottom: 6 },
  menuRow: naturalStyle({
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 22,
    minHeight: 54,
  } as const),
  menuLabel: { flex: 1 },
} as const;
