import { itemsOf, or, record, text, type Read } from '@/lib/read';

import { readId } from './id';

/** Somebody who applied to one of the member's jobs in the plain way. */
export type ApplicantEntry = Read<typeof readApplicant>;
const readApplicant = record({
  id: readId,
  /** The job's. */
  title: or(text, ''),
  name: or(text, ''),
  cv: record({
    title: or(text, ''),
    experience: or(text, ''),
    skills: or(text, ''),
    contact: or(text, ''),
  }),
  /** The label that was last set, as it comes. */
  status: or(text, ''),
});
export const readApplicants = itemsOf(readApplicant);
