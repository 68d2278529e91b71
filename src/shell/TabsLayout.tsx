/*
 * Lays out the main screens as tabs with a bar of the app's own. The navigator wraps its screens
 * in `guardedTab` and passes its state to `Bar`, which joins it with the fixed tab list and the
 * current unread count for `TabBar` to draw.
 */
import { Tabs } from 'expo-router';
import House from 'lucide-react-native/icons/house';
import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import SquarePlus from 'lucide-react-native/icons/square-plus';
import UserRound from 'lucide-react-native/icons/user-round';

import { useUnreadBadge } from '@/chat/useUnreadBadge';
import { bgTone } from '@/kit/look/theme';

import { guardedTab } from './ScreenGuard';
import { TabBar, type BarProps, type Tab } from './TabBar';

export const tabSettings = { initialRouteName: 'index' };

/**
 * `Bar` compares the name `inbox`, too: renaming it here alone would lose the badge.
 */
const TABS: Tab[] = [
  { name: 'index', title: 'الرئيسية', glyph: House },
  { name: 'categories', title: 'الفئات', glyph: LayoutGrid },
  { name: 'publish', title: 'إعلان', glyph: SquarePlus },
  { name: 'inbox', title: 'الرسائل', glyph: MessageCircle },
  { name: 'profile', title: 'حسابي', glyph: UserRound },
];

export function TabsLayout() {
  return (
    <Tabs
      backBehavior="history"
      screenLayout={guardedTab}
      screenOptions={{ headerShown: false, sceneStyle: { backgroundColor: bgTone('#fff') } }}
      tabBar={(bar) => <Bar {...bar} />}
    />
  );
}

/** Reads the unread count itself, so that a new message renders only the bar and not the screens. */
function Bar(bar: BarProps) {
  const unread = useUnreadBadge();
  // Only the inbox entry is copied, so the shared `TABS` list never holds a count.
  const tabs = TABS.map((tab) => (tab.name === 'inbox' ? { ...tab, badge: unread } : tab));
  return <TabBar {...bar} tabs={tabs} />;
}
