/*
 * Holds the services as plain data in six groups, with no behaviour of its own. ServiceDirectory
 * draws the groups as they stand, under their titles. nativeServices flattens them, drops the
 * titles and tags each service by the position of its group: the first two become 'buy', the third
 * 'sell', the fourth 'work' and the last two 'home'. A group inserted in the middle would shift
 * the tags of those after it, and a seventh would fall back to 'buy'. The test of the chips counts
 * the services, so its numbers change with this list.
 */
import Briefcase from 'lucide-react-native/icons/briefcase';
import Building2 from 'lucide-react-native/icons/building-2';
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import Car from 'lucide-react-native/icons/car';
import ChartColumn from 'lucide-react-native/icons/chart-column';
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import FileText from 'lucide-react-native/icons/file-text';
import Handshake from 'lucide-react-native/icons/handshake';
import MapFolded from 'lucide-react-native/icons/map';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import Package from 'lucide-react-native/icons/package';
import ShoppingBag from 'lucide-react-native/icons/shopping-bag';
import ShoppingCart from 'lucide-react-native/icons/shopping-cart';
import Smartphone from 'lucide-react-native/icons/smartphone';
import Users from 'lucide-react-native/icons/users';
import Wrench from 'lucide-react-native/icons/wrench';

import type { Glyph } from '@/kit/look/Icon';

/**
 * The shape that both the directory and the hub read. The directory passes title, path and Icon on
 * unchanged and turns the detail into a subtitle. NativeService extends this type, so a required
 * field added here must also be filled in for the services written out in `nativeServices.ts`.
 */
export interface Service {
  /**
   * Arabic text that is also the input for `translate`. The search reads both forms, so a title
   * can be found by its Arabic words while the app runs in English.
   */
  title: string;
  /**
   * Counts in the search as much as the title does: 'اسعار' finds 'طلبات التوريد والخدمات' through
   * its detail, since the title lacks the word.
   */
  detail: string;
  /**
   * The route to open, with a query where several services share one route: '/studio' and
   * '/studio?section=cart' are two entries. NewTools and ServiceList use the path as the React
   * key, so no two services may have the same one. A segment in parentheses, as in
   * '/(tabs)/inbox', is a route group of Expo Router and doesn't show in the address.
   */
  path: string;
  /**
   * The icon component, not an element; the code that draws it chooses size and colour.
   */
  Icon: Glyph;
}

/**
 * A group carries no id that names its hub group, so its place in `groups` has a meaning beyond
 * the order on the page.
 */
interface ServiceGroup {
  /**
   * Serves as the section's heading and as its React key in the directory, so it must be unique
   * among the groups. The search doesn't look at it: a word that stands only here finds nothing.
   */
  title: string;
  /**
   * The order here is the order on the page, both in the directory's section and in the flat list.
   * The list is read-only, so code that filters or tags services builds a new array.
   */
  items: readonly Service[];
}

/** The app's services by group. `GROUP_AT` in `nativeServices.ts` relies on the groups' order. */
export const groups: readonly ServiceGroup[] = [
  {
    title: 'تجارب متخصصة',
    items: [
      {
        title: 'طلبات وخدمات متخصصة',
        detail: 'تأجير وتخصيص وصيانة ودروس وتوريد من الطلب إلى التسليم',
        path: '/journeys',
        Icon: Handshake,
      },
      {
        title: 'المساحات المتخصصة والمقارنة',
        detail: 'تخصصات السوق، متطلبات وفحص ومراحل وقرارات محفوظة',
        path: '/expert',
        Icon: ClipboardList,
      },
      {
        title: 'معارض العلامات العالمية',
        detail: 'ثمانية معارض نموذجية بمنتجات وعروض ومتغيرات',
        path: '/brands',
        Icon: ShoppingBag,
      },
      {
        title: 'توثيق الشركات',
        detail: 'طلب مراجعة هوية الشركة وتفويض ممثلها',
        path: '/verification',
        Icon: FileText,
      },
    ],
  },
  {
    title: 'التسوق والطلبات',
    items: [
      {
        title: 'التسوق والمقارنة',
        detail: 'منتجات جديدة ومستعملة ومجددة وعروض المتاجر',
        path: '/studio',
        Icon: ShoppingBag,
      },
      {
        title: 'سلة المشتريات',
        detail: 'مراجعة المنتجات والتكلفة قبل تأكيد الطلب',
        path: '/studio?section=cart',
        Icon: ShoppingCart,
      },
      {
        title: 'طلبات المتاجر والإرجاع',
        detail: 'الشحن والاستلام والإرجاع والتقييم',
        path: '/studio?section=orders',
        Icon: Package,
      },
      {
        title: 'طلبات الإعلانات',
        detail: 'طلباتك المرتبطة بإعلانات السوق',
        path: '/orders',
        Icon: ClipboardList,
      },
    ],
  },
  {
    title: 'العمل والشركات',
    items: [
      {
        title: 'شركتي وفريقي',
        detail: 'إنشاء الشركة ودعوة الموظفين والفروع والصلاحيات',
        path: '/studio?section=company',
        Icon: Users,
      },
      {
        title: 'ربط المخزون',
        detail: 'مفاتيح API وإشعارات تغييرات الأسعار والكميات',
        path: '/integrations',
        Icon: Package,
      },
      {
        title: 'المخزون والأسعار',
        detail: 'إدارة المنتجات والكميات والتخفيضات',
        path: '/studio?section=inventory',
        Icon: Package,
      },
      {
        title: 'مهام العمل',
        detail: 'توزيع مهام الفريق ومتابعة إنجازها',
        path: '/workspace?section=daily',
        Icon: ClipboardList,
      },
      {
        title: 'طلبات التوريد والخدمات',
        detail: 'اطلب عروض أسعار وقارنها واختر الأنسب',
        path: '/workspace',
        Icon: Handshake,
      },
      {
        title: 'المشروعات والتسليم',
        detail: 'مراحل العمل وتسليمها ومراجعتها',
        path: '/workspace?section=contracts',
        Icon: FileText,
      },
      {
        title: 'الحملات والحزم',
        detail: 'ترويج تجريبي وحزم مخفضة ومسار البحث والشراء',
        path: '/studio?section=growth',
        Icon: ChartColumn,
      },
      {
        title: 'تقارير النشاط',
        detail: 'المبيعات والتكاليف والربح وتصدير التقارير',
        path: '/studio?section=insights',
        Icon: ChartColumn,
      },
    ],
  },
  {
    title: 'الوظائف والتوظيف',
    items: [
      {
        title: 'فرص العمل',
        detail: 'ابحث بالخبرة والمهارات والراتب ونظام العمل',
        path: '/specialists?section=jobs',
        Icon: Briefcase,
      },
      {
        title: 'سيرتي وملفاتي',
        detail: 'إنشاء السيرة وإرفاق ملفات PDF والتحكم في مشاركتها',
        path: '/specialists?section=cv',
        Icon: FileText,
      },
      {
        title: 'طلبات التوظيف',
        detail: 'متابعة الطلبات والمراحل والمقابلات',
        path: '/specialists?section=applications',
        Icon: Users,
      },
      {
        title: 'ملف صاحب العمل',
        detail: 'نبذة الشركة ومزايا العمل ووظائفها المتاحة',
        path: '/employer',
        Icon: Building2,
      },
    ],
  },
  {
    title: 'العقار والسيارات',
    items: [
      {
        title: 'العقارات',
        detail: 'قارن العقارات والتكاليف واحجز معاينة',
        path: '/specialists?section=properties',
        Icon: Building2,
      },
      {
        title: 'خريطة العقارات',
        detail: 'ارسم منطقة البحث واحفظها للعودة إليها',
        path: '/map',
        Icon: MapFolded,
      },
      {
        title: 'السيارات',
        detail: 'تقارير حالة البائع ومواعيد المعاينة',
        path: '/vehicles',
        Icon: Car,
      },
      {
        title: 'مواعيدي',
        detail: 'مقابلات العمل ومعاينات العقارات والسيارات',
        path: '/specialists?section=appointments',
        Icon: CalendarDays,
      },
    ],
  },
  {
    title: 'الأجهزة والتواصل',
    items: [
      {
        title: 'مركز ما بعد البيع',
        detail: 'فواتير الشراء والضمان ومستندات الصيانة الخاصة',
        path: '/aftercare',
        Icon: FileText,
      },
      {
        title: 'الأجهزة والفحص',
        detail: 'الحالة والبطارية والضمان وطلب الفحص التجريبي',
        path: '/specialists?section=devices',
        Icon: Smartphone,
      },
      {
        title: 'الصيانة والاستبدال',
        detail: 'طلب الخدمة وعرض السعر والحجز وتتبع الإصلاح',
        path: '/specialists?section=services',
        Icon: Wrench,
      },
      {
        title: 'الرسائل',
        detail: 'مراسلات الإعلانات والمتاجر وفريق العمل',
        path: '/(tabs)/inbox',
        Icon: MessageCircle,
      },
    ],
  },
];
