/*
 * Draws the staff tabs for those whom `useAdminNav` gives a `nav`, and leads others home. The same
 * `nav` fills the badges of the list that `TabBar` draws.
 */
import { Tabs } from 'expo-router';

import { colors } from '@/kit/look/theme';
import { useAdminNav } from '@/staff/nav';
import { ADMIN_TABS, adminIcon, waitingCount } from '@/staff/tabs';

import { GoHome } from './GoHome';
import { guardedTab } from './ScreenGuard';
import { TabBar } from './TabBar';

export const adminSettings = { initialRouteName: 'index' };

/** The staff area. Its first page, the overview, has no tab of its own. */
export function AdminLayout() {
  const { nav, loaded } = useAdminNav(60_000);
  // A missing `nav` counts only after loading: without `loaded`, staff would be led home while it
  // is still on its way.
  if (loaded && !nav) return <GoHome />;
  const tabs = ADMIN_TABS.map((tab) => ({
    name: tab.name,
    title: tab.title,
    glyph: adminIcon(tab.icon),
    badge: waitingCount(tab, nav),
  }));
  return (
    <Tabs
      backBehavior="history"
      screenLayout={guardedTab}
      screenOptions={{ headerShown: false, sceneStyle: { backgroundColor: colors.bg } }}
      tabBar={(bar) => <TabBar {...bar} tabs={tabs} />}
    />
  );
}
