import type { Phrases } from './phrases';

/** Sellers' pages and the business directory. */
export const SELLER_PHRASES: Phrases = {
  'الملف الشخصي': 'Profile',
  'الملف غير متاح.': 'This profile isn’t available.',
  'سجّل الدخول لعرض ملفك الشخصي': 'Sign in to see your profile',
  'أنشئ حسابك أو سجّل الدخول ليظهر ملفك وإعلاناتك للمشترين.':
    'Create an account or sign in so buyers can see your profile and listings.',
  'تعذّر تحديث البيانات': 'Couldn’t refresh',
  'صورة الغلاف': 'Cover photo',
  'مساحة أعمالك على تافريو': 'Business on Tavrio',
  'بيع وشراء بثقة على تافريو': 'Buy and sell with confidence on Tavrio',
  'حساب موثّق': 'Verified account',
  شركة: 'Company',
  متجر: 'Store',
  فرد: 'Individual',
  'لا توجد تقييمات بعد': 'No reviews yet',
  // Buttons, and blocking a user
  متابعة: 'Follow',
  تتابعه: 'Following',
  'تعديل الملف': 'Edit profile',
  'مشاركة ملفي': 'Share my profile',
  'مشاركة الملف': 'Share profile',
  'إدارة هوية الشركة والفروع والكتالوج': 'Manage company profile, branches and catalogue',
  'إبلاغ عن هذا المستخدم': 'Report user',
  'حظر هذا المستخدم': 'Block user',
  'حظر المستخدم': 'Block user',
  حظر: 'Block',
  'سيُخفى محتواه ومحادثاته عنك. يمكنك إلغاء الحظر من الإعدادات.':
    'You’ll no longer see their content or chats. You can unblock them in Settings.',
  'لا توجد إعلانات نشطة لهذا المعلن الآن. تابعه ليصلك إشعار عند نشر إعلان جديد.':
    'This seller has no active listings right now. Follow them to be notified of new ones.',
  'على تافريو': 'On Tavrio',
  // Numbers and badges
  'إعلان نشط': 'Active listings',
  'تعامل مكتمل': 'Completed deals',
  التقييم: 'Rating',
  'معدل الرد': 'Response rate',
  متابع: 'Followers',
  'شركة موثقة': 'Verified company',
  'بيانات تجريبية': 'Test data',
  'شركة موثقة بعد مراجعة الهوية والتفويض':
    'Company verified after an identity and authorisation check',
  // Listings
  الإعلانات: 'Listings',
  ترتيب: 'Sort',
  'عرض جميع الإعلانات': 'Show all listings',
  'لا توجد إعلانات منشورة بعد': 'No listings yet',
  'انشر أول إعلان ليظهر هنا لزوار ملفك.': 'Publish your first listing to show it here.',
  'تابع المعلن ليصلك إشعار عند نشر إعلان جديد.':
    'Follow this seller to be notified of new listings.',
  'إعلاناتك المميزة': 'Your featured listings',
  'إعلاناته المميزة': 'Featured listings',
  'إعلان مميز': 'Featured listing',
  'نشط الآن': 'Active now',
  // Reviews
  التقييمات: 'Reviews',
  'تقييمات الخدمات المنجزة': 'Reviews of completed services',
  'تقييمات الخدمات المنجزة ({0})': 'Reviews of completed services ({0})',
  'تقييم دون تعليق': 'Rated without a comment',
  'تظهر التقييمات هنا بعد إتمام التعاملات مع هذا المعلن.':
    'Reviews appear here after completed deals with this seller.',
  'تُعرض التقييمات المسجلة للتعاملات؛ لا نمنح تقييمًا تلقائيًا للحساب الجديد.':
    'Ratings come from completed deals. New accounts start without a rating.',
  'في النسخة التجريبية': 'demo version',
  // About
  'عن المعلن': 'About',
  'عنّي / عن النشاط': 'About',
  'معلومات المتجر': 'Store information',
  'معلومات المعلن': 'Seller information',
  'ساعات العمل': 'Opening hours',
  'سياسة الإرجاع': 'Return policy',
  'منطقة الخدمة': 'Service area',
  'الخبرة والمؤهلات': 'Experience and qualifications',
  'أعمال وإنجازات': 'Work and achievements',
  التخصصات: 'Skills',
  'الفروع ومناطق الخدمة': 'Branches and service areas',
  التوثيق: 'Verification',
  'الاسم القانوني': 'Legal name',
  'الموقع الإلكتروني': 'Website',
  'سجّل الدخول لعرض النبذة الإضافية لهذا العضو.': 'Sign in to read more about this member.',
  'لم تُضف نبذة بعد. أضف نبذتك وتخصصاتك ليتعرّف عليك المشترون.':
    'You haven’t added a bio yet. Add a few words and your skills so buyers can get to know you.',
  'لم يُضف المعلن نبذة بعد.': 'This seller hasn’t added a bio yet.',
  'هذه صفحة العرض. بيانات الاتصال والسيرة الخاصة والطلبات لا تظهر هنا تلقائيًا.':
    'This is your public profile. By default, your contact details, CV and orders aren’t shown here.',
  'أكمل نبذتك وتخصصاتك': 'Complete your profile',
  'النشاط التجاري': 'Business',
  'نوع النشاط': 'Type of business',
  'الحد الأدنى للطلب': 'Minimum order',
  'يبيع في': 'Sells in',
  'العلامات التي يمثلها': 'Brands represented',
  المشروعات: 'Projects',
  الفروع: 'Branches',
  // The server's error messages
  'لا يمكنك متابعة نفسك.': 'You can’t follow yourself.',
  'لا يمكنك حظر نفسك.': 'You can’t block yourself.',
  // The business directory
  'كل الفئات': 'All categories',
  'كل الأنشطة': 'All businesses',
  أتابعها: 'Following',
  'زيارة النشاط': 'Visit',
  'متابعة النشاط': 'Follow',
  'إلغاء المتابعة': 'Unfollow',
  'لا توجد أنشطة مطابقة': 'No matching businesses',
  'جرّب فئة أو مدينة أخرى.': 'Try another category or city.',
};
