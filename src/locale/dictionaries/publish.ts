import type { Phrases } from './phrases';

export const PUBLISH_PHRASES: Phrases = {};
