import type { Phrases } from './phrases';

export const NOTIFICATIONS_PHRASES: Phrases = {};
