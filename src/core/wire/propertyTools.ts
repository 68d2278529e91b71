import {
  anything,
  checked,
  either,
  flag,
  itemsOf,
  list,
  number,
  or,
  orNull,
  record,
  text,
  type Read,
} from '@/lib/read';

import { readId } from './id';

/** The state of a property's proof of ownership. */
export type PropertyDocsState = Read<typeof readPropertyDocs>;
export const readPropertyDocs = record({
  /** Whether the staff have checked the documents. */
  verified: or(flag, false),
  /** The latest request; for the owner only. */
  review: orNull(
    record({
      id: readId,
      /** "pending", "approved" or "rejected". Any other value means that the owner withdrew the request. */
      status: text,
      reason: or(text, ''),
      /** The documents that the server still stores. */
      files: list(anything),
    }),
  ),
});

/** A developer's project with several units. */
export type DeveloperProject = Read<typeof readProject>;
const readProject = record({ id: number, name: text, developer: text });
export const readProjects = itemsOf(readProject);

/** The project that the listing is linked to now. */
export const readLinkedProject = record({ project: orNull(readProject) });

/** A property's proof of ownership, project, bookings and reported price. */
export type ListingToolsInfo = Read<typeof readListingTools>;
export const readListingTools = record({
  /** The category's slug. */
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
    ok: checked(flag, Boolean),
    low: number,
    high: number,
    estimate: number,
    /** The price per square metre. */
    perM2: orNull(record({ median: number })),
    n: number,
    level: or(text, ''),
    note: or(text, ''),
  }),
  record({
    ok: flag,
    message: text,
    /** The number of similar properties. An estimate needs `minSample`. */
    n: or(number, 0),
    minSample: or(number, 0),
  }),
);
