import { itemsOf, or, record, text, type Read } from '@/lib/read';

import { readId } from './id';

/** A person who applied for one of the member's jobs with one press, which sends their short CV. */
export type ApplicantEntry = Read<typeof readApplicant>;
const readApplicant = record({
  id: readId,
  /** The job's title. */
  title: or(text, ''),
  name: or(text, ''),
  cv: record({
    title: or(text, ''),
    experience: or(text, ''),
    skills: or(text, ''),
    contact: or(text, ''),
  }),
  /** The status text that the employer has chosen. */
  status: or(text, ''),
});
export const readApplicants = itemsOf(readApplicant);
