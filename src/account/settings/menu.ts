/*
 * Holds the whole settings menu as data and picks the part that suits the current visitor. Each
 * row names its audience or leaves it open, and settingsMenu filters the rows on every call by
 * that audience and by the routes closed in preview builds. The result can be handed to the menu
 * components section by section. To add a setting, a row in the list below is enough.
 */
import BadgeCheck from 'lucide-react-native/icons/badge-check';
import Bell from 'lucide-react-native/icons/bell';
import BookOpen from 'lucide-react-native/icons/book-open';
import Bookmark from 'lucide-react-native/icons/bookmark';
import Building from 'lucide-react-native/icons/building-2';
import CircleHelp from 'lucide-react-native/icons/circle-question-mark';
import Headphones from 'lucide-react-native/icons/headphones';
import House from 'lucide-react-native/icons/house';
import IdCard from 'lucide-react-native/icons/id-card';
import Info from 'lucide-react-native/icons/info';
import Languages from 'lucide-react-native/icons/languages';
import Lightbulb from 'lucide-react-native/icons/lightbulb';
import Lock from 'lucide-react-native/icons/lock';
import LogIn from 'lucide-react-native/icons/log-in';
import MapPin from 'lucide-react-native/icons/map-pin';
import Microscope from 'lucide-react-native/icons/microscope';
import Scroll from 'lucide-react-native/icons/scroll-text';
import ShieldBan from 'lucide-react-native/icons/shield-ban';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import Sliders from 'lucide-react-native/icons/sliders-horizontal';
import Smartphone from 'lucide-react-native/icons/smartphone';
import Store from 'lucide-react-native/icons/store';
import UserCog from 'lucide-react-native/icons/user-round-cog';
import Users from 'lucide-react-native/icons/users';

import { isClosedPreviewRoute } from '@/core/build';
import type { MenuItem } from '@/kit/controls/menu';

/**
 * A menu item plus its audience. The field serves for filtering only, and it isn't an access
 * check: the page behind a path can still be reached by other ways than this menu.
 */
interface Row extends MenuItem {
  /** Undefined if members and guests see the row. */
  visibleTo?: 'members' | 'guests';
}

/** All settings by topic. Sections without a visible row are left out. */
export function settingsMenu(signedIn: boolean) {
  // Exactly one audience applies per call, so a row for members and one for guests never appear
  // together.
  const audience = signedIn ? 'members' : 'guests';
  // A row without visibleTo takes on the current audience and so matches itself. For a guest,
  // "/support" compares guests with guests and stays, while "/password" compares members with
  // guests and goes. The route check gets the path including its query, such as "/info?kind=faq",
  // or an empty text if a row has no path.
  const isVisible = ({ visibleTo = audience, path = '' }: Row) =>
    visibleTo === audience && !isClosedPreviewRoute(path);
  // Builds new section objects and leaves SECTIONS untouched, so the next call, perhaps after
  // signing in, starts again from the full list. An empty section has length 0, which the outer
  // filter treats as false. If no route is closed, a guest keeps three of the six sections:
  // account, appearance and help. The account section then contains just the sign-in row.
  return SECTIONS.map(({ title, items }) => ({ title, items: items.filter(isVisible) })).filter(
    ({ items }) => items.length,
  );
}

/**
 * Shorthand for a row that guests don't see. It has to stand above SECTIONS, which calls it while
 * the module is loading; a const can't be used before its line has run. settingsMenu may stand
 * above both, because it reads SECTIONS only when called.
 */
const memberRow = (title: string, path: string, Icon: Row['Icon'], tone?: Row['tone']): Row => ({
  title,
  path,
  Icon,
  tone,
  visibleTo: 'members',
});

/**
 * Sections and rows appear in this order. The titles must differ from each other, because
 * SettingsScreen uses them as React keys. A row that is open to everybody is written as a plain
 * object without visibleTo.
 */
const SECTIONS: { title: string; items: Row[] }[] = [
  {
    title: 'الحساب والهوية',
    items: [
      memberRow('تعديل الملف الشخصي', '/edit-profile', UserCog),
      memberRow('عناويني', '/addresses', MapPin),
      { title: 'تسجيل الدخول', path: '/auth', Icon: LogIn, tone: 'mint', visibleTo: 'guests' },
    ],
  },
  {
    title: 'الخصوصية والأمان',
    items: [
      memberRow('الهاتف والبريد والحسابات المرتبطة', '/account-security', Smartphone),
      memberRow('توثيق الهوية', '/identity', IdCard, 'mint'),
      memberRow('خدمات الفحص والتوثيق وطلباتي', '/partner-services', Microscope),
      memberRow('طلبات الإيجار', '/rental-application', House),
      memberRow('تغيير كلمة المرور', '/password', Lock),
      memberRow('ظهور رقم التواصل والجلسات وتصدير بياناتي', '/privacy', ShieldCheck),
      memberRow('الحسابات المحظورة', '/blocked-users', ShieldBan, 'red'),
    ],
  },
  {
    title: 'المحتوى والإشعارات',
    items: [
      memberRow('تفضيلات الإشعارات لكل نوع وقناة', '/notification-settings', Bell),
      memberRow('الاهتمامات وتخصيص الرئيسية وتنبيهات البحث', '/interests', Sliders, 'amber'),
      memberRow('الأنشطة التي أتابعها', '/stores?following=1', Store, 'mint'),
      memberRow('عمليات البحث المحفوظة وتنبيهاتها', '/saved-searches', Bookmark),
    ],
  },
  {
    title: 'المظهر والموقع',
    items: [
      {
        title: 'اللغة وحجم النص والتذكيرات وساعات الهدوء',
        path: '/preferences',
        Icon: Languages,
      },
      { title: 'الموقع ونطاق البحث', path: '/browse-location', Icon: MapPin, tone: 'mint' },
    ],
  },
  {
    title: 'النشاط التجاري',
    items: [
      memberRow('هوية الشركة والفروع والمنتجات', '/studio', Building),
      memberRow('التوثيق والتفويض', '/verification', BadgeCheck, 'mint'),
      memberRow('الفريق والصلاحيات', '/operations', Users),
    ],
  },
  {
    title: 'المساعدة ومعلومات التطبيق',
    items: [
      { title: 'الدعم', path: '/support', Icon: Headphones, tone: 'mint' },
      { title: 'الاقتراحات: شاركنا فكرتك', path: '/suggestions', Icon: Lightbulb, tone: 'amber' },
      { title: 'الأسئلة الشائعة', path: '/info?kind=faq', Icon: CircleHelp },
      { title: 'نصائح الأمان', path: '/info?kind=safety', Icon: ShieldCheck, tone: 'mint' },
      { title: 'أخبار ومقالات تافريو', path: '/articles', Icon: BookOpen },
      { title: 'سياسة الخصوصية', path: '/info?kind=privacy', Icon: Lock },
      { title: 'شروط الاستخدام', path: '/info?kind=terms', Icon: Scroll },
      { title: 'عن التطبيق', path: '/info?kind=about', Icon: Info },
    ],
  },
];
