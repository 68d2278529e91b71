import type { AdminDocument } from '@/core/wire/staffPage';

import type { Kept } from '../files';
import { refuse } from '../http';
import type { Account, State } from '../state';

/** Who opens which page of a section. */
export interface Visit {
  state: State;
  me: Account;
  /** What the page is about; null is the section's own page. */
  id: number | null;
  query: URLSearchParams;
  /** An address at which the staff can look at a private file for a while. */
  look: (file: Kept) => string;
}

/** What a form of a staff page says. */
export type Sent = Readonly<Record<string, string | readonly string[]>>;

/** Part of the staff area: a page, and pages about one thing each. */
export interface Section {
  href: string;
  label: string;
  icon: string;
  group?: string;
  /** How much of it waits for an answer. */
  waiting?: (state: State) => number;
  show: (visit: Visit) => AdminDocument;
  /** What its forms do, by their hidden field "act"; gives the sentence that it is done. */
  acts?: Readonly<Record<string, (visit: Visit, sent: Sent) => string>>;
}

/** A text somebody had to write. */
export function written(sent: Sent, name: string, refusal: string): string {
  const value = String(sent[name] ?? '').trim();
  return value ? value.slice(0, 1000) : refuse(400, refusal);
}

/** A form names the answer it was written over: a colleague's newer one isn't replaced unread. */
export function checkOver(sent: Sent, standing: string | null | undefined): void {
  if ((sent.over ?? '') !== (standing ?? '')) refuse(409, 'وصل رد بالفعل. راجعه أولًا.');
}

export function found<T>(thing: T | undefined): T {
  return thing ?? refuse(404, 'لم يعد هذا موجودًا.');
}
