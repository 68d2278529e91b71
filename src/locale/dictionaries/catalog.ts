/*
 * Exports an empty phrase table, so it adds no translations itself.
 */
import type { Phrases } from './phrases';

export const CATALOG_PHRASES: Phrases = {};
