/*
 * Holds the built-in categories as compact text, which `builtInCategories` turns into objects.
 * That function trims each block, dropping the newline after the opening backtick, and splits the
 * rest at newlines. Lines inside a block must therefore stay unindented, and a blank line between
 * them would become an entry of its own. A subcategory line is cut at its first space: "tv
 * تلفزيونات وشاشات" gives the slug "tv" and the rest as the name. `categoryOf` takes the first
 * match in table order, so a slug must be unique among categories and subcategories together.
 * `DISCOUNT_CATS` and `RENT_SUBS` repeat some slugs and must change with them.
 */
import { CONDITION_OPTIONS, SALE_TYPE_OPTIONS, SERVICED_OPTIONS } from './condition';

/**
 * A ready field line for the categories that ask about condition. `readField` cuts it at "|" into
 * the key `condition`, the label and "جديد,كسر زيرو,مستعمل,يحتاج صيانة"; the commas in that third
 * part make it a select with four options. No option may contain a comma, "|" or a line break, or
 * it would fall apart into wrong options or parts. Joining the shared list keeps the choices equal
 * to the texts that `normalizeCondition` returns. This constant and the next two must stay above
 * the table, whose templates read them while the module loads.
 */
const CONDITION = `condition|الحالة|${CONDITION_OPTIONS.join(',')}`;
/**
 * Two options are the fewest that work here: `readField` recognises a select by a comma in the
 * third part, so a list cut down to one option would turn into a free text field. In the table
 * this line stands directly below the condition wherever it is used, and the order of lines is the
 * order of the fields in `attrs`. The question depends on that answer: `servicedApplies` gives
 * false for an empty condition and for "جديد", but true for "مستعمل". A category that gets this
 * field therefore needs `condition` too.
 */
const SERVICED = `serviced|صيانة سابقة|${SERVICED_OPTIONS.join(',')}`;
/**
 * Used by `real-estate` alone, as its first field. Fields belong to a whole category, so the
 * parsed `attrs` contain `saleType` for rentals such as `apartments-rent` as well; leaving it out
 * there takes a check of the subcategory against `RENT_SUBS`. The other fields of that category
 * show the remaining forms: "area|المساحة|n|م²" becomes a number with a unit,
 * "rooms|الغرف|1,2,3,4,5+" a select whose options are strings, not numbers, and "floor|الدور",
 * which has no third part, a text field.
 */
const SALE_TYPE = `saleType|نوع البيع|${SALE_TYPE_OPTIONS.join(',')}`;

/**
 * `subs` has a subcategory per line: slug, then name. `fields` has a field per line: "key|label|kind|unit"
 * (see `readFields` in `fieldLines.ts`).
 */
export const CATEGORY_TABLE = [
  {
    slug: 'cars',
    name: 'سيارات',
    short: 'سيارات',
    icon: 'car-front',
    tint: '#E8563F',
    subs: `
cars-sale سيارات للبيع
cars-rent سيارات للإيجار
motorcycles موتوسيكلات
spare-parts قطع غيار
heavy نقل ومعدات ثقيلة
boats قوارب ومستلزماتها
caravans كرفانات ومقطورات
vehicle-tools أدوات فحص وصيانة المركبات
electric-cars سيارات كهربائية
commercial-vans فانات وميني باص
trucks شاحنات ونقل
tyres-wheels إطارات وجنوط
car-audio صوتيات وشاشات سيارات
car-care عناية وإكسسوارات سيارات
marine-engines محركات ومعدات بحرية
jet-skis جيت سكي
trailers مقطورات نقل
motorcycle-parts قطع غيار دراجات نارية`,
    fields: `
brand|الماركة
year|سنة الصنع|n
km|الكيلومترات|n|كم
transmission|ناقل الحركة|أوتوماتيك,مانيوال
fuel|الوقود|بنزين,سولار,غاز طبيعي,كهرباء,هايبرد
color|اللون`,
  },
  {
    slug: 'real-estate',
    name: 'عقارات',
    short: 'عقارات',
    icon: 'building-2',
    tint: '#0E9C6C',
    subs: `
apartments-sale شقق للبيع
apartments-rent شقق للإيجار
villas فيلات للبيع
lands أراضٍ للبيع
shops محلات تجارية
chalets شاليهات ومصايف
offices مكاتب وعيادات
warehouses مخازن ومصانع
rooms-rent غرف وسكن مشترك
villas-rent فيلات للإيجار
townhouses تاون هاوس وتوين هاوس
duplex-penthouses دوبلكس وبنتهاوس
buildings مبانٍ كاملة
farms-property مزارع واستراحات
prefab-homes منازل جاهزة ومتنقلة
commercial-rent محلات ومكاتب للإيجار
industrial-property مصانع وورش
land-rent أراضٍ للإيجار
parking-storage جراجات ووحدات تخزين
student-housing سكن طلاب
coworking مساحات عمل مشتركة`,
    fields: `
${SALE_TYPE}
area|المساحة|n|م²
rooms|الغرف|1,2,3,4,5+
baths|الحمامات|1,2,3,4+
floor|الدور
finishing|التشطيب|سوبر لوكس,لوكس,نصف تشطيب,على المحارة`,
  },
  {
    slug: 'mobiles',
    name: 'موبايلات وتابلت',
    short: 'موبايلات',
    icon: 'smartphone',
    tint: '#4F3BFF',
    subs: `
phones موبايلات
tablets تابلت
accessories إكسسوارات
smartwatches ساعات ذكية
e-readers قارئات كتب إلكترونية
phone-parts قطع غيار موبايلات
chargers-powerbanks شواحن وباور بانك
phone-cases جرابات وحماية شاشة
walkie-talkies أجهزة اتصال لاسلكي`,
    fields: `
brand|الماركة
storage|المساحة|64GB,128GB,256GB,512GB,1TB
battery|صحة البطارية|n|%
${CONDITION}
${SERVICED}`,
  },
  {
    slug: 'electronics',
    name: 'أجهزة وإلكترونيات',
    short: 'أجهزة',
    icon: 'monitor-smartphone',
    tint: '#8B5CF6',
    subs: `
home-appliances أجهزة منزلية
tv تلفزيونات وشاشات
computers لابتوب وكمبيوتر
gaming ألعاب فيديو
cameras كاميرات
computer-parts قطع كمبيوتر وتجميعات
networking شبكات وراوترات وسيرفرات
audio صوتيات وسماعات
smart-home منزل ذكي وأنظمة أمان
printers طابعات وماسحات
vr واقع افتراضي وإكسسوارات
drones درونز وملحقاتها
refrigerators ثلاجات وفريزرات
washers-dryers غسالات ومجففات
dishwashers غسالات أطباق
cookers-ovens بوتاجازات وأفران
air-conditioning تكييفات وتدفئة
small-appliances أجهزة مطبخ صغيرة
vacuum-cleaners مكانس وأجهزة تنظيف
water-appliances سخانات وفلاتر مياه
laptops لابتوبات
desktop-computers كمبيوتر مكتبي
monitors شاشات كمبيوتر
storage-drives هاردات ووحدات تخزين
camera-lenses عدسات تصوير
photo-lighting إضاءة وحوامل تصوير
projectors بروجكتور وعرض
3d-printers طابعات ثلاثية الأبعاد`,
    fields: `
brand|الماركة
${CONDITION}
${SERVICED}
warranty|الضمان|بدون ضمان,ضمان محلي,ضمان دولي`,
  },
  {
    slug: 'furniture',
    name: 'أثاث وديكور',
    short: 'أثاث',
    icon: 'sofa',
    tint: '#D9822B',
    subs: `
bedrooms غرف نوم
living أنتريهات وصالونات
kitchens مطابخ
decor ديكور
home-tools أدوات منزلية
outdoor-furniture أثاث حدائق وخارجي
home-textiles مفروشات وستائر وسجاد
lighting إضاءة ونجف
bathroom مستلزمات حمامات
celebration-decor زينة مناسبات وهدايا
dining-rooms غرف سفرة
office-furniture أثاث مكاتب
mattresses مراتب ومخدات
storage-furniture خزائن ووحدات تنظيم
carpets سجاد وموكيت
curtains ستائر وملحقاتها
doors-windows أبواب وشبابيك
custom-furniture أثاث حسب الطلب`,
    fields: `
${CONDITION}
${SERVICED}
material|الخامة`,
  },
  {
    slug: 'fashion',
    name: 'مستلزمات شخصية',
    short: 'مستلزمات شخصية',
    icon: 'shirt',
    tint: '#E0457B',
    subs: `
men ملابس رجالي
women ملابس حريمي
shoes-bags أحذية وشنط
watches ساعات وإكسسوارات
beauty مستحضرات تجميل
jewelry حُلي ومجوهرات
luggage حقائب سفر
perfumes عطور
skin-hair-care عناية بالبشرة والشعر
maternity-wear ملابس أمومة
sneakers أحذية رياضية
formal-wear ملابس رسمية ومناسبات
modest-wear ملابس محتشمة وحجاب
workwear ملابس عمل وزي موحد
sunglasses نظارات شمسية
makeup مكياج
hair-tools أجهزة تصفيف الشعر
fragrance-samples عينات ومجموعات عطور`,
    fields: `
${CONDITION}
${SERVICED}
size|المقاس
brand|الماركة`,
  },
  {
    slug: 'animals',
    name: 'مواشي وحيوانات وطيور',
    short: 'مواشي وطيور',
    icon: 'paw-print',
    tint: '#A0632B',
    subs: `
livestock مواشي
birds طيور
pets قطط وكلاب
horses خيول
pet-supplies مستلزمات الحيوانات والطيور
aquariums أسماك وأحواض ومستلزماتها
pet-food أغذية حيوانات أليفة
pet-housing بيوت وأقفاص حيوانات
pet-grooming-tools أدوات عناية بالحيوانات
beekeeping نحل ومستلزمات مناحل`,
    fields: `
age|العمر
count|العدد|n`,
  },
  {
    slug: 'services',
    name: 'خدمات',
    short: 'خدمات',
    icon: 'hand-helping',
    tint: '#5E7A99',
    subs: `
moving نقل عفش
maintenance صيانة وتشطيب
cleaning تنظيف
tutoring دروس خصوصية
repair تصليح أجهزة
events-services تنظيم حفلات ومناسبات
business-services خدمات أعمال وتسويق
design-services تصميم وبرمجة
transport-services نقل وشحن
assembly تركيب وتجميع أثاث
gardening-services تنسيق وصيانة حدائق
pet-services رعاية حيوانات
writing-translation كتابة وترجمة
accounting-services محاسبة وخدمات مالية
legal-services خدمات واستشارات قانونية
photo-video تصوير ومونتاج وصوتيات
admin-support مساعدة إدارية وإدخال بيانات
training-courses دورات وتدريب مهني
vehicle-services صيانة وغسيل سيارات
tailoring خياطة وتفصيل
it-support دعم تقني وشبكات
architecture-services تصميم معماري وداخلي
plumbing سباكة
electrical-services كهرباء منزلية
painting-services دهانات وورق حائط
flooring-services تركيب أرضيات
pest-control مكافحة آفات
appliance-installation تركيب أجهزة منزلية
phone-repair صيانة موبايلات
computer-repair صيانة كمبيوتر
appliance-repair صيانة أجهزة منزلية
car-inspection معاينة سيارات
laundry-services غسيل وكي
beauty-services صالونات وعناية وتصفيف
pet-boarding استضافة ورعاية حيوانات
catering تجهيز طعام للمناسبات
printing-services طباعة وتخصيص منتجات
equipment-rental تأجير معدات وأدوات
camera-rental تأجير معدات تصوير
event-rental تأجير تجهيزات مناسبات
storage-services خدمات تخزين
solar-installation تركيب وصيانة طاقة شمسية`,
    fields: `
coverage|مناطق الخدمة`,
  },
  {
    slug: 'jobs',
    name: 'وظائف',
    short: 'وظائف',
    icon: 'briefcase',
    tint: '#2E6FD8',
    subs: `
accounting محاسبة
sales مبيعات
it تقنية معلومات
drivers سائقون وتوصيل
teaching تعليم
engineering-jobs هندسة وفنيون
hospitality-jobs مطاعم وفنادق
admin-jobs إدارة وسكرتارية
customer-support-jobs خدمة عملاء
healthcare-jobs طب وتمريض
marketing-jobs تسويق وعلاقات عامة
hr-jobs موارد بشرية
design-jobs تصميم وإعلام
logistics-jobs مشتريات ومخازن ولوجستيات
legal-jobs قانون واستشارات
production-jobs إنتاج وتصنيع
security-jobs أمن وسلامة
research-jobs بحث علمي وتحليل بيانات
agriculture-jobs زراعة وطب بيطري
internships تدريب وفرص للخريجين
retail-jobs تجزئة وكاشير
construction-jobs مقاولات وبناء
beauty-jobs تجميل وتصفيف
translation-jobs ترجمة وكتابة
technician-jobs صيانة وحرف
part-time-jobs عمل موسمي ومؤقت`,
    fields: `
company|الشركة
jobType|نوع الدوام|دوام كامل,دوام جزئي,عن بعد,ورديات
experience|الخبرة المطلوبة`,
  },
  {
    slug: 'baby-kids',
    name: 'أطفال ومستلزمات الرضع',
    short: 'أطفال',
    icon: 'baby',
    tint: '#DA7B57',
    subs: `
baby-gear عربات وكراسي أطفال
baby-furniture أثاث وغرف أطفال
kids-toys ألعاب أطفال
kids-clothing ملابس وأحذية أطفال
baby-feeding أدوات تغذية وعناية
car-seats كراسي سيارة للأطفال
strollers عربات أطفال
learning-toys ألعاب تعليمية
outdoor-toys ألعاب حدائق للأطفال
baby-safety بوابات وأدوات أمان أطفال`,
    fields: `
${CONDITION}
${SERVICED}
ageRange|الفئة العمرية`,
  },
  {
    slug: 'sports',
    name: 'رياضة ودراجات',
    short: 'رياضة',
    icon: 'bike',
    tint: '#168D7D',
    subs: `
bicycles دراجات وإكسسوارات
fitness أجهزة لياقة وأوزان
sports-equipment معدات رياضية
camping تخييم ورحلات
water-sports رياضات مائية وصيد أسماك
winter-sports رياضات شتوية
racket-sports رياضات مضرب وطاولة
skates-scooters تزلج وسكوترات
equestrian معدات فروسية
e-bikes دراجات كهربائية
bicycle-parts قطع غيار دراجات
running جري ومشي
team-sports رياضات جماعية
combat-sports رياضات قتالية
golf جولف
diving غوص وسباحة
climbing تسلق ومغامرات`,
    fields: `
${CONDITION}
${SERVICED}
brand|الماركة`,
  },
  {
    slug: 'books-hobbies',
    name: 'كتب وهوايات وموسيقى',
    short: 'هوايات',
    icon: 'book-open',
    tint: '#9C6DB3',
    subs: `
books كتب ومجلات
musical-instruments آلات موسيقية
antiques تحف ومقتنيات
art-crafts فنون وأشغال يدوية
board-games ألعاب لوحية وأحاجي
stationery أدوات مكتبية ومدرسية
trading-cards بطاقات ومقتنيات هواة
models مجسمات ونماذج
physical-media أفلام وموسيقى على أقراص
handmade-gifts هدايا ومنتجات يدوية
guitars جيتارات وآلات وترية
keyboards-pianos بيانو وكيبورد
drums طبول وإيقاع
wind-instruments آلات نفخ
studio-recording معدات تسجيل واستوديو
music-accessories إكسسوارات آلات موسيقية
coins-stamps عملات وطوابع مقتناة
sewing-crafts خياطة وتطريز وأقمشة
fine-art لوحات وأعمال فنية
pottery-supplies فخار وخزف ومستلزماته
wedding-supplies دعوات ومستلزمات زفاف
flowers-gifts زهور وتنسيق هدايا`,
    fields: `
${CONDITION}
${SERVICED}`,
  },
  {
    slug: 'business-industry',
    name: 'تجارة ومعدات صناعية',
    short: 'تجارة وصناعة',
    icon: 'factory',
    tint: '#577FA3',
    subs: `
industrial-machinery ماكينات ومعدات صناعية
shop-equipment تجهيزات محلات ومطاعم
construction-tools عدد وأدوات بناء
office-equipment تجهيزات مكاتب
wholesale بضائع جملة وتصفية
packaging تعبئة وتغليف
solar-energy طاقة شمسية ومولدات
building-materials مواد بناء وتشطيبات
business-sale مشروعات ومحلات للتنازل
cnc-machines ماكينات CNC وتشغيل معادن
woodworking معدات نجارة
food-processing معدات تصنيع أغذية
textile-machinery ماكينات خياطة ونسيج
printing-machinery ماكينات طباعة
forklifts رافعات شوكية ومناولة
compressors-pumps كمبروسرات ومضخات
lab-instruments أجهزة قياس ومختبرات
industrial-automation تحكم وأتمتة صناعية
recycling-equipment معدات تدوير ومعالجة مخلفات
safety-equipment معدات وقاية مهنية
commercial-refrigeration تبريد تجاري
fasteners-hardware مسامير ومثبتات ومستلزمات
raw-materials خامات تصنيع وأقمشة ومعادن`,
    fields: `
${CONDITION}
${SERVICED}
brand|الماركة`,
  },
  {
    slug: 'agriculture',
    name: 'زراعة وحدائق',
    short: 'زراعة',
    icon: 'sprout',
    tint: '#619346',
    subs: `
plants نباتات وشتلات وبذور
garden-tools أدوات ومستلزمات حدائق
farm-equipment معدات زراعية
irrigation ري وصوب زراعية
animal-feed أعلاف ومستلزمات مزارع
tractors جرارات وملحقاتها
harvesters معدات حصاد
greenhouses تجهيزات صوب
hydroponics زراعة مائية
soil-compost تربة وكمبوست
farm-storage تخزين وفرز محاصيل`,
    fields: `
quantity|الكمية`,
  },
  {
    slug: 'grocery',
    name: 'أطعمة وبقالة',
    short: 'بقالة',
    icon: 'shopping-basket',
    tint: '#BB7C34',
    subs: `
packaged-food أغذية ومعلبات
drinks مشروبات وقهوة وشاي
sweets حلويات ومخبوزات
produce خضروات وفواكه
home-food أطعمة منزلية
household-consumables منظفات ومستهلكات منزلية
dairy-eggs ألبان وبيض
meat-seafood لحوم ودواجن وأسماك
frozen-food أطعمة مجمدة
bakery مخبوزات
nuts-spices مكسرات وتوابل
bulk-food عبوات أغذية بالجملة`,
    fields: `
expiryDate|تاريخ انتهاء المنتج
quantity|الكمية أو الوزن
storageInstructions|تعليمات الحفظ`,
  },
  {
    slug: 'wellness',
    name: 'عناية ومستلزمات صحية',
    short: 'عناية',
    icon: 'heart-pulse',
    tint: '#B75D7D',
    subs: `
personal-care أدوات عناية شخصية
mobility-aids مستلزمات حركة ومساعدة
wellness-devices أجهزة عناية منزلية
care-supplies مستلزمات رعاية ونظافة
hearing-accessories مستلزمات سمع
home-care-beds أسرة ومستلزمات رعاية منزلية
ergonomic-aids مستلزمات راحة ووضعية جلوس`,
    fields: `
${CONDITION}
${SERVICED}
brand|الماركة`,
  },
  {
    slug: 'travel-events',
    name: 'رحلات وتذاكر وفعاليات',
    short: 'رحلات وفعاليات',
    icon: 'tickets',
    tint: '#528B9D',
    subs: `
event-tickets تذاكر فعاليات
local-experiences أنشطة وتجارب محلية
travel-services خدمات سياحة ورحلات
travel-accessories أدوات سفر ورحلات
venues قاعات ومساحات مناسبات
guided-tours جولات بصحبة مرشد
workshop-events ورش وتجارب ترفيهية
attractions أنشطة ومعالم ترفيهية
airport-transfers خدمات انتقالات سياحية`,
    fields: `
eventDate|تاريخ الفعالية أو الرحلة
transferTerms|شروط الاستخدام أو نقل التذكرة`,
  },
  {
    slug: 'education',
    name: 'تعليم وتعلّم',
    short: 'تعليم',
    icon: 'book-open',
    tint: '#5265AE',
    subs: `
language-lessons تعليم لغات
music-lessons تعليم موسيقى
art-lessons تعليم فنون
coding-courses تعليم برمجة
exam-prep تحضير اختبارات
sports-coaching تدريب رياضي
vocational-courses تدريب حرفي
learning-resources وسائل وموارد تعليمية`,
    fields: `
deliveryMode|طريقة التعلّم|حضوري,عن بعد,حضوري وعن بعد
level|المستوى`,
  },
  {
    slug: 'digital-products',
    name: 'منتجات رقمية وتراخيص',
    short: 'منتجات رقمية',
    icon: 'monitor-smartphone',
    tint: '#637F98',
    subs: `
design-templates قوالب تصميم وعروض
fonts-graphics خطوط ورسوم
software-plugins إضافات برمجية مرخصة
3d-assets نماذج ثلاثية الأبعاد
audio-assets مؤثرات ومقاطع صوتية مرخصة
printables ملفات قابلة للطباعة
website-templates قوالب مواقع`,
    fields: `
fileFormat|صيغة الملفات
license|نوع الترخيص|شخصي,تجاري,حسب الاتفاق
compatibleSoftware|البرنامج والإصدار المتوافق`,
  },
] as const;
