import {
  anything,
  either,
  flag,
  itemsOf,
  list,
  number,
  or,
  orNull,
  record,
  text,
  where,
  type Read,
} from '@/lib/read';

import { readId } from './id';

/** The proof of ownership of a property. */
export type PropertyDocsState = Read<typeof readPropertyDocs>;
export const readPropertyDocs = record({
  /** Somebody looked at the papers and agreed. */
  verified: or(flag, false),
  /** The newest request, for the owner only. */
  review: orNull(
    record({
      id: readId,
      /** "pending", "approved", "rejected", or it was taken back. */
      status: text,
      reason: or(text, ''),
      /** The papers that are still kept. */
      files: list(anything),
    }),
  ),
});

/** A development that units belong to. */
export type DeveloperProject = Read<typeof readProject>;
const readProject = record({ id: number, name: text, developer: text });
export const readProjects = itemsOf(readProject);

/** The reply to a unit's link. */
export const readLinkedProject = record({ project: orNull(readProject) });

/** What the server's tools know about a listing. */
export type ListingToolsInfo = Read<typeof readListingTools>;
export const readListingTools = record({
  /** Category and subcategory, by their slugs. */
  cat: text,
  sub: text,
  docs: or(readPropertyDocs, readPropertyDocs({})),
  project: orNull(readProject),
  /** The booking calendar; null until there is one. */
  stay: orNull(record({ enabled: or(flag, false) })),
  /** What the owner sold it for, in whole Egyptian pounds. */
  deal: orNull(record({ final_price: number })),
});

/** What similar property costs, in whole Egyptian pounds, or why nobody can tell. */
export type ValueEstimate = Read<typeof readValueEstimate>;
export const readValueEstimate = either(
  record({
    ok: where(flag, Boolean),
    low: number,
    high: number,
    estimate: number,
    /** Of a square metre. */
    perM2: orNull(record({ median: number })),
    n: number,
    level: or(text, ''),
    note: or(text, ''),
  }),
  record({
    ok: flag,
    message: text,
    /** How many were found, and how many it takes. */
    n: or(number, 0),
    minSample: or(number, 0),
  }),
);
