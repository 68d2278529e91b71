import { list, number, or, record, text, type Read } from '@/lib/read';

import { readId } from '../id';

export type EmployerProfile = Read<typeof readEmployer>;
const readEmployer = record({
  owner: number,
  name: text,
  /** The id of one of the owner's hiring teams, or empty. */
  company: or(readId, ''),
  industry: or(text, ''),
  size: or(text, ''),
  about: or(text, ''),
  locations: or(text, ''),
  benefits: or(text, ''),
  website: or(text, ''),
  teamSize: or(number, 0),
  updatedAt: or(text, ''),
});

export const employerFields = { employers: list(readEmployer) };
