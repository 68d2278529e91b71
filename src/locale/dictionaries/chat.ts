import type { Phrases } from './phrases';

export const CHAT_PHRASES: Phrases = {};
