/*
 * Holds the two-level catalogue of business types and subtypes and answers questions about it.
 * Lookups go from a type's key to its row and from there to the subtype, and the labels are built
 * on those lookups. Which extra fields a business has is decided apart from the catalogue, by sets
 * of subtype keys, so a new or renamed subtype may need a change in both places. `publicBusiness`
 * combines a record with its labels and passes the result through the wire reader.
 */
import {
  readSellerBusiness,
  type BusinessAttributes,
  type SellerBusinessInfo,
} from '@/core/wire/business';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

/**
 * `key` is what the lookups and the sets below compare; `ar` and `en` are the names to show.
 * Changing a key breaks the match with records that hold it, and changing `ar` does the same for
 * `kindText`.
 */
export interface Kind {
  key: string;
  ar: string;
  en: string;
}

interface BusinessType extends Kind {
  subtypes: readonly Kind[];
}

/** The kinds of business, in the order of the pickers. */
export const BUSINESS_TYPES: readonly BusinessType[] = [
  typeRow('retail', 'محل ومتجر تجزئة', 'Retail shop', [
    ['mobile_shop', 'محل موبايلات وإكسسوارات', 'Mobile phones & accessories shop'],
    ['electronics_store', 'متجر إلكترونيات وأجهزة', 'Electronics & appliances store'],
    ['computer_store', 'متجر كمبيوتر', 'Computer store'],
    ['fashion_store', 'متجر ملابس وأزياء', 'Fashion store'],
    ['furniture_store', 'معرض أثاث', 'Furniture store'],
    ['homeware_store', 'أدوات منزلية', 'Homeware store'],
    ['beauty_store', 'متجر تجميل وعطور', 'Beauty & perfume store'],
    ['jewelry_store', 'مجوهرات وساعات', 'Jewellery & watches'],
    ['kids_store', 'مستلزمات أطفال', "Children's store"],
    ['sports_store', 'متجر رياضي', 'Sports store'],
    ['bookstore', 'مكتبة وأدوات مدرسية', 'Bookshop & stationery'],
    ['grocery', 'بقالة وسوبر ماركت', 'Grocery & supermarket'],
    ['pet_store', 'متجر حيوانات أليفة', 'Pet store'],
    ['building_materials', 'مواد بناء وتشطيب', 'Building materials'],
    ['other_retail', 'متجر آخر', 'Other shop'],
  ]),
  typeRow('online', 'متجر إلكتروني ومشروع منزلي', 'Online store & home business', [
    ['ecommerce_store', 'متجر إلكتروني', 'Online store'],
    ['home_business', 'مشروع منزلي', 'Home business'],
    ['social_seller', 'بيع عبر شبكات التواصل', 'Social media seller'],
    ['digital_products', 'منتجات رقمية', 'Digital products'],
  ]),
  typeRow('wholesale', 'جملة وتوزيع واستيراد', 'Wholesale, distribution & import', [
    ['wholesaler', 'تاجر جملة', 'Wholesaler'],
    ['distributor', 'موزّع معتمد', 'Authorized distributor'],
    ['importer', 'مستورد', 'Importer'],
    ['exporter', 'مصدّر', 'Exporter'],
    ['brand_agent', 'وكيل تجاري (توكيل علامة)', 'Brand agent'],
    ['brand_owner', 'صاحب علامة تجارية', 'Brand owner'],
  ]),
  typeRow('manufacturing', 'مصنع وإنتاج', 'Factory & production', [
    ['factory', 'مصنع', 'Factory'],
    ['workshop', 'ورشة إنتاج', 'Workshop'],
    ['farm', 'مزرعة', 'Farm'],
    ['printing', 'مطبعة', 'Printing house'],
    ['food_production', 'إنتاج غذائي', 'Food production'],
  ]),
  typeRow('automotive', 'سيارات ومركبات', 'Cars & vehicles', [
    ['authorized_dealer', 'توكيل / وكيل معتمد', 'Authorized dealer'],
    ['new_car_showroom', 'معرض سيارات جديدة', 'New car showroom'],
    ['used_car_showroom', 'معرض سيارات مستعملة', 'Used car showroom'],
    ['car_rental', 'تأجير سيارات', 'Car rental'],
    ['service_center', 'مركز صيانة وخدمة', 'Service center'],
    ['parts_shop', 'قطع غيار وإكسسوارات', 'Spare parts & accessories'],
    ['motorcycle_dealer', 'دراجات نارية', 'Motorcycles'],
    ['heavy_equipment', 'معدات ثقيلة', 'Heavy equipment'],
  ]),
  typeRow('real_estate', 'عقارات', 'Real estate', [
    ['developer', 'مطوّر عقاري', 'Real estate developer'],
    ['brokerage', 'شركة وساطة عقارية', 'Real estate brokerage'],
    ['broker', 'وسيط عقاري فرد مرخّص', 'Licensed real estate broker'],
    ['property_management', 'إدارة أملاك', 'Property management'],
    ['short_stay', 'إيجار يومي وشقق فندقية', 'Short stays & serviced flats'],
  ]),
  typeRow('food_hospitality', 'مطاعم وأغذية وضيافة', 'Restaurants, food & hospitality', [
    ['restaurant', 'مطعم', 'Restaurant'],
    ['cafe', 'مقهى', 'Café'],
    ['bakery', 'مخبز وحلويات', 'Bakery & sweets'],
    ['home_kitchen', 'مطبخ منزلي', 'Home kitchen'],
    ['catering', 'تجهيز حفلات وولائم', 'Catering'],
    ['hotel', 'فندق', 'Hotel'],
  ]),
  typeRow('health_beauty', 'صحة وجمال', 'Health & beauty', [
    ['clinic', 'عيادة', 'Clinic'],
    ['pharmacy', 'صيدلية', 'Pharmacy'],
    ['lab', 'معمل تحاليل وأشعة', 'Medical laboratory'],
    ['salon', 'صالون وتجميل', 'Beauty salon'],
    ['gym', 'صالة رياضية', 'Gym'],
    ['vet_clinic', 'عيادة بيطرية', 'Veterinary clinic'],
    ['optics', 'نظارات وبصريات', 'Optician'],
  ]),
  typeRow('services', 'خدمات', 'Services', [
    ['home_services', 'خدمات منزلية', 'Home services'],
    ['cleaning', 'تنظيف', 'Cleaning'],
    ['moving_logistics', 'نقل وشحن', 'Moving & logistics'],
    ['contracting', 'مقاولات وتشطيبات', 'Contracting & finishing'],
    ['education', 'تعليم وتدريب', 'Education & training'],
    ['digital_services', 'خدمات رقمية وبرمجة', 'Digital & software services'],
    ['events', 'تنظيم مناسبات', 'Events'],
    ['professional', 'خدمات مهنية واستشارات', 'Professional services'],
    ['travel', 'سفر وسياحة', 'Travel & tourism'],
    ['repair', 'صيانة وإصلاح', 'Repairs'],
  ]),
  typeRow('recruitment', 'توظيف وموارد بشرية', 'Recruitment & HR', [
    ['employer', 'صاحب عمل', 'Employer'],
    ['recruitment_agency', 'شركة توظيف', 'Recruitment agency'],
    ['manpower_agency', 'شركة إلحاق عمالة مرخّصة', 'Licensed manpower agency'],
  ]),
  typeRow('organization', 'جهة غير ربحية أو عامة', 'Non-profit or public body', [
    ['nonprofit', 'جمعية أو مؤسسة خيرية', 'Charity or foundation'],
    ['school', 'مدرسة أو جامعة', 'School or university'],
    ['government', 'جهة حكومية', 'Government body'],
  ]),
];

export const businessType = (type: string): BusinessType | undefined =>
  BUSINESS_TYPES.find(({ key }) => key === type);

/**
 * Finds a subtype only under its own type: `mobile_shop` is found under `retail` but gives
 * undefined under `automotive`, as does any subtype of an unknown type.
 */
export const businessSubtype = (type: string, subtype: string): Kind | undefined =>
  businessType(type)?.subtypes.find(({ key }) => key === subtype);

/**
 * The name of a business's subtype, or of its type if the subtype is unknown. Empty if the subtype belongs
 * to another type.
 */
export function businessLabel(type: string, subtype: string, inEnglish = false): string {
  // Searches all types, to tell a subtype that nobody knows from one that is merely under the
  // wrong type. For `retail`, `unheard_of` falls back to "Retail shop"; for `automotive`,
  // `mobile_shop` is known elsewhere, so the lookup fails and the label stays empty instead of
  // hiding the mismatch.
  const isKnownSubtype = BUSINESS_TYPES.some(({ key }) => businessSubtype(key, subtype));
  const kind = isKnownSubtype ? businessSubtype(type, subtype) : businessType(type);
  return (inEnglish ? kind?.en : kind?.ar) ?? '';
}

/** Translates the Arabic name of a type or subtype, which is what records store. */
export function kindText(name: string): string {
  // Puts each type before its subtypes in one flat list. The comparison is exact and the first
  // match wins, so Arabic names should stay unique across the catalogue.
  const kind = BUSINESS_TYPES.flatMap((type) => [type, ...type.subtypes]).find(
    ({ ar }) => ar === name,
  );
  // A name outside the catalogue still goes through the general translation.
  return kind ? say(kind.ar, kind.en) : translate(name);
}

const BROKERAGE_LICENSE = {
  ar: 'رقم ترخيص الوساطة (فال / ORN / BRN)',
  en: 'Brokerage license number (FAL / ORN / BRN)',
};
/**
 * Keyed by subtype alone. A subtype without an entry has no licence field, which `businessExtras`
 * reports as null.
 */
const LICENSES = new Map([
  ['brokerage', BROKERAGE_LICENSE],
  ['broker', BROKERAGE_LICENSE],
  ['manpower_agency', { ar: 'رقم ترخيص وزارة العمل', en: 'Ministry of Labour license number' }],
  ['nonprofit', { ar: 'رقم الإشهار', en: 'Registration number' }],
]);

/**
 * The type is not consulted for these keys, so reusing one of them under another type would bring
 * the brands field along.
 */
const WITH_BRANDS = new Set([
  'mobile_shop',
  'distributor',
  'brand_agent',
  'brand_owner',
  'authorized_dealer',
  'new_car_showroom',
  'used_car_showroom',
  'service_center',
  'parts_shop',
  'motorcycle_dealer',
]);
/**
 * Manufacturing needs no entries here, because `businessExtras` grants the minimum order to that
 * whole type: a `farm` has it through its type, a `distributor` through this set.
 */
const WITH_MINIMUM_ORDER = new Set([
  'wholesaler',
  'distributor',
  'importer',
  'exporter',
  'brand_agent',
]);

/** The extra fields that only some kinds of business have. */
export const businessExtras = (type: string, subtype: string) => ({
  brands: WITH_BRANDS.has(subtype),
  projects: subtype === 'developer',
  /** Minimum order quantity. */
  moq: type === 'manufacturing' || WITH_MINIMUM_ORDER.has(subtype),
  /** The label of the licence number's field. */
  license: LICENSES.get(subtype) ?? null,
});

/** The public part of a business record, without its tax and registration numbers. */
export function publicBusiness(business: BusinessAttributes | null): SellerBusinessInfo | null {
  // A missing record and one whose type is still empty both count as no business, so callers get
  // null rather than an object with blank labels.
  if (!business?.type) return null;
  const { type, subtype } = business;
  // The reader drops the private fields.
  return readSellerBusiness({
    ...business,
    label: businessLabel(type, subtype),
    labelEn: businessLabel(type, subtype, true),
    typeLabel: businessType(type)?.ar ?? '',
  });
}

/**
 * Has to remain a function declaration: `BUSINESS_TYPES` calls it further up while the module
 * loads, which works only because declarations are hoisted. A `const` arrow function would throw
 * there.
 */
function typeRow(
  key: string,
  ar: string,
  en: string,
  subtypes: readonly [key: string, ar: string, en: string][],
): BusinessType {
  // The inner `key`, `ar` and `en` shadow the outer ones, so each subtype gets its own names and
  // not those of its type.
  return { key, ar, en, subtypes: subtypes.map(([key, ar, en]) => ({ key, ar, en })) };
}
