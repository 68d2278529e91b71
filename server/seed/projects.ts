/*
 * Holds the developers and their real-estate projects as plain data, joined by id: a project's
 * `developer` is the `id` of an entry in `DEVELOPERS`. Nothing checks that link, so both lists
 * have to be changed together.
 */
import type { ProjectPage } from '@/core/wire/propertyMarket';

/**
 * Ids are written out, not taken from the position, so entries can be reordered but not renumbered
 * without updating the projects. The first developer has two projects, the others one each.
 * Details that a developer lacks are empty strings.
 */
export const DEVELOPERS = [
  {
    id: 1,
    name: 'الواحة للتطوير العقاري',
    about: 'مجتمعات سكنية هادئة غرب القاهرة وشرقها منذ 2004، بتسليم كامل التشطيب.',
    website: 'alwaha.example',
  },
  {
    id: 2,
    name: 'شواطئ للتنمية السياحية',
    about: 'قرى ساحلية على البحر الأحمر بإدارة وصيانة طوال السنة.',
    website: 'shawate.example',
  },
  { id: 3, name: 'الأعمدة للمباني الإدارية', about: '', website: '' },
];

/**
 * Swaps the nested `developer` of the wire type for a number, so the developer's details are kept
 * in one place. In the data, a `priceTo` of 0 means that there is only a starting price, so it
 * must not be read as an upper limit; missing texts are empty strings.
 */
export type Project = Omit<ProjectPage['project'], 'developer'> & { id: number; developer: number };

/** Real-estate projects. Some listings are units in them. */
export const PROJECTS: Project[] = [
  {
    id: 1,
    developer: 1,
    name: 'ربوة زايد',
    city: 'الشيخ زايد',
    gov: 'الجيزة',
    location: 'على محور 26 يوليو، بعد بوابة زايد الأولى بخمس دقائق.',
    unitTypes: 'فيلات مستقلة وتوين هاوس',
    priceFrom: 14_500_000,
    priceTo: 32_000_000,
    delivery: 'استلام فوري للمرحلة الأولى، والثانية خلال 2028',
    about: 'نادٍ اجتماعي ومسار للدراجات، ولا تزيد المباني على 18٪ من مساحة الأرض.',
    demo: false,
  },
  {
    id: 2,
    developer: 1,
    name: 'حدائق المدينة',
    city: 'مدينتي',
    gov: 'القاهرة',
    location: 'الحي الثامن، أمام الحديقة المركزية.',
    unitTypes: 'شقق من 90 إلى 190 مترًا وتوين هاوس',
    priceFrom: 3_900_000,
    priceTo: 14_000_000,
    delivery: 'منتصف 2027',
    about: '',
    demo: false,
  },
  {
    id: 3,
    developer: 2,
    name: 'مرسى السخنة',
    city: 'العين السخنة',
    gov: 'السويس',
    location: 'الكيلو 38 على طريق السخنة – الزعفرانة.',
    unitTypes: 'شاليهات بغرفة أو غرفتين',
    priceFrom: 2_750_000,
    priceTo: 0,
    delivery: 'استلام فوري',
    about: 'شاطئ رملي بطول 400 متر، وإدارة تتولى تأجير وحدتك في غيابك.',
    demo: false,
  },
  {
    id: 4,
    developer: 3,
    name: 'تسعين بيزنس بارك',
    city: 'التجمع الخامس',
    gov: 'القاهرة',
    location: 'شارع التسعين الجنوبي.',
    unitTypes: 'مكاتب إدارية من 60 مترًا',
    priceFrom: 6_800_000,
    priceTo: 0,
    delivery: '',
    about: '',
    demo: false,
  },
];
