import { maybe, record, text } from '@/lib/read';

/** A reply with a message for the user. */
export const readReplyText = record({ message: maybe(text) });
