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
  /** Whether the staff have checked the documents. */
  verified: or(flag, false),
  /** The latest request; for the owner only. */
  review: orNull(
    record({
      id: readId,
      /** "pending", "approved" or "rejected"; any other was withdrawn. */
      status: text,
      reason: or(text, ''),
      /** The documents that are still stored. */
      files: list(anything),
    }),
  ),
});

/** A developer's project with several units. */
export type DeveloperProject = Read<typeof readProject>;
const readProject = record({ id: number, name: text, developer: text });
export const readProjects = itemsOf(readProject);

/** The project to which the listing is linked now. */
export const readLinkedProject = record({ project: orNull(readProject) });

/** The server's additional data about a listing. */
export type ListingToolsInfo = Read<typeof readListingTools>;
export const readListingTools = record({
  /** The slugs of the category and the subcategory. */
  cat: text,
  sub: text,
  docs: or(readPropertyDocs, readPropertyDocs({})),
  project: orNull(readProject),
  /** The booking calendar; null if there is none. */
  stay: orNull(record({ enabled: or(flag, false) })),
  /** The final price that the owner has reported, in whole Egyptian pounds. */
  deal: orNull(record({ final_price: number })),
});

/** The price of similar properties, in whole Egyptian pounds, or the reason why it is unknown. */
export type ValueEstimate = Read<typeof readValueEstimate>;
export const readValueEstimate = either(
  record({
    ok: where(flag, Boolean),
    low: number,
    high: number,
    estimate: number,
    /** The price of a square metre. */
    perM2: orNull(record({ median: number })),
    n: number,
    level: or(text, ''),
    note: or(text, ''),
  }),
  record({
    ok: flag,
    message: text,
    /** The number of similar properties, and the number that an estimate needs. */
    n: or(number, 0),
    minSample: or(number, 0),
  }),
);
