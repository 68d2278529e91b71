/*
 * Builds the flat list of services that the hub shows and defines how it is searched. Six services
 * are written out here; those from `groups` follow, each tagged with a hub group. matchingServices
 * narrows the list by chip and text and leaves the text to `mentions`, which the directory uses
 * too, so both searches agree on what matches. The order matters, because NewTools takes its cards
 * from the front.
 */
import Bookmark from 'lucide-react-native/icons/bookmark';
import ClipboardCheck from 'lucide-react-native/icons/clipboard-check';
import Search from 'lucide-react-native/icons/search';
import SlidersHorizontal from 'lucide-react-native/icons/sliders-horizontal';
import Store from 'lucide-react-native/icons/store';
import Truck from 'lucide-react-native/icons/truck';

import { containsQuery, looseText } from '@/locale/searchText';
import { translate } from '@/locale/translate';

import { groups, type Service } from './groups';

/**
 * The keys tag the services, and the values are the labels on chips and cards. 'all' is a choice
 * for the chips alone and switches the group filter off.
 */
export const HUB_GROUPS = {
  all: 'كل الخدمات',
  buy: 'شراء وتسوّق',
  sell: 'بيع وتجارة',
  home: 'بيت وسيارة',
  work: 'شغل ومهارات',
} as const;

export type HubGroup = keyof typeof HUB_GROUPS;

export interface NativeService extends Service {
  group: Exclude<HubGroup, 'all'>;
  /**
   * Either true or left out. ServiceList shows a badge for it; NewTools goes by position and
   * doesn't read it.
   */
  fresh?: true;
}

/** The hub group for each entry of `groups`, in the same order. */
const GROUP_AT = ['buy', 'buy', 'sell', 'work', 'home', 'home'] as const;

/** All services of the app. The first three work on the phone alone, without the server. */
export const nativeServices: readonly NativeService[] = [
  {
    title: 'جهّز معاينتك',
    detail: 'قائمة مراجعة للسيارة أو الجهاز أو العقار قبل اتخاذ قرارك.',
    path: '/service-planning?tool=inspection',
    Icon: ClipboardCheck,
    group: 'buy',
    fresh: true,
  },
  {
    title: 'قارن التكلفة الكاملة',
    detail: 'السعر والنقل والتركيب والصيانة، في مقارنة واحدة.',
    path: '/service-planning?tool=budget',
    Icon: SlidersHorizontal,
    group: 'buy',
    fresh: true,
  },
  {
    title: 'خطّط للنقل والتجهيز',
    detail: 'رتّب موعدك ومهامك، وجهّز تفاصيل طلب النقل.',
    path: '/service-planning?tool=moving',
    Icon: Truck,
    group: 'home',
    fresh: true,
  },
  {
    title: 'اكتشف المتاجر',
    detail: 'تصفح الأنشطة ومنتجاتها، وتابع ما يناسبك.',
    path: '/stores',
    Icon: Store,
    group: 'buy',
  },
  {
    title: 'بحثك المحفوظ',
    detail: 'ارجع للبحث الذي يهمك وراجع تنبيهاته.',
    path: '/saved-searches',
    Icon: Search,
    group: 'buy',
  },
  {
    title: 'محفوظاتك',
    detail: 'كل الإعلانات التي لفتت نظرك، جاهزة للمراجعة.',
    path: '/favorites',
    Icon: Bookmark,
    group: 'buy',
  },
  ...groups.flatMap(({ items }, index) =>
    items.map((service) => ({ ...service, group: GROUP_AT[index] ?? 'buy' })),
  ),
];

/**
 * Keeps the order of the list and returns an empty array if nothing matches.
 */
export const matchingServices = (text: string, group: HubGroup): NativeService[] =>
  nativeServices.filter(
    (service) => (group === 'all' || group === service.group) && mentions(service, text),
  );

/** True if a service's title or detail contains the text, in either language. */
export function mentions({ title, detail }: Service, text: string): boolean {
  // The spaces keep the last word of one part from running into the first word of the next. Both
  // sides then pass through looseText, so 'اسعار' can find 'أسعار'.
  const words = [title, detail, translate(title), translate(detail)].join(' ');
  return containsQuery(looseText(words), looseText(text));
}
