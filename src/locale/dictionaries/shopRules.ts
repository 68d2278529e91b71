import type { Phrases } from './phrases';

/** Error messages of the stores' rules, and the field names in them. */
export const SHOP_RULE_PHRASES: Phrases = {
  '{0}: من {1} إلى {2} حرف.': '{0}: {1} to {2} characters.',
  '{0} خارج النطاق المسموح.': '{0}: this value is too low or too high.',
  النص: 'Text',
  الرقم: 'Number',
  'الوقت بصيغة HH:MM.': 'Enter the time as HH:MM.',

  'ليست لديك صلاحية لهذا المتجر.': 'You don’t have permission to manage this store.',
  'لا تملك صلاحية إدارة هذا العرض.': 'You don’t have permission to manage this product.',
  'المتجر غير موجود.': 'Store not found.',
  'وثّق الشركة أولًا قبل منح شارة المتجر الرسمي.':
    'Verify the company before giving it the official store badge.',
  'اسم العلامة': 'Brand name',

  'محافظة غير معروفة.': 'Choose a valid governorate.',
  'رسوم التغليف': 'Gift wrapping fee',
  'رسوم المحافظة': 'Governorate fee',
  'الرسوم الثابتة': 'Flat fee',
  'حد الشحن المجاني': 'Free shipping threshold',
  'أيام النقل': 'Transit days',
  'يوم الإجازة': 'Day off',
  'اترك يوم عمل واحدًا على الأقل.': 'Leave at least one working day.',
  'أيام التجهيز': 'Days to prepare an order',
  'أيام النقل الافتراضية': 'Usual transit days',
  'أيام التوصيل من فرع قريب': 'Delivery days from a nearby branch',
  'الحد الأقصى 12 فترة توصيل.': 'You can add up to 12 delivery slots.',
  'نهاية الفترة بعد بدايتها.': 'A slot must end after it starts.',
  'اختر يومًا واحدًا على الأقل للفترة.': 'Choose at least one day for the slot.',
  'اسم الفترة': 'Slot name',
  'سعة الفترة': 'Orders per slot',
  'الفرع غير موجود في المتجر.': 'This store doesn’t have that branch.',

  'رسوم التركيب': 'Installation fee',
  'رسوم رفع الجهاز القديم': 'Old appliance removal fee',
  'مخزون الفروع لعروض الشركات فقط.': 'Only company products can have branch stock.',
  'الفرع غير موجود.': 'Branch not found.',
  'كمية الفرع': 'Branch quantity',
  'مجموع كميات الفروع أكبر من إجمالي المخزون.':
    'The branch quantities add up to more than the total stock.',
  'الاشتراك للمنتجات ذات المخزون المتجدد فقط.':
    'Subscriptions are only for products that are restocked.',
  'نسبة خصم الاشتراك': 'Subscription discount',
  'موديل متوافق': 'Compatible model',
  'اكتب الموديل بصيغة الماركة/الموديل.': 'Enter each model as brand/model.',
  'دليل المقاسات غير موجود.': 'Size chart not found.',
  'أضف لونًا أو خامة واحدة على الأقل للعينة.': 'Add at least one colour or material to sample.',
  'رسوم العينة': 'Sample fee',
  'سعر المجموعة أقل من السعر العادي.': 'The group price must be below the regular price.',
  'عدد أفراد المجموعة': 'Group size',
  'مدة المجموعة': 'Group duration',

  'سعر العرض': 'Deal price',
  'سعر عرض البرق يجب أن يكون أقل من السعر الحالي.':
    'The flash deal price must be below the current price.',
  'يوجد عرض برق آخر لنفس المنتج في هذه الفترة.':
    'This product already has a flash deal in that period.',
  'عنوان العرض': 'Title',
  'كمية العرض': 'Deal quantity',
  'الحد لكل مشترٍ': 'Limit per buyer',
  'لا تملك صلاحية هذا العرض.': 'You don’t have permission to manage this deal.',
  'راجع بداية العرض ونهايته؛ أقصى مدة 14 يومًا.':
    'Check when the deal starts and ends. It can last up to 14 days.',

  'سعر المجموعة': 'Special price',
  'سعر المجموعة يجب أن يقل عن مجموع أسعار القطع.':
    'The set must cost less than its items bought separately.',
  'المجموعة غير متاحة.': 'This set isn’t available.',
  'اسم المجموعة': 'Name of the set',
  الغرفة: 'Room',
  'المجموعة غير موجودة.': 'Set not found.',
  'لا تملك صلاحية هذه المجموعة.': 'You don’t have permission to manage this set.',
  'إحدى قطع المجموعة لم تعد متاحة.': 'An item in this set is no longer available.',
  'تغير توافر إحدى قطع المجموعة.': 'The availability of an item in this set has changed.',
  'اختر من 2 إلى 10 منتجات للمجموعة.': 'Choose 2 to 10 products for the set.',
  'لا تكرر المنتج داخل المجموعة.': 'You can add each product to a set only once.',
  'منتجات المجموعة من المتجر والسوق نفسهما.':
    'A set’s products must be from the same store and country.',
  الصورة: 'Photo',
  'اختر صورة مرفوعة أو رابط HTTPS.': 'Upload a photo or enter an https link.',

  'الدليل غير موجود.': 'Chart not found.',
  'اسم الدليل': 'Chart name',
  'ملاحظة الملاءمة': 'How it fits',
  'الحد الأقصى 50 دليل مقاسات.': 'You can have up to 50 size charts.',
  'لا تملك صلاحية هذا الدليل.': 'You don’t have permission to manage this chart.',
  'اسم العمود': 'Column name',
  'أضف عمودين على الأقل (مثل المقاس والطول).':
    'Add at least two columns (such as size and length).',
  'كل صف يحتوي قيمة لكل عمود.': 'Each row needs a value for each column.',
  'قيمة الجدول': 'Table value',
  'أضف صفًا واحدًا على الأقل.': 'Add at least one row.',

  'اختر محافظة صحيحة.': 'Choose a valid governorate.',
  النقاط: 'Points',
  'رسالة الهدية': 'Gift message',
  'اسم المُهدى إليه': 'Recipient’s name',
  'الإضافات غير صالحة.': 'Check the add-ons.',
  'إضافة غير معروفة.': 'This add-on isn’t available.',
  'الإضافة غير متاحة لهذا المنتج.': 'This add-on isn’t available for this product.',
  'تاريخ الموعد بصيغة YYYY-MM-DD.': 'Enter the delivery date as YYYY-MM-DD.',

  'البائع لم يفعّل الاشتراك لهذا المنتج.':
    'The seller doesn’t offer subscriptions for this product.',
  'لا يمكنك الاشتراك في منتجك.': 'You can’t subscribe to your own product.',
  'وافق على إنشاء الطلب تلقائيًا في موعده (يمكنك التخطي أو الإيقاف قبله).':
    'Agree to have each order placed automatically when due (you can skip or stop it before then).',
  'عدد الأيام': 'Number of days',
  'الكمية غير متوفرة حاليًا.': 'Not enough in stock right now.',
  'اختر محافظة التوصيل.': 'Choose the delivery governorate.',
  العنوان: 'Address',
  'اختر موعد أول طلب خلال 180 يومًا.': 'Choose a first order date within the next 180 days.',
  'الحد الأقصى 20 اشتراكًا نشطًا.': 'You can have up to 20 active subscriptions.',

  'اختر محافظة التوصيل لحساب الشحن لدى هذا البائع.':
    'Choose your governorate to calculate this seller’s shipping.',
  'التركيب ورفع الجهاز القديم متاحان مع التوصيل فقط.':
    'Installation and old appliance removal are only available with delivery.',
  'إحدى الإضافات لم تعد متاحة لهذا المنتج؛ راجع خيارات الطلب.':
    'An add-on is no longer available for this product. Check the order options.',
  'اختر فرع الاستلام لهذا المتجر من خيارات الطلب.':
    'Choose a pickup branch for this store in the order options.',
  'الكمية غير متوفرة في فرع {0}.': 'The {0} branch doesn’t have enough in stock.',
  'اختر موعد توصيل القطع الكبيرة من خيارات الطلب.':
    'Choose a delivery slot for large items in the order options.',
  'الموعد المختار لم يعد متاحًا.': 'The slot you chose is no longer available.',
  'أقرب موعد للتوصيل {0}.': 'The earliest delivery date is {0}.',
  'اختر موعدًا خلال 45 يومًا.': 'Choose a date within the next 45 days.',
  'هذه الفترة غير متاحة في اليوم المختار.': 'This slot isn’t available on that day.',
  'اكتملت سعة هذه الفترة؛ اختر موعدًا آخر.': 'This slot is full. Choose another one.',

  'حتى 6 صور أو فيديوهات للتقييم.': 'You can add up to 6 photos or videos to a review.',
  'أحد ملفات التقييم غير صالح.': 'Check the photos and videos in your review.',
  'حتى فيديوهين في التقييم الواحد.': 'You can add up to two videos to a review.',
  'اختر ملاءمة المقاس.': 'Choose how it fits.',
};
