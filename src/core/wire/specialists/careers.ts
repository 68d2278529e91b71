import { flag, list, maybe, or, record, text } from '@/lib/read';

import { readId } from '../id';

export const careerFields = {
  /** Notifications for a member who is looking for work. */
  careerNotices: list(
    record({
      id: readId,
      title: text,
      body: or(text, ''),
      read: or(flag, false),
      route: maybe(text),
    }),
  ),
  /** The jobs to be notified of; without an `employer`, those of all. */
  careerWatches: list(
    record({
      id: readId,
      keyword: or(text, ''),
      employer: maybe(readId),
      frequency: or(text, 'daily'),
    }),
  ),
};
