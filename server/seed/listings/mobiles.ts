/**
 * Holds seed listings as one template string, so a backtick or a dollar sign before a brace inside
 * the text would break it. A blank line parts the listings, and each has four lines: title, fields
 * split by pipes, key=value pairs split by semicolons, and description. The pipe fields stand for
 * subcategory, price, place, account, age, pictures and flags; the last pipe stays even when no
 * flag follows. "phones" serves both as a subcategory and as an account, so position gives the
 * meaning. The 24500 phone has close matches in PAST: the sold 128 GB ones at 23500 and 25900
 * average 24700.
 */
export const MOBILES = `
آيفون 13 أزرق 128 جيجا بطارية 87٪ بالعلبة
phones | 24500 | مدينة نصر | karim | 35m | phone blue, phonebox white | negotiable delivery:pickup,shipping
brand=آبل; storage=128GB; battery=87; condition=مستعمل; serviced=لم تتم صيانة سابقة; ramGb=4; simType=شريحة واحدة; networkLock=مفتوح
استعمال سنة ونص بجراب واسكرينة من أول يوم، مفيش خربوش. معاه العلبة والكابل الأصلي.

آيفون 15 برو ماكس 256 تيتانيوم ضمان شهرين
phones | 61000 | وسط البلد | phones | 4h | phone grey, phonebox white | featured promoted delivery:shipping was:64500
brand=آبل; storage=256GB; battery=96; condition=كسر زيرو; serviced=لم تتم صيانة سابقة; ramGb=8; simType=eSIM; oldPrice=68000; networkLock=مفتوح
كسر زيرو بالعلبة وكل مشتملاته. ضمان المحل شهرين استبدال، والفاتورة موجودة، وفيه تقسيط على 6 شهور.

آيفون 11 أسود 64 جيجا شاشة متغيرة
phones | 10900 | شبرا | hossam | 1d | phone black | negotiable
brand=آبل; storage=64GB; battery=78; condition=مستعمل; serviced=تمت صيانة سابقة; repairHistory=تغيير الشاشة بشاشة عالية الجودة; ramGb=4
الشاشة متغيرة من خمس شهور وكله شغال بصمة وجه وكاميرا. السعر على حالته.

سامسونج S23 ألترا 12 رام 512 جيجا
phones | 36500 | المهندسين | mona | 10h | phone green, phone green | swap delivery:pickup
brand=سامسونج; storage=512GB; battery=93; condition=مستعمل; serviced=لم تتم صيانة سابقة; ramGb=12; simType=شريحتان
بالقلم والعلبة وجرابين هدية. أقبل البدل بآيفون 14 برو وفرق حسب الحالة.

سامسونج A54 شريحتين 256 جيجا لسه بالضمان
phones | 12800 | الزقازيق | hoda | 2d | phone purple | delivery:shipping
brand=سامسونج; storage=256GB; battery=98; condition=كسر زيرو; ramGb=8; simType=شريحتان
جالي هدية ومستخدمتوش غير أسبوع. ضمان الوكيل لحد سبتمبر.

شاومي ريدمي نوت 13 برو جديد متبرشم
phones | 13900 | وسط البلد | phones | 6h | phone teal, phonebox white | delivery:shipping
brand=شاومي; storage=256GB; condition=جديد; ramGb=8; simType=شريحتان; oldPrice=15500
متبرشم بضمان سنة من الوكيل. الشحن خلال يومين لكل المحافظات والدفع عند الاستلام.

أوبو رينو 8 للبيع أو البدل
phones | 8700 | أسيوط | khaled | 5d | phone gold | swap negotiable
brand=أوبو; storage=128GB; battery=90; condition=مستعمل; serviced=لم تتم صيانة سابقة; ramGb=8
شحن سريع 80 واط والشاحن موجود. فيه خدش بسيط في الضهر مش باين مع الجراب.

نوكيا 3310 القديم شغال للذكرى
phones | 650 | السيدة زينب | ramy | 22d | oldphone navy |
brand=نوكيا; condition=مستعمل; serviced=لم تتم صيانة سابقة
البطارية بتقعد أسبوع ولعبة الثعبان عليه. لهواة الأجهزة القديمة.

موبايل لا يعمل للقطع هواوي نوفا
phones | 0 | حلوان | ramy | 4d | phone black | free delivery:pickup
brand=هواوي; condition=يحتاج صيانة; serviced=تمت صيانة سابقة
بايظ باور، ينفع حد يستفيد بالشاشة والكاميرات. الاستلام من البيت.

آيباد إير الجيل الخامس واي فاي 64 مع قلم
tablets | 21500 | التجمع الخامس | yasmin | 1d | tablet purple | delivery:pickup,shipping
brand=آبل; storage=64GB; battery=94; condition=كسر زيرو; screenInches=10.9; connectivity=Wi-Fi
اشتريته للرسم وماستخدمتوش كتير. معاه القلم وجراب بكيبورد.

تابلت سامسونج تاب A8 للأطفال بجراب
tablets | 5900 | بورسعيد | noha | 8d | tablet grey | negotiable
brand=سامسونج; storage=64GB; condition=مستعمل; serviced=لم تتم صيانة سابقة; screenInches=10.5; connectivity=Wi-Fi + Cellular
جراب مضاد للصدمات ومتحمل، مناسب للدراسة والأفلام.

ساعة آبل سيريس 8 مقاس 45 بالعلبة
smartwatches | 11200 | الدقي | dina | 15h | smartwatch black | negotiable
brand=آبل; battery=91; condition=مستعمل; serviced=لم تتم صيانة سابقة; caseMm=45; compatibleSystems=آيفون
بسوارين رياضي وجلد. الزجاج سليم تمامًا.

سماعات إيربودز برو الجيل التاني أصلية
accessories | 6900 | وسط البلد | phones | 3d | earbuds white | delivery:shipping
brand=آبل; condition=جديد; connector=USB-C; oldPrice=8200
متبرشمة بضمان سنة، وممكن تتأكد من السيريال قبل الاستلام.

باور بانك 20000 مللي شحن سريع
chargers-powerbanks | 780 | العاشر من رمضان | omar | 2d | powerbank black | delivery:shipping
brand=أنكر; condition=جديد; oldPrice=950
بيشحن موبايلين مع بعض، ومعاه كابل هدية.

آيفون 14 برو 256 بنفسجي نظيف جدًا
phones | 2650 | جدة | reem | 5h | phone purple | negotiable delivery:shipping
brand=آبل; storage=256GB; battery=89; condition=مستعمل; serviced=لم تتم صيانة سابقة; simType=eSIM
استخدام شخصي وبدون خدوش، مع الكرتون والفاتورة.

جالاكسي زد فليب 5 ضمان الوكيل
phones | 2100 | دبي | lina | 1d | phone sage | delivery:seller,shipping
brand=سامسونج; storage=256GB; battery=97; condition=كسر زيرو; ramGb=8
استخدام شهرين فقط والضمان حتى نهاية السنة.

آيفون 12 للبيع بسعر مناسب
phones | 85 | حولي | bader | 2d | phone red | negotiable
brand=آبل; storage=128GB; battery=84; condition=مستعمل; serviced=لم تتم صيانة سابقة
الجهاز نظيف ومعاه شاحن. التسليم في حولي.
`;
