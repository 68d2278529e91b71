/**
 * Supplies the vehicle listings as one plain-text string, which index.ts puts first in LISTINGS;
 * nothing is computed here. Each listing is a block: a title line, a header line cut by bars, a
 * line of key=value pairs, then the description, with one blank line before the next block. The
 * header runs in a fixed order: subcategory, price, place, seller, age, pictures, flags. jobs.ts
 * writes the same order when it builds blocks from its short rows, so a change of layout has to
 * reach that template as well as the sibling strings.
 */
export const CARS = `
هيونداي إلنترا AD موديل 2019 فبريكا بالكامل
cars-sale | 895000 | المعادي | seller | 2h | sedan silver, dashboard grey, sedan silver, wheel silver, sedan silver, headlight grey | negotiable featured inspected phone was:960000,930000
brand=هيونداي; model=إلنترا; year=2019; km=88000; transmission=أوتوماتيك; fuel=بنزين; color=فضي; owners=1; registration=ساري; accidents=لا توجد حسب البائع
العربية فبريكا بالكامل دواخل وبرة، استعمال شخصي وصيانات التوكيل كلها بالفواتير.
كاوتش ميشلان متغير من 6 شهور وبطارية جديدة بضمان سنة، والتكييف تلج والكهربا كلها شغالة.
فيها فتحة سقف وكاميرا خلفية وبصمة، ومفتاحين أصليين. المساعدين الخلفيين محتاجين تغيير قريب وخاصمهم من السعر.
رخصة سارية سنتين، والمعاينة في المعادي أي يوم بعد العصر، وأهلًا بأي فحص في المركز اللي تختاره.

تويوتا كورولا 2021 أعلى فئة ماشية 46 ألف
cars-sale | 1420000 | مدينة نصر | autohouse | 5h | sedan white, dashboard beige | promoted negotiable
brand=تويوتا; model=كورولا; year=2021; km=46000; transmission=أوتوماتيك; fuel=بنزين; color=أبيض; owners=1; registration=ساري; accidents=لا توجد حسب البائع
أعلى فئة بفتحة سقف ومثبت سرعة، حالة الزيرو. يمكن الفحص في أي مركز تختاره على حسابنا، وفيه تقسيط من المعرض بمقدم 40٪.

كيا سبورتاج 2018 رشة جانب واحد بعلم
cars-sale | 985000 | الشيخ زايد | tarek | 1d | suv navy, dashboard grey | negotiable swap
brand=كيا; model=سبورتاج; year=2018; km=112000; transmission=أوتوماتيك; fuel=بنزين; color=كحلي; owners=2; registration=ساري; accidents=توجد — موضحة بالوصف
رفرف وباب يمين رش بدون معجون بسبب احتكاك جراج، والباقي فبريكا. أقبل البدل بسيارة أصغر وفرق سعر.

نيسان صني 2016 أوتوماتيك بحالة ممتازة
cars-sale | 465000 | شبرا الخيمة | hossam | 3d | sedan grey | negotiable
brand=نيسان; model=صني; year=2016; km=146000; transmission=أوتوماتيك; fuel=بنزين; color=رمادي; owners=2; registration=ساري
موتور وفتيس بحالتهم والتكييف تلج. السبب في البيع التغيير لعربية أكبر.

شيفروليه أوبترا 2013 بنزين وغاز
cars-sale | 318000 | طنطا | mostafa | 6d | sedan red | negotiable
brand=شيفروليه; model=أوبترا; year=2013; km=205000; transmission=مانيوال; fuel=غاز طبيعي; color=أحمر; owners=3; registration=ساري
شغالة غاز طبيعي رسمي ومكتوب في الرخصة، موفرة جدًا للمشاوير الطويلة. محتاجة تظبيط فرش بسيط.

سكودا أوكتافيا A8 موديل 2022
cars-sale | 1690000 | سموحة | amr | 9h | sedan blue, dashboard grey | featured chat
brand=سكودا; model=أوكتافيا; year=2022; km=38000; transmission=أوتوماتيك; fuel=بنزين; color=أزرق; owners=1; registration=ساري; accidents=لا توجد حسب البائع
وارد الوكيل، لسه في الضمان لحد نص السنة الجاية. كل الصيانات عند الوكيل في الإسكندرية.

فيات 128 موديل 1986 للهواة
cars-sale | 74000 | الزقازيق | hoda | 11d | hatchback orange | auction:30d delivery:pickup
brand=فيات; year=1986; km=98000; transmission=مانيوال; fuel=بنزين; color=برتقالي; owners=2; registration=ساري
عربية والدي من أول يوم، دايرة وماشية وكل أجزائها الأصلية موجودة. لحد بيحب العربيات القديمة.

بي واي دي سونج كهربائية مدى 500 كم
electric-cars | 1550000 | التجمع الخامس | autohouse | 14h | suv white, dashboard beige | promoted
brand=بي واي دي; year=2024; km=12000; transmission=أوتوماتيك; fuel=كهرباء; color=أبيض; batteryKwh=71; rangeKm=500; batteryHealth=99
شاحن منزلي هدية مع التركيب. البطارية عليها ضمان ست سنين من تاريخ الشراء.

إيجار هيونداي أكسنت 2023 بالشهر للأفراد
cars-rent | 16500 | مدينة نصر | autohouse | 2d | sedan grey |
brand=هيونداي; model=أكسنت; year=2023; transmission=أوتوماتيك; fuel=بنزين; ratePeriod=شهري; includedKm=3000
شامل التأمين والصيانة الدورية. مطلوب بطاقة ورخصة قيادة سارية وتأمين مسترد.

موتوسيكل بينيللي 150 سي سي ترخيص سنتين
motorcycles | 78000 | إمبابة | hossam | 20h | motorcycle red | negotiable
brand=بينيللي; year=2022; km=14000; engineCc=150; color=أحمر
استعمال شغل مكتب مش توصيل، كاوتش جديد وبطارية جديدة، ومعاه خوذة وصندوق خلفي.

سكوتر سيم 200 اقتصادي للمشاوير
motorcycles | 52000 | المنصورة | noha | 4d | scooter sage | swap
brand=سيم; year=2020; km=21000; engineCc=200; color=أخضر
مناسب للبنات والشباب، أوتوماتيك وخفيف في الزحمة. أقبل البدل بلابتوب كويس وفرق.

طقم جنوط 16 بوصة بالكاوتش لهيونداي وكيا
tyres-wheels | 13500 | المرج | karim | 7d | wheel silver | delivery:shipping,seller
brand=هيونداي; compatibleVehicles=إلنترا، سيراتو، أكسنت; dimensions=205/55 R16
أربع جنوط بدون لحام أو اعوجاج، والكاوتش فاضل فيه حوالي 70٪.

كشافات أمامية أصلية تويوتا كورولا 2020
spare-parts | 9800 | حلوان | karim | 12d | headlight grey | delivery:shipping
brand=تويوتا; partNumber=81110-02N70; compatibleVehicles=كورولا 2020 - 2023
استيراد بحالة ممتازة وزجاج بدون خدوش. الشحن لكل المحافظات.

ربع نقل شيفروليه دبابة 2017 للشغل
commercial-vans | 395000 | كفر الدوار | mostafa | 8d | pickup white | negotiable
brand=شيفروليه; year=2017; km=168000; transmission=مانيوال; fuel=بنزين; color=أبيض
كابينة وصندوق بحالتهم، جاهزة للشغل من بكرة. الرخصة نقل سارية سنة.

لانش صيد 7 متر بموتور ياماها 60 حصان
boats | 460000 | الغردقة | travel | 15d | boat white | negotiable
lengthMeters=7; boatType=لانش صيد; engineHp=60; hullMaterial=فايبر جلاس
مرخص ومعاه جهاز تحديد أعماق وسترات نجاة. يتعاين في المارينا الصبح.

لاندكروزر 2020 فل كامل خليجي
cars-sale | 265000 | الرياض | fahd | 6h | suv white, dashboard beige | featured negotiable
brand=تويوتا; model=لاند كروزر; year=2020; km=94000; transmission=أوتوماتيك; fuel=بنزين; color=أبيض; owners=1; registration=ساري
ماشي 94 ألف كلها خطوط، صيانة الوكالة والفحص الدوري جديد. البيع لعدم الحاجة.

كامري 2022 نص فل بدون حوادث
cars-sale | 92000 | جدة | reem | 1d | sedan silver | negotiable
brand=تويوتا; model=كامري; year=2022; km=57000; transmission=أوتوماتيك; fuel=بنزين; color=فضي; owners=1
نظيفة من الداخل ولم يدخن فيها. الاستمارة سارية إلى نهاية السنة القادمة.

نيسان باترول بلاتينيوم 2021
cars-sale | 198000 | دبي | khalid | 10h | suv black, dashboard beige | featured markets:SA,KW
brand=نيسان; model=باترول; year=2021; km=61000; transmission=أوتوماتيك; fuel=بنزين; color=أسود; owners=1
مواصفات خليجية، ضمان الوكيل مستمر، وبدون أي صبغ. يمكن ترتيب التصدير لدول الخليج.

مازدا 3 موديل 2019 فحص كامل
cars-sale | 12400 | عمّان | rania | 2d | hatchback red | negotiable
brand=مازدا; year=2019; km=70000; transmission=أوتوماتيك; fuel=بنزين; color=أحمر; owners=1
فحص 4 جيد بورقة مركز معتمد، ترخيص سنة كاملة.

داسيا لوغان ديزل 2018 يد أولى
cars-sale | 98000 | الدار البيضاء | youssef | 3d | sedan blue | negotiable
brand=داسيا; year=2018; km=119000; transmission=مانيوال; fuel=سولار; color=أزرق; owners=1
استعمال عائلي واقتصادية في الاستهلاك، الفحص التقني جديد.
`;
