/*
 * Supplies the English for one Arabic returns label, keeping its {0} slot.
 */
import type { Phrases } from './phrases';

export const COMMERCE_PHRASES: Phrases = {
  '· مرتجع {0}': ' · Returned {0}',
};
