import type { Phrases } from './phrases';

/** A store's shipping rules, flash deals, sets, size charts, trade-ins and samples. */
export const SELLER_TOOL_PHRASES: Phrases = {
  'الشحن والتسليم': 'Shipping and delivery',
  'إعدادات العروض': 'Offer settings',
  'مجموعات الغرف': 'Room sets',
  الأسئلة: 'Questions',
  'الأسئلة ({0})': 'Questions ({0})',
  العينات: 'Samples',
  'العينات ({0})': 'Samples ({0})',
  'تم.': 'Done.',

  // Days of the week
  الأحد: 'Sunday',
  الاثنين: 'Monday',
  الثلاثاء: 'Tuesday',
  الأربعاء: 'Wednesday',
  الخميس: 'Thursday',
  الجمعة: 'Friday',
  السبت: 'Saturday',

  // Shipping, delivery and wrapping
  'يُستخدم رسم الشحن المكتوب في كل عرض.': 'Each offer’s own shipping fee applies.',
  'قواعد الشحن': 'Edit shipping rules',
  'إلغاء قواعد الشحن': 'Remove shipping rules',
  'وعد التسليم': 'Delivery times',
  'يُستخدم «مدة التوصيل» في كل عرض.': 'Each offer’s own delivery time applies.',
  'قواعد التسليم': 'Edit delivery times',
  'مواعيد توصيل القطع الكبيرة': 'Delivery slots for large items',
  'إضافة فترة': 'Add slot',
  'حذف آخر فترة': 'Delete last slot',
  'تغليف الهدايا': 'Gift wrapping',
  'غير متاح': 'Not available',
  'محافظات الفروع (للتسليم السريع من مخزون الفرع)':
    'Branch governorates (for quick delivery from a branch’s stock)',
  'غير محددة': 'Not set',
  'تحديد محافظات الفروع': 'Set branch governorates',
  'رسم ثابت': 'Flat fee',
  'ثابت {0}': 'flat {0}',
  'تجهيز {0}': '{0} to prepare',
  'آخر موعد {0}': 'order by {0}',
  'نقل افتراضي {0}': 'usually {0} in transit',
  'من فرع قريب {0}': '{0} from a nearby branch',
  'إجازة {0}': 'closed {0}',
  '{0}: {1}–{2} · {3} · سعة {4}': '{0}: {1}–{2} · {3} · {4}',
  'راجع السطر «{0}»: اسم المحافظة ثم = ثم الرقم.':
    'Check line “{0}”: enter the governorate, then =, then the number.',
  'لم نتعرف على اليوم «{0}».': '“{0}” isn’t a day of the week.',
  'طريقة الحساب': 'Calculation method',
  'الرسم الثابت / الافتراضي (ج.م)': 'Flat or default fee (EGP)',
  'رسوم المحافظات: سطر لكل محافظة مثل القاهرة=50':
    'Fees by governorate (one per line, such as Cairo=50)',
  'شحن مجاني للطلبات فوق (ج.م، 0 = لا)': 'Minimum order for free shipping (EGP, 0 to turn off)',
  'آخر موعد للطلب في اليوم (HH:MM)': 'Daily order cut-off',
  'أيام التوصيل من فرع في المحافظة نفسها': 'Delivery days from a branch in the same governorate',
  'أيام النقل حسب المحافظة: مثل أسوان=5': 'Transit days by governorate (such as Aswan=5)',
  'أيام الإجازة (مثل: الجمعة)': 'Days off (such as Friday)',
  'فترة توصيل': 'Delivery slot',
  'الاسم (صباحًا)': 'Name (such as Morning)',
  'من HH:MM': 'From',
  'إلى HH:MM': 'To',
  'الأيام (السبت، الأحد…)': 'Days (Saturday, Sunday…)',
  'عدد الطلبات في الفترة': 'Orders per slot',
  'الرسوم (ج.م) — اتركه فارغًا لإيقاف الخدمة': 'Fee (EGP, leave blank if not offered)',
  'محافظة كل فرع': 'Governorate of each branch',

  // Offers
  'لا توجد عروض لهذا المتجر.': 'This store has no offers yet.',
  '{0} · مخزون {1}': '{0} · {1} in stock',
  'عرض برق': 'New flash deal',
  'عرض برق {0} · مبيع {1}': 'Flash deal {0} · {1} sold',
  'عرض برق {0} · مبيع {1} / متبقي {2}': 'Flash deal {0} · {1} sold / {2} left',
  'إيقاف العرض': 'End deal',
  'الإضافات والاشتراك': 'Edit services and subscription',
  'الأبعاد والتوافق والمقاس': 'Edit size and compatibility',
  'العينات وسعر المجموعة': 'Edit samples and group price',
  'مخزون الفروع': 'Edit branch stock',
  'تركيب {0}': 'installation {0}',
  'رفع قديم {0}': 'old appliance removal {0}',
  'اشتراك {0}%': '{0}% off with subscription',
  'قطعة كبيرة': 'large item',
  '{0} سم': '{0} cm',
  'عينات {0}': '{0} samples',
  'مجموعة {0}': 'group price {0}',
  'لا إعدادات إضافية': 'No extra settings',
  'سعر العرض (ج.م)': 'Deal price (EGP)',
  'يبدأ YYYY-MM-DD HH:MM': 'Starts',
  'ينتهي YYYY-MM-DD HH:MM': 'Ends',
  'كمية العرض (0 = حتى نفاد المخزون)': 'Deal quantity (0 for all stock)',
  'حد لكل مشترٍ (0 = بلا حد)': 'Limit per buyer (0 for no limit)',
  'إضافات العرض': 'Services and subscription',
  'رسوم التركيب/التجميع للقطعة (ج.م، فارغ = غير متاح)':
    'Installation or assembly fee per item (EGP, leave blank if not offered)',
  'رسوم رفع الجهاز القديم (فارغ = غير متاح)':
    'Old appliance removal fee (leave blank if not offered)',
  'خصم اشترك ووفّر % (فارغ = غير متاح)':
    'Subscribe-and-save discount (%, leave blank if not offered)',
  'قطعة كبيرة تحتاج موعد توصيل': 'Large item that needs a delivery slot',
  'معلومات الملاءمة': 'Size and compatibility',
  'الأبعاد بالسنتيمتر: عرض×عمق×ارتفاع (فارغ = لا)': 'Size in cm (width×depth×height, optional)',
  'اكتب ثلاثة أرقام بينها ×، مثل 50×60×80.':
    'Enter three numbers with × between them, such as 50×60×80.',
  'الأجهزة المتوافقة: سطر لكل جهاز بصيغة الماركة/الموديل':
    'Compatible devices (one per line, as brand/model)',
  'دليل المقاسات': 'Size charts',
  بدون: 'None',
  'عينات ومجموعة': 'Samples and group price',
  'ألوان/خامات العينة مفصولة بفاصلة (فارغ = لا عينات)':
    'Sample colours or materials (separated by commas, leave blank for no samples)',
  'رسوم العينة عند الاستلام (ج.م)': 'Sample fee on delivery (EGP)',
  'سعر المجموعة (ج.م، فارغ = لا)': 'Group price (EGP, optional)',
  'مهلة تجميع المجموعة بالساعات': 'Time to fill the group (hours)',
  'الكمية في كل فرع': 'Stock in each branch',

  // Sets and size charts
  'مجموعة غرفة/إطلالة: قطع من متجرك بسعر ثابت أقل من مجموعها، تُضاف للسلة بلمسة.':
    'Combine items from your store into a room or outfit. Buyers add the set to their cart with one tap, at a lower price.',
  تفعيل: 'Resume',
  'مجموعة جديدة': 'New set',
  'تحتاج المجموعة إلى منتجين على الأقل.': 'A set needs at least two products.',
  'مجموعة غرفة': 'Room set',
  'الغرفة (معيشة، نوم…)': 'Room (living room, bedroom…)',
  'القطع: سطر لكل قطعة بصيغة رقم×كمية': 'Items (one per line, as number×quantity)',
  'راجع السطر «{0}»: رقم القطعة من القائمة ثم × ثم الكمية.':
    'Check line “{0}”: enter the item’s number from the list, then ×, then the quantity.',
  'سعر المجموعة (ج.م)': 'Price of the set (EGP)',
  'صورة المجموعة': 'Photo of the set',
  'دليل مقاسات جديد': 'New size chart',
  'دليل مقاسات': 'Size chart',
  'الطول سم': 'Length (cm)',
  'الاسم (مقاسات الأحذية الرجالي)': 'Name (such as men’s shoe sizes)',
  'الأعمدة مفصولة بفاصلة (المقاس, طول القدم سم)':
    'Columns (separated by commas, such as Size, Foot length cm)',
  'صف لكل سطر بالقيم مفصولة بفاصلة': 'Rows (one per line, values separated by commas)',
  'ملاحظة الملاءمة (يميل للصغر…)': 'How it fits (runs small…)',

  // Trade-ins, questions and samples
  'جدول أسعار الاستبدال: سعر أساسي للموديل بحالة ممتازة، وخصومات نسبية حسب إجابات الاستبيان (قيم افتراضية قابلة للتعديل).':
    'Trade-in prices: set a base price for a model in excellent condition, and a percentage deduction for each answer (you can change the defaults).',
  '(متوقف)': '(paused)',
  'استلمت الجهاز': 'Mark as received',
  'إتمام الاستبدال': 'Complete trade-in',
  'سعر استبدال': 'Trade-in price',
  'اكتب نسبتين من 0 إلى 100 بينهما فاصلة.':
    'Enter two percentages from 0 to 100 with a comma between them.',
  'السعر الأساسي (ج.م)': 'Base price (EGP)',
  'خصم الشاشة: خدوش/مكسورة % (مثل 10,35)':
    'Screen deductions in %: scratched, cracked (such as 10,35)',
  'خصم الأعطال: جزئي/لا يعمل % (مثل 30,70)':
    'Fault deductions in %: partly working, not working (such as 30,70)',
  'سبب الاعتذار': 'Reason for declining',
  السبب: 'Reason',
  'لا توجد أسئلة على منتجاتك.': 'No questions about your products yet.',
  'تمت الإجابة': 'Answered',
  'بانتظار إجابتك': 'Waiting for your answer',
  الإجابة: 'Answer',
  'لا توجد طلبات عينات.': 'No sample requests.',
};
