import type { Phrases } from './phrases';

export const SUPPORT_PHRASES: Phrases = {};
