import { flag, list, maybe, or, record, text } from '@/lib/read';

import { readId } from '../id';

export const careerFields = {
  /** Job notifications for the member. */
  careerNotices: list(
    record({
      id: readId,
      title: text,
      body: or(text, ''),
      read: or(flag, false),
      route: maybe(text),
    }),
  ),
  /** The new jobs of which the member is notified; those of all employers if `employer` is missing. */
  careerWatches: list(
    record({
      id: readId,
      keyword: or(text, ''),
      employer: maybe(readId),
      frequency: or(text, 'daily'),
    }),
  ),
};
