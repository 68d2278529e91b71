/*
 * Parses the lines of each subcategory into the fields that `fieldsForSub` puts between those of
 * the category and those of the sector. A key used here removes the category's field of the same
 * key, so the field moves behind the remaining category fields. If the sector has the key too, the
 * position from here stays but the sector's definition wins: `partNumber` of `spare-parts` is
 * written here without "OEM", yet the form gets the label with "OEM" from the `parts` profile.
 * Before changing a label or a unit here, check whether a profile in `specProfiles.ts` replaces
 * it.
 */
import type { SpecField } from '@/core/wire/meta';

import { readFields } from './fieldLines';

/** Additional fields of subcategories, by slug, in the format of `readFields`. */
const LINES = {
  boats: `
lengthMeters|طول القارب|n|م
boatType|نوع القارب`,
  caravans: `
berths|عدد أماكن النوم|n
towType|نوع المقطورة`,
  'computer-parts': `
partType|نوع القطعة
modelNumber|رقم الموديل
socket|المقبس والتوافق المعلن`,
  networking: `
networkType|نوع الشبكة
modelNumber|رقم الموديل`,
  'event-tickets': `
venue|مكان الفعالية
ticketCount|عدد التذاكر|n`,
  'cars-sale': `
model|الموديل
trim|الفئة
owners|عدد الملاك السابقين|n
registration|حالة الترخيص المعلنة|ساري,منتهي,غير معلن`,
  'cars-rent': `
model|الموديل
trim|الفئة
ratePeriod|دورية سعر الإيجار|يومي,أسبوعي,شهري
includedKm|الكيلومترات المشمولة|n
rentalTerms|شروط الإيجار المعلنة`,
  motorcycles: `
engineCc|سعة المحرك|n|سم³
motorcycleType|نوع الدراجة`,
  'spare-parts': `
partNumber|رقم القطعة
compatibleVehicles|السيارات والموديلات المدعومة`,
  heavy: `
equipmentType|نوع المعدة
operatingHours|ساعات التشغيل|n`,
  'apartments-sale': `
buildingAge|عمر المبنى بالسنوات|n
maintenanceFees|رسوم الصيانة المعلنة|n`,
  'apartments-rent': `
rentPeriod|دورية الإيجار|يومي,شهري,سنوي
furnished|التأثيث|مفروش,نصف مفروش,غير مفروش`,
  villas: `
landArea|مساحة الأرض|n|م²
builtArea|مساحة البناء|n|م²`,
  lands: `
permittedUse|الاستخدام المعلن للأرض
frontage|عرض الواجهة|n|م
utilities|المرافق المتاحة`,
  shops: `
frontage|عرض الواجهة|n|م
businessUse|النشاط المناسب حسب الإعلان`,
  chalets: `
furnished|التأثيث|مفروش,نصف مفروش,غير مفروش
distanceBeach|المسافة المعلنة إلى الشاطئ|n|م`,
  phones: `
modelNumber|رقم الموديل
ramGb|الذاكرة العشوائية|n|GB
simType|نوع الشرائح|شريحة واحدة,شريحتان,eSIM,غير معلن`,
  tablets: `
modelNumber|رقم الموديل
screenInches|قياس الشاشة|n|بوصة
connectivity|الاتصال|Wi-Fi,Wi-Fi + Cellular`,
  accessories: `
compatibleModels|الموديلات المتوافقة المعلنة
connector|نوع التوصيل`,
  smartwatches: `
modelNumber|رقم الموديل
compatibleSystems|أنظمة الهاتف المدعومة
caseMm|مقاس الساعة|n|مم`,
  'home-appliances': `
modelNumber|رقم الموديل
watts|القدرة المعلنة|n|واط
widthCm|عرض القطعة|n|سم
heightCm|الارتفاع|n|سم
depthCm|العمق|n|سم`,
  tv: `
modelNumber|رقم الموديل
screenInches|قياس الشاشة|n|بوصة
resolution|دقة الشاشة
refreshHz|تردد الشاشة|n|Hz`,
  computers: `
cpu|المعالج
ramGb|الذاكرة العشوائية|n|GB
gpu|البطاقة الرسومية
storageType|نوع وسعة التخزين`,
  gaming: `
platform|منصة اللعب
edition|الإصدار
includedItems|الملحقات المشمولة`,
  cameras: `
modelNumber|رقم الموديل
lensMount|قاعدة العدسة
shutterCount|عدد مرات الغالق المعلن|n`,
  bedrooms: `
widthCm|عرض القطعة|n|سم
heightCm|الارتفاع|n|سم
depthCm|العمق|n|سم
pieces|عدد القطع|n`,
  living: `
widthCm|عرض القطعة|n|سم
heightCm|الارتفاع|n|سم
depthCm|العمق|n|سم
seats|عدد المقاعد|n`,
  kitchens: `
widthCm|عرض القطعة|n|سم
heightCm|الارتفاع|n|سم
depthCm|العمق|n|سم
installation|طريقة التركيب`,
  decor: `
widthCm|عرض القطعة|n|سم
heightCm|الارتفاع|n|سم
depthCm|العمق|n|سم
material|الخامة`,
  'home-tools': `
material|الخامة
pieces|عدد القطع|n`,
  men: `
size|المقاس
material|الخامة`,
  women: `
size|المقاس
material|الخامة`,
  'shoes-bags': `
size|المقاس
material|الخامة`,
  watches: `
modelNumber|رقم الموديل
material|الخامة`,
  beauty: `
volumeMl|حجم العبوة|n|مل
expiryDate|تاريخ انتهاء المنتج YYYY-MM-DD
sealed|حالة العبوة|مغلقة,مفتوحة`,
  livestock: `
breed|السلالة
weightKg|الوزن المعلن|n|كجم`,
  birds: `
species|نوع الطائر
healthRecord|السجل الصحي المعلن`,
  pets: `
breed|السلالة
vaccinationRecord|التطعيمات المعلنة`,
  horses: `
breed|السلالة
healthRecord|السجل الصحي المعلن`,
  moving: `
serviceVehicle|وسيلة النقل
teamSize|حجم فريق الخدمة`,
  maintenance: `
specialty|التخصص
availability|مواعيد التوفر`,
  cleaning: `
serviceScope|نطاق الخدمة
includedMaterials|المواد المشمولة`,
  tutoring: `
subject|المادة
educationLevel|المرحلة الدراسية
deliveryMode|طريقة تقديم الدرس|حضوري,عن بعد,حضوري وعن بعد`,
  repair: `
supportedDevices|الأجهزة المدعومة
serviceWarranty|ضمان الخدمة المعلن`,
  accounting: `
qualification|المؤهل المطلوب
softwareSkills|البرامج المطلوبة`,
  sales: `
industry|مجال المبيعات
commissionTerms|نظام العمولة المعلن`,
  it: `
specialty|التخصص
technologyStack|المهارات والتقنيات المطلوبة`,
  drivers: `
licenseType|فئة الرخصة المطلوبة في الإعلان
vehicleProvided|وسيلة النقل المقدمة`,
  teaching: `
subject|المادة
educationLevel|المرحلة الدراسية`,
} as const;

/**
 * Built once when the module loads, so callers share the field objects and must copy one before
 * changing it. A slug that isn't in `LINES` has no entry, which the type doesn't show:
 * `Record<string, SpecField[]>` promises a list for any string. The object also inherits names
 * such as `constructor` from `Object.prototype`, so check the slug with `hasKey` before reading
 * it, as `fieldsForSub` does. A subcategory without an entry still gets the fields of its category
 * and sector.
 */
export const subcategoryFields: Readonly<Record<string, SpecField[]>> = Object.fromEntries(
  Object.entries(LINES).map(([slug, lines]) => [slug, readFields(lines)]),
);
