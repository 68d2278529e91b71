import type { Phrases } from './phrases';

/** The core screens. Their wording wins over every other table. */
export const CORE_PHRASES: Phrases = {
  تافريو: 'Tavrio',
  العربية: 'العربية',
  English: 'English',
  'ج.م': 'EGP',
};
