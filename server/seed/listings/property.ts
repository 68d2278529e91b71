/**
 * Provides seed homes, land and business premises, with prices that only make sense beside their
 * attributes. Chalets mix sales and rentals, so listingPurpose tells 3350000 from 9000; rentPeriod
 * does the same for rents, as 42000 a year is 3500 a month. The first flat costs 4350000 for 145
 * metres, or 30000 per metre, exactly the rate PAST_PRICES gives for that city and subcategory;
 * changing its price or area moves it off that level. MEDIA finds the furnished Maadi flat by the
 * start of its title, so keep those opening words the same in both places. Room counts may be text
 * such as 5+.
 */
export const PROPERTY = `
شقة 145 متر تشطيب سوبر لوكس بمدينة نصر قرب عباس العقاد
apartments-sale | 4350000 | مدينة نصر | estate | 3h | livingroom sage, building beige, bedroom blue | featured negotiable
saleType=ريسيل; area=145; rooms=3; baths=2; floor=الرابع; finishing=سوبر لوكس; buildingAge=9; listingPurpose=بيع
بحري مفتوحة على حديقة، أسانسير وجراج، وعداد كهرباء وغاز باسم المالك. المعاينة بموعد.

شقة 110 متر في طنطا شارع البحر
apartments-sale | 1650000 | طنطا | mostafa | 1d | livingroom beige, building sand | negotiable
saleType=من البائع مباشرة; area=110; rooms=2; baths=1; floor=الثالث; finishing=لوكس; buildingAge=14; listingPurpose=بيع
على شارع رئيسي وقريبة من المستشفى الجامعي والمواصلات. البيع من المالك بدون وسيط.

شقة 90 متر نصف تشطيب استلام فوري بحدائق الأهرام
apartments-sale | 1480000 | حدائق الأهرام | tarek | 4d | building grey, emptyroom beige | negotiable
saleType=من البائع مباشرة; area=90; rooms=2; baths=1; floor=الخامس; finishing=نصف تشطيب; buildingAge=2; listingPurpose=بيع
عداد كهرباء مركب والعقار مسجل. تنفع سكن أو استثمار.

دور أرضي بحديقة 190 متر في الشروق
apartments-sale | 5200000 | الشروق | estate | 6d | villa white, garden green | promoted
saleType=من المطور مباشرة; area=190; rooms=4; baths=3; floor=أرضي; finishing=سوبر لوكس; buildingAge=1; listingPurpose=بيع
حديقة خاصة 80 متر ومدخل مستقل. التقسيط متاح على أربع سنوات بمقدم 30٪.

شقة في سموحة على النادي مباشرة 160 متر
apartments-sale | 6100000 | سموحة | amr | 16h | building blue, livingroom blue | negotiable
saleType=ريسيل; area=160; rooms=3; baths=2; floor=السابع; finishing=سوبر لوكس; buildingAge=6; listingPurpose=بيع
فيو النادي من كل الغرف، تكييفات ومطبخ سايبين في الشقة، وجراج لعربية واحدة.

شقة للإيجار مفروشة بالمعادي قرب المترو
apartments-rent | 22000 | المعادي | seller | 8h | livingroom green, bedroom beige, kitchen white | featured
area=120; rooms=2; baths=1; floor=الثاني; finishing=سوبر لوكس; rentPeriod=شهري; furnished=مفروش; listingPurpose=إيجار
عشر دقايق مشي من محطة المعادي، فرش جديد وإنترنت وتكييف في كل غرفة. تأمين شهرين.

شقة للإيجار غير مفروشة في مدينة نصر الحي السابع
apartments-rent | 11500 | مدينة نصر | karim | 1d | emptyroom white, building sand |
area=105; rooms=2; baths=1; floor=السادس; finishing=لوكس; rentPeriod=شهري; furnished=غير مفروش; listingPurpose=إيجار
للعائلات أو الشركات، الغاز الطبيعي موجود والأسانسير شغال ليل نهار.

إيجار شقة نصف مفروشة في المنصورة حي الجامعة
apartments-rent | 7000 | المنصورة | noha | 2d | livingroom beige | negotiable
area=95; rooms=2; baths=1; floor=الأول; finishing=لوكس; rentPeriod=شهري; furnished=نصف مفروش; listingPurpose=إيجار
مناسبة لدكاترة الجامعة أو عروسين. فيها مطبخ وسخان وتكييف في الريسبشن.

فيلا مستقلة بالشيخ زايد 420 متر بحمام سباحة
villas | 21500000 | الشيخ زايد | estate | 5d | villa beige, pool blue, livingroom grey | featured promoted
saleType=ريسيل; area=420; rooms=5+; baths=4+; finishing=سوبر لوكس; landArea=600; builtArea=420; listingPurpose=بيع
كمبوند كامل الخدمات وأمن 24 ساعة. الفيلا تشطيب المالك وجاهزة للسكن فورًا.

توين هاوس 280 متر في مدينتي استلام فوري
townhouses | 13800000 | مدينتي | yasmin | 9d | villa white, garden green | negotiable
saleType=ريسيل; area=280; rooms=4; baths=3; finishing=سوبر لوكس; listingPurpose=بيع
فيو جاردن مفتوح وقريب من السنتر مول. كل المستندات موجودة للمراجعة.

أرض مباني 300 متر في بنها على شارع 12 متر
lands | 2700000 | بنها | mostafa | 13d | land green | negotiable
area=300; permittedUse=سكني; frontage=15; utilities=مياه وكهرباء وصرف; listingPurpose=بيع
ناصية بحري شرقي داخل الحيز العمراني ومستوفية الاشتراطات. عقد مسجل.

فدان أرض زراعية بالفيوم على ترعة مباشرة
lands | 1900000 | الفيوم | sayed | 18d | field green | negotiable swap
area=4200; permittedUse=زراعي; utilities=ري بالغمر من الترعة; listingPurpose=بيع
أرض سودا قوية ومزروعة برسيم حاليًا. أقبل البدل بشقة في الفيوم.

محل 35 متر واجهة زجاج في وسط البلد
shops | 3900000 | وسط البلد | estate | 7d | shopfront green | negotiable
area=35; frontage=5; businessUse=ملابس أو موبايلات أو كافيه; listingPurpose=بيع
على شارع تجاري حيوي، كهرباء تجاري ومخزن صغير فوقه.

محل للإيجار 50 متر يصلح صيدلية أو سوبرماركت
commercial-rent | 18000 | فيصل | tarek | 3d | shopfront blue |
area=50; finishing=لوكس; listingPurpose=إيجار
ناصية في منطقة مزدحمة بالسكان، عقد خمس سنين وزيادة سنوية متفق عليها.

شاليه غرفتين صف تاني بحر في العين السخنة
chalets | 3350000 | العين السخنة | estate | 2d | chalet blue, beach sand | featured
saleType=ريسيل; area=98; rooms=2; baths=1; floor=أرضي; finishing=سوبر لوكس; furnished=مفروش; distanceBeach=120; listingPurpose=بيع
تراس كبير وحديقة، والبحر على بعد دقيقتين مشي. ينفع تأجير طول السنة.

شاليه للتصييف في رأس البر بالأسبوع
chalets | 9000 | رأس البر | noha | 5d | chalet yellow, beach sand |
area=80; rooms=2; baths=1; finishing=لوكس; furnished=مفروش; distanceBeach=200; listingPurpose=إيجار
بيكفي ست أفراد، تكييف ومطبخ كامل. الحجز بعربون والباقي عند الاستلام.

مكتب إداري 75 متر بالتجمع الخامس شارع التسعين
offices | 7200000 | التجمع الخامس | estate | 10d | office grey | promoted
area=75; floor=الثاني; finishing=سوبر لوكس; listingPurpose=بيع
مبنى إداري بالكامل، استقبال وجراج وإنترنت فايبر. جاهز للتشغيل.

سرير في غرفة مشتركة لطلبة جامعة القاهرة
student-housing | 1800 | الدقي | dina | 11h | bedroom blue |
area=16; finishing=لوكس; listingPurpose=إيجار
سكن طالبات هادي، قريب من المترو، والمية والكهرباء والنت ضمن الإيجار.

أستوديو مفروش في دبي مارينا بإطلالة على القناة
apartments-rent | 7800 | دبي مارينا | lina | 7h | livingroom blue, building blue | featured
area=46; rooms=1; baths=1; floor=21; finishing=سوبر لوكس; rentPeriod=شهري; furnished=مفروش; listingPurpose=إيجار
شامل المياه والكهرباء والإنترنت، ومسبح وصالة رياضية في البرج. متاح من أول الشهر.

شقة غرفتين للبيع في قرية جميرا الدائرية
apartments-sale | 1350000 | قرية جميرا الدائرية | khalid | 3d | building white, livingroom grey | markets:EG,SA
saleType=ريسيل; area=112; rooms=2; baths=2; finishing=سوبر لوكس; buildingAge=4; listingPurpose=بيع
مؤجرة حاليًا بعائد جيد حتى نهاية العام، ومناسبة للمستثمر من خارج الدولة.

شقة للإيجار السنوي في حي النرجس
apartments-rent | 42000 | الرياض | fahd | 1d | building sand, emptyroom beige |
area=135; rooms=3; baths=2; finishing=سوبر لوكس; rentPeriod=سنوي; furnished=غير مفروش; listingPurpose=إيجار
دور أول بمصعد وموقف خاص، وقريبة من المدارس. الدفع على دفعتين.

شقة بحري في السالمية قطعة 10
apartments-rent | 420 | السالمية | bader | 2d | livingroom sage, building blue |
area=100; rooms=2; baths=2; finishing=سوبر لوكس; rentPeriod=شهري; furnished=نصف مفروش; listingPurpose=إيجار
إطلالة جزئية على البحر وموقف مظلل. الحارس موجود للمعاينة طول اليوم.

شقة أرضية مع ترس في عبدون
apartments-sale | 148000 | عمّان | rania | 6d | livingroom beige, garden green | negotiable
saleType=من البائع مباشرة; area=170; rooms=3; baths=3; floor=أرضي; finishing=سوبر لوكس; buildingAge=7; listingPurpose=بيع
ترس 60 متر وكراج خاص وبئر ماء. من المالك مباشرة.
`;
