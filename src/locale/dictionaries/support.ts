import type { Phrases } from './phrases';

export const SUPPORT_PHRASES: Phrases = {
  'عاين السلعة بنفسك قبل الدفع، ولا تحوّل عربونًا أو مقدمًا لشخص لم تقابله.':
    "Inspect the item yourself before paying, and never transfer a deposit to somebody you haven't met.",
  'قابل البائع نهارًا في مكان عام مزدحم، مثل محطة مترو أو مول أو أمام فرع بنك، واصطحب معك شخصًا إن أمكن.':
    'Meet the seller by day in a busy public place, such as a metro station, a mall or outside a bank branch, and bring somebody along if you can.',
  'لا تشارك رمز تحقق وصلك في رسالة SMS أو واتساب مع أي شخص. تافريو لا يطلبه منك أبدًا.':
    'Never share a verification code you received by SMS or WhatsApp. Tavrio never asks you for it.',
  'تجاهل الروابط الخارجية التي تطلب بيانات بطاقتك أو كلمة المرور.':
    'Ignore outside links that ask for your card details or password.',
  'احذر السعر الأقل كثيرًا من السوق والضغط للدفع بسرعة؛ فهما من أشهر علامات الاحتيال.':
    'Beware of a price far below the market and of pressure to pay quickly: both are common signs of fraud.',
  'تفاوض داخل محادثات تافريو: تحفظ الاتفاق وتعرض تنبيهات الأمان تلقائيًا.':
    "Negotiate in Tavrio's chat: it keeps the agreement and shows safety warnings by itself.",
  'اختر مكانًا عامًا فيه كاميرات وحركة ناس، وتجنّب الأماكن المعزولة أو المنازل.':
    'Choose a public place with cameras and people about; avoid isolated places and homes.',
  'حدد الموعد نهارًا وأخبر شخصًا تعرفه بالمكان والوقت.':
    'Meet by day, and tell somebody you know where and when.',
  'افحص السلعة جيدًا قبل الدفع، ولا تحمل مبلغًا نقديًا كبيرًا بلا داعٍ.':
    "Inspect the item well before paying, and don't carry a lot of cash without need.",
  'السيارات والمركبات': 'Cars and vehicles',
  'افحص السيارة في مركز معتمد أو عند ميكانيكي تثق به قبل الاتفاق.':
    'Have the car inspected at a certified centre or by a mechanic you trust before agreeing.',
  'طابق رقم الشاسيه والموتور مع الرخصة، واطلب شهادة بيانات من المرور.':
    'Match the chassis and engine numbers with the licence, and ask the traffic department for a data certificate.',
  'تأكد من خلو السيارة من المخالفات وأقساط البنوك قبل نقل الملكية.':
    'Make sure the car has no fines or bank instalments before the transfer of ownership.',
  'انقل الملكية في الشهر العقاري أو وحدة المرور، ولا تكتفِ بتوكيل غير موثق.':
    'Transfer ownership at the notary office or the traffic unit, not by an unnotarised power of attorney.',
  'لا تدفع أي مبلغ قبل معاينة الوحدة والتأكد من هوية المالك.':
    'Pay nothing before viewing the unit and confirming who owns it.',
  'اطلب سند الملكية أو عقد التخصيص وراجعه مع محامٍ قبل التوقيع.':
    'Ask for the title deed or allocation contract, and review it with a lawyer before signing.',
  'في الإيجار وثّق العقد، وصوّر حالة الشقة، وخذ إيصالًا بكل دفعة.':
    "When renting, register the contract, photograph the flat's condition and get a receipt for every payment.",
  'احذر ممن يطلب عربون حجز قبل المعاينة أو يرفض المقابلة في الوحدة نفسها.':
    'Beware of anyone who asks for a booking deposit before a viewing or refuses to meet at the unit itself.',
  'الموبايلات والتابلت': 'Mobiles and tablets',
  'شغّل الجهاز أمامك وافحصه، وجرّب الكاميرا والشحن والشبكة.':
    'Switch the device on in front of you, and try the camera, charging and network.',
  'تأكد أن الجهاز غير مرتبط بحساب iCloud أو Google للمالك السابق.':
    "Make sure the device isn't tied to the previous owner's iCloud or Google account.",
  'اطلب العلبة والفاتورة، وطابق رقم IMEI (اطلب ⁦*#06#⁩) مع العلبة.':
    'Ask for the box and invoice, and match the IMEI (dial ⁦*#06#⁩) with the box.',
  'لا تشترِ جهازًا بسعر أقل كثيرًا من السوق دون فاتورة.':
    "Don't buy a device far below the market price without an invoice.",
  'الأجهزة والإلكترونيات': 'Devices and electronics',
  'شغّل الجهاز وجرّبه قبل الدفع، واسأل عن المتبقي من الضمان.':
    'Switch the device on and try it before paying, and ask how much warranty is left.',
  'اطلب الفاتورة أو ما يثبت المصدر، خاصة للأجهزة الغالية.':
    'Ask for the invoice or proof of origin, above all for expensive devices.',
  'للأجهزة المنزلية الكبيرة اتفق على النقل والتركيب كتابةً في المحادثة.':
    'For large home appliances, agree on transport and installation in writing in the chat.',
  'الأثاث والديكور': 'Furniture and decor',
  'عاين الخامات والمقاسات بنفسك، وقِس المكان الذي ستضع فيه القطعة.':
    'Check materials and measurements yourself, and measure the place it will stand in.',
  'اتفق مسبقًا على من يتحمل النقل والفك والتركيب.':
    'Agree beforehand who pays for transport, dismantling and assembly.',
  'المستلزمات الشخصية': 'Personal items',
  'للماركات والساعات والمجوهرات الغالية اطلب ما يثبت الأصالة أو افحصها عند متخصص.':
    'For expensive brands, watches and jewellery, ask for proof of authenticity or have a specialist check.',
  'راجع المقاس والحالة قبل الدفع.': 'Check size and condition before paying.',
  'الحيوانات والطيور': 'Animals and birds',
  'اطلب شهادة التطعيم وكشفًا بيطريًا، وشاهد الحيوان بنفسك.':
    "Ask for the vaccination certificate and a vet's check, and see the animal yourself.",
  'لا تحوّل مالًا لشحن حيوان لم تره؛ فهذه من أشهر حيل الاحتيال.':
    "Never pay to have an animal shipped that you haven't seen: it is one of the best-known frauds.",
  'اتفق كتابةً على السعر ونطاق العمل والمدة قبل البدء.':
    'Agree in writing on price, scope and duration before work starts.',
  'ادفع على مراحل مقابل تسليم كل مرحلة، وتجنب دفع المبلغ كله مقدمًا.':
    'Pay in stages as each is delivered, and avoid paying everything in advance.',
  'صاحب العمل الحقيقي لا يطلب رسومًا للتعيين أو التدريب أو فتح ملف.':
    'A real employer asks no fee for hiring, training or opening a file.',
  'لا ترسل صورة بطاقتك أو بياناتك البنكية قبل التحقق من الشركة ومقابلتها.':
    "Don't send a photo of your ID or your bank details before checking the company and meeting it.",
  'قابل الشركة في مقرها أو في مكان عام، وراجع السجل التجاري إن أمكن.':
    "Meet at the company's premises or in a public place, and check the commercial register if you can.",
  الأطفال: 'Children',
  'افحص عربات الأطفال ومقاعدهم جيدًا، بأحزمتها وأقفالها.':
    'Check strollers and child seats well, with their belts and locks.',
  'تجنب المستلزمات الطبية والغذائية مجهولة المصدر.':
    'Avoid medical and food supplies of unclear origin.',
  'التجارة والمعدات': 'Trade and equipment',
  'شغّل المعدة وجرّبها في موقعها قبل الدفع.': 'Run the equipment on its site before paying.',
  'اطلب فاتورة أو عقد بيع موقّعًا للمعدات والمحلات المتنازل عنها.':
    'Ask for an invoice or a signed sale contract for equipment and for shops being handed over.',
  'التذاكر والرحلات': 'Tickets and trips',
  'اشترِ التذاكر من المنظم، أو تأكد من إمكانية نقلها إلى اسمك.':
    'Buy tickets from the organiser, or make sure they can be transferred to your name.',
  'احذر التذاكر المصورة؛ فقد تُباع الصورة نفسها لأكثر من شخص.':
    'Beware of photographed tickets: the same picture may be sold to several people.',
  'استخدم «الإبلاغ عن الإعلان» أو «الإبلاغ عن المستخدم» من صفحة الإعلان أو المحادثة.':
    "Use “Report listing” or “Report user” on the listing's page or in the chat.",
  'اضغط مطولًا على أي رسالة مريبة في المحادثة للإبلاغ عنها، وسيراجعها فريق تافريو.':
    "Press and hold any suspicious message in a chat to report it; Tavrio's team will review it.",
  'يمكنك حظر أي حساب، فلا يستطيع مراسلتك ولا تظهر لك إعلاناته.':
    'You can block any account: it can no longer message you, and you no longer see its listings.',
  'تأكيد البلاغ': 'Send report',
  'اختر السبب الذي يصف المشكلة.': 'Choose what describes the problem.',
  'تفاصيل إضافية (اختياري)': 'More details (optional)',
  'وصلت إلى الحد المسموح من البلاغات الآن. حاول لاحقًا.':
    "You've sent as many reports as you can for now. Try again later.",
  'تم استلام بلاغك': 'We received your report',
  'سيظهر البلاغ في قائمة المراجعة.': 'It is now in the review queue.',
  العودة: 'Go back',
  'معلومات مضللة': 'Misleading information',
  'احتيال أو طلب تحويل مسبق': 'Fraud or a request for advance payment',
  'سلعة ممنوعة': 'Prohibited item',
  'إعلان مكرر': 'Duplicate listing',
  'محتوى غير مناسب': 'Inappropriate content',
  'سبب آخر': 'Another reason',
  'انتحال شخصية أو نشاط': 'Impersonating a person or business',
  'إساءة أو تحرش': 'Harassment or abuse',
  'رسائل مزعجة': 'Unwanted messages',
  'رسائل مزعجة أو إعلانية': 'Spam or advertising',
  'الإبلاغ عن رسالة': 'Report message',
  'الإبلاغ عن إعلان': 'Report listing',
  'الإبلاغ عن مستخدم': 'Report user',
  'تعامل بأمان على تافريو': 'Deal safely on Tavrio',
  'تافريو سوق يجمع البائع والمشتري مباشرة. هذه القواعد تحميك من أشهر طرق الاحتيال.':
    'Tavrio brings buyers and sellers together directly. These rules protect you from the most common scams.',
  'قواعد ذهبية': 'Golden rules',
  'عند المقابلة والمعاينة': 'Meeting and inspecting',
  'يمكنك اقتراح مكان لقاء عام وموعد من داخل المحادثة مباشرة.':
    'You can suggest a public place and a time right in the chat.',
  'نصائح حسب القسم': 'Tips by category',
  'الإبلاغ والحظر': 'Reporting and blocking',
  'أرسلت بلاغات كثيرة. حاول بعد قليل.': "You've sent many reports. Try again in a while.",
  'اختر سبب البلاغ.': 'Choose a reason for the report.',
  'المستخدم غير موجود.': 'This user does not exist.',
  'لا يمكنك الإبلاغ عن نفسك.': "You can't report yourself.",
  'الرسالة غير موجودة.': 'This message does not exist.',
  '[إعلان مميز #{0}]': '[Featured ad #{0}]',
};
