/*
 * Exports an empty Phrases table, so it supplies no entries of its own.
 */
import type { Phrases } from './phrases';

export const STORIES_PHRASES: Phrases = {};
