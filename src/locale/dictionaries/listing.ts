import type { Phrases } from './phrases';

export const LISTING_PHRASES: Phrases = {
  '{0}{1} {2} {3} {4} - إعلان رقم {5}{6}': '{0}{1} {2} {3} {4} - Listing #{5}{6}',
};
