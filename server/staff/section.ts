import type { AdminDocument } from '@/core/wire/staffPage';

import type { StoredFile } from '../files';
import { refuse } from '../http';
import type { Account, State } from '../state';

/** A staff member's request for a page. */
export interface StaffRequest {
  state: State;
  me: Account;
  /** The id in the page's address; null for the section's own page. */
  id: number | null;
  query: URLSearchParams;
  /** Returns a URL at which the staff can open a private file for a while. */
  temporaryUrl: (file: StoredFile) => string;
}

/** The fields that a form on a staff page sends. */
export type FormFields = Readonly<Record<string, string | readonly string[]>>;

/** A section of the staff area. It has a page of its own, and one for each of its items. */
export interface Section {
  href: string;
  label: string;
  icon: string;
  group?: string;
  /** The number of items that wait for an answer. */
  countWaiting?: (state: State) => number;
  show: (request: StaffRequest) => AdminDocument;
  /** The actions of its forms, by the hidden field `act`. Each returns a message that confirms it. */
  acts?: Readonly<Record<string, (request: StaffRequest, fields: FormFields) => string>>;
}

export function requiredText(fields: FormFields, name: string, refusal: string): string {
  const value = String(fields[name] ?? '').trim();
  return value ? value.slice(0, 1000) : refuse(400, refusal);
}

/**
 * Refuses a reply if a colleague has answered since the form was opened. The form's hidden field `previous`
 * holds the answer from that time.
 */
export function refuseIfAnswered(fields: FormFields, current: string | null | undefined): void {
  if ((fields.previous ?? '') !== (current ?? '')) refuse(409, 'وصل رد بالفعل. راجعه أولًا.');
}

export function or404<T>(item: T | undefined): T {
  return item ?? refuse(404, 'لم يعد هذا العنصر موجودًا.');
}
