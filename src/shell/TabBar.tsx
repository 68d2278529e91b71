/*
 * Draws a row of tabs from the caller's list and the navigator's state. The two are matched by
 * route name: the open route's name decides which tab is highlighted, and a pressed tab's name
 * finds the route to open. `openTab` asks the navigator's listeners first, and `TabButton` only
 * draws and reports presses.
 */
import type { Tabs } from 'expo-router';
import type { ComponentProps } from 'react';

import { CountBadge } from '@/kit/content/CountBadge';
import { Icon, type Glyph } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { naturalStyle } from '@/kit/look/scale';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';

export interface Tab {
  /** The route that the tab opens. */
  name: string;
  title: string;
  glyph: Glyph;
  /**
   * The count on the icon. A tab without one passes 0.
   */
  badge?: number;
}

/**
 * Derived from the `tabBar` prop of `Tabs`, so that it stays in step with what the router passes.
 */
export type BarProps = Parameters<NonNullable<ComponentProps<typeof Tabs>['tabBar']>>[0];

/** The bar that leads to the main screens. A screen without a tab highlights none. */
export function TabBar({ tabs, state, navigation, insets }: BarProps & { tabs: readonly Tab[] }) {
  // A name without a route in this navigator does nothing.
  function openTab(name: string): void {
    const route = state.routes.find((route) => route.name === name);
    if (!route) return;
    // A custom bar must send this event itself. Screens listen for it, for example to scroll to
    // the top, and may stop the switch with `preventDefault`.
    const press = { type: 'tabPress', target: route.key, canPreventDefault: true } as const;
    if (!navigation.emit(press).defaultPrevented) navigation.navigate(name, route.params);
  }

  const routeName = state.routes[state.index]?.name;
  return (
    <Box role="tablist" style={[styles.bar, naturalStyle({ paddingBottom: insets.bottom })]}>
      {tabs.map((tab) => (
        <TabButton
          key={tab.name}
          {...tab}
          isOpen={tab.name === routeName}
          onPress={() => openTab(tab.name)}
        />
      ))}
    </Box>
  );
}

function TabButton({
  title,
  glyph,
  badge = 0,
  isOpen,
  onPress,
}: Tab & { isOpen: boolean; onPress: () => void }) {
  const color = isOpen ? colors.navy : colors.ink2;
  return (
    <Tap accessibilityRole="tab" selected={isOpen} onPress={onPress} style={styles.tab}>
      <Icon of={glyph} size={26} color={color} />
      <Text size={11} weight="medium" color={color} numberOfLines={1} adjustsFontSizeToFit>
        {title}
      </Text>
      <CountBadge count={badge} size={18} style={styles.badge} />
    </Tap>
  );
}

/**
 * The badge uses `start`, not `left`, so it follows the writing direction: it begins 4 points past
 * the tab's middle, to the right in English and to the left in Arabic.
 */
const styles = {
  bar: {
    flexDirection: 'row',
    borderTopWidth: 1,
    borderTopColor: bgTone('#F0F2F5'),
    backgroundColor: bgTone('#fff'),
    elevation: 8,
  },
  tab: { flex: 1, height: 66, alignItems: 'center', gap: 3 },
  badge: { position: 'absolute', top: 5, start: '50%', marginStart: 4 },
} as const;
