import type { Phrases } from './phrases';

export const COMMERCE_PHRASES: Phrases = {};
