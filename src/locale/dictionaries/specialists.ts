import type { Phrases } from './phrases';

export const SPECIALISTS_PHRASES: Phrases = {};
