import { maybe, record, text } from '@/lib/read';

/** A reply with a message for the user. */
export const readMessage = record({ message: maybe(text) });
