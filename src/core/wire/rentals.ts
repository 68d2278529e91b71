import {
  anything,
  asNumber,
  asText,
  flag,
  list,
  maybe,
  number,
  or,
  record,
  text,
  type Read,
} from '@/lib/read';

import { readId } from './id';
import { readPrivateFile } from './privateFiles';

export type TenantApplication = Read<typeof readApplication>;
const readApplication = record({
  id: readId,
  listing_id: number,
  listing_title: or(text, ''),
  /** The tenant's name. Only the landlord gets it. */
  applicant: or(text, ''),
  applicant_verified: or(flag, false),
  status: text,
  statusLabel: or(text, ''),
  employmentLabel: or(text, ''),
  details: record({
    moveIn: or(text, ''),
    occupants: or(asText, ''),
    employment: or(text, ''),
    employer: or(text, ''),
    jobTitle: or(text, ''),
    /** In whole Egyptian pounds. */
    monthlyIncome: or(asNumber, 0),
    duration: or(text, ''),
    pets: or(flag, false),
    message: or(text, ''),
    references: list(record({ name: or(text, ''), phone: or(text, ''), relation: or(text, '') })),
  }),
  files: list(readPrivateFile),
  consent_screening: or(flag, false),
  /** Set once a partner has been asked to check the tenant. */
  screening_request: maybe(anything),
  /** The result of the partner's check. */
  screening: maybe(record({ outcome: or(text, ''), summary: or(text, '') })),
  landlord_note: or(text, ''),
});

const readListing = record({
  title: or(text, ''),
  /** Whether tenants can apply for the listing. */
  eligible: or(flag, false),
  mine: or(flag, false),
});

export type RentalApplications = Read<typeof readRentals>;
export const readRentals = record({
  applications: list(readApplication),
  /** Missing if the request didn't name a listing. */
  listing: maybe(readListing),
});
