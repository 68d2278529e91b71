/**
 * Supplies listings for children's goods, sport, music, books, art and collecting as one string
 * that index.ts places eighth in LISTINGS. The subjects are mixed, but condition is present in
 * every block, and further keys come from the subject: ageRange for children's things,
 * instrumentType for instruments, creator for books and paintings. The subcategory alone can be
 * too coarse, as the oud is filed under guitars and is told apart by instrumentType. Whoever adds
 * a block should keep such a key wherever the subcategory covers more than one kind of thing.
 */
export const LEISURE = `
عربة أطفال قابلة للطي مع كار سيت
strollers | 4200 | التجمع الخامس | yasmin | 8h | stroller grey | negotiable delivery:pickup
condition=مستعمل; serviced=لم تتم صيانة سابقة; ageRange=من الولادة حتى 3 سنوات; maxWeightKg=15; oldPrice=8500
بتتقفل بإيد واحدة وبتدخل شنطة أي عربية. مغسولة ونضيفة.

سرير بيبي خشب مع مرتبة وناموسية
baby-furniture | 2900 | المنصورة | noha | 2d | crib white |
condition=مستعمل; serviced=لم تتم صيانة سابقة; ageRange=حتى سنتين
بيتهز ويتثبت، وارتفاعه على ثلاث درجات.

مكعبات خشب تعليمية 100 قطعة
learning-toys | 420 | الفيوم | sayed | 4d | blocks red | delivery:shipping
condition=جديد; ageRange=من 3 سنوات; oldPrice=550
خشب زان بألوان آمنة وحواف ناعمة، شغل ورشتنا.

ملابس أطفال سنة وسنتين كيس كامل
kids-clothing | 0 | عين شمس | hossam | 1d | babyclothes yellow | free delivery:pickup
condition=مستعمل; ageRange=من سنة إلى سنتين
حوالي 25 قطعة نضيفة، لأي أسرة محتاجة.

كرسي سيارة للأطفال حتى 18 كيلو
car-seats | 18 | مدينة الكويت | bader | 3d | carseat black |
condition=مستعمل; serviced=لم تتم صيانة سابقة; ageRange=من سنة إلى 4 سنوات; maxWeightKg=18
لم يتعرض لأي حادث، والغطاء يُغسل.

دراجة جبلية ترينكس مقاس 27.5 بفرامل ديسك
bicycles | 7800 | المعادي | seller | 9h | bicycle green | negotiable swap
condition=مستعمل; serviced=تمت صيانة سابقة; brand=ترينكس; wheelInches=27.5; brakes=ديسك; drivetrain=21 سرعة
صيانة كاملة الشهر اللي فات، ومعاها خوذة وقفل ولمبة.

سكوتر كهربائي شاومي مدى 25 كم
skates-scooters | 9900 | 6 أكتوبر | omar | 2d | kickscooter black |
condition=مستعمل; serviced=لم تتم صيانة سابقة; brand=شاومي
بيتقفل ويدخل الأوفيس، والشاحن الأصلي موجود.

مشاية كهربائية 3 حصان تتحمل 130 كيلو
fitness | 11500 | الشيخ زايد | tarek | 5d | treadmill black | negotiable delivery:pickup
condition=كسر زيرو; brand=سبورتا; oldPrice=16000
استخدام شهرين وبعدين بقت شماعة هدوم، محتاجة حد يجري عليها.

دامبلز 2×10 كيلو قابلة للفك مع بار
fitness | 1900 | شبرا | hossam | 12h | dumbbell grey | delivery:seller
condition=مستعمل; serviced=لم تتم صيانة سابقة
حديد مغلف بدون صدأ.

خيمة 4 أفراد مقاومة للمطر مع مرتبتين
camping | 2300 | دهب | travel | 6d | tent orange | delivery:shipping
condition=مستعمل; serviced=لم تتم صيانة سابقة; oldPrice=3600
نامت في سانت كاترين ووادي دجلة، وبتتنصب في خمس دقايق.

مضرب تنس ويلسون مع شنطة وكور
racket-sports | 2700 | سيدي جابر | amr | 8d | racket red |
condition=مستعمل; serviced=تمت صيانة سابقة; brand=ويلسون
متغير له الوتر، وزنه خفيف ومناسب للمتوسطين.

طقم غوص كامل مقاس ميديم
diving | 14500 | شرم الشيخ | travel | 10d | divemask blue | negotiable
condition=مستعمل; serviced=تمت صيانة سابقة; brand=كريسي
منظم وسترة وبدلة 5 مللي، آخر صيانة من ثلاثة شهور بالفاتورة.

مجموعة روايات نجيب محفوظ 22 كتاب
books | 1150 | السيدة زينب | ramy | 6h | books brown | delivery:shipping,pickup
condition=مستعمل; creator=نجيب محفوظ; edition=طبعات متفرقة
صفحاتها كاملة وكعوبها سليمة. بيعة واحدة مش بالكتاب.

عود شرقي صناعة يدوية بحقيبته
guitars | 5200 | طنطا | mostafa | 3d | oud brown | negotiable
condition=كسر زيرو; instrumentType=عود; includedItems=حقيبة وريشتان
خشب جوز وصوته دافي، ومتضبط عند عواد في طنطا.

بيانو كهربائي ياماها 88 مفتاح
keyboards-pianos | 19800 | الزمالك | dina | 1d | piano black | featured
condition=مستعمل; serviced=لم تتم صيانة سابقة; brand=ياماها; instrumentType=بيانو رقمي
بالحامل والبدال والكرسي. مفاتيحه موزونة وحالته كأنه جديد.

جيتار كلاسيك للمبتدئين
guitars | 1600 | أسيوط | khaled | 5d | guitar orange | swap
condition=مستعمل; serviced=لم تتم صيانة سابقة; instrumentType=جيتار كلاسيك
أوتار جديدة وشنطة قماش. أقبل البدل بكتب برمجة.

لوحة زيتية للنيل وقت الغروب 60×90
fine-art | 3400 | أسوان | khaled | 9d | painting orange | delivery:shipping
condition=جديد; creator=فنان من أسوان
ألوان زيت على كانفاس مشدود، والشحن في صندوق خشب.

شطرنج خشب مطعم بالصدف
board-games | 980 | السيدة زينب | ramy | 11d | chess brown | delivery:shipping
condition=جديد; oldPrice=1200
شغل خان الخليلي، والرقعة بتتقفل على القطع.

أطقم كروشيه يدوي للبيبي حسب الطلب
handmade-gifts | 550 | كفر الشيخ | hoda | 2d | yarn pink | delivery:shipping
condition=جديد
طاقية وبلوفر وشوز بخيط قطن. اختاري الألوان وبتخلص في أسبوع.

مجموعة عملات مغربية قديمة
coins-stamps | 450 | الدار البيضاء | youssef | 7d | coins gold | negotiable
condition=مستعمل; provenance=اقتناء عائلي
ثلاثون قطعة في ألبوم، مع قائمة بالسنوات.
`;
