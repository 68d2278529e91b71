import type { Phrases } from './phrases';

/** Talk between buyers and a store's staff, complaints, checks, invitations. */
export const TEAM_PHRASES: Phrases = {
  'التواصل والمراجعة والولاء': 'Contact, reviews and loyalty',
  'صندوق الفريق': 'Team inbox',
  'المراجعة والاستئناف': 'Reviews and appeals',
  'طلبات التحقق': 'Checks',
  'الإحالات والعروض': 'Referrals and offers',

  'محادثات عروض الكتالوج. محادثات الإعلانات السابقة باقية في الرسائل. لا يُكشف رقم هاتفك هنا.':
    'Conversations about catalogue offers. Those about listings stay in your messages. Your phone number isn’t shown here.',
  'لا محادثات بعد': 'No conversations yet',
  'اختر منتجًا للتواصل مع بائعه': 'Choose a product to contact its seller',
  'هذه المحادثة لم تعد متاحة لك': 'This conversation is no longer open to you',
  'المسؤول: {0}': 'In charge: {0}',
  'عضو الفريق': 'a team member',
  'توزيع المحادثة': 'Assign the conversation',
  'تفاصيل الصفقة المثبتة': 'Pinned deal',
  'صالحة حتى {0} · {1}': 'Valid until {0} · {1}',
  'وافق المشتري': 'the buyer agreed',
  'بانتظار المشتري': 'waiting for the buyer',
  'هذه تفاصيل اتفاق؛ إتمام الطلب والدفع التجريبي من السلة.':
    'These are the terms you agree on; the order and the trial payment are completed in the cart.',
  'أوافق على التفاصيل': 'I agree to the terms',
  'تثبيت تفاصيل الصفقة': 'Pin the terms of a deal',
  'مكان اللقاء المقترح': 'Proposed meeting place',
  'عدد الموافقين: {0}': 'Confirmed by: {0}',
  'تأكيد اللقاء': 'Confirm the meeting',
  'الرسائل السابقة ({0})': 'Earlier messages ({0})',
  'الرابط خارج تافريو. لا تشارك رمز دخولك أو تدفع خارج مسار الصفقة.':
    'This link leads out of Tavrio. Don’t share your sign-in code or pay outside the deal.',
  'رسالة للفريق / المشتري': 'Message to the team / the buyer',
  'رد جاهز: {0}': 'Saved reply: {0}',

  'موظف نشط': 'Active staff member',
  'سعر الوحدة': 'Unit price',
  'التسليم والشروط': 'Delivery and terms',
  'ينتهي YYYY-MM-DDTHH:mm': 'Ends YYYY-MM-DDTHH:mm',
  'مكان اللقاء': 'Meeting place',
  'اسم مكان عام واضح': 'Name of a well-known public place',
  'العنوان ونقطة اللقاء': 'Address and meeting point',
  'الموعد YYYY-MM-DDTHH:mm': 'Time YYYY-MM-DDTHH:mm',

  'لوحة مراجعة الإعلانات والدعم': 'Listing review and support panel',
  'طلبك يحتاج مسؤولًا مخوّلًا للمراجعة. لا يحول القرار أموالًا تلقائيًا.':
    'Your request is reviewed by an authorised person. A decision doesn’t move any money by itself.',
  'طلب مراجعة صفقة': 'Ask for a deal to be reviewed',
  'طلب مراجعة': 'Review requested',
  'صدر قرار': 'Decided',
  استئناف: 'Appeal',
  'تحديث المراجعة': 'Update the review',
  'تقديم استئناف': 'Appeal',
  'قواعد مراجعة معلنة': 'Published review rules',
  'العلامة لا تعني الاحتيال ولا تحظر صاحب العرض تلقائيًا.':
    'A flag doesn’t mean fraud and doesn’t block the seller by itself.',
  'السعر أقل من نصف السعر المعتاد لهذا الموديل.':
    'The price is less than half of what this model usually costs.',
  'قطعة مستعملة دون ذكر عيوبها.': 'A used item without a word about its defects.',
  'جديد بلا ضمان مكتوب.': 'New, without a written warranty.',
  'مراجعة طلب': 'Review of an order',
  طلبك: 'Your order',
  'تفاصيل المشكلة والأدلة النصية': 'The problem, with what proves it in writing',
  'قرار المراجعة': 'Decision',
  'القرار وسببه': 'The decision and its reason',
  الاستئناف: 'Appeal',
  'سبب الاستئناف والمعلومات الإضافية': 'Reason for the appeal, and what is new',

  'الطلبات التالية معاينة. اختيار شركة أو إنهاء المحاكاة لا يمنح شارة رسمية أو اعتماد أصالة.':
    'These requests are a preview. Choosing a company or finishing the simulation grants no official badge or proof of authenticity.',
  'طلب تحقق تجريبي': 'Ask for a trial check',
  'طلب معاينة مسجل': 'Preview request recorded',
  'اكتمل سيناريو المعاينة — لم يحدث تحقق فعلي':
    'The preview is complete — nothing was actually checked',
  'طلب التحقق': 'Check',
  'نوع الطلب': 'Kind of request',
  'توثيق نشاط': 'Business verification',
  'تفويض علامة رسمية': 'Official brand authorisation',
  'فحص أصالة سلعة مرتفعة القيمة': 'Authenticity of a valuable item',
  'اسم النشاط أو مرجع السلعة — دون وثائق هوية حقيقية':
    'Business name or item reference — no real identity papers',

  'نقاط معاينة فقط، بلا قيمة نقدية. تُمنح الإحالة مرة واحدة بعد أول شراء مكتمل غير مرتجع، من بائع غير صاحب الإحالة.':
    'Preview points only, without cash value. A referral counts once, after the first completed purchase that isn’t returned, from a seller other than the one who referred.',
  'إنشاء كود دعوة': 'Create an invitation code',
  'استخدام كود دعوة': 'Use an invitation code',
  'كود الدعوة': 'Invitation code',
  الكود: 'Code',
  'رصيد النقاط التجريبي: {0}': 'Trial points: {0}',
  'دعوتك إلى تافريو: {0} — مكافآت معاينة بعد شراء مؤهل.':
    'Your invitation to Tavrio: {0} — preview rewards after a qualifying purchase.',
  'عروض خاصة لمتابعي منتجاتي': 'Special prices for those who follow my products',
  'عرض لمن أضاف المنتج إلى قائمته': 'Offer to those who keep a product in a list',
  'لا تظهر لك هوية أصحاب القوائم. يطبق السعر الخاص في مراجعة سلتهم.':
    'You don’t see who they are. The special price applies when they review their cart.',
  'عرضك الخاص {0}': 'Your special price: {0}',
  'أضف إلى السلة': 'Add to cart',
  'عرض خاص للمهتمين': 'Special price for those interested',
  'عرض من مخزوني': 'One of my offers',
  'سعر الوحدة الخاص': 'Special unit price',

  'رسالة من {0}': 'Message from {0}',
  'محادثة متجر أُسندت إليك': 'A store conversation was assigned to you',
  'طُلبت بهذا السعر؛ الطلب التالي يحتاج اتفاقًا جديدًا.':
    'Ordered at this price; the next order needs a new deal.',
  'تفاصيل صفقة بانتظار موافقتك': 'The terms of a deal await your agreement',
  'تحديث في طلب المراجعة': 'News of your review request',
  'سعر خاص لك على منتج في قائمتك': 'A special price for you on a product in your list',

  'هذا مخزون نشاطك.': 'This is your own business’s stock.',
  'ليست لديك صلاحية لهذه المحادثة.': 'You have no access to this conversation.',
  'أرسلت رسائل كثيرة؛ انتظر دقيقة.': 'You have sent many messages; wait a minute.',
  'توزيع المحادثات للمالك أو المدير.': 'Only the owner or a manager assigns conversations.',
  'اختر موظف مبيعات نشطًا.': 'Choose an active sales member.',
  'البائع يحدد تفاصيل الصفقة.': 'The seller sets the terms of the deal.',
  'موعد اللقاء غير متاح.': 'The meeting is no longer open.',
  'اختر موعدًا مستقبليًا.': 'Choose a time in the future.',
  'تفاصيل الصفقة منتهية.': 'The terms have run out.',
  'اختر طلبًا تملكه.': 'Choose an order of yours.',
  'توجد مراجعة مفتوحة لهذا الطلب.': 'This order is under review already.',
  'وصلت لحد المراجعات خلال الساعة.': 'You have reached the limit of reviews for this hour.',
  'المراجعة للمسؤول المخوّل فقط.': 'Only authorised reviewers decide.',
  'القضية غير موجودة.': 'The case doesn’t exist.',
  'الاستئناف متاح بعد قرار لقضيتك.': 'You can appeal once your case has been decided.',
  'نوع التحقق غير صالح.': 'This kind of check isn’t valid.',
  'الكود غير موجود.': 'The code doesn’t exist.',
  'لديك {0} أكواد بالفعل. شارك واحدًا منها.': 'You have {0} codes already. Share one of them.',
  'الكود للحساب الذي لم يكمل طلبًا ولم يستخدم إحالة من قبل.':
    'The code is for accounts that haven’t completed an order or used a referral yet.',
  'اختر عرضًا تملكه.': 'Choose an offer of yours.',
  'اكتب سعرًا خاصًا أقل من سعر العرض.': 'Enter a special price below the offer’s price.',
  'راجع الحقول وطول النص.': 'Check the fields and the length of the text.',
  'قيمة رقمية غير صالحة.': 'This number isn’t valid.',
};
