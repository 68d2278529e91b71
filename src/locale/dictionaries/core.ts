import type { Phrases } from './phrases';

/** Texts of the main screens. Their translation wins over that of any other table. */
export const CORE_PHRASES: Phrases = {
  تافريو: 'Tavrio',
  العربية: 'العربية',
  English: 'English',
  'ج.م': 'EGP',
  '{0} ج.م': '{0} EGP',
  الرئيسية: 'Home',
  الفئات: 'Categories',
  إعلان: 'Sell',
  الرسائل: 'Messages',
  حسابي: 'Account',
  رجوع: 'Back',
  إغلاق: 'Close',
  إلغاء: 'Cancel',
  تأكيد: 'Confirm',
  حسنًا: 'OK',
  بحث: 'Search',
  لاحقًا: 'Later',
  'إعادة المحاولة': 'Try again',
  'كلمة المرور': 'Password',
  إظهار: 'Show',
  إخفاء: 'Hide',
  'رقم الهاتف': 'Phone number',
  'تسجيل الدخول': 'Sign in',
  'تسجيل الخروج': 'Sign out',
  اللغة: 'Language',
  المظهر: 'Appearance',
  'حجم النص': 'Text size',
  إعلاناتي: 'My listings',
  الإشعارات: 'Notifications',
  الإعدادات: 'Settings',
  المحفظة: 'Wallet',
  الدعم: 'Support',
  عناويني: 'My addresses',
  'أضف إعلانًا': 'Add a listing',
  'تفضيلات التطبيق': 'App preferences',
  // General error messages
  'حدث خطأ غير متوقع': 'Something went wrong',
  'حدث خطأ غير متوقع.': 'Something went wrong.',
  'تعذّر إتمام العملية. حاول مجددًا.': 'That didn’t work. Please try again.',
  'لم تكتمل العملية': 'That didn’t work',
  'تعذّر الاتصال.': 'Couldn’t connect.',
  'تعذّر الاتصال بتافريو. تحقق من اتصالك بالإنترنت وحاول مجددًا.':
    'Couldn’t reach Tavrio. Check your internet connection and try again.',
  'الخدمة غير متاحة الآن. حاول مجددًا بعد قليل.':
    'The service is unavailable right now. Please try again shortly.',
  'محاولات كثيرة. انتظر قليلًا ثم حاول مجددًا.': 'Too many attempts. Wait a moment, then try again.',
  'بيانات المعاينة لا تُرسل إلى الخادم الحقيقي.': 'Test data isn’t sent to the live server.',
  'هذا العنوان لا يقدم واجهة تافريو المتوافقة مع التطبيق.':
    'This address isn’t a Tavrio server that works with this app.',
  'عنوان الخادم ثابت في هذا الإصدار.': 'The server address can’t be changed in this version.',
  'تعذّر قراءة الإعدادات. أعد فتح التطبيق.': 'Couldn’t read your settings. Please reopen the app.',
  // Places and preferences
  'موقعي الحالي': 'My current location',
  'قرب {0}': 'Near {0}',
  '{0} كم': '{0} km',
  البيت: 'Home',
  العمل: 'Work',
  'مكان آخر': 'Other',
  'اختر دولة صحيحة.': 'Choose a valid country.',
  'اختر سوقًا متاحًا.': 'Choose an available country.',
  'اختر ساعة من 0 إلى 23.': 'Choose an hour from 0 to 23.',
  'اختر مدينة أو استخدم موقعك الحالي لتحديد مركز نطاق البحث.':
    'Choose a city or use your current location as the centre of your search area.',
  'يمكن حفظ 5 أماكن بحد أقصى. احذف مكانًا أولًا.': 'You can save up to 5 places. Delete one first.',
  'حدّد موقع المكان أولًا.': 'Choose a location first.',
  'تعذّر تحديد موقعك': 'Couldn’t find your location',
  'اختيار المدينة بنفسي': 'Choose my city',
  'فتح الإعدادات': 'Open settings',
  'لم تسمح لتافريو بمعرفة موقعك. يمكنك اختيار المدينة بنفسك.':
    'You haven’t allowed Tavrio to see your location. You can choose your city yourself.',
  'إذن الموقع مرفوض من إعدادات الهاتف. افتح الإعدادات واسمح بالموقع لتافريو، أو اختر المدينة بنفسك.':
    'Location access is turned off in your phone’s settings. Open settings and allow it for Tavrio, or choose your city yourself.',
  'خدمة الموقع مغلقة في هاتفك. فعّلها ثم حاول مجددًا، أو اختر المدينة بنفسك.':
    'Location is turned off on your phone. Turn it on and try again, or choose your city yourself.',
  'تأخر تحديد موقعك. تأكد من تشغيل الموقع أو جرّب في مكان مفتوح، أو اختر المدينة بنفسك.':
    'Finding your location is taking too long. Check that location is on or try in an open area, or choose your city yourself.',
  'تعذّر تحديد موقعك الآن. حاول مجددًا أو اختر المدينة بنفسك.':
    'Couldn’t find your location right now. Try again or choose your city yourself.',
  'خلّي الفرص أقرب': 'Deals near you',
  'سوقك في منطقتك': 'Buy and sell near you',
  'اختر مدينتك لعرض الفرص القريبة. يمكنك تغييرها في أي وقت.':
    'Choose your city to see deals nearby. You can change it anytime.',
  مدينتك: 'Your city',
  'استخدم موقعي الحالي': 'Use my current location',
  'حفظ والبدء': 'Save and start',
  'ليس الآن': 'Not now',
  'اختر المدينة.': 'Choose your city.',
  'لم نجد مدينة قريبة. اختر مدينتك من القائمة.':
    'We couldn’t find a city nearby. Choose yours from the list.',
  '📍 قرب {0}، {1}': '📍 Near {0}, {1}',
  '📍 خارج المناطق المعروفة. أقرب مدينة: {0}': '📍 Outside the areas we cover. Nearest city: {0}',
  'نطلب الموقع أثناء الاستخدام فقط. لا يوجد تتبع في الخلفية.':
    'We only use your location while the app is open. There’s no background tracking.',
  'أقل من 1 كم من موقعك': 'Under 1 km from your location',
  // The map
  'حدد من 3 إلى 60 نقطة لمنطقة البحث.': 'Mark 3 to 60 points for the search area.',
  'النطاق المرسوم يجب أن يكون داخل 200 كم من المركز.':
    'The area you draw must be within 200 km of the centre.',
  'ارسم منطقة ذات مساحة واضحة.': 'Draw a larger area.',
  'حدود المنطقة تتقاطع؛ ارسمها بالترتيب حول المنطقة.':
    'The lines of your area cross. Draw the points in order around it.',
  المدينة: 'City',
  السعر: 'Price',
  الوصف: 'Description',
  حفظ: 'Save',
  حذف: 'Delete',
  اتصال: 'Call',
  مشاركة: 'Share',
  الموقع: 'Location',
  الكل: 'All',
  // Texts with placeholders
  'عرض الإعلانات في {0} · {1}': 'Show listings in {0} · {1}',
  'عرض الإعلانات في {0}': 'Show listings in {0}',
};
