/*
 * Lists the example banners for the top of the home page and of a category page, as plain data
 * that combines the shared banner fields with where each one is shown.
 */
import type { PromoBanner } from '@/core/wire/banner';

/**
 * The compiler doesn't tie `cat` to `placement`, so a new `category_top` banner without a category
 * goes unnoticed.
 */
interface Banner extends PromoBanner {
  placement: 'home_top' | 'category_top';
  /** The category whose page shows it. */
  cat?: string;
  markets?: string[];
}

/**
 * Each `id` is written by hand and has to stay unique.
 */
export const BANNERS: Banner[] = [
  {
    placement: 'home_top',
    id: 1,
    title: 'جهّز بيتك قبل رمضان',
    subtitle: 'غرف نوم وجلوس وطعام بأسعار من أصحابها مباشرة',
    cta: 'تصفّح الأثاث',
    image: '/media/sofa-sage-4.jpg',
    tint: '#2F5D50',
    target_kind: 'category',
    target: 'furniture',
    external: false,
  },
  {
    placement: 'home_top',
    id: 2,
    title: 'وظائف جديدة كل يوم',
    subtitle: 'شركات توظّف الآن بالقرب منك',
    cta: 'شاهد الوظائف',
    image: '/media/desk-blue-9.jpg',
    tint: '#1D4E89',
    target_kind: 'category',
    target: 'jobs',
    external: false,
  },
  {
    placement: 'category_top',
    cat: 'cars',
    id: 3,
    title: 'افحص قبل ما تشتري',
    subtitle: 'اسأل البائع عن سجل الصيانة واطلب معاينة في مركز تثق به',
    image: '/media/sedan-white-3.jpg',
    tint: '#122C46',
    target_kind: 'route',
    target: '/saved-searches',
    external: false,
  },
];
