import { maybe, record, text } from '@/lib/read';

/** A reply that says how it went, in words for the person who asked. */
export const readSaid = record({ message: maybe(text) });
