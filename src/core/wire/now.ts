import { timeOf } from '@/lib/dates';
import { text } from '@/lib/read';

/** The server's time, or the phone's if it is missing. The dates in a document are compared with it. */
export const readNow = (value: unknown): string =>
  timeOf(value) === null ? new Date().toISOString() : text(value);
