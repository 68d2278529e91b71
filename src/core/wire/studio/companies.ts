import {
  either,
  flag,
  list,
  maybe,
  number,
  openRecord,
  or,
  record,
  text,
  type Read,
} from '@/lib/read';

import { readQuality } from './orders';

export type CompanyMember = Read<typeof readMember>;
const readMember = record({
  user: number,
  name: or(text, ''),
  role: text,
  /** False if the member has lost access. The role doesn't count then. */
  active: or(flag, false),
});

export type CompanyBranch = Read<typeof readBranch>;
const readBranch = record({
  id: text,
  name: or(text, ''),
  address: or(text, ''),
  area: or(text, ''),
  /** The distance that the branch covers, in kilometres; 10 if missing. */
  radius: maybe(number),
});

/** A company's request for verification, with its result. The app sends the whole record back. */
const readVerification = openRecord({
  /** "pending", "verified" or "rejected". */
  status: text,
  reason: or(text, ''),
  legalName: or(text, ''),
  website: or(text, ''),
  email: or(text, ''),
  evidence: or(text, ''),
  /** Identifies the request when the staff send their decision. */
  requestedAt: maybe(either(text, number)),
});

/** A company in the list of the staff who verify companies. */
export type ReviewedCompany = Read<typeof readReviewedCompany>;
export const readReviewedCompany = record({
  id: text,
  name: or(text, ''),
  verification: maybe(readVerification),
});

export type StudioCompany = Read<typeof readCompany>;
export const readCompany = record({
  id: text,
  name: or(text, ''),
  owner: number,
  /** A missing plan counts as "scale". */
  plan: maybe(text),
  currency: or(text, 'EGP'),
  /** In minor units. Purchases by employees above this amount need an approval. */
  approvalLimit: or(number, 0),
  description: or(text, ''),
  hours: or(text, ''),
  returns: or(text, ''),
  holidayUntil: or(text, ''),
  logo: or(text, ''),
  cover: or(text, ''),
  branches: list(readBranch),
  members: list(readMember),
  verification: maybe(readVerification),
});

export type CompanyInvitation = Read<typeof readInvitation>;
export const readInvitation = record({ id: text, company: text, name: or(text, ''), role: text });

/** A company's public profile. `id` is the company's id. */
export type StudioStore = Read<typeof readStore>;
export const readStore = record({
  id: text,
  name: or(text, ''),
  description: or(text, ''),
  hours: or(text, ''),
  returns: or(text, ''),
  holidayUntil: or(text, ''),
  logo: or(text, ''),
  cover: or(text, ''),
  orders: or(number, 0),
  completed: or(number, 0),
  cancelled: or(number, 0),
  rating: maybe(number),
  /** The figures of the last 90 days. */
  quality: maybe(readQuality),
  branches: list(
    record({ id: text, name: or(text, ''), address: or(text, ''), area: or(text, '') }),
  ),
});
