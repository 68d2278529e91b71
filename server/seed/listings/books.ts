/** The books of the bookshop: title | author | price | colour of the cover. */
const BOOKS = `
الأيام، الأجزاء الثلاثة | طه حسين | 180 | brown
دعاء الكروان، طبعة 1960 | طه حسين | 260 | green
عودة الروح | توفيق الحكيم | 140 | red
يوميات نائب في الأرياف | توفيق الحكيم | 95 | sand
أهل الكهف | توفيق الحكيم | 80 | navy
زقاق المدق | نجيب محفوظ | 120 | orange
بين القصرين | نجيب محفوظ | 160 | red
قصر الشوق | نجيب محفوظ | 160 | teal
السكرية | نجيب محفوظ | 160 | navy
ميرامار | نجيب محفوظ | 110 | blue
اللص والكلاب | نجيب محفوظ | 90 | black
قنديل أم هاشم | يحيى حقي | 75 | gold
أرخص ليالي | يوسف إدريس | 85 | purple
الحرام | يوسف إدريس | 90 | brown
الأرض | عبد الرحمن الشرقاوي | 135 | green
رد قلبي، جزآن | يوسف السباعي | 220 | pink
أرض النفاق | يوسف السباعي | 100 | yellow
العبقريات كاملة، 5 مجلدات | عباس العقاد | 540 | navy
أنا | عباس العقاد | 70 | grey
وحي القلم، 3 أجزاء | مصطفى صادق الرافعي | 330 | green
النظرات، 3 أجزاء | مصطفى لطفي المنفلوطي | 240 | teal
العبرات | مصطفى لطفي المنفلوطي | 65 | purple
الشوقيات، 4 أجزاء | أحمد شوقي | 380 | gold
ديوان حافظ إبراهيم | حافظ إبراهيم | 170 | brown
ديوان المتنبي بشرح البرقوقي | عبد الرحمن البرقوقي | 420 | red
المعلقات السبع | الزوزني | 110 | sand
كليلة ودمنة بالرسوم | ابن المقفع | 150 | orange
ألف ليلة وليلة، 4 مجلدات | طبعة بولاق | 950 | gold
مقدمة ابن خلدون | ابن خلدون | 290 | green
رحلة ابن بطوطة | ابن بطوطة | 260 | teal
البخلاء | الجاحظ | 120 | yellow
الحيوان، 7 أجزاء | الجاحظ | 880 | brown
عجائب الآثار، 4 أجزاء | الجبرتي | 760 | black
وصف مصر، مجلد اللوحات | علماء الحملة | 2400 | navy
القاهرة، تاريخها وآثارها | عبد الرحمن زكي | 310 | sand
شخصية مصر، 4 أجزاء | جمال حمدان | 1250 | green
تحرير المرأة | قاسم أمين | 85 | pink
فجر الإسلام | أحمد أمين | 130 | blue
لسان العرب، 15 مجلدًا | ابن منظور | 3600 | brown
المعجم الوسيط | مجمع اللغة العربية | 450 | red
أطلس العالم المدرسي | طبعة حديثة | 190 | blue
مبادئ الرسم الهندسي | مرجع جامعي | 210 | grey
أساسيات المحاسبة المالية | مرجع جامعي | 240 | navy
التفاضل والتكامل، محلول | مرجع جامعي | 260 | purple
تشريح جسم الإنسان بالألوان | مرجع جامعي | 690 | red
حكايات جدتي، 10 قصص | كتب أطفال | 150 | pink
موسوعة الحيوانات للصغار | كتب أطفال | 220 | green
تعلم الحروف باللمس | كتب أطفال | 130 | yellow
المطبخ المصري القديم | وصفات | 175 | orange
أعداد مجلة قديمة، 24 عددًا | أرشيف | 600 | sand
`;

/** The bookshop's other goods, in the format of `readListings`. */
const OTHER_GOODS = `
أقلام حبر وكراسات خط عربي للمبتدئين
stationery | 145 | وسط البلد | books | 24d | notebook navy | delivery:shipping,pickup
condition=جديد
قلمان وحبر أسود وكراسة تمرين على خط النسخ.

دفتر مواعيد جلد طبيعي مقاس A5
stationery | 320 | وسط البلد | books | 26d | planner brown | delivery:shipping
condition=جديد
ورق كريمي لا ينفذ منه الحبر، ومكان لكارتين.

طقم أدوات مدرسية كامل للابتدائي
stationery | 210 | وسط البلد | books | 27d | notebook pink | delivery:shipping,pickup
condition=جديد
12 كراسة ومقلمة وألوان خشب وجلاد.

كرة أرضية مضيئة بالعربية
stationery | 680 | وسط البلد | books | 29d | globe blue | featured delivery:pickup
condition=جديد
قطر 30 سم، والحدود محدّثة. تصلح هدية نجاح.

سبورة حائط بإطار خشب 60 × 90
stationery | 390 | وسط البلد | books | 31d | blackboard green | delivery:pickup
condition=جديد
معها علبة طباشير وبشاورة.

شطرنج خشب زان صناعة يدوية
board-games | 850 | وسط البلد | books | 33d | chess brown | featured delivery:shipping,pickup
condition=جديد
رقعة 40 سم تُطوى على القطع.

طاولة زهر مطعمة بالصدف
board-games | 1700 | وسط البلد | books | 35d | chess gold | delivery:pickup
condition=كسر زيرو
شغل خان الخليلي، بالزهر والقشاط.

لعبة تركيب كلمات عربية للعائلة
board-games | 380 | وسط البلد | books | 36d | letters yellow | delivery:shipping
condition=جديد
من لاعبين إلى أربعة، من سن 8 سنوات.

عملات وطوابع من عهد الملك فؤاد
coins-stamps | 1350 | وسط البلد | books | 38d | coins silver | delivery:pickup
condition=مستعمل
ألبوم فيه 40 طابعًا و12 عملة، والمعاينة في المحل.

خرائط القاهرة القديمة مطبوعة للتعليق
fine-art | 240 | وسط البلد | books | 40d | painting sand | delivery:shipping
condition=جديد
ورق قطني 50 × 70، ثلاث خرائط من القرن التاسع عشر.
`;

/**
 * Dealt out in turn by position, so the book at index 5 gets the second sentence, as 5 % 4 is 1.
 */
const DETAILS = [
  'صفحاته كاملة وغلافه سليم.',
  'نسخة نظيفة، وعليها إهداء قديم في أول صفحة.',
  'الكعب متجلد من جديد، والورق أصفر بفعل الزمن.',
  'قُرئ مرة واحدة، كأنه من المطبعة.',
];

/**
 * Expands each short line into a full listing in the text format that `readListings` takes, so
 * that books and other goods go through the same parser. The trim matters: without it, the line
 * breaks at both ends of the template would give empty lines, and so broken listings.
 */
const books = BOOKS.trim()
  .split('\n')
  .map((line, index) => {
    // Splits at a bar with one space on each side, and the order of the four parts is fixed. A
    // title or author can hold commas, but not this separator, and a semicolon in the author would
    // cut the spec line short.
    const [title, creator, price, colour] = line.split(' | ');
    // The four entries are the title, the facts, the specs and the description, in the order the
    // parser expects. In the facts, the first `books` is the subcategory and the second the
    // seller. The age grows by a day per book, from 20d for the first to 69d for the fiftieth, so
    // inserting a line shifts the ages, sentences and featured marks of those after it. Indexes 3,
    // 20 and 37 are featured, since each leaves 3 when divided by 17. The space after `featured`
    // separates it from the delivery option.
    return [
      title,
      `books | ${price} | وسط البلد | books | ${20 + index}d | book ${colour} | ${index % 17 === 3 ? 'featured ' : ''}delivery:shipping,pickup`,
      `condition=مستعمل; creator=${creator}`,
      `${DETAILS[index % DETAILS.length]} الشحن لكل المحافظات، وثلاثة كتب فأكثر بخصم 10٪.`,
    ].join('\n');
  });

/**
 * The blank line between entries is what the parser splits on. A single line break would merge all
 * the books into one listing, with the rest read as its description.
 */
export const BOOKSHOP = [...books, OTHER_GOODS.trim()].join('\n\n');
