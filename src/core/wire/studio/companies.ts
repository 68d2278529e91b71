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
  /** False once access was taken back: the role then counts for nothing. */
  active: or(flag, false),
});

export type CompanyBranch = Read<typeof readBranch>;
const readBranch = record({
  id: text,
  name: or(text, ''),
  address: or(text, ''),
  area: or(text, ''),
  /** Kilometres; ten when absent. */
  radius: maybe(number),
});

/** What its owner has told to have a company verified, and what came of it. Goes back whole. */
const readVerification = openRecord({
  /** "pending", "verified" or "rejected". */
  status: text,
  reason: or(text, ''),
  legalName: or(text, ''),
  website: or(text, ''),
  email: or(text, ''),
  evidence: or(text, ''),
  /** Goes back with a review as it came: it says which request was looked at. */
  requestedAt: maybe(either(text, number)),
});

/** A company as those see it who decide on its request. */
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
  /** Absent counts as "scale". */
  plan: maybe(text),
  currency: or(text, 'EGP'),
  /** Minor units: what staff buy above it waits for approval. */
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

/** A company's public card; `id` is the company's. */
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
  /** Of the last 90 days. */
  quality: maybe(readQuality),
  branches: list(
    record({ id: text, name: or(text, ''), address: or(text, ''), area: or(text, '') }),
  ),
});
