/**
 * Supplies seed text for clothing, personal goods and animals in four-line blocks, where the
 * subcategory decides which attributes make sense: size and material for a dress, breed and count
 * for a cat. Values stay readable text, so an animal's age is written in words, while the short
 * age in the pipe fields, such as 3h, belongs to the listing. A price can cover a group: 61000
 * with count=5 is 12200 a head. The giveaway pairs price 0 with the free flag, so change both
 * together. Where oldPrice appears it is above the price, as with 4800 against 2600.
 */
export const PERSONAL = `
فستان سواريه كحلي مقاس 42 لبسة واحدة
formal-wear | 2600 | مصر الجديدة | yasmin | 6h | dress navy | negotiable delivery:shipping
condition=كسر زيرو; size=42; material=ستان وتل; oldPrice=4800
اتلبس في فرح واحد ومتنضف دراي كلين. التقفيل نضيف وفيه وسع بسيط من الجناب.

جاكيت جلد طبيعي رجالي مقاس لارج
men | 1900 | وسط البلد | karim | 2d | jacket brown |
condition=مستعمل; serviced=لم تتم صيانة سابقة; size=L; material=جلد طبيعي
جلد تقيل من زمان، والسوستة والبطانة سليمين.

كوتشي نايك إير ماكس مقاس 43 أصلي
sneakers | 3100 | المهندسين | mona | 1d | sneaker white | delivery:shipping,pickup
condition=جديد; size=43; brand=نايك; oldPrice=4200
جالي مقاس أكبر ومينفعش أرجعه. بالعلبة والتيكت.

شنطة يد جلد صناعة يدوية مصرية
shoes-bags | 1250 | الفيوم | sayed | 3d | bag brown | delivery:shipping featured
condition=جديد; material=جلد بقري; oldPrice=1500
بنعملها في ورشتنا بالفيوم، وممكن نكتب عليها اسمك. بتاخد يومين تجهيز.

ساعة سيكو 5 أوتوماتيك أصلية
watches | 5400 | سموحة | amr | 4d | wristwatch silver | auction:9m delivery:pickup,shipping
condition=مستعمل; serviced=تمت صيانة سابقة; brand=سيكو; movement=أوتوماتيك; caseMm=40
اتعملها عمرة عند ساعاتي من سنة وماشية مظبوط.

عطر شرقي 100 مل مختوم
perfumes | 1700 | بورسعيد | noha | 8h | perfume gold | delivery:shipping
condition=جديد; sealed=مغلقة; volumeMl=100; oldPrice=2100
هدية ومش ذوقي. مختوم بالسلوفان وتاريخه حديث.

نظارة شمس بولارايزد رجالي
sunglasses | 850 | الغردقة | travel | 7d | sunglasses black | delivery:shipping
condition=كسر زيرو; material=إطار معدن
معاها العلبة وفوطة التنضيف.

دبلة فضة عيار 925 مقاس 18
jewelry | 720 | الأقصر | khaled | 5d | ring silver |
condition=جديد; material=فضة 925
شغل يدوي من سوق الأقصر وعليها الدمغة.

عباية سوداء تطريز يدوي مقاس 56
modest-wear | 380 | جدة | reem | 10h | abaya black | delivery:shipping
condition=جديد; size=56; material=كريب; oldPrice=520
قماش بارد وتطريز على الأكمام، ومعها طرحة.

حقيبة سفر مقاس كبير بعجل
luggage | 290 | دبي | lina | 4d | suitcase teal |
condition=مستعمل; serviced=لم تتم صيانة سابقة; brand=أمريكان توريستر
قفلها يعمل والعجلات سليمة.

قطة شيرازي 3 شهور متطعمة ولعوبة
pets | 2200 | الدقي | dina | 3h | cat white, cat white | featured
age=3 شهور; count=1; breed=شيرازي; vaccinationRecord=أول جرعتين بالدفتر
متعودة على اللتر بوكس وبتاكل دراي فود. يهمني تروح لبيت بيحب القطط.

جرو جولدن ريتريفر شهرين
pets | 6500 | الشيخ زايد | tarek | 1d | dog gold | negotiable
age=شهرين; count=2; breed=جولدن ريتريفر; vaccinationRecord=جرعة أولى
الأب والأم موجودين للمعاينة. جرو ذكر وآخر أنثى.

قطط بلدي صغيرة للتبني
pets | 0 | حلوان | dina | 2d | cat orange | free
age=شهر ونصف; count=4; breed=بلدي
اتولدوا في المدخل ومحتاجين بيوت. بنساعد في التعقيم بعدين.

عجل بقري تسمين 280 كيلو قايم
livestock | 52000 | الفيوم | sayed | 9h | cow brown | negotiable
age=سنة وشهرين; count=1; breed=خليط سيمنتال; weightKg=280; healthRecord=محصن ضد الحمى القلاعية
أكله عليقة وبرسيم ومفيهوش أي عيب. الوزن قدام المشتري.

خمس نعاج برقي عشار
livestock | 61000 | مرسى مطروح | khaled | 6d | sheep white | negotiable
age=سنتان; count=5; breed=برقي; weightKg=52
مرعى طبيعي ومحصنين، منهم اتنين قربوا يولدوا.

زوج كوكتيل منتج بالقفص
birds | 1300 | المنصورة | noha | 3d | bird yellow | delivery:pickup
age=سنة; count=2; species=كوكتيل; healthRecord=لا أمراض ظاهرة
اتنين أليفين وبيصفروا. القفص والمعالف ضمن السعر.

حوض سمك 80 سم بالفلتر والإضاءة
aquariums | 2400 | طلخا | noha | 5d | aquarium blue | negotiable
count=8
ثمان سمكات وزرع طبيعي، وجاهز يشتغل على طول.

فرس عربي أصيل للركوب 6 سنوات
horses | 145000 | البدرشين | sayed | 14d | horse brown | negotiable
age=6 سنوات; count=1; breed=عربي; healthRecord=متابعة بيطرية كل ستة شهور
هادية ومدربة وتنفع للمبتدئين. المعاينة في المزرعة يوم الجمعة.

سلحفاة برية صغيرة مع بيتها
pets | 90 | الرياض | reem | 6d | turtle green |
age=سنة; count=1
هادئة وسهلة الرعاية، مع مصباح التدفئة.
`;
