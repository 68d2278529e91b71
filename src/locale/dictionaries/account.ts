import type { Phrases } from './phrases';

/** The account tab. */
export const ACCOUNT_PHRASES: Phrases = {
  فاتح: 'Light',
  داكن: 'Dark',
  عادي: 'Standard',
  كبير: 'Large',
  'حذف الحساب': 'Delete account',
  'حُذف حسابك': 'Your account has been deleted',
  نشاطي: 'My activity',
  'كل ما تبحث عنه قريب منك': 'Everything you’re looking for, nearby',
};
