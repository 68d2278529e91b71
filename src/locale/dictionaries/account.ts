import type { Phrases } from './phrases';

export const ACCOUNT_PHRASES: Phrases = {};
