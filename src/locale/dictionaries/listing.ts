import type { Phrases } from './phrases';

export const LISTING_PHRASES: Phrases = {};
