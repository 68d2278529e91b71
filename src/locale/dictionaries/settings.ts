/*
 * Pairs Arabic interface text with its English wording for the settings area: the menu, app
 * preferences, addresses, saved listings, blocked accounts and identity verification. The Arabic
 * sentence itself is the property name, so there are no separate message identifiers, and a reader
 * of the table goes straight from source text to English. The module only builds this one
 * constant; it has no functions and changes nothing after loading. Entries are grouped by screen
 * for people to read, and their order has no effect on a lookup by key. The type import is erased
 * at compile time and loads nothing at run time.
 */
import type { Phrases } from './phrases';

/**
 * A key matches only when the whole string is identical, including diacritics, punctuation and
 * spaces, so rewording the Arabic in a screen means changing its key here too. Single words such
 * as الدولة can stand unquoted because they are valid identifiers; keys with spaces need quotes.
 * Some English values refer to others: the account deletion text quotes “Privacy and sessions”,
 * the label given a few entries earlier, so rename both together. Figures are fixed text as well:
 * the identity notice states the last 4 digits and 30 days in both languages, so a change in
 * either rule needs both sides edited.
 */
export const SETTINGS_PHRASES: Phrases = {
  // Settings
  'اضبط تافريو على راحتك': 'Make Tavrio yours',
  'حسابك، خصوصيتك، وتجربة التصفح.': 'Your account, your privacy, and how you browse.',
  'الحساب والهوية': 'Account and identity',
  'الخصوصية والأمان': 'Privacy and security',
  'المحتوى والإشعارات': 'Content and notifications',
  'المظهر والموقع': 'Appearance and location',
  'المساعدة ومعلومات التطبيق': 'Help and about',
  'تغيير كلمة المرور': 'Change password',
  'ظهور رقم التواصل والجلسات وتصدير بياناتي': 'Privacy and sessions',
  'تفضيلات الإشعارات لكل نوع وقناة': 'Notification settings',
  'الاهتمامات وتخصيص الرئيسية وتنبيهات البحث': 'Interests, home feed and search alerts',
  'عمليات البحث المحفوظة وتنبيهاتها': 'Saved searches and alerts',
  'اللغة وحجم النص والتذكيرات وساعات الهدوء': 'Language, text size, reminders and quiet hours',
  'هوية الشركة والفروع والمنتجات': 'Company details, branches and products',
  'التوثيق والتفويض': 'Company verification',
  'الفريق والصلاحيات': 'Team and permissions',
  'الاقتراحات: شاركنا فكرتك': 'Suggestions',
  'إدارة الحساب': 'Manage account',
  'حذف الحساب نهائي. يمكنك تصدير بياناتك أولًا من الخصوصية والأمان.':
    'Deleting your account is permanent. You can export your data first, under “Privacy and sessions”.',
  'سيُحذف حسابك وإعلاناتك وبياناتك الشخصية نهائيًا. لا يمكن التراجع.':
    'Your account, listings and personal data will be deleted for good. This can’t be undone.',
  'حذف نهائيًا': 'Delete for good',
  'إيصال حذف الحساب': 'Account deletion receipt',
  'متابعة الإيصال': 'View receipt',

  // App preferences
  'سوق التصفح وعملته': 'Country and currency',
  'اختيار السوق مستقل عن لغة الواجهة. لا نحول الأسعار بين العملات.':
    'You can choose any country, whatever the app’s language. Prices aren’t converted.',
  'لغة الواجهة': 'App language',
  'تبقى إعلانات المستخدمين بلغتها الأصلية.': 'Listings stay in the language they were written in.',
  'تذكيرات المواعيد والمهام': 'Appointment and task reminders',
  'إشعارات محلية للأحداث التي تفتحها على هذا الجهاز؛ لا تتطلب خدمة Push خارجية.':
    'This phone reminds you of appointments and tasks you’ve opened on it, even when you’re offline.',
  'ساعات الهدوء': 'Quiet hours',
  'تصل تذكيرات المواعيد والمهام دون صوت خلال الساعات المحددة بتوقيت الجهاز.':
    'During these hours (by your phone’s clock), reminders arrive silently.',
  'بداية الهدوء': 'Quiet from',
  'نهاية الهدوء': 'Quiet until',
  'يُعاد تحميل التطبيق لحظيًّا عند تغيير المظهر.': 'The app restarts when you change the appearance.',
  'تكبير النص': 'Larger text',
  'خط أكبر لقراءة أوضح': 'Makes text easier to read',
  'حسب إعداد الهاتف': 'Same as phone',
  'مواعيد ومهام تافريو': 'Tavrio appointments and tasks',
  'لم تسمح بإشعارات الجهاز. يمكنك تفعيلها من إعداداته.':
    'Notifications are off. You can turn them on in your phone’s settings.',

  // Addresses
  'حذف العنوان': 'Delete address',
  'هل تريد إزالة هذا العنوان؟': 'Delete this address?',
  'إضافة عنوان': 'Add an address',
  'لا توجد عناوين محفوظة': 'No saved addresses',
  'احفظ عنوانك هنا ليكون في متناولك.': 'Save your address here so it’s ready when you need it.',
  'حفظ العنوان': 'Save address',
  الدولة: 'Country',
  'المنطقة أو الإمارة': 'Region or emirate',
  الحي: 'District',
  'الرمز البريدي (اختياري)': 'Postal code (optional)',
  'العنوان بالتفصيل': 'Street, building, floor',
  'بيانات العنوان أطول من المسموح.': 'The address is too long.',
  'اختر مصر أو السعودية أو الإمارات.': 'Choose Egypt, Saudi Arabia or the UAE.',
  'اكتب المدينة والمنطقة أو الإمارة.': 'Enter the city and the region or emirate.',
  'راجع الرمز البريدي.': 'Check the postal code.',
  'هذا العنوان غير موجود.': 'This address no longer exists.',

  // Saved listings and blocked accounts
  'لا توجد إعلانات محفوظة': 'No saved listings',
  'اضغط على علامة الحفظ بجوار أي إعلان لحفظه هنا.':
    'Tap the bookmark on any listing to save it here.',
  'لا توجد حسابات محظورة': 'No blocked accounts',
  'إلغاء الحظر': 'Unblock',

  // Identity verification
  'هويتك موثّقة ✓': 'Your identity is verified ✓',
  'تظهر شارة الهوية الموثّقة على حسابك وإعلاناتك.':
    'The verified badge appears on your profile and listings.',
  'طلبك قيد المراجعة': 'Your request is under review',
  'سنرسل لك إشعارًا بالنتيجة. لا داعي لإعادة الإرسال.':
    'We’ll notify you of the result. No need to send it again.',
  'إرسال للمراجعة': 'Send for review',
  'يحتاج طلبك السابق تصحيحًا': 'Your last request needs a correction',
  'نستخدم الصور للتحقق من هويتك فقط. لا تظهر لأي مستخدم، ولا نحفظ الرقم القومي كاملًا (آخر 4 أرقام فقط)، وتُحذف الصور بعد 30 يومًا من القرار.':
    'We only use the photos to verify your identity. Other users never see them, we store only the last 4 digits of your national ID, and the photos are deleted 30 days after the decision.',
  'أرفق الصور الثلاث.': 'Attach all three photos.',
  'اختر صورة واضحة كاملة الحواف': 'Use a clear photo that shows the whole card',
  'الاسم كما في البطاقة': 'Name as shown on the card',
  'الرقم القومي (14 رقمًا)': 'National ID (14 digits)',
  'وجه البطاقة': 'Front of the card',
  'ظهر البطاقة': 'Back of the card',
  'صورة لك وأنت تحمل البطاقة': 'A photo of you holding the card',
  'أوافق على استخدام هذه الصور للتحقق من هويتي فقط':
    'I agree to these photos being used only to verify my identity',
  'طلبك مسجل بالفعل.': 'You’ve already sent a request.',
  'اكتب اسمك كاملًا كما في البطاقة.': 'Enter your full name as shown on the card.',
  'راجع الرقم القومي.': 'Check your national ID number.',
  'وافق على استخدام الصور أولًا.': 'Agree to the use of your photos first.',
};
