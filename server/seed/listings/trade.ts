/**
 * Gives seed text for machinery, wholesale stock and farm supplies, where the basis of a price
 * varies and is stated in the attributes or description. The olive seedlings cost 45 each with a
 * quantity from 50, so the smallest purchase comes to 2250, while the fodder's 7200 is for one
 * ton. The shirts' 19000 stands beside a title of 200 pieces and minimumOrder=50, so edit title,
 * price and minimum together. The serviced attribute appears only on used goods; new ones leave it
 * out. Numeric attributes such as powerKw=5 or leadDays=10 carry their unit in the key, so the
 * value is a bare number.
 */
export const TRADE = `
ماكينة خياطة جوكي صناعي سنجر
textile-machinery | 13500 | المحلة الكبرى | mostafa | 2d | sewing teal | negotiable
condition=مستعمل; serviced=تمت صيانة سابقة; brand=جوكي; voltage=220
بالترابيزة والموتور السيرفو، شغالة في مشغل لحد امبارح.

ماكينة قهوة إسبريسو 2 جروب لكافيه
shop-equipment | 68000 | العاشر من رمضان | industry | 4d | espresso silver | featured negotiable
condition=مستعمل; serviced=تمت صيانة سابقة; brand=سيمونيللي; powerKw=4; voltage=220; installationTerms=التركيب والتدريب علينا
معمول لها صيانة كاملة وضمان ثلاثة شهور، ومعاها مطحنة.

رافعة شوكية كهرباء 2 طن
forklifts | 310000 | برج العرب | industry | 7d | forklift yellow |
condition=مستعمل; serviced=تمت صيانة سابقة; operatingHours=5200; voltage=48
بطارية متجددة وشاحن، ومعاينة بالتشغيل في المخزن.

محطة طاقة شمسية 5 كيلو للبيت أو المزرعة
solar-energy | 128000 | مدينة السادات | industry | 3d | solar blue | promoted
condition=جديد; powerKw=5; installationTerms=شامل التركيب; leadDays=10
ألواح وإنفرتر وبطارية ليثيوم، والمعاينة مجانية لحد 100 كم.

مولد هوندا بنزين 3 كيلو
solar-energy | 17500 | العريش | khaled | 9d | generator red | negotiable
condition=مستعمل; serviced=لم تتم صيانة سابقة; brand=هوندا; powerKw=3
بيشيل تلاجة وإضاءة وتلفزيون، وصوته واطي.

شنيور هيلتي بوش 800 وات بالشنطة
construction-tools | 3600 | قليوب | repairs | 18h | drill green | delivery:shipping
condition=مستعمل; serviced=لم تتم صيانة سابقة; brand=بوش
معاه طقم بنط وأزميل، استعمال منزلي.

200 تيشرت قطن تصفية مصنع
wholesale | 19000 | شبرا الخيمة | hossam | 2d | tshirts blue | negotiable delivery:shipping
condition=جديد; minimumOrder=50
قطن 100٪ مقاسات من M لـ XXL وست ألوان. أقل كمية 50 قطعة.

كافيه مجهز للتنازل على النيل في بني سويف
business-sale | 650000 | بني سويف | sayed | 12d | shopfront sage | negotiable
condition=مستعمل
شغال بزباينه ومعداته ورخصته، والسبب السفر. الحسابات مفتوحة للمشتري الجاد.

شتلات زيتون مطعمة عمر سنتين
plants | 45 | شبين الكوم | garden | 5h | plant green | featured delivery:seller,shipping
quantity=من 50 شتلة; variety=بيكوال ومنزانيللو; season=الخريف والربيع; origin=مشتلنا
شتلة قوية في كيس 4 كيلو. فوق 500 شتلة سعر خاص والتوصيل علينا.

نباتات زينة داخلية للبيت بأصيصها
plants | 180 | الدقي | garden | 1d | pottedplant sage | delivery:seller
quantity=قطعة; variety=بوتس وسانسيفيريا; growingConditions=إضاءة غير مباشرة
نباتات صعب تموت منك، ومعاها ورقة بطريقة العناية.

جرار زراعي بلاروس 80 حصان موديل 2010
tractors | 520000 | الداخلة | sayed | 8d | tractor red | negotiable
quantity=1
موتوره سليم وكاوتشه الخلفي جديد، ومعاه محراث.

شبكة ري بالتنقيط لفدان كامل
irrigation | 14800 | وادي النطرون | garden | 6d | irrigation blue | delivery:shipping
quantity=فدان; growingConditions=للخضار والفاكهة
خراطيم وفلتر ومحابس ورسم التركيب. بنشرحها بالتليفون خطوة بخطوة.

برسيم وتبن للمواشي بالطن
animal-feed | 7200 | سوهاج | khaled | 4d | hay yellow | delivery:seller
quantity=طن; quantityUnit=طن
ناشف ونضيف من السنة دي، والتحميل علينا.

معدات مخبز كاملة للبيع
food-processing | 46000 | الرياض | fahd | 9d | oven silver | negotiable
condition=مستعمل; serviced=تمت صيانة سابقة; powerKw=12
فرن دوار وعجانة وطاولات ستيل، والفك على المشتري.
`;
