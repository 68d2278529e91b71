/*
 * Builds the lists of links for the account tab: accountMenu for someone signed in, guestMenu for
 * everybody else. Both return sections in display order, assembled from constants further down
 * that are created once when the module loads and shared by the two menus, so their objects must
 * not be changed in place. The counts and capability flags come in as arguments, which means a
 * menu has to be built again when they change. The constants may stand below the two functions
 * because they are read only when a function is called.
 */
import BadgeCheck from 'lucide-react-native/icons/badge-check';
import Bell from 'lucide-react-native/icons/bell';
import BookOpen from 'lucide-react-native/icons/book-open';
import Bookmark from 'lucide-react-native/icons/bookmark';
import Briefcase from 'lucide-react-native/icons/briefcase';
import Building from 'lucide-react-native/icons/building-2';
import Car from 'lucide-react-native/icons/car';
import CircleHelp from 'lucide-react-native/icons/circle-question-mark';
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import FileText from 'lucide-react-native/icons/file-text';
import Handshake from 'lucide-react-native/icons/handshake';
import Headphones from 'lucide-react-native/icons/headphones';
import Heart from 'lucide-react-native/icons/heart';
import History from 'lucide-react-native/icons/history';
import House from 'lucide-react-native/icons/house';
import IdCard from 'lucide-react-native/icons/id-card';
import Info from 'lucide-react-native/icons/info';
import Key from 'lucide-react-native/icons/key-round';
import Languages from 'lucide-react-native/icons/languages';
import Lightbulb from 'lucide-react-native/icons/lightbulb';
import Lock from 'lucide-react-native/icons/lock';
import MapPin from 'lucide-react-native/icons/map-pin';
import Megaphone from 'lucide-react-native/icons/megaphone';
import MessageText from 'lucide-react-native/icons/message-square-text';
import Microscope from 'lucide-react-native/icons/microscope';
import Scroll from 'lucide-react-native/icons/scroll-text';
import Gear from 'lucide-react-native/icons/settings';
import ShieldBan from 'lucide-react-native/icons/shield-ban';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import ShoppingBag from 'lucide-react-native/icons/shopping-bag';
import Sliders from 'lucide-react-native/icons/sliders-horizontal';
import Smartphone from 'lucide-react-native/icons/smartphone';
import Store from 'lucide-react-native/icons/store';
import UserCog from 'lucide-react-native/icons/user-round-cog';
import Wallet from 'lucide-react-native/icons/wallet';

import { isClosedPreviewRoute } from '@/core/build';
import type { CapabilityFlags } from '@/core/wire/capabilities';
import type { MenuItem } from '@/kit/controls/menu';
import { notifyError } from '@/kit/data/errors';
import { ServicesMark } from '@/kit/look/marks';
import { links } from '@/platform/links';

import type { ProfileCounts } from './model';

/**
 * A titled group of menu rows. The order of the items is the order in which they were listed.
 */
interface Section {
  title: string;
  items: MenuItem[];
}

/**
 * Three things vary between calls: the two counts, the payments row and the services. A count that
 * is null or still undefined becomes undefined, while 0 is passed on as 0, because ?? replaces
 * only null and undefined. Without the payments capability an empty array is spread, so the
 * purchases section has three rows instead of four. Services whose route is a closed preview are
 * dropped; the default '' is there because a MenuItem may have no path.
 */
export const accountMenu = (counts: ProfileCounts, { payments }: CapabilityFlags) => [
  section('إعلاناتي ونشاطي', [
    {
      title: 'إعلاناتي',
      Icon: Megaphone,
      path: '/(tabs)/my-ads',
      count: counts.active ?? undefined,
    },
    {
      title: 'الإعلانات المفضلة',
      Icon: Heart,
      path: '/favorites',
      tone: 'red',
      count: counts.saved ?? undefined,
    },
    { title: 'عمليات البحث المحفوظة', Icon: Bookmark, path: '/saved-searches' },
    { title: 'شاهدته مؤخرًا', Icon: History, path: '/recently-viewed' },
    { title: 'الأنشطة التي أتابعها', Icon: Store, path: '/stores?following=1', tone: 'mint' },
  ]),
  section('المشتريات والمدفوعات', [
    { title: 'طلباتي', Icon: ShoppingBag, path: '/orders' },
    ...(payments ? [PAYMENTS] : []),
    { title: 'مركز ما بعد البيع', Icon: FileText, path: '/aftercare' },
    { title: 'طلبات الإيجار', Icon: House, path: '/rental-application' },
  ]),
  section(
    'الخدمات والأدوات',
    SERVICES.filter(({ path = '' }) => !isClosedPreviewRoute(path)),
  ),
  ACCOUNT,
  section('التفضيلات', [
    { title: 'الإشعارات', Icon: Bell, path: '/notification-settings' },
    { title: 'اهتماماتي وتخصيص الرئيسية', Icon: Sliders, path: '/interests', tone: 'amber' },
    LOCATION,
    DISPLAY,
    { title: 'الرد التلقائي على الرسائل', Icon: MessageText, path: '/auto-reply' },
    DEVICE_SETTINGS,
  ]),
  HELP,
  ABOUT_APP,
];

/**
 * Leaves out the sections about ads, purchases, services and the account. SETTINGS normally sits
 * in ACCOUNT, so it is added to the end of the about section here, or guests would have no link to
 * it. The items are spread into a new array, which keeps ABOUT_APP itself unchanged for
 * accountMenu.
 */
export const guestMenu = () => [
  section('التفضيلات', [DISPLAY, LOCATION, DEVICE_SETTINGS]),
  HELP,
  section(ABOUT_APP.title, [...ABOUT_APP.items, SETTINGS]),
];

/**
 * Must stay above ACCOUNT, HELP and ABOUT_APP. They call it while the module loads, and a const
 * can't be used before its own line has run. The two menus call it later, so their position
 * doesn't matter.
 */
const section = (title: string, items: MenuItem[]): Section => ({ title, items });

/**
 * Kept apart from its section so that accountMenu can insert it only when the payments capability
 * is on.
 */
const PAYMENTS: MenuItem = {
  title: 'المحفظة والمدفوعات والأرباح',
  Icon: Wallet,
  path: '/payments',
  tone: 'mint',
};

/**
 * The full list, before accountMenu filters it by path on each call. If only /vehicles were a
 * closed preview, eight of the nine rows would remain, in the same order.
 */
const SERVICES: MenuItem[] = [
  { title: 'كل خدمات تافريو', Icon: ServicesMark, path: '/services', tone: 'mint' },
  { title: 'خدمات الفحص والتوثيق وطلباتي', Icon: Microscope, path: '/partner-services' },
  { title: 'توثيق النشاط والتفويض', Icon: BadgeCheck, path: '/verification' },
  { title: 'الكتالوج والتسوق وإدارة شركتي', Icon: Building, path: '/studio' },
  { title: 'صندوق الفريق والمراجعة والولاء', Icon: ClipboardList, path: '/operations' },
  { title: 'طلبات التوريد والخدمات وأدوات العمل', Icon: Handshake, path: '/workspace' },
  { title: 'السيارات والفحص والمعاينة', Icon: Car, path: '/vehicles' },
  { title: 'التوظيف والعقارات وفحص الأجهزة', Icon: Briefcase, path: '/specialists' },
  { title: 'مزايا السوق والمتجر والشراء المحمي', Icon: ShieldCheck, path: '/market' },
];

/**
 * Used by ACCOUNT and by guestMenu. ACCOUNT reads it while the module loads, so it has to be
 * defined first.
 */
const SETTINGS: MenuItem = { title: 'الإعدادات', Icon: Gear, path: '/settings' };

const ACCOUNT = section('الحساب والأمان', [
  { title: 'تعديل الملف الشخصي', Icon: UserCog, path: '/edit-profile' },
  { title: 'عناويني', Icon: MapPin, path: '/addresses' },
  { title: 'الهاتف والبريد والحسابات المرتبطة', Icon: Smartphone, path: '/account-security' },
  { title: 'توثيق الهوية', Icon: IdCard, path: '/identity', tone: 'mint' },
  { title: 'كلمة المرور', Icon: Lock, path: '/password' },
  { title: 'المصادقة الثنائية', Icon: Key, path: '/two-factor' },
  { title: 'الخصوصية والجلسات وتصدير بياناتي', Icon: ShieldCheck, path: '/privacy' },
  { title: 'الحسابات المحظورة', Icon: ShieldBan, path: '/blocked-users', tone: 'red' },
  SETTINGS,
]);

const LOCATION: MenuItem = {
  title: 'الموقع ونطاق البحث',
  Icon: MapPin,
  path: '/browse-location',
  tone: 'mint',
};
const DISPLAY: MenuItem = { title: 'اللغة والعرض', Icon: Languages, path: '/preferences' };
/**
 * Opens the system's settings for the app rather than a page, so it has onPress and an explicit
 * key where the other items have a path.
 */
const DEVICE_SETTINGS: MenuItem = {
  key: 'device-settings',
  title: 'أذونات التطبيق وإشعارات الجهاز',
  Icon: Smartphone,
  // Nobody waits for this promise, so a rejection is passed to notifyError here; otherwise it
  // would go unhandled.
  onPress: () => void links.openAppSettings().catch(notifyError),
};

const HELP = section('المساعدة والاقتراحات', [
  { title: 'الدعم', Icon: Headphones, path: '/support', tone: 'mint' },
  { title: 'الاقتراحات', Icon: Lightbulb, path: '/suggestions', tone: 'amber' },
  { title: 'مركز الأمان', Icon: ShieldCheck, path: '/safety', tone: 'mint' },
  { title: 'نصائح الأمان', Icon: ShieldCheck, path: '/info?kind=safety' },
  { title: 'الأسئلة الشائعة', Icon: CircleHelp, path: '/info?kind=faq' },
]);

const ABOUT_APP = section('عن تافريو', [
  { title: 'أخبار ومقالات تافريو', Icon: BookOpen, path: '/articles' },
  { title: 'سياسة الخصوصية', Icon: Lock, path: '/info?kind=privacy' },
  { title: 'شروط الاستخدام', Icon: Scroll, path: '/info?kind=terms' },
  { title: 'عن التطبيق', Icon: Info, path: '/info?kind=about' },
]);
