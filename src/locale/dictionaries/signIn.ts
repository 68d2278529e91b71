import type { Phrases } from './phrases';

/** The welcome screen, sign-in, sign-up and account recovery. */
export const SIGN_IN_PHRASES: Phrases = {
  'بيع واشترِ بثقة': 'Buy and sell safely',
  'فرص تستاهل': 'Great finds',
  'كل اللي تحتاجه': 'All you need',
  'بيع، اشتري، واتفق بسهولة مع ناس قريبة منك.':
    'Buy, sell and make deals easily with people near you.',
  'ابدأ برقم الهاتف': 'Start with your phone number',
  'جديد على تافريو؟': 'New to Tavrio?',
  'تصفّح كضيف': 'Browse as a guest',

  'أدخل رقم هاتفك وكلمة المرور.': 'Enter your phone number and password.',
  'سوقك يبدأ من هنا': 'Start buying and selling',
  'ارجع لحسابك بسهولة': 'Get back into your account',
  'أدخل رقم هاتف حسابك لنرسل لك رمز التحقق.':
    'Enter your phone number and we’ll send you a verification code.',
  'إنشاء حساب': 'Create account',
  'استعادة الحساب': 'Recover account',
  'جديد هنا؟ إنشاء حساب': 'New here? Create an account',
  'لديك حساب؟ تسجيل الدخول': 'Have an account? Sign in',
  'متابعة وإرسال رمز التحقق': 'Continue and send code',
  'إرسال رمز التحقق': 'Send code',
  'جارٍ تجهيز التسجيل…': 'Getting sign-in ready…',
  'تواصل مع الدعم': 'Contact support',
  'استعادة كلمة المرور برمز يُرسل إلى هاتفك غير متاحة حاليًا. تواصل مع فريق الدعم من موقع تافريو للتحقق من ملكية الحساب.':
    'You can’t reset your password by text message right now. Contact support on the Tavrio website to confirm the account is yours.',
  'موقع تافريو': 'Tavrio website',

  أفراد: 'Personal',
  شركات: 'Business',
  'بيع وشراء لحسابك': 'Buy and sell for yourself',
  'متجرك وفريق عملك': 'Your store and your team',
  'يمكن للحسابين البيع والشراء. حساب الشركات مخصص لنشاطك التجاري.':
    'Both can buy and sell. A business account is for companies and traders.',
  'اختر نوع الحساب: أفراد أو شركات.': 'Choose the account type: personal or business.',
  'اختيار شركة لا يعني توثيقها. التوثيق خطوة مستقلة.':
    'This doesn’t verify your business. Verification is a separate step.',
  'اكتب اسم الشركة أو النشاط من حرفين إلى 100 حرف.':
    'Enter a business name of 2 to 100 characters.',
  'الاسم بالكامل': 'Full name',
  'اسم مسؤول الحساب': 'Contact person’s name',
  'كيف نناديك؟': 'What should we call you?',
  'اكتب اسمك من حرفين على الأقل.': 'Enter a name of at least 2 characters.',
  'راجع الرقم والدولة المختارة. يمكنك كتابة الرقم المحلي أو الرقم الدولي الكامل.':
    'Check the number and selected country. You can enter the local number or the full international number.',
  'كلمة المرور الجديدة': 'New password',
  'تأكيد كلمة المرور': 'Repeat password',
  '8 أحرف على الأقل': 'At least 8 characters',
  'اكتب كلمة المرور.': 'Enter your password.',
  'اكتب كلمة مرور من 8 أحرف على الأقل وتأكيدًا مطابقًا.':
    'Enter a password of at least 8 characters, then repeat it.',
  'وافق على الشروط وسياسة البيانات للمتابعة.': 'Accept the terms and privacy policy to continue.',
  'رمز المصادقة الثنائية أو رمز احتياطي': 'Two-factor code or backup code',
  '6 أرقام من تطبيق المصادقة': '6 digits from your authenticator app',
  'محاولات كثيرة. حاول مجددًا بعد {0}.': 'Too many attempts. Try again in {0}.',

  'تفعيل الحساب': 'Enter the code',
  'تأكيد رقم هاتفك': 'Confirm your phone number',
  'اختر كلمة مرور جديدة': 'Choose a new password',
  'أرسلنا رمزًا من 6 أرقام إلى رقمك. الرمز صالح لمدة 5 دقائق.':
    'We sent a 6-digit code to your number. It’s valid for 5 minutes.',
  'إن وصلك رمز من 6 أرقام فاكتبه هنا. الرمز صالح لمدة 5 دقائق.':
    'If you received a 6-digit code, enter it here. It’s valid for 5 minutes.',
  'اكتب رمز التحقق المكوّن من 6 أرقام.': 'Enter the 6-digit code.',
  'حفظ كلمة المرور والدخول': 'Save password and sign in',
  'تأكيد وإنشاء الحساب': 'Confirm and create account',
  'إعادة الإرسال بعد {0} ث': 'Resend in {0} s',
  'إعادة إرسال الرمز': 'Resend code',
  'تعديل رقم الهاتف': 'Change phone number',
  'تم تعيين كلمة المرور': 'Password set',

  'أو تابع باستخدام': 'Or continue with',
  'المتابعة عبر {0}': 'Continue with {0}',
  'لحظة…': 'One moment…',
  'رابط الدخول غير صالح.': 'This sign-in link isn’t valid.',
  'الدخول إلى تافريو': 'Signing in to Tavrio',
  'لم يكتمل الدخول': 'Sign-in not completed',
  'نتحقق من حسابك…': 'Checking your account…',
  'انتهت صلاحية محاولة الدخول أو بدأت من جهاز آخر. ابدأ من جديد.':
    'This sign-in expired or was started on another device. Start again.',
  'لم يكتمل الدخول بعد. ارجع وحاول مرة أخرى.': 'Sign-in isn’t complete yet. Go back and try again.',
  'العودة لتسجيل الدخول': 'Back to sign-in',
  'لم يكتمل الربط': 'Account not linked',
  'العودة للحساب والأمان': 'Back to account and security',
  'رمز المصادقة الثنائية': 'Two-factor code',
  'حسابك محمي بالمصادقة الثنائية. اكتب الرمز من تطبيق المصادقة أو رمزًا احتياطيًا.':
    'Your account is protected by two-factor authentication. Enter the code from your authenticator app, or a backup code.',
  الرمز: 'Code',
  'اكتب الرمز من تطبيق المصادقة أو رمزًا احتياطيًا.':
    'Enter the code from your authenticator app, or a backup code.',
  'تأكيد والدخول': 'Confirm and sign in',
  'أكمل إنشاء حسابك': 'Finish creating your account',
  'تحققنا من حسابك في {0}. أضف رقم موبايلك ليتواصل معك المشترون والبائعون بأمان.':
    'We’ve verified your {0} account. Add your mobile number so buyers and sellers can reach you safely.',
  'رقم الموبايل': 'Mobile number',
  'رمز التحقق المرسل إلى {0}': 'Code sent to {0}',
  'إنشاء الحساب': 'Create account',

  'فقدت رقمك؟ الاستعادة بالبريد الإلكتروني': 'Lost your number? Recover by email',
  'الاستعادة بالبريد': 'Recover account by email',
  'اكتب البريد الذي وثّقته في حسابك. سنرسل إليه رمز استعادة.':
    'Enter the email you verified on your account. We’ll send a verification code there.',
  'إن كان البريد موثّقًا في حساب على تافريو فقد أرسلنا إليه رمزًا من 6 أرقام. اكتبه مع كلمة مرور جديدة.':
    'If this email is verified on a Tavrio account, we’ve sent it a 6-digit code. Enter the code and a new password.',
  'رمز الاستعادة': 'Verification code',
  'ستُنهى جلسات الدخول الأخرى على كل الأجهزة.': 'You’ll be signed out on all other devices.',
  'إرسال الرمز': 'Send code',
  'تعيين كلمة المرور والدخول': 'Set password and sign in',
  'لم يصلني الرمز — أعد الإرسال': 'Didn’t get the code? Resend',

  // The server's error messages
  'اكتب بريدًا صحيحًا، مثل name@example.com.': 'Enter a valid email, such as name@example.com.',
  'رمز المصادقة غير صحيح أو استُخدم من قبل. اكتب الرمز الظاهر الآن.':
    'This authenticator code is wrong or has already been used. Enter the one shown now.',
  'سجّل الدخول بكلمة المرور الجديدة ورمز تطبيق المصادقة.':
    'Sign in with the new password and the code from your authenticator app.',
  'لم يكتمل الدخول أو انتهت مهلته. ابدأ من جديد.':
    'Sign-in wasn’t completed or took too long. Start again.',
  'طريقة الدخول هذه غير متاحة.': 'This sign-in method isn’t available.',
  'بدأت الدخول من جهاز آخر. ابدأ من جديد على هذا الجهاز.':
    'This sign-in started on another device. Start again on this one.',
  'لم يكتمل الدخول بعد.': 'Sign-in isn’t complete yet.',
  'رابط الدخول غير صالح. ابدأ من جديد.': 'This sign-in link isn’t valid. Start again.',
  'حساب {0} هذا مرتبط بحساب آخر على تافريو.':
    'This {0} account is linked to another Tavrio account.',
};
