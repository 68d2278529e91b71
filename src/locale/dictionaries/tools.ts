import type { Phrases } from './phrases';

export const TOOLS_PHRASES: Phrases = {};
