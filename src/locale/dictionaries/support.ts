/*
 * Pairs Arabic text with English for help and trust content: safety advice by category, reporting,
 * articles, common questions, privacy and terms summaries, suggestions, support tickets and
 * private documents. Whole paragraphs serve as property names just as short button labels do, so
 * long content and small labels are found in the same way. Everything sits in one flat object,
 * which means a given Arabic string can have only one English wording here, wherever it appears.
 * Some entries carry a numbered placeholder such as {0}, while others have their limits written
 * directly into the sentence. Nothing is computed; the constant is complete once the module loads.
 */
import type { Phrases } from './phrases';

/**
 * Keep {0} on both sides of an entry: with 5 in its place, the suggestion title message reads
 * “Enter a title of at least 5 characters.” Limits such as 20 MB per attachment, 10 MB per PDF and
 * 2 to 120 characters are literal, so changing one means editing key and value. The IMEI tip wraps
 * *#06# in invisible direction marks that keep the code in order inside right-to-left text; they
 * are part of the key, so retyping it without them makes a different key. English texts quote
 * “Report listing”, “Report user” and “My suggestions”, which are labels defined further down;
 * rename them together.
 */
export const SUPPORT_PHRASES: Phrases = {
  'عاين السلعة بنفسك قبل الدفع، ولا تحوّل عربونًا أو مقدمًا لشخص لم تقابله.':
    'Inspect the item yourself before paying, and never transfer a deposit to someone you haven’t met.',
  'قابل البائع نهارًا في مكان عام مزدحم، مثل محطة مترو أو مول أو أمام فرع بنك، واصطحب معك شخصًا إن أمكن.':
    'Meet the seller during the day in a busy public place, such as a metro station, a mall or outside a bank, and bring someone along if you can.',
  'لا تشارك مع أي شخص رمز تحقق وصلك عبر SMS أو واتساب. تافريو لا يطلبه منك أبدًا.':
    'Never share a verification code you received by SMS or WhatsApp. Tavrio will never ask you for it.',
  'تجاهل الروابط الخارجية التي تطلب بيانات بطاقتك أو كلمة المرور.':
    'Ignore external links that ask for your card details or password.',
  'احذر السعر الأقل كثيرًا من السوق والضغط للدفع بسرعة؛ فهما من أشهر علامات الاحتيال.':
    'Beware of prices far below the market and of pressure to pay quickly: both are common signs of fraud.',
  'تفاوض داخل محادثات تافريو: تحفظ الاتفاق وتعرض تنبيهات الأمان تلقائيًا.':
    'Negotiate in Tavrio’s chat: it keeps a record of your agreement and shows safety warnings automatically.',
  'اختر مكانًا عامًا فيه كاميرات وحركة ناس، وتجنّب الأماكن المعزولة أو المنازل.':
    'Choose a public place with cameras and people around. Avoid isolated places and homes.',
  'حدد الموعد نهارًا وأخبر شخصًا تعرفه بالمكان والوقت.':
    'Meet during the day, and tell someone you know where and when.',
  'افحص السلعة جيدًا قبل الدفع، ولا تحمل مبلغًا نقديًا كبيرًا بلا داعٍ.':
    'Inspect the item carefully before paying, and don’t carry more cash than you need.',
  'السيارات والمركبات': 'Cars and vehicles',
  'افحص السيارة في مركز معتمد أو عند ميكانيكي تثق به قبل الاتفاق.':
    'Have the car inspected at a certified centre or by a mechanic you trust before you agree to anything.',
  'طابق رقم الشاسيه والموتور مع الرخصة، واطلب شهادة بيانات من المرور.':
    'Check that the chassis and engine numbers match the vehicle licence, and ask the traffic department for a vehicle data certificate.',
  'تأكد من خلو السيارة من المخالفات وأقساط البنوك قبل نقل الملكية.':
    'Make sure the car has no unpaid fines or bank instalments before you transfer ownership.',
  'انقل الملكية في الشهر العقاري أو وحدة المرور، ولا تكتفِ بتوكيل غير موثق.':
    'Transfer ownership at the notary office or traffic department. An unnotarised power of attorney isn’t enough.',
  'لا تدفع أي مبلغ قبل معاينة الوحدة والتأكد من هوية المالك.':
    'Don’t pay anything before viewing the property and confirming who owns it.',
  'اطلب سند الملكية أو عقد التخصيص وراجعه مع محامٍ قبل التوقيع.':
    'Ask for the title deed or allocation contract, and review it with a lawyer before signing.',
  'في الإيجار وثّق العقد، وصوّر حالة الشقة، وخذ إيصالًا بكل دفعة.':
    'When renting, register the contract, photograph the apartment’s condition and get a receipt for every payment.',
  'احذر ممن يطلب عربون حجز قبل المعاينة أو يرفض المقابلة في الوحدة نفسها.':
    'Beware of anyone who asks for a booking deposit before a viewing or refuses to meet at the property.',
  'الموبايلات والتابلت': 'Phones and tablets',
  'شغّل الجهاز أمامك وافحصه، وجرّب الكاميرا والشحن والشبكة.':
    'Turn the device on and check it in front of the seller. Test the camera, charging and network.',
  'تأكد أن الجهاز غير مرتبط بحساب iCloud أو Google للمالك السابق.':
    'Make sure the device isn’t linked to the previous owner’s iCloud or Google account.',
  'اطلب العلبة والفاتورة، وطابق رقم IMEI (اطلب ⁦*#06#⁩) مع العلبة.':
    'Ask for the box and invoice, and check that the IMEI (dial ⁦*#06#⁩) matches the box.',
  'لا تشترِ جهازًا بسعر أقل كثيرًا من السوق دون فاتورة.':
    'Don’t buy a device far below the market price without an invoice.',
  'الأجهزة والإلكترونيات': 'Devices and electronics',
  'شغّل الجهاز وجرّبه قبل الدفع، واسأل عن المتبقي من الضمان.':
    'Turn the device on and test it before paying, and ask how much warranty is left.',
  'اطلب الفاتورة أو ما يثبت المصدر، خاصة للأجهزة الغالية.':
    'Ask for the receipt or other proof of purchase, especially for expensive devices.',
  'للأجهزة المنزلية الكبيرة اتفق على النقل والتركيب كتابةً في المحادثة.':
    'For large home appliances, agree on transport and installation in writing in the chat.',
  'الأثاث والديكور': 'Furniture and decor',
  'عاين الخامات والمقاسات بنفسك، وقِس المكان الذي ستضع فيه القطعة.':
    'Check the materials and measurements yourself, and measure the space at home.',
  'اتفق مسبقًا على من يتحمل النقل والفك والتركيب.':
    'Agree beforehand who pays for transport, dismantling and assembly.',
  'المستلزمات الشخصية': 'Fashion and beauty',
  'للماركات والساعات والمجوهرات الغالية اطلب ما يثبت الأصالة أو افحصها عند متخصص.':
    'For expensive brands, watches and jewellery, ask for proof of authenticity or have a specialist check them.',
  'راجع المقاس والحالة قبل الدفع.': 'Check size and condition before paying.',
  'الحيوانات والطيور': 'Livestock and pets',
  'اطلب شهادة التطعيم وكشفًا بيطريًا، وشاهد الحيوان بنفسك.':
    'Ask for the vaccination certificate and a vet’s check, and see the animal yourself.',
  'لا تحوّل مالًا لشحن حيوان لم تره؛ فهذه من أشهر حيل الاحتيال.':
    'Never pay to ship an animal you haven’t seen. It’s one of the most common scams.',
  'اتفق كتابةً على السعر ونطاق العمل والمدة قبل البدء.':
    'Agree in writing on price, scope and duration before work starts.',
  'ادفع على مراحل مقابل تسليم كل مرحلة، وتجنب دفع المبلغ كله مقدمًا.':
    'Pay in stages as work is delivered, and avoid paying everything in advance.',
  'صاحب العمل الحقيقي لا يطلب رسومًا للتعيين أو التدريب أو فتح ملف.':
    'A genuine employer never charges fees for hiring, training or paperwork.',
  'لا ترسل صورة بطاقتك أو بياناتك البنكية قبل التحقق من الشركة ومقابلتها.':
    'Don’t send a photo of your ID or your bank details until you’ve checked the company and met them.',
  'قابل الشركة في مقرها أو في مكان عام، وراجع السجل التجاري إن أمكن.':
    'Meet at the company’s office or in a public place, and check its commercial registration if you can.',
  الأطفال: 'Kids and baby',
  'افحص عربات الأطفال ومقاعدهم جيدًا، بأحزمتها وأقفالها.':
    'Check pushchairs and child seats carefully, including straps and locks.',
  'تجنب المستلزمات الطبية والغذائية مجهولة المصدر.':
    'Avoid medical supplies and food from unknown sources.',
  'التجارة والمعدات': 'Business and industrial',
  'شغّل المعدة وجرّبها في موقعها قبل الدفع.': 'Test the equipment on site before paying.',
  'اطلب فاتورة أو عقد بيع موقّعًا للمعدات والمحلات المتنازل عنها.':
    'Ask for an invoice or a signed sale contract when you buy equipment or take over a shop.',
  'التذاكر والرحلات': 'Trips, tickets and events',
  'اشترِ التذاكر من المنظم، أو تأكد من إمكانية نقلها إلى اسمك.':
    'Buy tickets from the organiser, or make sure they can be transferred to your name.',
  'احذر التذاكر المصورة؛ فقد تُباع الصورة نفسها لأكثر من شخص.':
    'Beware of photos of tickets: the same photo may be sold to several people.',
  'استخدم «الإبلاغ عن الإعلان» أو «الإبلاغ عن المستخدم» من صفحة الإعلان أو المحادثة.':
    'Use “Report listing” or “Report user” on the listing’s page or in the chat.',
  'اضغط مطولًا على أي رسالة مريبة في المحادثة للإبلاغ عنها، وسيراجعها فريق تافريو.':
    'Press and hold any suspicious message in a chat to report it. The Tavrio team will review it.',
  'يمكنك حظر أي حساب، فلا يستطيع مراسلتك ولا تظهر لك إعلاناته.':
    'You can block anyone. They won’t be able to message you, and you won’t see their listings.',
  'تأكيد البلاغ': 'Send report',
  'اختر السبب الذي يصف المشكلة.': 'Choose the reason that best describes the problem.',
  'تفاصيل إضافية (اختياري)': 'More details (optional)',
  'وصلت إلى الحد المسموح من البلاغات الآن. حاول لاحقًا.':
    'You’ve reached the limit for reports. Try again later.',
  'تم استلام بلاغك': 'We’ve received your report',
  'سيظهر البلاغ في قائمة المراجعة.': 'The Tavrio team will review it.',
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
  'تعامل بأمان على تافريو': 'Stay safe on Tavrio',
  'تافريو سوق يجمع البائع والمشتري مباشرة. هذه القواعد تحميك من أشهر طرق الاحتيال.':
    'Tavrio brings buyers and sellers together directly. These rules protect you from the most common scams.',
  'قواعد ذهبية': 'Golden rules',
  'عند المقابلة والمعاينة': 'When you meet',
  'يمكنك اقتراح مكان لقاء عام وموعد من داخل المحادثة مباشرة.':
    'You can suggest a public place and a time right in the chat.',
  'نصائح حسب القسم': 'Tips by category',
  'الإبلاغ والحظر': 'Reporting and blocking',
  'أرسلت بلاغات كثيرة. حاول بعد قليل.': 'You’ve sent a lot of reports. Try again later.',
  'اختر سبب البلاغ.': 'Choose a reason for the report.',
  'المستخدم غير موجود.': 'User not found.',
  'لا يمكنك الإبلاغ عن نفسك.': 'You can’t report yourself.',
  'الرسالة غير موجودة.': 'Message not found.',
  '[إعلان مميز #{0}]': '[Featured listing #{0}]',
  'فريق تافريو': 'The Tavrio team',
  'قبل أن تشتري سيارة مستعملة: عشر دقائق توفر عليك الكثير':
    'Before you buy a used car: ten minutes that can save you a lot',
  'ما تراه بنفسك قبل أن تدفع لأي مركز فحص، بالترتيب.':
    'What to check yourself, in order, before you pay for an inspection.',
  فحص: 'inspection',
  'في وضح النهار': 'In daylight',
  'قارن لون الأبواب والرفارف: الفرق يعني رشًا، فاسأل عن السبب.':
    'Compare the colour of doors and wings: a difference means a respray, so ask why.',
  'انظر إلى الإطارات الأربعة: تآكل جانب واحد يعني مشكلة في الزوايا أو العفشة.':
    'Look at all four tyres: wear on one side points to alignment or suspension problems.',
  'والموتور بارد': 'With the engine cold',
  'اطلب من البائع ألا يدير السيارة قبل وصولك، واستمع إلى أول تشغيل.':
    'Ask the seller not to start the car before you arrive, and listen as the engine starts.',
  'دخان أزرق أو أبيض كثيف يستحق رأي ميكانيكي قبل أي اتفاق.':
    'If you see blue or thick white smoke, ask a mechanic before you agree to anything.',
  'ثم الأوراق': 'Then the paperwork',
  'طابق رقم الشاسيه مع الرخصة، وتأكد من المخالفات والأقساط قبل نقل الملكية.':
    'Check that the chassis number matches the vehicle licence, and that no fines or instalments are due before the transfer.',
  'الرسائل الصوتية وصلت إلى المحادثات': 'You can now send voice messages',
  'اضغط على الميكروفون في أي محادثة، وقل ما تريد.':
    'Tap the microphone in any chat and say what you want.',
  محادثات: 'chats',
  'سجّل رسالتك واستمع إليها قبل إرسالها، أو احذفها وابدأ من جديد.':
    'Record your message and listen to it before sending, or delete it and start again.',
  'يطلب التطبيق إذن الميكروفون عند أول تسجيل فقط.':
    'The app asks for microphone access only the first time you record.',
  'غسالة مستعملة: تحميل أمامي أم علوي؟': 'Used washing machine: front or top loading?',
  'قارنّا ما يهم المشتري: المياه والصوت والصيانة.':
    'We compared what matters to buyers: water use, noise and repairs.',
  'التحميل الأمامي': 'Front loading',
  'يستهلك مياهًا أقل، ويعصر أفضل.': 'Uses less water and spins better.',
  'افحص جوان الباب: العفن أو التشقق يعني تسريبًا قريبًا.':
    'Check the door seal: mould or cracks mean it will soon leak.',
  'التحميل العلوي': 'Top loading',
  'أبسط في الصيانة، ويمكن إضافة قطعة أثناء الغسيل.':
    'Easier to repair, and you can add clothes mid-wash.',
  'جرّب العصر والغسالة فارغة: الاهتزاز الشديد علامة تعب.':
    'Run an empty spin cycle: heavy shaking is a sign of wear.',
  'كيف تفحص هاتفًا مستعملًا في مقابلة واحدة': 'How to check a used phone in one meeting',
  'خمس خطوات بالهاتف في يدك، قبل أن تخرج محفظتك.':
    'Five steps with the phone in your hand, before you take out your wallet.',
  هواتف: 'phones',
  'ضع شريحتك واتصل برقم تعرفه.': 'Insert your SIM and call a number you know.',
  'افتح الكاميرا الأمامية والخلفية، وسجّل مقطعًا قصيرًا بالصوت.':
    'Try both cameras and record a short video with sound.',
  'راجع صحة البطارية من الإعدادات.': 'Check the battery health in the settings.',
  'اطلب من البائع الخروج من حسابه أمامك.':
    'Have the seller sign out of their account in front of you.',
  'طابق رقم IMEI مع العلبة والفاتورة.': 'Check that the IMEI matches the box and invoice.',
  'استئجار شقة: أسئلة تطرحها قبل التوقيع': 'Renting an apartment: questions to ask before you sign',
  'العقد يحميك عندما يقول ما اتفقتما عليه، لا أكثر ولا أقل.':
    'A contract protects you if it says exactly what you agreed.',
  'من المالك؟ اطلب سند الملكية وبطاقته.': 'Who is the owner? Ask for the title deed and their ID.',
  'ما الذي يشمله الإيجار: المياه والغاز والصيانة والحراسة؟':
    'What does the rent include: water, gas, maintenance, security?',
  'متى يعود التأمين، وما الذي يُخصم منه؟': 'When is the deposit refunded, and what can be deducted?',
  'صوّر الشقة والعدادات يوم الاستلام، وأرسل الصور للمالك في المحادثة.':
    'Photograph the apartment and meters on the day you move in, and send the photos to the owner in the chat.',
  'كيف أنشر إعلانًا؟': 'How do I publish a listing?',
  'اضغط «إعلان» في الشريط السفلي، واختر القسم، ثم أضف التفاصيل والصور والسعر ورقم التواصل.':
    'Tap “Sell” in the bottom bar, choose a category, then add details, photos, a price and a contact number.',
  'هل نشر الإعلان مجاني؟': 'Is it free to publish a listing?',
  'نعم. تدفع فقط إذا اخترت تمييز إعلانك، وترى السعر قبل أن توافق.':
    'Yes. You only pay if you choose to promote your listing, and you see the price first.',
  'لماذا إعلاني قيد المراجعة؟': 'Why is my listing under review?',
  'نراجع الإعلانات التي فيها روابط خارجية أو ما يخالف شروط الاستخدام. تراه أنت في «إعلاناتي»، ويظهر للمشترين بعد الموافقة.':
    'We review listings with external links or content that may break our terms of use. You can see yours in “My listings”. Buyers see it once it’s approved.',
  'كيف أخفي رقم هاتفي؟': 'How do I hide my phone number?',
  'من الإعدادات اختر من يرى رقمك. يمكن للمشترين مراسلتك داخل تافريو دون رقم.':
    'In Settings, choose who sees your number. Buyers can still message you on Tavrio.',
  'هل يضمن تافريو البائع أو السلعة؟': 'Does Tavrio guarantee the seller or the item?',
  'لا. تافريو يجمع الطرفين فقط. عاين السلعة بنفسك قبل أن تدفع، وأبلغنا عما يريبك.':
    'No. Tavrio only connects buyers and sellers. Inspect the item yourself before you pay, and report anything suspicious.',
  'كيف أحذف حسابي؟': 'How do I delete my account?',
  'من الإعدادات، ثم الخصوصية. تُحذف إعلاناتك معه، ولا يمكن التراجع.':
    'In Settings, tap “Delete account”. Your listings are deleted too, and this can’t be undone.',
  'مراجعة البيانات': 'View and correct your data',
  'تجد نسخة من بياناتك في «الخصوصية وبياناتي»، وتصححها من ملفك الشخصي في أي وقت.':
    'You can get a copy of your data in Settings, under “Privacy and sessions”, and correct it in your profile at any time.',
  حسابك: 'Your account',
  'حافظ على سرية كلمة المرور، ولا تعط حسابك لغيرك. أنت مسؤول عما يُنشر منه.':
    'Keep your password secret and don’t share your account. You’re responsible for everything published from it.',
  'من يبيع هنا؟': 'Who sells here?',
  'عاين السلعة بنفسك، أو اشترِ بحماية تافريو حيث تتوفر: يبقى المبلغ محجوزًا حتى تؤكد الاستلام.':
    'Inspect the item yourself, or buy with Tavrio protection where available: your money is held until you confirm you’ve received the item.',
  'عاين قبل الدفع، ولا تشارك رموز التحقق أو بيانات البطاقات في المحادثات. ادفع في صفحات الدفع داخل تافريو وحدها، لا عبر رابط يرسله إليك أحد.':
    'Inspect before you pay, and don’t share verification codes or card details in chats. Only pay on the payment pages in Tavrio, never through a link someone sends you.',
  'أفراد وتجار وشركات. شارة التوثيق تعني أن صاحب الحساب أثبت هويته، والتقييمات توضح كيف كان التعامل معه.':
    'Individuals, dealers and companies. The verified badge means the account holder has proved their identity. Reviews show what they’re like to deal with.',
  'سوق للإعلانات المبوبة: سيارات وعقارات وأجهزة وأثاث وخدمات ووظائف. تصفّح الإعلانات، وتواصل مع المعلن مباشرة، وأدر إعلاناتك من حسابك.':
    'A marketplace for cars, property, devices, furniture, services and jobs. Browse listings, contact sellers directly, and manage your own listings from your account.',
  'قبل أي دفع': 'Before you pay anything',
  'لا يوفر التطبيق الدفع أو الشحن حاليًا. اتفق مع المعلن مباشرة، وعاين السلعة قبل أن تدفع.':
    'The app doesn’t offer payment or shipping yet. Make arrangements with the seller directly, and inspect the item before you pay.',
  'ما نحفظه': 'What we store',
  'نحفظ على خوادمنا ما تحتاجه الخدمة: اسمك ورقم هاتفك ونوع حسابك، وإعلاناتك وصورها، ورسائلك ومرفقاتها ومنها الرسائل الصوتية، وبلاغاتك وطلبات الدعم. كلمة المرور محفوظة مشفّرة، لا نصًا مقروءًا.':
    'Our servers store what the service needs: your name, phone number and account type, your listings and their photos, your messages and attachments (including voice messages), and your reports and support requests. Your password is stored encrypted, never as plain text.',
  'نطلب موقعك التقريبي فقط عندما تختار استخدامه، ولا نقرؤه في الخلفية أبدًا. قد تُرسل الإحداثيات إلى الخادم لترتيب الإعلانات القريبة وتصفيتها ولدليل المنطقة.':
    'We ask for your approximate location only when you choose to use it, and never read it in the background. Coordinates may be sent to our server to sort and filter nearby listings, and for the area guide.',
  الخرائط: 'Maps',
  'خرائط دليل المنطقة من خدمة خرائط مفتوحة خارجية، ويصل إلى خوادمها عنوان IP الخاص بك والمنطقة المعروضة عند طلب صور الخريطة. تبقى الصور محفوظة على هاتفك أسبوعًا.':
    'The area guide’s maps come from an external open map service. When map images load, its servers receive your IP address and the area shown. The images stay on your phone for a week.',
  الأذونات: 'Permissions',
  'الميكروفون لتسجيل رسالة صوتية فقط، والصور من نافذة اختيار النظام عندما تختارها، والإشعارات للتذكيرات التي تفعّلها. لا يستخدم التطبيق الكاميرا.':
    'We use the microphone only to record voice messages, see only the photos you select, and send notifications only for reminders you turn on. The app doesn’t use the camera.',
  المشاركة: 'Sharing',
  'لا نبيع بياناتك، ولا نستخدم أدوات إعلانات أو تحليلات خارجية. نسجّل داخل الخدمة تفاعلات مثل مشاهدة إعلان أو التواصل مع معلن، لتحسين النتائج وإحصاءات المعلنين.':
    'We don’t sell your data or use external advertising or analytics tools. We record actions such as viewing a listing or contacting a seller, to improve results and sellers’ statistics.',
  'التحكم والحذف': 'Managing your data',
  'من الإعدادات تحدد من يرى رقمك، وتصدّر بياناتك، وتحذف حسابك نهائيًا. ويمكنك طلب الحذف من الموقع أيضًا.':
    'In Settings, you can choose who sees your number, export your data or delete your account for good. You can also request deletion on the website.',
  'استخدام تافريو': 'Using Tavrio',
  'تافريو منصة لعرض الإعلانات والتواصل بين المستخدمين، وليس طرفًا في أي بيع. المعلن مسؤول عن صحة إعلانه وعن حقه في البيع.':
    'Tavrio is a platform for publishing listings and contacting other users. It isn’t a party to any sale. Sellers are responsible for the accuracy of their listings and for their right to sell.',
  'المحتوى الممنوع': 'Prohibited content',
  'لا تنشر سلعًا أو خدمات مخالفة للقانون، ولا محتوى مضللًا أو مسيئًا، ولا صورًا لا تملك حق استخدامها. قد نخفي الإعلان المخالف أو نوقف الحساب، ويمكنك الإبلاغ من صفحة الإعلان.':
    'Don’t publish illegal goods or services, misleading or offensive content, or photos you have no right to use. We may hide such listings or suspend the account. You can report a listing from its page.',
  'التعامل الآمن': 'Staying safe',
  'عاين قبل الدفع، ولا تشارك رموز التحقق أو بيانات البطاقات في المحادثات. لا يوفر التطبيق الدفع أو الشحن حاليًا.':
    'Inspect before you pay, and don’t share verification codes or card details in chats. The app doesn’t offer payment or shipping yet.',
  'المحتوى غير متاح الآن. تحقق من الاتصال وحاول لاحقًا.':
    'This isn’t available right now. Check your connection and try again later.',
  'سياسة الخصوصية الكاملة': 'Full privacy policy',
  'شروط الاستخدام الكاملة': 'Full terms of use',
  'طلب حذف الحساب': 'Request account deletion',
  أخبار: 'News',
  دليل: 'Guide',
  'أخبار ومقالات': 'News and articles',
  'لا مقالات بعد': 'No articles yet',
  'تابعنا قريبًا لأخبار وتقييمات وأدلة شراء.': 'Come back soon for news, reviews and buying guides.',
  'تصفح إعلانات هذا القسم': 'Browse listings in this category',
  'المقال غير موجود.': 'Article not found.',
  'شكرًا لك!': 'Thank you!',
  'وصل اقتراحك لفريق تافريو. ستجد حالته وردّنا عليه في «اقتراحاتي».':
    'We’ve received your suggestion. You’ll find its status and our reply under “My suggestions”.',
  'نوع الاقتراح': 'Type of suggestion',
  'عنوان الاقتراح': 'Title',
  'مثل: فلتر للإعلانات حسب سنة الصنع': 'Example: filter listings by year',
  'اشرح فكرتك': 'Describe your idea',
  'ما الفكرة؟ وكيف ستفيدك أو تفيد غيرك على تافريو؟':
    'What’s your idea, and how would it help you or others on Tavrio?',
  'التواصل معك (اختياري)': 'Contact preference (optional)',
  'ردّ فريق تافريو': 'Reply from the Tavrio team',
  'عندك فكرة تجعل تافريو أفضل؟': 'Got an idea to make Tavrio better?',
  'نقرأ كل اقتراح وندرسه، وما يناسب نضيفه للتطبيق والموقع.':
    'We read every suggestion, and build the best ones into the app and website.',
  'اقتراح جديد': 'New suggestion',
  اقتراحاتي: 'My suggestions',
  'لم ترسل اقتراحات بعد': 'No suggestions yet',
  'أول فكرة منك قد تكون الميزة القادمة في تافريو.':
    'Your first idea could be Tavrio’s next feature.',
  'ميزة جديدة': 'New feature',
  'تحسين التصميم وسهولة الاستخدام': 'Design and ease of use',
  'مشكلة أو خطأ': 'Problem or bug',
  'الأقسام والفئات': 'Categories',
  'قيد الدراسة': 'Being considered',
  'مقبول للتنفيذ': 'Accepted',
  'تم التنفيذ': 'Done',
  'غير مناسب حاليًا': 'Not for now',
  'الرد داخل تافريو يكفيني': 'A reply on Tavrio is enough',
  'لا مانع من التواصل على رقمي لمناقشة الفكرة': 'You can call me to discuss it',
  'اختر نوع الاقتراح.': 'Choose the type of suggestion.',
  'اكتب عنوانًا للاقتراح من {0} أحرف على الأقل.': 'Enter a title of at least {0} characters.',
  'العنوان طويل: الحد {0} حرفًا.': 'The title can be up to {0} characters.',
  'اشرح فكرتك في {0} حرفًا على الأقل.': 'Describe your idea in at least {0} characters.',
  'التفاصيل طويلة: الحد {0} حرف.': 'The details can be up to {0} characters.',
  'في حساب المعاينة كل العمليات محلية: لا تُدفع أموال، ولا تُرسل طلبات إلى البائعين.':
    'In the test account, nothing leaves your phone: no money is paid and no orders are sent to sellers.',
  'اختر «إعلان» من الشريط السفلي، ثم القسم والتفاصيل، ثم الصور والسعر ورقم التواصل.':
    'Tap “Sell” in the bottom bar, choose a category and add details, then photos, a price and a contact number.',
  'هل الرصيد والتعاملات حقيقية؟': 'Are the balance and transactions real?',
  'كيف أحافظ على بياناتي؟': 'How do I keep my data safe?',
  'لا تشارك رموز الدخول مع أحد، وعاين السلعة قبل الدفع، وأبلغ عن الإعلان المريب من صفحته.':
    'Don’t share verification codes, inspect the item before you pay, and report suspicious listings from their page.',
  'كيف نساعدك؟': 'How can we help?',
  تذاكري: 'My support tickets',
  'لم ترسل تذاكر بعد.': 'No support tickets yet.',
  'تقديم اعتراض': 'Appeal',
  'انتهت مهلة الاعتراض على هذا القرار.': 'The deadline to appeal this decision has passed.',
  'الحد 20 ميجا لكل مرفق.': 'Each attachment can be up to 20 MB.',
  'اشرح ما تريد تصحيحه وأرفق ما يدعم طلبك. يمكنك متابعة رد المراجع هنا.':
    'Explain what needs correcting and attach anything that supports your appeal. You’ll find our reply here.',
  'إلغاء اختيار القرار': 'Cancel appeal',
  'تذكرة جديدة': 'New support ticket',
  'تُحفظ التذكرة في المشروع للمراجعة.': 'The Tavrio team will review your ticket.',
  الموضوع: 'Subject',
  'كيف يمكننا مساعدتك؟': 'What do you need help with?',
  'إزالة المرفق': 'Remove attachment',
  'إرسال التذكرة': 'Send ticket',
  'السعر أقل كثيرًا من المعتاد لهذه الماركة. أرسل لنا الفاتورة أو ما يثبت الأصالة.':
    'This price is unusually low for the brand. Send us the invoice or proof that the item is genuine.',
  'راجع المرفقات.': 'Check your attachments.',
  'لا يمكن الاعتراض على هذا القرار.': 'This decision can’t be appealed.',
  'أرفق صورة أو فيديو.': 'Attach a photo or a video.',
  'المرفق غير موجود.': 'Attachment not found.',
  'احفظ فواتير أجهزتك وضمانها وسجل صيانتها في مكان خاص بك. لا تظهر هذه المستندات في الإعلانات.':
    'Keep your invoices, warranties and service records in one private place. They’re never shown in listings.',
  'طلبات الشراء والإرجاع': 'Orders and returns',
  'مطالبات الضمان والصيانة': 'Warranty and service claims',
  'ابحث باسم الأصل أو المستند': 'Search by item or document',
  'لا توجد مستندات بعد': 'No documents yet',
  'انتهى الضمان': 'Warranty expired',
  'الضمان حتى': 'Warranty until',
  'فتح أو مشاركة نسخة PDF': 'Open or share PDF',
  'حذف المستند': 'Delete document',
  'سيُحذف المستند من حسابك. هل تريد المتابعة؟':
    'The document will be deleted from your account. Continue?',
  'إضافة مستند خاص': 'Add a private document',
  'اسم الأصل أو رقم الطلب': 'Item name or order number',
  'نوع المستند': 'Document type',
  'نهاية الضمان YYYY-MM-DD (اختياري)': 'Warranty end date (optional)',
  'اختيار وإرفاق PDF حتى 10 ميجا': 'Attach a PDF (up to 10 MB)',
  'فاتورة شراء': 'Invoice',
  'شهادة ضمان': 'Warranty',
  'إيصال أو تقرير صيانة': 'Service receipt or report',
  'اكتب اسم الأصل من حرفين إلى 120 حرفًا.': 'Enter an item name of 2 to 120 characters.',
  'أدخل تاريخًا صحيحًا بصيغة YYYY-MM-DD.': 'Enter a valid date as YYYY-MM-DD.',
  'المساعدة والدعم': 'Help and support',
  'اعتراض على قرار {0}': 'Appeal against decision {0}',
};
