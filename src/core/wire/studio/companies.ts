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
  /** False once the member has lost access: the role doesn't count then. */
  active: or(flag, false),
});

export type CompanyBranch = Read<typeof readBranch>;
const readBranch = record({
  id: text,
  name: or(text, ''),
  address: or(text, ''),
  area: or(text, ''),
  /** In kilometres; 10 if missing. */
  radius: maybe(number),
});

/** A company's request for verification, and its result. It is sent back as a whole. */
const readVerification = openRecord({
  /** "pending", "verified" or "rejected". */
  status: text,
  reason: or(text, ''),
  legalName: or(text, ''),
  website: or(text, ''),
  email: or(text, ''),
  evidence: or(text, ''),
  /** Sent back unchanged with a decision, to identify the request that it is about. */
  requestedAt: maybe(either(text, number)),
});

/** A company as the staff who verify companies see it. */
export type ReviewedCompany = Read<typeof readReviewed>;
export const readReviewed = record({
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
  /** In minor units. Purchases by staff above this amount need an approval. */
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

/** The public profile of a company, with the company's `id`. */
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
