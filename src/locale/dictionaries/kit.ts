/*
 * Exports an empty phrase table, so it contributes no translations.
 */
import type { Phrases } from './phrases';

export const KIT_PHRASES: Phrases = {};
