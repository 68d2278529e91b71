import type { Phrases } from './phrases';

export const BROWSE_PHRASES: Phrases = {};
