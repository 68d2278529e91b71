/*
 * Turns a table of sector texts into spec fields and picks those that fit a category or
 * subcategory. The texts in `TABLE` are parsed once, when the module loads, into `SPEC_PROFILES`;
 * `sectorFields` then filters that array and joins the fields of the matching profiles.
 * `lastDefinitions` settles keys that occur more than once, both here and in `fieldsForSub`, which
 * puts these fields after those of the category and the subcategory. A sector's definition
 * therefore wins over the earlier ones, and a later profile wins over an earlier one, so the order
 * of the table is part of the result.
 */
import type { SpecField } from '@/core/wire/meta';

import { readFields } from './fieldLines';

/** Optional fields of a sector, such as vehicles, for all its categories and subcategories. */
export interface SpecProfile {
  /**
   * Unique in the table, but without influence on the choice of fields: the profile `vehicle`
   * applies to the category `cars` because of `cats`, not because of its id.
   */
  id: string;
  name: string;
  /**
   * Slugs of whole categories. A match here gives the fields to all subcategories, so they should
   * suit each of them: `cars` brings `accidents` to boats too. Empty if the sector is narrower
   * than a category.
   */
  cats: string[];
  /**
   * Slugs of single subcategories. Whole slugs are compared, so `electric-cars` here doesn't match
   * the slug `cars`. A subcategory can match here while its category matches another profile:
   * computers get the fields of `electronics` as well as those of `computer`.
   */
  subs: string[];
  /**
   * Their order is kept in the result, except for a key that an earlier source already has.
   * `listingSpecs` finds the label and unit of a value by this key, so after a key is renamed,
   * values stored under the old one lose this field's label and unit. It also skips keys that
   * start with `_`.
   */
  fields: SpecField[];
}

/** The fields of every profile that names the category or the subcategory, in table order. */
export function sectorFields(category: string, subcategory: string): SpecField[] {
  // A profile that matches by both lists is still taken once, as `filter` tests each profile a
  // single time. For `cars` and `boats`, `vehicle` matches by category and `marine` by
  // subcategory; both define `serviceHistory`, which stays second, as in `vehicle`, but gets the
  // label from `marine`. Without a match the result is an empty array. The array is new, but its
  // field objects are those of `SPEC_PROFILES`, so a caller that wants another label must copy the
  // field, as `fieldsForSub` does.
  return lastDefinitions(
    SPEC_PROFILES.filter(
      (profile) => profile.cats.includes(category) || profile.subs.includes(subcategory),
    ).flatMap((profile) => profile.fields),
  );
}

/** Removes duplicate keys: the first field's position stays, with the last field's definition. */
export function lastDefinitions(fields: readonly SpecField[]): SpecField[] {
  // A `Map` keeps a key where it was first inserted, and a later entry with the same key replaces
  // only the value. So fields with the keys a, b, a give two fields: the second a, then b. The
  // whole field is replaced, not merged: a unit or a list of choices in the first definition is
  // gone if the last one has none. The input array isn't changed.
  return [...new Map(fields.map((field) => [field.key, field])).values()];
}

/**
 * Each line holds a key, a label and, if needed, either `n` with an optional unit or a list of
 * choices separated by commas. The empty first line of a text adds no field. A general profile
 * must stand before a narrower one that refines it, since the last definition wins: with `marine`
 * above `vehicle`, boats would show the general label of `serviceHistory`. `YYYY-MM-DD` must stay
 * at the end of a label, because `listingSpecs` removes it only there.
 */
const TABLE: (Omit<SpecProfile, 'fields'> & { fields: string })[] = [
  {
    id: 'vehicle',
    name: 'المركبات',
    cats: ['cars'],
    subs: [],
    fields: `
modelNumber|الموديل والفئة
serviceHistory|سجل الصيانة المتاح
defects|العيوب المعلنة
accidents|الحوادث حسب البائع|غير معلوم,لا توجد حسب البائع,توجد — موضحة بالوصف`,
  },
  {
    id: 'ev',
    name: 'السيارات الكهربائية',
    cats: [],
    subs: ['electric-cars'],
    fields: `
batteryKwh|سعة البطارية|n|kWh
rangeKm|المدى المعلن|n|كم
chargingPort|منفذ الشحن
batteryHealth|صحة البطارية المعلنة|n|%
testSource|مصدر وتاريخ القياس`,
  },
  {
    id: 'parts',
    name: 'قطع الغيار',
    cats: [],
    subs: [
      'spare-parts',
      'motorcycle-parts',
      'tyres-wheels',
      'car-audio',
      'car-care',
      'vehicle-tools',
    ],
    fields: `
partNumber|رقم القطعة OEM
compatibleVehicles|الموديلات والسنوات المتوافقة
fitmentSource|مصدر تأكيد التوافق
position|مكان التركيب
dimensions|الأبعاد أو مقاس الإطار
warrantyTerms|شروط الضمان المعلنة`,
  },
  {
    id: 'marine',
    name: 'المعدات البحرية',
    cats: [],
    subs: ['boats', 'marine-engines', 'jet-skis'],
    fields: `
boatType|نوع القارب أو المحرك
lengthMeters|الطول|n|م
engineHp|قوة المحرك|n|حصان
operatingHours|ساعات التشغيل
hullMaterial|خامة الهيكل
registration|مستندات التسجيل المتاحة
serviceHistory|الصيانة والمعاينة المعلنة`,
  },
  {
    id: 'property',
    name: 'العقار',
    cats: ['real-estate'],
    subs: [],
    fields: `
listingPurpose|الغرض|بيع,إيجار
availableFrom|موعد الإتاحة
tenure|نوع الملكية أو التعاقد المعلن
utilities|المرافق المتاحة
maintenanceFees|رسوم الصيانة المعلنة|n
accessibility|المصعد وإتاحة الحركة
parking|مواقف السيارات
documentStatus|المستندات المتاحة للمراجعة`,
  },
  {
    id: 'phone',
    name: 'الموبايلات',
    cats: ['mobiles'],
    subs: [],
    fields: `
modelNumber|رقم الموديل
networkLock|قفل الشبكة|غير معلوم,مفتوح,مقفل
activationLock|قفل التفعيل|غير معلوم,أزيل بواسطة المالك,ما زال مفعّلًا
repairHistory|تفاصيل الصيانة السابقة
includedItems|الملحقات المشمولة
warrantyTerms|شروط الضمان المعلنة`,
  },
  {
    id: 'electronics',
    name: 'الأجهزة',
    cats: ['electronics'],
    subs: [],
    fields: `
modelNumber|رقم الموديل
includedItems|الملحقات المشمولة
defects|العيوب المعلنة
warrantyTerms|شروط الضمان المعلنة
returnDays|مدة الإرجاع المعلنة|n|يوم`,
  },
  {
    id: 'computer',
    name: 'الكمبيوتر',
    cats: [],
    subs: ['computers', 'laptops', 'desktop-computers'],
    fields: `
cpu|المعالج
gpu|بطاقة الرسوميات
ramGb|الذاكرة|n|GB
storageGb|التخزين|n|GB
storageType|نوع التخزين
screenInches|الشاشة|n|بوصة
ports|المنافذ
upgradeOptions|خيارات الترقية
batteryCycles|دورات البطارية|n
specSource|مصدر المواصفات`,
  },
  {
    id: 'component',
    name: 'قطع الكمبيوتر',
    cats: [],
    subs: ['computer-parts', 'storage-drives', 'networking'],
    fields: `
interface|الواجهة أو المقبس
protocol|البروتوكول والإصدار
capacityGb|السعة|n|GB
watts|القدرة|n|واط
compatibility|التوافق المعلن
specSource|مرجع المواصفات`,
  },
  {
    id: 'appliance',
    name: 'الأجهزة المنزلية',
    cats: [],
    subs: [
      'home-appliances',
      'refrigerators',
      'washers-dryers',
      'dishwashers',
      'cookers-ovens',
      'air-conditioning',
      'small-appliances',
      'vacuum-cleaners',
      'water-appliances',
      'commercial-refrigeration',
    ],
    fields: `
widthCm|العرض|n|سم
heightCm|الارتفاع|n|سم
depthCm|العمق|n|سم
capacity|السعة|n
capacityUnit|وحدة السعة
annualKwh|استهلاك سنوي معلن|n|kWh
voltage|الجهد|n|V
energyLabel|تصنيف الطاقة ومصدره
installationIncluded|التركيب|غير مشمول,مشمول,حسب الاتفاق
ventilation|مسافات التهوية المطلوبة
oldRemoval|شروط إزالة الجهاز القديم`,
  },
  {
    id: 'camera',
    name: 'التصوير',
    cats: [],
    subs: ['cameras', 'camera-lenses', 'photo-lighting', 'drones', 'camera-rental'],
    fields: `
lensMount|قاعدة العدسة
sensor|حجم المستشعر
shutterCount|عداد الغالق المعلن|n
focalLength|البعد البؤري
aperture|فتحة العدسة
includedItems|المشمول في الطقم
conditionDetail|حالة الزجاج والمستشعر`,
  },
  {
    id: 'furniture',
    name: 'الأثاث',
    cats: ['furniture'],
    subs: [],
    fields: `
widthCm|العرض|n|سم
heightCm|الارتفاع|n|سم
depthCm|العمق|n|سم
material|الخامة
assembly|حالة التجميع|مجمّع,قابل للفك,يحتاج تركيب
deliveryAccess|متطلبات الأبواب والمصعد
defects|العيوب المعلنة
customizable|إمكانية التخصيص|لا,نعم`,
  },
  {
    id: 'fashion',
    name: 'الأزياء',
    cats: ['fashion'],
    subs: [],
    fields: `
modelNumber|مرجع الموديل
sizeSystem|نظام المقاسات EU/UK/US
measurements|القياسات الفعلية
material|الخامة
defects|العيوب المعلنة
returnDays|مدة الإرجاع المعلنة|n|يوم`,
  },
  {
    id: 'beauty',
    name: 'التجميل',
    cats: [],
    subs: ['beauty', 'makeup', 'perfumes', 'skin-hair-care', 'fragrance-samples'],
    fields: `
shade|الدرجة ورمزها
volumeMl|الحجم|n|مل
ingredients|المكونات كما على العبوة
expiryDate|تاريخ الانتهاء YYYY-MM-DD
batchCode|رقم التشغيلة
sealed|حالة العبوة|مغلقة,مفتوحة
storageInstructions|تعليمات الحفظ`,
  },
  {
    id: 'luxury',
    name: 'الساعات والمجوهرات',
    cats: [],
    subs: ['watches', 'jewelry'],
    fields: `
reference|مرجع الموديل
movement|نوع الحركة
material|المعدن أو الخامة
caseMm|مقاس الساعة|n|مم
boxPapers|العلبة والأوراق
serviceHistory|سجل الصيانة
authenticityEvidence|الأدلة المتاحة للفحص وليست اعتماد أصالة`,
  },
  {
    id: 'animals',
    name: 'رعاية الحيوانات',
    cats: ['animals'],
    subs: [],
    fields: `
species|النوع أو السلالة
diet|الغذاء المناسب
healthRecord|سجلات الرعاية المتاحة
careNeeds|احتياجات الرعاية والنقل`,
  },
  {
    id: 'service',
    name: 'نطاق الخدمة',
    cats: ['services'],
    subs: [],
    fields: `
serviceScope|نطاق العمل
includedMaterials|الخامات المشمولة
ratePeriod|طريقة التسعير|للخدمة,للساعة,لليوم,حسب عرض السعر
availability|مواعيد العمل
serviceWarranty|ضمان العمل المعلن
cancellationTerms|شروط الإلغاء`,
  },
  {
    id: 'job',
    name: 'متطلبات الوظيفة',
    cats: ['jobs'],
    subs: [],
    fields: `
workMode|مكان العمل|حضوري,عن بعد,هجين
experienceYears|سنوات الخبرة المطلوبة|n
skills|المهارات
qualification|المؤهل
salaryMin|أقل راتب معلن|n
salaryMax|أعلى راتب معلن|n
salaryPeriod|دورية الراتب وعملته
deadline|آخر موعد للتقديم`,
  },
  {
    id: 'baby',
    name: 'مستلزمات الأطفال',
    cats: ['baby-kids'],
    subs: [],
    fields: `
modelNumber|الموديل
ageRange|الفئة العمرية
maxWeightKg|الوزن الأقصى المعلن|n|كجم
manufacturedDate|تاريخ التصنيع
includedItems|الأجزاء المشمولة
recallSource|مرجع مراجعة الاستدعاءات
usageHistory|الاستخدام السابق المعلن`,
  },
  {
    id: 'sport',
    name: 'الرياضة',
    cats: ['sports'],
    subs: [],
    fields: `
modelNumber|الموديل
size|المقاس
skillLevel|مستوى الاستخدام
material|الخامة
serviceHistory|الصيانة المعلنة
includedItems|الملحقات`,
  },
  {
    id: 'bicycle',
    name: 'الدراجات',
    cats: [],
    subs: ['bicycles', 'e-bikes', 'bicycle-parts'],
    fields: `
frameCm|مقاس الهيكل|n|سم
wheelInches|مقاس العجلة|n|بوصة
drivetrain|مجموعة النقل
brakes|الفرامل
batteryWh|سعة البطارية|n|Wh
compatibility|معايير التوافق للمكونات`,
  },
  {
    id: 'hobby',
    name: 'الهوايات',
    cats: ['books-hobbies'],
    subs: [],
    fields: `
creator|الصانع أو المؤلف
edition|الإصدار
conditionDetail|الحالة التفصيلية
provenance|المصدر أو تاريخ الاقتناء المعلن`,
  },
  {
    id: 'music',
    name: 'الموسيقى',
    cats: [],
    subs: [
      'musical-instruments',
      'guitars',
      'keyboards-pianos',
      'drums',
      'wind-instruments',
      'studio-recording',
      'music-accessories',
    ],
    fields: `
brand|الصانع
modelNumber|الموديل
instrumentType|نوع الآلة
modifications|التعديلات والإصلاحات
includedItems|الحقيبة والملحقات
testMedia|وصف تسجيل الاختبار المتاح
shippingProtection|طريقة التغليف المعلنة`,
  },
  {
    id: 'industry',
    name: 'المعدات والتوريد',
    cats: ['business-industry'],
    subs: [],
    fields: `
modelNumber|الموديل
operatingHours|ساعات التشغيل|n
voltage|الجهد|n|V
powerKw|القدرة|n|kW
outputCapacity|الطاقة الإنتاجية ووحدتها
dimensions|الأبعاد والوزن
minimumOrder|أقل كمية طلب|n
leadDays|مدة التجهيز|n|يوم
inspectionTerms|شروط المعاينة والاختبار
installationTerms|التركيب والتدريب
documents|المستندات الفنية المتاحة`,
  },
  {
    id: 'agriculture',
    name: 'الزراعة',
    cats: ['agriculture'],
    subs: [],
    fields: `
variety|الصنف أو الموديل
season|الموسم المناسب
growingConditions|ظروف الزراعة المعلنة
quantityUnit|وحدة الكمية
origin|المصدر المعلن
storageInstructions|تعليمات التخزين`,
  },
  {
    id: 'food',
    name: 'الأغذية',
    cats: ['grocery'],
    subs: [],
    fields: `
netQuantity|صافي الكمية|n
quantityUnit|الوحدة|كجم,جم,لتر,مل,قطعة
ingredients|المكونات
allergens|مسببات الحساسية المعلنة
expiryDate|تاريخ الانتهاء YYYY-MM-DD
storageInstructions|تعليمات الحفظ
substitutions|البدائل عند النفاد|لا بدائل,بموافقة العميل`,
  },
  {
    id: 'wellness',
    name: 'مستلزمات الرعاية',
    cats: ['wellness'],
    subs: [],
    fields: `
modelNumber|الموديل
fit|المقاس والملاءمة
manual|مرجع تعليمات المصنع
consumables|المستهلكات المطلوبة
cleaning|تعليمات التنظيف
warrantyTerms|شروط الضمان المعلنة`,
  },
  {
    id: 'travel',
    name: 'التجارب والفعاليات',
    cats: ['travel-events'],
    subs: [],
    fields: `
venue|المكان
eventDate|الموعد
durationHours|المدة|n|ساعة
capacity|السعة|n
languages|اللغات
includedItems|المشمول والمستثنى
accessibility|إتاحة الحركة
cancellationTerms|سياسة الإلغاء
transferTerms|شروط نقل الحجز`,
  },
  {
    id: 'education',
    name: 'التعلّم',
    cats: ['education'],
    subs: ['tutoring', 'training-courses'],
    fields: `
subject|المادة أو المهارة
level|المستوى
language|لغة الشرح
sessionMinutes|مدة الجلسة|n|دقيقة
sessionCount|عدد الجلسات|n
learningOutcomes|مخرجات التعلّم
prerequisites|متطلبات الالتحاق
trialTerms|شروط الجلسة التجريبية
certificate|الشهادة والجهة إن وجدت`,
  },
  {
    id: 'digital',
    name: 'المنتجات الرقمية',
    cats: ['digital-products'],
    subs: [],
    fields: `
fileFormat|صيغ الملفات
compatibleSoftware|البرامج والإصدارات
license|حقوق الاستخدام وإعادة التوزيع
deliveryMethod|طريقة التسليم
supportTerms|الدعم والتحديثات
previewDescription|وصف المعاينة
creator|الناشر أو المصمم`,
  },
];

/**
 * `fields` must come after the spread, or the row's unparsed text would overwrite the parsed
 * fields. Results of `sectorFields` share these objects, so a change to one would show up in later
 * results. The constant is set only after `TABLE`, so `sectorFields` can't be called while this
 * module is still loading.
 */
export const SPEC_PROFILES: SpecProfile[] = TABLE.map((profile) => ({
  ...profile,
  fields: readFields(profile.fields),
}));
