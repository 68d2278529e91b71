import type { Phrases } from './phrases';

export const STUDIO_PHRASES: Phrases = {};
