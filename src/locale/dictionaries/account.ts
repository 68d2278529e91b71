import type { Phrases } from './phrases';

/** Sign-in, welcome and the account tab. */
export const ACCOUNT_PHRASES: Phrases = {
  فاتح: 'Light',
  داكن: 'Dark',
  'مثل الهاتف': 'Same as phone',
  عادي: 'Standard',
  كبير: 'Large',
  'حذف الحساب نهائيًا؟': 'Delete your account for good?',
  'تُحذف إعلاناتك ومحادثاتك وبياناتك، ولا يمكن التراجع.':
    "Your listings, chats and data will be deleted. This can't be undone.",
  'حذف الحساب': 'Delete account',
  'حُذف حسابك': 'Your account was deleted',
  'رقم إيصال الحذف: {0}': 'Deletion receipt number: {0}',
  نشاطي: 'My activity',
  'عمليات البحث المحفوظة': 'Saved searches',
  'اكتب رقم هاتف صحيحًا.': 'Enter a valid phone number.',
  'اكتب كلمة المرور.': 'Enter your password.',
  'ابدأ التصفح': 'Start browsing',
  'كل ما تبحث عنه قريب منك': "Everything you're looking for, nearby",
  'تصفّح الإعلانات، وتواصل مع البائع مباشرة، وبِع ما لا تحتاجه.':
    "Browse listings, talk to sellers directly, and sell what you don't need.",
};
