/**
 * Supplies listings for food, health aids, outings, lessons and digital files as one string that
 * index.ts places last in LISTINGS. The blocks share the title, header, attributes and description
 * layout of the other listing strings, but the attribute line changes its vocabulary from group to
 * group. Food is described by amount, outings by eventDate and transferTerms, lessons by
 * deliveryMode and level, and digital goods by fileFormat and license. A new block should take its
 * keys from neighbours in the same group, since a key from another group would describe the wrong
 * thing.
 */
export const DAILY = `
عسل نحل برسيم طبيعي كيلو من المنحل
packaged-food | 260 | الفيوم | sayed | 4h | honey gold | featured delivery:shipping
quantity=1 كيلو; netQuantity=1; quantityUnit=كجم; storageInstructions=بعيد عن الشمس; allergens=منتجات النحل; expiryDate=2028-06-01
فرزة السنة من منحلنا، وتقدر تحلله قبل ما تكمل الكمية.

بلح سيوي نص جاف كرتونة 5 كيلو
produce | 420 | سيوة | khaled | 1d | dates brown | delivery:shipping
quantity=5 كيلو; netQuantity=5; quantityUnit=كجم; oldPrice=480
محصول جديد ومنقى، مناسب لرمضان وللهدايا.

كحك وبيتي فور بيتي بالسمنة البلدي
home-food | 340 | كفر الشيخ | hoda | 7h | cookies beige | delivery:pickup,seller
quantity=كيلو; netQuantity=1; quantityUnit=كجم; allergens=قمح وألبان ومكسرات; storageInstructions=علبة محكمة
بالطلب قبلها بيومين، والعلبة شيك تنفع هدية.

زيت زيتون بكر عصرة أولى من سيناء
packaged-food | 390 | العريش | travel | 3d | oliveoil green | delivery:shipping
quantity=لتر; netQuantity=1; quantityUnit=لتر; oldPrice=450
عصر على البارد الموسم ده، حموضته أقل من 0.8.

بن محوج غامق طازة التحميص
drinks | 310 | وسط البلد | ramy | 10h | coffee brown | delivery:shipping
quantity=نصف كيلو; netQuantity=500; quantityUnit=جم; ingredients=بن وحبهان
بنحمصه يوم الشحن. قول لي بتشربه إزاي وأطحنه على قدها.

بيض بلدي طازة طبق 30
dairy-eggs | 190 | أشمون | garden | 6h | eggs beige | delivery:seller
quantity=30 بيضة; netQuantity=30; quantityUnit=قطعة
فراخ حرة في مزرعة صغيرة. التوصيل كل جمعة داخل المنوفية.

قهوة عربية وتمر سكري هدية ضيافة
drinks | 95 | بريدة | reem | 1d | coffee gold | delivery:shipping
quantity=علبة; netQuantity=1; quantityUnit=قطعة
قهوة محمصة حديثًا مع كيلو سكري فاخر.

كرسي متحرك طبي خفيف قابل للطي
mobility-aids | 3800 | أسيوط | khaled | 2d | wheelchair blue | negotiable delivery:pickup
condition=مستعمل; serviced=لم تتم صيانة سابقة; fit=حتى 110 كيلو
استعمال أربع شهور بعد عملية. عجله وفرامله سليمة.

سرير طبي يدوي بمرتبة هوائية للإيجار أو البيع
home-care-beds | 8500 | الهرم | repairs | 5d | medicalbed white |
condition=مستعمل; serviced=تمت صيانة سابقة
معقم ومتعملوه صيانة، والتوصيل والتركيب داخل الجيزة.

جهاز مساج رقبة وكتف بالحرارة
wellness-devices | 1350 | الإسماعيلية | noha | 4d | massager grey | delivery:shipping
condition=كسر زيرو; brand=بيورر; oldPrice=2100; warrantyTerms=ضمان 6 شهور
استخدمته مرتين. مش بديل عن زيارة الدكتور.

جهاز قياس ضغط ديجيتال للذراع
wellness-devices | 900 | المنيا | khaled | 9d | bpmonitor white | delivery:shipping
condition=جديد; brand=أومرون; oldPrice=1150
بالضمان والبطاريات.

رحلة سفاري يوم كامل في دهب مع غداء بدوي
local-experiences | 850 | دهب | travel | 6h | desert orange | featured promoted
eventDate=كل يوم; transferTerms=يمكن نقل الحجز قبلها بيوم; durationHours=8; includedItems=انتقالات وغداء; languages=عربي وإنجليزي
البلو هول ووادي قني وغروب على الجبل. المجموعة لا تزيد عن عشرة.

تذكرتين حفلة موسيقى في الأوبرا الخميس
event-tickets | 900 | الزمالك | dina | 3h | ticket red | negotiable
eventDate=الخميس 8 م; transferTerms=التذاكر بدون أسماء; venue=دار الأوبرا; ticketCount=2
ظرف طارئ ومش هقدر أروح. السعر للتذكرتين وأقل من الشباك.

جولة فلوكة ساعتين على النيل
guided-tours | 600 | الأقصر | travel | 4d | felucca white |
eventDate=يوميًا قبل الغروب; transferTerms=الإلغاء مجاني حتى الصباح; durationHours=2; capacity=8
المركب كله لمجموعتك مع شاي وكحك.

قاعة مناسبات صغيرة حتى 80 فرد
venues | 7500 | طنطا | mostafa | 7d | hall purple |
eventDate=حسب الاتفاق; transferTerms=العربون غير مسترد آخر أسبوع; capacity=80
للخطوبات وأعياد الميلاد، شاملة الصوت والإضاءة.

كورس إنجليزي محادثة 8 أسابيع أونلاين
language-lessons | 1600 | الدقي | academy | 12h | globe blue | promoted markets:SA,AE,KW
deliveryMode=عن بعد; level=من مبتدئ لمتوسط; sessionCount=16; sessionMinutes=60; language=إنجليزي
ستة في المجموعة بالكتير، وحصة تجريبية قبل الدفع.

كورس برمجة للأطفال من 9 سنين
coding-courses | 1900 | الشيخ زايد | academy | 3d | blockcoding purple | featured
deliveryMode=حضوري وعن بعد; level=مبتدئ; sessionCount=12; sessionMinutes=90
الطفل بيعمل لعبته بنفسه آخر الكورس. اللابتوب متوفر.

تحضير آيلتس مع تصحيح كتابة أسبوعي
exam-prep | 2400 | سموحة | amr | 6d | notebook green |
deliveryMode=عن بعد; level=متوسط فأعلى; sessionCount=20
متوسط درجات مجموعتنا الأخيرة 6.5، والمواد ضمن السعر.

دروس عزف عود للكبار والصغار
music-lessons | 200 | عمّان | rania | 5d | oud brown |
deliveryMode=حضوري وعن بعد; level=مبتدئ; sessionMinutes=60
حصة أسبوعية في الاستوديو أو عبر الفيديو.

قالب عرض تقديمي عربي للشركات 40 شريحة
design-templates | 250 | 6 أكتوبر | software | 1d | slides blue | markets:SA,AE,KW,JO
fileFormat=PPTX; license=تجاري; compatibleSoftware=بوربوينت 2016 فأحدث; deliveryMethod=رابط تحميل
مصمم من اليمين للشمال من الأول، والألوان بتتغير بضغطة.

خط عربي حديث 5 أوزان للعناوين
fonts-graphics | 700 | الزمالك | dina | 5d | letters gold | markets:SA,AE
fileFormat=OTF; license=تجاري; compatibleSoftware=كل برامج التصميم
للهوية والمطبوعات والويب. جرّب النسخة المجانية الأول.

ملفات طباعة دفتر تخطيط أسبوعي
printables | 60 | المنصورة | noha | 3d | planner pink |
fileFormat=PDF; license=شخصي; compatibleSoftware=أي قارئ PDF
A4 و A5، بتطبعيها قد ما تحبي.

قالب موقع عيادة جاهز بالعربي
website-templates | 1200 | 6 أكتوبر | software | 10d | website teal |
fileFormat=HTML; license=تجاري; compatibleSoftware=أي استضافة
حجز مواعيد وصفحات الأطباء، وسريع على الموبايل. دعم شهر.
`;
