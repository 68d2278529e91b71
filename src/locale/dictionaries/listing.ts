import type { Phrases } from './phrases';

export const LISTING_PHRASES: Phrases = {
  '{0}{1} {2} {3} {4} - إعلان رقم {5}{6}': '{0}{1} {2} {3} {4} - Listing #{5}{6}',
  // What the marketplace refuses
  'مستخدم سابق': 'Former user',
  'اكتب تعليقًا من 1 إلى 1000 حرف.': 'Write a comment of 1 to 1000 characters.',
  'اختر تقييمًا من 1 إلى 5.': 'Choose a rating from 1 to 5.',
  'إجراء غير معروف.': 'Unknown action.',
  'هذا الإجراء غير متاح لك.': 'This is not available to you.',
};
