import { timeOf } from '@/lib/dates';
import { text } from '@/lib/read';

/** The server's time, else the phone's: what the ISO texts of a document are compared with. */
export const readNow = (value: unknown): string =>
  timeOf(value) === null ? new Date().toISOString() : text(value);
