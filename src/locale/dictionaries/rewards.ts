import type { Phrases } from './phrases';

/** Points, referrals, group prices, samples, trade-ins, and shoppers' rooms and devices. */
export const REWARD_PHRASES: Phrases = {
  'بانتظار البائع': 'Waiting for the seller',
  أُرسلت: 'Sent',
  وصلت: 'Arrived',
  'اعتذر البائع': 'Declined by the seller',
  'عرض صالح 72 ساعة': 'Offer valid for 72 hours',
  'مقبول — بانتظار الفحص': 'Accepted — waiting for inspection',
  'استلمه المتجر': 'Received by the store',
  'بانتظار أول طلب مكتمل': 'Waiting for the first completed order',
  'تمت المكافأة': 'Rewarded',
  'بلغ الحد': 'Limit reached',
  اكتمل: 'Completed',

  // Points
  'الحضور اليومي': 'Daily check-in',
  'عجلة الحظ': 'Prize wheel',
  'نقاط طلب مكتمل': 'Completed order',
  'مكافأة الانضمام بدعوة': 'Joined by invitation',
  'نقاط طلب مسترد': 'Refunded order',
  'خصم على طلب': 'Spent on an order',
  'مكافأة دعوة صديق': 'Invited a friend',
  'كود الإحالة غير صحيح.': 'This referral code isn’t valid.',
  'سجّلت كود إحالة من قبل.': 'You’ve already used a referral code.',
  'لا يمكنك استخدام كود الإحالة الخاص بك.': 'You can’t use your own referral code.',
  'أكواد الإحالة للحسابات الجديدة فقط.': 'Referral codes are for new accounts only.',
  'الحسابان على الجهاز نفسه': 'Both accounts use the same device',

  // Rooms and devices
  'الطول/العمق': 'Length/depth',
  'عرض الباب': 'Door width',
  'ارتفاع الباب': 'Door height',
  'اكتب اسم المساحة.': 'Enter a name for the space.',
  'اكتب ماركة الجهاز وموديله.': 'Enter the device’s brand and model.',
  'يمكنك حفظ {0} على الأكثر.': 'You can save up to {0}.',
  '{0}: اكتب المقاس بالسنتيمتر، من 1 إلى {1}.':
    '{0}: enter the size in centimetres, from 1 to {1}.',

  // My space
  'غرفي وأجهزتي': 'My rooms and devices',
  'مساحاتي (بالسنتيمتر)': 'My spaces (cm)',
  'نقارن أبعاد الأثاث والأجهزة بباب الغرفة (مع إمكانية الإمالة) وبالمساحة المتاحة على صفحة كل منتج.':
    'On each product page, we check whether furniture and appliances fit through your door (tilted if necessary) and in your space.',
  'اسم المساحة (مثل: غرفة المعيشة أو مكان الثلاجة)': 'Name (such as living room or fridge space)',
  'حفظ المساحة': 'Save this space',
  'حذف {0}': 'Delete {0}',
  '{0} · باب {1}': '{0} · door {1}',
  أجهزتي: 'My devices',
  'احفظ موديل هاتفك أو جهازك لتعرض الملحقات المتوافقة معه فقط.':
    'Save your phone or device model to see only compatible accessories.',
  'حذف الجهاز': 'Delete device',
  'ملحقات تناسبه': 'See accessories',
  'حفظ الجهاز': 'Save device',
  'لا توجد ملحقات مدرجة لهذا الجهاز بعد.': 'No accessories are listed for this device yet.',
  'الماركة (مثل Samsung)': 'Brand (such as Samsung)',
  'الموديل (مثل Galaxy S24)': 'Model (such as Galaxy S24)',
  'اسم مختصر (اختياري)': 'Short name (optional)',

  // Rewards
  'نقاطي ومكافآتي': 'My points and rewards',
  'رصيدك {0}': 'You have {0}',
  'تساوي {0} خصمًا عند الدفع (حتى {1}% من قيمة السلع). تكسب نقطة لكل {2} ج.م في الطلبات المكتملة. لا تُصرف نقدًا.':
    'Worth {0} off at checkout (up to {1}% of the item total). You earn a point for every {2} EGP you spend on completed orders. Points can’t be cashed out.',
  'استخدام النقاط عند الدفع يُتاح مع تفعيل الشراء داخل تافريو.':
    'You’ll be able to spend points once you can buy on Tavrio.',
  'سجل النقاط': 'Points history',
  'النقاط مكافأة ولاء بلا قيمة نقدية، ويجوز سحب نقاط الطلبات المستردة.':
    'Points are a loyalty reward with no cash value. Points from refunded orders may be taken back.',
  'سلسلتك {0} · {1} يوميًا، و{2} إضافية كل 7 أيام متتالية (بعد {3}).':
    'Your streak: {0} · {1} a day, plus {2} for every 7 days in a row (next in {3}).',
  'سجّلت حضور اليوم': 'Checked in today',
  'سجّل حضورك اليوم': 'Check in today',
  '+{0} · سلسلة {1}': '+{0} · streak: {1}',
  'عجلة الحظ — محاولة يوميًا': 'Prize wheel — one spin a day',
  'الاحتمالات: {0}': 'Chances: {0}',
  'جائزة اليوم: {0}': 'Today’s prize: {0}',
  'أدر العجلة': 'Spin the wheel',
  'ربحت {0}!': 'You won {0}!',
  'حظ أوفر غدًا.': 'Better luck tomorrow.',
  'حظ أوفر': 'no prize',

  // Invitations
  'ادعُ أصدقاءك': 'Invite your friends',
  'انضم إلى تافريو بكودي {0} واحصل على نقاط بعد أول طلب.':
    'Join Tavrio with my code {0} and get points after your first order.',
  'تحصل على {0} نقطة ويحصل صديقك على {1} بعد توثيق هاتفه وإتمام أول طلب. الحد {2} مكافآت يوميًا و{3} إجمالًا؛ لا تُحتسب الإحالة من الجهاز أو الشبكة نفسها.':
    'You get {0} points and your friend gets {1} once their phone is verified and their first order is complete. Up to {2} rewards a day and {3} in total. Referrals from the same device or network don’t count.',
  'معلقة {0} · مكتملة {1} · مرفوضة {2}': 'Pending {0} · Completed {1} · Rejected {2}',
  'مشاركة الكود': 'Share code',
  'إحالتك: {0}': 'Your referral: {0}',
  'لديك كود صديق؟ (للحسابات الجديدة)': 'Friend’s code (new accounts only)',
  'تطبيق الكود': 'Apply code',
  'سُجّلت الإحالة؛ تُضاف النقاط بعد أول طلب مكتمل.':
    'Referral saved. You’ll get the points after your first completed order.',

  // Group prices
  'مجموعات السعر الخاص': 'Group prices',
  'ابدأ مجموعة من صفحة منتج عليه «سعر المجموعة» وشارك الرابط.':
    'Open a product with a group price, start a group, then share the link.',
  'اكتملت مجموعتك، وسعرها مفتوح لك': 'Your group is complete. You can now buy at the group price',
  'مشاركة كود المجموعة': 'Share group code',
  'كود مجموعة من صديق': 'Group code from a friend',
  'انضم للمجموعة': 'Join group',
  'فُتح سعر المجموعة.': 'Group price unlocked.',
  'انضممت وفُتح سعر المجموعة للجميع.':
    'You’ve joined, and the group price is unlocked for everyone.',
  'انضممت؛ {0} من {1}.': 'You’ve joined: {0} of {1}.',
  'استُخدم السعر': 'Group price used',
  'السعر مفتوح حتى {0}': 'Price available until {0}',
  مجموعتك: 'Your group',
  انضممت: 'Joined',
  '{0} من {1} حتى {2}': '{0} of {1} until {2}',
  'انضم لمجموعتي على تافريو: tavrio://rewards?join={0}':
    'Join my group on Tavrio: tavrio://rewards?join={0}',
  'كود المجموعة: {0}': 'Group code: {0}',

  // Samples
  'طلبات العينات': 'Sample requests',
  '{0} عند الاستلام': '{0} on delivery',
  'أُلغي الطلب.': 'Request cancelled.',
  'شكرًا لتأكيدك.': 'Thanks for confirming.',

  // Trade-ins
  'طلبات الاستبدال': 'Trade-in requests',
  'استبدل جهازًا': 'Trade in a device',
  'استبدل جهازك': 'Trade in your device',
  'اختر الموديل': 'Choose a model',
  'حتى {0}': 'up to {0}',
  'لا توجد جداول استبدال منشورة بعد.': 'No store has published trade-in prices yet.',
  'أو اكتب الماركة': 'Or enter the brand',
  والموديل: 'Model',
  'احسب العرض': 'Get offers',
  'عرض فوري حسب حالة الجهاز': 'An instant offer based on your device’s condition',
  'أجب عن الأسئلة لتحصل على عروض من المتاجر التي وضعت جدول أسعار لموديلك. العرض صالح 72 ساعة ويخضع لفحص المتجر عند الاستلام.':
    'Answer the questions to get offers from stores that buy your model. Offers are valid for 72 hours, subject to the store’s inspection.',
  'لا يوجد متجر يستبدل هذا الجهاز الآن.': 'No store accepts this device right now.',
  'خصم الحالة {0}%': '{0}% deducted for condition',
  'صالح {0}': 'valid for {0}',
  'أقبل هذا العرض': 'Accept this offer',
  'السعر النهائي بعد الفحص قد يختلف إذا اختلفت الحالة الفعلية عن الإجابات.':
    'The final price may change if your device’s condition doesn’t match your answers.',
  'أُرسل طلب الاستبدال للمتجر؛ سيتواصل معك لترتيب الفحص.':
    'Request sent. The store will contact you to arrange the inspection.',
  'حالة الشاشة': 'Screen',
  سليمة: 'Intact',
  'بها خدوش': 'Scratched',
  مكسورة: 'Cracked',
  'حالة التشغيل': 'Working condition',
  'يعمل بالكامل': 'Fully working',
  'أعطال جزئية': 'Some faults',
  'لا يعمل': 'Not working',
  'انتهت صلاحية هذا العرض. اطلب عرضًا جديدًا.': 'This offer has expired. Request a new one.',
  'قُبل عرض الاستبدال الذي قدمته': 'Your trade-in offer was accepted',
  'تغيّرت حالة الطلب، ولم تعد هذه الخطوة ممكنة.':
    'The request has been updated, so this step is no longer available.',
  'اكتب السعر الأساسي للجهاز.': 'Enter the device’s base price.',
  'استلم المتجر جهازك لفحصه': 'The store has your device and will inspect it',
  'اكتمل استبدال جهازك': 'Your trade-in is complete',
  'اعتذر المتجر عن استبدال جهازك': 'The store declined your trade-in',
  'أجب عن كل الأسئلة.': 'Answer every question.',
  'اكتب نسب الخصم من 0 إلى 100.': 'Enter deductions from 0% to 100%.',
};
