import { timeOf } from '@/lib/dates';
import { text } from '@/lib/read';

/** Reads the server's time, with which the document's dates are compared; the phone's time if missing. */
export const readNow = (value: unknown): string =>
  timeOf(value) === null ? new Date().toISOString() : text(value);
