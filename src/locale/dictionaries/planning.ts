import type { Phrases } from './phrases';

/** Plans for a viewing, a budget or a move, stored only on the phone. */
export const PLANNING_PHRASES: Phrases = {
  'الأداة غير موجودة. ارجع إلى دليل الخدمات.': 'This tool isn’t available. See all services.',
  'جارٍ تحميل خطتك…': 'Loading your plan…',
  'حُفظت خطتك على هذا الجهاز.': 'Plan saved on this phone.',
  'تعذّرت قراءة الخطة المحفوظة. يمكنك تجهيز خطة جديدة وحفظها.':
    'Couldn’t read your saved plan. You can make a new one and save it.',
  'تعذّر حفظ الخطة. حاول مرة أخرى.': 'Couldn’t save your plan. Try again.',
  '{0} من {1} خطوات مكتملة': '{0} of {1} steps done',
  // Viewing
  'جهّز معاينتك': 'Prepare for a viewing',
  'أسئلة واضحة وقائمة مراجعة تحفظها معك قبل مقابلة البائع.':
    'Clear questions and a checklist to take with you when you meet the seller.',
  'حفظ قائمة المعاينة': 'Save checklist',
  'تُحفظ القائمة على هذا الجهاز فقط. هي تحضير شخصي؛ الفحص الفني والمراجعة المتخصصة لهما دور مستقل.':
    'The list stays on this phone. It doesn’t replace an expert inspection.',
  'ماذا ستعاين؟': 'What are you viewing?',
  سيارة: 'Car',
  عقار: 'Property',
  'موبايل أو جهاز': 'Phone or device',
  'أسئلتك وملاحظاتك': 'Your questions and notes',
  'قارن بيانات الإعلان بالسيارة التي أمامك': 'Compare the listing with the car in front of you',
  'اسأل عن سجل الصيانة والإصلاحات السابقة': 'Ask for the service history and past repairs',
  'افحص الهيكل والإطارات والأنوار': 'Check the body, tyres and lights',
  'جرّب القيادة واطلب فحصًا من مختص': 'Take a test drive and have an expert inspect the car',
  'راجع الأوراق وهوية البائع قبل الاتفاق':
    'Check the papers and the seller’s identity before you agree',
  'طابق الموديل والسعة والملحقات مع الإعلان':
    'Check the model, storage and accessories against the listing',
  'جرّب الشاشة والأزرار والمنافذ والشحن': 'Test the screen, buttons, ports and charging',
  'اسأل عن البطارية والإصلاحات والضمان': 'Ask about the battery, repairs and warranty',
  'تأكد من خروج المالك من حساباته قبل الاستلام':
    'Make sure the owner has signed out of their accounts before you take it',
  'اطلب فاتورة الشراء إن وُجدت': 'Ask for the receipt if there is one',
  'اسأل عن السعر والمصاريف الدورية': 'Ask about the price and the running costs',
  'عاين المساحة الفعلية وحالة الوحدة': 'Check the actual size and condition in person',
  'جرّب المياه والكهرباء والتهوية': 'Check the water, electricity and ventilation',
  'تعرّف على الخدمات والمواصلات في المنطقة': 'Find out about shops and transport in the area',
  'جهّز المستندات والأسئلة لمراجعتها مع مختص قبل التعاقد':
    'Have a professional go through the papers and your questions before you sign',
  'قِس القطعة وأبواب الغرفة والمصعد': 'Measure the furniture, the doors and the lift',
  'راجع المقاسات والخامة والحالة مع البائع':
    'Check the size, material and condition with the seller',
  'جرّب الأجزاء المتحركة والمفصلات أثناء المعاينة': 'Test the moving parts and hinges',
  'اسأل عن الفك والتركيب والأجزاء الناقصة': 'Ask about dismantling, assembly and missing parts',
  'احسب تكلفة النقل والأدوار قبل الاتفاق':
    'Work out the cost of transport and any stairs before you agree',
  // Budget
  'قارن التكلفة الكاملة': 'Compare the full cost',
  'اجمع السعر والمصاريف الإضافية، وقارن حتى ثلاثة اختيارات بالجنيه المصري.':
    'Add up the price and extra costs for up to three options, in Egyptian pounds.',
  'حفظ المقارنة': 'Save comparison',
  'الحساب من أرقامك، وليس عرض سعر أو تقييمًا لجودة الاختيار. تُحفظ المقارنة على هذا الجهاز فقط.':
    'Calculated from your own numbers. It isn’t a quote or a quality rating. Saved on this phone only.',
  'المقارنة بالجنيه المصري. اترك المصاريف غير المطلوبة فارغة.':
    'Amounts are in Egyptian pounds. Leave blank any costs that don’t apply.',
  'اسم الاختيار {0}': 'Option {0} name',
  '{0} للاختيار {1}': '{0} for option {1}',
  'سعر الشراء': 'Purchase price',
  'النقل والتوصيل': 'Delivery',
  'الفك والتركيب': 'Assembly',
  'تجهيز أو صيانة': 'Repairs',
  'خصم متفق عليه': 'Discount',
  'التكلفة الكاملة': 'Full cost',
  'الأقل تكلفة بين اختياراتك': 'Cheapest option',
  'راجع الأرقام: لا تقبل قيمًا سالبة أو خصمًا أكبر من التكلفة.':
    'Check the numbers: they can’t be negative, and the discount can’t be more than the cost.',
  // Moving
  'خطّط للنقل والتجهيز': 'Plan your move',
  'موعدك وتفاصيلك ومهامك، في خطة واحدة ترجع لها وقت ما تحتاج.':
    'Your date, details and tasks in one plan.',
  'حفظ خطة النقل': 'Save plan',
  'هذه خطة شخصية على جهازك. حفظ الموعد لا يحجز خدمة ولا يرسل طلبًا.':
    'This is a personal plan on your phone. Saving it doesn’t book a service or send a request.',
  'تفاصيل النقل': 'Moving details',
  'موعدك المقترح': 'Preferred date',
  'يوم / شهر / سنة': 'Day / month / year',
  'منطقة الاستلام': 'From',
  'منطقة التسليم': 'To',
  'عدد الصناديق التقريبي': 'Approximate number of boxes',
  'خطتك خطوة بخطوة': 'Step by step',
  'تفاصيل مهمة لمقدم الخدمة': 'What the movers should know',
  'قِس الأثاث ومداخل البيت والمصعد': 'Measure the furniture, the entrances and the lift',
  'افرز ما ستنقله وما ستبيعه أو تتبرع به': 'Decide what to take, sell and give away',
  'اكتب قائمة بالقطع القابلة للكسر وجهّز تغليفها': 'List fragile items and get packing materials',
  'اطلب عرض سعر يشمل النقل والفك والتركيب والأدوار':
    'Ask for a quote that covers transport, dismantling, assembly and any stairs',
  'اتفق على الموعد ونقطتي الاستلام والتسليم': 'Agree on the date and both addresses',
  'صوّر القطع قبل النقل وعاينها عند التسليم':
    'Take photos before the move, and check everything on arrival',
};
