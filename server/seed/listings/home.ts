/**
 * Supplies furniture and furnishing listings as one string that index.ts places fifth in LISTINGS.
 * Its blocks follow the common layout, and each attribute line gives condition and material, the
 * two facts that hold for a sofa as well as a chandelier or a rug. Sizes, seats and pieces are
 * added where they suit the item. Brand is not used in this group, so code that reads these blocks
 * can't count on finding one.
 */
export const HOME = `
كنبة ركنة مودرن بيج 3 متر مع ترابيزة
living | 14500 | المعادي | seller | 5h | sofa beige, coffeetable beige | negotiable featured delivery:seller
condition=مستعمل; serviced=لم تتم صيانة سابقة; material=خشب زان وقماش كتان; widthCm=300; heightCm=85; depthCm=95; seats=6
سنتين استعمال في ريسبشن قليل الدخول، والقماش بيتفك ويتغسل. الترابيزة هدية مع الركنة.

أنتريه كلاسيك خشب زان مدهب 7 قطع
living | 38000 | دمياط | furniture | 1d | sofa green, armchair green | promoted delivery:seller,shipping
condition=جديد; material=خشب زان أحمر; seats=7; oldPrice=44000; customizable=نعم
شغل دمياط على أصوله، اختار لون القماش والدهان. التسليم خلال 20 يوم لأي محافظة.

غرفة نوم كاملة مودرن دولاب جرار
bedrooms | 46500 | دمياط | furniture | 2d | bed sage, wardrobe white | featured delivery:seller,shipping
condition=جديد; material=كونتر وقشرة أرو; pieces=6; oldPrice=52000; customizable=نعم
سرير 160 ودولاب 240 وتسريحة واتنين كومود. ضمان خمس سنين ضد السوس.

سرير أطفال دورين بسلم وأدراج
bedrooms | 9200 | 6 أكتوبر | omar | 3d | bunkbed blue | negotiable
condition=مستعمل; serviced=لم تتم صيانة سابقة; material=خشب سويدي; pieces=1; widthCm=110; heightCm=165
متين وبيتفك بسهولة، والأولاد كبروا عليه. المراتب مش ضمن السعر.

سفرة 8 كراسي خشب أرو مع نيش
dining-rooms | 27000 | شبين الكوم | noha | 6d | diningtable brown | negotiable delivery:pickup
condition=مستعمل; serviced=تمت صيانة سابقة; material=أرو; assembly=قابل للفك
منجدة من سنة بقماش سهل التنضيف. النيش زجاجه كامل.

مطبخ ألوميتال 4 متر بالرخامة
kitchens | 12500 | فيصل | tarek | 8d | kitchen white | negotiable
condition=مستعمل; serviced=لم تتم صيانة سابقة; material=ألوميتال وزجاج; widthCm=400; installation=قطعتين على شكل L
مفكوك وجاهز للنقل، ومقاساته تتقص على مطبخك.

سجادة صوف يدوي 2×3 متر
carpets | 6800 | المحلة الكبرى | mostafa | 4d | rug red | delivery:shipping
condition=كسر زيرو; material=صوف طبيعي; widthCm=200
شغل يدوي بألوان ثابتة، مغسولة ومتغلفة.

نجفة كريستال 8 لمبات للصالون
lighting | 3900 | الزمالك | mona | 2d | chandelier gold |
condition=مستعمل; serviced=لم تتم صيانة سابقة; material=نحاس وكريستال
بكل قطعها، وممكن تتجرب قبل الاستلام.

مكتب كمبيوتر وكرسي طبي للشغل من البيت
office-furniture | 4300 | الشيخ زايد | tarek | 13h | workdesk brown | delivery:pickup
condition=مستعمل; serviced=لم تتم صيانة سابقة; material=خشب ومعدن; widthCm=120
الكرسي بمسند ضهر ورقبة، والمكتب فيه مكان للأسلاك.

مرتبة سوست منفصلة 160×195 لسه بالكيس
mattresses | 7400 | المنصورة | appliances | 5d | mattress white | delivery:seller,shipping
condition=جديد; material=سوست منفصلة; widthCm=160; oldPrice=8900
ضمان 15 سنة من المصنع والتوصيل خلال يومين.

ستاير بلاك أوت جوز لون رمادي
curtains | 1100 | مصر الجديدة | ramy | 10d | curtains grey | negotiable
condition=مستعمل; serviced=لم تتم صيانة سابقة; material=قماش معتم; widthCm=280
طول 270 وبالماسورة والحلقات.

كراسي خشب محتاجة تنجيد لحد يستفيد بيها
living | 0 | السيدة زينب | ramy | 2d | chair brown | free delivery:pickup
condition=يحتاج صيانة; serviced=لم تتم صيانة سابقة; material=خشب زان; seats=4
أربع كراسي خشبهم سليم والقماش مقطوع. الدور الأرضي وسهل التحميل.

جلسة حديقة خشب 4 قطع مع طاولة
outdoor-furniture | 1350 | الخبر | fahd | 4d | gardenset green | negotiable
condition=مستعمل; serviced=لم تتم صيانة سابقة; material=خشب ساج
معالجة ضد الشمس والمطر، والوسائد تُغسل.

طاولة طعام رخام مع 6 كراسي
dining-rooms | 2900 | جزيرة الريم | lina | 2d | diningtable silver | negotiable delivery:seller
condition=مستعمل; serviced=لم تتم صيانة سابقة; material=رخام وخشب
بحالة ممتازة، والبيع بسبب الانتقال إلى شقة أصغر.
`;
