/*
 * Describes the tabs of the staff area, the icons for names that come from the server, and the
 * numbers on the tabs. The tab list is the base for the rest: its literal types give
 * `waitingCount` the valid keys of the menu's `counts`, and its paths decide which menu sections
 * are left for the "more" tab. Both functions have a fallback, a grid icon or 0, so an unknown
 * icon name or a menu that hasn't arrived needs no check by the caller.
 */
import BadgeCheck from 'lucide-react-native/icons/badge-check';
import BriefcaseBusiness from 'lucide-react-native/icons/briefcase-business';
import ChartLine from 'lucide-react-native/icons/chart-line';
import FileText from 'lucide-react-native/icons/file-text';
import Flag from 'lucide-react-native/icons/flag';
import FolderTree from 'lucide-react-native/icons/folder-tree';
import GalleryHorizontalEnd from 'lucide-react-native/icons/gallery-horizontal-end';
import Globe2 from 'lucide-react-native/icons/globe-2';
import KeyRound from 'lucide-react-native/icons/key-round';
import LayoutDashboard from 'lucide-react-native/icons/layout-dashboard';
import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import LifeBuoy from 'lucide-react-native/icons/life-buoy';
import Lightbulb from 'lucide-react-native/icons/lightbulb';
import Mail from 'lucide-react-native/icons/mail';
import Megaphone from 'lucide-react-native/icons/megaphone';
import Menu from 'lucide-react-native/icons/menu';
import ScrollText from 'lucide-react-native/icons/scroll-text';
import Send from 'lucide-react-native/icons/send';
import Server from 'lucide-react-native/icons/server';
import ShieldAlert from 'lucide-react-native/icons/shield-alert';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';
import TicketPercent from 'lucide-react-native/icons/ticket-percent';
import Users from 'lucide-react-native/icons/users';
import Wallet from 'lucide-react-native/icons/wallet';

import type { AdminMenu } from '@/core/wire/staff';
import type { Glyph } from '@/kit/look/Icon';
import { hasKey } from '@/lib/collections';

/**
 * The tabs of the staff area. `path` is the page of the server that a tab shows, `count` the key of its number
 * in the menu's `counts`.
 */
export const ADMIN_TABS = [
  { name: 'more', title: 'المزيد', path: '', icon: 'Menu' },
  {
    name: 'activations',
    title: 'التفعيل',
    path: '/admin/activations',
    icon: 'KeyRound',
    count: 'activations',
  },
  { name: 'users', title: 'المستخدمون', path: '/admin/users', icon: 'Users' },
  { name: 'tickets', title: 'الدعم', path: '/admin/tickets', icon: 'LifeBuoy', count: 'tickets' },
  {
    name: 'suggestions',
    title: 'الاقتراحات',
    path: '/admin/suggestions',
    icon: 'Lightbulb',
    count: 'suggestions',
  },
  { name: 'reports', title: 'البلاغات', path: '/admin/reports', icon: 'Flag', count: 'reports' },
] as const;

/**
 * A union of the exact entries, not one widened type. That is why `'count' in tab` below narrows
 * to the tabs that have a counter.
 */
type AdminTab = (typeof ADMIN_TABS)[number];

/** The icons that the server may name. */
const ADMIN_ICONS: Record<string, Glyph> = {
  BadgeCheck,
  BriefcaseBusiness,
  ChartLine,
  FileText,
  Flag,
  FolderTree,
  GalleryHorizontalEnd,
  Globe2,
  KeyRound,
  LayoutDashboard,
  LifeBuoy,
  Lightbulb,
  Mail,
  Megaphone,
  Menu,
  ScrollText,
  Send,
  Server,
  ShieldAlert,
  ShieldCheck,
  SlidersHorizontal,
  TicketPercent,
  Users,
  Wallet,
};

/**
 * LayoutGrid is not in the table above, so it appears only for names that the table lacks.
 */
export const adminIcon = (key: string): Glyph =>
  (hasKey(ADMIN_ICONS, key) && ADMIN_ICONS[key]) || LayoutGrid;

/** The number on a tab. "More" counts all sections that have no tab of their own. */
export function waitingCount(tab: AdminTab, nav: AdminMenu | null): number {
  // Without a menu there is nothing to count yet.
  if (!nav) return 0;
  // This has to come before the check for "more", so that tabs with a key of their own read it
  // directly. A key that the server leaves out counts as 0.
  if ('count' in tab) return nav.counts[tab.count] ?? 0;
  // Of the tabs without a key only "more" adds up sections; "users" ends here with 0.
  if (tab.name !== 'more') return 0;
  // The comparison is exact, query included. With counts of 2 for "/admin/tickets", 3 for
  // "/admin/mail" and none for "/admin/logs", the sum is 0 + 3 + 0 = 3, as tickets have their own
  // tab.
  return nav.sections
    .filter(({ href }) => !ADMIN_TABS.some(({ path }) => path === href))
    .reduce((sum, { count = 0 }) => sum + count, 0);
}
