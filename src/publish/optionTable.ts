/** All selling options, including the delivery methods. */
export const SALE_OPTIONS = [
  'free',
  'swap',
  'pickup',
  'seller',
  'shipping',
  'auction',
  'priceDrop',
] as const;

/**
 * Derived from the list, so a new option there extends this type. The default labels in
 * `optionRules.ts` must then get an entry too, or the type check fails, while the rows below go on
 * without the option until it is added to their `allow`.
 */
export type SaleOption = (typeof SALE_OPTIONS)[number];

/**
 * What one category or subcategory allows, and its wording where that differs from the defaults. A
 * subcategory's row replaces its category's row and isn't merged with it: `cars-rent` allows only
 * `pickup` and `seller`, and takes nothing from `cars`. The order of the words in `allow` has no
 * effect, and a word that isn't an option key is ignored. Subcategories listed together share one
 * row object, so a row must not be changed in place. If a slug were listed twice, its last row
 * would apply.
 */
export interface OptionRow {
  /** The allowed options, separated by spaces. */
  allow: string;
  /**
   * Replaces the default labels one by one; an option left out here keeps its default.
   * `real-estate` words `swap` and `pickup` itself, and uses the general text for `priceDrop`. A
   * label doesn't allow its option, which takes an entry in `allow`.
   */
  label?: Partial<Record<SaleOption, string>>;
  /**
   * Heading of the options. A row that wants the default leaves the key out, because a key set to
   * undefined would be spread over the default and erase it. The same goes for the other texts.
   */
  title?: string;
  /**
   * Has an effect beyond the heading: `deliveryText` puts its general prefix before the methods
   * only if this is the default title. Labels in a row with its own title must therefore make
   * sense alone. `event-tickets` has such labels for `pickup` and `seller`, and they are joined
   * without a prefix. `printing-services` has its own labels but no delivery title, so its line
   * keeps the prefix.
   */
  deliveryTitle?: string;
  /**
   * Matters only in a row that allows `free`. The row of `pets` sets it, to speak of adoption
   * instead of a price of zero.
   */
  freeNote?: string;
  /**
   * Goes with an empty `allow`, as in `services` and `jobs`, and tells the seller why there is
   * nothing to choose. Rows that allow something can leave it out.
   */
  empty?: string;
}

/**
 * Rows by category slug, used if the subcategory has no row of its own. A category without a row
 * allows all options, so one that should allow none needs a row with an empty `allow`. Such a row
 * doesn't bind its subcategories: `travel-events` allows nothing, yet `event-tickets` allows
 * `pickup`, `seller` and `priceDrop`. A subcategory can also widen the choice, as `gaming` does by
 * adding `auction` to what `electronics` allows. A change to a category here therefore doesn't
 * reach the subcategories that have their own row below.
 */
export const CATEGORY_OPTIONS: Record<string, OptionRow> = {
  cars: {
    allow: 'swap pickup seller auction priceDrop',
    deliveryTitle: 'المعاينة والاستلام',
    label: {
      swap: 'أقبل البدل (مركبة بمركبة)',
      pickup: 'معاينة واستلام من البائع',
      seller: 'البائع يسلّم في موقعك',
    },
  },
  'real-estate': {
    allow: 'swap pickup priceDrop',
    title: 'خيارات الإعلان',
    deliveryTitle: 'المعاينة',
    label: { swap: 'أقبل البدل بعقار آخر', pickup: 'متاح للمعاينة' },
  },
  mobiles: { allow: 'swap pickup seller shipping auction priceDrop' },
  electronics: { allow: 'free swap pickup seller shipping priceDrop' },
  furniture: { allow: 'free swap pickup seller priceDrop' },
  fashion: { allow: 'free swap pickup seller shipping priceDrop' },
  animals: {
    allow: 'swap pickup seller auction priceDrop',
    label: { swap: 'أقبل البدل / المقايضة' },
  },
  services: {
    allow: '',
    title: 'خيارات الخدمة',
    empty: 'الخدمات لا تحتاج خيارات بيع أو شحن؛ اكتب مناطق الخدمة في المواصفات.',
  },
  jobs: {
    allow: '',
    title: 'خيارات الإعلان',
    empty: 'إعلانات الوظائف لا تحتاج خيارات بيع أو تسليم.',
  },
  'baby-kids': { allow: 'free swap pickup seller shipping priceDrop' },
  sports: { allow: 'free swap pickup seller shipping priceDrop' },
  'books-hobbies': { allow: 'free swap pickup seller shipping priceDrop' },
  'business-industry': { allow: 'swap pickup seller shipping auction priceDrop' },
  agriculture: { allow: 'swap pickup seller shipping priceDrop' },
  grocery: { allow: 'pickup seller priceDrop' },
  wellness: { allow: 'free swap pickup seller shipping priceDrop' },
  'travel-events': {
    allow: '',
    title: 'خيارات الإعلان',
    empty: 'الرحلات والأنشطة لا تحتاج خيارات بيع أو شحن.',
  },
  education: {
    allow: '',
    title: 'خيارات الإعلان',
    empty: 'الدروس والدورات لا تحتاج خيارات بيع؛ حدّد طريقة التعلّم في المواصفات.',
  },
  'digital-products': { allow: 'priceDrop' },
};

/** Subcategories with other options than their category. Those with the same options share a row. */
export const SUBCATEGORY_OPTIONS: Record<string, OptionRow> = Object.fromEntries(
  (
    [
      [
        'cars-rent',
        {
          allow: 'pickup seller',
          title: 'خيارات التأجير',
          deliveryTitle: 'الاستلام',
          label: { pickup: 'استلام السيارة من المؤجّر', seller: 'توصيل السيارة للمستأجر' },
        },
      ],
      [
        'spare-parts tyres-wheels car-audio car-care motorcycle-parts vehicle-tools e-bikes office-equipment construction-tools',
        { allow: 'swap pickup seller shipping priceDrop' },
      ],
      [
        'apartments-rent villas-rent rooms-rent commercial-rent land-rent parking-storage student-housing coworking',
        {
          allow: 'pickup priceDrop',
          title: 'خيارات الإيجار',
          deliveryTitle: 'المعاينة',
          label: { pickup: 'متاح للمعاينة', priceDrop: 'خفض الإيجار تلقائيًا إن لم يُؤجَّر' },
        },
      ],
      [
        'shops offices warehouses industrial-property chalets farms-property',
        {
          allow: 'swap pickup priceDrop',
          title: 'خيارات الإعلان',
          deliveryTitle: 'المعاينة',
          label: {
            swap: 'أقبل البدل بعقار آخر',
            pickup: 'متاح للمعاينة',
            priceDrop: 'خفض السعر تلقائيًا إن لم يُبع أو يُؤجَّر',
          },
        },
      ],
      [
        'lands',
        {
          allow: 'swap pickup priceDrop',
          title: 'خيارات الإعلان',
          deliveryTitle: 'المعاينة',
          label: { swap: 'أقبل البدل بعقار آخر', pickup: 'متاح للمعاينة' },
        },
      ],
      [
        'prefab-homes',
        {
          allow: 'swap pickup seller priceDrop',
          deliveryTitle: 'المعاينة والتسليم',
          label: { pickup: 'معاينة واستلام من البائع', seller: 'البائع يوصّل ويركّب' },
        },
      ],
      [
        'accessories phone-parts chargers-powerbanks phone-cases beauty makeup perfumes skin-hair-care fragrance-samples pet-food handmade-gifts safety-equipment fasteners-hardware packaging raw-materials building-materials animal-feed soil-compost packaged-food drinks nuts-spices bulk-food household-consumables personal-care hearing-accessories',
        { allow: 'pickup seller shipping priceDrop' },
      ],
      [
        'tv computers laptops desktop-computers monitors gaming cameras camera-lenses drones vr audio projectors 3d-printers',
        { allow: 'free swap pickup seller shipping auction priceDrop' },
      ],
      [
        'home-appliances refrigerators washers-dryers dishwashers cookers-ovens air-conditioning aquariums baby-furniture fitness home-care-beds',
        { allow: 'free swap pickup seller priceDrop' },
      ],
      [
        'decor home-tools home-textiles lighting carpets curtains celebration-decor bathroom pet-supplies pet-housing pet-grooming-tools wedding-supplies plants garden-tools travel-accessories learning-resources',
        { allow: 'free swap pickup seller shipping priceDrop' },
      ],
      [
        'custom-furniture',
        {
          allow: 'pickup seller',
          title: 'خيارات الطلب',
          deliveryTitle: 'الاستلام',
          label: { pickup: 'استلام من الورشة', seller: 'توصيل وتركيب' },
        },
      ],
      [
        'watches jewelry antiques coins-stamps fine-art trading-cards models musical-instruments guitars keyboards-pianos drums wind-instruments studio-recording',
        { allow: 'swap pickup seller shipping auction priceDrop' },
      ],
      [
        'pets',
        {
          allow: 'free swap pickup seller priceDrop',
          freeNote: 'سيظهر إعلانك في «مجاني وهدايا» للتبني بلا مقابل.',
          label: { free: 'تبنٍّ مجاني' },
        },
      ],
      ['beekeeping farm-storage', { allow: 'swap pickup seller priceDrop' }],
      [
        'equipment-rental camera-rental event-rental',
        {
          allow: 'pickup seller',
          title: 'خيارات التأجير',
          deliveryTitle: 'الاستلام',
          label: { pickup: 'استلام من المؤجّر', seller: 'المؤجّر يوصّل' },
        },
      ],
      [
        'printing-services',
        {
          allow: 'pickup seller shipping',
          title: 'خيارات الطلب',
          label: { pickup: 'استلام من المطبعة', seller: 'توصيل الطلب' },
        },
      ],
      ['flowers-gifts', { allow: 'pickup seller priceDrop' }],
      ['wholesale', { allow: 'pickup seller shipping auction priceDrop' }],
      [
        'business-sale',
        {
          allow: 'pickup priceDrop',
          title: 'خيارات التنازل',
          deliveryTitle: 'المعاينة',
          label: { pickup: 'متاح للمعاينة', priceDrop: 'خفض السعر تلقائيًا إن لم يتم التنازل' },
        },
      ],
      ['tractors harvesters farm-equipment', { allow: 'swap pickup seller auction priceDrop' }],
      ['care-supplies', { allow: 'free pickup seller shipping priceDrop' }],
      [
        'event-tickets',
        {
          allow: 'pickup seller priceDrop',
          deliveryTitle: 'تسليم التذكرة',
          label: {
            pickup: 'تسليم يدًا بيد',
            seller: 'البائع يرسل التذكرة',
            priceDrop: 'خفض السعر تلقائيًا إن لم تُبع',
          },
        },
      ],
      [
        'venues',
        {
          allow: 'pickup',
          title: 'خيارات الحجز',
          deliveryTitle: 'المعاينة',
          label: { pickup: 'متاح للمعاينة' },
        },
      ],
    ] satisfies [slugs: string, row: OptionRow][]
  ).flatMap(([slugs, row]) => slugs.split(' ').map((slug) => [slug, row])),
);
