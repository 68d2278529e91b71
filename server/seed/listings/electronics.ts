/**
 * Supplies listings for electronics and home appliances as one string, which index.ts places
 * fourth in LISTINGS. Every block keeps the shared order of title, header, attributes and
 * description, so the string can sit beside the other groups without special treatment. The header
 * holds what applies to any sale, such as price, place, age and flags, while the attribute line
 * holds the technical figures of the device. Some facts stand in both title and attributes, for
 * example 8/256 beside ramGb=8 and storageGb=256, so an edit to one has to be carried to the
 * other.
 */
export const ELECTRONICS = `
بلايستيشن 5 نسخة ديسك بدراعين و3 ألعاب
gaming | 25500 | المعادي | seller | 50m | console white, gamepad white | negotiable confirmed delivery:pickup,seller
brand=سوني; condition=مستعمل; serviced=لم تتم صيانة سابقة; warranty=بدون ضمان; platform=PS5; edition=ديسك; includedItems=دراعين و3 ألعاب
مستعمل سنة نضيف جدًا ومتحفظ عليه. الألعاب: كرة قدم وسباق ومغامرات. تجربة قبل الدفع.

بلايستيشن 4 سليم 1 تيرا معدل
gaming | 9800 | شبرا الخيمة | hossam | 3d | console black, gamepad black | swap auction:30d reserve:11500
brand=سوني; condition=مستعمل; serviced=تمت صيانة سابقة; platform=PS4; includedItems=دراع واحد
متنضف ومتغير معجونه من شهر، عليه 12 لعبة. أقبل البدل بموبايل.

لابتوب ديل لاتيتيود i7 رام 16 للشغل والدراسة
laptops | 15900 | مدينة نصر | karim | 7h | laptop grey, laptop grey | confirmed delivery:shipping
brand=ديل; condition=مستعمل; serviced=لم تتم صيانة سابقة; warranty=بدون ضمان; cpu=Core i7 الجيل العاشر; ramGb=16; storageGb=512; storageType=SSD; screenInches=14
استيراد الخارج بحالة فوق الممتازة، بطارية أربع ساعات وكيبورد مضيء.

ماك بوك إير M2 لون ميدنايت 8/256
laptops | 42000 | الزمالك | mona | 1d | laptop navy | featured confirmed
brand=آبل; condition=كسر زيرو; serviced=لم تتم صيانة سابقة; warranty=ضمان دولي; cpu=M2; ramGb=8; storageGb=256; storageType=SSD; screenInches=13.6; batteryCycles=41
41 دورة شحن بس، بالعلبة والشاحن الأصلي. السبب السفر.

لابتوب جيمنج لينوفو ليجن RTX 4060
laptops | 48500 | سموحة | amr | 2d | laptop black | negotiable swap
brand=لينوفو; condition=مستعمل; serviced=لم تتم صيانة سابقة; warranty=ضمان محلي; cpu=Ryzen 7; gpu=RTX 4060; ramGb=16; storageGb=1024; storageType=SSD; screenInches=15.6
فاضل 7 شهور ضمان. حرارته ممتازة ومعاه قاعدة تبريد.

كمبيوتر تجميعة كامل للمونتاج بالشاشة
desktop-computers | 27500 | طنطا | mostafa | 5d | desktop black | negotiable
brand=تجميع; condition=مستعمل; cpu=Core i5 الجيل 12; gpu=RTX 3060; ramGb=32; storageGb=1000; storageType=NVMe
الجهاز بشاشة 24 بوصة وكيبورد وماوس، جاهز للتشغيل فورًا.

شاشة سامسونج 55 بوصة 4K سمارت
tv | 16800 | المنصورة | appliances | 9h | tv black | promoted confirmed delivery:seller,shipping was:17900
brand=سامسونج; condition=جديد; warranty=ضمان محلي; screenInches=55; resolution=4K; refreshHz=60; oldPrice=19500
ضمان سنتين من الوكيل والتركيب على الحائط مجانًا داخل المنصورة.

تلفزيون LG 43 بوصة مستعمل بحالة جيدة
tv | 6500 | فيصل | ramy | 4d | tv black |
brand=إل جي; condition=مستعمل; serviced=لم تتم صيانة سابقة; screenInches=43; resolution=Full HD
بالريموت والقاعدة. بنغيره لأكبر منه بس.

تلاجة توشيبا 16 قدم نوفروست ديجيتال
refrigerators | 19900 | المنصورة | appliances | 1d | fridge silver | featured confirmed delivery:seller
brand=توشيبا; condition=جديد; warranty=ضمان محلي; widthCm=70; heightCm=173; capacity=16; capacityUnit=قدم; oldPrice=22400
ضمان عشر سنوات على الموتور. التوصيل حتى باب الشقة في الدقهلية والغربية.

ثلاجة إيديال 12 قدم شغالة كويس
refrigerators | 4800 | إمبابة | sayed | 6d | fridge white | negotiable
brand=إيديال; condition=مستعمل; serviced=تمت صيانة سابقة; widthCm=62; heightCm=155; capacity=12; capacityUnit=قدم
اتشحنت فريون من شهرين وتلجها ممتاز. محتاجة حد يشيلها من الدور التاني.

غسالة زانوسي 8 كيلو فوق أوتوماتيك
washers-dryers | 8900 | الهرم | mona | 2d | washer white | negotiable confirmed
brand=زانوسي; condition=مستعمل; serviced=لم تتم صيانة سابقة; widthCm=60; capacity=8; capacityUnit=كيلو
استعمال ثلاث سنين ومن غير أي عطل. السبب نقل السكن.

تكييف شارب 1.5 حصان بارد ساخن إنفرتر
air-conditioning | 24800 | بنها | appliances | 3d | aircon white | confirmed delivery:seller
brand=شارب; condition=جديد; warranty=ضمان محلي; energyLabel=A++; installationIncluded=مشمول; oldPrice=27000
السعر شامل التركيب حتى 3 متر مواسير. ضمان خمس سنين.

بوتاجاز يونيون 5 شعلة بأمان كامل
cookers-ovens | 7600 | شبين الكوم | noha | 7d | cooker silver |
brand=يونيون; condition=مستعمل; serviced=لم تتم صيانة سابقة; widthCm=80
مروحة في الفرن وشواية علوية، متحولة غاز طبيعي.

خلاط ومفرمة براون 800 وات في علبته
small-appliances | 1450 | مصر الجديدة | ramy | 20h | blender white | delivery:shipping
brand=براون; condition=جديد; warranty=ضمان محلي; oldPrice=1900
هدية مكررة لم تُفتح، والضمان سنتين.

كاميرا كانون EOS R50 بعدسة 18-45
cameras | 33500 | الزمالك | dina | 11h | camera black | featured delivery:pickup
brand=كانون; condition=كسر زيرو; serviced=لم تتم صيانة سابقة; warranty=ضمان محلي; lensMount=RF-S; shutterCount=3200
صورت بيها مشروعين بس. معاها بطاريتين وكارت 128 وشنطة.

درون صغير للتصوير 249 جرام
drones | 19500 | الجونة | travel | 12d | drone grey | negotiable
brand=دي جي آي; condition=مستعمل; serviced=لم تتم صيانة سابقة; includedItems=3 بطاريات وشنطة
يراعي المشتري التصاريح المطلوبة للاستخدام.

سماعة بلوتوث جي بي إل مقاومة للمياه
audio | 3900 | 6 أكتوبر | omar | 1d | speaker red | delivery:shipping
brand=جي بي إل; condition=جديد; warranty=ضمان محلي; oldPrice=4700
صوت قوي للرحلات وبطارية 12 ساعة.

طابعة إتش بي ليزر أبيض وأسود
printers | 3200 | الإسماعيلية | hoda | 9d | printer white | negotiable
brand=إتش بي; condition=مستعمل; serviced=تمت صيانة سابقة
الحبارة جديدة وبتطبع وجهين. مناسبة لمكتب صغير أو مكتبة.

راوتر فايبر شركة زيادة عن الحاجة
networking | 0 | الرحاب | yasmin | 3d | router white | free delivery:pickup
brand=زد تي إي; condition=مستعمل; networkType=VDSL
شغال، غيرت الخط بس. أول حد ييجي ياخده.

مكنسة دايسون لاسلكية مزاد يبدأ من 4000
vacuum-cleaners | 4000 | المهندسين | mona | 6h | vacuum purple | auction:66h
brand=دايسون; condition=مستعمل; serviced=لم تتم صيانة سابقة
كل الرؤوس موجودة والبطارية 35 دقيقة. المزاد ثلاثة أيام.

مكيف سبليت 18 ألف وحدة مستعمل نظيف
air-conditioning | 850 | الدمام | fahd | 3d | aircon white | negotiable
brand=جري; condition=مستعمل; serviced=تمت صيانة سابقة
يشمل الفك، والتركيب على المشتري.

بلايستيشن 5 مع يدين إضافيتين
gaming | 130 | السالمية | bader | 8h | console white, gamepad white |
brand=سوني; condition=مستعمل; serviced=لم تتم صيانة سابقة; platform=PS5
نظيف ومعه أربع ألعاب. التسليم في السالمية مساءً.
`;
