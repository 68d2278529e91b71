import type { Phrases } from './phrases';

/** The account tab. */
export const ACCOUNT_PHRASES: Phrases = {
  فاتح: 'Light',
  داكن: 'Dark',
  'مثل الهاتف': 'Same as phone',
  عادي: 'Standard',
  كبير: 'Large',
  'حذف الحساب نهائيًا؟': 'Delete your account for good?',
  'تُحذف إعلاناتك ومحادثاتك وبياناتك، ولا يمكن التراجع.':
    'Your listings, chats and data will be deleted. This can’t be undone.',
  'حذف الحساب': 'Delete account',
  'حُذف حسابك': 'Your account was deleted',
  'رقم إيصال الحذف: {0}': 'Deletion receipt number: {0}',
  نشاطي: 'My activity',
  'كل ما تبحث عنه قريب منك': 'Everything you’re looking for, nearby',
};
