import type { Phrases } from './phrases';

export const PUBLISH_PANEL_PHRASES: Phrases = {};
