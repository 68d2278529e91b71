import type { Phrases } from './phrases';

/** Account security: verified numbers and emails, two-factor codes, passwords, sessions, privacy. */
export const SECURITY_PHRASES: Phrases = {
  'رسائل التحقق غير مفعّلة بعد على الخادم.': 'Verification messages aren’t available yet.',
  'توثيق رقمي برمز': 'Verify my number',
  'الرمز المرسل إلى رقمك': 'Code sent to your number',
  'الرمز المرسل إلى {0}': 'Code sent to {0}',
  'لم يصلك الرمز؟ راجع ما كتبته وأعد الإرسال': 'Didn’t get the code? Check your details and resend',
  'تأكيد الرقم': 'Verify number',
  'تم توثيق رقمك.': 'Number verified.',
  'رقم جديد (اختياري)': 'New number (optional)',
  'نرسل رمزًا إلى الرقم الجديد. بعد تأكيده تدخل به بدل رقمك الحالي، وتُغلق الجلسات الأخرى.':
    'We’ll send a code to your new number. Once it’s confirmed, you’ll sign in with it instead, and your other devices will be signed out.',
  'كلمة المرور الحالية': 'Current password',
  'إرسال رمز للرقم الجديد': 'Send code to new number',
  'تأكيد الرقم الجديد': 'Confirm new number',
  'تم تغيير رقمك وإنهاء الجلسات الأخرى.': 'Number changed. Your other devices are signed out.',

  'بريد موثّق يتيح استعادة حسابك إن فقدت رقمك، ويصلك عليه ملخص التنبيهات إن رغبت.':
    'With a verified email, you can recover your account if you lose your number, and get a notification digest if you like.',
  'تأكيد البريد برمز سيتاح قريبًا. يمكنك حفظ بريدك الآن، ونرسل لك رمز التأكيد عند تفعيل الخدمة.':
    'Email verification is coming soon. You can save your email now, and we’ll send you a code when it’s available.',
  'تغيير البريد': 'Change email',
  'أضف بريدك': 'Add your email',
  'إرسال رمز التأكيد': 'Send verification code',
  'حفظ البريد': 'Save email',
  'حُفظ بريدك، وسنرسل رمز التأكيد عند تفعيل الخدمة.':
    'Email saved. We’ll send you a verification code when it’s available.',
  'تأكيد البريد': 'Verify email',
  'تم تأكيد بريدك.': 'Email verified.',
  'ملخص التنبيهات بالبريد': 'Notification digest by email',
  إيقاف: 'Off',
  'إزالة البريد': 'Remove email',
  'أُزيل البريد.': 'Email removed.',

  'الحسابات المرتبطة': 'Linked accounts',
  'سجّل الدخول بحساب لديك بالفعل.': 'Sign in with an account you already have.',
  'فك الربط': 'Unlink',
  'فك ربط {0}': 'Unlink {0}',
  'ربط {0}': 'Link {0}',

  'هويتك موثّقة وتظهر الشارة على حسابك وإعلاناتك.':
    'Your identity is verified. The badge appears on your profile and listings.',
  'طلبك قيد المراجعة.': 'Your request is under review.',
  'يحتاج طلبك تصحيحًا:': 'Your request needs a correction:',
  'يحتاج طلبك تصحيحًا: {0}': 'Your request needs a correction: {0}',
  'وثّق هويتك ببطاقة الرقم القومي لتحصل على شارة «هوية موثّقة».':
    'Verify your identity with your national ID card to get the “verified identity” badge.',
  'توثيق هويتي': 'Verify my identity',

  مفعّلة: 'On',
  'غير مفعّلة': 'Off',
  'أضف طبقة حماية: بعد كلمة المرور يُطلب رمز من 6 أرقام يولّده تطبيق مصادقة على هاتفك (مثل Google Authenticator أو Microsoft Authenticator).':
    'Add extra protection: after your password, we ask for a 6-digit code from an authenticator app on your phone (such as Google Authenticator or Microsoft Authenticator).',
  'يُطلب رمز من تطبيق المصادقة عند كل تسجيل دخول. الرموز الاحتياطية المتبقية: {0}.':
    'Each time you sign in, you’ll need a code from your authenticator app. Backup codes left: {0}.',
  'ابدأ التفعيل': 'Start setup',
  '1) أضف تافريو إلى تطبيق المصادقة': '1) Add Tavrio to your authenticator app',
  'فتح تطبيق المصادقة على هذا الهاتف': 'Open authenticator app on this phone',
  'أو امسح الرمز من هاتف آخر، أو أدخل المفتاح يدويًا:':
    'Or scan the code with another phone, or enter the key manually:',
  'لا يوجد تطبيق مصادقة على هذا الهاتف. ثبّت واحدًا أو أدخل المفتاح يدويًا.':
    'There’s no authenticator app on this phone. Install one, or enter the key manually.',
  '2) أدخل الرمز المكوّن من 6 أرقام': '2) Enter the 6-digit code',
  'تأكيد وتفعيل': 'Confirm and turn on',
  'فُعّلت المصادقة الثنائية.': 'Two-factor authentication is on.',
  'رمز التطبيق أو رمز احتياطي': 'App code or backup code',
  'رموز احتياطية جديدة': 'Get new backup codes',
  'أُنشئت رموز احتياطية جديدة وأُلغيت القديمة.':
    'You have new backup codes. The old ones no longer work.',
  'إيقاف المصادقة الثنائية': 'Turn off two-factor authentication',
  'أُوقفت المصادقة الثنائية.': 'Two-factor authentication is off.',
  'رموز احتياطية — احفظها الآن (تظهر مرة واحدة)':
    'Backup codes — save them now (they’re only shown once)',
  'كل رمز يُستخدم مرة واحدة إن فقدت هاتفك.':
    'Use these if you lose your phone. Each code works once.',
  'مشاركة / حفظ الرموز': 'Share or save codes',
  'رموز تافريو الاحتياطية:': 'Tavrio backup codes:',

  'بعد التغيير تُغلق جلسات الدخول الأخرى، وتبقى هذه الجلسة مفتوحة.':
    'Changing your password signs out your other devices. You’ll stay signed in here.',
  'تأكيد كلمة المرور الجديدة': 'Repeat new password',
  'حفظ كلمة المرور': 'Save password',
  'تم تغيير كلمة المرور وإغلاق الجلسات الأخرى.':
    'Password changed. Your other devices are signed out.',

  'الخصوصية والجلسات': 'Privacy and sessions',
  'ظهور رقم التواصل': 'Who can see your number',
  'يسري على رقم الإعلان ورقم الحساب وواتساب في تفاصيل إعلاناتك. النصوص التي تكتب فيها رقمك يدويًا تبقى ظاهرة.':
    'This applies to the listing, account and WhatsApp numbers shown on your listings. Numbers you type into your own text stay visible.',
  'من يرى رقم التواصل؟': 'Who can see your contact number?',
  'الحسابات المسجلة فقط': 'Signed-in users only',
  'مخفي — المراسلة داخل التطبيق فقط': 'Hidden — messages in the app only',
  'نسخة من بياناتي': 'Export my data',
  'تشمل النسخة بيانات حسابك ومساهماتك وطلباتك الخاصة. اختر وجهة المشاركة بنفسك.':
    'The copy includes your account details, everything you’ve published and your private requests. You choose where to share it.',
  'تجهيز ومشاركة نسخة JSON': 'Share as JSON',
  'الجلسات النشطة': 'Active sessions',
  'تعرض هذه القائمة جلسات الدخول، وليس تحديدًا موثوقًا لنوع الجهاز.':
    'This list shows your sessions, but not which device each one is on.',
  'هذه الجلسة': 'This session',
  'جلسة أخرى': 'Another session',
  'تنتهي {0}': 'Expires {0}',
  'إلغاء هذه الجلسة': 'End this session',
  'تسجيل خروج كل الجلسات الأخرى': 'Sign out of all other sessions',
  'سيُطلب تسجيل الدخول من جديد على ذلك الجهاز، ويبقى حسابك مفتوحًا هنا.':
    'You’ll be signed out on that device. You’ll stay signed in here.',
  'سيُطلب تسجيل الدخول من جديد على كل الأجهزة الأخرى، ويبقى حسابك مفتوحًا هنا.':
    'You’ll be signed out on all other devices. You’ll stay signed in here.',
  'كلمة المرور الحالية لتأكيد إلغاء الجلسات': 'Current password',
  'أُغلقت الجلسة.': 'Session ended.',
  'أُغلقت كل الجلسات الأخرى.': 'All other sessions have ended.',

  // The server's error messages
  'كلمة المرور الحالية غير صحيحة.': 'Your current password is incorrect.',
  'هذا البريد مؤكد على حسابك بالفعل.': 'This email is already verified on your account.',
  'اطلب رمزًا لهذا البريد أولًا.': 'Request a code for this email first.',
  'هذا البريد مرتبط بحساب آخر.': 'This email is linked to another account.',
  'اختر موعد الملخص.': 'Choose when to get the digest.',
  'أكّد بريدك أولًا.': 'Verify your email first.',
  'هذا هو رقمك الحالي.': 'This is your current number.',
  'هذا الرقم مستخدم في حساب آخر.': 'This number is used by another account.',
  'المصادقة الثنائية مفعّلة بالفعل.': 'Two-factor authentication is already on.',
  'المصادقة الثنائية غير مفعّلة.': 'Two-factor authentication isn’t on.',
  'ابدأ التفعيل من جديد.': 'Start setup again.',
  'الرمز غير صحيح. اكتب الرمز الظاهر الآن في التطبيق.':
    'Wrong code. Enter the one your app is showing now.',
  'انتهت هذه الجلسة بالفعل.': 'This session has already ended.',
  'اختر من يرى رقمك.': 'Choose who can see your number.',
};
