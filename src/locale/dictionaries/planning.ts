import type { Phrases } from './phrases';

/** Plans that stay on the phone. */
export const PLANNING_PHRASES: Phrases = {
  'الأداة غير موجودة. ارجع إلى دليل الخدمات.':
    'This tool doesn’t exist. Go back to the services guide.',
  'جارٍ تحميل خطتك…': 'Loading your plan…',
  'حُفظت خطتك على هذا الجهاز.': 'Your plan is saved on this phone.',
  'تعذّرت قراءة الخطة المحفوظة. يمكنك تجهيز خطة جديدة وحفظها.':
    'Your saved plan could not be read. You can make a new one and save it.',
  'تعذّر حفظ الخطة. حاول مرة أخرى.': 'Your plan could not be saved. Try again.',
  '{0} من {1} خطوات مكتملة': '{0} of {1} steps done',
  // Inspection
  'جهّز معاينتك': 'Prepare your viewing',
  'أسئلة واضحة وقائمة مراجعة تحفظها معك قبل مقابلة البائع.':
    'Clear questions and a checklist to take along when you meet the seller.',
  'حفظ قائمة المعاينة': 'Save the checklist',
  'تُحفظ القائمة على هذا الجهاز فقط. هي تحضير شخصي؛ الفحص الفني والمراجعة المتخصصة لهما دور مستقل.':
    'The list stays on this phone. It is your own preparation, and takes the place of no expert’s inspection.',
  'ماذا ستعاين؟': 'What will you look at?',
  سيارة: 'Car',
  عقار: 'Property',
  'موبايل أو جهاز': 'Phone or device',
  'أسئلتك وملاحظاتك': 'Your questions and notes',
  'قارن بيانات الإعلان بالسيارة التي أمامك': 'Compare the listing with the car in front of you',
  'اسأل عن سجل الصيانة والإصلاحات السابقة': 'Ask for the service history and past repairs',
  'افحص الهيكل والإطارات والأنوار': 'Check the body, the tyres and the lights',
  'جرّب القيادة واطلب فحصًا من مختص': 'Take a test drive and have an expert look at it',
  'راجع الأوراق وهوية البائع قبل الاتفاق':
    'See the papers and the seller’s identity before you agree',
  'طابق الموديل والسعة والملحقات مع الإعلان':
    'Compare model, storage and accessories with the listing',
  'جرّب الشاشة والأزرار والمنافذ والشحن': 'Try the screen, buttons, ports and charging',
  'اسأل عن البطارية والإصلاحات والضمان': 'Ask about the battery, repairs and warranty',
  'تأكد من خروج المالك من حساباته قبل الاستلام':
    'Make sure the owner has signed out of their accounts before you take it',
  'اطلب فاتورة الشراء إن وُجدت': 'Ask for the receipt if there is one',
  'اسأل عن السعر والمصاريف الدورية': 'Ask about the price and the running costs',
  'عاين المساحة الفعلية وحالة الوحدة': 'See the real size and condition for yourself',
  'جرّب المياه والكهرباء والتهوية': 'Try the water, the electricity and the windows',
  'تعرّف على الخدمات والمواصلات في المنطقة': 'Find out about shops and transport in the area',
  'جهّز المستندات والأسئلة لمراجعتها مع مختص قبل التعاقد':
    'Have a professional go through the papers and your questions before you sign',
  'قِس القطعة وأبواب الغرفة والمصعد': 'Measure the piece, the doors and the lift',
  'راجع المقاسات والخامة والحالة مع البائع':
    'Go through size, material and condition with the seller',
  'جرّب الأجزاء المتحركة والمفصلات أثناء المعاينة': 'Try the moving parts and the joints',
  'اسأل عن الفك والتركيب والأجزاء الناقصة':
    'Ask how it comes apart and back together, and whether parts are missing',
  'احسب تكلفة النقل والأدوار قبل الاتفاق':
    'Work out what transport and stairs will cost before you agree',
  // Budget
  'قارن التكلفة الكاملة': 'Compare the full cost',
  'اجمع السعر والمصاريف الإضافية، وقارن حتى ثلاثة اختيارات بالجنيه المصري.':
    'Add up the price and everything on top of it, for up to three options in Egyptian pounds.',
  'حفظ المقارنة': 'Save the comparison',
  'الحساب من أرقامك، وليس عرض سعر أو تقييمًا لجودة الاختيار. تُحفظ المقارنة على هذا الجهاز فقط.':
    'This is worked out from your own numbers: no offer, and no word on quality. It stays on this phone.',
  'المقارنة بالجنيه المصري. اترك المصاريف غير المطلوبة فارغة.':
    'In Egyptian pounds. Leave blank what doesn’t apply.',
  'اسم الاختيار {0}': 'Name of option {0}',
  '{0} للاختيار {1}': '{0} of option {1}',
  'سعر الشراء': 'Purchase price',
  'النقل والتوصيل': 'Delivery',
  'الفك والتركيب': 'Assembly',
  'تجهيز أو صيانة': 'Repairs',
  'خصم متفق عليه': 'Discount',
  'التكلفة الكاملة': 'Full cost',
  'الأقل تكلفة بين اختياراتك': 'The cheapest of your options',
  'راجع الأرقام: لا تقبل قيمًا سالبة أو خصمًا أكبر من التكلفة.':
    'Check the numbers: none may be negative, and the discount can’t be more than the cost.',
  // Moving
  'خطّط للنقل والتجهيز': 'Plan your move',
  'موعدك وتفاصيلك ومهامك، في خطة واحدة ترجع لها وقت ما تحتاج.':
    'The date, the details and what there is to do, in one plan.',
  'حفظ خطة النقل': 'Save the plan',
  'هذه خطة شخصية على جهازك. حفظ الموعد لا يحجز خدمة ولا يرسل طلبًا.':
    'This is your own plan on your phone. Saving it books nothing and sends nothing.',
  'تفاصيل النقل': 'About the move',
  'موعدك المقترح': 'The day you have in mind',
  'يوم / شهر / سنة': 'Day / month / year',
  'منطقة الاستلام': 'From',
  'منطقة التسليم': 'To',
  'عدد الصناديق التقريبي': 'About how many boxes',
  'خطتك خطوة بخطوة': 'Step by step',
  'تفاصيل مهمة لمقدم الخدمة': 'What the movers should know',
  'قِس الأثاث ومداخل البيت والمصعد': 'Measure the furniture, the entrances and the lift',
  'افرز ما ستنقله وما ستبيعه أو تتبرع به': 'Sort what to take, what to sell and what to give away',
  'اكتب قائمة بالقطع القابلة للكسر وجهّز تغليفها': 'List what can break, and get packing for it',
  'اطلب عرض سعر يشمل النقل والفك والتركيب والأدوار':
    'Ask for a price that covers transport, assembly and stairs',
  'اتفق على الموعد ونقطتي الاستلام والتسليم': 'Agree on the day and on both addresses',
  'صوّر القطع قبل النقل وعاينها عند التسليم':
    'Take pictures before the move, and look at everything when it arrives',
};
